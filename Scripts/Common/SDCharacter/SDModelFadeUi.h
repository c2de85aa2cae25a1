// A small figure on a canvas that fades and is tinted as one picture. The canvas paints every figure so,
// which leaves only the size of that picture to this one.
#pragma once
#include "Scripts/Common/SDCharacter/SDModelUi.h"

class SDModelFadeUi : public SDModelUi {
 public:
  static constexpr const char* Address = "Screen/CommonSkeleton/SDModelFadeUi.template";
  void SetRenderTextureSize(int renderSize) { _renderTextureSize = renderSize; }
  void SetCustomRenderRectScale(float x, float y, float z);
  int RenderTextureSize() const { return _renderTextureSize; }

 private:
  int _renderTextureSize = 1024;
};

// A small figure on a canvas.
#pragma once
#include "Scripts/Common/SDCharacter/SDModelBase.h"

class SDModelUi : public SDModelBase {
 public:
  // If this is already set, Initialize leaves the rectangle's size and pivot alone.
  FIELDS_OF(SDModelBase, _skeletonGraphics)
  static constexpr const char* Address = "Screen/CommonSkeleton/SDModelUi.template";
  Engine::Ptr<Engine::FigureGraphic> SkeletonAnimation() const { return _skeletonGraphics; }
  Engine::FigureView& Skeleton() override { return *_skeletonGraphics; }
  void Initialize(const SkeletonDataAsset& skeletonDataAsset, int danceType) override;
  // Tints the graphic directly and without a check, so it may only be called once Initialize has
  // run or the field is set.
  virtual void SetModelColor(Engine::Color color) { _skeletonGraphics->color = color; }

 protected:
  Engine::Ptr<Engine::FigureGraphic> _skeletonGraphics;
};

// A small moving figure of an idol that fades and is tinted as one picture.
#pragma once
#include "Scripts/Common/SDCharacter/GenericSDModelUiController.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"

class SimpleUiFadeSkeletonView : public SimpleUiSkeletonView {
 public:
  void Construct(Engine::Vector3 offsetPos = {}, float modelScale = 2.5f, int renderScale = -1) {
    SimpleUiSkeletonView::Construct(offsetPos, modelScale);
    _renderTextureSize = renderScale;
  }
  void SetRenderSize(int size);

 protected:
  Engine::Task<> SetUp(SkeletonDataAsset skeleton, int danceType) override;
  void OnSetUp() override;

 private:
  int _renderTextureSize = -1;  // -1: the figure's own
};

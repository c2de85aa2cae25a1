#include "Scripts/Common/UI/SimpleUiFadeSkeletonView.h"

using namespace Engine;

using namespace SDUnitMotionFileNameConst;

COMPONENT(SimpleUiFadeSkeletonView)

Task<> SimpleUiFadeSkeletonView::SetUp(SkeletonDataAsset skeleton, int danceType) {
  return _sdController->SetUp<SDModelFadeUi>(skeleton, danceType);
}

void SimpleUiFadeSkeletonView::OnSetUp() {
  if (_renderTextureSize > 0) SetRenderSize(_renderTextureSize);
  if (auto model = _sdModel.As<SDModelFadeUi>()) model->SetCustomRenderRectScale(1.25f, 1.25f, 1.25f);
  _sdModel->SetFlip(true);
  _sdController->SetReverse(false);
}

void SimpleUiFadeSkeletonView::SetRenderSize(int size) {
  if (auto model = _sdModel.As<SDModelFadeUi>()) model->SetRenderTextureSize(size);
}

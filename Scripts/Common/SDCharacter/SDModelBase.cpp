/*
 * Puts a skeleton on the subclass's view, rebuilds the controls that drive it and steps the body's
 * motions on each update.
 */
#include "Scripts/Common/SDCharacter/SDModelBase.h"

using namespace Engine;

void SDModelBase::SetSDModel(const SkeletonDataAsset& asset, int danceType) {
  if (!asset) throw std::invalid_argument("the figure has no skeleton data");
  FigureView& view = Skeleton();
  // Both were built on the old figure, so they go before SetFigure replaces it.
  AnimationControl.reset();
  FacialControl.reset();
  view.SetFigure(asset);
  AnimationControl = std::make_unique<SDAnimationControl>(view.figure, asset->mix, danceType);
  FacialControl = std::make_unique<SDFacialControl>(view.figure);
  if (_shadow) ShadowControl = _shadow->Get<SDShadowControl>();
  // No flip means a scaleX of -1, a flip means 1.
  FlipFlagResolver.OnFlipChanged(this, [this](bool isFlip) { Skeleton().scaleX = isFlip ? 1 : -1; });
}
void SDModelBase::OnUpdate() {
  if (AnimationControl) AnimationControl->OnUpdate();
}

/*
 * Puts skeleton data on a figure and builds the controls that drive it. Each Initialize() first
 * makes sure of its drawing component, because SetSDModel() reaches it through Skeleton().
 */
#include "Screens/Unit/SDCharacter/SDModelBase.h"

using namespace Engine;
COMPONENT(SDModel3D)
COMPONENT(SDModelUi)
COMPONENT(SDModelFadeUi)

void SDModelBase::SetSDModel(const SkeletonDataAsset& asset, int danceType) {
  if (!asset) throw std::invalid_argument("the figure has no skeleton data");
  FigureView& view = Skeleton();
  // The old controls go before the figure is replaced: the facial tracks clear their cues on the
  // figure they were built for.
  AnimationControl.reset();
  FacialControl.reset();
  view.SetFigure(asset);
  AnimationControl = std::make_unique<SDAnimationControl>(view.figure, asset->mix, danceType);
  FacialControl = std::make_unique<SDFacialControl>(view.figure);
  if (_shadow) ShadowControl = _shadow->Get<SDShadowControl>();
  // An unflipped figure has scaleX -1 and a flipped one 1.
  FlipFlagResolver.OnFlipChanged(this, [this](bool isFlip) { Skeleton().scaleX = isFlip ? 1 : -1; });
}
void SDModelBase::OnUpdate() {
  if (AnimationControl) AnimationControl->OnUpdate();
}

void SDModel3D::Initialize(const SkeletonDataAsset& asset, int danceType) {
  if (!_skeletonAnimation) _skeletonAnimation = object()->GetOrAdd<FigureRenderer>();
  SetSDModel(asset, danceType);
  // Runs after SetSDModel(), and a repeated Initialize() takes the renderer's current colour as
  // the new default.
  ColorControl = std::make_unique<SD3DColorControl>(_skeletonAnimation);
}
void SDModelUi::Initialize(const SkeletonDataAsset& asset, int danceType) {
  if (!_skeletonGraphics) {
    auto rect = object()->GetOrAdd<Element>();
    // Only a size of exactly zero is replaced, so an element with its own size keeps it.
    if (rect->size == Vector2{}) {  // what has no room is not drawn
      rect->pivot = {.5f, 0};
      rect->size = {200, 400};
    }
    _skeletonGraphics = object()->GetOrAdd<FigureGraphic>();
  }
  SetSDModel(asset, danceType);
}
void SDModelFadeUi::SetCustomRenderRectScale(float x, float y, float z) {
  if (auto rect = object()->Find("CustomRenderRect")) rect->scale = {x, y, z};
}

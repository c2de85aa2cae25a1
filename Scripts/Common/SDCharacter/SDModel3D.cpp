/*
 * Readies the scene figure: finds or adds its renderer, lets the base put the skeleton on, then
 * builds the colour control.
 */
#include "Scripts/Common/SDCharacter/SDModel3D.h"

using namespace Engine;

COMPONENT(SDModel3D)

void SDModel3D::Initialize(const SkeletonDataAsset& asset, int danceType) {
  if (!_skeletonAnimation) _skeletonAnimation = object()->GetOrAdd<FigureRenderer>();
  SetSDModel(asset, danceType);
  ColorControl = std::make_unique<SD3DColorControl>(_skeletonAnimation);
}

/*
 * Readies the canvas figure: makes sure it has a rectangle with room and a graphic, then lets the
 * base put the skeleton on.
 */
#include "Scripts/Common/SDCharacter/SDModelUi.h"

using namespace Engine;

COMPONENT(SDModelUi)

void SDModelUi::Initialize(const SkeletonDataAsset& asset, int danceType) {
  if (!_skeletonGraphics) {
    auto rect = object()->GetOrAdd<Element>();
    if (rect->size == Vector2{}) {  // what has no room is not drawn
      // The pivot is at the bottom middle, so her position is where she stands.
      rect->pivot = {.5f, 0};
      rect->size = {200, 400};
    }
    _skeletonGraphics = object()->GetOrAdd<FigureGraphic>();
  }
  SetSDModel(asset, danceType);
}

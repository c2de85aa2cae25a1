#include "Scripts/Common/SceneTemplates/FramedScreens.h"

using namespace Engine;

Map<ScreenName, FramedScreens::Place>& FramedScreens::All() {
  static Map<ScreenName, Place> places;
  return places;
}
ScreenName FramedScreens::FrameOf(ScreenName screen, SceneParameters& parameters) {
  const auto* place = All().Find(screen);
  if (!place) return screen;
  parameters.SetValue(place->key, place->choice);
  return place->frame;
}

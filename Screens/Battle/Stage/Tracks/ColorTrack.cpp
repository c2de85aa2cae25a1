#include "Screens/Battle/Stage/Tracks/ColorTrack.h"

using namespace Engine;
REGISTER TrackCommander::Kind<ColorTrack>("Brackwell.Orrel.EVTL.ColorTrack");

const TrackCommander::Operations& ColorTrack::GetOperations() const {
  static const Operations all =
      With(BaseStageTeamTrack::GetOperations(), {Command("SetColor", &ColorTrack::SetColor, {{"param"}})});
  return all;
}
void ColorTrack::SetColor(ColorParam param) {
  EachStage([&](auto& stage) {
    param.EachEnabled(
        [&](auto type, auto& item) { stage.SetColor(type, item.GroupID, item.Value, item.FadeTime); });
  });
}

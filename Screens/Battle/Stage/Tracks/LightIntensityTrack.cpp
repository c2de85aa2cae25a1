#include "Screens/Battle/Stage/Tracks/LightIntensityTrack.h"

using namespace Engine;
REGISTER TrackCommander::Kind<LightIntensityTrack>("Brackwell.Orrel.EVTL.LightIntensityTrack");

const TrackCommander::Operations& LightIntensityTrack::GetOperations() const {
  static const Operations all =
      With(BaseStageTeamTrack::GetOperations(),
           {Command("SetLightIntensity", &LightIntensityTrack::SetLightIntensity, {{"param"}})});
  return all;
}
void LightIntensityTrack::SetLightIntensity(LightIntensityParam param) {
  EachStage([&](auto& stage) {
    param.EachEnabled([&](auto type, auto& item) {
      stage.SetLightIntensity(type, item.GroupID, item.Value, item.FadeTime);
    });
  });
}

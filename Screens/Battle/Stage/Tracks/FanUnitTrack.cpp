#include "Screens/Battle/Stage/Tracks/FanUnitTrack.h"

using namespace Engine;
REGISTER TrackCommander::Kind<FanUnitTrack>("Brackwell.Orrel.EVTL.FanUnitTrack");

const TrackCommander::Operations& FanUnitTrack::GetOperations() const {
  static const Operations all =
      With(BaseStageTeamTrack::GetOperations(),
           {Command("PlayFanAll", &FanUnitTrack::PlayFanAll, {{"fanCmd"}, {"penCmd"}}),
            Command("PlayFanLine", &FanUnitTrack::PlayFanLine, {{"line"}, {"fanCmd"}, {"penCmd"}})});
  return all;
}
void FanUnitTrack::PlayFanAll(StageFanUnit::FanCommand fanCmd, StageFanUnit::PenlightCommand penCmd) {
  EachFan([&](auto& fan) { fan.PlayFanAll(fanCmd, penCmd); });
}
void FanUnitTrack::PlayFanLine(int line, StageFanUnit::FanCommand fanCmd,
                               StageFanUnit::PenlightCommand penCmd) {
  EachFan([&](auto& fan) { fan.PlayFanLine(line, fanCmd, penCmd); });
}

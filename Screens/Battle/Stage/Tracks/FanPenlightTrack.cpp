#include "Screens/Battle/Stage/Tracks/FanPenlightTrack.h"

#include "Screens/Battle/Stage/LiveEventManager.h"

using namespace Engine;
REGISTER TrackCommander::Kind<FanPenlightTrack>("Brackwell.Orrel.EVTL.FanPenlightTrack");

const TrackCommander::Operations& FanPenlightTrack::GetOperations() const {
  using T = FanPenlightTrack;
  static const Operations all =
      With(BaseStageTeamTrack::GetOperations(),
           {Command("SetTeamColor", &T::SetTeamColor,
                    {{"useTeamColor"}, {"player"}, {"enemy"}, {"mergeColor", .5f}}),
            Command("PlayFanAll", &T::PlayFanAll, {{"right"}, {"left"}, {"fadeTime"}}),
            Command("PlayFanLine", &T::PlayFanLine, {{"line"}, {"right"}, {"left"}, {"fadeTime"}})});
  return all;
}
void FanPenlightTrack::SetTeamColor(bool useTeamColor, ColorValueParam player, ColorValueParam enemy,
                                    float mergeColor) {
  auto& stage = *LiveEvent().LiveStage;
  if (auto fan = stage.PlayerFan()) fan->SetMergeColor(useTeamColor, player, mergeColor);
  if (auto fan = stage.EnemyFan()) fan->SetMergeColor(useTeamColor, enemy, mergeColor);
}
void FanPenlightTrack::PlayFanAll(ColorValueParam right, ColorValueParam left, float fadeTime) {
  EachFan([&](auto& fan) { fan.SetPenlightAll(right, left, fadeTime); });
}
void FanPenlightTrack::PlayFanLine(int line, ColorValueParam right, ColorValueParam left, float fadeTime) {
  EachFan([&](auto& fan) { fan.SetPenlightLine(line, right, left, fadeTime); });
}

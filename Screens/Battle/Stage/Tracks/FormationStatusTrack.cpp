#include "Screens/Battle/Stage/Tracks/FormationStatusTrack.h"

#include "Screens/Battle/Stage/Unit/BattleTeamFormation.h"

using namespace Engine;
REGISTER TrackCommander::Kind<FormationStatusTrack>("Brackwell.Orrel.EVTL.FormationStatusTrack");

const TrackCommander::Operations& FormationStatusTrack::GetOperations() const {
  using T = FormationStatusTrack;
  static const Operations all =
      With(BaseStageTeamTrack::GetOperations(), {Command("PlayFanAll", &T::PlayFanAll,
                                                         {{"forwardOffset"},
                                                          {"forwardSpace", 3},
                                                          {"sideOffset"},
                                                          {"sideShift"},
                                                          {"sideSpace", 3},
                                                          {"isQuick"}}),
                                                 Command("SetFormation", &T::SetFormation, {{"param"}})});
  return all;
}
void FormationStatusTrack::PlayFanAll(int forwardOffset, int forwardSpace, int sideOffset, int sideShift,
                                      int sideSpace, bool isQuick) {
  EachFormation([&](auto& team) {
    team.ChangeFormationStatus(forwardOffset, forwardSpace, sideOffset, sideShift, sideSpace, isQuick);
  });
}
void FormationStatusTrack::SetFormation(FormationParam p) {
  EachFormation([&](auto& team) {
    int slot = 0;
    for (auto* item : {&p.Unit1, &p.Unit2, &p.Unit3, &p.Unit4, &p.Unit5}) {
      auto unit = team.FindSlot(++slot);
      if (!item->Enabled || !unit) continue;
      unit->SetForward(item->Pos.y);
      unit->SetSide(item->Pos.x);
      unit->MoveToLayout(item->Duration, 0);
    }
  });
}

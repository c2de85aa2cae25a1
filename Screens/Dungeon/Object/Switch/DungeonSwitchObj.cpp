/*
 * Toggles a lever between used and unused, and with it the moving floors that share its inner_id.
 * The prompt leads to SwitchGround, which plays the lever, switches the floors, stores the new
 * state and saves.
 */
#include "Screens/Dungeon/Object/Switch/DungeonSwitchObj.h"

#include "Screens/Dungeon/Gimmick/TP_switch.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/Object/Passage/DungeonMoveFloorObj.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

void DungeonSwitchObj::OnInit() {
  _tpSwitch = CreateLookWith<TP_switch>();
  _tpSwitch->SetActiveSwitchObj(IsUsed());
}
void DungeonSwitchObj::OnClick() {
  using namespace DungeonConst::Message;
  // SwitchGround saves the user data itself, after the state has changed.
  OpenPrompt({.YesText = IsSecurityGuard() ? SWITCH_SECURITY_GUARD_ACTION : SWITCH_ACTION,
              .OnArrived = {this, &DungeonSwitchObj::SwitchGround},
              .IsSave = false});
}
Task<> DungeonSwitchObj::SwitchGround() {
  // Taken from the old state and kept for both the animation and the stored value: a lever at 0
  // plays on and ends at 1.
  const bool isOn = !IsUsed();
  co_await _tpSwitch->PlaySwitch(isOn);
  for (auto& floor : Map().MoveFloorList)
    if (floor->MstDungeonObj.inner_id == MstDungeonObj.inner_id) floor->ChangeSwitch();
  State() = isOn;
  co_await PlayerUnit().SaveUserDataCoroutine();
  co_await LoadAdvSub();
}

/*
 * Handles a floor plate that works once and shares its DetailID with the pillars it moves.
 * Stepping on it runs SwitchGround, which saves the press, swaps the look and changes the linked
 * floors. For a plate already pressed, IsOn puts the floors in their changed place instead.
 */
#include "Screens/Dungeon/Object/Switch/DungeonOnceSwitchObj.h"

#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Screens/Dungeon/Object/Passage/DungeonOnceMoveFloorObj.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

void DungeonOnceSwitchObj::OnInit() {
  Map().ObjOnceSwitchList.Add(this);
  SetPass(true);
  CreateLook(IsUsed() ? DungeonConst::OBJECT_ID_GROUND_SWITCH_ACTIVE : MstDungeonObj.object_id);
}
// Searches the map's list at each call, so a floor counts only once it has been added there.
std::vector<Ptr<DungeonOnceMoveFloorObj>> DungeonOnceSwitchObj::LinkedFloors() const {
  std::vector<Ptr<DungeonOnceMoveFloorObj>> floors;
  for (auto& floor : Map().OnceMoveFloorList)
    if (floor->DetailID() == DetailID()) floors.push_back(floor);
  return floors;
}
void DungeonOnceSwitchObj::IsOn() {
  if (!IsUsed()) return;
  for (auto& floor : LinkedFloors()) floor->AlreadyChangeFloor();
}
void DungeonOnceSwitchObj::OnClick() {
  // With no path to the plate a click opens a bare prompt without an action.
  if (GetPathToFront().empty()) return OpenPrompt({});
  DungeonObjectBase::OnClick();
}
void DungeonOnceSwitchObj::OnReached() {
  PlayerUnit().StopMove(_cell, true);
  SwitchGround().Forget();
}
Task<> DungeonOnceSwitchObj::SwitchGround() {
  // The press is saved before look, floors and message follow.
  co_await SaveAsUsed();
  CreateLook(DungeonConst::OBJECT_ID_GROUND_SWITCH_ACTIVE);
  for (auto& floor : LinkedFloors()) floor->ChangeFloor();
  co_await Tell(DungeonConst::Message::ON_SWITCH);
  co_await LoadAdvSub();
}

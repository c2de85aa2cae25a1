/*
 * Runs on arrival at the switch: with input held, it turns the doors in the map's rotation list,
 * then hands over to the follow-up story.
 */
#include "Screens/Dungeon/Object/Switch/DungeonRotationDoorSwitchObj.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/Object/Switch/DungeonRotationDoorObj.h"

using namespace Engine;

void DungeonRotationDoorSwitchObj::OnInit() {
  CreateLook();
  SetPass(false);
}
Task<> DungeonRotationDoorSwitchObj::SwitchOn() {
  constexpr float PAUSE = 0.25f;
  const auto hold = Manager().HoldInput();
  if (auto animator = _look->Get<Animator>()) animator->Play("TP_switch_q_on");
  for (auto& door : Map().ObjRotationList) door->ChangeDoor();
  // Awaited after the loop, when the doors have already set their new states and pass flags.
  co_await Manager().CellChangeState();
  co_await Seconds(PAUSE, token());
  co_await LoadAdvSub();
}

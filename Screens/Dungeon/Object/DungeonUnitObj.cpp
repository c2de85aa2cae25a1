/*
 * Shows a figure that faces the player and tells a story when clicked, and that can open the whole
 * map. OnInit only creates the controller, and Load must run afterwards to fill it. EventLight
 * marks the object used and opens the cells, and LightLoad opens them again for an object that is
 * already used.
 */
#include "Screens/Dungeon/Object/DungeonUnitObj.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Event/DungeonMapStories.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"
#include "Screens/Dungeon/Map/DungeonUnitModelController.h"
#include "Screens/Dungeon/Window/DungeonMessageWindow.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

void DungeonUnitObj::OnInit() {
  Map().ObjUnitList.Add(this);
  _unitController = Templates::Create<DungeonUnitModelController>("DungeonUnitModelController", object());
  _look = _unitController->object();
}
Task<> DungeonUnitObj::Load() {
  constexpr int DOWN_RIGHT = 2;
  co_await _unitController->Init(DetailID());
  _unitController->Face(DOWN_RIGHT);
  _unitController->ShowSpeech();
}
void DungeonUnitObj::LightLoad() {
  if (IsUsed()) LightOn();
}
void DungeonUnitObj::LightOn() {
  Map().ForEachAllActiveCell([](BaseCell& cell) { cell.ReleaseCellOnce(0); });
}
Task<> DungeonUnitObj::EventLight() {
  State() = BaseCell::STATE_USED;
  LightOn();
  co_await NextFrame(token());
}

void DungeonUnitObj::OnClick() {
  // With no way to the front the walk is refused and a message says so. The ground frame is shown
  // in both cases.
  if (!WalkToFront({this, &DungeonUnitObj::PlayAnimationAndAdv}))
    DungeonMessageWindow::Create(DungeonConst::Message::NOT_EXISTS_CELL);
  ShowGroundFrame();
}
Task<> DungeonUnitObj::PlayAnimationAndAdv() {
  // A nonzero answer replaces the object's own story: 7 with a DropID of 3 plays 7, while 0 plays
  // 3.
  const int instead = Manager().Stories->AdvSubEventCheck(DropID(), this);
  PlayerUnit().RotateToTargetCell(*_cell);
  _unitController->PlayMotion(DungeonUnitModelController::ANIM_TALK, true);
  _unitController->Face(PlayerUnit().CurrentCell()->node.GetDirectionIndex(_cell->node));
  return Manager().Stories->PlayAdvSub(instead ? instead : DropID());
}

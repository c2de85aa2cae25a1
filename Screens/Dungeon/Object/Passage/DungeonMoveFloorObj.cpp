/*
 * Switches a floor between its two levels each time ChangeSwitch is called. The used state means
 * flipped, so OnInit flips the floor once for a used object. A mere obstacle changes just its data
 * and animation, while a lift also moves its cell and the player on it.
 */
#include "Screens/Dungeon/Object/Passage/DungeonMoveFloorObj.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

float DungeonMoveFloorObj::OffsetPosBackward() const {
  using namespace DungeonConst::ObjectBackwardDiff;
  return IsJustObstacle() ? FRONT_OBJECT : CARPET_OBJECT;
}
void DungeonMoveFloorObj::OnInit() {
  Map().MoveFloorList.Add(this);
  CreateLook();
  _animator = _look->Get<Animator>();
  if (IsUsed()) FlipFloor();
  ShowFloor();
}
void DungeonMoveFloorObj::ShowFloor() {
  if (_animator) _animator->SetInteger("Floor", _cell->CellData.floor);
}
void DungeonMoveFloorObj::ChangeSwitch() {
  State() = !IsUsed();
  // Floor 1 becomes 2 and 2 becomes 1. This comes before Move, whose IsUp must tell where the lift
  // is going.
  FlipFloor();
  if (_animator) _animator->SetTrigger("Move");
  ShowFloor();
  if (!IsJustObstacle()) Move().Forget();
}
Task<> DungeonMoveFloorObj::Move() {
  constexpr float DURATION = 1;
  const auto hold = Manager().HoldInput();
  SoundManager::Inst()->PlaySE("se_promotion_lift_floor");
  auto carry = [this](Vector2 now) {
    _cell->SetPosition(now);
    // Tested at each step, so the player is carried only while standing on this cell.
    if (PlayerUnit().IsCurrentPos(*_cell)) PlayerUnit().SetPosition(now);
  };
  co_await Animate(this, _cell->Position(), _cell->CalcGlobalPosition(IsUp()), DURATION, carry)
      .SetEase(IsUp() ? Ease::OUT_CUBIC : Ease::OUT_SINE)
      .With(token());
}

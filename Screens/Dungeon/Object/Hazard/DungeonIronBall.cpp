/*
 * Rolls a ball to its stop and keeps its place in the cell records. The home cell's move_x and
 * move_y point to where the ball lies, and the resting cell's origin_x and origin_y point back
 * home. Move writes these links before the roll is shown, and the two loading methods read them to
 * restore the floors and the ball's place.
 */
#include "Screens/Dungeon/Object/Hazard/DungeonIronBall.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Gimmick/TP_IronBall.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonCameraController.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/MasterData/MstDungeonMap.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"

using namespace Engine;

static void SetWalkableFloor(BaseCell& cell, int floor) {
  cell.CellData.floor = floor;
  cell.CellData.is_pass = 1;
}

void DungeonIronBall::OnInit() {
  Map().ObjIronBallList.Add(this);
  _ironBallObj = CreateLookWith<TP_IronBall>();
  SetPass(false);
}
Ptr<BaseCell> DungeonIronBall::MovedTo() const {
  return Map().GetCell(_cell->UserDungeonCellPosition->move_x, _cell->UserDungeonCellPosition->move_y);
}
void DungeonIronBall::LeaveHomeIfMoved() {
  // This runs for all balls before any is loaded, because one ball may rest on the old home of
  // another. If that home were lowered later, it would undo the upper floor set for the resting
  // ball.
  if (MovedTo()) SetWalkableFloor(*_cell, DungeonCell::GROUND_FLOOR);
}
void DungeonIronBall::LoadIronBallState() {
  const auto cell = MovedTo();
  if (!cell) return;
  SetWalkableFloor(*cell, DungeonCell::UPPER_FLOOR);
  Map().Place(object(), cell->Position(), cell->Y(), DungeonMap::Depth::GROUND);
  object()->SetActive(cell->IsRelease);
}

Task<> DungeonIronBall::Move(Ptr<BaseCell> stopCell, int direction, int cellCount) {
  const float duration = TIME_PER_CELL * float(cellCount);
  co_await Seconds(START_DELAY, token());
  // A ball pushed before starts from its last resting place. This is read before RecordMove
  // overwrites the link.
  const auto from = MovedTo() ? MovedTo() : _cell;
  RecordMove(*from, *stopCell);
  Manager().CellChangeState().Forget();

  _ironBallObj->PlayIronBallAnimation(direction);
  CameraController().MoveToTarget(stopCell->Position(), duration).Forget();
  // The larger Y of both ends serves as the row for the whole roll, so rolling between rows 4 and
  // 7 uses 7. The stop cell's own row is set at the end.
  auto roll = [this, row = std::max(from->Y(), stopCell->Y())](Vector2 now) {
    Map().Place(object(), now, row, DungeonMap::Depth::GROUND);
  };
  co_await Animate(this, from->Position(), stopCell->Position(), duration, roll)
      .SetEase(Ease::LINEAR)
      .With(token());
  Map().Place(object(), stopCell->Position(), stopCell->Y(), DungeonMap::Depth::GROUND);
  _ironBallObj->StopIronBallAnimation();
}
void DungeonIronBall::RecordMove(BaseCell& from, BaseCell& to) {
  // The old cell is cleared first because both may be the same cell, when a ball is struck but
  // cannot roll. The lines for the new cell then put its floor and origin back.
  SetWalkableFloor(from, DungeonCell::GROUND_FLOOR);
  from.UserDungeonCell->state = BaseCell::STATE_USED;
  from.UserDungeonCellPosition->origin_x = from.UserDungeonCellPosition->origin_y = -1;

  SetWalkableFloor(to, DungeonCell::UPPER_FLOOR);
  to.UserDungeonCellPosition->origin_x = _cell->X();
  to.UserDungeonCellPosition->origin_y = _cell->Y();
  _cell->UserDungeonCellPosition->move_x = to.X();
  _cell->UserDungeonCellPosition->move_y = to.Y();
}

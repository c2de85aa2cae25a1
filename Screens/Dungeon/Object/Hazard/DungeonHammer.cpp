/*
 * Strikes the ball on the neighbouring cell and follows the chain of balls that this sets off. A
 * click looks up that cell and opens a prompt, and on arrival UseHammer runs the blow and the
 * balls side by side. ShootIronBall has Trace work out the whole path of a ball before it moves,
 * starts the move without waiting for its end, and goes on with the next ball if one was hit.
 */
#include "Screens/Dungeon/Object/Hazard/DungeonHammer.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Gimmick/TP_Hammer.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonCameraController.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/MasterData/MstDungeonMap.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Screens/Dungeon/Object/Hazard/DungeonBreakBox.h"
#include "Screens/Dungeon/Object/Hazard/DungeonIronBall.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

using SubCategory = DungeonConst::DungeonObjSubCategory;

static constexpr float CAMERA_MOVE_START_WAIT_TIME = 0.25f;

// Gives null both for a missing cell and for a cell without a ball, so callers need only one test.
static Ptr<DungeonIronBall> GetIronBall(const Ptr<BaseCell>& cell) {
  return cell ? cell->RefDungeonObj().As<DungeonIronBall>() : nullptr;
}

void DungeonHammer::OnInit() {
  _tpHammer = CreateLookWith<TP_Hammer>();
  _tpHammer->Init(DetailID());
  SetPass(false);
}
void DungeonHammer::OnClick() {
  if (IsUsed()) return DungeonObjectBase::OnClick();
  const auto next = Map().ReleaseAndGetNextCell(*_cell, DetailID());
  Prompt prompt{.OnArrived = {this, [this, next] { return UseHammer(next); }},
                .IsUsable = GetIronBall(next) && !GetPathToFront().empty()};
  if (!prompt.IsUsable) prompt.YesText = TEXT_UNUSABLE;
  OpenPrompt(std::move(prompt));
}
Task<> DungeonHammer::UseHammer(Ptr<BaseCell> nextCell) {
  constexpr float RETURN_TIME = 1;
  const auto hold = Manager().HoldInput();
  // The blow falls after 0.25 s and the ball waits 0.35 s, so it starts 0.1 s after the hammer.
  co_await WhenAll(ShootIronBall(nextCell), Strike());
  co_await CameraController().MoveToPlayer(RETURN_TIME);
  co_await LoadAdvSub();
}
Task<> DungeonHammer::Strike() {
  co_await Seconds(CAMERA_MOVE_START_WAIT_TIME, token());
  SoundManager::Inst()->PlaySE("se_promotion_punch_fire");
  _tpHammer->PlayHammerAnimation();
}

// Opens the cells on the ball's way, and breaks the boxes there.
DungeonHammer::Roll DungeonHammer::Trace(Ptr<BaseCell> baseCell) {
  constexpr float SMASH_DELAY = 0.4f, SMASH_DELAY_PER_CELL = 0.09f;
  Roll roll{.Stop = baseCell};
  Ptr<BaseCell> ahead;
  for (;; roll.Stop = ahead) {
    ahead = Map().ReleaseAndGetNextCell(*roll.Stop, DetailID());
    // Counted before the tests, so the blocking cell is included: two free cells and then a wall
    // give Count 3, with Stop on the second.
    ++roll.Count;
    // This must return here, because the push rule below reads the cell ahead.
    if (!ahead) return roll;
    if (GetIronBall(ahead)) return {roll.Stop, roll.Count, ahead};
    // Boxes are tested before is_pass, since a whole box blocks its cell and would otherwise stop
    // the ball. One in the second cell breaks after 0.4 + 0.09 * 2 = 0.58 s.
    if (auto box = ahead->DungeonObj.As<DungeonBreakBox>())
      box->Break(SMASH_DELAY + SMASH_DELAY_PER_CELL * float(roll.Count)).Forget();
    else if (ahead->CellData.is_pass == 0 || ahead->CellData.floor == DungeonCell::UPPER_FLOOR)
      break;
  }
  // One that cannot roll at all is still pushed onto bare ground, or onto a hammer.
  const bool givesWay = ahead->CheckCategory(DungeonConst::DungeonObjCategory::GROUND) ||
                        ahead->CheckGimmickSubCategory(SubCategory::HAMMER);
  // Count 1 means that the very first cell blocked. The push passes one cell, so its count is 2.
  return roll.Count == 1 && givesWay ? Roll{ahead, 2} : roll;
}
Task<> DungeonHammer::ShootIronBall(Ptr<BaseCell> baseCell) {
  constexpr float CHAIN_DELAY = 0.1f, CHAIN_DELAY_PER_CELL = 0.2f;
  for (;;) {
    baseCell->ReleaseCell();
    const Roll roll = Trace(baseCell);
    GetIronBall(baseCell)->Move(roll.Stop, DetailID(), roll.Count).Forget();
    // Only the last ball is waited for until it rests: a Count of 3 gives 0.25 + 0.35 + 0.3 = 0.9
    // s. UseHammer brings the camera back after that.
    if (!roll.NextBall)
      co_return co_await Seconds(CAMERA_MOVE_START_WAIT_TIME + DungeonIronBall::TimeToStop(roll.Count),
                                 token());
    co_await Seconds(CHAIN_DELAY + CHAIN_DELAY_PER_CELL * float(roll.Count), token());
    baseCell = roll.NextBall;
  }
}

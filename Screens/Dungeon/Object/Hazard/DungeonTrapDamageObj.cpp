/*
 * Springs when the player reaches the cell, or is disarmed without harm. TrapOn reports the
 * victims, waits for the reply, disarms the trap and then shows the effect. TrapBreakCamera and
 * TrapBreak skip the damage, the first with a camera flight and the second without. All three go
 * through Disarm, which marks the trap used and frees its cell.
 */
#include "Screens/Dungeon/Object/Hazard/DungeonTrapDamageObj.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonCameraController.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

static constexpr float TRAP_FLIGHT_TIME = 2;

void DungeonTrapDamageObj::OnInit() {
  Map().ObjTrapList.Add(this);
  SetPass(true);
  // A used trap stays in the map's list but gets no look.
  if (IsUsed()) return;
  CreateLook();
  ChangeLookByDetail();
}
std::string DungeonTrapDamageObj::LabelName() const {
  // A detail of 0, or one with no record, falls back to a fixed text that says no name is given.
  auto* camp = DetailID() ? MasterData::Inst().MASTER_CAMP_LIST.Find(DetailID()) : nullptr;
  return camp ? camp->name : "名前が指定されていない";
}
void DungeonTrapDamageObj::OnClick() {
  // The prompt is only for an unused trap that cannot be walked to. Other clicks go to the base
  // class.
  if (IsUsed() || !GetPathToFront().empty()) return DungeonObjectBase::OnClick();
  OpenPrompt({.Header = Replace(MstDungeonObj.name, "[name]", LabelName()),
              .Message = Replace(MstDungeonObj.GetDescription(), "[name]", LabelName())});
}
void DungeonTrapDamageObj::OnReached() {
  PlayerUnit().StopMove(_cell, true);
  TrapOn().Forget();
}

Value::Map DungeonTrapDamageObj::DescribeVictims(int camp) {
  Value::Map post;
  int count = 0;
  // Entries that carry a ref_user_unit_id are left out here, and so is the whole list when camp is
  // 0.
  for (auto& lent : UserData::Inst().USER_DUNGEON_USER_UNIT_LIST)
    if (camp && !lent->ref_user_unit_id && lent->SameCampId(camp))
      post[Format("dungeon_user_unit_id_{0}", ++count)] = lent->dungeon_user_unit_id;
  // The numbering runs on from the first list: two entries there and one here give
  // dungeon_user_unit_id_1, dungeon_user_unit_id_2 and user_unit_id_3, with a count of 3. Units
  // without a master record are skipped.
  for (auto& own : UserData::Inst().USER_UNIT_LIST)
    if (auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(own->unit_id); unit && unit->camp_id == camp)
      post[Format("user_unit_id_{0}", ++count)] = own->user_unit_id;
  post["count"] = count;
  return post;
}
Task<> DungeonTrapDamageObj::TrapOn() {
  constexpr float SHAKE_TIME = 0.1f, SHAKE_MAGNITUDE = 1;
  const auto hold = Manager().HoldInput();
  auto post = CellParameters();
  for (auto& [key, value] : DescribeVictims(DetailID())) post[key] = value;
  co_await Manager().Request("trapDamage", std::move(post));
  Disarm();
  co_await CameraController().Shake(SHAKE_TIME, SHAKE_MAGNITUDE);
  co_await Tell(Format(DungeonConst::Message::ON_TRAP, LabelName()));
  co_await WhenAll(ScaleDown(), LoadAdvSub());
}

void DungeonTrapDamageObj::Disarm() {
  State() = BaseCell::STATE_USED;
  _cell->Free();
}
Task<> DungeonTrapDamageObj::TrapBreakCamera() {
  // Read before Disarm, which makes IsUsed true. Read afterwards, it would skip the camera every
  // time.
  const bool hasFired = IsUsed();
  Disarm();
  if (hasFired) co_return;
  co_await CameraController().MoveToTarget(_cell->Position(), TRAP_FLIGHT_TIME);
  co_await ScaleDown();
  Manager().CameraToPlayer(Format(DungeonConst::Message::BREAK_TRAP, LabelName()), TRAP_FLIGHT_TIME).Forget();
}
Task<> DungeonTrapDamageObj::TrapBreak() {
  constexpr float PAUSE = 2;
  Disarm();
  // Ends when the slower of the two is done, so no sooner than 2 s after the call.
  return WhenAll(ScaleDown(), Seconds(PAUSE, token()));
}

/*
 * Revives a fallen unit through a request, then updates the model, plays the effect, names the
 * unit in a message and clears the cell.
 */
#include "Screens/Dungeon/Object/DungeonReviveObj.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"
#include "Screens/Dungeon/Window/DungeonMessageWindow.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserDungeonUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

Task<> DungeonReviveObj::Use() {
  constexpr float WAIT_EFFECT_TIME = 1.5f;
  const auto hold = Manager().HoldInput();
  // With nobody down it only shows a message. Returning before the request leaves the state
  // unused, so the point is kept for later.
  if (std::ranges::none_of(UserData::Inst().USER_DUNGEON_USER_UNIT_LIST, &UserDungeonUserUnit::IsDead))
    co_return co_await Tell(DungeonConst::Message::NOT_REVIVE_UNIT);

  const APIResult reply = co_await Manager().Request("revive", CellParameters());
  State() = BaseCell::STATE_USED;
  UserDungeonUserUnit revived;
  if (const auto record = reply["UserDungeonReviveUnit"]; !record.IsNil()) record.Into(revived);
  // Comes before the message, which takes its unit from the same data.
  Manager().Model.UpdateReviveData(revived);
  // Runs for 2 seconds unawaited, so the message opens in its last half second.
  PlayerUnit().PlayEffect(DungeonPlayerUnit::PlayEffectState::REVIVE, EFFECT_TIME).Forget();
  co_await Seconds(WAIT_EFFECT_TIME, token());
  co_await DungeonMessageWindow::Create(DungeonConst::Message::REVIVE_UNIT, revived.UserUnit()).With(token());
  co_await Inactivate();
}

/*
 * Plays back one roll that the server has already decided. Play first puts the reply into the
 * shared records, then shows the dice and walks the piece space by space, and finally plays the
 * outcomes, unless the walk completed the lap of a visit, which ends the visit instead. During the
 * walk the records are thus ahead of the board: _last holds the player as before the roll, and
 * _roll the outcomes still to be shown. Steps that deal with an outcome on the way take it out of
 * that list.
 */
#include "Screens/Sugoroku/SugorokuTurn.h"

#include "Screens/Sugoroku/Board/SugorokuBoard.h"
#include "Screens/Sugoroku/Board/SugorokuSpace.h"
#include "Screens/Sugoroku/SugorokuDiceView.h"
#include "Screens/Sugoroku/SugorokuSceneManager.h"
#include "Screens/Sugoroku/SugorokuSimpleItemGetUI.h"
#include "Screens/Sugoroku/Window/SugorokuRewardAroundWindow.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;
using namespace Sugoroku;

FIELDS_IN(SugorokuTurn, Component, _diceView, _templateSimpleItemGetUI, _rootSimpleUI)

void SugorokuTurn::Init(Ptr<SugorokuSceneManager> screen, Ptr<SugorokuBoard> board) {
  _screen = screen;
  _board = board;
}
SugorokuData& SugorokuTurn::Data() const { return _screen->Data(); }
const UserSugoroku& SugorokuTurn::Player() const { return Data().UserSugoroku; }

Task<SugorokuTurn::End> SugorokuTurn::Play(APIResult reply) {
  Apply(std::move(reply));
  co_await ShowDice();
  if (co_await Walk()) co_return co_await PlayOutcomes();
  co_await EndVisit();
  co_return End::DONE;
}
void SugorokuTurn::Apply(APIResult reply) {
  // Copied before anything is read, because the walk starts from the old space and must know
  // whether the roll was made at home. The start space is looked up now for the same reason: the
  // reply may bring another map.
  _last = Player();
  _currentSpaceID = _last.space_id;
  auto* start = Data().FindSpace(_last.space_id);
  _startAtAssistantSpace = start && start->space_type == SpaceType::ASSISTANT;

  _screen->ReadResultAndSetAchievementBadgeActive(reply["UserData"]);
  Data().ReadPlayerAndMap(reply);
  Data().ReadSpaceLevels(reply);
  Data().ReadMarketGoods(reply);
  UserData::Inst().IsSugorokuBadgeActive = Player().HasDiceOrTickets();
  if (_last.IsOnOwnMap()) _screen->UpdateDiceText();
  // Moved from last, after the records have taken their parts of the reply.
  _roll = SugorokuRoll(std::move(reply));
}
Task<> SugorokuTurn::ShowDice() {
  _diceView->Throw(_roll.aryDice);
  co_await _board->CentreOnPlayer();
  // Two seconds for several dice, half a second for one; on the unscaled clock, so a changed game
  // speed doesn't alter it.
  co_await Seconds(_roll.aryDice.size() > 1 ? 2 : .5, Clock::UNSCALED, token());
  _diceView->Hide();
}

// ---------------------------------------------------------------- on the way
Task<bool> SugorokuTurn::Walk() {
  // Steps are counted from the old space. If a roll of 4 meets the start of the visit at step 2,
  // steps 3 and 4 are not walked and Play goes to EndVisit.
  for (int d = 1; d <= _roll.dice; ++d) {
    _currentSpaceID = SugorokuRoll::SpaceAfter(_last.space_id, d, _board->SpaceIDMax());
    co_await _board->StepTo(_currentSpaceID);
    if (!_last.IsOnOwnMap() && _currentSpaceID == _last.other_start_space_id) co_return false;
    // Only a move begun on an assistant space picks up what it passes, and only from EXP and GEM
    // spaces. The effect isn't awaited, so the piece doesn't stop for it.
    if (auto space = _board->Space(_currentSpaceID);
        _startAtAssistantSpace && space &&
        (space->Type() == SpaceType::EXP || space->Type() == SpaceType::GEM)) {
      _board->PlayGetEffect(_currentSpaceID, false).Forget();
      space->SetSprite(SpaceType::NORMAL);
    }
    if (_last.IsOnOwnMap()) co_await PassOwnSpace(_currentSpaceID, d == _roll.dice);
  }
  co_return true;
}
// No request is needed: Apply has read the records that the board is rebuilt from. The rewards
// come before the change of map.
Task<> SugorokuTurn::EndVisit() {
  _board->StandStill();
  co_await _screen->ShowVisitRewards(_roll.result);
  co_await _screen->CreateMessageWindow("確認", "一周したため元のマップにもどります");
  co_await _screen->ReturnSelfMap();
}
Task<> SugorokuTurn::PassOwnSpace(int spaceId, bool isLastStep) {
  // Checked before the outcomes, so a repair is offered even on a roll that brought none.
  if (auto* space = Data().FindSpace(spaceId); space && space->IsBroken()) {
    _board->StandStill();
    co_await _screen->OfferRepair(space->space_type);
  }
  if (_roll.rewardList.empty()) co_return;
  if (spaceId == UserSugorokuMap::START_SPACE_ID) {
    if (!isLastStep) co_await PassStart();  // else the lap is among the outcomes
  } else if (_roll.FirstOn(spaceId, EventType::Market)) {
    co_await PassMarket(spaceId);
  } else if (auto* room = _roll.FirstOn(spaceId, EventType::WaitingRoom)) {
    co_await PassWaitingRoom(*room);
  }
}
Task<> SugorokuTurn::PassStart() {
  _board->StandStill();
  co_await SugorokuRewardAroundWindow::Create(_roll.TakeLapGifts(), token());
  if (_roll.levelUp > 0) co_return;  // a new map will be built
  // Redraws the whole map from the records, after which the spaces with items ahead are put back
  // by hand. The addresses are compared so that each space is set once, by its first GetItem.
  co_await _board->SetAllSpaceSprite();
  // In the records, what is still to be picked up on this move is gone already.
  for (auto& reward : _roll.rewardList)
    if (&reward == _roll.FirstOn(reward.space_id, EventType::GetItem))
      _board->SetSprite(reward.space_id, reward.space_type);
}
Task<> SugorokuTurn::PassMarket(int spaceId) {
  _board->StandStill();
  // Taken out before the window opens, so PlayOutcomes no longer finds the market in the list.
  std::erase_if(_roll.rewardList, [](auto& reward) { return reward.space_type == SpaceType::MARKET; });
  _board->RemoveImageHuman(spaceId);
  co_await _screen->OpenMarketWindow();
}
Task<> SugorokuTurn::PassWaitingRoom(SugorokuReward room) {
  // The room is a copy on purpose: the caller passes an entry of rewardList, and the erasure below
  // would shift or remove it while it is being compared.
  constexpr auto TITLE = "警備員室";
  _board->StandStill();
  // Without detail no guard was placed; the message is all there is to show, and the list is left
  // alone.
  if (room.detail.empty())
    co_return co_await _screen->CreateMessageWindow(TITLE, "最大まで警備員を配置しています");
  std::erase_if(_roll.rewardList, [&room](auto& reward) {
    return reward.event_type == room.event_type && reward.space_id == room.space_id;
  });
  co_await _board->ShowPlacedUnit();
  co_await _screen->CreateMessageWindow(TITLE, "警備員を配置しました");
}

// What the player does between the turns: facilities, the map's level, dice, the reward score, the market.
#include "Screens/Sugoroku/Board/SugorokuBoard.h"
#include "Screens/Sugoroku/SugorokuAPI.h"
#include "Screens/Sugoroku/SugorokuSceneManager.h"
#include "Screens/Sugoroku/SugorokuStatusView.h"
#include "Screens/Sugoroku/Window/SugorokuBuyDiceWindow.h"
#include "Screens/Sugoroku/Window/SugorokuMapLevelDetailWindow.h"
#include "Screens/Sugoroku/Window/SugorokuMarketWindow.h"
#include "Screens/Sugoroku/Window/SugorokuRepairSpaceWindow.h"
#include "Screens/Sugoroku/Window/SugorokuRewardScoreWindow.h"
#include "Screens/Sugoroku/Window/SugorokuSpaceLevelUpWindow.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

// ---------------------------------------------------------------- facilities
Task<> SugorokuSceneManager::OnClickSpace(SpaceType spaceType) {
  // Looked up afresh on each tap; a space type without a facility record gives null and the tap is
  // ignored below.
  auto* facility = _data->FindSpaceType(spaceType);
  if (!_isEnableControl || !_data->UserSugoroku.IsOnOwnMap() || !facility) co_return;
  // The order of the cases matters: a broken facility is offered for repair before its level is
  // considered, so it can't be levelled up from here until it is whole.
  if (facility->IsBreakable() && _data->IsBroken(spaceType))
    co_await OfferRepair(spaceType);
  else if (!facility->IsEnableLevelUp())
    Tell("ファンミーティング施設", Format("<size=36>{0}</size>\n\n{1}", facility->name, facility->detail));
  else if (co_await SugorokuSpaceLevelUpWindow::Create(spaceType, _data, token()))
    co_await LevelUpSpace(spaceType);
}
// A turn calls this too, from PassOwnSpace, when the piece comes to a broken facility. A refusal
// or a dropped request simply ends the task, so the piece can walk on either way.
Task<> SugorokuSceneManager::OfferRepair(SpaceType spaceType) {
  auto* facility = _data->FindSpaceType(spaceType);
  if (facility && co_await SugorokuRepairSpaceWindow::Create(facility->name, token()))
    co_await UnlessDropped(RepairSpace(spaceType), token());
}
// The records are read first because UpdateUI and the board draw from them; nothing is touched
// before the reply is there.
Task<> SugorokuSceneManager::RepairSpace(SpaceType spaceType) {
  _data->ReadPlayerAndMap(co_await Await(SugorokuAPI::RepairSpace(spaceType)));
  UpdateUI();
  _board->ShowRepaired(spaceType);
}
Task<> SugorokuSceneManager::LevelUpSpace(SpaceType spaceType) {
  // The next level is copied out before the request, and the record is looked up again afterwards,
  // because ReadSpaceLevels may replace what this pointer refers to.
  auto* before = _data->FindSpaceLevel(spaceType);
  if (!before) co_return;
  const int nextLevel = before->level + 1;
  const APIResult reply = co_await Await(SugorokuAPI::LevelUpSpace(spaceType, nextLevel));
  ReadResultAndSetAchievementBadgeActive(reply["UserData"]);
  _data->ReadSpaceLevels(reply);
  _board->ShowSpaceLevels();
  auto* after = _data->FindSpaceLevel(spaceType);
  // Success is judged by the records, not by the reply having come: from level 3 the request names
  // 4, and only a record that now says 4 is told as a success.
  Tell(after && after->level == nextLevel ? Format("レベルを{0}に上げました", nextLevel)
                                          : "レベルを上げられませんでした");
}
// The table of levels is requested at each opening, while level and experience are handed on just
// as the caller gave them.
Task<> SugorokuSceneManager::OpenMapLevelDetail(int level, int64_t exp) {
  const APIResult reply = co_await Await(SugorokuAPI::GetMapLevelDetail());
  SugorokuMapLevelDetailWindow::Create(
      level, exp, _data, reply["MasterData"]["MstSugorokuMapLevelDetail"].Rows<MstSugorokuMapLevelDetail>());
}

// ---------------------------------------------------------------- exchanges
Task<> SugorokuSceneManager::OnClickBuyDice() {
  if (CheckChangedDate()) co_return;
  const int left = _data->DiceLeftToBuy();
  if (left < 1) co_return void(Tell("確認", "本日サイコロを買える回数を超えました"));
  // The window gets the gems owned, the price, the dice held and the number still allowed; a
  // result of 0 buys nothing.
  const int count = co_await SugorokuBuyDiceWindow::Create(
      UserItemManager::GetTotalGemAmount(), Sugoroku::DicePrice, _data->UserSugoroku.dice, left, token());
  if (count > 0) co_await BuyDice(count);
}
Task<> SugorokuSceneManager::BuyDice(int count) {
  // Widened before the multiplication, so a large count can't overflow an int and pass the check.
  if (UserItemManager::GetTotalGemAmount() < int64_t(count) * Sugoroku::DicePrice)
    co_return void(Tell("確認", "ジェムが足りません"));
  _data->ReadPlayer(co_await Await(SugorokuAPI::BuyDice(count)));
  UpdateUI();
  Tell("確認", "サイコロを購入しました");
}
Task<> SugorokuSceneManager::OpenRewardScoreWindow() {
  // The offer is requested even with too low a score: the window is then told that nothing can be
  // taken. With 100 points a present, 99 gives false and 100 gives true.
  const APIResult offer = co_await Await(SugorokuAPI::GetRewardScore());
  const int itemId = co_await SugorokuRewardScoreWindow::Create(
      offer["RewardScore"].Rows<SugorokuRewardScoreData>(),
      _data->UserSugoroku.reward_score >= SugorokuStatusView::RecievableRewardScore, token());
  // 0 means that no item was chosen, so no score is spent.
  if (!itemId) co_return;

  const APIResult reply = co_await Await(SugorokuAPI::AcquireRewardScore(itemId));
  _data->ReadPlayer(reply);
  // Built from what the server says it gave, not from the chosen id; a missing field counts as 0.
  const GiftData gift(GiftData::GiftType::ITEM, reply["ItemId"].Or(0), reply["Amount"].Or(int64_t(0)));
  ShowRewards({.added = {gift}}, {.Title = "スコアプレゼント"});
  UpdateUI();
}
Task<> SugorokuSceneManager::OpenMarketWindow() {
  // Goods passed back by the window replace the list in the records, and the next opening starts
  // from that list.
  auto onBuy = [this](const SugorokuMarketWindow::Goods& goods) {
    _data->UserSugorokuMarketGoodsList = goods;
    UpdateUI();
  };
  // No coroutine of its own: the window's task is handed on, so whoever awaits this waits for the
  // window.
  return SugorokuMarketWindow::Create(_data->UserSugorokuMarketGoodsList, {this, onBuy}, token());
}

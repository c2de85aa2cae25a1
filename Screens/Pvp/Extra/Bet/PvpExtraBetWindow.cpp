#include "Screens/Pvp/Extra/Bet/PvpExtraBetWindow.h"

#include "Screens/Pvp/Extra/Bet/PvpExtraBetConfirmWindow.h"
#include "Screens/Pvp/Extra/Bet/PvpExtraBetHistoryItem.h"
#include "Screens/Pvp/Extra/Final/PvpExtraFinalView.h"
#include "Screens/Pvp/Extra/Final/PvpExtraPlayerSlot.h"
#include "Screens/Pvp/Shared/PvpRows.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(PvpExtraBetWindow)
FIELDS_IN(PvpExtraBetWindow, VantorWindow, _sides, _rootBet, _rootNoBet, _rootNoHistory, _historyContent,
          _textGold, _textRoundName, _textClose, _textReceiveGold, _historyItem, _buttonClose, _buttonCancel,
          _buttonReceive)

static constexpr int GOLD = AppConstData::Item::ItemId::GOLD;

void PvpExtraBetWindow::Init(int blockID, Action<> onReceived) {
  _blockID = blockID;
  _onReceived = onReceived;
}
std::string PvpExtraBetWindow::GetBetGoldString(int64_t gold) {
  constexpr int64_t HUNDRED_MILLION = 100'000'000, HUNDRED_THOUSAND = 100'000;
  if (gold >= HUNDRED_MILLION) return Format("{0}億", gold / HUNDRED_MILLION);
  if (gold >= HUNDRED_THOUSAND) return Format("{0}0万", gold / HUNDRED_THOUSAND);
  return std::to_string(gold);
}
Task<> PvpExtraBetWindow::Prepare(Token token) {
  for (auto& button : {_buttonClose, _buttonCancel}) button->OnlyOnClick(this, [this] { Close(); });
  _buttonReceive->OnlyOnClick(this, &PvpExtraBetWindow::ReceiveBetGold);
  SetData(co_await Server::Change("Pvp", "getExtraBet", {{"block_id", _blockID}}, {.onError = Refusals()})
              .With(token));
}
NetManager::ErrorPredicate PvpExtraBetWindow::Refusals() {
  return {this, [this](const NetManager::ResultInfo& result) {
            const bool isPoor = result.Code == ResultCode::ITEM_NOT_ENOUGH;
            if (!isPoor && result.Code != ResultCode::OVER_LIMIT_TIME) return false;
            Tell("確認", isPoor ? "ゴルドが足りません。" : "ベットできる期間が終わりました。")
                .Then(this, &PvpExtraBetWindow::Close);
            return true;
          }};
}
void PvpExtraBetWindow::SetData(const APIResult& reply) {
  const int round = reply["round_id"].Or(0);
  _textGold->text = std::to_string(UserItemManager::GetAmount(GOLD, true));
  _rootBet->SetActive(round >= 1);
  _rootNoBet->SetActive(round < 1);
  if (round >= 1) {
    const int64_t stake = reply["bet_gold"].Or(int64_t(0));
    _textRoundName->text = reply["round_name"].Or("");
    _textClose->text = reply["close"].Or("") + "まで";
    ShowSide(_sides[0], reply["left_user"], round, stake);
    ShowSide(_sides[1], reply["right_user"], round, stake);
  }
  ShowHistory(reply["user_bet"]);
}
void PvpExtraBetWindow::ShowSide(const Side& side, const APIResult& player, int round, int64_t stake) {
  const bool isBet = player["is_bet"].Or(0) != 0;
  side.Player->LoadUserData(player, 0);
  side.Stake->text = GetBetGoldString(stake);
  side.Share->text = player["bet_percent"].Or("") + "%";
  side.ButtonText->text = isBet ? "ベット中" : "ベット";
  side.BetButton->interactable = !isBet;
  const Action<> bet(
      this, [=, this] { return Bet(round, player["position_id"].Or(0), player["user_id"].Or(int64_t(0))); });
  side.BetButton->OnlyOnClick(this, [=] {
    ShowWindow<PvpExtraBetConfirmWindow>(player, GetBetGoldString(stake), GetBetGoldString(PAYOUT * stake),
                                         bet);
  });
}
void PvpExtraBetWindow::ShowHistory(const APIResult& bets) {
  int64_t receivable = 0;
  _historyContent->DestroyChildren();
  for (auto& bet : bets.Rows())
    receivable += PvpRows::Add(_historyItem, _historyContent, "Bet")->Init(bet, {this, [this, bet] {
                                                                                   return Replay(bet);
                                                                                 }});
  _rootNoHistory->SetActive(bets.IsEmpty());
  _textReceiveGold->text = GetBetGoldString(receivable);
  _buttonReceive->object()->SetActive(receivable >= 1);
  _buttonCancel->object()->SetActive(receivable < 1);
}

Task<> PvpExtraBetWindow::Bet(int roundID, int positionID, int64_t userID) {
  SetData(co_await Server::Change("Pvp", "bet",
                                  {{"round_id", roundID},
                                   {"block_id", _blockID},
                                   {"position_id", positionID},
                                   {"bet_user_id", userID}},
                                  {.onError = Refusals()})
              .With(token()));
}
Task<> PvpExtraBetWindow::ReceiveBetGold() {
  const APIResult reply =
      co_await Server::Change("Pvp", "receiveBet", {{"block_id", _blockID}}).With(token());
  SetData(reply);
  _onReceived();
  if (const int64_t gold = reply["receive_gold"].Or(int64_t(0)); gold >= 1)
    ShowRewards({.added = {GiftData(GiftData::GiftType::ITEM, GOLD, gold)}}, {.ShowEffect = true});
}
Task<> PvpExtraBetWindow::Replay(Value bet) {
  const int position = bet["position_id"].Or(1), oddPosition = position - (position + 1) % 2;
  if (co_await PvpExtraFinalView::Replay(bet["season_id"].Or(0), bet["round_id"].Or(0), bet["block_id"].Or(0),
                                         oddPosition)
          .With(token()))
    Close();
}

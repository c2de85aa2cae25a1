/*
 * Builds a row for each reward, marks it as received, receivable or not yet reached, and fills the
 * gauge. Since the rewards ascend, the received and the receivable ones together form the front of
 * the table, and their number is the index of the next goal. Receiving sends the number of
 * receivable rows and then marks those rows without building the list again.
 */
#include "Screens/Pvp/Normal/PvpBattleReward.h"

#include "Screens/Pvp/Normal/PvpBattleRewardItem.h"
#include "Screens/Pvp/Shared/PvpRows.h"
#include "Screens/Pvp/Shared/PvpScreen.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/ReceiveWindow.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

FIELDS_IN(PvpBattleReward, Component, _layoutGroup, _pvpBattleCountRewardItem, _txtUserSeasonBattleCount,
          _gaugeMask)

void PvpBattleReward::Init(int userSeasonBattleCount, int userReceivedCount,
                           const Table<MstPvpBattleReward>& rewards) {
  _receivableItems.clear();
  _layoutGroup->DestroyChildren();
  for (int index = 0; auto& reward : rewards) {
    // With 2 received, the rows at index 0 and 1 are the received ones.
    const bool isReceived = index++ < userReceivedCount;
    const bool canReceive = !isReceived && userSeasonBattleCount >= reward.battle_count;
    auto item = PvpRows::Add(_pvpBattleCountRewardItem, _layoutGroup, "BattleReward");
    item->Init(reward.gift_id, reward.amount, reward.battle_count);
    item->UpdateView(canReceive, isReceived);
    if (!canReceive) continue;
    // Each receivable row gets the same action, which takes no row, because one tap collects them
    // all.
    item->SetReceiveEvent({this, &PvpBattleReward::Receive});
    _receivableItems.push_back(item);
  }
  _gaugeMask->fillAmount =
      GaugeFill(userSeasonBattleCount, userReceivedCount + _receivableItems.size(), rewards);
  _txtUserSeasonBattleCount->text = std::to_string(userSeasonBattleCount);
}
float PvpBattleReward::GaugeFill(int battleCount, size_t reached, const Table<MstPvpBattleReward>& rewards) {
  // Covers the full gauge and also an empty table, which would otherwise be indexed and divided by
  // 0 below.
  if (reached >= rewards.size()) return 1;
  // The first reward is measured from 0 battles, each later one from the count before it.
  const int previous = reached ? rewards[reached - 1].battle_count : 0,
            span = rewards[reached].battle_count - previous;
  const float toNext = span > 0 ? float(battleCount - previous) / float(span) : 0;
  // For counts 5, 10 and 20 and 7 battles, one is reached: 2 of the 5 battles to the next give
  // 0.4, and (1 + 0.4) / 3 fills about 0.47.
  return (float(reached) + toNext) / float(rewards.size());
}
Task<> PvpBattleReward::Receive() {
  const APIResult reply = co_await Server::Change("PvpNormal", "recieveBattleReward",
                                                  {{"receive_count", int(_receivableItems.size())}})
                              .With(token());
  auto gifts = reply["AddGift"].Rows<GiftData>();
  // If nothing was granted, the rows and the list stay as they are.
  if (gifts.empty()) co_return;
  PvpScreen::UpdateCounter(ItemId::FREE_GEM);
  PvpScreen::UpdateCounter(ItemId::ARENA_TICKET_NORMAL);
  ShowRewards({.added = std::move(gifts)}, {.Title = "受け取り完了"});
  // The list is emptied while its rows are marked as received, so they are not counted again.
  for (auto& item : std::exchange(_receivableItems, {})) item->UpdateView(false, true);
}

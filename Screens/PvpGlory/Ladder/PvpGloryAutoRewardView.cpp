/*
 * Works out on the client how much of a time-based reward has piled up, and lets the player
 * receive it. Show sets the icon, the maximum and the button, then hands the record to
 * UpdateAutoReward, which ReceiveAutoReward calls again with the record from the server's reply.
 * The amount is computed when a record arrives and does not tick on its own.
 */
#include "Screens/PvpGlory/Ladder/PvpGloryAutoRewardView.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Pvp/Shared/PvpRows.h"
#include "Screens/PvpGlory/UtilPvpGlory.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

FIELDS_IN(PvpGloryAutoRewardView, Component, _rootItemIcon, _textUserCoinPerHour, _textUserCoin,
          _textUserCoinMax, _buttonReceiveAutoReward)

static constexpr int SECONDS_PER_HOUR = 3600;

// Adds one for each full `second_for_coin` since the start to the saved amount. With 10 saved,
// 3700 seconds passed and 360 seconds for one, 3700 / 360 gives 10, so the result is 20.
int PvpGloryAutoRewardView::AmountAt(const UserPvpGloryAutoReward& reward, DateTime now) {
  // Time after `end_time` earns nothing. A `now` before the start gives a negative span.
  const int64_t seconds = (std::min(now, reward.end_time) - reward.start_time).ticks / TimeSpan::SECOND;
  // A rate below 1 counts as no accrual, which also keeps the division from a zero divisor.
  const int64_t accrued = reward.second_for_coin < 1 ? 0 : seconds / reward.second_for_coin;
  // The limit is applied in 64 bits before the cast, so a long span cannot overflow the int; the
  // outer max turns a negative sum into 0.
  return int(std::max<int64_t>(std::min<int64_t>(reward.saved_amount + accrued, reward.coin_max), 0));
}
void PvpGloryAutoRewardView::Show(const APIResult& record, int autoRewardMax) {
  PvpRows::ShowItem(_rootItemIcon, AppConstData::Item::ItemId::INFLUENCE_POINT, 0, IconSize::GOODS);
  _textUserCoinMax->text = Format("/{0}", autoRewardMax);
  _buttonReceiveAutoReward->OnlyOnClick(this, &PvpGloryAutoRewardView::ReceiveAutoReward);
  UpdateAutoReward(record);
}
void PvpGloryAutoRewardView::UpdateAutoReward(const APIResult& record) {
  const auto reward = record.As<UserPvpGloryAutoReward>();
  const int amount = AmountAt(reward, ServerTimeKeeper::Inst().Now());
  _textUserCoin->text = std::to_string(amount);
  // Rounded down: 360 seconds for one show 10 an hour, 7200 show 0.
  _textUserCoinPerHour->text =
      std::to_string(reward.second_for_coin < 1 ? 0 : SECONDS_PER_HOUR / reward.second_for_coin);
  _buttonReceiveAutoReward->interactable = amount > 0;
}
Task<> PvpGloryAutoRewardView::ReceiveAutoReward() {
  const APIResult reply = co_await Server::Change("PvpGlory", "receiveAutoReward").With(token());
  // Without a record in the reply the old amount stays on the screen.
  if (const auto record = reply["UserData"]["UserPvpGloryAutoReward"]; !record.IsNil())
    UpdateAutoReward(record);
  UtilPvpGlory::UpdateCounters();
  auto gifts = GrantedBy(reply);
  // When nothing was granted, a notice takes the place of the reward window.
  if (gifts.added.empty() && gifts.sent.empty()) co_return void(Tell("受け取れる報酬がありません"));
  ShowRewards(gifts);
}

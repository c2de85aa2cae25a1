#include "Screens/Global/ControlMenu/OneTimeRewardWindow.h"

#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

FIELDS_IN(OneTimeRewardWindow, VantorWindow, _rootReward, _buttonCancel, _buttonReceive)

Task<> OneTimeRewardWindow::Prepare(Token token) {
  _buttonCancel->OnlyOnClick(this, [this] { Close(); });
  _buttonReceive->OnlyOnClick(this, &OneTimeRewardWindow::Receive);
  const auto reply = co_await Server::Ask("Home", _listOperation, {}, token);
  for (auto& gift : GiftData::SetGiftDataListFromAPIResultList(reply["GiftList"]))
    GiftIcon::Create(_rootReward)->Init(gift, IconSize::GIFT);
}
Task<> OneTimeRewardWindow::Receive() {
  const auto reply = co_await Server::Change("Home", _claimOperation);
  Common::Inst()->GlobalMenu()->UpdateView();
  auto gifts = GiftData::SetGiftDataAddAndSendList(reply, "AddGift", "SendGift");
  if (!gifts.added.empty() || !gifts.sent.empty()) OnClaimed();
  ShowRewards(gifts).Then(this, [this] { Close(); });
}

#include "Screens/Global/ControlMenu/ElderBadgeReceiveWindow.h"

#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/OpenWindow.h"

using namespace Engine;

COMPONENT(ElderBadgeReceiveWindow)
FIELDS_IN(ElderBadgeReceiveWindow, VantorWindow, _rootReward, _buttonCancel, _buttonReceive)

static constexpr float ICON_SCALE = 0.8523f;

static Task<APIResult> Request(std::string operation, Token token) {
  TouchGuardScope guard;
  co_return co_await Common::Inst()->NetManager->LoadAsync("Home", std::move(operation), {}, token);
}

void ElderBadgeReceiveWindow::Create(Action<> onClose) {
  OpenWindow(WindowName::ELDER_BADGE_RECEIVE_WINDOW, {}, std::move(onClose));
}
Task<> ElderBadgeReceiveWindow::Init(Token token) {
  _buttonCancel->OnlyOnClick(this, [this] { Close(); });
  _buttonReceive->OnlyOnClick(this, &ElderBadgeReceiveWindow::Receive);
  const auto reply = co_await Request("getElderBadge", token);
  for (auto& gift : GiftData::SetGiftDataListFromAPIResultList(reply["GiftList"]))
    GiftIcon::Create(_rootReward)->Init(gift, ICON_SCALE);
}
Task<> ElderBadgeReceiveWindow::Receive() {
  const auto reply = co_await Request("receiveElderBadge", {});
  UserData::Inst().UpdateData(reply);
  Common::Inst()->GlobalMenu()->UpdateView();
  auto gifts = GiftData::SetGiftDataAddAndSendList(reply, "AddGift", "SendGift");
  if (!gifts.added.empty() || !gifts.sent.empty()) UserData::Inst().EnableReceiveElderBadge = false;
  GiftData::OpenAddAndSendGiftWindow(gifts.added, gifts.sent, 0, "", Action<>(this, [this] { Close(); }));
}

#include "Screens/EventTop/EventRequest.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Reward/ReceiveRewardManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ReceiveWindow.h"

using namespace Engine;

Task<> EventGrant::Present(std::function<void()> onClose) const {
  return ReceiveRewardManager().ReceiveReward(gifts.added, gifts.sent, gifts.newUnits, TITLE,
                                              std::move(onClose));
}
void EventGrant::OpenWindows(std::string title) const {
  GiftData::OpenAddAndSendGiftWindow(gifts.added, gifts.sent, ReceiveWindow::SIZE_S, std::move(title));
}

Task<APIResult> EventRequest::Send(std::string controller, std::string operation, Value::Map post) {
  const APIResult reply = co_await Common::Inst()->NetManager->LoadAsync(controller, operation, post);
  UserData::Inst().UpdateData(reply);
  co_return reply;
}
Task<EventGrant> EventRequest::Claim(std::string controller, std::string operation, Value::Map post) {
  const auto unitsBefore = UserData::Inst().USER_UNIT_STATUS_LIST;
  const APIResult reply = co_await Send(controller, operation, post);
  co_return EventGrant{reply, GiftData::SetGiftDataAddAndSendList(reply, "AddGift", "SendGift", unitsBefore)};
}

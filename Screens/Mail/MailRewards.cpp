#include "Screens/Mail/MailRewards.h"

#include "Screens/Mail/MailAPI.h"
#include "Screens/Unit/ReceiveRewardManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

static Task<APIResult> Present(Task<APIResult> request, bool isOwnedOnly, Token token) {
  auto& user = UserData::Inst();
  const auto known = user.USER_UNIT_STATUS_LIST;
  APIResult reply = co_await request;
  token.Check();
  auto gifts = GiftData::SetGiftDataAddAndSendList(reply.Map(), "received_gift_list", "", known);
  if (isOwnedOnly)
    std::erase_if(gifts.newUnits,
                  [&](auto& unit) { return !user.USER_UNIT_LIST.Find(&UserUnit::unit_id, unit.ID); });
  if (!gifts.added.empty())
    co_await ReceiveRewardManager().ReceiveReward(gifts.added, {}, gifts.newUnits, "報酬受取");
  token.Check();
  co_return reply;
}

Task<APIResult> MailRewards::Receive(int64_t userMailId, Token token) {
  return Present(MailAPI::Receive(userMailId), false, std::move(token));
}
Task<APIResult> MailRewards::ReceiveAll(Token token) {
  return Present(MailAPI::ReceiveAll(), true, std::move(token));
}

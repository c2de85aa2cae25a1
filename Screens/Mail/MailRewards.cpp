#include "Screens/Mail/MailRewards.h"

#include "Screens/Mail/MailAPI.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

static Task<APIResult> Present(Task<APIResult> request, bool isOwnedOnly, std::string overNotice,
                               Token token) {
  auto& user = UserData::Inst();
  const auto known = user.USER_UNIT_STATUS_LIST;
  APIResult reply = co_await request;
  token.Check();
  auto gifts = GiftData::SetGiftDataAddAndSendList(reply, "received_gift_list", "", known);
  if (isOwnedOnly)
    std::erase_if(gifts.newUnits,
                  [&](auto& unit) { return !user.USER_UNIT_LIST.Find(&UserUnit::unit_id, unit.ID); });
  auto shown = ShowRewards(std::move(gifts));
  if (reply["over_count"].Or(0) > 0) shown.Then([overNotice] { Tell("所持数上限", overNotice); });
  co_return reply;
}

Task<APIResult> MailRewards::Receive(int64_t userMailId, Token token) {
  return Present(MailAPI::Receive(userMailId), false, "所持数が上限に達したため\n受け取れませんでした。",
                 std::move(token));
}
Task<APIResult> MailRewards::ReceiveAll(Token token) {
  return Present(MailAPI::ReceiveAll(), true, "所持数が上限に達したため\n受け取れないメールがありました。",
                 std::move(token));
}

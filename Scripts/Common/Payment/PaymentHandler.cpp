/*
 * Buys a gift pack with one server request and works out what it brought. The player's idols are
 * copied before the request so that the gifts can be told from the reply, and a request that was
 * given up comes back as a result code instead of an exception.
 */
#include "Scripts/Common/Payment/PaymentHandler.h"

#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

Task<PaymentHandler::PaymentResult> PaymentHandler::RequestPurchase(MstGiftPack giftPack, Token cancel,
                                                                    Value::Map extra,
                                                                    MstGiftPackGiftSet::SelectDict choices) {
  extra.TryAdd("gift_pack_id", giftPack.gift_pack_id);
  if (!choices.empty())
    extra.Set("gift_select_id", MstGiftPackGiftSet::SerializeSelectBoxSelectDict(choices));
  // A copy, because the reply is already merged into the player's data when GrantedBy runs.
  const auto idolsBefore = UserData::Inst().USER_UNIT_STATUS_LIST;
  auto lastFailure = std::make_shared<ResultCode>(ResultCode::UNKNOWN);
  auto noteFailure = [lastFailure](const NetManager::ResultInfo& failure) {
    *lastFailure = failure.Code;
    return false;
  };

  PaymentResult result;
  try {
    result.Result = co_await Server::Change("GiftPack", "purchaseGiftPack", extra, {.onError = noteFailure});
    result.Gifts = GrantedBy(result.Result, idolsBefore);
  } catch (const Cancelled&) {
    // The code noteFailure saw last, or UNKNOWN if it was not called.
    result.ResultCode = *lastFailure;
  }
  // The catch above also takes a Cancelled of the caller's own, so its token is asked again here.
  cancel.Check();
  co_return result;
}

// The one way to buy a gift pack that is free or costs gems or coins.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/Network/APIResult.h"

enum class ResultCode;

class PaymentHandler {
 public:
  struct PaymentResult {
    ::ResultCode ResultCode{};  // a success
    APIResult Result;           // already merged into the player's data
    GiftData::AddAndSend Gifts;

    bool IsBought() const { return ResultCode == ::ResultCode{}; }
  };

  // Ends when the request has left the queue; the player has been told of a failure by then.
  static Engine::Task<PaymentResult> RequestPurchase(MstGiftPack giftPack, Engine::Token cancel,
                                                     Engine::Value::Map extra = {},
                                                     MstGiftPackGiftSet::SelectDict choices = {});
};

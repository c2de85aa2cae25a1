#include "Scripts/Common/UserData/UserGiftPack.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/NumberList.h"
#include "Scripts/Common/UserData/UserTable.h"

std::vector<int> UserGiftPackDailyPaymentBonus::DrawOrderIds() const { return NumbersOf(draw_order_csv); }
bool UserGiftPackDailyPaymentBonus::CanGainToday() const {
  return ServerTimeKeeper::Inst().Today() > last_gain_time.Date();
}

USER_RECORD("UserGiftPackDailyPaymentBonus", USER_GIFT_PACK_DAILY_PAYMENT_BONUS)

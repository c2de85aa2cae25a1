#include "Screens/Gacha/GachaPayment.h"

#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstGacha.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserGacha.h"

GachaPayment GachaPayment::Of(const MstGacha& gacha, bool mayUseMainItem) {
  const GachaPayment main{gacha.payment_item_id_main, gacha.price_main},
      sub{gacha.payment_item_id_sub, gacha.price_sub};
  const bool hasSub = sub.ItemId > 0 && sub.Price >= 1;
  return hasSub && (sub.IsAffordable() || !mayUseMainItem) ? sub : main;
}
int GachaPayment::GetRemainingFreeDrawCount(const MstGacha& gacha) {
  auto used = UserData::Inst().USER_GACHA_FREE.Find(&UserGachaFree::gacha_id, gacha.gacha_id);
  return std::max(gacha.free_count - (used ? used->draw_count : 0), 0);
}
bool GachaPayment::IsAffordable() const { return UserItemManager::GetAmount(ItemId, true) >= Price; }
std::string GachaPayment::ItemName() const { return GiftData::GetGiftName(GiftData::GiftType::ITEM, ItemId); }

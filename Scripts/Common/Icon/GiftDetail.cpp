#include "Scripts/Common/Icon/GiftDetail.h"

#include "Scripts/Common/UserData/UserItemManager.h"

static auto& Windows() {
  static std::map<GiftData::GiftType, GiftDetail::Open> windows;
  return windows;
}

GiftDetail::GiftDetail(GiftData::GiftType type, Open open) { Windows()[type] = open; }

void GiftDetail::Show(const GiftData& gift, bool isLimitedDateVisible) {
  if (auto window = Windows().find(gift.Type); window != Windows().end())
    window->second(gift, isLimitedDateVisible);
}
void GiftDetail::ShowItem(int itemId, bool isLimitedDateVisible) {
  Show({GiftData::GiftType::ITEM, itemId, UserItemManager::GetAmount(itemId, true)}, isLimitedDateVisible);
}

#include "Screens/EventTop/Exchange/EventOffer.h"

#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

int64_t EventOffer::Owned() const { return UserItemManager::GetAmount(cost.ID, true); }

void EventExchangeCount::Set(int64_t value) {
  if (value >= 0 && value <= left && price * value <= owned) count = int(value);
}

// One offer of an event's exchange, as it stands for the player, and how often he means to take it.
#pragma once
#include "Scripts/Common/GiftData.h"

struct EventOffer {
  GiftData cost, reward;  // of one exchange
  int limit = 0, exchanged = 0;
  bool isUnlocked = true;
  std::string opener;  // what must be taken first, as far as it is on offer

  int Left() const { return std::max(limit - exchanged, 0); }
  int64_t Owned() const;  // of what it costs
  bool IsAvailable() const { return isUnlocked && Left() > 0 && Owned() >= cost.Amount; }
};

struct EventExchangeCount {
  int64_t price = 0, owned = 0;
  int left = 0, count = 0;

  void Set(int64_t value);  // nothing changes for a count that is not left or cannot be paid
  int Max() const { return price > 0 ? int(std::min<int64_t>(left, owned / price)) : 0; }
  int64_t OwnedAfter() const { return owned - price * count; }
  bool CanCountUp() const { return count < left && OwnedAfter() >= price; }
  bool CanCountDown() const { return count > 0; }
};

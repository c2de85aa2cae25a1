// How many of a guest idol's jewels the player means to buy with each of the four kinds of coins.
#pragma once
#include "Scripts/Common/MasterData/MstEventUnitExchange.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UserData/UserEventExchange.h"

struct EventUnitExchangeSelection {
  enum { INDEX_UNIT_COIN, INDEX_GUILD_COIN, INDEX_LABYRINTH_COIN, INDEX_ARENA_COIN, USE_COIN_TYPE_COUNT };
  static constexpr int LIMIT_NUM_EXCHANGE = 60;  // jewels that make an exchange possible

  struct Coin {
    int itemId = 0;
    int64_t owned = 0;
    int64_t price = 0;                // of one jewel
    int64_t limit = 0, selected = 0;  // in jewels

    int64_t Left() const { return owned - selected * price; }
  };
  std::array<Coin, USE_COIN_TYPE_COUNT> Coins;
  int64_t OwnedJewels = 0, ExchangedJewels = 0, Goal = 0;

  // With nothing selected, from what the player owns now.
  static EventUnitExchangeSelection Begin(const MstEventUnitExchange& rules,
                                          const UserEventUnitExchange& status, const MstItem* jewel);
  void SetUseAmount(int index, bool countUp, bool changeLimit);  // by one, or as far as it goes

  int64_t Selected() const;
  bool IsEnough() const { return OwnedJewels + Selected() >= LIMIT_NUM_EXCHANGE; }
  bool IsDone() const { return ExchangedJewels >= LIMIT_NUM_EXCHANGE; }
  bool CanCountUp(int index) const;
  int64_t Shown() const {
    return std::min(OwnedJewels + ExchangedJewels + Selected(), Goal);
  }  // on the gauge
};

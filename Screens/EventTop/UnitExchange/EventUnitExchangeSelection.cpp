/*
 * Works out how many jewels each kind of coin can buy. Begin builds the starting state,
 * SetUseAmount moves one coin's share, and CanCountUp tells whether that share may still grow.
 */
#include "Screens/EventTop/UnitExchange/EventUnitExchangeSelection.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;
using ItemId = AppConstData::Item::ItemId;

EventUnitExchangeSelection EventUnitExchangeSelection::Begin(const MstEventUnitExchange& rules,
                                                             const UserEventUnitExchange& status,
                                                             const MstItem* jewel) {
  auto coin = [](ItemId item, int price, int cap, int exchanged) {
    // A price of 0 gives a limit of 0, which bars the coin. Otherwise a cap of 20 with 15
    // exchanged leaves 5.
    return Coin{item, UserItemManager::GetAmount(item, true), price,
                price > 0 ? std::max(cap - exchanged, 0) : 0};
  };
  return {.Coins = {coin(ItemId::UNIT_COIN, rules.unit_coin_need, rules.unit_coin_max, status.unit_coin),
                    coin(ItemId::GUILD_COIN, rules.guild_coin_need, rules.guild_coin_max, status.guild_coin),
                    coin(ItemId::LABYRINTH_COIN, rules.labyrinth_coin_need, rules.labyrinth_coin_max,
                         status.labyrinth_coin),
                    coin(ItemId::ARENA_COIN, rules.arena_coin_need, rules.arena_coin_max, status.arena_coin)},
          .OwnedJewels = jewel ? UserItemManager::GetAmount(jewel->item_id, true) : 0,
          .ExchangedJewels = status.ExchangeProgressCount(),
          .Goal = jewel ? jewel->necessary_amount : 0};
}
void EventUnitExchangeSelection::SetUseAmount(int index, bool countUp, bool changeLimit) {
  Coin& coin = Coins.at(size_t(index));
  // Counting down can take back at most what is selected, so the share does not fall below zero.
  int64_t room = coin.selected;
  if (countUp) {
    const int64_t affordable = coin.price > 0 ? coin.Left() / coin.price : 0;
    const int64_t missing = Goal - OwnedJewels - ExchangedJewels - Selected();
    // With 70 coins at a price of 20, a limit of 5 and 2 jewels missing, the room is min(3, 5, 2)
    // = 2: a single step adds 1, changeLimit adds 2. The max turns a negative room, as when the
    // goal is already exceeded, into no step.
    room = std::max<int64_t>(std::min({affordable, coin.limit - coin.selected, missing}), 0);
  }
  const int64_t step = changeLimit ? room : std::min<int64_t>(room, 1);
  coin.selected += countUp ? step : -step;
}
int64_t EventUnitExchangeSelection::Selected() const {
  int64_t jewels = 0;
  for (auto& coin : Coins) jewels += coin.selected;
  return jewels;
}
bool EventUnitExchangeSelection::CanCountUp(int index) const {
  const Coin& coin = Coins.at(size_t(index));
  // A coin with a price of 0 passes the second test but fails the third, as its limit is 0.
  return !IsEnough() && coin.Left() >= coin.price && coin.selected < coin.limit;
}

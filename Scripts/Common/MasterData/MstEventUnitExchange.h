#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// The exchange rules of one event.
struct MstEventUnitExchange {
  int event_id = 0;
  int unit_coin_need = 0;       // unit coins (item UNIT_COIN, 1030002) per exchange step
  int unit_coin_max = 0;        // most steps that may be paid with unit coins
  int guild_coin_need = 0;      // group coins (item GUILD_COIN, 1030001) per step
  int guild_coin_max = 0;       // most steps paid with group coins
  int labyrinth_coin_need = 0;  // labyrinth coins (item LABYRINTH_COIN, 1030003) per step
  int labyrinth_coin_max = 0;   // most steps paid with labyrinth coins
  int arena_coin_need = 0;      // arena coins (item ARENA_COIN, 1030004) per step
  int arena_coin_max = 0;       // most steps paid with arena coins
  int gift_set_id = 0;          // key of the exchange's rewards in MstEventUnitExchangeGiftSet
  Engine::DateTime exchange_start_date;
  FIELDS(event_id, unit_coin_need, unit_coin_max, guild_coin_need, guild_coin_max, labyrinth_coin_need,
         labyrinth_coin_max, arena_coin_need, arena_coin_max, gift_set_id, exchange_start_date)
};

// One reward of the exchange.
struct MstEventUnitExchangeGiftSet {
  int id = 0, gift_set_id = 0;
  int gift_type = 0;  // reward kind (GiftData::GiftType)
  int gift_id = 0;
  int64_t amount = 0;
  FIELDS(id, gift_set_id, gift_type, gift_id, amount)
};

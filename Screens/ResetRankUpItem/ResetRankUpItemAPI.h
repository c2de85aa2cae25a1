// The requests that trade crystals for others or take them apart.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/GiftData.h"

struct ResetRankUpItemAPI {
  struct Terms {
    std::vector<GiftData> returned;
    int costItemId = 0;
    int64_t cost = 0;
  };
  static Engine::Task<std::vector<int>> GetObtainableUnitIds();
  static Engine::Task<Terms> GetRankResetReturnGifts(int itemId);
  // These two show what the player has got.
  static Engine::Task<> ExchangeItem(int costItemId, int getItemId, int64_t count);
  static Engine::Task<> ResetRankUpItem(int itemId);
};

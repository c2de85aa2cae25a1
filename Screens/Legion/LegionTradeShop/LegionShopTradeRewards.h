// What a reply of the trade shop has settled, told window by window.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Network/APIResult.h"

namespace LegionShopTradeRewards {
// Prizes won, coins given back, goods received, then the lots that have ended.
Engine::Task<> Present(APIResult reply, Engine::Token token);
Engine::Task<> ShowLotteryResult(APIResult result, Engine::Token token);  // until it is closed
}  // namespace LegionShopTradeRewards

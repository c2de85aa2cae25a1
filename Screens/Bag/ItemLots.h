// What a box may bring. Only the server knows it; it does not become master data.
#pragma once
#include "Engine/Core/Task.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstItem.h"

namespace ItemLots {
Engine::Task<std::vector<MstItemLot>> Load(int itemId, Engine::Token token);
GiftData GiftOf(const MstItemLot& lot);
}  // namespace ItemLots

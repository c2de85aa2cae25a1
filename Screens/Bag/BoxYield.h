// What boxes with a fixed reward give: gems, or some hours of the idle income of the player's stage.
#pragma once
#include "Engine/Engine.h"

struct MstItem;

namespace BoxYield {

// None for a box whose yield cannot be told beforehand.
std::optional<int64_t> Of(const MstItem& box, int64_t count);
// No more are opened than the player has room for in gold and lesson experience.
int64_t GetMaxUseCount(const MstItem& box, int64_t owned);
const char* OperationOf(const MstItem& box);  // none for a box that cannot be opened

}  // namespace BoxYield

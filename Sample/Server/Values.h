// The items that operations name most often.
#pragma once
#include "Scripts/Common/AppConstData.h"

namespace Sample {
inline constexpr int GEM = AppConstData::Item::ItemId::FREE_GEM, GOLD = AppConstData::Item::ItemId::GOLD,
                     UNIT_EXPERIENCE = AppConstData::Item::ItemId::UNIT_EXPERIENCE,
                     ESSENCE = AppConstData::Item::ItemId::UNIT_ESSENCE;
}

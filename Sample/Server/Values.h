// The items that operations name most often.
#pragma once
#include "Scripts/Common/AppConstData.h"

namespace Sample {
inline constexpr int GEM = int(AppConstData::Item::ItemId::FREE_GEM),
                     GOLD = int(AppConstData::Item::ItemId::GOLD),
                     UNIT_EXPERIENCE = int(AppConstData::Item::ItemId::UNIT_EXPERIENCE),
                     ESSENCE = int(AppConstData::Item::ItemId::UNIT_ESSENCE);
}

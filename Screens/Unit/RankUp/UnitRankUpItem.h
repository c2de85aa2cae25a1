// Some crystals of one kind, as material of a rank-up.
// Offered: nothing here uses it.
#pragma once
#include "Scripts/Common/Unit/UtilRankUp.h"

struct UnitRankUpItem {
  UnitRankUpItem(int itemId, int64_t amount)
      : ItemId(itemId), Amount(amount), Rank(UtilRankUp::ItemUnitRank(itemId)) {}
  int ItemId;
  int64_t Amount;
  int Rank;
};

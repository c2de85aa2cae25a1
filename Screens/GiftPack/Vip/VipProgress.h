// How far the player's points have come from their VIP level towards the next.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstVipLevel.h"
#include "Scripts/Common/MasterData/Table.h"

struct VipProgress {
  int64_t point = 0, levelPoint = 0, nextLevelPoint = 0;  // all counted from the first point on

  static VipProgress Of(int level, int64_t point, const Table<MstVipLevel>& levels);
  static VipProgress OfPlayer();
  int64_t Missing() const { return std::max<int64_t>(0, nextLevelPoint - point); }
  float Ratio() const;
};

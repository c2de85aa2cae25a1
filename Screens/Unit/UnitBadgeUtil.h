// When an idol carries a red badge: something can be done for her right now.
#pragma once

struct UserUnit;

class UnitBadgeUtil {
 public:
  static bool CanTrustLevelUp(int charaId);
  static bool CanTrustLevelUpAnyCharacter();
  static bool CanEquipAnyPosition(const UserUnit& unit);  // an empty one
  static bool CanRankUp(const UserUnit& unit);
  static bool CanLevelUpUnitPotential(const UserUnit& unit);
  static bool ExistsUnreadEpisode(int unitId);
  static bool ExistsUnreadEpisodeAnyUnit();
  static bool IsBadgeIconInUnitList(const UserUnit& unit);
  static bool IsBadgeIconInAnyUnitList();
  static bool CanPlayAnimeAnySeries();
};

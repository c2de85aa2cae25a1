#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Scripts/Common/UserData/Status.h"

struct MstEquipment;

// An owned accessory.
struct UserUnitEquipment {
  int64_t user_id = 0;
  int64_t user_equipment_id = 0;   // id of this owned accessory
  int64_t equip_user_unit_id = 0;  // user unit id of the idol wearing it; below 1 when nobody wears it
  int equipment_id = 0;
  int position_index = 0;  // position slot (1 to 4) of the accessory
  int64_t exp = 0;         // experience fed so far
  int level = 0;           // current level (0 is the unraised level)
  int camp = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, user_equipment_id, equip_user_unit_id, equipment_id, position_index, exp, level, camp,
         create_time, update_time)
  static constexpr auto KEY = &UserUnitEquipment::user_equipment_id;

  const ::MstEquipment* MstEquipment() const;
  int Rank() const;
  int EquipType() const;
  int PositionIndex() const;
  int Tier() const { return CalcTierFromRank(Rank()); }
  static int CalcTierFromRank(int rank) { return rank > 9 ? rank - 9 : 0; }
  static int GetTierFromEquipmentID(int equipmentId);
  int MaxLevel() const;
  bool IsCampBonus() const;  // worn by an idol of its camp
  ::Status GetStatusByLevel(int level) const;
  ::Status BaseStatus() const { return GetStatusByLevel(0); }
  ::Status LevelStatus() const { return GetStatusByLevel(level) - GetStatusByLevel(0); }
  ::Status CampBonusStatus() const;
  ::Status Status() const { return GetStatusByLevel(level) + CampBonusStatus(); }  // all three
  int64_t TotalPower() const { return Status().TotalPower(); }
  double GetAppliedCampBonusPower(int campID) const;  // as an idol of that camp would have it
  static std::vector<std::shared_ptr<UserUnitEquipment>> GetSortedNotEquipList(int equipType,
                                                                               int positionIndex, int camp);
};

// A drawn camp that is neither taken nor discarded yet.
struct UserUnitEquipmentCampLotteryResult {
  int64_t user_id = 0;
  int64_t user_equipment_id = 0;  // the accessory drawn for
  int camp = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, user_equipment_id, camp, create_time, update_time)
};

// Which accessories are dismantled as soon as they are found: sets of bits.
struct UserEquipmentAutoDisassembleSetting {
  int64_t user_id = 0;
  int rank_setting = 0;  // flag set of accessory ranks dismantled automatically
  int equip_type_setting = 0;
  FIELDS(user_id, rank_setting, equip_type_setting)

  static constexpr int SETTING_RANK1 = 1, SETTING_RANK2 = 2, SETTING_EQUIP_TYPE1 = 1, SETTING_EQUIP_TYPE2 = 2,
                       SETTING_EQUIP_TYPE3 = 3;
  static int GetRankFlag(int rank) { return rank == SETTING_RANK1 ? 15 : rank == SETTING_RANK2 ? 48 : 0; }
  bool IsSetRank(int rank) const { return rank_setting & GetRankFlag(rank); }
  int SetRank(int rank, bool isOn) { return Set(rank_setting, GetRankFlag(rank), isOn); }
  static int GetEquipTypeFlag(int type) { return type >= 1 && type <= 3 ? 1 << (type - 1) : 0; }
  bool IsSetEquipType(int type) const { return equip_type_setting & GetEquipTypeFlag(type); }
  int SetEquipType(int type, bool isOn) { return Set(equip_type_setting, GetEquipTypeFlag(type), isOn); }
  void ClearSetting() { rank_setting = 0; }

 private:
  static int Set(int& flags, int mask, bool isOn) { return flags = isOn ? flags | mask : flags & ~mask; }
};

// The one block of stats: a unit's base, every bonus on it, and the total. Rates are in hundredths of a
// percent.
#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/Map.h"

struct Status {
  int64_t hp = 0, atk = 0, def = 0;
  int agi = 0, critical_rate = 0, hit_rate = 0, avoidance_rate = 0, physical_resistance = 0,
      magical_resistance = 0, critical_damage = 0, sp_heal = 0, drain = 0, critical_resist = 0, insight = 0,
      tenacity = 0, heal = 0, hp_rate = 0, atk_rate = 0, def_rate = 0;
  // For display: the rates behind flat bonuses that are already part of hp, atk and def.
  int base_hp_rate = 0, base_atk_rate = 0, base_def_rate = 0, equip_hp_rate = 0, equip_atk_rate = 0,
      equip_def_rate = 0;
  // What an idol's inborn speed and evasion would add to her power, which counts only what she gains of them.
  int inborn_power = 0;
  FIELDS(hp, atk, def, agi, critical_rate, hit_rate, avoidance_rate, physical_resistance, magical_resistance,
         critical_damage, sp_heal, drain, critical_resist, insight, tenacity, heal, hp_rate, atk_rate,
         def_rate, base_hp_rate, base_atk_rate, base_def_rate, equip_hp_rate, equip_atk_rate, equip_def_rate,
         inborn_power)

  static const Status Empty;
  bool operator==(const Status&) const = default;
  Status& operator+=(const Status& other);
  Status& operator-=(const Status& other);
  friend Status operator+(Status a, const Status& b) { return a += b; }
  friend Status operator-(Status a, const Status& b) { return a -= b; }
  friend Status operator*(const Status& status, float rate) { return status.Times(rate); }
  friend Status operator*(float rate, const Status& status) { return status.Times(rate); }

  // By the ids of AppConstData::Unit::StatusId; others read 0 and are not written.
  static int64_t BindStatusValueFromId(const Status& status, int statusId);
  static void SetStatusValueFromId(Status& status, int statusId, int64_t value);

  // Lists of stats in the order of the screens.
  Engine::Map<int, int64_t> GetStatusMaps(bool contains0) const;
  Engine::Map<int, std::string> ConvertStatusTextMap(bool contain0) const;
  Engine::Map<int, int64_t> GetStatusMapsByMultiStatusType(int type, bool contains0) const;

  int64_t TotalPower() const;  // the number that players compare
  int64_t TotalAtkStatus() const;
  int64_t TotalDefAndHpStatus() const;

  static Status Lerp(const Status& from, const Status& to, float t);
  // What a unit has by itself. The step leads on to the next level, in elevenths.
  static Status GetBaseStatus(int unit_id, int rank, int level, int step);
  static Status GetBaseStatusInternal(int unit_id, int rank, int level);

  static Status GetExclusiveEquipStatus(const Status& baseStatus, bool isEquip, int unitId,
                                        int exclusiveEquipmentLevel);
  static Status GetArtifactStatus(const Status& baseStatus, int artifactId);
  // The shares of skill lessons and posters before their rates are applied.
  static Status GetJobBuffDict(int unitId);
  static Status GetUnitDiaryDict(int unitId);
  static int GetDiaryStatusStep(int diaryId);

  // A rate of a stat as a flat amount. Two formulas that differ in their last digit are both in use.
  static int64_t Share(int64_t base, int64_t rate);   // the product, then the division
  static int64_t RateOf(int64_t rate, int64_t base);  // the division, then the product
  // Adds to hp, atk and def what the rates give on a base.
  void AddShares(const Status& base, int hpRate, int atkRate, int defRate);
  void AddRatesOf(const Status& base, int64_t hpRate, int64_t atkRate, int64_t defRate);

 private:
  Status Times(float rate) const;
};

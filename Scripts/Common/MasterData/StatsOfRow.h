// Many tables have columns that are named like the stats.
#pragma once
#include "Scripts/Common/UserData/Status.h"

// Those that the row has. The rates of hp, atk and def are left out: each table means another thing by them.
template <class Row>
Status StatsOfRow(const Row& row) {
  Status status;
#define TAKE(stat) \
  if constexpr (requires { row.stat; }) status.stat = row.stat
  TAKE(hp);
  TAKE(atk);
  TAKE(def);
  TAKE(agi);
  TAKE(critical_rate);
  TAKE(hit_rate);
  TAKE(avoidance_rate);
  TAKE(physical_resistance);
  TAKE(magical_resistance);
  TAKE(critical_damage);
  TAKE(sp_heal);
  TAKE(drain);
  TAKE(critical_resist);
  TAKE(insight);
  TAKE(tenacity);
  TAKE(heal);
#undef TAKE
  return status;
}
// Of rows whose rates raise an idol's basic values.
template <class Row>
Status StatsWithBaseRates(const Row& row) {
  Status status = StatsOfRow(row);
  status.base_hp_rate = row.hp_rate;
  status.base_atk_rate = row.atk_rate;
  status.base_def_rate = row.def_rate;
  return status;
}
// Of rows whose rates are those of a piece of gear.
template <class Row>
Status StatsWithGearRates(const Row& row) {
  Status status = StatsOfRow(row);
  status.hp_rate = status.equip_hp_rate = row.hp_rate;
  status.atk_rate = status.equip_atk_rate = row.atk_rate;
  status.def_rate = status.equip_def_rate = row.def_rate;
  return status;
}

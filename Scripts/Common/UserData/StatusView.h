// The same stats in floating point, for the screens that show them in detail.
#pragma once
#include "Engine/Data/Map.h"

struct Status;

struct StatusView {
  double hp = 0, atk = 0, def = 0;
  float agi = 0, critical_rate = 0, hit_rate = 0, avoidance_rate = 0, physical_resistance = 0,
        magical_resistance = 0, critical_damage = 0, sp_heal = 0, drain = 0, critical_resist = 0, insight = 0,
        tenacity = 0, heal = 0, hp_rate = 0, atk_rate = 0, def_rate = 0, base_hp_rate = 0, base_atk_rate = 0,
        base_def_rate = 0, equip_hp_rate = 0, equip_atk_rate = 0, equip_def_rate = 0;

  static StatusView ConvertStatusView(const Status& status);
  static double BindStatusValueFromId(const StatusView& status, int statusId);
  Engine::Map<int, double> GetStatusMapsByMultiStatusType(int type, bool contains0) const;
  friend StatusView operator+(StatusView a, const StatusView& b);
  friend StatusView operator-(StatusView a, const StatusView& b);
  friend StatusView operator*(StatusView status, float rate);  // whole numbers again
  friend StatusView operator*(float rate, const StatusView& status) { return status * rate; }
};

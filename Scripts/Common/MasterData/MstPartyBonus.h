#pragma once
#include <string>

#include "Engine/Core/Fields.h"

struct MstPartyBonus {
  int party_bonus_id = 0;  // bonus id; the party screen uses the ids 100, 200, 300, 400 and 501 upward
  int hp_rate = 0;
  // Damage dealt bonus, in hundredths of a percent (shown as value / 100 followed by "%").
  int damage_deal = 0;
  int damage_cut = 0;  // damage taken reduction
  int sp_healed = 0;   // SP recovery bonus
  int critical_rate = 0, critical_damage = 0, agi = 0;
  FIELDS(party_bonus_id, hp_rate, damage_deal, damage_cut, sp_healed, critical_rate, critical_damage, agi)
  static constexpr auto KEY = &MstPartyBonus::party_bonus_id;
};

// The tutorial that a stage shows on the party screen. All zero: none.
struct MstPartyEditTutorial {
  int area_id = 0;        // main-quest area of the stage that shows the tutorial
  int stage_id = 0;       // stage that shows the tutorial
  int adv_id = 0;         // story scene id of the tutorial
  std::string image_ids;  // comma-separated numbers of the tutorial pictures the party screen pages through
  std::string script;     // tutorial script played as an overlay (empty: none)
  FIELDS(area_id, stage_id, adv_id, image_ids, script)
};

#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"

// One party.
struct UserPartyVantor {
  int64_t user_id = 0;        // player who owns the party (the rival for a rival's defense party)
  int party_id = 0;           // the party's id within its kind (a stock's id for stocks)
  int battle_index = 0;       // 0-based index of this party within a formation of several parties
  std::string settings_json;  // JSON object with the party's settings, read as UserPartyVantor::PartySettings
  int unit_1_ref_type = 0;    // where slot 1's idol comes from, an Unit::UnitRefType value
  int64_t unit_1_ref_id =
      0;  // slot 1's idol reference; for SELF the player's user unit id; 0 for an empty slot
  int unit_1_sd_unit_id = 0;  // unit id whose small figure slot 1 shows; 0 shows the idol's own
  int unit_2_ref_type = 0;    // slot 2
  int64_t unit_2_ref_id = 0;  // slot 2
  int unit_2_sd_unit_id = 0;  // slot 2
  int unit_3_ref_type = 0;    // slot 3
  int64_t unit_3_ref_id = 0;  // slot 3
  int unit_3_sd_unit_id = 0;  // slot 3
  int unit_4_ref_type = 0;    // slot 4
  int64_t unit_4_ref_id = 0;  // slot 4
  int unit_4_sd_unit_id = 0;  // slot 4
  int unit_5_ref_type = 0;    // slot 5
  int64_t unit_5_ref_id = 0;  // slot 5
  int unit_5_sd_unit_id = 0;  // slot 5
  std::string array_follow_index;
  FIELDS(user_id, party_id, battle_index, settings_json, unit_1_ref_type, unit_1_ref_id, unit_1_sd_unit_id,
         unit_2_ref_type, unit_2_ref_id, unit_2_sd_unit_id, unit_3_ref_type, unit_3_ref_id, unit_3_sd_unit_id,
         unit_4_ref_type, unit_4_ref_id, unit_4_sd_unit_id, unit_5_ref_type, unit_5_ref_id, unit_5_sd_unit_id,
         array_follow_index)
};

// One saved party.
struct UserPartyStockVantor {
  int party_order = 0;  // the party's place in the player's list of saved parties
  std::string party_name;
  FIELDS(party_order, party_name)
};

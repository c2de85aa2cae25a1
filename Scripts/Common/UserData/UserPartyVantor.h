#pragma once
#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/Written.h"
#include "Scripts/Common/AppConstData.h"

namespace StageConst {
ENUM_FLAGS(BattleDeckLayerOptions, NONE, CUSTOM_SD_UNIT)  // the looks chosen for the slots are in force
}  // namespace StageConst

// A party of five as every mode receives and shows it.
struct UserPartyVantor {
  int64_t user_id = 0;        // player who owns the party (the rival for a rival's defense party)
  int party_id = 0;           // the party's id within its kind (a stock's id for stocks)
  int battle_index = 0;       // 0-based index of this party within a formation of several parties
  std::string settings_json;  // JSON object with the party's settings, read as UserPartyVantor::PartySettings
  int unit_1_ref_type = 0;    // where slot 1's idol comes from, an Unit::UnitRefType value
  // Slot 1's idol reference; for SELF the player's user unit id; 0 for an empty slot.
  int64_t unit_1_ref_id = 0;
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

  // Where its slots' idols come from, which they are, how they look and whom they follow.
  struct PartyUnit {
    int SlotId = 0;
    AppConstData::Unit::UnitRefType UnitRefType{};
    int64_t UnitRefId = 0;
    int SdUnitId = 0, FollowIndex = 0;  // 0: the idol's own look; nobody
  };
  struct PartySettings {
    int options = 0;
    int64_t total_power = 0;
    FIELDS(options, total_power)
    PartySettings() = default;
    explicit PartySettings(const std::string& json);
    StageConst::BattleDeckLayerOptions Options() const { return StageConst::BattleDeckLayerOptions(options); }
    void SetOptions(StageConst::BattleDeckLayerOptions flags) { options = int(flags); }
    bool IsMatchOptions(StageConst::BattleDeckLayerOptions flags) const {
      return (options & int(flags)) == int(flags);
    }
  };

  const std::array<int, 5>& FollowIndexList() const;  // read once, like the settings
  int unit_1_follow_index() const { return FollowIndexList()[0]; }
  int unit_2_follow_index() const { return FollowIndexList()[1]; }
  int unit_3_follow_index() const { return FollowIndexList()[2]; }
  int unit_4_follow_index() const { return FollowIndexList()[3]; }
  int unit_5_follow_index() const { return FollowIndexList()[4]; }
  const PartySettings& Settings() const;
  PartyUnit GetSlotParams(int slotId) const;  // all zero outside 1 to 5
  std::vector<PartyUnit> GetPartyUnitList() const;
  std::vector<int64_t> GetUserUnitIdList() const;
  std::vector<std::pair<int64_t, int>> GetUserUnitRefDataList() const;
  int64_t GetPartyTotalPower() const;  // of the player's own idols

 private:
  mutable std::optional<std::array<int, 5>> _followIndexList;
  mutable std::optional<PartySettings> _settings;
};

// A party that the player has saved.
struct UserPartyStockVantor : UserPartyVantor {
  int party_order = 0;  // the party's place in the player's list of saved parties
  Engine::Written party_name;
  FIELDS_OF(UserPartyVantor, party_order, party_name)
};

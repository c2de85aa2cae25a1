#pragma once
#include <string>

#include "Engine/Core/Fields.h"

struct Status;

// The trust points, as a running total, at which a level becomes available.
struct MstEpisodeTrustLevel {
  int trust_level = 0, trust_point = 0;
  FIELDS(trust_level, trust_point)
  static constexpr auto KEY = &MstEpisodeTrustLevel::trust_level;

  bool IsVaild() const { return trust_level >= 1 || trust_point > 0; }  // else there is no next level
};

// What a level of trust of a character brings.
struct MstEpisodeTrustContent {
  int character_id = 0, trust_level = 0, trust_up_adv_id = 0, episode_id = 0, trust_status_id = 0;
  std::string detail;
  FIELDS(character_id, trust_level, trust_up_adv_id, episode_id, trust_status_id, detail)
};

// The bonus that trust gives to a character's idols.
struct MstEpisodeTrustBuff {
  int trust_status_id = 0, hp = 0, hp_rate = 0, atk = 0, atk_rate = 0, def = 0, def_rate = 0,
      avoidance_rate = 0, agi = 0, critical_rate = 0, drain = 0;
  FIELDS(trust_status_id, hp, hp_rate, atk, atk_rate, def, def_rate, avoidance_rate, agi, critical_rate,
         drain)
  static constexpr auto KEY = &MstEpisodeTrustBuff::trust_status_id;

  Status ToStatus() const;  // for display
  Status GetBuffStatus(const Status& baseStatus) const;
};

#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"

struct Status;

// Skill lessons for all idols.
struct MstJobBuffAll {
  int id = 0;
  int level = 0;       // all-idol job-buff level
  int64_t amount = 0;  // amount of item 8200002 RODEZO_POWDER that level costs
  int hp = 0;          // flat HP bonus to every idol
  int atk = 0;         // flat attack bonus to every idol
  int def = 0;         // flat defense bonus to every idol
  int multisphere_level_max = 0;
  FIELDS(id, level, amount, hp, atk, def, multisphere_level_max)
  static constexpr auto KEY = &MstJobBuffAll::level;

  Status GetStatus() const;
};

// Skill lessons of a job.
struct MstJobBuff {
  int id = 0;
  int job = 0;  // Unit::Job, 1 to 5
  int level = 0;
  int64_t amount = 0;  // amount of item 8200003 MULTI_POWDER that level costs
  int hp = 0, hp_percentage = 0, atk = 0, atk_percentage = 0, def = 0, def_percentage = 0, avoidance_rate = 0,
      agi = 0, critical_rate = 0, hit_rate = 0, drain = 0;
  FIELDS(id, job, level, amount, hp, hp_percentage, atk, atk_percentage, def, def_percentage, avoidance_rate,
         agi, critical_rate, hit_rate, drain)

  Status GetStatus() const;
  static const MstJobBuff* Reached(int unitId);  // by the player, for the job of this idol
};

struct MstJobBuffSkill {
  int add_effect_id = 0, job = 0;
  int position_id = 0;  // skill slot on the job-buff screen
  int open_level = 0;
  std::string effect_name, description;
  int skill_id = 0, skill_level = 0;
  FIELDS(add_effect_id, job, position_id, open_level, effect_name, description, skill_id, skill_level)
};

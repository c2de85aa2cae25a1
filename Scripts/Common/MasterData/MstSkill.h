#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"

ENUM(SkillType, NORMAL = 1, ACTIVE, PASSIVE)

// A skill as the screens describe it.
struct MstSkill {
  int skill_id = 0, unit_id = 0, number = 0;
  SkillType skill_type{};  // NORMAL 1, ACTIVE 2, PASSIVE 3
  int priority = 0;
  std::string skill_name;
  std::string description;    // of each level: "Lv1:...<level>Lv2:..."
  int cool_time = 0;          // cool time, in ten-thousandths of a second (shown as value / 10000 with "秒")
  int initial_cool_time = 0;  // cool time before the first use, same unit
  int wait_time = 0, need_sp = 0;
  int64_t cost_sp = 0;  // SP spent (shown for the ex skill)
  int action_sp = 0, icon_type = 0, icon_id = 0;
  // Comma-separated effect_ids of MstEffectDescription to explain; empty or "0" for none.
  std::string ref_effect_ids;
  FIELDS(skill_id, unit_id, number, skill_type, priority, skill_name, description, cool_time,
         initial_cool_time, wait_time, need_sp, cost_sp, action_sp, icon_type, icon_id, ref_effect_ids)
  static constexpr auto KEY = &MstSkill::skill_id;

  static constexpr const char* DESCRIPTION_NUMBER_COLOR_CODE = "ff438c";
  struct LevelDescription {
    int Level = 1;
    std::string Description;
  };
  bool IsInteriorSkill() const;
  std::vector<LevelDescription> GetLevelDescriptionList() const;
  std::string GetSkillDescriptionBySkillLevels(int skillLevel) const;
};

// A state effect that skills speak of.
struct MstEffectDescription {
  int effect_id = 0;  // effect id, as listed in ref_effect_ids
  std::string name, description;
  std::string icon_address;  // asset address of the effect's icon
  FIELDS(effect_id, name, description, icon_address)
  static constexpr auto KEY = &MstEffectDescription::effect_id;
};

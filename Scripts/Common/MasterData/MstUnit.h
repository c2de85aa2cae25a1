#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

struct MstCharacter;

// An idol card, or an enemy.
struct MstUnit {
  int unit_id = 0;
  std::string name, dress_name;
  int character_id = 0;     // character; units of one character share trust, memories and idol posters
  int old_resource_id = 0;  // resource id for images and models (ResourceId)
  int job = 0;              // job (Job, 1–5 for idols)
  int main_role = 0, sub_role = 0, camp_id = 0, group = 0, equip_type = 0;
  int is_enemy = 0;  // 1 for enemy-only units
  int is_boss = 0;   // 1 for boss units
  int grade = 0;
  std::string description;
  Engine::DateTime open;
  FIELDS(unit_id, name, dress_name, character_id, old_resource_id, job, main_role, sub_role, camp_id, group,
         equip_type, is_enemy, is_boss, grade, description, open)
  static constexpr auto KEY = &MstUnit::unit_id;

  int ResourceId() const { return old_resource_id; }
  bool IsReleaseAndNotEnemy() const;
  const ::MstCharacter* MstCharacter() const;  // none without a row
  // The first unit of a character, -1 when there is none.
  static int GetDefalutSkinUnitId(int characterId);
};

// Cost of one level step.
struct MstUnitExp {
  int level = 0;  // level the step starts from
  int64_t gold = 0, exp = 0, essence = 0;
  FIELDS(level, gold, exp, essence)
  static constexpr auto KEY = &MstUnitExp::level;
};

struct MstUnitJob {
  int job = 0;
  std::string name, description;
  FIELDS(job, name, description)
  static constexpr auto KEY = &MstUnitJob::job;
};

struct MstUnitMainRole {
  int main_role = 0;
  std::string name, description;
  FIELDS(main_role, name, description)
  static constexpr auto KEY = &MstUnitMainRole::main_role;
};

struct MstUnitEquipType {
  int equip_type = 0;
  std::string name, description;
  FIELDS(equip_type, name, description)
  static constexpr auto KEY = &MstUnitEquipType::equip_type;
};

// A unit that can follow another member of its party.
struct MstUnitFollow {
  int unit_id = 0;
  std::string detail_for_select;  // the explanation shown in that selection
  FIELDS(unit_id, detail_for_select)
  static constexpr auto KEY = &MstUnitFollow::unit_id;
};

// Limited availability window.
struct MstUnitLimited {
  int id = 0, unit_id = 0;
  Engine::DateTime open, close;
  FIELDS(id, unit_id, open, close)
};

// Skill level unlocked by rank and level.
struct MstUnitSkillUnlock {
  int grade = 0, unit_skill_slot_id = 0, skill_level = 0, unlock_unit_rank = 0, unlock_unit_level = 0;
  FIELDS(grade, unit_skill_slot_id, skill_level, unlock_unit_rank, unlock_unit_level)
};

// Materials of a rank-up.
struct MstUnitRankUpMaterial {
  int camp_id = 0;
  int base_rank = 0;  // rank before the rank-up
  int material_seq_id = 0;
  int material_rank = 0;  // rank the material must have
  int is_same = 0;        // 1 when the material is the unit's own rank-up item of material_rank
  FIELDS(camp_id, base_rank, material_seq_id, material_rank, is_same)
};

// One line of speech.
struct MstUnitSerif {
  int unit_id = 0, serif_type = 0;
  int serif_index = 0;  // index among lines of that situation
  std::string serif, expression, motion, voice_path;
  FIELDS(unit_id, serif_type, serif_index, serif, expression, motion, voice_path)

  std::string VoiceFilePath() const { return voice_path.empty() ? "" : "Sound/Voice/" + voice_path + ".ogg"; }
};

// The name and display form of a stat id.
struct MstUnitStatusDescription {
  int id = 0;
  std::string status;
  int show_percent = 0;  // non-zero: the value is hundredths of a percent and shows as a percent
  std::string description;
  FIELDS(id, status, show_percent, description)
  static constexpr auto KEY = &MstUnitStatusDescription::id;

  bool IsShowPercent() const { return show_percent != 0; }
  std::string ToTextValue(int64_t value) const;
  std::string ToTextValue(double value) const;
  static std::string GetHotelStatusName(int statusId);  // the dorm names all of a stat by its base rate
  static std::string GetLegionStatusName(int statusId);
};

#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/Map.h"
#include "Scripts/Common/AppConstData.h"

struct Status;

// One material.
struct MstLegionWeaponMaterial {
  int weapon_material_id = 0;
  std::string name;
  int icon_id = 0;  // number of the material's icon in the tour's material icon sheet
  int level = 0;    // tier of the material
  // Tour energy that crafting one unit of the material costs on top of its ingredients.
  int64_t energy_amount = 0;
  int sell_energy = 0;  // tour energy that selling one unit yields
  int material_1 = 0;   // first ingredient (a weapon_material_id); 0 or less for none
  int material_2 = 0, material_3 = 0;
  int material_4 = 0;  // fourth ingredient
  int hp = 0;
  int hp_rate = 0;  // hit-point rate, in ten-thousandths
  int atk = 0;
  int atk_rate = 0;  // attack rate, in ten-thousandths
  int def = 0;
  int def_rate = 0;  // defence rate, in ten-thousandths
  int critical_rate = 0, hit_rate = 0, avoidance_rate = 0, agi = 0, drain = 0, physical_resistance = 0,
      magical_resistance = 0, critical_damage = 0, critical_resist = 0, insight = 0, tenacity = 0, heal = 0,
      sp_heal = 0;
  std::string description;
  FIELDS(weapon_material_id, name, icon_id, level, energy_amount, sell_energy, material_1, material_2,
         material_3, material_4, hp, hp_rate, atk, atk_rate, def, def_rate, critical_rate, hit_rate,
         avoidance_rate, agi, drain, physical_resistance, magical_resistance, critical_damage,
         critical_resist, insight, tenacity, heal, sp_heal, description)
  static constexpr auto KEY = &MstLegionWeaponMaterial::weapon_material_id;

  std::vector<int> GetNeedMaterialList() const;  // one that is listed twice is needed twice
  Status GetStatus() const;
};

// The core of one job.
struct MstLegionWeaponCore {
  AppConstData::Unit::Job job_id{};
  std::string name;
  int skill_id_1 = 0, skill_id_2 = 0, skill_id_3 = 0;
  FIELDS(job_id, name, skill_id_1, skill_id_2, skill_id_3)
  static constexpr auto KEY = &MstLegionWeaponCore::job_id;

  std::vector<int> SkillIDList() const { return {skill_id_1, skill_id_2, skill_id_3}; }
};

// The materials of a level of a job's core.
struct MstLegionWeaponCoreStatus {
  AppConstData::Unit::Job job_id{};
  int level = 0;
  int weapon_1 = 0;  // material of slot 1 (a weapon_material_id)
  int weapon_2 = 0;  // material of slot 2
  int weapon_3 = 0;  // material of slot 3
  int weapon_4 = 0;  // material of slot 4
  int weapon_5 = 0;  // material of slot 5
  int weapon_6 = 0;  // material of slot 6
  FIELDS(job_id, level, weapon_1, weapon_2, weapon_3, weapon_4, weapon_5, weapon_6)

  std::vector<int> GetWeaponMaterialIdList() const {
    return {weapon_1, weapon_2, weapon_3, weapon_4, weapon_5, weapon_6};
  }
  int GetWeaponMaterialId(int slotId) const;
  Engine::Map<int, const MstLegionWeaponMaterial*> GetWeaponMaterialDict()
      const;  // without those that have no row
};

// The declared skill-unlock table.
struct MstLegionWeaponSkillUnlock {
  int skill_level = 0;
  int level = 0;  // core level at which it is reached
  FIELDS(skill_level, level)
};

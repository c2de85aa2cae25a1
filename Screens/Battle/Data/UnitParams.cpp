/*
 * Turns a server reply into unit records, field by field. Record::Apply fills the unit's own
 * values first, then its camp ratios, then passes nested maps to the skills and the voice lines.
 * Numbers, flags and texts name a fallback for a missing key, and a record can be applied again,
 * since its lists and nested skills are reset on the way.
 */
#include "Screens/Battle/Data/UnitParams.h"

#include "Scripts/Common/Network/APIResult.h"

constexpr auto UNKNOWN = "（不明）";

void UnitParams::UnitSkill::Apply(const APIResult& map) {
  // Leaves the skill untouched, so a slot the unit does not have shows SkillId 0 only because the
  // caller reset it before.
  if (map.IsEmpty()) return;
  SkillId = map["skill_id"].Or(0);
  Name = map["skill_name"].Or(UNKNOWN);
  SkillMode = map["skill_mode"].As<decltype(SkillMode)>();
  InitialCoolTime = map["initial_cool_time"].Or(0);
  CoolTime = map["cool_time"].Or(0);
  WaitTime = map["wait_time"].Or(0);
  Priority = map["priority"].Or(0);
  NeedSp = map["need_sp"].Or(0);
  CostSp = map["cost_sp"].Or(0);
  ActionSp = map["action_sp"].Or(0);
  IconType = map["icon_type"].Or(0);
  IconId = map["icon_id"].Or(0);
}

// Fallbacks here are not the initializers of the struct: Atk starts at 10 but becomes 0 if the
// reply has no "atk".
void UnitParams::Record::Apply(const APIResult& map) {
  Team = map["team"].As<decltype(Team)>();
  SlotId = map["slot_id"].Or(0);
  // Covers replies that give the place as "position"; a slot_id of 0 is treated like a missing
  // one.
  if (!SlotId) SlotId = map["position"].Or(0);
  UserUnitId = map["user_unit_id"].Or(int64_t(0));
  FollowSlotId = map["follow_index"].Or(int64_t(0));
  TotalPower = map["total_power"].Or(int64_t(0));
  UnitId = map["unit_id"].Or(0);
  CharacterId = map["character_id"].Or(0);
  SdUnitId = map["sd_unit_id"].Or(0);
  Name = map["name"].Or(UNKNOWN);
  DressName = map["dress_name"].Or(UNKNOWN);
  Camp = map["camp_id"].As<decltype(Camp)>();
  Job = map["job"].As<decltype(Job)>();
  Role = map["role"].Or(0);
  EquipType = map["equip_type"].As<decltype(EquipType)>();
  TargetRange = map["ai_range"].Or(0);
  FanIconId = map["fan_icon_id"].Or(0);
  Rank = map["rank"].Or(0);
  Level = map["level"].Or(0);
  Hp = map["hp"].Or(int64_t(0));
  // Depends on the line above: with hp 1200 and no max_hp, the unit counts as being at full
  // health, 1200 of 1200.
  MaxHp = map["max_hp"].Or(Hp);
  Sp = map["sp"].Or(0);
  Atk = map["atk"].Or(int64_t(0));
  Def = map["def"].Or(int64_t(0));
  RegPhsRatio = map["physical_resistance"].Or(int64_t(0));
  RegMagRatio = map["magical_resistance"].Or(int64_t(0));
  CrtRatio = map["critical_rate"].Or(int64_t(0));
  CrtDmgAmpRatio = map["critical_damage"].Or(int64_t(0));
  CrtDmgGrdRatio = map["critical_resist"].Or(int64_t(0));
  HitRatio = map["hit_rate"].Or(int64_t(0));
  EvadeRatio = map["avoidance_rate"].Or(int64_t(0));
  CcHitRatio = map["insight"].Or(int64_t(0));
  CcEvadeRatio = map["tenacity"].Or(int64_t(0));
  DrnHpRatio = map["drain"].Or(int64_t(0));
  HealRatio = map["heal"].Or(int64_t(0));
  TargetHealRatio = map["healed"].Or(int64_t(0));
  HealSpRatio = map["sp_heal"].Or(int64_t(0));
  TargetHealSpRatio = map["sp_healed"].Or(int64_t(0));
  // Reset by hand, as no key supplies them.
  ActionSpRatio = GrantSpRatio = 0;
  Speed = map["agi"].Or(int64_t(0));
  IsEnemy = map["is_enemy"].Or(false);
  IsBoss = map["is_boss"].Or(false);
  IsImmortal = map["is_immortal"].Or(false);
  IsScore = map["is_score"].Or(false);
  MaxScore = map["max_score"].Or(int64_t(0));
  LimitScore = map["limit_score"].Or(int64_t(0));
  BerserkScore = map["berserk_score"].Or(int64_t(0));
  MaxBerserk = map["max_berserk"].Or(0);
  // Must happen outside the check below, or a reply without camp ratios would keep the previous
  // unit's list.
  CampDamageRatioList.clear();
  // Either no entries or one for each camp from 1 to 7; a camp whose key is missing gets the ratio
  // 0 and still takes its place.
  if (const auto ratios = map["camp_damage_ratio"]; !ratios.IsEmpty())
    for (int camp = 1; camp <= 7; ++camp)
      CampDamageRatioList.push_back(
          {UnitConst::Camp(camp), ratios["damage_ratio_" + std::to_string(camp)].Or(0)});
  PartyBonusAtkDmgUpRatio = map["damage_deal"].Or(int64_t(0));
  PartyBonusDefDmgDownRatio = map["damage_cut"].Or(int64_t(0));
  // Clears the field before filling it, because an empty map makes UnitSkill::Apply return at once
  // and a skill of the earlier record would stay.
  auto skill = [&](UnitSkill& field, const char* key) {
    field = {};
    field.Apply(map[key]);
  };
  skill(NormalAttack, "attack");
  skill(ExSkill, "skill_1");
  skill(Skill2, "skill_2");
  skill(Skill3, "skill_3");
  skill(Skill4, "skill_4");
  skill(SkillEquip, "skill_equip");
  skill(SkillInterior, "skill_interior");
  IsSkillValid = map["is_skill_valid"].Or(false);
  ExSkillLevel = map["skill_level_1"].Or(0);
  Skill2Level = map["skill_level_2"].Or(0);
  Skill3Level = map["skill_level_3"].Or(0);
  Skill4Level = map["skill_level_4"].Or(0);
  SkillEquipLevel = map["ex_equip_skill_level"].Or(0);
  SkillInteriorLevel = map["ex_interior_skill_level"].Or(0);
  JobBuff1SkillLevel = map["job_buff_skill_level_1"].Or(0);
  JobBuff2SkillLevel = map["job_buff_skill_level_2"].Or(0);
  JobBuff3SkillLevel = map["job_buff_skill_level_3"].Or(0);
  ArtifactId = map["artifact_id"].Or(0);
  ArtifactSkillLevel = map["artifact_skill_level"].Or(0);
  // Starts from a blank object, so no earlier voice lines are left before the new ones are read.
  Voice = {};
  Voice.Apply(map["voice"]);
}

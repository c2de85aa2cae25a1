#include "Screens/Battle/Data/UnitParams.h"

#include "Screens/Battle/Data/ReplyMap.h"

constexpr auto UNKNOWN = "（不明）";

void UnitParams::UnitSkill::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  if (map.IsEmpty()) return;
  SkillId = map.Int("skill_id");
  Name = map.Text("skill_name", UNKNOWN);
  map.Enum("skill_mode", SkillMode);
  InitialCoolTime = map.Int("initial_cool_time");
  CoolTime = map.Int("cool_time");
  WaitTime = map.Int("wait_time");
  Priority = map.Int("priority");
  NeedSp = map.Int("need_sp");
  CostSp = map.Int("cost_sp");
  ActionSp = map.Int("action_sp");
  IconType = map.Int("icon_type");
  IconId = map.Int("icon_id");
}

void UnitParams::Record::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  map.Enum("team", Team);
  SlotId = map.Int("slot_id");
  if (!SlotId) SlotId = map.Int("position");
  UserUnitId = map.Long("user_unit_id");
  FollowSlotId = map.Long("follow_index");
  TotalPower = map.Long("total_power");
  UnitId = map.Int("unit_id");
  CharacterId = map.Int("character_id");
  SdUnitId = map.Int("sd_unit_id");
  Name = map.Text("name", UNKNOWN);
  DressName = map.Text("dress_name", UNKNOWN);
  map.Enum("camp_id", Camp);
  map.Enum("job", Job);
  Role = map.Int("role");
  map.Enum("equip_type", EquipType);
  TargetRange = map.Int("ai_range");
  FanIconId = map.Int("fan_icon_id");
  Rank = map.Int("rank");
  Level = map.Int("level");
  Hp = map.Long("hp");
  MaxHp = map.Long("max_hp", Hp);
  Sp = map.Int("sp");
  Atk = map.Long("atk");
  Def = map.Long("def");
  RegPhsRatio = map.Long("physical_resistance");
  RegMagRatio = map.Long("magical_resistance");
  CrtRatio = map.Long("critical_rate");
  CrtDmgAmpRatio = map.Long("critical_damage");
  CrtDmgGrdRatio = map.Long("critical_resist");
  HitRatio = map.Long("hit_rate");
  EvadeRatio = map.Long("avoidance_rate");
  CcHitRatio = map.Long("insight");
  CcEvadeRatio = map.Long("tenacity");
  DrnHpRatio = map.Long("drain");
  HealRatio = map.Long("heal");
  TargetHealRatio = map.Long("healed");
  HealSpRatio = map.Long("sp_heal");
  TargetHealSpRatio = map.Long("sp_healed");
  ActionSpRatio = GrantSpRatio = 0;
  Speed = map.Long("agi");
  IsEnemy = map.Bool("is_enemy");
  IsBoss = map.Bool("is_boss");
  IsImmortal = map.Bool("is_immortal");
  IsScore = map.Bool("is_score");
  MaxScore = map.Long("max_score");
  LimitScore = map.Long("limit_score");
  BerserkScore = map.Long("berserk_score");
  MaxBerserk = map.Int("max_berserk");
  CampDamageRatioList.clear();
  if (ReplyMap ratios(map.Nest("camp_damage_ratio")); !ratios.IsEmpty())
    for (int camp = 1; camp <= 7; ++camp)
      CampDamageRatioList.push_back(
          {UnitConst::Camp(camp), ratios.Int("damage_ratio_" + std::to_string(camp))});
  PartyBonusAtkDmgUpRatio = map.Long("damage_deal");
  PartyBonusDefDmgDownRatio = map.Long("damage_cut");
  auto skill = [&](UnitSkill& field, const char* key) {
    field = {};
    field.Apply(map.Nest(key));
  };
  skill(NormalAttack, "attack");
  skill(ExSkill, "skill_1");
  skill(Skill2, "skill_2");
  skill(Skill3, "skill_3");
  skill(Skill4, "skill_4");
  skill(SkillEquip, "skill_equip");
  skill(SkillInterior, "skill_interior");
  IsSkillValid = map.Bool("is_skill_valid");
  ExSkillLevel = map.Int("skill_level_1");
  Skill2Level = map.Int("skill_level_2");
  Skill3Level = map.Int("skill_level_3");
  Skill4Level = map.Int("skill_level_4");
  SkillEquipLevel = map.Int("ex_equip_skill_level");
  SkillInteriorLevel = map.Int("ex_interior_skill_level");
  JobBuff1SkillLevel = map.Int("job_buff_skill_level_1");
  JobBuff2SkillLevel = map.Int("job_buff_skill_level_2");
  JobBuff3SkillLevel = map.Int("job_buff_skill_level_3");
  ArtifactId = map.Int("artifact_id");
  ArtifactSkillLevel = map.Int("artifact_skill_level");
  Voice = {};
  Voice.Apply(map.Nest("voice"));
}

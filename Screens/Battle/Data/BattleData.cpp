// How the records of a battle are read from the server's replies.
#include "Engine/Data/Random.h"
#include "Screens/Battle/Data/BattleUnitSkillCorrectionStatus.h"
#include "Screens/Battle/Data/ReplyMap.h"
#include "Screens/Battle/Data/StageParams.h"
#include "Screens/Battle/Data/UnitParams.h"
#include "Screens/Battle/Data/UserBattleParams.h"

// Stands in for unit, dress and skill names that the reply lacks.
constexpr auto UNKNOWN = "（不明）";

// An empty map returns before any field is written, so the caller has to reset the skill first if
// old values must not survive.
void UnitParams::UnitSkill::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  if (map.IsEmpty()) return;
  SkillId = map.Int("skill_id");
  Name = map.Text("skill_name", UNKNOWN);
  // Without a third argument, Enum stores the zero value for a missing key; the initializer in the
  // struct does not survive.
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

// Has no early return, unlike UnitSkill::Apply: each key read here overwrites its field, and a
// missing one writes the fallback. A record whose Rank started at 1 gets 0 when "rank" is absent.
void UnitParams::Record::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  map.Enum("team", Team);
  SlotId = map.Int("slot_id");
  // Zero counts as missing here, so a reply with slot_id 0 and position 4 ends up in slot 4.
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
  // Hp has to be read first, because it is the fallback: hp 800 without max_hp gives a maximum of
  // 800.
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
  // No key of the reply fills these two; the reset keeps values of an earlier Apply from staying.
  ActionSpRatio = GrantSpRatio = 0;
  Speed = map.Long("agi");
  // Bool reads a number and tests it against zero, so 1 and 2 both mean true and a missing key
  // means false.
  IsEnemy = map.Bool("is_enemy");
  IsBoss = map.Bool("is_boss");
  IsImmortal = map.Bool("is_immortal");
  IsScore = map.Bool("is_score");
  MaxScore = map.Long("max_score");
  LimitScore = map.Long("limit_score");
  BerserkScore = map.Long("berserk_score");
  MaxBerserk = map.Int("max_berserk");
  // Cleared before the check, so a reply without camp ratios leaves an empty list and a repeated
  // Apply does not append a second set.
  CampDamageRatioList.clear();
  // A map that has entries gives seven, in camp order, with the ratio of camp n at index n - 1. If
  // it holds just damage_ratio_3 = 500, index 2 gets 500 and the others get 0.
  if (ReplyMap ratios(map.Nest("camp_damage_ratio")); !ratios.IsEmpty())
    for (int camp = 1; camp <= 7; ++camp)
      CampDamageRatioList.push_back(
          {UnitConst::Camp(camp), ratios.Int("damage_ratio_" + std::to_string(camp))});
  PartyBonusAtkDmgUpRatio = map.Long("damage_deal");
  PartyBonusDefDmgDownRatio = map.Long("damage_cut");
  // The reset comes first because UnitSkill::Apply leaves the field alone on an empty map. Without
  // it, a unit that lost its skill_4 would keep the old one.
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

void VoiceParams::Record::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  UnitId = map.Int("unit_id");
  map.Enum("serif_type", SerifType);
  SerifIndex = map.Int("serif_index");
  Serif = map.Text("serif");
  VoicePath = map.Text("voice_path");
}
// Replaces the whole list, which invalidates pointers that Of or DrawLots returned earlier.
void VoiceParams::Apply(const Engine::Value& from) {
  RecordList.clear();
  for (auto& map : from.AsList()) RecordList.emplace_back().Apply(map);
}
// Collects pointers into RecordList in list order, not copies. They hold as long as this object
// lives and its list is unchanged.
std::vector<const VoiceParams::Record*> VoiceParams::Of(UnitSerifConst::SerifType type) const {
  std::vector<const Record*> found;
  for (auto& record : RecordList)
    if (record.SerifType == type) found.push_back(&record);
  return found;
}

// Picks one line of the given type at random, or null if there is none, so callers must check. The
// empty test has to come before the draw, since an empty list has no valid index. The result
// points into RecordList and therefore outlives the local vector.
const VoiceParams::Record* VoiceParams::DrawLots(UnitSerifConst::SerifType type) const {
  auto lines = Of(type);
  return lines.empty() ? nullptr : lines[size_t(Engine::Random::Shared().Range(0, int(lines.size())))];
}

void SongParams::Record::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  SongId = map.Int("song_id");
  Title = map.Text("title");
  Artist = map.Text("artist");
  Lyricist = map.Text("lyricist");
  Composer = map.Text("composer");
  Detail = map.Text("detail");
  Duration = map.Int("duration");
  // The fallback equals the initializer in SongParams::Record; change both together.
  Bpm = map.Int("bpm", 180);
}
// Conditions and modes missing from the reply become zero and do not fall back to the struct's
// initializers, so a stage without win_condition loses its DEAD_ENEMY_ALL default.
void StageParams::Record::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  map.Enum("stage_mode", StageMode);
  map.Enum("field_type", FieldType);
  FieldBgBattleId = map.Int("field_bg_battle_id");
  StageAreaId = map.Int("stage_area_id");
  StageId = map.Int("stage_id");
  Name = map.Text("stage_name");
  Detail = map.Text("stage_detail");
  Duration = map.Int("duration");
  FeverGauge = map.Int("fever_gauge");
  FeverDuration = map.Int("fever_duration");
  SongId = map.Int("song_id");
  map.Enum("win_condition", WinCondition);
  map.Enum("lose_condition", LoseCondition);
  // Song is filled from its own nested map; SongId above comes from the stage's map.
  Song.Apply(map.Nest("song"));
}

// An empty reply changes nothing. Otherwise the plain fields are overwritten, while Settings
// decides for itself, since its Apply also returns early on an empty map.
void UserBattleParams::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  if (map.IsEmpty()) return;
  map.Enum("stage_mode", StageMode);
  StageId = map.Int("stage_id");
  BattleIndex = map.Int("battle_index");
  BattleCount = map.Int("battle_count");
  BattleStartId = map.Long("battle_start_id");
  RandSeed = map.Int("rand_seed");
  Step = map.Int("step");
  map.Enum("final_result", FinalResult);
  UserReplayId = map.Long("user_replay_id");
  Settings.Apply(map.Nest("settings"));
}

// Expects a newly made object: unit records and item configs are appended to their lists without
// clearing them, so a second call on the same object would add to the first.
void BattleSettingsParams::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  if (map.IsEmpty()) return;
  // Empty entries are dropped and do not become blank units. A list of unit, empty, unit gives two
  // records, so an index in UnitRecordList need not match the index in the reply.
  for (auto& record : ReplyMap(map.Nest("record")).List("UnitRecordList"))
    if (!record.AsMap().empty()) UnitRecordList.emplace_back().ApplyForReplay(record);
  for (auto& config : map.List("item_skill_config_list")) ItemSkillConfigList.emplace_back().Apply(config);
  map.Enum("options", Options);
  // Pvp is assigned when the map has entries and otherwise left as it was; GetStageTitleText
  // accepts a null pointer for battles without it.
  if (ReplyMap pvp(map.Nest("pvp")); !pvp.IsEmpty())
    Pvp = PvpInfo{.Player = {pvp.Nest("player")}, .Enemy = {pvp.Nest("enemy")}};
  if (ReplyMap boss(map.Nest("boss")); !boss.IsEmpty()) {
    // Replaces any earlier BossInfo, so both step lists start empty, and makes Boss hold a value
    // before the loops reach into it.
    Boss.emplace();
    for (auto& step : boss.List("score_step_list")) Boss->ScoreStepList.emplace_back().Apply(step);
    for (auto& step : boss.List("boss_berserk_list")) Boss->BossBerserkList.emplace_back().Apply(step);
  }
}
// Looks the name up in Status at each call; a missing name gives an empty text.
std::string BattleSettingsParams::PvpInfo::PlayerInfo::Name() const { return ReplyMap(Status).Text("name"); }
void BattleSettingsParams::BossInfo::ScoreStepInfo::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  Step = map.Int("step");
  Score = map.Long("score");
  // A step without next_ratio gets 1.0, not the 0 that Real gives by default.
  NextRatio = map.Real("next_ratio", 1.0);
}
void ItemSkillConfigParams::Record::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  // Names NONE as the fallback outright, so the result does not depend on which group has the
  // value zero.
  map.Enum("group", Group, StateEffectConst::StateEffectGroup::NONE);
  Id = map.Int("id");
  Type = map.Int("type");
  TypeId = map.Int("type_id");
  Level = map.Int("level");
}

// A missing ratio reads as 1, the same as in a default-constructed status.
BattleUnitSkillCorrectionStatus::BattleUnitSkillCorrectionStatus(const Engine::Value& from) {
  ReplyMap map(from);
  DamageRatio = map.Real("damage_ratio", 1);
  HealRatio = map.Real("recovery_ratio", 1);
  ShieldRatio = map.Real("shield_ratio", 1);
  BuffRatio = map.Real("buff_ratio", 1);
  DebuffRatio = map.Real("debuff_ratio", 1);
}

// Returns the title and a second line chosen by mode. Area 3, stage 12 in AREA mode gives "Chapter
// 3-12", and stageDetail is not used.
std::pair<std::string, std::string> StageConst::GetStageTitleText(
    BattleConst::StageMode stageMode, int areaId, int stageId, const std::string& stageTitle,
    const std::string& stageDetail, const BattleSettingsParams::PvpInfo* pvpInfo) {
  using enum BattleConst::StageMode;
  if (stageMode == AREA)
    return {stageTitle, "Chapter " + std::to_string(areaId) + "-" + std::to_string(stageId)};
  // The null test belongs to the condition: an attack without pvpInfo falls through to the stage's
  // detail text.
  if ((stageMode == PVP_ATTACK || stageMode == PVP_HIGH_ATTACK) && pvpInfo)
    return {stageTitle, pvpInfo->Player.Name() + " vs " + pvpInfo->Enemy.Name()};
  return {stageTitle, stageDetail};
}
// Joins both parts with two spaces, which stay at the end when the detail is empty.
std::string StageConst::GetStageTitleSingleText(BattleConst::StageMode stageMode, int areaId, int stageId,
                                                const std::string& stageTitle, const std::string& stageDetail,
                                                const BattleSettingsParams::PvpInfo* pvpInfo) {
  auto [title, detail] = GetStageTitleText(stageMode, areaId, stageId, stageTitle, stageDetail, pvpInfo);
  return title + "  " + detail;
}

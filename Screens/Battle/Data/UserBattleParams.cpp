/*
 * Reads the description of one battle from a server reply and builds the title texts of its stage.
 * UserBattleParams takes the plain fields and passes the nested settings on, which in turn fill
 * unit records, item skills and the optional PvP and boss parts. The title functions use the PvP
 * part for the names of both sides.
 */
#include "Screens/Battle/Data/UserBattleParams.h"

#include "Engine/Data/Written.h"
#include "Screens/Battle/Data/ReplyMap.h"

void UserBattleParams::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  // Keeps the present values when the reply has no battle.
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

// Appends to the unit and item lists without clearing them, so it should be called once on a fresh
// object.
void BattleSettingsParams::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  if (map.IsEmpty()) return;
  // List takes a list or a map of records; empty ones are skipped, which shifts the index of those
  // that follow.
  for (auto& record : ReplyMap(map.Nest("record")).List("UnitRecordList"))
    if (!record.AsMap().empty()) UnitRecordList.emplace_back().ApplyForReplay(record);
  for (auto& config : map.List("item_skill_config_list")) ItemSkillConfigList.emplace_back().Apply(config);
  map.Enum("options", Options);
  if (ReplyMap pvp(map.Nest("pvp")); !pvp.IsEmpty())
    Pvp = PvpInfo{.Player = {pvp.Nest("player")}, .Enemy = {pvp.Nest("enemy")}};
  if (ReplyMap boss(map.Nest("boss")); !boss.IsEmpty()) {
    // Boss must hold a value before its lists are used; emplace also discards those of an earlier
    // boss.
    Boss.emplace();
    for (auto& step : boss.List("score_step_list")) Boss->ScoreStepList.emplace_back().Apply(step);
    for (auto& step : boss.List("boss_berserk_list")) Boss->BossBerserkList.emplace_back().Apply(step);
  }
}
// The text passes through Engine::Written before it appears in a title.
std::string BattleSettingsParams::PvpInfo::PlayerInfo::Name() const {
  return Engine::Written(ReplyMap(Status).Text("name"));
}
void BattleSettingsParams::BossInfo::ScoreStepInfo::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  Step = map.Int("step");
  Score = map.Long("score");
  NextRatio = map.Real("next_ratio", 1.0);
}
void ItemSkillConfigParams::Record::Apply(const Engine::Value& from) {
  ReplyMap map(from);
  map.Enum("group", Group, StateEffectConst::StateEffectGroup::NONE);
  Id = map.Int("id");
  Type = map.Int("type");
  TypeId = map.Int("type_id");
  Level = map.Int("level");
}

std::pair<std::string, std::string> StageConst::GetStageTitleText(
    BattleConst::StageMode stageMode, int areaId, int stageId, const std::string& stageTitle,
    const std::string& stageDetail, const BattleSettingsParams::PvpInfo* pvpInfo) {
  using enum BattleConst::StageMode;
  // Area 2 with stage 5 reads "Chapter 2-5".
  if (stageMode == AREA)
    return {stageTitle, "Chapter " + std::to_string(areaId) + "-" + std::to_string(stageId)};
  // Without pvpInfo the names cannot be read, so the detail text below is used.
  if ((stageMode == PVP_ATTACK || stageMode == PVP_HIGH_ATTACK) && pvpInfo)
    return {stageTitle, pvpInfo->Player.Name() + " vs " + pvpInfo->Enemy.Name()};
  return {stageTitle, stageDetail};
}
std::string StageConst::GetStageTitleSingleText(BattleConst::StageMode stageMode, int areaId, int stageId,
                                                const std::string& stageTitle, const std::string& stageDetail,
                                                const BattleSettingsParams::PvpInfo* pvpInfo) {
  auto [title, detail] = GetStageTitleText(stageMode, areaId, stageId, stageTitle, stageDetail, pvpInfo);
  return title + "  " + detail;
}

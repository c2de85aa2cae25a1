#include "Screens/Battle/Data/UserBattleParams.h"

#include "Engine/Data/Written.h"
#include "Scripts/Common/Network/APIResult.h"

void UserBattleParams::Apply(const APIResult& map) {
  if (map.IsEmpty()) return;
  StageMode = map["stage_mode"].As<decltype(StageMode)>();
  StageId = map["stage_id"].Or(0);
  BattleIndex = map["battle_index"].Or(0);
  BattleCount = map["battle_count"].Or(0);
  BattleStartId = map["battle_start_id"].Or(int64_t(0));
  RandSeed = map["rand_seed"].Or(0);
  Step = map["step"].Or(0);
  FinalResult = map["final_result"].As<decltype(FinalResult)>();
  UserReplayId = map["user_replay_id"].Or(int64_t(0));
  Settings.Apply(map["settings"]);
}

void BattleSettingsParams::Apply(const APIResult& map) {
  if (map.IsEmpty()) return;
  for (auto& record : map["record"]["UnitRecordList"].Rows())
    if (!record.IsEmpty()) UnitRecordList.emplace_back().ApplyForReplay(record);
  for (auto& config : map["item_skill_config_list"].Rows()) ItemSkillConfigList.emplace_back().Apply(config);
  Options = map["options"].As<decltype(Options)>();
  if (const auto pvp = map["pvp"]; !pvp.IsEmpty())
    Pvp = PvpInfo{.Player = {pvp["player"]}, .Enemy = {pvp["enemy"]}};
  if (const auto boss = map["boss"]; !boss.IsEmpty()) {
    Boss.emplace();
    for (auto& step : boss["score_step_list"].Rows()) Boss->ScoreStepList.emplace_back().Apply(step);
    for (auto& step : boss["boss_berserk_list"].Rows()) Boss->BossBerserkList.emplace_back().Apply(step);
  }
}
std::string BattleSettingsParams::PvpInfo::PlayerInfo::Name() const {
  return Engine::Written(Status["name"].Or(""));
}
void BattleSettingsParams::BossInfo::ScoreStepInfo::Apply(const APIResult& map) {
  Step = map["step"].Or(0);
  Score = map["score"].Or(int64_t(0));
  NextRatio = map["next_ratio"].Or(1.0);
}
void ItemSkillConfigParams::Record::Apply(const APIResult& map) {
  Group = map["group"].Or(StateEffectConst::StateEffectGroup::NONE);
  Id = map["id"].Or(0);
  Type = map["type"].Or(0);
  TypeId = map["type_id"].Or(0);
  Level = map["level"].Or(0);
}

std::pair<std::string, std::string> StageConst::GetStageTitleText(
    BattleConst::StageMode stageMode, int areaId, int stageId, const std::string& stageTitle,
    const std::string& stageDetail, const BattleSettingsParams::PvpInfo* pvpInfo) {
  using enum BattleConst::StageMode;
  if (stageMode == AREA)
    return {stageTitle, "Chapter " + std::to_string(areaId) + "-" + std::to_string(stageId)};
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

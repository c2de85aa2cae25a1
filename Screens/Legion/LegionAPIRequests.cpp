// One function for each operation of the server.
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Chat/ChatAPI.h"
#include "Screens/Guild/GuildRules.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionMapCompressor.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using Reply = LegionAPI::Reply;

// ---------------------------------------------------------------- the season
Task<> LegionAPI::LoadData(Token cancel) { return Update("index", {}, cancel); }
Task<> LegionAPI::GetLegionStatus(bool isReplayTutorial, Token cancel) {
  return RequestLegionLoadAsync("Legion", "getLegionStatus", {{"is_replay_tutorial", int(isReplayTutorial)}},
                                cancel, Merge::STORE);
}
Reply LegionAPI::RegisterLegionAsync(ConstLegion::EntryType entryType, Token cancel, ErrorPredicate onError) {
  return RequestLegionLoadAsync("Legion", "registerLegion", {{"entry_type", int(entryType)}}, cancel,
                                Merge::STORE, std::move(onError));
}
Reply LegionAPI::GetRegisterListAsync(Token cancel) { return Ask("getRegisterList", {}, cancel); }
Task<std::vector<LegionRegisterEntry>> LegionAPI::GetRegisterList(Token cancel) {
  const APIResult reply = co_await GetRegisterListAsync(cancel);
  co_return ReadRecords<LegionRegisterEntry>(reply["GuildEntryList"]);
}
Reply LegionAPI::LoadRegisterWindowRewardInfo(ConstLegion::EntryType entryType, Token cancel) {
  return Ask("getRegisterWindowRewardInfo", {{"entry_type", int(entryType)}}, cancel);
}

// ---------------------------------------------------------------- the map
Task<> LegionAPI::LoadMapData(Token cancel) {
  Parameters post;
  if (TutorialData.IsInTutorialProgress()) post.Add("tutorial_progress", int(TutorialData.TutorialProgress));
  const bool isFirst = LegionCellDict.empty();
  APIResult reply = co_await RequestLegionLoadAsync(MapController(), isFirst ? "createMap" : "updateMap",
                                                    post, cancel, Merge::STORE);
  if (isFirst) co_await InitMapData(reply, CancelSource(cancel, token()).token());
}
// One piece to a step, so that no frame stalls; the store gets the map only when it is whole.
Task<> LegionAPI::InitMapData(APIResult reply, Token cancel) {
  std::vector<LegionCell> cells;
  for (auto& piece : reply.GetNestResultList("MstLegionMap")) {
    co_await NextFixedStep(cancel);
    const std::string json = LegionMapCompressor::Decompress(piece.GetValue("map_json", ""));
    std::ranges::move(FromReply<LegionMapDetail>(Json::Read(json)).mapList, std::back_inserter(cells));
  }
  SetMap(std::move(cells));
}
Reply LegionAPI::GetUserMapStatus(LegionCell* cell, Token cancel, ErrorPredicate onError) {
  APIResult reply = co_await RequestLegionLoadAsync(
      MapController(), "getUserMapStatus", {{"x", cell->x}, {"y", cell->y}}, cancel, Merge::STORE, onError);
  SetCurrentCell(cell);
  co_return reply;
}
Task<> LegionAPI::ReloadLegionMapStatus(Token cancel, ErrorPredicate onError) {
  return RequestLegionLoadAsync("Legion", "getLegionMapStatus", {}, cancel, Merge::STORE, std::move(onError));
}
Task<LegionAPI::Gifts> LegionAPI::AcquireEnergy(Token cancel) {
  const APIResult reply = co_await Update("acquireEnergy", {}, cancel);
  co_return GiftData::SetGiftDataListFromAPIResultList(reply["gift_list"]);
}
// The screen is opened anew afterwards, so nobody needs to hear of the change.
Task<> LegionAPI::SelectStartArea(int select, Token cancel) {
  const APIResult reply = co_await Ask("selectStartArea", {{"select", select}}, {});
  SetSlots(reply["UserLegionUnitSlot"]);
  UserLegionStatus = FromReply<::UserLegionStatus>(reply["UserLegionStatus"]);
  LegionData = FromReply<Legion>(reply["LegionData"]);
  cancel.Check();
}
Task<> LegionAPI::ChangeCampPosition(LegionCell* cell, Token cancel) {
  if (TutorialData.IsInTutorialProgress()) return ChangeCampPositionInTutorial(cancel);
  return Update("changeCampPosition", {{"now_x", cell->x}, {"now_y", cell->y}}, cancel);
}
Task<> LegionAPI::ForcedDiscardCell(LegionCell* cell, Token cancel) {
  co_await Update("forcedDiscardCell", {{"now_x", cell->x}, {"now_y", cell->y}}, {});
  UpdateMapStatusList();
  cancel.Check();
}

// ---------------------------------------------------------------- idols and battles
Task<std::vector<UserLegionUnitSlot>> LegionAPI::UpdateSlot(int slotId, int64_t userUnitId, Token cancel) {
  co_await Update("updateSlotUnit", {{"slot_id", slotId}, {"user_unit_id", userUnitId}}, cancel);
  co_return UserLegionSlotList;
}
Reply LegionAPI::GetSlotStatusAsync(Token cancel) { return Update("getSlot", {}, cancel); }
Task<> LegionAPI::SetPlacementUnit(LegionCell* cell, int64_t userUnitId, Token cancel) {
  return Update("setPlacementUnit", {{"x", cell->x}, {"y", cell->y}, {"user_unit_id", userUnitId}}, cancel);
}
Reply LegionAPI::GetLegionBattleDataAsync(int enemyIndex, int x, int y, Token cancel,
                                          ErrorPredicate onError) {
  return RequestLegionLoadAsync(MapController(), "getLegionBattleData",
                                {{"enemy_index", enemyIndex}, {"x", x}, {"y", y}}, cancel, Merge::STORE,
                                std::move(onError));
}
Task<std::vector<LegionBossLog>> LegionAPI::GetBossBattleHistory(LegionCell* cell, Token cancel) {
  const APIResult reply = co_await Ask("getBossBattleHistory", {{"x", cell->x}, {"y", cell->y}}, cancel);
  co_return ReadRecords<LegionBossLog>(reply["LegionBossLog"]);
}
Task<std::string> LegionAPI::GetBossBattleStats(int64_t battleHistoryId, Token cancel) {
  const APIResult reply =
      co_await Ask("getBossBattleStats", {{"battle_history_id", battleHistoryId}}, cancel);
  co_return reply.GetValue("StatsJson", "");
}

// ---------------------------------------------------------------- weapons
Task<Map<int, std::vector<int>>> LegionAPI::AcquireWeaponMaterial(Token cancel) {
  const APIResult reply = co_await Ask("acquireWeaponMaterial", {}, {});
  if (reply.ContainsKey("UserLegionWeaponMaterial")) SetMaterials(reply["UserLegionWeaponMaterial"]);
  cancel.Check();
  Map<int, std::vector<int>> gained;
  for (auto& venue : reply.GetNestResultList("UserGetLegionWeapon"))
    std::ranges::copy(venue.GetArrayValue<int>("weaponIdArray"),
                      std::back_inserter(gained[venue.GetValue<int>("objectId")]));
  co_return gained;
}
Task<> LegionAPI::SetWeaponMaterial(Job jobID, int slotID, Token cancel) {
  return Update("setWeaponMaterial", {{"job_id", int(jobID)}, {"slot_id", slotID}}, cancel);
}
Task<> LegionAPI::LevelUpWeaponCore(Job jobID, Token cancel) {
  return Update("levelUpWeaponCore", {{"job_id", int(jobID)}}, cancel);
}
Task<MstLegionWeaponMaterial> LegionAPI::CreateWeaponMaterial(Job jobID, int slotID,
                                                              int extractWeaponMaterialID, Token cancel) {
  const APIResult reply = co_await Update(
      "createWeaponMaterial",
      {{"job_id", int(jobID)}, {"slot_id", slotID}, {"weapon_material_id", extractWeaponMaterialID}}, cancel);
  co_return FromReply<MstLegionWeaponMaterial>(reply["CreateWeapon"]);
}
Task<LegionAPI::Gifts> LegionAPI::SellWeaponMaterial(int weaponMaterialID, int64_t amount, Token cancel) {
  const APIResult reply = co_await Update(
      "sellWeaponMaterial", {{"weapon_material_id", weaponMaterialID}, {"amount", amount}}, cancel);
  co_return GiftData::SetGiftDataListFromAPIResultList(reply["RewardList"]);
}
Status LegionAPI::GetLegionWeaponStatus(BattleConst::StageMode stageMode, const Status& baseStatus,
                                        Job jobId) {
  using enum BattleConst::StageMode;
  if ((stageMode != LEGION && stageMode != LEGION_REPLAY) || !HasInstance()) return {};
  Status bonus = Inst()->GetWeaponCoreStatus(jobId);
  bonus.AddRatesOf(baseStatus + bonus, bonus.base_hp_rate, bonus.base_atk_rate, bonus.base_def_rate);
  return bonus;
}

// ---------------------------------------------------------------- classes, missions and the community
Reply LegionAPI::LoadClassMissionList(Token cancel) { return Ask("getClassMissionList", {}, cancel); }
Reply LegionAPI::CompleteClassMissionAsync(int missionType, Token cancel) {
  return Update("completeClassMission", {{"mission_type", missionType}}, cancel);
}
Reply LegionAPI::CompleteAllClassMissionAsync(Token cancel) {
  return Update("completeAllClassMission", {}, cancel);
}
Reply LegionAPI::LoadLegionMissionList(Token cancel) { return Update("getLegionMissionList", {}, cancel); }
Reply LegionAPI::GetLegionGiftPackRewardStatusAsync(Token cancel) {
  return Update("getLegionGiftPackRewardStatus", {}, cancel);
}
Reply LegionAPI::LoadRankingDataAsync(Token cancel) { return Update("getLegionRankingData", {}, cancel); }
Reply LegionAPI::GetLegionDataAndMemberAsync(int64_t legionId, Token cancel) {
  return Update("getLegionDataAndMember", {{"legion_id", legionId}}, cancel);
}
Task<bool> LegionAPI::CheckLegionNameAsync(std::string name, Token cancel) {
  const APIResult reply = co_await Ask("checkText", {{"text", name}}, cancel);
  std::string refusal;
  if (!reply.GetValue<bool>("CanChangeName")) {
    const DateTime free = LegionData.value_or(Legion{}).name_update_time.AddHours(
        ConstLegion::CHANGE_LEGION_NAME_COOLDOWN_HOURS);
    refusal =
        ConstLegion::GetMessageForChangeNameNonAvailable(std::max(free - ServerTimeKeeper::Inst().Now(), {}));
  } else if (reply.GetValue<bool>("IsNgWord")) {
    refusal = "NGワードが含まれています";
  }
  if (!refusal.empty()) Tell("ツアーコミュニティ名変更", refusal);
  co_return refusal.empty();
}
Task<std::string> LegionAPI::UpdateVuvirUserText(std::string inputText) {
  const Legion community = LegionData.value_or(Legion{});
  return GuildRules::RegisterText(std::move(inputText), community.name_app_id, community.name_text_id);
}
Reply LegionAPI::SetLegionName(std::string textId, Token cancel) {
  return Update("setLegionName", {{"text_id", std::move(textId)}}, cancel);
}
Reply LegionAPI::SetLegionEmblem(int emblemId, Token cancel) {
  return Update("setLegionEmblem", {{"emblem_id", emblemId}}, cancel);
}
Task<> LegionAPI::UpdateLastCheckChat(Token cancel) { return Update("updateLastCheckChat", {}, cancel); }
void LegionAPI::UpdateAllAttention() {
  if (ChatAttention) ChatAttention->SetActive(ChatAPI::Inst().IsNewPost());
}

// ---------------------------------------------------------------- the tutorials
Reply LegionAPI::CompleteTutorial(int contentId, Token cancel) {
  APIResult reply = co_await RequestLegionLoadAsync("Home", "setContentProgressDone", {{"idList", contentId}},
                                                    {}, Merge::STORE);
  LegionTutorialData.reset();
  IsTutorialCompleted = true;
  cancel.Check();
  co_return reply;
}
Task<std::string> LegionAPI::GetTutorialData(Progress progress, Token cancel) {
  const APIResult reply = co_await RequestLegionLoadAsync("LegionTutorial", "getTutorialData",
                                                          {{"tutorial_progress", int(progress)}}, cancel);
  co_return reply.GetValue("Script", "");
}
Task<> LegionAPI::UpdateTutorialProgress(Progress progress, Token cancel) {
  return RequestLegionLoadAsync("LegionTutorial", "updateTutorialProgress",
                                {{"tutorial_progress", int(progress)}}, cancel, Merge::STORE);
}
Task<> LegionAPI::ChangeCampPositionInTutorial(Token cancel) {
  return RequestLegionLoadAsync("LegionTutorial", "changeCampPosition", {}, cancel, Merge::STORE);
}
Task<> LegionAPI::ReloadUserMapStatusInTutorial(LegionCell* cell, Token cancel) {
  co_await RequestLegionLoadAsync("LegionTutorial", "getUserMapStatus", {}, cancel, Merge::STORE);
  SetCurrentCell(cell);
}
Task<> LegionAPI::BattleResultInTutorial(Token cancel) {
  co_await RequestLegionLoadAsync("LegionTutorial", "battleResult", {}, {});
  TutorialUnitLevel = -1;
  cancel.Check();
}

// One function for each operation of the server.
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Chat/ChatAPI.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionMapCompressor.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/RegisterUserText.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using Reply = LegionAPI::Reply;

// ---------------------------------------------------------------- the season
Task<> LegionAPI::LoadData() { return Update("index"); }
Task<> LegionAPI::GetLegionStatus(bool isReplayTutorial) {
  return RequestLegionLoadAsync("Legion", "getLegionStatus", {{"is_replay_tutorial", int(isReplayTutorial)}},
                                Merge::STORE);
}
Reply LegionAPI::RegisterLegionAsync(ConstLegion::EntryType entryType, ErrorPredicate onError) {
  return RequestLegionLoadAsync("Legion", "registerLegion", {{"entry_type", int(entryType)}}, Merge::STORE,
                                std::move(onError));
}
Reply LegionAPI::GetRegisterListAsync() { return Ask("getRegisterList"); }
Task<std::vector<LegionRegisterEntry>> LegionAPI::GetRegisterList() {
  const APIResult reply = co_await GetRegisterListAsync();
  co_return reply["GuildEntryList"].Rows<LegionRegisterEntry>();
}
Reply LegionAPI::LoadRegisterWindowRewardInfo(ConstLegion::EntryType entryType) {
  return Ask("getRegisterWindowRewardInfo", {{"entry_type", int(entryType)}});
}

// ---------------------------------------------------------------- the map
Task<> LegionAPI::LoadMapData() {
  Parameters post;
  if (TutorialData.IsInTutorialProgress()) post.Add("tutorial_progress", int(TutorialData.TutorialProgress));
  const bool isFirst = LegionCellDict.empty();
  APIResult reply = co_await RequestLegionLoadAsync(MapController(), isFirst ? "createMap" : "updateMap",
                                                    post, Merge::STORE);
  if (isFirst) co_await InitMapData(reply);
}
// One piece to a step, so that no frame stalls; the store gets the map only when it is whole.
Task<> LegionAPI::InitMapData(APIResult reply) {
  std::vector<LegionCell> cells;
  for (auto& piece : reply["MstLegionMap"].Rows()) {
    co_await NextFixedStep(token());
    LegionMapDetail detail;
    Fill(detail, Json::Read(LegionMapCompressor::Decompress(piece["map_json"].Or(""))));
    std::ranges::move(detail.mapList, std::back_inserter(cells));
  }
  SetMap(std::move(cells));
}
Reply LegionAPI::GetUserMapStatus(LegionCell* cell, ErrorPredicate onError) {
  APIResult reply = co_await RequestLegionLoadAsync(MapController(), "getUserMapStatus",
                                                    {{"x", cell->x}, {"y", cell->y}}, Merge::STORE, onError);
  SetCurrentCell(cell);
  co_return reply;
}
Task<> LegionAPI::ReloadLegionMapStatus(ErrorPredicate onError) {
  return RequestLegionLoadAsync("Legion", "getLegionMapStatus", {}, Merge::STORE, std::move(onError));
}
Task<LegionAPI::Gifts> LegionAPI::AcquireEnergy() {
  const APIResult reply = co_await Update("acquireEnergy");
  co_return reply["gift_list"].Rows<GiftData>();
}
// The screen is opened anew afterwards, so nobody needs to hear of the change.
Task<> LegionAPI::SelectStartArea(int select) {
  const APIResult reply = co_await Ask("selectStartArea", {{"select", select}});
  SetSlots(reply["UserLegionUnitSlot"]);
  UserLegionStatus = reply["UserLegionStatus"].As<::UserLegionStatus>();
  LegionData = reply["LegionData"].As<Legion>();
}
Task<> LegionAPI::ChangeCampPosition(LegionCell* cell) {
  if (TutorialData.IsInTutorialProgress()) return ChangeCampPositionInTutorial();
  return Update("changeCampPosition", {{"now_x", cell->x}, {"now_y", cell->y}});
}
Task<> LegionAPI::ForcedDiscardCell(LegionCell* cell) {
  co_await Update("forcedDiscardCell", {{"now_x", cell->x}, {"now_y", cell->y}});
  UpdateMapStatusList();
}

// ---------------------------------------------------------------- idols and battles
Task<std::vector<UserLegionUnitSlot>> LegionAPI::UpdateSlot(int slotId, int64_t userUnitId) {
  co_await Update("updateSlotUnit", {{"slot_id", slotId}, {"user_unit_id", userUnitId}});
  co_return UserLegionSlotList;
}
Reply LegionAPI::GetSlotStatusAsync() { return Update("getSlot"); }
Task<> LegionAPI::SetPlacementUnit(LegionCell* cell, int64_t userUnitId) {
  return Update("setPlacementUnit", {{"x", cell->x}, {"y", cell->y}, {"user_unit_id", userUnitId}});
}
Reply LegionAPI::GetLegionBattleDataAsync(int enemyIndex, int x, int y, ErrorPredicate onError) {
  return RequestLegionLoadAsync(MapController(), "getLegionBattleData",
                                {{"enemy_index", enemyIndex}, {"x", x}, {"y", y}}, Merge::STORE,
                                std::move(onError));
}
Task<std::vector<LegionBossLog>> LegionAPI::GetBossBattleHistory(LegionCell* cell) {
  const APIResult reply = co_await Ask("getBossBattleHistory", {{"x", cell->x}, {"y", cell->y}});
  co_return reply["LegionBossLog"].Rows<LegionBossLog>();
}
Task<std::string> LegionAPI::GetBossBattleStats(int64_t battleHistoryId) {
  const APIResult reply = co_await Ask("getBossBattleStats", {{"battle_history_id", battleHistoryId}});
  co_return reply["StatsJson"].Or("");
}

// ---------------------------------------------------------------- weapons
Task<Map<int, std::vector<int>>> LegionAPI::AcquireWeaponMaterial() {
  const APIResult reply = co_await Ask("acquireWeaponMaterial");
  if (reply.ContainsKey("UserLegionWeaponMaterial")) SetMaterials(reply["UserLegionWeaponMaterial"]);
  Map<int, std::vector<int>> gained;
  for (auto& venue : reply["UserGetLegionWeapon"].Rows())
    std::ranges::copy(venue["weaponIdArray"].Rows<int>(),
                      std::back_inserter(gained[venue["objectId"].Or(0)]));
  co_return gained;
}
Task<> LegionAPI::SetWeaponMaterial(Job jobID, int slotID) {
  return Update("setWeaponMaterial", {{"job_id", int(jobID)}, {"slot_id", slotID}});
}
Task<> LegionAPI::LevelUpWeaponCore(Job jobID) {
  return Update("levelUpWeaponCore", {{"job_id", int(jobID)}});
}
Task<MstLegionWeaponMaterial> LegionAPI::CreateWeaponMaterial(Job jobID, int slotID,
                                                              int extractWeaponMaterialID) {
  const APIResult reply = co_await Update(
      "createWeaponMaterial",
      {{"job_id", int(jobID)}, {"slot_id", slotID}, {"weapon_material_id", extractWeaponMaterialID}});
  co_return reply["CreateWeapon"].As<MstLegionWeaponMaterial>();
}
Task<LegionAPI::Gifts> LegionAPI::SellWeaponMaterial(int weaponMaterialID, int64_t amount) {
  const APIResult reply =
      co_await Update("sellWeaponMaterial", {{"weapon_material_id", weaponMaterialID}, {"amount", amount}});
  co_return reply["RewardList"].Rows<GiftData>();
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
Reply LegionAPI::LoadClassMissionList() { return Ask("getClassMissionList"); }
Reply LegionAPI::CompleteClassMissionAsync(int missionType) {
  return Update("completeClassMission", {{"mission_type", missionType}});
}
Reply LegionAPI::CompleteAllClassMissionAsync() { return Update("completeAllClassMission"); }
Reply LegionAPI::LoadLegionMissionList() { return Update("getLegionMissionList"); }
Reply LegionAPI::GetLegionGiftPackRewardStatusAsync() { return Update("getLegionGiftPackRewardStatus"); }
Reply LegionAPI::LoadRankingDataAsync() { return Update("getLegionRankingData"); }
Reply LegionAPI::GetLegionDataAndMemberAsync(int64_t legionId) {
  return Update("getLegionDataAndMember", {{"legion_id", legionId}});
}
Task<bool> LegionAPI::CheckLegionNameAsync(std::string name) {
  const APIResult reply = co_await Ask("checkText", {{"text", name}});
  std::string refusal;
  if (!reply["CanChangeName"].Or(false)) {
    const DateTime free = LegionData.value_or(Legion{}).name_update_time.AddHours(
        ConstLegion::CHANGE_LEGION_NAME_COOLDOWN_HOURS);
    refusal =
        ConstLegion::GetMessageForChangeNameNonAvailable(std::max(free - ServerTimeKeeper::Inst().Now(), {}));
  } else if (reply["IsNgWord"].Or(false)) {
    refusal = "NGワードが含まれています";
  }
  if (!refusal.empty()) Tell("ツアーコミュニティ名変更", refusal);
  co_return refusal.empty();
}
Task<std::string> LegionAPI::UpdateVuvirUserText(std::string inputText) {
  const Legion community = LegionData.value_or(Legion{});
  return RegisterUserText(std::move(inputText), {community.name_app_id, community.name_text_id});
}
Reply LegionAPI::SetLegionName(std::string textId) {
  return Update("setLegionName", {{"text_id", std::move(textId)}});
}
Reply LegionAPI::SetLegionEmblem(int emblemId) {
  return Update("setLegionEmblem", {{"emblem_id", emblemId}});
}
Task<> LegionAPI::UpdateLastCheckChat() { return Update("updateLastCheckChat"); }
void LegionAPI::UpdateAllAttention() {
  if (ChatAttention) ChatAttention->SetActive(ChatAPI::Inst().IsNewPost());
}

// ---------------------------------------------------------------- the tutorials
Reply LegionAPI::CompleteTutorial(int contentId) {
  APIResult reply = co_await RequestLegionLoadAsync("Home", "setContentProgressDone", {{"idList", contentId}},
                                                    Merge::STORE);
  LegionTutorialData.reset();
  IsTutorialCompleted = true;
  co_return reply;
}
Task<std::string> LegionAPI::GetTutorialData(Progress progress) {
  const APIResult reply = co_await RequestLegionLoadAsync("LegionTutorial", "getTutorialData",
                                                          {{"tutorial_progress", int(progress)}});
  co_return reply["Script"].Or("");
}
Task<> LegionAPI::UpdateTutorialProgress(Progress progress) {
  return RequestLegionLoadAsync("LegionTutorial", "updateTutorialProgress",
                                {{"tutorial_progress", int(progress)}}, Merge::STORE);
}
Task<> LegionAPI::ChangeCampPositionInTutorial() {
  return RequestLegionLoadAsync("LegionTutorial", "changeCampPosition", {}, Merge::STORE);
}
Task<> LegionAPI::ReloadUserMapStatusInTutorial(LegionCell* cell) {
  co_await RequestLegionLoadAsync("LegionTutorial", "getUserMapStatus", {}, Merge::STORE);
  SetCurrentCell(cell);
}
Task<> LegionAPI::BattleResultInTutorial() {
  co_await RequestLegionLoadAsync("LegionTutorial", "battleResult");
  TutorialUnitLevel = -1;
}

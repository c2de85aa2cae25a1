/*
 * Keeps the state of the chronicle event in one store and sends the requests that change it. Each
 * request waits for its reply and hands it to GetResult, which passes the blocks to one reader per
 * subject. The look-ups then join master tables with the player's rows at the moment of asking, so
 * they reflect the latest reply. A screen calls Create before it attaches its badges, and replies
 * that arrive afterwards switch them on or off.
 */
#include "Screens/Dungeon/DungeonScenarioAPI.h"

#include "Screens/EventTop/EventRequest.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

static constexpr auto CONTROLLER = "EventScenario", TITLE_RECEIVED = "受取完了";
// The store is emptied in place, so references from Inst stay good, but all its contents and
// attached badges are gone.
REGISTER OnNewPlayer([] { DungeonScenarioAPI::Inst() = {}; });

DungeonScenarioAPI& DungeonScenarioAPI::Inst() {
  static DungeonScenarioAPI store;
  return store;
}
DungeonScenarioAPI& DungeonScenarioAPI::Create() {
  Inst().InitReference();
  return Inst();
}
// Lets go of the previous screen's badges, so that later replies no longer switch them. The
// attention flags themselves stay.
void DungeonScenarioAPI::InitReference() {
  MissionAttention = BossChallengeAttention = RewardAttention = nullptr;
  MissionAttentionEventTop = RewardAttentionEventTop = MapAttention = nullptr;
}

// ---------------------------------------------------------------- replies
void DungeonScenarioAPI::GetResult(const APIResult& reply) {
  const auto block = reply["DungeonScenario"];
  // Progress has to come first, because it sets the EventID that ReadSpecialMission compares and
  // stores.
  ReadProgress(block);
  ReadMissions(block);
  ReadStagesAndBosses(block);
  ReadAttention(block);
  ReadSpecialMission(reply["SpecialRecommendMission"]);
}
void DungeonScenarioAPI::ReadProgress(const APIResult& block) {
  ReadReply(block, {{"EventID", EventID},
                    {"MstDungeonScenarioCamp", MST_DUNGEON_SCENARIO_CAMP},
                    {"UserEventScenario", USER_EVENT_SCENARIO_LIST},
                    {"UserEventScenarioStatus", USER_EVENT_SCENARIO_STATUS},
                    {"IsOpenGate", IsOpenGate},
                    {"ExchangeItemID", ExchangeItemID},
                    {"PrologueScenarioID", PrologueScenarioID},
                    {"ShouldShowAreaOpenedPopup", ShouldShowAreaOpenedPopup},
                    {"EventScenarioOpen", EventScenarioOpen},
                    {"AreaSDungeonAreaID", AreaSDungeonAreaID},
                    {"AreaSReleaseNeedCount", AreaSReleaseNeedCount},
                    {"NormalRewardSkinItemID", NormalRewardSkinItemID},
                    {"RewardABSkinItemID", RewardABSkinItemID},
                    {"DungeonAreaID", dungeonAreaIdArray}});
}
void DungeonScenarioAPI::ReadMissions(const APIResult& block) {
  ReadReply(block, {{"MstEventScenarioMission", MST_EVENT_SCENARIO_MISSION_LIST},
                    {"MstEventScenarioMissionRewardSet", MST_EVENT_SCENARIO_MISSION_REWARD_SET_LIST},
                    {"UserEventScenarioMission", USER_EVENT_SCENARIO_MISSION_LIST}});
  for (auto& entry : block["MissionTypeTags"].Rows())
    MissionTypeTagDictionary.emplace(entry["mission_id"].Or(0),
                                     ChronicleMission::Tag(entry["mission_type_tag"].Or(0)));
}
void DungeonScenarioAPI::ReadStagesAndBosses(const APIResult& block) {
  ReadReply(block, {{"MstEventScenarioStage", MASTER_EVENT_SCENARIO_STAGE_LIST},
                    {"MstEventScenarioStageGiftSet", MASTER_EVENT_SCENARIO_STAGE_GIFT_SET_LIST}});
  // Enemies are added singly instead of replacing the whole, so groups from earlier replies can
  // still be found. For an id that is already there the first record stays.
  for (auto& enemy : block["MstEventScenarioVariableEnemyGroup"].Rows<MstEnemyGroup>())
    MASTER_EVENT_SCENARIO_VARIABLE_ENEMY_GROUP_DICT.TryAdd(enemy.id, enemy);
  ReadReply(block, {{"MstEventScenarioBoss", MASTER_EVENT_SCENARIO_BOSS_LIST},
                    {"MstEventScenarioBossReward", MASTER_EVENT_SCENARIO_BOSS_REWARD_LIST},
                    {"MstEventScenarioBossRewardLot", MASTER_EVENT_SCENARIO_BOSS_REWARD_LOT_LIST},
                    {"UserEventScenarioBossResult", USER_EVENT_SCENARIO_BOSS_RESULT_LIST},
                    {"MaxFreeBattleCount", EventScenarioBossFreeBattleCount},
                    {"UserItemBattleEnergy", UserBattleEnergyItemNum},
                    {"EnemyInfoListJson", EnemyInfoListJson},
                    {"PlayerInfoListJson", PlayerInfoListJson},
                    {"IsNewRecord", IsNewRecord}});
}
void DungeonScenarioAPI::ReadAttention(const APIResult& block) {
  auto read = [&](const char* key, bool& flag, std::initializer_list<Ptr<SceneObject>> badges) {
    // Without the key, flag and badges both stay as they are. With it, a false flag also switches
    // the badges off.
    if (!ReadReply(block, {key, flag})) return;
    for (auto& badge : badges)
      if (badge) badge->SetActive(flag);
  };
  read("IsMissionAttention", IsMissionAttention, {MissionAttention, MissionAttentionEventTop});
  read("IsRewardAttention", IsRewardAttention, {RewardAttention, RewardAttentionEventTop});
  read("IsBossChallengeAttention", IsBossChallengeAttention, {BossChallengeAttention});
  read("IsMapAttention", IsMapAttention, {MapAttention});
}
// A special mission counts only for the event that has sent it.
void DungeonScenarioAPI::ReadSpecialMission(const APIResult& block) {
  ReadReply(block,
            {{"MstEventScenarioMission", MST_EVENT_SCENARIO_RECOMMEND_MISSION},
             {"MstEventScenarioMissionRewardSet", MST_EVENT_SCENARIO_RECOMMEND_MISSION_REWARD_SET_LIST},
             {"UserEventScenarioMission", USER_EVENT_SCENARIO_RECOMMEND_MISSION}});
  // The id is stored together with the event that it came for; a reply without one leaves the pair
  // alone.
  if (const char* id = "SpecialRecommendMissionId"; block.ContainsKey(id))
    _specialMission = {EventID, block[id].Or(0)};
  // If the pair is {5, 12} and the reply has moved EventID to 6 without naming a mission, it
  // becomes {6, 0}, and SpecialRecommendMissionExists turns false.
  if (_specialMission.eventId != EventID) _specialMission = {EventID, 0};
  const char* description = "ViewPASCUEUnitDescription";
  // Here the mere presence of the key is the flag, so a reply without it switches the description
  // off, while the item id keeps its last value.
  ShowPASCUEUnitDescription = block.ContainsKey(description);
  if (ShowPASCUEUnitDescription) SpecialRecommendMissionRewardItemId = block[description]["item_id"].Or(0);
}

// ---------------------------------------------------------------- look-ups
int DungeonScenarioAPI::GetCampId(int dungeonId) const {
  // Only one camp record is held. If it says dungeon 7 and camp 2, dungeon 7 gives 2 and the
  // others give 0.
  return MST_DUNGEON_SCENARIO_CAMP.dungeon_id == dungeonId ? MST_DUNGEON_SCENARIO_CAMP.camp_id : 0;
}
// The pointers lead into the store's own dictionary, so they must not be kept past its reset for a
// new player.
std::vector<const MstEnemyGroup*> DungeonScenarioAPI::GetMstEventScenarioVariableEnemyGroupList(
    int groupID) const {
  std::vector<const MstEnemyGroup*> group;
  for (auto& [id, enemy] : MASTER_EVENT_SCENARIO_VARIABLE_ENEMY_GROUP_DICT)
    if (enemy.group_id == groupID) group.push_back(&enemy);
  return group;
}
// Built anew at each call, in the order of the master list. A mission without an entry in the tag
// dictionary keeps the tag it was constructed with.
std::vector<ChronicleMission> DungeonScenarioAPI::Missions() const {
  std::vector<ChronicleMission> missions;
  for (auto& master : MST_EVENT_SCENARIO_MISSION_LIST) {
    auto& mission = missions.emplace_back(
        EventID, master,
        USER_EVENT_SCENARIO_MISSION_LIST.Find(&UserEventScenarioMission::mission_id, master.mission_id));
    if (auto tag = MissionTypeTagDictionary.find(master.mission_id); tag != MissionTypeTagDictionary.end())
      mission.tag = tag->second;
    mission.gifts = GiftsOfRows(MST_EVENT_SCENARIO_MISSION_REWARD_SET_LIST.All(
        &MstEventScenarioMissionRewardSet::reward_set_id, master.reward_set_id));
  }
  return missions;
}
std::optional<ChronicleMission> DungeonScenarioAPI::SpecialMission() const {
  // This goes by the master record, not by SpecialRecommendMissionId, which is reset when the
  // event changes.
  if (!MST_EVENT_SCENARIO_RECOMMEND_MISSION) return {};
  auto& record = USER_EVENT_SCENARIO_RECOMMEND_MISSION;
  // A null stands for a mission of which the player has no record yet.
  ChronicleMission mission(EventID, *MST_EVENT_SCENARIO_RECOMMEND_MISSION, record ? &*record : nullptr);
  mission.gifts = GiftsOfRows(MST_EVENT_SCENARIO_RECOMMEND_MISSION_REWARD_SET_LIST);
  return mission;
}

// ---------------------------------------------------------------- requests
Task<> DungeonScenarioAPI::Fetch(std::string operation) {
  Inst().GetResult(co_await Server::Ask(CONTROLLER, operation, {{"event_id", Inst().EventID}}));
}
Task<> DungeonScenarioAPI::GetScenarioMissionCoroutine() { return Fetch("getMissionData"); }
Task<> DungeonScenarioAPI::GetSpecialRecommendMission() { return Fetch("getSpecialRecommendMission"); }

// The gifts shown are those the caller passes in, not ones read from the reply. The reply is
// stored before the window opens, so lists and badges are already up to date behind it. An empty
// list means no window.
Task<> DungeonScenarioAPI::Receive(int missionID, std::vector<GiftData> giftList) {
  Inst().GetResult(co_await Server::Change(CONTROLLER, "receive",
                                           {{"event_id", Inst().EventID}, {"mission_id", missionID}}));
  if (giftList.empty()) co_return;
  co_await ShowRewards({.added = std::move(giftList)}, {.Title = TITLE_RECEIVED});
}
// Unlike Receive, this shows the gifts that the claim itself returns. The ids travel as one text:
// 3 and 5 become "3,5".
Task<> DungeonScenarioAPI::ReceiveAll(std::vector<int> missionIDs) {
  const auto [reply, gifts] = co_await EventRequest::Claim(
      CONTROLLER, "receiveAll", {{"event_id", Inst().EventID}, {"mission_ids", Join(",", missionIDs)}});
  Inst().GetResult(reply);
  co_await ShowRewards(gifts, {.Title = TITLE_RECEIVED});
}
// Shows no rewards itself: it leaves them as a scene parameter under PurchaseGiftList, to be read
// from there.
Task<> DungeonScenarioAPI::Expulsion(int bossId) {
  const APIResult reply = co_await Server::Change("EventScenarioBoss", "expulsion",
                                                  {{"event_id", Inst().EventID}, {"boss_id", bossId}});
  Inst().GetResult(reply);
  Common::Inst()->SceneChanger->SetParam(
      "PurchaseGiftList", reply["PurchaseGiftList"].As<Table<MstEventScenarioBossRewardLot>>());
}

// What the replies have told of the chronicle event, and its requests for missions. A reply overwrites what
// it carries and leaves the rest; its attention flags light the badges that the screen on show has attached.
#pragma once
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/EventScenario/Mission/ChronicleMission.h"
#include "Scripts/Common/MasterData/MstStage.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/UserItem.h"

class DungeonScenarioAPI {
 public:
  ::MstDungeonScenarioCamp MST_DUNGEON_SCENARIO_CAMP;
  Table<MstEventScenarioMission> MST_EVENT_SCENARIO_MISSION_LIST;
  Table<MstEventScenarioMissionRewardSet> MST_EVENT_SCENARIO_MISSION_REWARD_SET_LIST;
  std::map<int, ChronicleMission::Tag> MissionTypeTagDictionary;  // the first tag of a mission stays
  Table<UserEventScenarioMission> USER_EVENT_SCENARIO_MISSION_LIST;
  Table<MstEventScenarioStage> MASTER_EVENT_SCENARIO_STAGE_LIST;
  Engine::Map<int, MstEnemyGroup> MASTER_EVENT_SCENARIO_VARIABLE_ENEMY_GROUP_DICT;  // only grows
  Table<MstEventScenarioStageGiftSet> MASTER_EVENT_SCENARIO_STAGE_GIFT_SET_LIST;
  Table<MstEventScenarioBoss> MASTER_EVENT_SCENARIO_BOSS_LIST;
  Table<MstEventScenarioBossReward> MASTER_EVENT_SCENARIO_BOSS_REWARD_LIST;
  Table<MstEventScenarioBossRewardLot> MASTER_EVENT_SCENARIO_BOSS_REWARD_LOT_LIST;
  Table<UserEventScenario> USER_EVENT_SCENARIO_LIST;
  UserEventScenarioStatus USER_EVENT_SCENARIO_STATUS;
  Table<UserEventScenarioBossResult> USER_EVENT_SCENARIO_BOSS_RESULT_LIST;

  ::MstDungeon MstDungeon;  // both are set by the map
  int dungeonID = 0;
  int EventID = 0;
  std::string EnemyInfoListJson, PlayerInfoListJson;
  bool IsNewRecord = false;
  bool IsOpenGate = false;  // the castle gate is to open before the player's eyes

  Engine::Ptr<Engine::SceneObject> MissionAttention, BossChallengeAttention, RewardAttention;  // on the map
  Engine::Ptr<Engine::SceneObject> MissionAttentionEventTop, RewardAttentionEventTop, MapAttention;
  bool IsMissionAttention = false, IsRewardAttention = false, IsBossChallengeAttention = false,
       IsMapAttention = false;

  int ExchangeItemID = 0, PrologueScenarioID = 0;
  bool ShouldShowAreaOpenedPopup = false;
  Engine::DateTime EventScenarioOpen;
  int EventScenarioBossFreeBattleCount = 0;
  UserItem UserBattleEnergyItemNum;
  std::vector<int> dungeonAreaIdArray;
  int AreaSDungeonAreaID = 0, AreaSReleaseNeedCount = 0;
  int NormalRewardSkinItemID = 0, RewardABSkinItemID = 0;

  std::optional<MstEventScenarioMission> MST_EVENT_SCENARIO_RECOMMEND_MISSION;
  Table<MstEventScenarioMissionRewardSet> MST_EVENT_SCENARIO_RECOMMEND_MISSION_REWARD_SET_LIST;
  std::optional<UserEventScenarioMission> USER_EVENT_SCENARIO_RECOMMEND_MISSION;
  int SpecialRecommendMissionRewardItemId = 0;
  bool ShowPASCUEUnitDescription = false;

  static DungeonScenarioAPI& Inst();
  static DungeonScenarioAPI& Create();  // for a screen that attaches its badges next
  void InitReference();
  void GetResult(const APIResult& reply);

  int GetCampId(int dungeonId) const;  // the only label that may enter; 0 for all
  std::vector<const MstEnemyGroup*> GetMstEventScenarioVariableEnemyGroupList(int groupID) const;
  std::vector<ChronicleMission> Missions() const;
  std::optional<ChronicleMission> SpecialMission() const;
  int SpecialRecommendMissionId() const { return _specialMission.missionId; }
  bool SpecialRecommendMissionExists() const { return SpecialRecommendMissionId() != 0; }

  // A dropped request ends as cancelled. Those for rewards end when the player has seen them.
  static Engine::Task<> GetScenarioMissionCoroutine();
  static Engine::Task<> GetSpecialRecommendMission();
  static Engine::Task<> Receive(int missionID, std::vector<GiftData> giftList);
  static Engine::Task<> ReceiveAll(std::vector<int> missionIDs);
  static Engine::Task<> Expulsion(int bossId);

 private:
  struct SpecialMissionKey {
    int eventId = 0, missionId = 0;
  };
  void ReadMissions(const APIResult& block);
  void ReadStagesAndBosses(const APIResult& block);
  void ReadProgress(const APIResult& block);
  void ReadAttention(const APIResult& block);
  void ReadSpecialMission(const APIResult& block);
  static Engine::Task<> Fetch(std::string operation);

  SpecialMissionKey _specialMission;
};

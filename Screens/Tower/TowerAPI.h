// The tower's requests, and what the server has told of the road and the area on show.
#pragma once
#include <unordered_set>

#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Battle/Data/UnitParams.h"
#include "Scripts/Common/MasterData/MstTower.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserTower.h"

struct UserPartyVantor;
struct UserUnit;

class TowerAPI : public std::enable_shared_from_this<TowerAPI> {
 public:
  using Shared = std::shared_ptr<TowerAPI>;
  using Challengers = std::vector<UserTowerChallenger>;
  using EnemyParties = std::vector<std::vector<UnitParams::Record>>;
  static constexpr int CURRENT_SECTION = -1, MAIN_ROAD = 0;

  std::vector<MstTowerStage> MstTowerStageList;
  std::vector<::MstTowerClearReward> MstTowerClearReward;
  std::vector<::MstTowerEnemyGroup> MstTowerEnemyGroup;
  ::MstTowerArea MstTowerArea;
  std::vector<UserTower> UserTowerList;
  Engine::Map<int, Challengers> UserTowerNeighborDict;  // by the stage that they challenge next
  std::vector<UserTowerClearRanking> UserTowerClearRankingList;
  RecordList<UserPartyVantor> UserTowerPartyList;
  RecordList<UserUnit> UserTowerUnitList;
  std::unordered_set<int64_t> UserTowerSampleUnitRefIDSet;
  std::vector<int64_t> EnemyTotalPowerList;
  UserTower UserTowerRanking;
  int CampCount = 6, IsDisplayCongratulationWindow = 0;
  // The player has backed out of the party screen. Copies of the store tell the same listeners.
  Engine::Event<>& OnBackCloseSceneEvent() const { return *_onBackCloseSceneEvent; }

  // The store takes in every reply; who asks for a page waits `.With(token())`.
  Engine::Task<> LoadTop(int campId, int sectionId, bool checkOpenTower);
  Engine::Task<> LoadPartyEditData(int campId);
  Engine::Task<> LoadClearRecord(int campId, int stageId);
  void LoadBattleResult(const APIResult& finishBattleResult) { UpdateData(finishBattleResult); }
  void UpdateData(const APIResult& apiResult);
  static bool OnApiErrorCode(const NetManager::ResultInfo& info);
  static void ReloadScene(SceneParameters parameters = {});

  const UserTower* FindRoad(int campId) const;
  const MstTowerStage* FindStage(int campId, int stageId) const;
  bool IsStageAllClear(int campId) const;
  bool IsRankedIn() const { return IsDisplayCongratulationWindow == 1; }
  std::vector<UnitParams::Record> GetEnemyParty(int enemyGroupId) const;
  EnemyParties GetEnemyParamsList(int campId, int stageId) const;
  int GetBattleCount(int campId, int stageId) const;

  // One battle of the road's next stage. A retry after a loss and the first battle may go through the party
  // screen. Tells whether that screen or the battle was opened.
  Engine::Task<bool> ToBattleAsync(int campId, int battleIndex, bool isLost, bool usePartyEdit) const;
  static Engine::Task<bool> StartBattleAsync(SceneParameters parameters);

 private:
  std::shared_ptr<Engine::Event<>> _onBackCloseSceneEvent = std::make_shared<Engine::Event<>>();
};

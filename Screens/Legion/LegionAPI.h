// The tour's store with its requests. It lives from the tour screen through battles until the player goes
// elsewhere. Each reply is merged on arrival, whatever has become of the caller; a dropped request and the
// end of the store end the caller as cancelled.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Libraries/Orrel/Utils/SceneSingleton.h"
#include "Screens/Legion/LegionStore.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Const/BattleConst.h"

class LegionAPI : public SceneSingleton<LegionAPI>, public LegionStore {
 public:
  using Token = Engine::Token;
  using Reply = Engine::Task<APIResult>;
  using Parameters = NetManager::Parameters;
  using ErrorPredicate = NetManager::ErrorPredicate;
  using Gifts = std::vector<GiftData>;
  enum class Merge { NONE, STORE };  // what the reply enters beside the player's data

  static void Create();  // unless it is there
  // An object that lasts until a change begins to a screen outside the tour and its battles.
  static Engine::Ptr<Engine::SceneObject> CreateForVisit(std::string name);

  // Adds the season's state and the time of the last map statuses. The caller's predicate looks at a failure
  // first, then `OnApiError`.
  Reply RequestLegionLoadAsync(std::string controller, std::string op, Parameters post = {},
                               Merge merge = Merge::NONE, ErrorPredicate onError = {});
  static bool OnApiError(const NetManager::ResultInfo& info,
                         ScreenName fallBackSceneName = ScreenName::Legion, SceneParameters parameters = {});

  // ---- the season
  Engine::Task<> LoadData();
  Engine::Task<> GetLegionStatus(bool isReplayTutorial);
  Reply RegisterLegionAsync(ConstLegion::EntryType entryType, ErrorPredicate onError = {});
  Engine::Task<std::vector<LegionRegisterEntry>> GetRegisterList();
  Reply GetRegisterListAsync();
  Reply LoadRegisterWindowRewardInfo(ConstLegion::EntryType entryType);

  // ---- the map
  Engine::Task<> LoadMapData();  // the cells on the first call of a visit, later their statuses
  Engine::Task<> InitMapData(APIResult reply);
  Reply GetUserMapStatus(LegionCell* cell, ErrorPredicate onError = {});  // it becomes the current one
  Engine::Task<> ReloadLegionMapStatus(ErrorPredicate onError = {});
  Engine::Task<Gifts> AcquireEnergy();
  Engine::Task<> SelectStartArea(int select);
  Engine::Task<> ChangeCampPosition(LegionCell* cell);
  Engine::Task<> ForcedDiscardCell(LegionCell* cell);

  // ---- idols and battles
  Engine::Task<std::vector<UserLegionUnitSlot>> UpdateSlot(int slotId, int64_t userUnitId);
  Reply GetSlotStatusAsync();
  Engine::Task<> SetPlacementUnit(LegionCell* cell, int64_t userUnitId);
  Reply GetLegionBattleDataAsync(int enemyIndex, int x, int y, ErrorPredicate onError = {});
  Engine::Task<std::vector<LegionBossLog>> GetBossBattleHistory(LegionCell* cell);
  Engine::Task<std::string> GetBossBattleStats(int64_t battleHistoryId);  // empty without any

  // ---- weapons
  Engine::Task<Engine::Map<int, std::vector<int>>> AcquireWeaponMaterial();  // by venue object
  Engine::Task<> SetWeaponMaterial(Job jobID, int slotID);
  Engine::Task<> LevelUpWeaponCore(Job jobID);
  static constexpr int MATERIAL_OF_SLOT = -1;  // leaves the choice to the server
  Engine::Task<MstLegionWeaponMaterial> CreateWeaponMaterial(Job jobID, int slotID,
                                                             int extractWeaponMaterialID);
  Engine::Task<Gifts> SellWeaponMaterial(int weaponMaterialID, int64_t amount);
  // What the core of a job adds to an idol in a battle of the tour; nothing in any other.
  static Status GetLegionWeaponStatus(BattleConst::StageMode stageMode, const Status& baseStatus, Job jobId);

  // ---- classes, missions and the community
  Reply LoadClassMissionList();
  Reply CompleteClassMissionAsync(int missionType);
  Reply CompleteAllClassMissionAsync();
  Reply LoadLegionMissionList();
  Reply GetLegionGiftPackRewardStatusAsync();
  Reply LoadRankingDataAsync();
  Reply GetLegionDataAndMemberAsync(int64_t legionId);
  Engine::Task<bool> CheckLegionNameAsync(std::string name);             // tells the player of a refusal
  Engine::Task<std::string> UpdateVuvirUserText(std::string inputText);  // the platform's id of the name
  Reply SetLegionName(std::string textId);
  Reply SetLegionEmblem(int emblemId);
  Engine::Task<> UpdateLastCheckChat();
  Engine::Ptr<Engine::SceneObject> ChatAttention;  // shown while there is a new post
  void UpdateAllAttention();

  // ---- the tutorials
  using Progress = ConstLegion::Tutorial::Progress;
  Reply CompleteTutorial(int contentId);
  Engine::Task<std::string> GetTutorialData(Progress progress);  // its script
  Engine::Task<> UpdateTutorialProgress(Progress progress);
  Engine::Task<> ChangeCampPositionInTutorial();
  Engine::Task<> ReloadUserMapStatusInTutorial(LegionCell* cell);
  Engine::Task<> BattleResultInTutorial();

 private:
  Parameters Prepare(Parameters post) const;
  std::string MapController() const;
  Reply Ask(std::string op, Parameters post = {});     // leaves the store alone
  Reply Update(std::string op, Parameters post = {});  // merges into the store
};

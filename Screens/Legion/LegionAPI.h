// The tour's store with its requests. It lives from the tour screen through battles until the player goes
// elsewhere. Each reply is merged on arrival, whatever has become of the caller; a dropped request, a fired
// token and the end of the store end the caller as cancelled.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Libraries/Orrel/Utils/SceneSingleton.h"
#include "Screens/Legion/LegionStore.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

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
  Reply RequestLegionLoadAsync(std::string controller, std::string op, Parameters post, Token cancel,
                               Merge merge = Merge::NONE, ErrorPredicate onError = {});
  static bool OnApiError(const NetManager::ResultInfo& info,
                         ScreenName fallBackSceneName = ScreenName::Legion, SceneParameters parameters = {});

  // ---- the season
  Engine::Task<> LoadData(Token cancel);
  Engine::Task<> GetLegionStatus(bool isReplayTutorial, Token cancel);
  Reply RegisterLegionAsync(ConstLegion::EntryType entryType, Token cancel, ErrorPredicate onError = {});
  Engine::Task<std::vector<LegionRegisterEntry>> GetRegisterList(Token cancel);
  Reply GetRegisterListAsync(Token cancel);
  Reply LoadRegisterWindowRewardInfo(ConstLegion::EntryType entryType, Token cancel);

  // ---- the map
  Engine::Task<> LoadMapData(Token cancel);  // the cells on the first call of a visit, later their statuses
  Reply GetUserMapStatus(LegionCell* cell, Token cancel,
                         ErrorPredicate onError = {});  // it becomes the current one
  Engine::Task<> ReloadLegionMapStatus(Token cancel = {}, ErrorPredicate onError = {});
  Engine::Task<Gifts> AcquireEnergy(Token cancel);
  Engine::Task<> SelectStartArea(int select, Token cancel);
  Engine::Task<> ChangeCampPosition(LegionCell* cell, Token cancel);
  Engine::Task<> ForcedDiscardCell(LegionCell* cell, Token cancel);

  // ---- idols and battles
  Engine::Task<std::vector<UserLegionUnitSlot>> UpdateSlot(int slotId, int64_t userUnitId, Token cancel);
  Reply GetSlotStatusAsync(Token cancel);
  Engine::Task<> SetPlacementUnit(LegionCell* cell, int64_t userUnitId, Token cancel);
  Reply GetLegionBattleDataAsync(int enemyIndex, int x, int y, Token cancel, ErrorPredicate onError = {});
  Engine::Task<std::vector<LegionBossLog>> GetBossBattleHistory(LegionCell* cell, Token cancel);
  Engine::Task<std::string> GetBossBattleStats(int64_t battleHistoryId, Token cancel);  // empty without any

  // ---- weapons
  Engine::Task<Engine::Map<int, std::vector<int>>> AcquireWeaponMaterial(Token cancel);  // by venue object
  Engine::Task<> SetWeaponMaterial(Job jobID, int slotID, Token cancel);
  Engine::Task<> LevelUpWeaponCore(Job jobID, Token cancel);
  static constexpr int MATERIAL_OF_SLOT = -1;  // leaves the choice to the server
  Engine::Task<MstLegionWeaponMaterial> CreateWeaponMaterial(Job jobID, int slotID,
                                                             int extractWeaponMaterialID, Token cancel);
  Engine::Task<Gifts> SellWeaponMaterial(int weaponMaterialID, int64_t amount, Token cancel);
  // What the core of a job adds to an idol in a battle of the tour; nothing in any other.
  static Status GetLegionWeaponStatus(BattleConst::StageMode stageMode, const Status& baseStatus, Job jobId);

  // ---- classes, missions and the community
  Reply LoadClassMissionList(Token cancel);
  Reply CompleteClassMissionAsync(int missionType, Token cancel);
  Reply CompleteAllClassMissionAsync(Token cancel);
  Reply LoadLegionMissionList(Token cancel);
  Reply GetLegionGiftPackRewardStatusAsync(Token cancel);
  Reply LoadRankingDataAsync(Token cancel);
  Reply GetLegionDataAndMemberAsync(int64_t legionId, Token cancel);
  Engine::Task<bool> CheckLegionNameAsync(std::string name, Token cancel);  // tells the player of a refusal
  Engine::Task<std::string> UpdateVuvirUserText(std::string inputText);     // the platform's id of the name
  Reply SetLegionName(std::string textId, Token cancel);
  Reply SetLegionEmblem(int emblemId, Token cancel);
  Engine::Task<> UpdateLastCheckChat(Token cancel = {});
  Engine::Ptr<Engine::SceneObject> ChatAttention;  // shown while there is a new post
  void UpdateAllAttention();

  // ---- the tutorials
  using Progress = ConstLegion::Tutorial::Progress;
  Reply CompleteTutorial(int contentId, Token cancel = {});
  Engine::Task<std::string> GetTutorialData(Progress progress, Token cancel);  // its script
  Engine::Task<> UpdateTutorialProgress(Progress progress, Token cancel);
  Engine::Task<> ChangeCampPositionInTutorial(Token cancel);
  Engine::Task<> ReloadUserMapStatusInTutorial(LegionCell* cell, Token cancel);
  Engine::Task<> BattleResultInTutorial(Token cancel);

 private:
  Parameters Prepare(Parameters post) const;
  std::string MapController() const;
  Reply Ask(std::string op, Parameters post, Token cancel);     // merges nothing
  Reply Update(std::string op, Parameters post, Token cancel);  // merges into the store
  Engine::Task<> InitMapData(APIResult reply, Token cancel);
};

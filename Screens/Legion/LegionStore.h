// What the server has told of the tour: the season, the player's records and the shared map, and the rules
// that are computed from them. `LegionAPI` adds the requests. Rows of master tables stay readable when a
// reply replaces them, and cells stay where they are for the whole visit.
#pragma once
#include "Engine/Core/Event.h"
#include "Screens/Legion/LegionCellPos.h"
#include "Screens/Legion/LegionCellUnionFindTree.h"
#include "Screens/Legion/LegionTutorial/LegionTutorialDataModel.h"
#include "Screens/Legion/LegionWeaponNeedMaterial.h"
#include "Scripts/Common/MasterData/LegionTables.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/MasterData/MstLegionBoss.h"
#include "Scripts/Common/MasterData/MstLegionMission.h"
#include "Scripts/Common/UserData/Legion.h"
#include "Scripts/Common/UserData/LegionEnemy.h"
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Common/UserData/UserLegionMap.h"
#include "Scripts/Common/UserData/UserLegionWeapon.h"

class APIResult;
struct UserUnit;

class LegionStore {
 public:
  using Job = AppConstData::Unit::Job;
  using Venues = std::vector<::UserLegionMapStatusList::Ref>;
  static constexpr LegionCellPos InitCellPos{999, 999};  // nowhere

  LegionStore() { LegionTables::Inst() = {}; }
  void SetResult(const APIResult& reply);

  // ---- the season
  ConstLegion::ScheduleState CurrentScheduleState{};
  std::optional<::MstLegion> MstLegion;
  Table<MstLegionObject>& MstLegionObjectDict = LegionTables::Inst().Objects;
  Table<MstLegionClass>& MstLegionClassList = LegionTables::Inst().Classes;
  Table<MstLegionWeaponMaterial>& MstLegionWeaponMaterialDict = LegionTables::Inst().WeaponMaterials;
  Table<MstLegionWeaponCoreStatus>& MstLegionWeaponCoreStatusList = LegionTables::Inst().WeaponCoreStatuses;
  Table<MstLegionWeaponCore> MstLegionWeaponCoreList;
  Table<MstLegionCurse> MstLegionCurseList;
  Table<MstLegionBossStatusBase> MstLegionBossStatusBaseList;
  Table<MstLegionBattleSetting> MstLegionBattleSettingDict;
  Table<MstLegionClassMissionGiftSet> MstLegionClassMissionGiftSetList;
  Table<MstLegionBoss> MstLegionBossList;
  Table<MstLegionBossCell> MstLegionBossCellList;
  Table<MstLegionProgressRanking> MstLegionProgressRankingList;
  Table<MstLegionMapArea> MstLegionMapAreaDict;
  Table<MstLegionAreaEnemyHighlightRank> MstLegionAreaEnemyHighlightRankDict;
  ::MstLegionMapStartPositionList MstLegionMapStartPositionList;
  Engine::Map<int, int> PlacementUnitRankByObjectLevel;
  int LegionMapId = 0, MaxWeaponCoreLevel = 0, LeastUseStamina = 0;
  int StaminaRecoverySpeed = ConstLegion::DEFAULT_STAMINA_RECOVER_SPEED, EnergyUpPerMyriadByPlace = 2000;
  int64_t SeriousEntryCost = 0;

  // ---- the tutorials
  std::optional<MstContentTutorial> LegionTutorialData;
  bool IsTutorialCompleted = false;
  LegionTutorialDataModel TutorialData;
  int TutorialUnitLevel = -1;
  void CleanForTutorial();

  // ---- the player
  std::optional<::UserLegionStatus> UserLegionStatus;
  LegionEntry UserLegionEntry;
  std::optional<Legion> LegionData;  // like its members, only ever the player's own community
  Engine::Map<int64_t, LegionMember> LegionMemberDict;
  std::vector<LegionEntry> GuildMemberEntry;
  std::vector<UserLegionUnitSlot> UserLegionSlotList;
  Engine::Map<int64_t, UserLegionUnitSlot> UserLegionSlotDictByUserUnitId;
  Engine::Map<int, Engine::Map<int64_t, UserLegionUsedUnit>> UserLegionUsedUnitDict;  // by cell and idol
  Engine::Map<Job, UserLegionWeaponCore> UserLegionWeaponCoreDict;
  Engine::Map<int, UserLegionWeaponMaterial> UserLegionWeaponMaterialDict;
  std::vector<MstLegionWeaponMaterial> LegionGetWeaponStagingList;  // just obtained
  RecordList<UserUnit> CandidatePartyUserUnitList, CandidateTrialOnlyPartyUserUnitList;
  std::vector<int> WeaponLinkJobIdList;
  bool IsOpenLegionGiftPackReward = false;
  bool IsSeriousEntry() const;
  const MstLegionClass* GetCurrentClass() const;

  // ---- what changes; only the store sets and raises these
  Engine::Reactive<bool> IsSlotBadgeActive, IsWeaponBadgeActive, IsLegionGiftPackRewardBadgeActive,
      IsClassMissionBadgeActive, IsChatBadgeActive, IsLegionMissionBadgeActive,
      IsShopTradeExchangeBadgeActive, IsShopTradeLegionTradeBadgeActive, CanAcquireEnergy;
  Engine::Reactive<const MstLegionBossCell*> NextBossCell;
  Engine::Event<> OnUpdateUserLegionWeaponCore, OnUpdateMapStatus;
  Engine::Event<::UserLegionStatus> OnUpdateUserLegionStatus;
  Engine::Event<LegionCell*> OnGoToCell;  // none for a place outside the map

  // ---- the map
  Engine::Map<int, LegionCell> LegionCellDict;  // empty until it is loaded
  ::UserLegionMapStatusList UserLegionMapStatusList;
  int64_t LastMapGetUnixTime = 0;
  std::vector<LegionBossMapViewData> LegionBossMapViewDataList;
  LegionCell* CurrentCell = nullptr;
  std::vector<LegionEnemyStatus> CurrentLegionEnemyStatusList;
  std::vector<LegionEnemyUnitStatus> CurrentLegionEnemyUnitStatusList;
  LegionCellPos CurrentBattleCellPos = InitCellPos, ShowFocusCell;
  bool IsShowFocusCell = false, IsOpenCellMenu = false;

  LegionCell* FindCell(int x, int y) { return LegionCellDict.Find(LegionCell::GetHashCode(x, y)); }
  const MstLegionObject* FindObject(const LegionCell& cell) const { return MstLegionObjectDict.Find(cell.o); }
  const Venues& GetOwnVenues() const;  // that the player occupies
  void SetCurrentCell(LegionCell* cell);
  void SetGoToCell(int x, int y) { OnGoToCell(FindCell(x, y)); }
  void SetMap(std::vector<LegionCell> cells);  // of two at one place the first stays
  void UpdateMapStatusList();
  // The roots of the venues that touch this one, each once for every contact.
  std::vector<LegionCell*> GetNeighborCellList(const LegionCell& cell);
  bool IsNextToTerritory(const LegionCell& cell);
  bool IsFreeStartPosition(const LegionCell& cell) const;  // kept for a player who has not come yet
  int GetClassIDByAreaRelease(int areaID) const;
  bool CanAccessArea(int areaID) const;
  bool CanSelectStartArea(int startPoint) const;
  ConstLegion::ObjectType GetNextBossObjectType() const;
  const MstLegionBossCell* GetNextBossCell() const;
  ConstLegion::CellDifficulty CalculateEnemyDifficulty(const MstLegionObject& object) const;

  // ---- energy
  int64_t GetEnergy() const { return UserLegionStatus ? UserLegionStatus->energy : 0; }
  int64_t GetTotalCollectEnergyAmount() const;
  int GetEnergyAmountPerMinute() const;
  float GetEnergyUpRateByPlace() const { return float(EnergyUpPerMyriadByPlace) / 10000; }

  // ---- weapons
  struct WeaponCore {  // each may be none
    const UserLegionWeaponCore* user = nullptr;
    const MstLegionWeaponCore* master = nullptr;
    const MstLegionWeaponCoreStatus* status = nullptr;  // at the present level
  };
  int64_t GetMaterialAmount(int weaponMaterialId) const {
    return UserLegionWeaponMaterialDict.Get(weaponMaterialId).amount;
  }
  LegionWeaponNeedMaterial GetNeedMaterialList(int weaponMaterialId) const;
  bool CanCreateWeaponMaterial(const LegionWeaponNeedMaterial& need) const;
  bool CanCreate(const MstLegionWeaponMaterial& material) const;
  WeaponCore GetCurrentWeaponCore(Job job) const;
  Status GetWeaponCoreStatus(Job job) const;
  int64_t GetCoreTotalPower(Job job) const;  // that it adds through the idols in the slots

  // ---- idols
  int GetUnitLevel() const;  // of every idol on the tour
  static int GetBaseUserUnitMinLevel();
  static bool IsLegionUsableUnit(const UserUnit& userUnit);
  std::vector<int64_t> GetCurrentSlotUserUnitIDs() const;
  // The lowest that may be stationed; 0 for any.
  int GetPlacementUnitRankByObjectLevel(int objectLevel) const;

 protected:
  void SetSlots(const APIResult& slots);
  void SetMaterials(const APIResult& materials);

 private:
  void ReadSeason(const APIResult& reply);
  void ReadPlayer(const APIResult& reply);
  void ReadBadges(const APIResult& reply);
  void ReadCommunity(const APIResult& reply);
  void MergeMapStatus(const APIResult& reply);
  void InitMultipleCellList();
  void UpdateAdjacent();
  const MstLegionBossCell* FindBossCell(ConstLegion::ObjectType type) const;

  ::LegionCellUnionFindTree LegionCellUnionFindTree;
};

// The labyrinth's tables and the player's run as the server last sent them, and the questions asked of them.
// Nothing is computed here that the server decides.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstLabyrinth.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/UserLabyrinth.h"
#include "Scripts/Common/UserData/UserLabyrinthUnit.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Const/LabyrinthConst.h"

class LabyrinthRecords {
 public:
  using Cell = std::shared_ptr<UserLabyrinthStage>;
  using Goods = std::shared_ptr<UserLabyrinthEventShopGoods>;
  using Member = std::shared_ptr<UserLabyrinthUnitGroup>;

  Table<MstLabyrinthStageLink> MASTER_LABYRINTH_STAGE_LINK_LIST;
  std::vector<MstLabyrinthBattle> MASTER_LABYRINTH_BATTLE_LIST;
  Table<MstLabyrinthBossReward> MASTER_LABYRINTH_BOSS_REWARD_LIST;
  Table<MstLabyrinthMarketData> MASTER_LABYRINTH_MARKET_LIST, MASTER_LABYRINTH_UNIT_MARKET_LIST;
  Table<MstLabyrinthTreasureRewardLot> MST_LABYRINTH_TREASURE_REWARD_LOT;
  Table<MstLabyrinthCell> MASTER_LABYRINTH_CELL_LIST;
  Table<MstLabyrinthRewardDetail> MASTER_LABYRINTH_REWARD_DETAIL_LIST;

  UserLabyrinthProgress USER_LABYRINTH_PROGRESS;
  RecordList<UserLabyrinthStage> USER_LABYRINTH_STAGE_LIST;
  RecordList<UserLabyrinthUnitGroup>& USER_LABYRINTH_UNIT_GROUP_LIST =
      UserLabyrinthUserUnit::CurrentRoster().UnitGroups;
  RecordList<UserLabyrinthUserUnit>& USER_LABYRINTH_USER_UNIT_LIST =
      UserLabyrinthUserUnit::CurrentRoster().UserUnits;
  RecordList<UserLabyrinthEnemyUnit> USER_LABYRINTH_ENEMY_UNIT_LIST;
  RecordList<UserLabyrinthEventEnemy> USER_LABYRINTH_EVENT_ENEMY_LIST;
  RecordList<UserLabyrinthEventUnit> USER_LABYRINTH_EVENT_UNIT_LIST;
  RecordList<UserLabyrinthEventShop> USER_LABYRINTH_EVENT_SHOP_LIST;
  RecordList<UserLabyrinthEventShopGoods> USER_LABYRINTH_EVENT_SHOP_GOODS_LIST;
  RecordList<UserLabyrinthCatalyst> USER_LABYRINTH_CATALYST_LIST;
  RecordList<UserLabyrinthCatalystLotteryResult> USER_LABYRINTH_CATALYST_LOTTERY_RESULT_LIST;
  RecordList<UserLabyrinthTotalPowerSetData> USER_LAABYRINTH_TOTAL_POWER_SET_DATA_LIST;
  UserPartyVantor USER_PARTY_VANTOR;

  int MinHpRatioByPartyUnit = LabyrinthConst::FULL_HP, CurrentMapId = 0;
  std::string PlayADVScript;  // told when the run was reset
  int ALWAYS_DISCOUNT_INNER_ID = 0, DISCOUNT_VALUE = 0, DISCOUNT_MAX_VALUE = 0;
  Engine::DateTime LeftTime;  // the end of the season
  int CloseMinuteTime = 0;    // its length
  float RewardRate = 1;
  bool IsPlaySeasonCountDown = false, IsEditParty = false, IsResetStage = false, OpenRewardPack = false,
       ReceivableRewardPack = false, AnyPlayerDefeatedUnit = false;

  void Absorb(const APIResult& reply);  // replaces what it brings, and only that

  // ---- cells of the player's floor
  Cell GetCell() const { return GetCell(USER_LABYRINTH_PROGRESS.event_cell_id); }
  Cell GetCell(int cellId) const;
  int StatusOf(int cellId) const;  // 0 without such a cell
  const MstLabyrinthStageLink* GetLink(int cellId) const;
  const MstLabyrinthCell* GetCellData(LabyrinthConst::EventType type) const;
  const MstLabyrinthCell* GetCurrentCellData() const;
  bool IsCurrentEventCell(const UserLabyrinthStage& cell) const;
  bool IsNextEventCell(const UserLabyrinthStage& cell) const;
  bool IsEmptyEventCell(int cellId) const;  // more than one column ahead
  bool IsEventEnabled(const UserLabyrinthStage& cell) const;
  bool CanExecute(const UserLabyrinthStage& cell) const;    // the player stands on it, and its event waits
  bool CanProceedTo(const UserLabyrinthStage& cell) const;  // it follows the finished current one
  // The first record of a list that belongs to this cell.
  template <class R>
  static std::shared_ptr<R> On(const UserLabyrinthStage& cell, const RecordList<R>& list) {
    return list.Find(&R::difficulty, cell.difficulty, &R::floor_id, cell.floor_id, &R::event_cell_id,
                     cell.event_cell_id);
  }

  // ---- who and what waits on them
  std::shared_ptr<UserLabyrinthEventEnemy> GetEnemyEvent(const UserLabyrinthStage& cell) const;
  std::shared_ptr<UserLabyrinthEventShop> GetShopEvent(const UserLabyrinthStage& cell) const;
  std::vector<Member> GetMembers(int unitGroupId) const;
  std::vector<Member> GetEnemyDatas(const UserLabyrinthStage& cell) const;
  static Member GetTopPowerEnemy(const std::vector<Member>& groups);
  int64_t GetTotalPower(int unitGroupId) const;
  std::vector<Goods> GetShopGoods(const UserLabyrinthStage& cell) const;
  std::vector<Goods> GetOpenShopDatas() const;  // still for sale in the shops that were visited
  std::vector<Goods> GetUnitMemoryDatas() const;
  static bool HasUnread(const std::vector<Goods>& goods);
  GiftData WithRewardRate(GiftData gift) const;

  // ---- the run
  bool IsClearStage() const;
  bool CanUseHealItem() const;  // until the last boss is beaten
  bool IsEditFullParty() const;
  bool UseHealItem() const { return USER_LABYRINTH_PROGRESS.unit_heal_count > 0; }
  int NotRegisterUnitByCurrentSP() const { return UseHealItem() ? LabyrinthConst::FULL_SP : 0; }

 private:
  void AbsorbMasterData(const APIResult& tables);
  void AbsorbUserData(const APIResult& tables);
  void AbsorbValues(const APIResult& values);
  bool IsOnFloor(const UserLabyrinthStage& cell) const;
};

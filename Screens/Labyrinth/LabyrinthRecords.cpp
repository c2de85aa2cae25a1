#include "Screens/Labyrinth/LabyrinthRecords.h"

#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadReply.h"

using namespace Engine;
using namespace LabyrinthConst;

static constexpr int MINUTES_OF_DAY = 1440;

void LabyrinthRecords::Absorb(const APIResult& reply) {
  AbsorbMasterData(reply["MasterData"]);
  AbsorbUserData(reply["UserData"]);
  AbsorbValues(reply["Result"]["Labyrinth"]);
}
void LabyrinthRecords::AbsorbMasterData(const APIResult& tables) {
  ReadReply(tables, {{"MstLabyrinthStageLink", MASTER_LABYRINTH_STAGE_LINK_LIST},
                     {"MstLabyrinthBossReward", MASTER_LABYRINTH_BOSS_REWARD_LIST},
                     {"MstLabyrinthMarket", MASTER_LABYRINTH_MARKET_LIST},
                     {"MstLabyrinthUnitMarket", MASTER_LABYRINTH_UNIT_MARKET_LIST},
                     {"MstLabyrinthTreasureRewardLot", MST_LABYRINTH_TREASURE_REWARD_LOT},
                     {"MstLabyrinthCell", MASTER_LABYRINTH_CELL_LIST},
                     {"MstLabyrinthRewardDetail", MASTER_LABYRINTH_REWARD_DETAIL_LIST}});
  ReadReply(tables, {"MstLabyrinthBattle", [this](const APIResult& rows) {
                       MASTER_LABYRINTH_BATTLE_LIST = MstLabyrinthBattle::GetList(rows);
                     }});
}
void LabyrinthRecords::AbsorbUserData(const APIResult& tables) {
  ReadReply(tables, {{"UserLabyrinthProgress", USER_LABYRINTH_PROGRESS},
                     {"UserPartyVantor", USER_PARTY_VANTOR},
                     {"UserLabyrinthStage", USER_LABYRINTH_STAGE_LIST},
                     {"UserLabyrinthUnitGroup", USER_LABYRINTH_UNIT_GROUP_LIST},
                     {"UserLabyrinthUserUnit", USER_LABYRINTH_USER_UNIT_LIST},
                     {"UserLabyrinthEnemyUnit", USER_LABYRINTH_ENEMY_UNIT_LIST},
                     {"UserLabyrinthEventEnemy", USER_LABYRINTH_EVENT_ENEMY_LIST},
                     {"UserLabyrinthEventUnit", USER_LABYRINTH_EVENT_UNIT_LIST},
                     {"UserLabyrinthEventShop", USER_LABYRINTH_EVENT_SHOP_LIST},
                     {"UserLabyrinthEventShopGoods", USER_LABYRINTH_EVENT_SHOP_GOODS_LIST},
                     {"UserLabyrinthCatalyst", USER_LABYRINTH_CATALYST_LIST},
                     {"UserLabyrinthCatalystLotteryResult", USER_LABYRINTH_CATALYST_LOTTERY_RESULT_LIST},
                     {"UserLabyrinthTotalPowerSetData", USER_LAABYRINTH_TOTAL_POWER_SET_DATA_LIST}});
}
void LabyrinthRecords::AbsorbValues(const APIResult& result) {
  auto read = [&](const char* key, auto& member) { member = result[key].Or(member); };
  read("MinHpRatioByPartyUnit", MinHpRatioByPartyUnit);
  read("CurrentMapId", CurrentMapId);
  read("PlayADVScript", PlayADVScript);
  read("ALWAYS_DISCOUNT_INNER_ID", ALWAYS_DISCOUNT_INNER_ID);
  read("DISCOUNT_VALUE", DISCOUNT_VALUE);
  read("DISCOUNT_MAX_VALUE", DISCOUNT_MAX_VALUE);
  read("REWARD_RATE", RewardRate);
  read("LeftTime", LeftTime);
  IsPlaySeasonCountDown |= result.ContainsKey("LeftTime");
  if (result.ContainsKey("CloseDay")) CloseMinuteTime = result["CloseDay"].Or(0) * MINUTES_OF_DAY;
  IsEditParty = result["IsEditParty"].Or(int(IsEditParty)) > 0;
  AnyPlayerDefeatedUnit = result["AnyPlayerDefeatedUnit"].Or(int(AnyPlayerDefeatedUnit)) > 0;
  IsResetStage = result["RESET_STAGE"].Or(int(IsResetStage)) == 1;
  OpenRewardPack = result["OpenRewardPack"].Or(int(OpenRewardPack)) != 0;
  ReceivableRewardPack = result["ReceivableRewardPack"].Or(int(ReceivableRewardPack)) != 0;
}

// ---------------------------------------------------------------- cells
LabyrinthRecords::Cell LabyrinthRecords::GetCell(int cellId) const {
  return USER_LABYRINTH_STAGE_LIST.Find(&UserLabyrinthStage::difficulty, USER_LABYRINTH_PROGRESS.difficulty,
                                        &UserLabyrinthStage::floor_id, USER_LABYRINTH_PROGRESS.floor_id,
                                        &UserLabyrinthStage::event_cell_id, cellId);
}
int LabyrinthRecords::StatusOf(int cellId) const {
  auto cell = GetCell(cellId);
  return cell ? cell->open : 0;
}
const MstLabyrinthStageLink* LabyrinthRecords::GetLink(int cellId) const {
  return MASTER_LABYRINTH_STAGE_LINK_LIST.Find(&MstLabyrinthStageLink::root_event_cell_id, cellId);
}
const MstLabyrinthCell* LabyrinthRecords::GetCellData(EventType type) const {
  return MASTER_LABYRINTH_CELL_LIST.Find(&MstLabyrinthCell::event_cell_type, int(type));
}
const MstLabyrinthCell* LabyrinthRecords::GetCurrentCellData() const {
  auto cell = GetCell();
  return cell ? GetCellData(EventType(cell->event_type)) : nullptr;
}
bool LabyrinthRecords::IsOnFloor(const UserLabyrinthStage& cell) const {
  return cell.difficulty == USER_LABYRINTH_PROGRESS.difficulty &&
         cell.floor_id == USER_LABYRINTH_PROGRESS.floor_id;
}
bool LabyrinthRecords::IsCurrentEventCell(const UserLabyrinthStage& cell) const {
  return cell.event_cell_id == USER_LABYRINTH_PROGRESS.event_cell_id;
}
bool LabyrinthRecords::IsNextEventCell(const UserLabyrinthStage& cell) const {
  auto current = GetCell();
  // A missing successor is 0, which is also the id of the start.
  return current && cell.event_cell_id > START_CELL_ID &&
         (cell.event_cell_id == current->next_event_cell_id_1 ||
          cell.event_cell_id == current->next_event_cell_id_2);
}
bool LabyrinthRecords::IsEmptyEventCell(int cellId) const {
  return ColumnOf(USER_LABYRINTH_PROGRESS.event_cell_id) + 1 < ColumnOf(cellId);
}
bool LabyrinthRecords::IsEventEnabled(const UserLabyrinthStage& cell) const {
  const auto type = EventType(cell.event_type);
  if (IsCurrentEventCell(cell) || IsEnemy(type)) return true;
  if (IsWarp(type)) {
    const bool leadsOn =
        type == EventType::WARP_SELECT ? cell.floor_id == MAX_FLOOR_ID - 1 : cell.floor_id < MAX_FLOOR_ID;
    return leadsOn && StatusOf(BOSS_CELL_ID) == CellStatus::REWARD_RECEIVED;
  }
  auto *here = GetLink(USER_LABYRINTH_PROGRESS.event_cell_id), *there = GetLink(cell.event_cell_id);
  return here && there && here->stage_id < there->stage_id;
}
bool LabyrinthRecords::CanExecute(const UserLabyrinthStage& cell) const {
  const int status = StatusOf(cell.event_cell_id);
  return IsOnFloor(cell) && IsCurrentEventCell(cell) &&
         (cell.event_type == int(EventType::SHOP) ? status < CellStatus::CATALYST_ACQUIRED
                                                  : status == CellStatus::UNEXECUTED);
}
bool LabyrinthRecords::CanProceedTo(const UserLabyrinthStage& cell) const {
  return IsOnFloor(cell) && IsNextEventCell(cell) && GetCell()->open == CellStatus::CATALYST_ACQUIRED;
}

// ---------------------------------------------------------------- enemies and goods
std::shared_ptr<UserLabyrinthEventEnemy> LabyrinthRecords::GetEnemyEvent(
    const UserLabyrinthStage& cell) const {
  return On(cell, USER_LABYRINTH_EVENT_ENEMY_LIST);
}
std::shared_ptr<UserLabyrinthEventShop> LabyrinthRecords::GetShopEvent(const UserLabyrinthStage& cell) const {
  return On(cell, USER_LABYRINTH_EVENT_SHOP_LIST);
}
std::vector<LabyrinthRecords::Member> LabyrinthRecords::GetMembers(int unitGroupId) const {
  auto members = USER_LABYRINTH_UNIT_GROUP_LIST.Records();
  std::erase_if(members, [&](auto& member) { return member->unit_group_id != unitGroupId; });
  return members;
}
std::vector<LabyrinthRecords::Member> LabyrinthRecords::GetEnemyDatas(const UserLabyrinthStage& cell) const {
  auto enemy = GetEnemyEvent(cell);
  return enemy ? GetMembers(enemy->unit_group_id) : std::vector<Member>();
}
LabyrinthRecords::Member LabyrinthRecords::GetTopPowerEnemy(const std::vector<Member>& groups) {
  if (groups.empty()) return {};
  return std::ranges::max(groups, {}, [](auto& member) { return member->TotalStatus().TotalPower(); });
}
int64_t LabyrinthRecords::GetTotalPower(int unitGroupId) const {
  auto power = USER_LAABYRINTH_TOTAL_POWER_SET_DATA_LIST.Find(unitGroupId);
  return power ? power->total_power : 0;
}
std::vector<LabyrinthRecords::Goods> LabyrinthRecords::GetShopGoods(const UserLabyrinthStage& cell) const {
  auto shop = GetShopEvent(cell);
  auto all = USER_LABYRINTH_EVENT_SHOP_GOODS_LIST.Records();
  std::erase_if(all, [&](auto& goods) { return !shop || goods->laby_shop_id != shop->shop_id; });
  return all;
}
std::vector<LabyrinthRecords::Goods> LabyrinthRecords::GetOpenShopDatas() const {
  std::vector<int> visited;
  for (auto& cell : USER_LABYRINTH_STAGE_LIST)
    if (cell->event_type == int(EventType::SHOP) && cell->open >= CellStatus::CATALYST_ACQUIRED)
      if (auto shop = GetShopEvent(*cell)) visited.push_back(shop->shop_id);
  auto all = USER_LABYRINTH_EVENT_SHOP_GOODS_LIST.Records();
  std::erase_if(all, [&](auto& goods) {
    return goods->inner_id < 1 || goods->buy_count || !std::ranges::count(visited, goods->laby_shop_id);
  });
  return all;
}
std::vector<LabyrinthRecords::Goods> LabyrinthRecords::GetUnitMemoryDatas() const {
  auto all = USER_LABYRINTH_EVENT_SHOP_GOODS_LIST.Records();
  std::erase_if(all, [](auto& goods) { return goods->inner_id || goods->buy_count; });
  return all;
}
bool LabyrinthRecords::HasUnread(const std::vector<Goods>& goods) {
  return std::ranges::any_of(goods, [](auto& one) { return !one->is_read; });
}
GiftData LabyrinthRecords::WithRewardRate(GiftData gift) const {
  if (gift.Type == GiftData::GiftType::ITEM)
    gift.Amount = HalfToEven<int64_t>(float(gift.Amount) * RewardRate);
  return gift;
}

// ---------------------------------------------------------------- the run
bool LabyrinthRecords::IsClearStage() const {
  auto& progress = USER_LABYRINTH_PROGRESS;
  return progress.status == int(StatusEnum::CLEARED) && progress.floor_id == MAX_FLOOR_ID &&
         StatusOf(progress.event_cell_id) == CellStatus::REWARD_RECEIVED;
}
bool LabyrinthRecords::CanUseHealItem() const {
  auto boss = USER_LABYRINTH_STAGE_LIST.Find(&UserLabyrinthStage::floor_id, MAX_FLOOR_ID,
                                             &UserLabyrinthStage::event_cell_id, BOSS_CELL_ID);
  return !boss || boss->open < CellStatus::CATALYST_ACQUIRABLE;
}
bool LabyrinthRecords::IsEditFullParty() const {
  return std::ranges::all_of(USER_PARTY_VANTOR.GetUserUnitRefDataList(),
                             [](auto& slot) { return slot.first >= 1; });
}

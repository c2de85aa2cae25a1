#include "Screens/LevelSync/LevelSyncRules.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/LevelSync/LevelSyncAPI.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/UI/DropDownUI.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"
#include "Scripts/Const/UnitSortConst.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using namespace Engine;
using namespace AppConstData::LevelSync;

static constexpr double COOL_TIME_SECONDS = 86400, GEMS_FOR_A_WHOLE_COOL_TIME = 100;

static auto SlotOf(int slotId) {
  return UserData::Inst().USER_UNIT_LEVEL_SYNC_LIST.Find(&UserUnitLevelSync::slot_id, slotId);
}

SortType LevelSyncRules::Order::ForServer() const {
  using enum SortType;
  if (sortType == LevelSyncSortType::RANK)
    return isAscending ? SORT_BY_RANK_ASCENDING : SORT_BY_RANK_DESCENDING;
  if (sortType == LevelSyncSortType::TOTAL_POWER)
    return isAscending ? SORT_BY_POWER_ASCENDING : SORT_BY_POWER_DESCENDING;
  return isAscending ? SORT_BY_GOT_TIME_ASCENDING : SORT_BY_GOT_TIME_DESCENDING;
}

LevelSyncRules::SlotState LevelSyncRules::StateOf(int slotId) {
  if (!SlotOf(slotId)) return SlotState::LOCKED;
  if (UnitIn(slotId)) return SlotState::OCCUPIED;
  return RemainingCoolTime(slotId) > TimeSpan() ? SlotState::COOL_TIME : SlotState::OPEN;
}
std::shared_ptr<UserUnit> LevelSyncRules::UnitIn(int slotId) {
  auto slot = SlotOf(slotId);
  return slot ? UserData::Inst().GetUserUnitById(slot->user_unit_id) : nullptr;
}
TimeSpan LevelSyncRules::RemainingCoolTime(int slotId) {
  auto left =
      UserData::Inst().USER_UNIT_LEVEL_SYNC_COOLTIME_LIST.Find(&UserUnitLevelSyncCooltime::slot_id, slotId);
  if (!left) return {};
  return left->last_remove_time.AddSeconds(COOL_TIME_SECONDS) - ServerTimeKeeper::Inst().Now();
}
int64_t LevelSyncRules::CoolTimeSkipPrice(int slotId) {
  return int64_t(
      std::ceil(RemainingCoolTime(slotId).TotalSeconds() * GEMS_FOR_A_WHOLE_COOL_TIME / COOL_TIME_SECONDS));
}
int LevelSyncRules::Capacity() {
  return UserData::Inst().USER_LEVEL_SYNC_STATUS->IsUnlockReinforce()
             ? LevelSyncAPI::MaxSlotCountReinforceUnlock()
             : LevelSyncAPI::MaxSlotCountDefault();
}
bool LevelSyncRules::IsReinforceMode() {
  auto& user = UserData::Inst();
  return user.USER_LEVEL_SYNC_STATUS->IsUnlockReinforce() ||
         user.LEVEL_SYNC_REFERENCE_LEVEL >= LEVEL_BEGINNING_CHANGE;
}

UnitFilter::List LevelSyncRules::SlottedUnits() {
  UnitFilter::List units;
  for (auto& slot : UserData::Inst().USER_UNIT_LEVEL_SYNC_LIST)
    if (auto unit = UserData::Inst().GetUserUnitById(slot->user_unit_id)) units.push_back(unit);
  return units;
}
UnitFilter::List LevelSyncRules::Candidates() {
  auto& user = UserData::Inst();
  auto givesTheLevel = [&](const UserUnit& unit) {
    return !user.USER_LEVEL_SYNC_STATUS->IsUnlockReinforce() &&
           std::ranges::count(user.LEVEL_SYNC_BASE_USER_UNIT_ID_LIST, unit.user_unit_id) > 0;
  };
  auto units = user.USER_UNIT_LIST.Records();
  std::erase_if(units, [&](auto& unit) {
    return unit->CampId() == UnitFilter::Camp::PASCUE || unit->IsInLevelSync() || givesTheLevel(*unit);
  });
  return units;
}
bool LevelSyncRules::HasRoom() {
  auto isOpen = [](auto& slot) { return StateOf(slot->slot_id) == SlotState::OPEN; };
  return std::ranges::any_of(UserData::Inst().USER_UNIT_LEVEL_SYNC_LIST, isOpen) && !Candidates().empty();
}
void LevelSyncRules::Sort(UnitFilter::List& units, Order order) {
  auto sortBy = [&](auto key) { order.isAscending ? SortBy(units, key) : SortBy(units, Descending{key}); };
  if (order.sortType == LevelSyncSortType::RANK)
    sortBy(&UserUnit::rank);
  else if (order.sortType == LevelSyncSortType::TOTAL_POWER)
    sortBy([](auto& unit) { return UnitStatusCalcUtil::GetTotalPower(*unit); });
  else
    sortBy(&UserUnit::create_time);
}
std::vector<int> LevelSyncRules::SlotIds(const UnitFilter& filter, int capacity) {
  auto& user = UserData::Inst();
  auto& slots = user.USER_UNIT_LEVEL_SYNC_LIST;
  std::vector<int> ids;
  if (filter.UseFilter()) {
    for (auto& unit : filter.GetUserUnitListAfterFiltering(user.USER_UNIT_LIST.Records()))
      if (auto slot = slots.Find(&UserUnitLevelSync::user_unit_id, unit->user_unit_id))
        ids.push_back(slot->slot_id);
  } else {
    for (auto& slot : slots)
      if (slot->user_unit_id > 0) ids.push_back(slot->slot_id);
  }
  for (auto& slot : slots)
    if (slot->user_unit_id == 0) ids.push_back(slot->slot_id);
  ids.insert(ids.end(), size_t(std::max(capacity - int(slots.size()), 0)), EMPTY_SLOT_ID);
  return ids;
}

void LevelSyncRules::SetupSortDropDown(DropDownUI& dropDown, std::function<void(Order)> onChange) {
  using enum UnitSortConst::SortType;
  dropDown.ConstructByStringList(UnitSortConst::GetSortNameToList({RANK, TOTAL_POWER, GET_DATE}));
  dropDown.SetItemSelected(0);
  dropDown.OnChangedValueBySortIndex = dropDown.OnChangedValueByOrderIndex = [&dropDown, onChange](int) {
    onChange({LevelSyncSortType(dropDown.SelectedSortIndex), dropDown.SelectedOrderIndex != 0});
  };
}

#include "Screens/Unit/LevelUp/UnitLevelUpManager.h"

#include "Screens/LevelSync/LevelSyncAPI.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"

using namespace Engine;
using AppConstData::Item::ItemId;
using AppConstData::Unit::LEVEL_CAP_BY_LEVEL_SYNC;

static const MstUnitExp* RowOf(int level) { return MasterData::Inst().MASTER_UNIT_EXP_LIST.Find(level); }
static bool Covers(const UnitLevelUpManager::NeedItem& owned, const UnitLevelUpManager::NeedItem& need) {
  return owned.gold >= need.gold && owned.exp >= need.exp && owned.essence >= need.essence;
}

void UnitLevelUpManager::Init(int64_t userUnitRefId, int userUnitRefType) {
  _userUnitRefId = userUnitRefId;
  _userUnitRefType = userUnitRefType;
  _currentUserUnit = UserData::Inst().GetUserUnitContainSample(userUnitRefId, userUnitRefType);
  _currentUnitLevel = _tempLevel = _currentUserUnit ? _currentUserUnit->level : 0;
  auto amount = [](ItemId item) { return UserItemManager::GetAmount(item, true); };
  _current = _temp = {amount(ItemId::GOLD), amount(ItemId::UNIT_EXPERIENCE), amount(ItemId::UNIT_ESSENCE)};
  OnInit();
}
void UnitLevelUpManager::Dispose() {
  OnLevelUp.Clear();
  OnInit.Clear();
}

int UnitLevelUpManager::MaxLevel() const {
  using namespace AppConstData::Unit;
  return _currentUserUnit ? MaxLevel_RankDict.GetOrDefault(Rank(_currentUserUnit->rank), 0) : 0;
}
bool UnitLevelUpManager::CanLevelUp(int currentLevel, const NeedItem& owned) const {
  if (!_currentUserUnit || _currentUserUnit->IsInLevelSync() || _currentUserUnit->IsGrowthSyncBase())
    return false;
  if (IsReachMaxLevelInNowRank() || IsReachLevelDifferenceLimitFromRefLevel()) return false;
  auto* row = RowOf(currentLevel);
  return row && Covers(owned, {row->gold, row->exp, row->essence});
}
bool UnitLevelUpManager::LevelUp() {
  if (!CanLevelUp()) return false;
  auto* row = RowOf(_tempLevel);
  _temp = {_temp.gold - row->gold, _temp.exp - row->exp, _temp.essence - row->essence};
  OnLevelUp(++_tempLevel);
  return true;
}
bool UnitLevelUpManager::IsReachLevelDifferenceLimitFromRefLevel() const {
  return _tempLevel >= GetRefLevel() + LEVEL_CAP_BY_LEVEL_SYNC;
}
// Whoever gives the common level is measured by the next one above her: she could never rise otherwise.
int UnitLevelUpManager::GetRefLevel() const {
  auto& user = UserData::Inst();
  const int common = user.LEVEL_SYNC_REFERENCE_LEVEL;
  if (!_currentUserUnit || _currentUserUnit->ref_level != common ||
      user.USER_LEVEL_SYNC_STATUS->unlock_reinforce)
    return common;
  std::vector<int> levels;
  for (auto id : user.LEVEL_SYNC_BASE_USER_UNIT_ID_LIST)
    if (auto unit = id ? user.USER_UNIT_LIST.Find(id) : nullptr) levels.push_back(unit->ref_level);
  std::ranges::sort(levels);
  return levels.size() >= 2 ? levels[1] : common;
}

bool UnitLevelUpManager::IsMaterialMissing(std::vector<int>* missing) const {
  auto* row = RowOf(_tempLevel);
  if (!row) return false;
  bool isMissing = false;
  auto check = [&](int64_t owned, int64_t need, ItemId item) {
    if (owned >= need) return;
    isMissing = true;
    if (missing) missing->push_back(item);
  };
  check(_temp.gold, row->gold, ItemId::GOLD);
  check(_temp.exp, row->exp, ItemId::UNIT_EXPERIENCE);
  check(_temp.essence, row->essence, ItemId::UNIT_ESSENCE);
  return isMissing;
}
const MstUnitExp* UnitLevelUpManager::GetNeedItemToLevelUp() const { return RowOf(_tempLevel); }
int UnitLevelUpManager::GetReachableLevelByUsingCurrentItems() const {
  int level = _tempLevel;
  NeedItem sum;
  for (; level < MaxLevel(); ++level) {
    auto* row = RowOf(level);
    if (!row) break;
    sum = {sum.gold + row->gold, sum.exp + row->exp, sum.essence + row->essence};
    if (!Covers(_temp, sum)) break;
  }
  return std::min(level, GetRefLevel() + LEVEL_CAP_BY_LEVEL_SYNC);
}
UnitLevelUpManager::NeedItem UnitLevelUpManager::GetNeedItemToBulkLevelUp(int fromLevel, int toLevel) {
  NeedItem sum;
  for (int level = fromLevel; level < toLevel; ++level)
    if (auto* row = RowOf(level))
      sum = {sum.gold + row->gold, sum.exp + row->exp, sum.essence + row->essence};
  return sum;
}
bool UnitLevelUpManager::IsEnoughItemToBulkLevelUp(int toLevel) const {
  return Covers(_current, GetNeedItemToBulkLevelUp(_currentUnitLevel, toLevel));
}

bool UnitLevelUpManager::CanReflect() const {
  return _currentUnitLevel != _tempLevel && _userUnitRefType == int(AppConstData::Unit::UnitRefType::SELF);
}
Task<> UnitLevelUpManager::ReflectLevelUpToServer(Ref manager) {
  if (!manager->CanReflect()) co_return;
  auto unit = UserData::Inst().USER_UNIT_LIST.Find(manager->_userUnitRefId);
  if (!unit || unit->IsInLevelSync() || unit->IsGrowthSyncBase()) co_return;
  Finally again([manager] { manager->Init(); });  // dropped: back to what the server knows
  co_await SendLevelUpUnitRequest(manager->_userUnitRefId, manager->_tempLevel);
}
Task<> UnitLevelUpManager::SendLevelUpUnitRequest(int64_t userUnitId, int64_t toLevel) {
  auto reply = co_await Server::Change("UnitReinforce", "levelUpUnit",
                                       {{"user_unit_id", userUnitId}, {"toLevel", toLevel}});
  LevelSyncAPI::UpdateLevelSyncResult(reply);
}

#include "Scripts/Common/UserData/UserItemManager.h"

#include <algorithm>

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItem.h"
#include "Scripts/Common/UserData/UserTable.h"

UserItemManager::UserItemManager() = default;
UserItemManager::~UserItemManager() = default;
UserItemManager::UserItemManager(const UserItemManager&) = default;
UserItemManager& UserItemManager::operator=(const UserItemManager&) = default;

void UserItemManager::UpdateUserItemData(const Engine::Value& items) {
  RecordList<UserItem> records(items);
  for (auto& item : records)
    if (records.Find(item->item_id) != item)
      throw Engine::KeyError("two amounts of item " + std::to_string(item->item_id));
  _items = std::move(records);
}
void UserItemManager::UpdateUserItemLimitedData(const Engine::Value& items) {
  _limited = RecordList<UserItemLimited>(items);
}
void UserItemManager::Clear() {
  _items.Clear();
  _limited.Clear();
}

int64_t UserItemManager::GetAmount(int itemId, bool containLimited) {
  auto item = UserData::Inst().ITEM._items.Find(itemId);
  return (item ? item->amount : 0) + (containLimited ? GetAmountLimited(itemId) : 0);
}
std::vector<std::shared_ptr<UserItemLimited>> UserItemManager::GetItemLimitedIList(int baseItemID) {
  std::vector<std::shared_ptr<UserItemLimited>> batches;
  auto& items = MasterData::Inst().MASTER_ITEM_LIST;
  for (auto& batch : UserData::Inst().ITEM._limited)
    if (auto* item = items.Find(batch->item_id);
        item && item->base_item_id == baseItemID && !batch->IsExpired())
      batches.push_back(batch);
  std::ranges::stable_sort(batches, {}, [](auto& batch) { return batch->limit_date.ticks; });
  return batches;
}
int64_t UserItemManager::GetAmountLimited(int baseItemID) {
  int64_t sum = 0;
  for (auto& batch : GetItemLimitedIList(baseItemID)) sum += batch->amount;
  return sum;
}
int64_t UserItemManager::GetMaximumAcquirableAmount(int itemId) {
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemId);
  return item ? std::max<int64_t>(0, item->limit_amount - GetAmount(itemId, true)) : 0;
}
UserItemManager::ItemAmounts UserItemManager::GetHasItemEnumerator() {
  ItemAmounts amounts;
  for (auto& item : UserData::Inst().ITEM._items)
    amounts.emplace_back(item->item_id, GetAmount(item->item_id, true));
  return amounts;
}
UserItemManager::ItemAmounts UserItemManager::GetHasItemLimitedEnumerator() {
  ItemAmounts amounts;
  for (auto& batch : UserData::Inst().ITEM._limited)
    amounts.emplace_back(batch->item_id, GetAmountLimited(batch->item_id));
  return amounts;
}

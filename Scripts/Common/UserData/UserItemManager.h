// How many of each item the player has. Time-limited batches count as the item they stand for until they
// expire.
#pragma once
#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/Table.h"

struct UserItem;
struct UserItemLimited;

class UserItemManager {
 public:
  UserItemManager();
  ~UserItemManager();
  UserItemManager(const UserItemManager&);
  UserItemManager& operator=(const UserItemManager&);

  void UpdateUserItemData(const Engine::Value& items);
  void UpdateUserItemLimitedData(const Engine::Value& items);
  void Clear();

  // Of the player, at this moment of the server's time.
  static int64_t GetAmount(int itemId, bool containLimited);
  static int64_t GetAmountLimited(int baseItemID);
  static std::vector<std::shared_ptr<UserItemLimited>> GetItemLimitedIList(int baseItemID);  // soonest first
  static int64_t GetMaximumAcquirableAmount(int itemId);
  static int64_t GetTotalGemAmount() { return GetAmount(AppConstData::Item::ItemId::FREE_GEM, true); }
  using ItemAmounts = std::vector<std::pair<int, int64_t>>;
  static ItemAmounts GetHasItemEnumerator();
  static ItemAmounts GetHasItemLimitedEnumerator();

 private:
  RecordList<UserItem> _items;
  RecordList<UserItemLimited> _limited;
};

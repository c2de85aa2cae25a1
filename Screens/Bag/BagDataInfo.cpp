#include "Screens/Bag/BagDataInfo.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/Unit/UtilRankUp.h"
#include "Scripts/Common/UserData/UserArtifact.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"

using namespace Engine;
using List = std::vector<BagDataInfo>;
using Type = BagDataInfo::BagDataType;

static const MstItem* FindListed(int itemId, bool isCrystal) {
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemId);
  return item && item->priority != 0 && UtilRankUp::IsUnitRankUpItem(itemId) == isCrystal ? item : nullptr;
}

// All time-limited stock of one kind is one entry.
static void AddLimitedItems(List& list) {
  Map<int, bool> kinds;
  for (auto [itemId, batch] : UserItemManager::GetHasItemLimitedEnumerator()) {
    auto* item = FindListed(itemId, false);
    const int64_t amount = item ? UserItemManager::GetAmountLimited(item->base_item_id) : 0;
    if (amount > 0 && kinds.TryAdd(item->base_item_id, true))
      list.push_back({Type::ITEM, itemId, amount, item});
  }
}

static List Items(bool isCrystal) {
  List list;
  for (auto [itemId, amount] : UserItemManager::GetHasItemEnumerator())
    if (auto* item = FindListed(itemId, isCrystal); item && amount > 0)
      list.push_back({isCrystal ? Type::RANK_UP_ITEM : Type::ITEM, itemId, amount, item});
  if (!isCrystal) AddLimitedItems(list);
  return SortedBy(std::move(list), [](auto& entry) { return entry.Mst->priority; });
}

static List Charms() {
  List list;
  for (auto& charm : UserData::Inst().USER_ARTIFACT_LIST)
    list.push_back({Type::ARTIFACT, charm->artifact_id});
  return SortedBy(std::move(list), &BagDataInfo::Id);
}

static List Accessories() {
  auto spare = UserData::Inst().USER_UNIT_EQUIPMENT_LIST.Records();
  std::erase_if(spare, [](auto& accessory) { return accessory->equip_user_unit_id > 0; });
  SortBy(spare, Descending{&UserUnitEquipment::Rank},
         [](auto& accessory) { return accessory->equipment_id + accessory->level + accessory->camp; });
  List list;
  for (auto& [key, alike] : GroupBy(spare, [](auto& accessory) {
         return std::tuple(accessory->equipment_id, accessory->level, accessory->camp);
       }))
    list.push_back({Type::EQUIP, alike[0]->equipment_id, std::ssize(alike), nullptr, alike[0]});
  return list;
}

List BagDataInfo::ListOf(Tab tab) {
  List list;
  auto add = [&list](List more) { std::ranges::move(more, std::back_inserter(list)); };
  if (tab == Tab::ALL || tab == Tab::ITEM) add(Items(false));
  if (tab == Tab::ALL || tab == Tab::RANK_UP_ITEM) add(Items(true));
  if (tab == Tab::ALL || tab == Tab::EQUIPMENT) {
    add(Charms());
    add(Accessories());
  }
  return list;
}

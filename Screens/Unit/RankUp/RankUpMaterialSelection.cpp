#include "Screens/Unit/RankUp/RankUpMaterialSelection.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/UserData/UserItemManager.h"

RankUpMaterialSelection::RankUpMaterialSelection(Target target, const std::vector<int>& offeredItemIds)
    : _target(target) {
  using Row = MstUnitRankUpMaterial;
  for (auto& row : MasterData::Inst().MASTER_UNIT_RANK_UP_MATERIAL_LIST.All(&Row::camp_id, target.campId,
                                                                            &Row::base_rank, target.rank))
    _slots.push_back(row);
  for (int itemId : offeredItemIds) {
    const int64_t amount = UserItemManager::GetAmount(itemId, true) - (itemId == target.itemId);
    if (amount > 0 && Fits(itemId)) _candidates.emplace_back(itemId, amount);
  }
}
bool RankUpMaterialSelection::Fits(int itemId) const {
  if (_slots.empty() || UtilRankUp::ItemUnitRank(itemId) != _slots.front().material_rank) return false;
  return _slots.front().is_same ? UtilRankUp::ItemUnitId(itemId) == _target.unitId
                                : UtilRankUp::ItemCamp(itemId) == _target.campId;
}
int RankUpMaterialSelection::NeededItemId() const {
  if (_slots.empty() || !_slots.front().is_same) return 0;
  return UtilRankUp::GetRankUpItemId(_target.unitId, _slots.front().material_rank);
}
int64_t RankUpMaterialSelection::CountOf(int itemId) const { return std::ranges::count(_chosen, itemId); }

void RankUpMaterialSelection::Add(int itemId) {
  auto candidate = std::ranges::find(_candidates, itemId, &UtilRankUp::Crystals::value_type::first);
  if (!IsFilled() && candidate != _candidates.end() && CountOf(itemId) < candidate->second)
    _chosen.push_back(itemId);
}
void RankUpMaterialSelection::Remove(int itemId) {
  if (auto first = std::ranges::find(_chosen, itemId); first != _chosen.end()) _chosen.erase(first);
}

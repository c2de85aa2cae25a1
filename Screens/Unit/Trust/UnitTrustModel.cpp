#include "Screens/Unit/Trust/UnitTrustModel.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using AppConstData::Unit::Camp;

void UnitTrustModel::InitData() {
  _unitTrustDataListOriginal.clear();
  for (auto& unit : MasterData::Inst().MASTER_UNIT_LIST)
    if (unit.IsReleaseAndNotEnemy()) _unitTrustDataListOriginal.push_back(&unit);
}
const UnitTrustModel::Units& UnitTrustModel::GetFilterAndSortList(Camp camp) {
  auto& units = _unitTrustDataListSorted = _unitTrustDataListOriginal;
  if (camp != Camp::ALL) std::erase_if(units, [camp](auto* unit) { return Camp(unit->camp_id) != camp; });
  std::ranges::stable_sort(units, {}, [](auto* unit) { return std::pair(unit->camp_id, unit->unit_id); });
  _charaIdList.clear();
  for (auto* unit : units)
    if (!std::ranges::count(_charaIdList, unit->character_id)) _charaIdList.push_back(unit->character_id);
  return units;
}

#include "Screens/LevelSync/LevelSyncLowLevelUnitView.h"

#include "Screens/LevelSync/LevelSyncUnitCard.h"
#include "Screens/Unit/Detail/OpenUnitReinforceSceneEvent.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(LevelSyncLowLevelUnitView)
FIELDS_IN(LevelSyncLowLevelUnitView, Component, _unitCardList, _unitLevelSyncTextColor)

void LevelSyncLowLevelUnitView::SetView(const LevelSyncAPI::BaseIds& userUnitIdArray) {
  std::vector<std::shared_ptr<UserUnit>> units;
  for (auto id : userUnitIdArray) {
    auto unit = UserData::Inst().GetUserUnitById(id);
    if (!unit) continue;
    if (std::ranges::count(units, unit->unit_id, &UserUnit::unit_id) > 0) return;
    units.push_back(unit);
  }
  SortBy(units, &UserUnit::level);
  for (size_t i = 0; i < _unitCardList.size(); ++i) {
    auto& card = *_unitCardList[i];
    card.object()->SetActive(i < units.size());
    if (i >= units.size()) continue;
    card.SetUI(*units[i]);
    card.SetOnClickAction([unit = units[i]] { ChangeSceneUnitDetail(*unit); });
  }
  _unitLevelSyncTextColor.Apply(_unitCardList.front()->TextLevel());
}
void LevelSyncLowLevelUnitView::ChangeSceneUnitDetail(const UserUnit& userUnit) {
  OpenUnitReinforceSceneEvent::Open({}, userUnit.UserUnitRefId(), userUnit.UserUnitRefType).Forget();
}

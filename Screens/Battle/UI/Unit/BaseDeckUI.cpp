/*
 * Builds a row of unit panels by cloning one template into the slot that each unit's SlotId names.
 * Init fills the slots, hides the empty ones and then reorders them by stage position. The panels
 * are kept by SlotId, through which later calls reach them.
 */
#include "Screens/Battle/UI/Unit/BaseDeckUI.h"

#include "Screens/Battle/UI/Unit/BattleUnitUI.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;

FIELDS_IN(BaseDeckUI, Component, _orgSingerUnitUI, _objSlots)

void BaseDeckUI::Init(Ptr<BattleUIManager> battleUi, const std::vector<BattleUnit*>& unitList) {
  for (auto* unit : unitList) AddUnitUI(battleUi, *unit);
  for (auto& slot : _objSlots) slot->SetActive(slot->childCount() > 0);  // a small team stands in the middle
  // The row reads from left to right as the team stands on the stage.
  auto fromLeft = unitList;
  std::ranges::stable_sort(fromLeft, {}, [](auto* unit) { return unit->Position.FirstLayout.x; });
  // Each slot goes to the end in turn, so units at x 3, -1 and 1 end up in the order -1, 1, 3. The
  // slot is moved, not the panel, which is its child.
  for (auto* unit : fromLeft)
    if (auto panel = Find(*unit)) panel->object()->parent()->SetAsLastSibling();
}

Ptr<BattleUnitUI> BaseDeckUI::AddUnitUI(Ptr<BattleUIManager> battleUi, const BattleUnit& unit) {
  using enum UnitConst::UnitCategory;
  const int index = unit.Status.SlotId - 1;
  const auto category = unit.Status.UnitCategory;
  // SlotId counts from 1, so 0 becomes -1 and gets no panel.
  if (index < 0 || index >= int(_objSlots.size())) return {};
  if (category != IDOL && category != FAN && category != FAN_BOSS) return {};
  auto slot = _objSlots[size_t(index)];
  slot->SetActive(true);
  auto panel = _orgSingerUnitUI->object()->Clone(slot)->Get<BattleUnitUI>();
  panel->object()->name = object()->name + std::to_string(unit.Status.SlotId);
  panel->object()->SetActive(true);
  panel->Init(battleUi, unit);
  return _slotUnitUIDic[unit.Status.SlotId] = panel;
}

void BaseDeckUI::LoadForForeground(bool isRestore) {
  for (auto& [slot, panel] : _slotUnitUIDic) panel->LoadForForeground(isRestore);
}
Ptr<BattleUnitUI> BaseDeckUI::Find(const BattleUnit& unit) const {
  auto entry = _slotUnitUIDic.find(unit.Status.SlotId);
  // Another unit can carry the same SlotId, so the panel counts only if it shows this very object.
  return entry != _slotUnitUIDic.end() && &entry->second->Unit() == &unit ? entry->second : nullptr;
}

/*
 * Works out how the costume slot of an idol looks, and whether it deserves a badge, and hands both
 * to the view. Construct has to come before EntryNewUnit. A tap opens the detail window with the
 * owner's callback; the slot itself is filled again only by another EntryNewUnit.
 */
#include "Screens/Unit/Equipment/UnitReinforceExclusiveEquipmentEntryProcess.h"

#include "Screens/ExclusiveEquipment/ExclusiveEquipmentDetailWindow.h"
#include "Screens/Unit/Equipment/UnitExclusiveEquipmentView.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstExclusiveEquipment.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

// A costume needs LEGEND or above by ReferenceRank.
static bool IsLocked(const UserUnit& unit) {
  return unit.ReferenceRank() < int(AppConstData::Unit::Rank::LEGEND);
}

void UnitReinforceExclusiveEquipmentEntryProcess::Construct(Ptr<UnitExclusiveEquipmentView> view,
                                                            Action<> onExEquipmentUpdated,
                                                            GearAccess access) {
  _exEquipmentView = view;
  _onExEquipmentUpdated = std::move(onExEquipmentUpdated);
  _access = access;
}
void UnitReinforceExclusiveEquipmentEntryProcess::EntryNewUnit(std::shared_ptr<UserUnit> unit) {
  const bool canEdit = _access == GearAccess::EDIT;
  UnitExclusiveEquipmentView::ViewData data{.IsLocked = IsLocked(*unit)};
  // Without a costume the id stays 0 and there is no badge, but the lock still follows the rank.
  if (auto* costume = UnitExclusiveEquipmentView::CostumeOf(unit->unit_id)) {
    const bool isWorn = unit->is_exclusive_equip == 1;
    data.ExclusiveEquipmentId = isWorn ? costume->exclusive_equipment_id : 0;
    data.Level = unit->exclusive_equ_level;
    data.ShowLevel = isWorn;
    // The badge means there is something to do: put the costume on, or reinforce the worn one.
    data.ShowBadge =
        canEdit && !unit->IsSample() && !data.IsLocked && (!isWorn || CanReinforceExEquipment(*unit));
  }
  // Holds the shared pointer, so the idol stays alive for a later tap.
  _exEquipmentView->Show(data, [unit, canEdit, onUpdated = _onExEquipmentUpdated] {
    ExclusiveEquipmentDetailWindow::Create(unit, onUpdated, canEdit);
  });
  OnNoticeBadgeEnableChanged(data.ShowBadge);
}
bool UnitReinforceExclusiveEquipmentEntryProcess::CanReinforceExEquipment(const UserUnit& unit) {
  using Material = MstExclusiveEquipmentReinforceMaterial;
  auto& materials = MasterData::Inst().MASTER_EXCLUSIVE_EQUIPMENT_REINFORCE_MATERIAL_LIST;
  const int camp = int(unit.CampId());
  // The row of the present level names the item and amount that the next step costs.
  auto* step = materials.Find(&Material::camp_id, camp, &Material::level, unit.exclusive_equ_level);
  if (IsLocked(unit) || !step) return false;
  int highest = 0;
  for (auto& row : materials.All(&Material::camp_id, camp)) highest = std::max(highest, row.level);
  // The highest row ends the climb: with levels 1 to 3 in the table, level 2 can go on if the
  // material suffices, while level 3 cannot although it has a row.
  return unit.exclusive_equ_level < highest &&
         UserItemManager::GetAmount(step->item_id, true) >= step->amount;
}

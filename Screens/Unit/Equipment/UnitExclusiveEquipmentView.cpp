/*
 * Fills the costume slot from a ViewData, which the caller prepares or which ShowForViewing builds
 * from master data. ShowAtBest goes through ShowForViewing, and that through Show, so the three
 * draw alike.
 */
#include "Screens/Unit/Equipment/UnitExclusiveEquipmentView.h"

#include "Screens/ExclusiveEquipment/ExclusiveEquipmentDetailWindow.h"
#include "Screens/ExclusiveEquipment/ExclusiveEquipmentIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstExclusiveEquipment.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Const/EquipmentConst.h"

using namespace Engine;

COMPONENT(UnitExclusiveEquipmentView)
FIELDS_IN(UnitExclusiveEquipmentView, Component, _icon, _lockView)

const MstExclusiveEquipment* UnitExclusiveEquipmentView::CostumeOf(int unitId) {
  // Null for an idol who has no costume; callers have to check.
  return MasterData::Inst().MASTER_EXCLUSIVE_EQUIPMENT_LIST.Find(&MstExclusiveEquipment::unit_id, unitId);
}
void UnitExclusiveEquipmentView::Show(const ViewData& data, std::function<void()> onIconClicked) {
  _icon->SetOnClickAction(std::move(onIconClicked));
  _lockView->SetActive(data.IsLocked);
  _icon->Set(data.ExclusiveEquipmentId, data.Level, !data.IsLocked, data.ShowLevel);
  if (data.IsLocked) _icon->HideFrameAndPlate();
  _icon->SetBadgeActive(data.ShowBadge);
}
void UnitExclusiveEquipmentView::ShowForViewing(const MstUnit& unit, bool isWorn, int level) {
  ViewData data;
  // Without a costume, or with one not worn, data keeps id 0 and the slot is drawn empty.
  if (auto* costume = CostumeOf(unit.unit_id); costume && isWorn)
    data = {.ExclusiveEquipmentId = costume->exclusive_equipment_id, .Level = level, .ShowLevel = true};
  // Copies the grade and the ids, as the tap may come after the reference to unit has ended.
  Show(data, [grade = unit.grade, id = unit.unit_id, level] {
    ExclusiveEquipmentDetailWindow::Create(grade, id, level);
  });
}
void UnitExclusiveEquipmentView::ShowAtBest(const MstUnit& unit) {
  object()->SetActive(CostumeOf(unit.unit_id) != nullptr);
  // Also runs when the slot has just been hidden; the missing costume then gives an empty slot.
  ShowForViewing(unit, true, EquipmentConst::EXCLUSIVE_EQUIPMENT_LEVEL_MAX);
}

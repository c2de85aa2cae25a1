/*
 * Shows a fixed number of unit slots and decides for each cell whether it is open or locked. Init
 * hands the list its template and handler, and has to run before UpdateView sets the count;
 * OnShowItem then fills a cell by its index.
 */
#include "Screens/Legion/LegionMainMenu/LegionMainMenuUnitSlotView.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionUnitListIcon.h"
#include "Screens/Legion/LegionUnitSlotWindow.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

FIELDS_IN(LegionMainMenuUnitSlotView, Component, _textStaminaRecoverySpeed, _cachedVerticalList,
          _cellTemplate)

void LegionMainMenuUnitSlotView::Init() {
  _textStaminaRecoverySpeed->text = std::to_string(LegionAPI::Inst()->StaminaRecoverySpeed);
  _cachedVerticalList->Init(_cellTemplate);
  _cachedVerticalList->OnShowItem.Add(this, &LegionMainMenuUnitSlotView::OnShowItem);
}
void LegionMainMenuUnitSlotView::UpdateView() {
  _cachedVerticalList->SetItemCount(ConstLegion::MAX_UNIT_SLOT_COUNT);
}

void LegionMainMenuUnitSlotView::OnShowItem(Ptr<Element> cell, int index) {
  if (!LegionAPI::HasInstance()) return;
  auto store = LegionAPI::Inst();
  auto icon = cell->object()->GetInChildren<LegionUnitListIcon>();
  // Slot ids start at 1 and list indices at 0, so index 0 shows slot 1.
  const int slotId = index + 1;
  cell->object()->name = Format("IdolSlot{0}", slotId);
  const auto slot = std::ranges::find(store->UserLegionSlotList, slotId, &UserLegionUnitSlot::slot_id);
  // A slot id missing from the user's list means a locked slot.
  if (slot == store->UserLegionSlotList.end())
    return icon->SetLockSlot({this, LegionUnitSlotWindow::ExplainLock});
  // UpdateView runs again after the slot window, so that changes made there can show.
  icon->SetUnitSlot(*slot, store->GetUnitLevel(), {this, [this] {
                                                     ShowWindow<LegionUnitSlotWindow>().Then(
                                                         this, &LegionMainMenuUnitSlotView::UpdateView);
                                                   }});
}

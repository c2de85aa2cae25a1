/*
 * Shows every idol slot of the tour and lets the player fill or empty it. Prepare fetches the
 * slots before the list is built, and OnShowItem picks the look and the tap action of each one
 * from the store. Filling and emptying both end in UpdateSlot, which sends the change and then
 * sets the list again.
 */
#include "Screens/Legion/LegionUnitSlotWindow.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionSlotSetWindow.h"
#include "Screens/Legion/LegionUnitListIcon.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(LegionUnitSlotWindow)
FIELDS_IN(LegionUnitSlotWindow, VantorWindow, _cachedList, _slotContentTemplate, _recoverSpeedText)

void LegionUnitSlotWindow::ExplainLock() {
  const auto store = LegionAPI::Inst();
  auto* current = store->GetCurrentClass();
  // Takes the first class in list order with more slots than the present one. With 3 slots now and
  // classes of 2, 3, 3 and 5, the last is named. If none has more, or the present class is
  // unknown, nothing is shown.
  for (auto& next : store->MstLegionClassList)
    if (current && next.slot_num > current->slot_num)
      return void(Tell(next.name + "ランクに昇格すると解放できます"));
}

Task<> LegionUnitSlotWindow::Prepare(Token token) {
  // Must finish before the list gets its items, because they read the slots and the energy speed
  // from the store.
  co_await LegionAPI::Inst()->GetSlotStatusAsync().With(token);
  _recoverSpeedText->text = std::to_string(LegionAPI::Inst()->StaminaRecoverySpeed);
  _cachedList->Init(_slotContentTemplate);
  _cachedList->OnShowItem.Add(this, [this](Ptr<Element> item, int index) {
    OnShowItem(*item->Get<LegionUnitListIcon>(), index + 1);
  });
  // Counts all slots there can be, not just the open ones, so that locked slots appear too.
  _cachedList->SetItemCount(ConstLegion::MAX_UNIT_SLOT_COUNT);
}
void LegionUnitSlotWindow::OnShowItem(LegionUnitListIcon& icon, int slotId) {
  const auto store = LegionAPI::Inst();
  const auto slot = std::ranges::find(store->UserLegionSlotList, slotId, &UserLegionUnitSlot::slot_id);
  icon.object()->name = Format("Slot{0}", slotId);
  // The store holds records only for open slots; a slot id without a record is drawn as locked.
  if (slot == store->UserLegionSlotList.end())
    icon.SetLockSlot({this, ExplainLock});
  else if (slot->user_unit_id == ConstLegion::EMPTY_USER_UNIT_ID)
    icon.SetEmptySlot(&*slot, {this, [this, empty = *slot] { return OnSetUnitSlot(empty); }});
  else
    icon.SetUnitSlot(*slot, store->GetUnitLevel(),
                     {this, [this, slotId] { return OnUnsetUnitSlot(slotId); }});
}

// The slot is taken by value, so it stays valid while the choice is awaited, even if the store's
// list changes.
Task<> LegionUnitSlotWindow::OnSetUnitSlot(UserLegionUnitSlot slot) {
  auto candidates = UserData::Inst().USER_UNIT_LIST.Records();
  // Works on a copy of the player's idols: those the tour doesn't accept and those already in a
  // slot drop out.
  std::erase_if(candidates, [](auto& idol) {
    return !LegionAPI::IsLegionUsableUnit(*idol) ||
           LegionAPI::Inst()->UserLegionSlotDictByUserUnitId.Contains(idol->user_unit_id);
  });
  // Without a choice nothing is sent and the slot stays empty.
  if (const auto chosen =
          co_await LegionSlotSetWindow::Ask(slot.stamina, std::move(candidates)).With(token()))
    co_await UpdateSlot(slot.slot_id, *chosen);
}
Task<> LegionUnitSlotWindow::OnUnsetUnitSlot(int slotId) {
  if (co_await AskYesNo(
          {.Title = "確認", .Message = "ツアー参加アイドルから外します\nスロットのエネルギーは0になります"})
          .With(token()))
    co_await UpdateSlot(slotId, ConstLegion::EMPTY_USER_UNIT_ID);
}
// Emptying is the same call with EMPTY_USER_UNIT_ID as the idol.
Task<> LegionUnitSlotWindow::UpdateSlot(int slotId, int64_t userUnitId) {
  co_await LegionAPI::Inst()->UpdateSlot(slotId, userUnitId).With(token());
  // The count is unchanged; it is set again after the reply so that the items follow the new state
  // of the slots.
  _cachedList->SetItemCount(ConstLegion::MAX_UNIT_SLOT_COUNT);
}

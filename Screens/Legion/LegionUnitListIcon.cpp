/*
 * Shows one idol slot of the tour in one of three states: filled, empty or locked. The empty and
 * locked states share ShowBlank, and a filled slot whose idol can't be found falls back to the
 * empty one. Every state sets the plus sign, the lock, the tap action and the energy, so an icon
 * can pass from one state to another.
 */
#include "Screens/Legion/LegionUnitListIcon.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UserData/LegionEnemy.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Const/ConstLegion.h"

using namespace Engine;

COMPONENT(LegionUnitListIcon)
FIELDS_IN(LegionUnitListIcon, Component, _unitIcon, _txtStaminaAmount, _textRefusal)
REGISTER TemplateAddress(LegionUnitListIcon::Address, "LegionUnitListIcon");

Ptr<Button> LegionUnitListIcon::Btn() const { return _unitIcon->Btn(); }

void LegionUnitListIcon::SetUnitSlot(const UserLegionUnitSlot& slot, int unitLevel, Action<> onClick) {
  const auto idol = UserData::Inst().GetUserUnitById(slot.user_unit_id);
  // The slot's own energy is still shown here, though its idol is not among the player's.
  if (!idol) return SetEmptySlot(&slot, std::move(onClick));
  _unitIcon->Set(idol->unit_id, idol->ReferenceRank(), unitLevel);
  _unitIcon->SetPlusIndicator(false);
  _unitIcon->SetLockIndicatorActive(false);
  _unitIcon->RegisterOnClickAction(std::move(onClick));
  SetStamina(&slot);
}
void LegionUnitListIcon::SetEmptySlot(const UserLegionUnitSlot* slot, Action<> onClick) {
  // Without a slot record the default energy is shown, whereas SetStamina shows 0 for null.
  ShowBlank(false, slot ? slot->stamina : ConstLegion::DEFAULT_STAMINA, std::move(onClick));
}
void LegionUnitListIcon::SetLockSlot(Action<> onClick) {
  ShowBlank(true, ConstLegion::DEFAULT_STAMINA, std::move(onClick));
}
void LegionUnitListIcon::ShowBlank(bool isLocked, int stamina, Action<> onClick) {
  _unitIcon->SetBlank();
  // Plus and lock exclude each other: a blank slot is either open to be filled or locked.
  _unitIcon->SetPlusIndicator(!isLocked);
  _unitIcon->SetLockIndicatorActive(isLocked);
  _unitIcon->RegisterOnClickAction(std::move(onClick));
  _txtStaminaAmount->text = std::to_string(stamina);
}
void LegionUnitListIcon::SetStamina(const UserLegionUnitSlot* slot) {
  _txtStaminaAmount->text = std::to_string(slot ? slot->stamina : 0);
}
void LegionUnitListIcon::SetGrayOut(bool isGray) {
  // Uses the same lock indicator as a locked slot, so passing false also takes the lock off.
  _unitIcon->SetLockIndicatorActive(isGray);
  _unitIcon->SetBgGrayOut(isGray);
}
void LegionUnitListIcon::SetRefusal(std::string reason) { _textRefusal->text = std::move(reason); }

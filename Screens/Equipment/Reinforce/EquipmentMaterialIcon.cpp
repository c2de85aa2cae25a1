/*
 * Shows one material with its chosen and owned amounts, either editable or as a mere picture. Set
 * binds the icon to a group of the manager, which holds the amounts; the buttons change them
 * there, and UpdateView reads them back. The SetOnly methods get their numbers directly and turn
 * the add button off.
 */
#include "Screens/Equipment/Reinforce/EquipmentMaterialIcon.h"

#include "Screens/Equipment/Reinforce/EquipmentReinforceMaterial.h"
#include "Screens/Equipment/Reinforce/EquipmentReinforceMaterialManager.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(EquipmentMaterialIcon)
FIELDS_IN(EquipmentMaterialIcon, Component, _giftIcon, _selected, _buttonAdd, _buttonRemove, _textUseCount,
          _textPossessCount)

static GiftData GiftOf(const EquipmentReinforceMaterial& material) {
  using enum GiftData::GiftType;
  return {material.IsEquipment() ? EQUIP : ITEM, material.itemId, 0, material.campBonus, material.level};
}

void EquipmentMaterialIcon::Set(std::shared_ptr<EquipmentReinforceMaterialManager> manager, int groupId,
                                bool addWithLimit) {
  auto* material = manager->Find(groupId);
  // An unknown group leaves the icon as it was.
  if (!material) return;
  _manager = std::move(manager);
  _groupId = groupId;
  ShowIcon(GiftOf(*material), true);
  _buttonAdd->OnlyOnClick(this, [this, addWithLimit] {
    // The sound plays only if the manager accepted one more.
    if (addWithLimit ? _manager->AddMaterialToUseListWithLimit(_groupId)
                     : _manager->AddMaterialToUseList(_groupId))
      SoundManager::Inst()->PlayCommonSE("se_sys_button_go_light");
  });
  _buttonRemove->OnlyOnClick(this, [this] { _manager->RemoveMaterialFromUseList(_groupId); });
  UpdateView();
}

void EquipmentMaterialIcon::SetOnlyIcon(const EquipmentReinforceMaterial& material) {
  ShowIcon(GiftOf(material), false);
  ShowAmounts(material.UseAmount(), material.PossessAmount());
}

void EquipmentMaterialIcon::SetOnlyExperienceItem(int itemId, int64_t useAmount, int64_t possessAmount) {
  ShowIcon({GiftData::GiftType::ITEM, itemId, 0}, false);
  ShowAmounts(useAmount, possessAmount);
}

void EquipmentMaterialIcon::UpdateView() {
  // Does nothing until Set has bound a manager, or when the group is not found.
  if (auto* material = _manager ? _manager->Find(_groupId) : nullptr)
    ShowAmounts(material->UseAmount(), material->PossessAmount());
}

void EquipmentMaterialIcon::ShowIcon(const GiftData& gift, bool isEditable) {
  _giftIcon->Init(gift, IconSize::ROW);
  _giftIcon->SetButtonEnabled(false);
  _buttonAdd->SetEnabled(isEditable);
}

void EquipmentMaterialIcon::ShowAmounts(int64_t useAmount, int64_t possessAmount) {
  _selected->SetActive(useAmount > 0);
  // With 3 of 12 chosen the labels read "3/" and "12"; with none chosen only "12" is left.
  _textUseCount->text = useAmount > 0 ? Format("{0}/", useAmount) : "";
  _textPossessCount->text = std::to_string(possessAmount);
  // Reads the state of the add button, so ShowIcon must run before ShowAmounts; a read-only icon
  // thus hides its minus even with a chosen amount.
  _buttonRemove->object()->SetActive(useAmount > 0 && _buttonAdd->enabled());
}

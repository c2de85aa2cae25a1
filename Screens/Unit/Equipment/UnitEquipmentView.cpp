/*
 * Spreads a list of accessories over the slot icons and plays the effect of a slot. Positions
 * given to callers start at 1, while the icons are indexed from 0.
 */
#include "Screens/Unit/Equipment/UnitEquipmentView.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"

using namespace Engine;

COMPONENT(UnitEquipmentView)
FIELDS_IN(UnitEquipmentView, Component, _equipmentIcons)

void UnitEquipmentView::ApplyEquipments(const std::vector<EquipmentInfo>& infos,
                                        OnIconClicked onIconClicked) {
  // Icons past the end of the list are filled from None, so gear of an earlier idol does not stay.
  for (size_t i = 0; i < _equipmentIcons.size(); ++i)
    ApplyEquipment(*_equipmentIcons[i], i < infos.size() ? infos[i] : EquipmentInfo::None, int(i) + 1,
                   onIconClicked);
}
void UnitEquipmentView::ApplyEquipment(EquipmentIcon& icon, const EquipmentInfo& info, int positionIndex,
                                       OnIconClicked onIconClicked) {
  const bool isWorn = MasterData::Inst().MASTER_EQUIPMENT_LIST.Contains(info.Id);
  if (isWorn)
    icon.Set(info.Id, 0, info.Level, info.Tier, info.Camp);
  else
    icon.SetAsAcceptingEquiping();
  icon.SetPartActive(!isWorn);
  icon.SetBadgeActive(info.IsShowBadge);
  // Copies info and the callback, as the references may be gone by the time of the tap.
  icon.SetOnClickEvent([=] { onIconClicked(positionIndex, info); });
  icon.object()->SetActive(true);
}
void UnitEquipmentView::PlayEquipEffect(int positionIndex) {
  // Position 0 wraps to a huge index, and at() throws.
  auto icon = _equipmentIcons.at(size_t(positionIndex - 1));
  icon->EquipEffect.PlayEffect(icon->token());
}

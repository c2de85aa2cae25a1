/*
 * Turns an amount of experience into items and shows one pooled icon for each kind, or the empty
 * notice when the amount yields none.
 */
#include "Screens/Equipment/Reinforce/EquipmentDisassemblePreviewView.h"

#include "Screens/Equipment/Reinforce/EquipmentReinforceMaterialManager.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(EquipmentDisassemblePreviewView)
FIELDS_IN(EquipmentDisassemblePreviewView, Component, _iconTemplate, _nothing)

void EquipmentDisassemblePreviewView::Show(int64_t getExp) {
  const std::vector<GiftData> items = EquipmentReinforceMaterialManager::GetMaterialFromExp(getExp);
  // Experience below the worth of the smallest item gives an empty list, as 0 does.
  _nothing->SetActive(items.empty());
  _icons.HideAll();
  for (auto& item : items) {
    auto icon = _icons.Next(_iconTemplate);
    icon->Init(item, 1);
    icon->GetItemIcon()->SetTextAmount(VantorTextFormat::ToRoundedItemAmountText(item.Amount));  // a "1", too
  }
}

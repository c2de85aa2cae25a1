/*
 * Shows a reward's icon with the number of battles it needs, and its state on that icon. Init has
 * to come first, because it creates the icon that the other methods use.
 */
#include "Screens/Pvp/Normal/PvpBattleRewardItem.h"

#include "Screens/Pvp/Shared/PvpRows.h"
#include "Scripts/Common/Icon/ItemIcon.h"

using namespace Engine;

FIELDS_IN(PvpBattleRewardItem, Component, _iconRoot, _txtCount, _iconScale)

void PvpBattleRewardItem::Init(int itemId, int64_t amount, int battleCount) {
  _itemIcon = PvpRows::ShowItem(_iconRoot, itemId, amount, _iconScale);
  _txtCount->text = std::to_string(battleCount);
}
void PvpBattleRewardItem::UpdateView(bool canReceived, bool isReceived) {
  _itemIcon->SetBadge(canReceived);
  _itemIcon->SetGrayoutView(isReceived);
  // Only a received reward gets the description event here.
  if (isReceived) _itemIcon->SetDescriptionEvent();
}
void PvpBattleRewardItem::SetReceiveEvent(Action<> receiveEvent) { _itemIcon->SetOnClickEvent(receiveEvent); }

/*
 * Shows one reward's icon and reports taps; the owner decides through SetSelect which item is
 * marked.
 */
#include "Screens/GiftPack/Reward/GiftPackRewardSelectItem.h"

#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"

using namespace Engine;

COMPONENT(GiftPackRewardSelectItem)
FIELDS_IN(GiftPackRewardSelectItem, Component, giftIcon, buttonCheck, objCheck)

void GiftPackRewardSelectItem::Init(const GiftData& giftData, Action<> onClickSelect) {
  giftIcon->Init(giftData, 1);
  buttonCheck->OnlyOnClick(this, onClickSelect);
}

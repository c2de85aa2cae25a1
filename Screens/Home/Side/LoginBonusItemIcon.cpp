/*
 * Brings a day's card to its starting state, with marks and text off, and creates its item icon
 * under `_itemIconRoot`.
 */
#include "Screens/Home/Side/LoginBonusItemIcon.h"

#include "Scripts/Common/Icon/ItemIcon.h"

using namespace Engine;

COMPONENT(LoginBonusItemIcon)
FIELDS_IN(LoginBonusItemIcon, Component, _itemIconRoot, _imgSelect, _imgBadge, _receivedText, _textDay)

void LoginBonusItemIcon::Init() {
  SetSelect(false);
  SetBadgeActive(false);
  SetTextActive(false);
  ItemIcon = ::ItemIcon::Create(_itemIconRoot, IconSize::GOODS);
}

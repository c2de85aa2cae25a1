#include "Screens/GiftPack/Vip/VipDetailItem.h"

using namespace Engine;

COMPONENT(VipDetailItem)
FIELDS_IN(VipDetailItem, Component, _newsIcon, _dotText, _textDetail)

void VipDetailItem::Init(std::string detail, bool showNewsIcon) {
  _textDetail->text = std::move(detail);
  _newsIcon->SetActive(showNewsIcon);
  _dotText->SetActive(!showNewsIcon);
}

/*
 * Passes taps on an entry's button on as an event that carries the entry's index, and shows its
 * selection.
 */
#include "Scripts/Common/UI/DropDownUIItem.h"

#include "Scripts/Common/UI/CommonUIButton.h"

using namespace Engine;

COMPONENT(DropDownUIItem)
FIELDS_IN(DropDownUIItem, Component, _textValue, _btnSelf)

void DropDownUIItem::SetSelectView(bool isSelect) { _btnSelf->SetSelectButton(isSelect); }

void DropDownUIItem::SetButtonEvent(int index) {
  _btnSelf->Button()->OnlyOnClick(this, [this, index] { OnClickButton(index); });
}

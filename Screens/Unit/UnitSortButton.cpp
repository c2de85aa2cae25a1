#include "Screens/Unit/UnitSortButton.h"

using namespace Engine;

COMPONENT(UnitSortButton)
FIELDS_IN(UnitSortButton, Component, _sortType, _btnSelf, _textSortName)

void UnitSortButton::SetButton() {
  _btnSelf->OnlyOnClick(this, [this] { OnSelectSort(_sortType); });
}

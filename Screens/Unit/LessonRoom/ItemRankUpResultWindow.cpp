#include "Screens/Unit/LessonRoom/ItemRankUpResultWindow.h"

#include "Scripts/Common/Icon/ItemIcon.h"

using namespace Engine;

COMPONENT(ItemRankUpResultWindow)
FIELDS_IN(ItemRankUpResultWindow, VantorWindow, _itemIcon, _textTitle)

void ItemRankUpResultWindow::Init(int itemId, std::string title) {
  _textTitle->text = std::move(title);
  _itemIcon->Init(itemId, 0);
  _itemIcon->SetDescriptionEvent();
}

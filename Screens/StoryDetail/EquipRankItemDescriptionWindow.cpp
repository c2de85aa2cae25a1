#include "Screens/StoryDetail/EquipRankItemDescriptionWindow.h"

#include "Scripts/Common/Icon/ItemIcon.h"

using namespace Engine;

COMPONENT(EquipRankItemDescriptionWindow)
FIELDS_IN(EquipRankItemDescriptionWindow, VantorWindow, _textName, _textDetail, _itemIcon)

void EquipRankItemDescriptionWindow::Init(Picture picture, int rank, std::string title, std::string detail) {
  _itemIcon->SetItemIcon(picture);
  _itemIcon->SetRankUpItemFrame(rank);
  _textName->text = title;
  _textDetail->text = detail;
}

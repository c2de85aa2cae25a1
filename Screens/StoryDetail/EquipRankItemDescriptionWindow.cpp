#include "Screens/StoryDetail/EquipRankItemDescriptionWindow.h"

#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(EquipRankItemDescriptionWindow)
FIELDS_IN(EquipRankItemDescriptionWindow, VantorWindow, _textName, _textDetail, _itemIcon)

void EquipRankItemDescriptionWindow::Create(Picture picture, int rank, std::string title,
                                            std::string detail) {
  ShowWindow<EquipRankItemDescriptionWindow>(WindowName::EQUIP_RANK_ITEM_DESCRIPTION, [=](auto window) {
    window->_itemIcon->SetItemIcon(picture);
    window->_itemIcon->SetRankUpItemFrame(rank);
    window->_textName->text = title;
    window->_textDetail->text = detail;
  });
}

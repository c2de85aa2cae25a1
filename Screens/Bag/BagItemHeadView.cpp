#include "Screens/Bag/BagItemHeadView.h"

#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MstItem.h"

using namespace Engine;

COMPONENT(BagItemHeadView)
FIELDS_IN(BagItemHeadView, Component, _icon, _textName, _textAmount)

void BagItemHeadView::Show(const MstItem& item, int64_t amount) {
  _icon->Init(item.item_id, 0);
  _textName->text = item.name;
  _textAmount->text = Format("{0:#,0}", amount);
}

void BagItemHeadView::SetDescriptionEvent() { _icon->SetDescriptionEvent(); }

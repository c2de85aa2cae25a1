#include "Screens/GiftPack/Card/GiftPackSelectGiftIcon.h"

#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/UI/ContentClickListener.h"

using namespace Engine;

COMPONENT(GiftPackSelectGiftIcon)
FIELDS_IN(GiftPackSelectGiftIcon, Component, _giftIcon, _recommend, _button, _longPress)

void GiftPackSelectGiftIcon::SetupGiftIcon(const MstGiftSelect& choice, Action<> onSelect) {
  object()->name = Format("Choice{0}", choice.id);
  _giftIcon->InitSpecifyUnitDetailRankAndLevel(choice.ToGiftData(), IconSize::RESULT);
  _recommend->SetActive(choice.IsShowRecommend());
  _button->OnlyOnClick(this, onSelect);
}

void GiftPackSelectGiftIcon::SetSelected(bool isSelected) { _giftIcon->SetSelectIndicatorActive(isSelected); }

void GiftPackSelectGiftIcon::SetLongPressAction(std::function<void()> action) {
  _longPress->LongPressAction = std::move(action);
}

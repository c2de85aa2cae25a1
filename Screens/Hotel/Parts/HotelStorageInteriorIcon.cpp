#include "Screens/Hotel/Parts/HotelStorageInteriorIcon.h"

#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/InteriorIcon.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ContentLongPressValueListener.h"

using namespace Engine;

COMPONENT(HotelStorageInteriorIcon)
FIELDS_IN(HotelStorageInteriorIcon, Component, _interiorIcon, _textName, _textAmount, _textUseAmount,
          _textPrice, _btnAdd, _btnSub, _rootSelectedOver, _rootSale)

void HotelStorageInteriorIcon::Init(int interiorId, int64_t hasAmount) {
  _hasAmount = hasAmount;
  _useAmount = 0;
  _interiorIcon->SetMstInterior(interiorId);
  _interiorIcon->ShowFrame(true);
  _textName->text = GiftData::GetGiftName(GiftData::GiftType::INTERIOR, interiorId);
  _textAmount->text = std::to_string(hasAmount);
  _rootSale->SetActive(false);
  SetView();
}
void HotelStorageInteriorIcon::SetSaleView(int64_t price, int64_t useAmount, Action<int64_t> onChangeAmount) {
  _useAmount = useAmount;
  _onChangeAmount = std::move(onChangeAmount);
  _textPrice->text = std::to_string(price);
  _rootSale->SetActive(true);
  for (auto [button, by] : {std::pair(_btnAdd, 1), {_btnSub, -1}}) {
    const Action<> press(this, [this, by] { Step(by); });
    button->OnlyOnClick(this, press);
    button->object()->GetOrAdd<ContentLongPressValueListener>()->LongPressAction = press;
  }
  SetView();
}

void HotelStorageInteriorIcon::Step(int by) {
  if (_useAmount + by < 0 || _useAmount + by > _hasAmount) return;
  _useAmount += by;
  SetView();
  _onChangeAmount(_useAmount);
  SoundManager::Inst()->PlayCommonSE("se_sys_button_go_light");
}
void HotelStorageInteriorIcon::SetView() {
  _rootSelectedOver->SetActive(_useAmount > 0);
  _textUseAmount->text = _useAmount > 0 ? std::to_string(_useAmount) : "";
  _btnAdd->interactable = _useAmount < _hasAmount;
  _btnSub->interactable = _useAmount > 0;
}

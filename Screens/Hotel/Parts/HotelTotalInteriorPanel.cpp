#include "Screens/Hotel/Parts/HotelTotalInteriorPanel.h"

#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"

using namespace Engine;

COMPONENT(HotelTotalInteriorPanel)
FIELDS_IN(HotelTotalInteriorPanel, Component, _textTotal, _btnAddUserInteriorStorage, _isWhiteBg)

int HotelTotalInteriorPanel::TotalAmount() {
  int total = 0;
  for (auto& interior : UserData::Inst().USER_HOTEL_INTERIOR) total += interior->amount;
  return total;
}

void HotelTotalInteriorPanel::Init(Action<> onAdd) {
  const Action<> onRaised(this, [this, onAdd] {
    UpdateView();
    onAdd();
  });
  OverrideOnClickAddBtn({this, [onRaised] { HotelConst::OnClickAddInteriorStorageBtn(onRaised); }});
  UpdateView();
}
void HotelTotalInteriorPanel::UpdateView() {
  UpdateInteriorAmount(UserHotelData::Inst()->MyHotel.max_interior_amount);
}
void HotelTotalInteriorPanel::UpdateInteriorAmount(int maxInteriorAmount) {
  const int total = TotalAmount();
  _textTotal->text =
      Format("{0}<size=24><color={1}>/{2}", total, _isWhiteBg ? "#6e647dbf" : "#fafafabf", maxInteriorAmount);
  if (total < maxInteriorAmount)
    _textTotal->color = _isWhiteBg ? ConstUIColor::STRING_BLACK : ConstUIColor::STRING_WHITE;
  else
    _textTotal->color = _isWhiteBg ? ConstUIColor::STRING_ATTENTION : ConstUIColor::STRING_ATTENTION_BLACK;
}
void HotelTotalInteriorPanel::OverrideOnClickAddBtn(Action<> onClick) {
  _btnAddUserInteriorStorage->OnlyOnClick(this, std::move(onClick));
}

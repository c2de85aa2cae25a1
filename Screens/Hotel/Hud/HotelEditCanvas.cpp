#include "Screens/Hotel/Hud/HotelEditCanvas.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Hotel/EntryPoints/EditRoom/HotelEditState.h"
#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Parts/HotelTotalInteriorPanel.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

FIELDS_IN(HotelEditCanvas, Component, _expandedTable, _textRoomCount, _totalInteriorPanel, _btnClose,
          _btnCloseBg)

void HotelEditCanvas::Init(Ptr<HotelEditState> edit) {
  _edit = edit;
  _totalInteriorPanel->Init({this, &HotelEditCanvas::UpdateView});
  for (auto& button : {_btnClose, _btnCloseBg}) button->OnlyOnClick(this, [this] { SetExpandState(false); });
}
void HotelEditCanvas::UpdateView() {
  auto& dorm = *UserHotelData::Inst();
  const int count = dorm.CurrentRoomInteriorCount;
  _textRoomCount->text =
      Format("{0}<size=24>/{1}", count, HotelConst::MaxPutInteriorAmount(_edit->RoomInfo.ShapeId()));
  _textRoomCount->color =
      count < dorm.MyHotel.max_interior_amount ? ConstUIColor::STRING_BLACK : ConstUIColor::STRING_ATTENTION;
  _totalInteriorPanel->UpdateView();
}
void HotelEditCanvas::SetExpandState(bool isExpand) {
  UpdateView();
  if (isExpand == IsExpand()) return;
  _expandedTable->SetActive(isExpand);
  if (!isExpand) return HotelConst::SetupHotelGlobalMenu(false);
  auto menu = Common::Inst()->GlobalMenu();
  menu->panelTitleView->Hide().Forget();
  menu->HideHelpButton();
}

#include "Screens/Hotel/HotelConst.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/CostConfirmWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

static HotelInteriorCategory CategoryOf(const MstHotelInterior& interior) {
  auto* subCategory = interior.SubCategory();
  return subCategory ? subCategory->Category() : HotelInteriorCategory::Invalid;
}
bool HotelConst::IsFloorItemInterior(const MstHotelInterior& interior) {
  const auto category = CategoryOf(interior);
  return category == HotelInteriorCategory::Furniture || category == HotelInteriorCategory::Goods;
}
bool HotelConst::IsStaticInterior(const MstHotelInterior& interior) {
  return CategoryOf(interior) == HotelInteriorCategory::Environment;
}

void HotelConst::SetupHotelGlobalMenu(bool playAnim) {
  auto menu = Common::Inst()->GlobalMenu();
  menu->panelTitleView->Show({"アイドル寮", HeaderColorMode::TERRITORY}, playAnim, playAnim);
  menu->SetHelpButton([] { ShowWindow<InfoWindow>("Hotel"); });
}

static Task<> CapUpInteriorAmount(Action<APIResult> onCapUpped) {
  const APIResult reply = co_await Server::Change("Hotel", "capUpMaxInteriorAmount");
  if (auto* dorm = UserHotelData::Find()) dorm->UpdateMyHotelData(reply["UserData"]);
  onCapUpped(reply);
  Tell("インテリアの所持数上限を解放しました");
}
void HotelConst::OnClickAddInteriorStorageBtn(Action<> onAdd) {
  OfferInteriorCapUp(UserHotelData::Inst()->MyHotel.interior_cap_up_count,
                     {nullptr, [onAdd](const APIResult&) { onAdd(); }});
}
void HotelConst::OfferInteriorCapUp(int capUpCount, Action<APIResult> onCapUpped) {
  if (capUpCount >= MAX_INTERIOR_CAP_UP_COUNT) return void(Tell("解放上限に達しています"));
  ShowWindow<CostConfirmWindow>(
      Format("ジェムを{0}消費して\nインテリア所持数の上限を増やします", CAP_UP_INTERIOR_AMOUNT_PRICE),
      AppConstData::Item::ItemId::FREE_GEM, CAP_UP_INTERIOR_AMOUNT_PRICE,
      [onCapUpped] { CapUpInteriorAmount(onCapUpped).Forget(); });
}

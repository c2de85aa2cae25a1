#include "Screens/Hotel/EntryPoints/SetUpMyselfHotelMode.h"

#include "Screens/Global/GlobalFooter.h"
#include "Screens/Hotel/EntryPoints/EditRoom/HotelEditRoomFlow.h"
#include "Screens/Hotel/EntryPoints/EditRoom/HotelEditState.h"
#include "Screens/Hotel/EntryPoints/HotelEntryPoint.h"
#include "Screens/Hotel/EntryPoints/HotelSceneComponents.h"
#include "Screens/Hotel/EntryPoints/HotelVisitLauncher.h"
#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Hud/HotelEditRoomComponents.h"
#include "Screens/Hotel/Hud/HotelRoomCapture.h"
#include "Screens/Hotel/Hud/HotelShowRoomComponents.h"
#include "Screens/Hotel/MasterData/MstHotelData.h"
#include "Screens/Hotel/Rooms/NowHotelRoomHolder.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"

using namespace Engine;
using View = HotelSceneComponents::View;

void SetUpMyselfHotelMode::Construct(Ptr<HotelSceneComponents> sceneComponents,
                                     Ptr<NowHotelRoomHolder> roomHolder) {
  _sceneComponents = sceneComponents;
  _nowRoomHolder = roomHolder;
  _editState = object()->Add<HotelEditState>();
  _editState->Scene = sceneComponents;
  _editState->RoomHolder = roomHolder;
  _editRoomFlow = object()->Add<HotelEditRoomFlow>();
  _editRoomFlow->Construct(_editState);

  auto& hud = *sceneComponents->ShowRoomComponents;
  sceneComponents->BackButton->OnlyOnClick(this, &SetUpMyselfHotelMode::GoBack);
  hud.ChangeLayoutButton->OnlyOnClick(this, &SetUpMyselfHotelMode::Edit);
  hud.CaptureButton->OnlyOnClick(this, &SetUpMyselfHotelMode::TakePictures);
  BindServices();
}
void SetUpMyselfHotelMode::BindServices() {
  auto& hud = *_sceneComponents->ShowRoomComponents;
  hud.RankingButton->OnlyOnClick(this, [] { MiniMessageWindow::CreateDevelopMessage("いいねランキング"); });
  hud.ShopButton->OnlyOnClick(this, [] { return GlobalFooter::OpenStacked(ScreenName::InteriorShop); });
}
Task<> SetUpMyselfHotelMode::SetUp(int roomId) {
  UserHotelData::Inst()->CurrentHotelUserStatus = *UserData::Inst().USER_STATUS;
  co_await _nowRoomHolder->SwitchRoom(roomId, token());
  _sceneComponents->ShowRoomComponents->ShowCurrentHotel(_nowRoomHolder);
  UpdateBadges();
}
void SetUpMyselfHotelMode::UpdateBadges() {
  auto& hud = *_sceneComponents->ShowRoomComponents;
  auto& dorm = *UserHotelData::Inst();
  const int64_t coins = UserItemManager::GetAmount(AppConstData::Item::ItemId::INTERIOR_GACHA_COIN, true);
  hud.InteriorGachaBadge->SetActive(coins >= MstHotelData::Inst()->InteriorGachaPriceToDrawTenTimes);
  hud.FriendBadge->SetActive(
      std::ranges::any_of(dorm.FriendUserStatusList, &UserHotelData::HotelFriendStatus::CanLike));
  hud.LikeHistoryFocusImage->SetActive(std::ranges::any_of(
      dorm.UserHotelLikeHistoryList, [&](auto& like) { return dorm.CanLike(like.from_user_id); }));
}

Task<> SetUpMyselfHotelMode::GoBack() {
  if (!UserHotelData::Inst()->IsVisiting()) co_return co_await HotelEntryPoint::Leave();
  co_await HotelVisitLauncher::Inst()->CloseAsync();
  co_await SetUp(HotelConst::ROOM1_ID);
}
Task<> SetUpMyselfHotelMode::Edit() {
  _sceneComponents->Show(View::EDIT);
  co_await _editRoomFlow->BootFlow(token());
  _sceneComponents->Show(View::SHOW);
}
Task<> SetUpMyselfHotelMode::TakePictures() {
  _sceneComponents->Show(View::CAPTURE);
  co_await _sceneComponents->RoomCapture->BootFlow(_nowRoomHolder);
  _sceneComponents->Show(View::SHOW);
}

/*
 * Runs the player's own dorm: Construct binds the buttons and builds the edit state and flow, and
 * SetUp then shows a room. The same SetUp brings the screen home after a visit. Editing and taking
 * pictures each switch the view, wait for their flow to end and switch back. The badges are worked
 * out anew from user data on each SetUp and whenever the sub menu or one of the service windows
 * calls back.
 */
#include "Screens/Hotel/EntryPoints/SetUpMyselfHotelMode.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Hotel/EntryPoints/EditRoom/HotelEditRoomFlow.h"
#include "Screens/Hotel/EntryPoints/EditRoom/HotelEditState.h"
#include "Screens/Hotel/EntryPoints/HotelEntryPoint.h"
#include "Screens/Hotel/EntryPoints/HotelSceneComponents.h"
#include "Screens/Hotel/EntryPoints/HotelVisitLauncher.h"
#include "Screens/Hotel/Friend/HotelFriendWindow.h"
#include "Screens/Hotel/Friend/HotelLikeHistoryWindow.h"
#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Hud/HotelEditRoomComponents.h"
#include "Screens/Hotel/Hud/HotelRoomCapture.h"
#include "Screens/Hotel/Hud/HotelShowRoomComponents.h"
#include "Screens/Hotel/Hud/HotelSubMenu.h"
#include "Screens/Hotel/MasterData/MstHotelData.h"
#include "Screens/Hotel/Rooms/NowHotelRoomHolder.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Screens/Hotel/Window/HotelMySetWindow.h"
#include "Screens/Hotel/Window/HotelSelectUnitWindow.h"
#include "Screens/InteriorGacha/InteriorGachaWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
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
  // The edit state is shared by the edit flow and the my-set window, so its scene and room holder
  // are filled in before either gets it.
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
  hud.ShopButton->OnlyOnClick(this, [] { return ScreenFlows::Open(ScreenName::InteriorShop); });
  // One callback serves the sub menu and the three windows, since what is done there can change
  // the coins or likes that the badges depend on.
  const Action<> updateBadges(this, &SetUpMyselfHotelMode::UpdateBadges);
  hud.SubMenu->Init(_nowRoomHolder, updateBadges);
  hud.InteriorGachaButton->OnlyOnClick(this, [=] { ShowWindow<InteriorGachaWindow>(updateBadges); });
  hud.FriendButton->OnlyOnClick(this, [=] { ShowWindow<HotelFriendWindow>(updateBadges); });
  hud.LikeHistoryButton->OnlyOnClick(this, [=] { ShowWindow<HotelLikeHistoryWindow>(updateBadges); });
  _sceneComponents->EditRoomComponents->MySetButton->OnlyOnClick(
      this, [this] { return HotelMySetWindow::Create(_editState); });
}
Task<> SetUpMyselfHotelMode::SetUp(int roomId) {
  // After a visit this still holds the host's status, so it is set back before the room and its
  // owner are shown.
  UserHotelData::Inst()->CurrentHotelUserStatus = *UserData::Inst().USER_STATUS;
  co_await _nowRoomHolder->SwitchRoom(roomId, token());
  _sceneComponents->ShowRoomComponents->ShowCurrentHotel(_nowRoomHolder);
  UpdateBadges();
  // Not awaited, so that SetUp can finish while the offer waits for its moment.
  if (HotelRoomSlots(_nowRoomHolder->Room()->UnitIds()).IsEmpty()) OfferToMoveIn().Forget();
}
Task<> SetUpMyselfHotelMode::OfferToMoveIn() {
  co_await Until([] { return !Common::Inst()->AdvManager->IsAnyAdvRunning(); }, token());
  // Checked after the wait, because another screen may have opened meanwhile; the window appears
  // only while a single scene instance is alive.
  if (auto changer = ScreenChanger::Current(); changer && changer->AliveSceneInstances().size() == 1)
    ShowWindow<HotelSelectUnitWindow>(_nowRoomHolder);
}
void SetUpMyselfHotelMode::UpdateBadges() {
  auto& hud = *_sceneComponents->ShowRoomComponents;
  auto& dorm = *UserHotelData::Inst();
  const int64_t coins = UserItemManager::GetAmount(AppConstData::Item::ItemId::INTERIOR_GACHA_COIN, true);
  // The badge needs enough coins for ten draws at once: at a price of 100 for ten, 100 coins light
  // it and 99 do not.
  hud.InteriorGachaBadge->SetActive(coins >= MstHotelData::Inst()->InteriorGachaPriceToDrawTenTimes);
  // A single friend who can still be liked is enough.
  hud.FriendBadge->SetActive(
      std::ranges::any_of(dorm.FriendUserStatusList, &UserHotelData::HotelFriendStatus::CanLike));
  hud.LikeHistoryFocusImage->SetActive(!HotelLikeHistoryWindow::LikeableLikers().empty());
}

Task<> SetUpMyselfHotelMode::GoBack() {
  // The same button has two uses: at home it leaves the dorm, on a visit it only ends the visit.
  if (!UserHotelData::Inst()->IsVisiting()) co_return co_await HotelEntryPoint::Leave();
  // The own data must have arrived before SetUp, which would otherwise switch rooms while the
  // host's data are still in place.
  co_await HotelVisitLauncher::Inst()->CloseAsync();
  co_await SetUp(HotelConst::ROOM1_ID);
}
Task<> SetUpMyselfHotelMode::Edit() {
  _sceneComponents->Show(View::EDIT);
  // The view stays on EDIT until the flow is over; going back earlier would bring the normal
  // buttons up in the middle of an edit.
  co_await _editRoomFlow->BootFlow(token());
  _sceneComponents->Show(View::SHOW);
}
Task<> SetUpMyselfHotelMode::TakePictures() {
  _sceneComponents->Show(View::CAPTURE);
  co_await _sceneComponents->RoomCapture->BootFlow(_nowRoomHolder);
  _sceneComponents->Show(View::SHOW);
}

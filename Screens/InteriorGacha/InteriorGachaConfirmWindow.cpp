/*
 * Sets the window up for one of two obstacles, too few coins or a full storage, with a message and
 * two buttons for each. Neither mode turns off the buttons of the other, so a window takes one
 * Init call, not both in turn.
 */
#include "Screens/InteriorGacha/InteriorGachaConfirmWindow.h"

#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Window/InteriorStorageWindow.h"
#include "Screens/InteriorGacha/InteriorGachaControls.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(InteriorGachaConfirmWindow)
FIELDS_IN(InteriorGachaConfirmWindow, VantorWindow, _textDescription, _btnRoute, _btnShop, _btnSell, _btnAdd)

static Task<> LeaveForStorage() {
  // Closing has to finish before the storage window opens, or the new window could be closed along
  // with the rest.
  co_await Common::Inst()->WindowManager->CloseAllWindow();
  ShowWindow<InteriorStorageWindow>();
}

void InteriorGachaConfirmWindow::InitNeedCostMode() {
  _textDescription->text = "インテリアコインが足りません";
  for (auto& button : {_btnRoute, _btnShop}) button->object()->SetActive(true);
  _btnRoute->OnlyOnClick(this, [] { return InteriorGachaControls::LeaveFor(ScreenName::Labyrinth); });
  _btnShop->OnlyOnClick(this, [] { return InteriorGachaControls::LeaveFor(ScreenName::GiftPack); });
}
void InteriorGachaConfirmWindow::InitLimitMode(Action<> eventUpdateView) {
  _textDescription->text = "所持数上限に達しています";
  for (auto& button : {_btnSell, _btnAdd}) button->object()->SetActive(true);
  _btnSell->OnlyOnClick(this, LeaveForStorage);
  // The callback is handed on so that the caller's counters can follow a larger storage.
  _btnAdd->OnlyOnClick(this, [=] { HotelConst::OnClickAddInteriorStorageBtn(eventUpdateView); });
}

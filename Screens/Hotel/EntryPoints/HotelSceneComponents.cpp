/*
 * Switches the dorm screen between showing, editing and capturing by turning whole groups of
 * objects on or off. No current view is stored: PressWayBack finds it out from which way-back
 * button is active.
 */
#include "Screens/Hotel/EntryPoints/HotelSceneComponents.h"

#include "Screens/Hotel/EntryPoints/HotelInputBlocker.h"
#include "Screens/Hotel/EntryPoints/HotelWorldViewController.h"
#include "Screens/Hotel/Hud/HotelEditRoomComponents.h"
#include "Screens/Hotel/Hud/HotelRoomCapture.h"
#include "Screens/Hotel/Hud/HotelShowRoomComponents.h"
#include "Screens/Hotel/Unit/HotelUnitGiftCanvas.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

FIELDS_IN(HotelSceneComponents, Component, WorldView, InputPanel, BackButton, ShowRoomComponents,
          EditRoomComponents, RoomCapture, _visitors, _giftCanvasOrigin)

void HotelSceneComponents::Show(View view) {
  ShowRoomComponents->object()->SetActive(view == View::SHOW);
  BackButton->object()->SetActive(view == View::SHOW);
  EditRoomComponents->object()->SetActive(view == View::EDIT);
  InputPanel->IsEditing = view == View::EDIT;
  RoomCapture->object()->SetActive(view == View::CAPTURE);
  _visitors->SetActive(view != View::CAPTURE);
}
void HotelSceneComponents::PressWayBack() {
  // Being active in the tree counts a hidden parent too, so a button whose group is switched off
  // is passed over. The first match is pressed, and with none active nothing happens.
  for (auto& button : {BackButton, RoomCapture->CancelButton(), EditRoomComponents->WayBack()})
    if (button->object()->activeInTree()) return button->Press();
}
Ptr<HotelUnitGiftCanvas> HotelSceneComponents::NewGiftCanvas() { return CopyView(_giftCanvasOrigin); }

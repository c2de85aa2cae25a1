/*
 * Runs the photo mode over a room: BootFlow wires the shutter and the pose button, then stays
 * suspended until cancel is clicked. In the meantime each click runs its own task, and a good
 * picture goes to a window together with the current room's id. _isPlayingMotion remembers whether
 * the units are posing.
 */
#include "Screens/Hotel/Hud/HotelRoomCapture.h"

#include "Screens/Hotel/Rooms/HotelRoomController.h"
#include "Screens/Hotel/Rooms/NowHotelRoomHolder.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Screens/Hotel/Window/HotelCaptureWindow.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/UI/CommonUIButton.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

FIELDS_IN(HotelRoomCapture, Component, _btnExecuteCapture, _btnCancelCapture, _btnDoMotion)

Task<> HotelRoomCapture::BootFlow(Ptr<NowHotelRoomHolder> roomHolder) {
  _nowRoomHolder = roomHolder;
  _btnExecuteCapture->OnlyOnClick(this, &HotelRoomCapture::Capture);
  _btnDoMotion->Button()->OnlyOnClick(this, &HotelRoomCapture::TogglePose);
  co_await _btnCancelCapture->clicked.Once(token());
  // Without this the units would go on posing after the player has left the photo mode.
  if (_isPlayingMotion) SetPosing(false);
}
Task<> HotelRoomCapture::Capture() {
  TouchGuardScope guard;
  const Picture picture = co_await _nowRoomHolder->Capture();
  if (!picture) co_return void(Tell("撮影に失敗しました"));
  ShowWindow<HotelCaptureWindow>(picture, UserHotelData::Inst()->CurrentMyRoomId);
}
Task<> HotelRoomCapture::TogglePose() {
  constexpr float PAUSE = .2f;
  SetPosing(!_isPlayingMotion);
  // The button rests for 0.2 s after a switch, so quick taps cannot flip the pose to and fro.
  _btnDoMotion->SetInteractable(false, false);
  co_await Seconds(PAUSE, token());
  _btnDoMotion->SetInteractable(true, false);
}
void HotelRoomCapture::SetPosing(bool isPosing) {
  _isPlayingMotion = isPosing;
  _btnDoMotion->SetSelectButton(isPosing);
  if (isPosing)
    _nowRoomHolder->RoomController()->PlayAllUnitsDoPose();
  else
    _nowRoomHolder->RoomController()->StopAllUnitsDoPose();
}

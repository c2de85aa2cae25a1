#include "Screens/Hotel/Window/HotelCaptureWindow.h"

#include "Screens/Hotel/Requests/HotelRequestCallerToServer.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/ReadReply.h"

using namespace Engine;

COMPONENT(HotelCaptureWindow)
FIELDS_IN(HotelCaptureWindow, VantorWindow, _imageScreenShot, _buttonExecute, _buttonCancel)

void HotelCaptureWindow::Init(Picture texture, int currentRoomId) {
  _imageScreenShot->texture = std::move(texture);
  _buttonCancel->OnlyOnClick(this, [this] { Close(); });
  _buttonExecute->OnlyOnClick(this, [=, this] { return SaveImage(currentRoomId); });
}
Task<> HotelCaptureWindow::SaveImage(int currentRoomId) {
  Finally close([this] { Close(); });
  const auto reply = co_await HotelRequestCallerToServer::Upload(
      "saveCapture", {{"message", "test"}, {"room_id", currentRoomId}}, _imageScreenShot->texture);
  auto* dorm = UserHotelData::Find();
  if (!dorm || !reply.ContainsKey("UserHotel")) co_return;
  const auto saved = FromReply<UserHotel>(reply["UserHotel"]);
  (saved.user_id == dorm->MyHotel.user_id ? dorm->MyHotel : dorm->CurrentHotel) = saved;
}

/*
 * Keeps a label and a gift above a visiting idol's head and fetches the gift from the server. Init
 * must come before the first OnLateUpdate, which destroys a canvas without a figure.
 */
#include "Screens/Hotel/Unit/HotelUnitGiftCanvas.h"

#include "Screens/Hotel/Unit/HotelUnitSDModel.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/ReceiveWindow.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

COMPONENT(HotelUnitGiftCanvas)
FIELDS_IN(HotelUnitGiftCanvas, Component, _canvas, _rootGift, _textFriendUserName)

void HotelUnitGiftCanvas::Init(Ptr<SceneObject> figure, Ptr<Camera> camera, bool isShowGift,
                               std::string friendUserName) {
  _figure = figure;
  _camera = camera;
  _textFriendUserName->text = std::move(friendUserName);
  _rootGift->SetActive(isShowGift);
}
void HotelUnitGiftCanvas::OnLateUpdate() {
  if (!_figure) return object()->Destroy();
  _canvas->SetActive(_figure->activeInTree());
  // Viewport coordinates run from 0 to 1, so a head at x 0.5 lands at half of Interface::WIDTH.
  const Vector3 head = _camera->WorldToViewportPoint(_figure->ToWorld({0, HotelUnitSDModel::HEIGHT, 0}));
  Get<Element>()->SetWorldPosition({head.x * Interface::WIDTH, head.y * Interface::HEIGHT});
}
Task<> HotelUnitGiftCanvas::ReceiveGiftAsync(Token token) {
  APIResult reply;
  try {
    // Sent with the canvas's own token: when only the caller gives up, the reply is still taken in
    // and the gift flag updated.
    reply = co_await Server::Change("Hotel", "receiveVisitGift").With(this->token());
  } catch (const Cancelled&) {
    token.Check();
    co_return;
  }
  UserHotelData::Inst()->CanReceiveVisitGift = reply["UserData"]["CanReceiveVisitGift"].Or(0) == 1;
  _rootGift->SetActive(false);
  auto gifts = reply["RewardList"].Rows<GiftData>();
  if (gifts.empty()) co_return;
  co_await ShowRewards({.added = std::move(gifts)}).With(token);
}

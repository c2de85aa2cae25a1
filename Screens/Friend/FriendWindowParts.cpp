/*
 * Fills one row of the friend window for one player and gives its buttons their work. Init stores
 * the window and the player's id, which the taps read later, shows the page of the row's kind and
 * hands over to that kind's setup. Taps on those buttons pass through OnTap, and their requests go
 * to the server through `_window`, which then draws everything anew.
 */
#include "Screens/Friend/FriendWindowParts.h"

#include "Screens/Friend/FriendBattle.h"
#include "Screens/Friend/FriendRules.h"
#include "Screens/Friend/FriendWindow.h"
#include "Screens/Friend/LastActiveView.h"
#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;

COMPONENT(FriendWindowParts)
FIELDS_IN(FriendWindowParts, Component, _pages, _icon, _textName, _textLevel, _textPower, _textProgress,
          _lastActive, _buttonSend, _buttonCollect, _buttonBattle, _buttonRequest, _buttonAdmit,
          _buttonRefuse, _buttonUnblock, _requestedMark)

void FriendWindowParts::Init(FriendPartsType type, const UserFriendParts& player, Ptr<FriendWindow> window,
                             int collectedToday) {
  _window = window;
  // A recommended player is named by user_id, while in the other three kinds the id of the other
  // player is in target_id. All later requests and lookups use the id chosen here.
  _playerId = type == FriendPartsType::SEND_REQUEST ? player.user_id : player.target_id;
  object()->name = Format("Player{0}", _playerId);
  // `_pages` has to follow the order of FriendPartsType: GET_REQUEST is 2, so only the third page
  // stays on.
  for (int index = 0; auto& page : _pages) page->SetActive(index++ == int(type));
  ShowPlayer(player);
  _icon->SetClickEvent([this, type] { OpenPlayerInfoWindow(type); });
  switch (type) {
    case FriendPartsType::TOP:
      return FriendTop(player, collectedToday);
    case FriendPartsType::SEND_REQUEST:
      return SendRequest();
    case FriendPartsType::GET_REQUEST:
      return GetRequest();
    case FriendPartsType::BLACK_LIST:
      return BlackList();
  }
}
void FriendWindowParts::ShowPlayer(const UserFriendParts& player) {
  _icon->object()->SetActive(player.favorite_unit_id > 0);
  if (player.favorite_unit_id > 0) _icon->Init(player.favorite_unit_id, player.favorite_frame_id);
  _textName->text = player.target_name;
  _textLevel->text = std::to_string(player.level);
  _textPower->text = VantorTextFormat::ToRoundedStatusText(player.total_power);
  _textProgress->text = Format("{0}-{1}", player.area_id, player.stage_id);
  _lastActive->Show(player.last_active_time_txt);
}
void FriendWindowParts::OnTap(Ptr<Button> button, std::function<Task<>()> action) {
  // `_isBattle` is read at the tap and not when the button is set up, so one flag holds back the
  // whole row.
  button->OnlyOnClick(this, [this, action] {
    if (!_isBattle) action().Forget();
  });
}
void FriendWindowParts::OpenPlayerInfoWindow(FriendPartsType type) {
  // The icon's click does not go through OnTap, so it needs its own check.
  if (_isBattle) return;
  const char* operation = type == FriendPartsType::TOP ? "getFriend" : "getFriendManager";
  // The action captures the window and not this row, so it has what it needs even if a redraw has
  // replaced the row.
  const Action<> refresh(_window, [window = _window, operation] { window->Send(operation).Forget(); });
  ShowWindow<PlayerInfoWindow>(_playerId, refresh, refresh, refresh);
}

// ---------------------------------------------------------------- the four kinds
void FriendWindowParts::FriendTop(const UserFriendParts& player, int collectedToday) {
  using FriendRules::Points;
  const Points points = FriendRules::PointsFrom(player, collectedToday);
  // With NONE the button is hidden; in a state other than NONE and WAITING it is visible but
  // cannot be tapped.
  _buttonCollect->object()->SetActive(points != Points::NONE);
  _buttonCollect->interactable = points == Points::WAITING;
  _buttonSend->interactable = FriendRules::CanSendPointsTo(player);
  OnTap(_buttonSend, [this] { return _window->SendAndTell("sendFriendPoint", {{"target_id", _playerId}}); });
  OnTap(_buttonCollect,
        [this] { return _window->SendAndTell("getFriendPoint", {{"target_id", _playerId}}); });
  OnTap(_buttonBattle, [this] { return Battle(); });
}
Task<> FriendWindowParts::Battle() {
  _isBattle = true;
  // Clears the flag however the coroutine ends; otherwise a setup that failed would leave the
  // row's buttons dead.
  Finally ended([this] { _isBattle = false; });
  co_await FriendBattle::SetUp(_playerId, {_window, &FriendWindow::Close}, token());
}
void FriendWindowParts::SendRequest() {
  const bool isRequested = UserData::Inst().USER_FRIEND_LIST.Contains(_playerId);
  _requestedMark->SetActive(isRequested);
  _buttonRequest->object()->SetActive(!isRequested);
  OnTap(_buttonRequest, [this] { return Request(); });
}
Task<> FriendWindowParts::Request() {
  // The daily limit is checked before the block, so a player who meets both sees only the first
  // message. In either case nothing is sent, and void() drops Tell's result, as a Task<> returns
  // no value.
  if (FriendRules::RequestsLeftToday() <= 0) co_return void(Tell("フレンド申請は1日に100件までです"));
  if (UserData::Inst().USER_FRIEND_BLACK_LIST.Contains(_playerId))
    co_return void(Tell("ブロック中のため申請できません。"));
  co_await _window->Send("sendFriendRequest", {{"target_id", _playerId}});
}
void FriendWindowParts::GetRequest() {
  OnTap(_buttonAdmit, [this] {
    return _window->SendAndTell("admitFriendRequest", {{"target_id", _playerId}}, "追加しました");
  });
  OnTap(_buttonRefuse, [this] {
    // Refusing and unblocking use the same operation; only the status, REJECT here and DELETE in
    // BlackList, tells them apart.
    return _window->Send("deleteFriendRequest",
                         {{"target_id", _playerId}, {"status", FriendConst::State::REJECT}});
  });
}
void FriendWindowParts::BlackList() {
  OnTap(_buttonUnblock, [this] {
    return _window->Send("deleteFriendRequest",
                         {{"target_id", _playerId}, {"status", FriendConst::State::DELETE}});
  });
}

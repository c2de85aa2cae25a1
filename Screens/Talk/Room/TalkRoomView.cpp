/*
 * Leads the player through one room at a time. SetView resets the header, loads the room's
 * messages and hands the room to the script engine; pulling the list to its top fetches the set
 * before the oldest one shown. Both work under the token of _visit, which each SetView renews.
 */
#include "Screens/Talk/Room/TalkRoomView.h"

#include "Screens/Talk/Room/TalkGroupMemberList.h"
#include "Screens/Talk/Room/TalkMessageList.h"
#include "Screens/Talk/Script/TalkScriptEngine.h"
#include "Screens/Talk/TalkAPI.h"
#include "Screens/Talk/TalkRoomIcon.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/NetManager.h"

using namespace Engine;

COMPONENT(TalkRoomView)
FIELDS_IN(TalkRoomView, Component, _roomTopLogo, _roomHeader, _roomTitle, _openGroupButton, _skipButton,
          _infiniteScroll, _roomGroupList, _talkScript, _bg)

void TalkRoomView::Init(Ptr<VantorWindow> window, Ptr<TalkAPI> api) {
  _api = api;
  _talkScript->Construct(window, api);
  // A dropped pick opens the same room again from the start.
  _talkScript->OnPickDropped.Add(this, [this] { return SetView(_currentRoomIcon); });
  _infiniteScroll->OnPulledToTop.Add(this, &TalkRoomView::GetOldMessage);
  _openGroupButton->OnlyOnClick(this, &TalkRoomView::OpenGroupList);
  _skipButton->OnlyOnClick(this, [this] { _talkScript->SkipTalk(); });
}
bool TalkRoomView::IsNewMessage() const { return _talkScript->NewMessage(); }

Task<> TalkRoomView::SetView(Ptr<TalkRoomIcon> roomInfo) {
  // Renewed before anything else, so that a load for the room opened earlier no longer goes on
  // into this one.
  const Token visit = _visit.Renew(token());
  _currentRoomIcon = roomInfo;
  _currentMessageId = roomInfo->MessageId;
  // The old conversation stops before the wait, during which it could still add messages.
  _talkScript->Stop();
  _roomGroupList->CloseWindow();
  _roomTopLogo->SetActive(false);
  _roomHeader->SetActive(true);
  _roomTitle->text = roomInfo->Name;
  _openGroupButton->object()->SetActive(roomInfo->IsMultiple);

  co_await _api->LoadGetMessage(roomInfo->RoomId, visit).With(visit);
  auto* room = _api->FindRoom(roomInfo->RoomId);
  _bg->SetEnabled(room && room->bg_id != 0);
  // The script starts only if the message to show is among those loaded.
  if (_api->MstTalkMessageList.Find(&MstTalkMessage::message_id, _currentMessageId))
    _talkScript->LoadScript(
        {.Id = roomInfo->RoomId, .IsGroup = roomInfo->IsMultiple, .IsNewMessage = roomInfo->IsNewMessage});
}
Task<> TalkRoomView::GetOldMessage() {
  // Nothing is fetched while the script cannot take an older set, while another request is
  // running, or at the oldest message.
  if (!_talkScript->CanLoadOldScript() || Common::Inst()->NetManager->IsNetworkConnecting() ||
      _api->IsMostOldMessage(_currentMessageId))
    co_return;
  co_await _api->LoadGetOldMessage(_currentRoomIcon->RoomId, _currentMessageId, _visit.token());
  const auto& set = _api->MstTalkMessageSet;
  auto* record = _api->UserTalkMessageList.Find(&UserTalkMessage::message_id, set.message_id);
  // Moves back only when the set was taken in, so otherwise the next pull asks from the same
  // message.
  if (_talkScript->LoadOldScript(set.message_set, record ? record->selected_option_csv : ""))
    _currentMessageId = set.message_id;
}
void TalkRoomView::OpenGroupList() {
  if (auto* room = _api->FindRoom(_currentRoomIcon->RoomId))
    _roomGroupList->OpenWindow(room->characterIdList);
}

#include "Screens/Chat/ChatView/ChatMessage.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Chat/ChatAPI.h"
#include "Screens/Chat/ChatManager.h"
#include "Screens/Chat/ChatStamp/FaceStamps.h"
#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(ChatMessage)
FIELDS_IN(ChatMessage, Component, _own, _other, _dateLayout, _dateText)

void ChatMessage::Init(const ChatDataBase& post, Action<> closeAction) {
  _targetUserId = post.user_id;
  auto* user = ChatAPI::Inst().GetEntryUserData(post.user_id);
  const bool isOwn = user == ChatAPI::Inst().GetMyChatUser();
  _own.Root->SetActive(user && isOwn);
  _other.Root->SetActive(user && !isOwn);
  _dateLayout->SetActive(false);
  if (!user) return;

  auto& content = isOwn ? _own : _other;
  ShowBody(content, post, closeAction);
  content.UserIcon->Init(user->favorite_unit_id, user->favorite_frame_id);
  content.UserName->text = user->user_name;
  content.PostTime->text = Format("{0:D2}:{1:D2}", post.create_time.Hour(), post.create_time.Minute());
  if (!isOwn)
    content.UserIcon->SetClickEvent([userId = post.user_id] { ShowWindow<PlayerInfoWindow>(userId); });
}
void ChatMessage::ShowBody(const MessageContent& content, const ChatDataBase& post, Action<> closeAction) {
  const bool isText = post.Kind() == ConstChat::TextMessage;
  const auto venue =
      post.Kind() == ConstChat::LegionChatShareCell ? post.LegionSharedCellData() : std::nullopt;
  auto* stamp =
      post.Kind() == ConstChat::Stamp ? ChatManager::Inst()->StampDict().Find(post.stamp_id) : nullptr;
  content.Frame->SetActive(isText || venue);
  content.Button->object()->SetActive(bool(venue));
  content.Stamp->object()->SetActive(stamp);
  if (isText) content.Message->text = FaceStamps::ToColouredSigns(post.post_content);
  if (stamp) content.Stamp->sprite = *stamp;
  if (venue) {
    content.Message->text = Format("{0}({1},{2})", venue->n, venue->x, venue->y);
    content.Button->OnlyOnClick(this, [=] { return GoToVenue(*venue, closeAction); });
  }
}
void ChatMessage::ActiveDateLayout(DateTime date) {
  _dateLayout->SetActive(true);
  _dateText->text = Format("{0:D2}/{1:D2}/{2:D2}", date.Year(), date.Month(), date.Day());
}
Task<> ChatMessage::GoToVenue(LegionChatSharedCellData venue, Action<> closeAction) {
  if (ChatAPI::Inst().LegionMapCloseTime() < ServerTimeKeeper::Inst().Now())
    co_return void(Tell("voveravは終了しました"));
  if (GoToCell.HasListeners()) {
    GoToCell(venue.x, venue.y);
  } else {
    SceneParameters parameters;
    parameters.SetValue("SharedCell", venue);
    co_await ScreenFlows::Open(ScreenName::Legion, std::move(parameters));
  }
  closeAction();
}

#include "Screens/Chat/ChatView/ChatPostList.h"

#include "Screens/Chat/ChatAPI.h"
#include "Screens/Chat/ChatView/ChatMessage.h"
#include "Scripts/Common/AppFeatureConstData.h"

using namespace Engine;

COMPONENT(ChatPostList)
FIELDS_IN(ChatPostList, Component, _scrollRect, _messageTemplate, _emptyNotice)

static std::vector<const ChatDataBase*> PostsToShow(int64_t chatId) {
  auto& chat = ChatAPI::Inst();
  const bool hidesNotices = chatId == AppConstData::Chat::Type::GUILD && chat.IsReport(chatId);
  std::vector<const ChatDataBase*> posts;
  for (auto& post : chat.GetChatData(chatId)) {
    const bool isNotice = post.Kind() == ConstChat::JoinMessage || post.Kind() == ConstChat::ResignMessage;
    if (!hidesNotices || !isNotice) posts.push_back(&post);
  }
  return posts;
}

void ChatPostList::Init(Action<> closeChat) {
  _closeChat = closeChat;
  _scrollRect->scrolled.Add(this, &ChatPostList::OnScrolled);
}
void ChatPostList::ShowRoom(int64_t chatId) {
  _chatId = chatId;
  _isInitialDisplayMode = true;
  UpdateChatDisplay();
}
bool ChatPostList::IsAtEnd() const {
  const float hidden = _scrollRect->content->height() - _scrollRect->Get<Element>()->height();
  return hidden * _scrollRect->verticalNormalizedPosition() < 1;  // a pixel: places are rounded
}
void ChatPostList::UpdateChatDisplay() {
  // Who has read the newest post sees the next one come, unless a finger holds the list.
  _isInitialDisplayMode |= IsAtEnd() && !_scrollRect->dragging();
  const auto posts = PostsToShow(_chatId);
  while (_views.size() < posts.size()) {
    auto view = _messageTemplate->object()->Clone(_scrollRect->content->object());
    view->SetAsFirstSibling();
    _views.push_back(view->Get<ChatMessage>());
  }
  for (size_t i = 0; i < _views.size(); ++i) {
    _views[i]->object()->SetActive(i < posts.size());
    if (i >= posts.size()) continue;
    _views[i]->Init(*posts[i], _closeChat);
    const DateTime date = posts[i]->create_time.Date();
    if (i + 1 < posts.size() && posts[i + 1]->create_time.Date() != date) _views[i]->ActiveDateLayout(date);
  }
  _emptyNotice->SetActive(posts.empty());
  if (_isInitialDisplayMode) _scrollRect->SetVerticalNormalizedPosition(0);
}

void ChatPostList::OnUpdate() {
  if (IsPulledPastTop() && !ChatAPI::Inst().IsChatTracebackPost()) GetOldPosts().Forget();
  if (Input::Down() || Input::wheel().y != 0 || _scrollRect->dragging()) _isInitialDisplayMode = false;
  if (_isInitialDisplayMode && _scrollRect->verticalNormalizedPosition() > 0)
    _scrollRect->SetVerticalNormalizedPosition(0);
}
// The wheel cannot pull a list over its end: turning it up at the top counts as much.
bool ChatPostList::IsPulledPastTop() const {
  if (Input::wheel().y > 0)
    return _scrollRect->verticalNormalizedPosition() >= 1 && Get<Element>()->Contains(Input::position());
  return Input::Up() && _scrollRect->content->position.y < ConstChat::LOADING_SCROLL_WIDTH;
}
Task<> ChatPostList::GetOldPosts() {
  const int64_t chatId = _chatId;
  const bool hasCome = co_await ChatAPI::Inst().GetChatTracebackPostsRoutine(chatId).With(token());
  if (!hasCome || chatId != _chatId) co_return;
  UpdateChatDisplay();
  _isInitialDisplayMode = false;
  _scrollRect->SetVerticalNormalizedPosition(1);
}
void ChatPostList::OnScrolled(Vector2) {
  auto& chat = ChatAPI::Inst();
  if (IsAtEnd() && chat.CheckNewPost(_chatId)) chat.ShowLastPostIdRecord(_chatId);
}

#include "Screens/Chat/ChatWindow.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Chat/ChatManager.h"
#include "Screens/Chat/ChatPostWindow.h"
#include "Screens/Chat/ChatPrivateListWindow.h"
#include "Screens/Chat/ChatStamp/ChatStampWindow.h"
#include "Screens/Chat/ChatView/ChatPostList.h"
#include "Screens/Chat/ChatView/ChatPrivateListItem.h"
#include "Screens/Unit/TabMenuSwitcher.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UI/CommonUIButton.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using namespace AppConstData::Chat::Type;

COMPONENT(ChatWindow)
FIELDS_IN(ChatWindow, VantorWindow, _tabs, _textTitle, _textPostPause, _postList, _sideListView,
          _sideListContent, _partnerButtons, _sideItemTemplate, _buttonClose, _buttonReload, _buttonPost,
          _buttonStamp, _buttonPrivateList, _buttonDelete, _buttonPin)

static constexpr const char* TITLES[] = {"ワールド", "グループ", "個人", "voverav"};  // by tab
static constexpr int TabOf(int chatType) { return chatType - WORLD; }

void ChatWindow::Init(int chatType, int64_t userId) {
  _chatType = chatType;
  _userId = userId;
}
Ptr<ChatWindow> ChatWindow::Inst() {
  return Common::Inst()->WindowManager->GetWindow(LayerName::MAIN, "ChatWindow").As<ChatWindow>();
}

Task<> ChatWindow::Prepare(Token token) {
  auto manager = ChatManager::Inst();
  auto& chat = ChatAPI::Inst();
  co_await WhenAll(manager->LoadStampIconsIfNeeded(token).With(token),
                   manager->LoadGroupStatusIconIfNeeded(token).With(token));
  const bool hasJoinedGroup = chat.IsInGuild() && !chat.HasRoom(GUILD);
  if (manager->IsUpdatable() || chat.IsNewPost() || hasJoinedGroup)
    co_await chat.GetChatDataRoutine().With(token);
  chat.SetupMyUserData();
  _postList->Init({this, &ChatWindow::Close});
  InitButtons();
  chat.Updated.Add(this, &ChatWindow::UpdateBadges);
  _tabs->OnActiveTabChanged.Add(this, &ChatWindow::OnChangeTab);
  _tabs->SwitchView(TabOf(_chatType));
}
void ChatWindow::InitButtons() {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _buttonReload->OnlyOnClick(this, [this] { return Reload(); });
  _buttonPost->OnlyOnClick(this, [this] {
    ShowWindow<ChatPostWindow>([window = Ptr<ChatWindow>(this)](std::string text) {
      if (!window) throw Cancelled();
      return window->PostsChat(std::move(text));
    });
  });
  _buttonStamp->OnlyOnClick(this, [this] {
    ShowWindow<ChatStampWindow>(
        {this, [this](int stampId) {
           Post({.kind = ConstChat::Stamp, .chatId = ChatId(), .stampId = stampId}).Forget();
         }});
  });
  _buttonPrivateList->OnlyOnClick(this, [this] { OpenPrivateList(); });
  _buttonDelete->OnlyOnClick(this, [this] { return DeleteChat(); });
  _buttonPin->onClick().Add(this, &ChatWindow::SetPinAction);
}

// ---------------------------------------------------------------- rooms
void ChatWindow::OpenChatRoom(int64_t userId, int chatType) {
  _userId = userId;
  _tabs->SwitchView(TabOf(chatType));
}
void ChatWindow::OnChangeTab(int index) {
  _chatType = WORLD + index;
  if (!IsPrivate()) {
    _userId = NOBODY;
  } else if (_userId == NOBODY) {
    auto& rooms = ChatAPI::Inst().PrivateChatRooms();
    if (auto room = std::ranges::find_if(rooms, &ChatRoomData::IsOpen); room != rooms.end())
      _userId = room->target_user_id;
  }
  SetChatView();
}
void ChatWindow::SetChatView() {
  _textTitle->text = TITLES[TabOf(_chatType)];
  _sideListView->SetActive(IsPrivate());
  _partnerButtons->SetActive(_userId != NOBODY);
  _postList->ShowRoom(ChatId());
  if (ChatId() != NOBODY) ChatAPI::Inst().ShowLastPostIdRecord(ChatId());
  ActiveTabButtons();
  if (IsPrivate()) UpdatePrivateChat();
}
void ChatWindow::ActiveTabButtons() {
  auto& chat = ChatAPI::Inst();
  auto show = [this](int chatType, bool isShown, bool hasNews) {
    _tabs->TabButton(TabOf(chatType))->object()->SetActive(isShown);
    _tabs->SetButtonBadge(TabOf(chatType), hasNews);
  };
  auto& rooms = chat.PrivateChatRooms();
  show(GUILD, chat.IsInGuild(), chat.HasBadge(GUILD));
  show(PRIVATE, !rooms.empty(),
       std::ranges::any_of(rooms, [&](auto& room) { return chat.HasBadge(room.target_user_id); }));
  show(LEGION, chat.IsLegionChatOpen(), chat.HasBadge(LEGION));
}
void ChatWindow::UpdateBadges() {
  ActiveTabButtons();
  for (auto& [partnerId, item] : _sideList) item->UpdatePropertyValues(_userId);
}
void ChatWindow::UpdatePrivateChat() {
  auto& chat = ChatAPI::Inst();
  _sideList.RemoveIf([&](int64_t partnerId, auto& item) {
    if (!chat.HasRoom(partnerId)) item->object()->Destroy();
    return !item;
  });
  for (auto& room : chat.SortedPrivateChatRooms()) {
    auto& item = _sideList[room.target_user_id];
    if (!item) {
      item = _sideItemTemplate->object()->Clone(_sideListContent)->Get<ChatPrivateListItem>();
      item->object()->SetActive(true);
      item->Init(room, {this, [this](int64_t partnerId) { OpenChatRoom(partnerId, PRIVATE); }});
    }
    item->UpdatePropertyValues(_userId);
    item->object()->SetAsLastSibling();
    if (item->UserID() == _userId) _textTitle->text = item->UserName();
  }
  _buttonPin->SetSelectButton(chat.IsPin(_userId));
}
void ChatWindow::SetPinAction() {
  ChatAPI::Inst().Pin(_userId);
  UpdatePrivateChat();
}
Task<> ChatWindow::DeleteChat() {
  co_await ChatAPI::Inst().DeleteChatRoom(_userId).With(token());
  auto& rooms = ChatAPI::Inst().PrivateChatRooms();
  if (rooms.empty())
    OpenChatRoom(NOBODY, WORLD);
  else
    OpenChatRoom(rooms.front().target_user_id, PRIVATE);
}
void ChatWindow::OpenPrivateList() {
  ShowWindow<ChatPrivateListWindow>({this, [this](int64_t partnerId) { OpenChatRoom(partnerId, PRIVATE); }})
      .Then(this, [this] { IsPrivate() ? SetChatView() : ShowNews(); });
}

// ---------------------------------------------------------------- keeping fresh
void ChatWindow::OnUpdate() {
  const float interval = ChatManager::UPDATE_TIME(), delta = World::current->delta;
  const TimeSpan sincePost = ServerTimeKeeper::Inst().Now() - ChatAPI::Inst().LastPostTimeDuringAppRun;
  const double pause = interval - sincePost.TotalSeconds();
  _buttonPost->interactable = _buttonStamp->interactable = ChatId() != NOBODY && pause <= 0;
  _textPostPause->text = pause > 0 ? Format("次の投稿まで {0}秒", Up(pause)) : "";
  _buttonReload->interactable = _enableReloadTime >= interval;
  if (!IsOpened() || IsCloseCalled()) return;
  _enableReloadTime += delta;
  _autoUpdateTime += delta;
  if (_autoUpdateTime >= interval) AutoUpdateView().Forget();
}
Task<> ChatWindow::AutoUpdateView() {
  _autoUpdateTime = 0;
  auto& chat = ChatAPI::Inst();
  if (chat.IsChatTracebackPost()) co_return;  // polls would pile up behind a request that has failed
  const int64_t chatId = ChatId();
  if (!co_await chat.GetChatLatestPostsRoutine(chatId).With(token()) || chatId != ChatId()) co_return;
  ShowNews();
}
void ChatWindow::ShowNews() {
  _postList->UpdateChatDisplay();
  _postList->ShowsNewest() ? ChatAPI::Inst().ShowLastPostIdRecord(ChatId())
                           : ChatAPI::Inst().KeepAsNewPost(ChatId());
}
Task<> ChatWindow::Reload() {
  _enableReloadTime = _autoUpdateTime = 0;
  co_await ChatAPI::Inst().GetChatDataRoutine().With(token());
  SetChatView();
}

// ---------------------------------------------------------------- posting
Task<bool> ChatWindow::PostsChat(std::string text) {
  text = ConstChat::RemoveTags(WithoutWideCharacters(text));
  if (Trim(text).empty()) co_return false;
  _mentionList.Contains(text);
  const bool isPosted =
      co_await Post({.chatId = ChatId(), .message = text, .mentionJson = _mentionList.ToJson()});
  if (isPosted) _mentionList.Clear();
  co_return isPosted;
}
Task<bool> ChatWindow::Post(ChatAPI::Post post) {
  if (!co_await ChatAPI::Inst().PostChatRoutine(std::move(post), token())) co_return false;
  _enableReloadTime = _autoUpdateTime = 0;
  SetChatView();
  co_return true;
}

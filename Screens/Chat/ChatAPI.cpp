#include "Screens/Chat/ChatAPI.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Chat/ChatManager.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Vuvir/VuvirUserText.h"

using namespace Engine;
using namespace AppConstData::Chat::Type;

static constexpr auto CONTROLLER = "Chat", NO_TEXT_ID = "0";

ChatAPI& ChatAPI::Inst() { return *ChatManager::Inst()->API(); }

void ChatAPI::Init(Ptr<VuvirUserText> userText) {
  _userText = userText;
  _pagesUnderWay = 0;
  LastPostTimeDuringAppRun = {};
  Clear();
}
void ChatAPI::SetNewPostIdFromHomeResult(const APIResult& reply) {
  UpdateChatResultData(reply);
  if (IsEmpty()) ChatManager::Inst()->SetUpdateEvent();
}
Task<APIResult> ChatAPI::Request(std::string operation, Value::Map parameters) {
  const APIResult reply = co_await Server::Change(CONTROLLER, std::move(operation), std::move(parameters));
  UpdateChatResultData(reply);
  co_return reply;
}
Task<> ChatAPI::GetChatDataRoutine() {
  UpdateChatResultData(co_await Server::Change(CONTROLLER, "getChatData", {}, {.quiet = true}));
}

// ---------------------------------------------------------------- pages
Task<APIResult> ChatAPI::RequestPage(std::string operation, int64_t chatId, int64_t startPostId) {
  ++_pagesUnderWay;
  Finally ended([this] { _pagesUnderWay = std::max(_pagesUnderWay - 1, 0); });
  co_return co_await Server::Change(CONTROLLER, std::move(operation),
                                    {{"start_post_id", startPostId}, {"chatType", chatId}}, {.quiet = true});
}
Task<bool> ChatAPI::GetChatLatestPostsRoutine(int64_t chatId) {
  if (GetChatData(chatId).empty()) co_return false;
  const int64_t newest = GetChatData(chatId).front().post_id;
  GetResultLatestPost(chatId, co_await RequestPage("getChatLatestPosts", chatId, newest));
  co_return true;
}
Task<bool> ChatAPI::GetChatTracebackPostsRoutine(int64_t chatId) {
  if (GetChatData(chatId).empty()) co_return false;
  const int64_t oldest = GetChatData(chatId).back().post_id;
  GetResultTracebackPost(chatId, co_await RequestPage("getChatTracebackPosts", chatId, oldest));
  co_return true;
}

// ---------------------------------------------------------------- posting
Task<bool> ChatAPI::PostChatRoutine(Post post, Token cancel) {
  ResetPostResult();
  if (post.checkRoom && !HasRoom(post.chatId)) co_return false;
  std::string textId = NO_TEXT_ID;
  if (post.kind == ConstChat::TextMessage) {
    post.message = co_await ConvertPost(post).With(cancel);
    if (!IsAccepted()) co_return false;
    textId = co_await RegisterText(post.message).With(cancel);
    if (textId.empty()) co_return false;
  }
  LastPostTimeDuringAppRun = ServerTimeKeeper::Inst().Now();
  co_await Request("postChat", {{"text_id", textId},
                                {"stamp_id", post.stampId},
                                {"action_id", int(post.kind)},
                                {"chatType", post.chatId},
                                {"mentionJson", post.mentionJson},
                                {"post_content", post.message}})
      .With(cancel);
  co_return IsAccepted();
}
Task<std::string> ChatAPI::ConvertPost(Post post) {
  const APIResult reply = co_await Request(
      "convertPost",
      {{"post_content", post.message}, {"action_id", int(post.kind)}, {"mentionJson", post.mentionJson}});
  co_return reply["ConvertPostConvert"]["convert_post_content"].Or(post.message);
}
Task<std::string> ChatAPI::RegisterText(std::string message) {
  try {
    co_return co_await _userText->CreateUserTextAsync(std::move(message));
  } catch (const PlatformError& error) {
    Log::Write(LogType::WARNING, error.what());
  }
  Tell("メッセージを送信できませんでした");
  co_return "";
}
bool ChatAPI::IsAccepted() const {
  if (PostResult() == ConstChat::POST_RESULT_ERROR_MESSAGE) Tell(LastErrorMessage());
  return PostResult() == ConstChat::POST_RESULT_SUCCESS;
}

// ---------------------------------------------------------------- private rooms
Task<> ChatAPI::OpenPrivateChatRoomRoutine(int64_t partnerId) {
  return Request("openChatRoom", {{"target_user_id", partnerId}});
}
Task<bool> ChatAPI::ClosePrivateChatRoomRoutine(int64_t partnerId) {
  if (partnerId == WORLD || partnerId == GUILD) co_return false;
  const APIResult reply =
      co_await Server::Change(CONTROLLER, "closeChatRoom", {{"target_user_id", partnerId}});
  if (IsPin(partnerId)) Pin(partnerId);
  UpdateChatResultData(reply);
  co_return true;
}
Task<> ChatAPI::DeleteChatRoom(int64_t partnerId) {
  return Request("deleteChatRoom", {{"target_user_id", partnerId}});
}
Task<> ChatAPI::RevertDeletedChat(int64_t partnerId) {
  return Request("revertDeletedChat", {{"target_user_id", partnerId}});
}
Task<> ChatAPI::GetDeletedChatRooms() { return Request("getDeletedChatRooms", {}); }

#include "Screens/Home/PlayerInfo/ProfileComment.h"

#include "Engine/Data/Written.h"
#include "Screens/Home/PlayerInfo/UserCommentWindow.h"
#include "Scripts/Common/Network/RegisterUserText.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(ProfileComment)
FIELDS_IN(ProfileComment, Component, _textComment)

void ProfileComment::Show(const APIResult& profile) {
  _textComment->text = Written(profile.GetValue("comment", ""));
  _commentAppID = profile.GetValue<int64_t>("comment_app_id");
  _commentTextID = profile.GetValue<int64_t>("comment_text_id");
}
void ProfileComment::Edit() {
  const Action<std::string> onChanged(this, &ProfileComment::SendComment);
  ShowWindow<UserCommentWindow>(
      WindowName::USER_COMMENT,
      [onChanged, comment = _textComment->text](auto window) { window->Init(comment, onChanged); });
}
void ProfileComment::SendComment(std::string comment) {
  Start(Common::Inst().get(), [&] { return Store(this, comment, _commentAppID, _commentTextID); }).Forget();
}
Task<> ProfileComment::Store(Ptr<ProfileComment> view, std::string comment, int64_t appID, int64_t textID) {
  constexpr auto FAILURE = "コメントを変更できませんでした";
  const std::string id = co_await RegisterUserText(comment, {appID, textID}, FAILURE);
  const APIResult reply = co_await Server::Change("Home", "setUserComment", {{"text_id", id}});
  if (reply.GetValue<int>("result_code") != 0) co_return void(Tell("エラー", FAILURE));
  if (view) view->_textComment->text = Written(reply.GetValue("Comment", ""));
}

#include "Scripts/Vuvir/DedizUzurodUVAVovovad.h"

#include "Engine/Device/Device.h"
#include "Scripts/Common/Environment.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;

DedizUzurodUVAVovovad::Arguments DedizUzurodUVAVovovad::ParseCommandLines() {
  Arguments all;
  for (size_t i = 1; i < Device::arguments.size(); ++i) {
    std::string_view argument = Device::arguments[i];
    if (!argument.starts_with('/')) continue;
    argument.remove_prefix(1);
    auto pair = Split(argument, argument.find('=') != argument.npos ? "=" : "-");
    if (pair.size() == 2) all.Set(pair[0], pair[1]);
  }
  return all;
}
std::optional<int> DedizUzurodUVAVovovad::TryGetVuvirAppIDFromCommandLines(const Arguments& commandLines) {
  auto* text = commandLines.Find("app_id");
  if (!text) return {};
  int64_t id;
  if (ParseInteger(*text, id) == Conversion::OK && id == int(id)) return int(id);
  Log::Write(LogType::ERROR, "catch exception when parsed AppID. = " + *text);
  return {};
}
Task<> DedizUzurodUVAVovovad::CheckLogin(std::string cName, std::string fName,
                                         Action<APIResult> successCallback) {
  auto arguments = ParseCommandLines();
  auto *viewer = arguments.Find(KEY_VIEWER_ID), *once = arguments.Find(KEY_ONETIME_TOKEN);
  if (!viewer || !once) co_return;
  EnableLogin = true;
  if (LastOnetimeToken.empty()) LastOnetimeToken = *once;
  auto refused = std::make_shared<bool>();
  auto login =
      Net->Load(cName, fName,
                {{"vid", Value(*viewer).To<int>()}, {"onetime_token", LastOnetimeToken}, {"is_adult", false}},
                {this,
                 [this, successCallback](const APIResult& reply) {
                   EnableLogin = true;
                   successCallback(reply);
                 }},
                {this, [refused](const NetManager::ResultInfo& result) {
                   return *refused = result.Code == ResultCode::GAME_PLAYER_API_ERROR ||
                                     result.Code == ResultCode::EXPIRED_GAME_PLAYER_TOKEN;
                 }});
  co_await login.ToTask(token());
  if (!*refused) co_return;
  EnableLogin = false;
  co_await ShowFailedLoginCheckPopup();
  throw Cancelled();
}
Task<> DedizUzurodUVAVovovad::ShowFailedLoginCheckPopup() {
  co_await OpenErrorWindow("ログイン認証に失敗しました\nHARBEL LAUNCHERから再起動してください").With(token());
  World::current->quit = true;
}
Task<> DedizUzurodUVAVovovad::ShowErrorWindow(std::string text) {
  Completion<> closed{nullptr};
  ErrorWindow::OpenErrorWindow("", text, ErrorWindow::CLOSE, [closed](ErrorWindow::Result) { closed.Set(); });
  co_await closed;
}

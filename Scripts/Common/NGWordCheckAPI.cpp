#include "Scripts/Common/NGWordCheckAPI.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

Task<bool> NGWordCheckAPI::CheckAsync(bool isStrict, std::vector<std::string> texts, Token token) {
  const auto reply = co_await Server::Ask("NGWordCheck", "check",
                                          {{"texts", Join(",", texts)}, {"isStrict", isStrict}}, token);
  const auto passed = reply["NGWordCheckAPI"]["status"].Rows<bool>();
  if (std::ranges::count(passed, false) == 0) co_return true;
  Tell("エラー", "NGワードが含まれています");
  co_return false;
}

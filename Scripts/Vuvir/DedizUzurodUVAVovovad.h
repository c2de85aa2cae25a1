// Logs the player in when the platform's desktop launcher has started the client: the launcher hands the
// player's number and a token over on the command line.
// Offered: nothing here uses it.
#pragma once
#include "Scripts/Common/Network/NetManager.h"

class DedizUzurodUVAVovovad : public Engine::Component {
 public:
  static constexpr const char *KEY_VIEWER_ID = "viewer_id", *KEY_ONETIME_TOKEN = "onetime_token";
  using Arguments = Engine::Map<std::string, std::string>;
  bool EnableLogin = false;
  std::string LastOnetimeToken;  // the first one of the process serves for every later login

  static Arguments ParseCommandLines();  // "/name=value" and "/name-value"
  static std::optional<int> TryGetVuvirAppIDFromCommandLines(
      const Arguments& commandLines = ParseCommandLines());
  // A refused login shows a window whose end is the program's end; whoever waits is then released.
  Engine::Task<> CheckLogin(std::string cName, std::string fName, Engine::Action<APIResult> successCallback);
  Engine::Task<> ShowFailedLoginCheckPopup();

  // To be set before the login.
  Engine::Ptr<NetManager> Net;
  // Shows a text with a button to close it, which ends the task.
  std::function<Engine::Task<>(std::string text)> OpenErrorWindow = ShowErrorWindow;

 private:
  static Engine::Task<> ShowErrorWindow(std::string text);
};

// Registers what players write for others to see with the distribution platform, which inspects it and gives
// it a number. Screens then send only that number to the game server.
#pragma once
#include "Scripts/Common/Environment.h"
#include "Scripts/Common/Payment/VuvirNativeSdkHandler.h"

class VuvirUserText : public Engine::Component {
 public:
  ENUM_IN_CLASS(Route, Create = 1, Update, Remove)
  struct VuvirTextData {  // one job
    int64_t TEXT_ID = 0;  // of a text that is there already
    std::string DATA, APP_ID;
  };
  using Receiver = Engine::Action<std::string>;   // of the text's id
  Engine::Ptr<VuvirNativeSdkHandler> SdkHandler;  // set by the hub

  // A stored text can be changed only under the app id with which it was registered; else it is registered
  // anew.
  static bool IsUpdatableEnv(int appID);
  // The receiver hears of a success only.
  void CreateUserText(std::string Text, Receiver receiver);
  void UpdateUserText(int64_t TextID, std::string Text, Receiver receiver, int AppID = Environment::AppID);
  void DeleteUserText(int64_t TextID, int AppID = Environment::AppID);
  // The id, or a PlatformError when the text was not accepted.
  Engine::Task<std::string> CreateUserTextAsync(std::string text);
  Engine::Task<std::string> UpdateUserTextAsync(int64_t textID, std::string text);

 private:
  Engine::Task<std::string> ChagneUserText(VuvirTextData item, Route route);
};

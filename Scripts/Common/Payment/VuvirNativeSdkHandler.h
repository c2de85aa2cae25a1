// The distribution platform around the game: it names the player, forwards the login, inspects what players
// write and has menus of its own.
#pragma once
#include "Engine/Core/Scene.h"
#include "Engine/Device/Platform.h"
#include "Scripts/Common/Network/APIResult.h"

class NetManager;

class VuvirNativeSdkHandler : public Engine::Component {
 public:
  static constexpr const char* KEY_POST_KVL = "kvl_adult";
  std::string AppID, VuvirGamesId;  // empty until initialised

  // Ends with a PlatformError when the platform cannot be initialised; it may be tried again.
  Engine::Task<> InitializeAsync();
  Engine::Task<> CheckTitle();         // logs the player in; ends also when the login was given up
  Engine::Task<> RequestNativeInit();  // the login request alone
  Engine::Task<Engine::Platform::Posted> PostMakeRequest(std::string url, Engine::Platform::Pairs postData);
  // Registers (POST), changes (PUT) or removes (DELETE) a text that a player has written.
  Engine::Task<Engine::Platform::Inspected> Inspection(std::string method, std::string textId,
                                                       std::string text);
  Engine::Ptr<Engine::SceneObject> InstantiateNavigation();
  void OpenUpdateMenu();
  bool IsInitialized() const { return _isInitialized; }

  // Set by the hub.
  Engine::Ptr<NetManager> Net;
  Engine::Action<APIResult> OnSuccessAppInit;  // takes the reply of the login
  std::function<std::unique_ptr<Engine::Platform>()> MakePlatform = Engine::MakeLocalPlatform;

 private:
  Engine::Platform& Sdk();
  std::unique_ptr<Engine::Platform> _sdk;
  bool _isInitialized = false;
};

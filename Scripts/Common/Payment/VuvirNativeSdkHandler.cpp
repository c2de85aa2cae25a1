/*
 * Wraps the platform's library for the game and logs the player in on the game server.
 * InitializeAsync has to succeed first: it creates the platform and fills the two ids that the
 * login request sends. CheckTitle then clears the ready flag and sends that login, and the flag
 * returns only with a reply. The remaining calls pass straight through to the platform.
 */
#include "Scripts/Common/Payment/VuvirNativeSdkHandler.h"

#include "Engine/Device/Settings.h"
#include "Scripts/Common/Network/NetManager.h"

using namespace Engine;

namespace {
constexpr int UPDATE_MENU = 9;
}

// Throws until InitializeAsync has created the platform, so callers need no null check of their
// own.
Platform& VuvirNativeSdkHandler::Sdk() {
  if (!_sdk) throw PlatformError("the platform has not been initialised");
  return *_sdk;
}
Task<> VuvirNativeSdkHandler::InitializeAsync() {
  // Clears what an earlier try left and makes a new platform, so that a failed start can be
  // repeated.
  _isInitialized = false;
  VuvirGamesId.clear();
  _sdk = MakePlatform();
  Platform::Settings settings{.appId = Settings::Text("PLATFORM_APP_ID"),
                              .consumerKey = Settings::Text("PLATFORM_CONSUMER_KEY"),
                              .consumerSecret = Settings::Text("PLATFORM_CONSUMER_SECRET"),
                              .environment = "prod",
                              .developmentMode = "Service",
                              .gameName = "vantor_x"};
  auto answer = co_await _sdk->Initialize(settings).With(token());
  // ALREADY_INITIALIZED counts as success too. After any other answer the flag stays false and
  // VuvirGamesId empty.
  if (answer.status != Platform::SUCCESS && answer.status != Platform::ALREADY_INITIALIZED)
    throw PlatformError(answer.message);
  AppID = settings.appId;
  VuvirGamesId = answer.gamesId;
  _isInitialized = true;
}
Task<> VuvirNativeSdkHandler::CheckTitle() {
  // If the login is given up, IsInitialized stays false although the platform itself can still be
  // used.
  _isInitialized = false;
  return RequestNativeInit();
}
Task<> VuvirNativeSdkHandler::RequestNativeInit() {
  auto login = Net->PostMakeRequest("Index", "nativeInit", {{"vuvir_user_id", VuvirGamesId}, {"aid", AppID}},
                                    {this, [this](const APIResult& reply) {
                                       // The handler runs before the flag is set, so whoever sees
                                       // IsInitialized turn true here finds the reply already
                                       // dealt with.
                                       OnSuccessAppInit(reply);
                                       _isInitialized = true;
                                     }});
  co_await login.ToTask(token());
}
Task<Platform::Posted> VuvirNativeSdkHandler::PostMakeRequest(std::string url, Platform::Pairs postData) {
  return Sdk().PostMakeRequest(std::move(url), std::move(postData));
}
Task<Platform::Inspected> VuvirNativeSdkHandler::Inspection(std::string method, std::string textId,
                                                            std::string text) {
  return Sdk().Inspect(std::move(method), "@app", std::move(textId), std::move(text));
}
Ptr<SceneObject> VuvirNativeSdkHandler::InstantiateNavigation() { return Sdk().MakeNavigation(); }
void VuvirNativeSdkHandler::OpenUpdateMenu() { Sdk().OpenMenu(UPDATE_MENU); }

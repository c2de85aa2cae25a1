#include "Scripts/Debug/DebugLaunch.h"

#include "Libraries/Orrel/Utils/LogUtil.h"
#include "Scripts/Common/BuildStamp.h"
#include "Scripts/Common/Environment.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

Task<> DebugLaunch::Launch(Token token) {
  co_await Until([] { return Common::HasInstance(); }, token);
  if (Common::Inst()->AppInitialized) co_return;
  Environment::SetServer(Environment::ServerID(BuildStamp::DEFAULT_SERVER));
  co_await Common::Inst()->OnAppLaunchInit().With(token);
}
Task<> DebugLaunch::LoadGame(Token token) {
  const auto hub = Common::Inst();
  co_await hub->AccountManager->LoadData(hub->NetManager).With(token);
  co_await hub->AccountManager->CreateNewUser(hub->NetManager).With(token);
  co_await MasterData::PreLoadForUserIcon(hub->NetManager).With(token);
  co_await MasterData::LoadAll(hub->NetManager, hub->AssetCatalog).With(token);
  co_await hub->PreloadGlobalAndAssetCache(token);
  co_await UserData::LoadAll(hub->NetManager).With(token);
}
Task<std::optional<APIResult>> DebugLaunch::Request(std::string operation, Value::Map parameters,
                                                    Token token) {
  if (Environment::ConnectServer == Environment::ServerID::PROD) {
    LogUtil::LogWarning("Debug/" + operation + " is not sent to PROD.");
    co_return std::nullopt;
  }
  co_return co_await Server::Ask("Debug", operation, parameters, token);
}

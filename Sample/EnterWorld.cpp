/*
 * Brings up the hub and then awaits one loading step after another, so that the account is settled
 * before master data, user data and the asset cache are loaded.
 */
#include "Sample/EnterWorld.h"

#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

Task<> EnterSampleWorld() {
  Common::RuntimeInit();
  while (!Common::HasInstance()) co_await NextFrame();
  co_await NextFrame();
  auto hub = Common::Inst();
  co_await hub->OnAppLaunchInit();
  co_await hub->OnTitleInit({});
  co_await hub->AccountManager->LoadData(hub->NetManager);
  // Without a server ID after LoadData, a user is created here first.
  if (!hub->AccountManager->UseServerID) co_await hub->AccountManager->CreateNewUser(hub->NetManager);
  co_await MasterData::LoadAll(hub->NetManager, hub->AssetCatalog);
  co_await UserData::LoadAll(hub->NetManager);
  co_await hub->AssetCache->Preload();
}

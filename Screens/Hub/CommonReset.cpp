// The way back to the title, and what is emptied there.
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Chat/ChatManager.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Preregister/PreregisterSceneManager.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/AppDeviceUUID.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/DownloadTextureManager.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"
#include "Scripts/Common/Window/OldWindowManager.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

void Common::ReturnTitle() {
  _isReturningTitle = true;
  NetManager->RecoverFromError(false);
  if (GlobalMenu()) GlobalMenu()->SlideOutWithFooter();
  ErrorWindow::DropWaiting();
  OldWindowManager->CloseAll();
  WindowManager->CloseAllWindow().Forget();
  if (PreregisterSceneManager::HasInstance())
    return PreregisterSceneManager::Inst()->Restart();  // it has no title
  Fade->SetupFadeImageType(FadeController::FadeImageType::COLOR).Forget();
  Fade->SetColor({0, 0, 0});
  if (AssetCatalog->IsInitialized())
    SceneChanger->ChangeSceneFromLocal("Title", 0.1f, true, true);
  else
    World::current->scenes.Load("Title").Forget();
}
Task<> Common::ResetAppFlow() {
  ErrorWindow::DropWaiting();
  co_await WindowManager->CloseAllWindow();
  if (GlobalFooter()) GlobalFooter()->SlideOutUI();
  if (GlobalMenu()) GlobalMenu()->SlideOutUI();
  co_await Fade->SetupFadeImageType(FadeController::FadeImageType::COLOR);
  Fade->SetColor({0, 0, 0});
  SceneChanger->ChangeSceneFromLocal("Title", 0.1f, true, true);
}
void Common::ResetApp() { ResetAppFlow().Forget(); }

void Common::CommonCleanup() {
  const Finally arrive([this] { _isReturningTitle = false; });  // the flows that end here ask for it
  _isAssetErrorShown = false;
  TitleInitialized = UserInitialized = false;
  NetManager->Reset();
  BattleLauncher->CleanForce();  // a live that still loads must not miss its screen
  SceneChanger->Clean();
  ErrorWindow::DropWaiting();
  WindowManager->CloseAllWindow().Forget();
  AdvManager->CleanTmpEngine();
  UserData::Inst().Clean();
  NeedUpdateTotalPower = false;
  ClearMissionInfo.Clear();
  PooledMstContentRelease = {};
  PooledMstContentTutorial = {};
  LoadingPanel->Cleanup();
  SharedPrefs->ForgetPending();
  SoundManager::Inst()->UnloadPermanentCache();
  SoundManager::Inst()->UnloadCacheAll();
  if (GlobalCanvasView) GlobalCanvasView->object()->Destroy();
  if (GlobalReceiveAnimationCanvas) GlobalReceiveAnimationCanvas->object()->Destroy();
  ExternalTextureLoader->CleanLoadedCache();
  ChatManager::Inst()->Init(VuvirNativeSdkHandler);
  AssetCache->Clear();
  AssetLoader->Clear();
  AssetCatalog->UnloadAllAssets(true);
  OnNewPlayer::Run();
}

Task<> Common::DeleteAccount(bool withServer, std::function<void()> onSuccess,
                             std::function<void()> onError) {
  if (withServer)
    co_await Server::Change("AccountLink", "deleteAccount", {{"uuid", AppData() ? AppData()->UUID : ""}},
                            {.onError =
                                 [onError](const ::NetManager::ResultInfo&) {
                                   if (onError) onError();
                                   return false;
                                 }})
        .With(token());
  try {
    AppDeviceUUID::DeleteUUID();
    Prefs::DeleteAll();
  } catch (const std::exception&) {  // the account has gone all the same
    Errors::Report(std::current_exception());
  }
  if (onSuccess) onSuccess();
}
void Common::Shutdown() {
  NetManager->Shutdown();
  TapGuardActivity(true);
}

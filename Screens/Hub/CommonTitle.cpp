// Launch, title and what is loaded between the title and the first screen.
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/CachingBundle.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/LogUtil.h"
#include "Libraries/Orrel/Utils/ResourceAdapter.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/AppDataAccessor.h"
#include "Scripts/Common/AppDeviceUUID.h"
#include "Scripts/Common/AppPermission.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/DownloadTextureManager.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Loading/SceneLoadingGauge.h"
#include "Scripts/Common/Loading/TipsController.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Payment/VuvirNativeSdkHandler.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Sound/SoundService/VantorSoundService.h"
#include "Scripts/Common/TouchEffectController.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/Window/RetryUntilDone.h"

using namespace Engine;

static constexpr double LOGIN_PAUSE = 1;  // before a login that has brought no token is tried again

// Content that simply is not there is the business of whoever asked for it; anything else is a broken
// connection.
static bool IsBroken(std::exception_ptr error) {
  try {
    std::rethrow_exception(error);
  } catch (const NotLoadedException&) {
    return false;
  } catch (const std::exception& e) {
    Log::Write(LogType::ERROR, std::string("[Common] asset: ") + e.what());
  } catch (...) {
  }
  return true;
}

Task<> Common::OnAppLaunchInit() {
  AppInitialized = false;
  RefreshCameraList();
  co_await VuvirNativeSdkHandler->InitializeAsync();
  VuvirNativeSdkHandler->InstantiateNavigation()->SetParent(object());
  Environment::SetAppID(Value(VuvirNativeSdkHandler->AppID).To<int>());
  if (Permission) co_await Permission->Init();
  _appDataAccessor = std::make_unique<AppDataAccessor>();
  _appDataAccessor->OnLoad.Add(this, [this] { AppFPS.ApplyAppData(); });
  _touchEffectController->Init(_touchGuard->Get<Element>());
  AppInitialized = true;
}

Task<> Common::OnTitleInit(Token token) {
  CommonCleanup();
  Environment::LoginToken.clear();
  while (Environment::LoginToken.empty() || AccountManager->AccountID < 1) {
    co_await InitUserAccount(false);
    token.Check();
    if (Environment::LoginToken.empty()) co_await Seconds(LOGIN_PAUSE, Clock::REAL, token);
  }
  ResourceAdapter::ResourceRequestFromVideoPlayer::MovieDataURL = Environment::SourceMovieDataURL;
  AssetCatalogManager::SetRemoteAssetRootURL(Environment::SourceAssetCatalogRemoteURL);
  AssetCatalog->RemoveAllErrorHandler();
  co_await WaitForTitleCatalog();
  token.Check();

  AssetCatalog->AddErrorHandler(this, [this](std::exception_ptr error) {
    if (!IsBroken(error)) return;
    auto changer = ScreenChanger::Current();
    if (SceneChanger->Processing() || (changer && changer->IsChangingScene()) ||
        LoadingPanel->Gauge()->IsDisplay())
      ShowAssetError();
  });
  AssetLoader->Construct();
  ExternalTextureLoader->LoadVersionFile();
  ExternalTextureLoader->IsInited = true;
  const auto& loading = AppConfig.CurrentPlatform().QueueLoading;
  SoundManager::BattleMaxRunners = loading.BattleMaxRunners;
  VantorSoundService::VoiceMaxRunners = loading.SoundManagerVoiceMaxRunners;
  SoundManager::Inst()->Init(AppData());
  AppFPS.ApplyAppData();
  if (AppData()) AppData()->ApplyRenderingSettingsFromImageQuality();
  TitleInitialized = true;
}
// Without the catalog nothing can be shown: the player is asked until it is there.
Task<> Common::WaitForTitleCatalog() {
  return RetryUntilDone(this, [this]() -> Task<> {
    co_await AssetCatalog->Initialize(Environment::RemoteCatalogURL());
    co_await AssetCatalog->UpdateCatalog();
  });
}
Task<> Common::InitUserAccount(bool isNewUserAlways) {
  bool exists = false;
  try {
    exists = !isNewUserAlways && LoadAppData();
  } catch (const std::exception& e) {  // a damaged record must not stop every start
    Log::Write(LogType::WARNING, e.what());
  }
  Log::Write(LogType::LOG, exists ? "[Common] LoadAppData Exists." : "[Common] LoadAppData New.");
  if (!exists) {
    _appDataAccessor->NewAppData();
    SaveAppData();
  }
  co_await VuvirNativeSdkHandler->CheckTitle();
  UserInitialized = true;
}
Task<> Common::LoginFromUuid(bool isCreate) {
  NetManager::Parameters post;
  if (AppData() && !AppData()->UUID.empty()) {
    post.Set("uuid", AppData()->UUID);
    if (AppDeviceUUID::IsCreatedJustNow) post.Set("is_create", 1);
  }
  co_await NetManager->Load("Index", "index", post, {this, &Common::OnSuccessAppInit},
                            {this, [this, isCreate](const ::NetManager::ResultInfo&) {
                               if (isCreate) DeleteAppData();
                               return false;
                             }});
}
void Common::OnSuccessAppInit(const APIResult& result) {
  AccountManager->SetAccountID(result["account_id"].Or(int64_t(0)));
  Environment::SetResVersion(result["res_version"].Or(""));
  Environment::SetRemoteCatalog(result["catalog_name"].Or(""));
  Environment::SetServer(Environment::ConnectServer);
  if (result.ContainsKey("ab_hash_key")) CachingBundle::AbHashKey = result["ab_hash_key"].Or("");
  if (result.ContainsKey("res_hash_key")) ::NetManager::ResHashKey = result["res_hash_key"].Or("");
}
void Common::SetEveryUpdateOnApiSuccess(const APIResult& result) {
  ReadReply(result, {{"now", [](const APIResult& now) { ServerTimeKeeper::Inst().Set(now.Or("")); }},
                     {"login_token", Environment::LoginToken}});
  if (auto menu = GlobalMenu()) menu->OnReply(result);
}
void Common::ShowAssetError() {
  if (std::exchange(_isAssetErrorShown, true)) return;
  ErrorWindow::OpenErrorWindow("エラー", LoadFailed("タイトルに戻ります"), ErrorWindow::OK_ONLY,
                               [](ErrorWindow::Result) { Inst()->ReturnTitle(); });
}

Task<> Common::PreloadGlobalAndAssetCache(Token token, std::function<void(float)> progress) {
  bool catchError = false;
  auto listener = AssetCatalog->AddErrorHandler(
      this, [&catchError](std::exception_ptr error) { catchError |= IsBroken(error); });
  Finally stopListening([&] {
    if (AssetCatalog) AssetCatalog->RemoveErrorHandler(listener);
  });
  auto report = [progress = std::move(progress)](float fraction) {
    if (progress) progress(fraction);
  };
  // After a failed load the title's own error handling takes over, and ends this by the token.
  auto checkpoint = [&] { return Until([&catchError] { return !catchError; }, token); };

  // When one fails, the others still report while this has ended.
  co_await AssetCache->Preload({}, [report](float part) { report(std::clamp(part, 0.f, 1.f) * 0.4f); });
  co_await checkpoint();
  LogUtil::AutoSnapLog("preload AssetCache");
  co_await AdvManager->InitializeAsync();
  report(0.5f);
  co_await checkpoint();
  LogUtil::AutoSnapLog("init AdvManager");
  if (!GlobalCanvasView) {
    auto blueprint = co_await AssetCatalog->LoadAssetAsync<Ptr<SceneObject>>(
        "Screen/Global/Template/GlobalCanvas.template");
    report(0.6f);
    co_await checkpoint();
    GlobalCanvasView = blueprint->Clone(GlobalCanvasRoot)->Get<::GlobalCanvasView>();
    co_await GlobalCanvasView->InitAsync();
  }
  report(0.8f);
  co_await checkpoint();
  LogUtil::AutoSnapLog("init GlobalCanvas");
  if (!GlobalReceiveAnimationCanvas) {
    auto blueprint = co_await AssetCatalog->LoadAssetAsync<Ptr<SceneObject>>(
        "Screen/Global/Template/GlobalAnimationCanvas.template");
    GlobalReceiveAnimationCanvas = blueprint->Clone(GlobalCanvasRoot)->Get<::GlobalReceiveAnimationCanvas>();
  }
  report(0.9f);
  co_await checkpoint();
  LogUtil::AutoSnapLog("init GlobalAnimationCanvas");
  co_await LoadingPanel->Tips()->InitAsync();
  report(1);
  co_await checkpoint();
  LogUtil::AutoSnapLog("init LoadingPanel.Tips");
}

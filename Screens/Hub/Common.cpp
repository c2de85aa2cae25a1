#include "Scripts/Common/Common.h"

#include "Engine/Device/Preferences.h"
#include "Engine/Draw/Camera.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Chat/ChatManager.h"
#include "Screens/Debug/DebugCanvasLoader.h"
#include "Screens/Global/FooterBadges.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/AppDataAccessor.h"
#include "Scripts/Common/DownloadTextureManager.h"
#include "Scripts/Common/Environment.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Loading/NowLoadingText.h"
#include "Scripts/Common/MainCameraSettings.h"
#include "Scripts/Common/Payment/VuvirNativeSdkHandler.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/TouchEffectController.h"
#include "Scripts/Common/UI/ClickButtonSound.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"
#include "Scripts/Common/Window/CatalogWindowLoader.h"
#include "Scripts/Common/Window/OldWindowManager.h"
#include "Scripts/Debug/DebugManager.h"

using namespace Engine;

FIELDS_IN(Common, Component, _defaultCamera, _touchGuard, GlobalCanvasRoot)

Common::Common()
    : AssetCache(std::make_unique<PreloadedAssetCache>()),
      AssetLoader(std::make_unique<::AssetLoader>()),
      AccountManager(std::make_unique<UserAccount>()),
      SharedPrefs(std::make_unique<UserSharedPrefs>()) {}
Common::~Common() = default;

void Common::RuntimeInit() {
  Environment::Reset();
  World::current->scenes.Load("Common", SceneMode::ADDITIVE).Forget();
}
Task<> Common::CheckLaunched(Token token) {
  co_await Until([] { return HasInstance() && Inst()->AppInitialized; }, token);
}

void Common::OnCreate() {
  SceneSingleton::OnCreate();
  World::current->scenes.Keep(object());
  AppFPS.ApplyDefault();

  AssetCatalog = Get<AssetCatalogManager>();
  ExternalTextureLoader = object()->Add<DownloadTextureManager>();
  SetupCameras();
  NetManager = object()->Add<::NetManager>();
  Fade = object()->GetInChildren<FadeController>(true);
  LoadingPanel = object()->GetInChildren<LoadingPanelController>(true);
  SceneChanger = object()->Add<::SceneChanger>();
  AdvManager = object()->GetInChildren<::AdvManager>(true);
  BattleLauncher = object()->GetInChildren<::BattleLauncher>(true);
  _touchEffectController = object()->GetInChildren<TouchEffectController>(true);
  WindowManager = ::WindowManager::Create(object(), TouchGuardRoot(),
                                          std::make_unique<CatalogWindowLoader>(AssetCatalog));
  OldWindowManager = SceneObject::Create("OldWindowManager", object())->Add<::OldWindowManager>();
  OldWindowManager->Init(WindowManager->WindowPartsContainer(), TouchGuardRoot());
  WindowManager->SetWindowEvent({this, [] { SoundManager::Inst()->PlayCommonSE("se_sys_window_open"); }},
                                {this, [] { SoundManager::Inst()->PlayCommonSE("se_sys_window_close"); }});
  object()->Add<ChatManager>();
  ClickButtonSound::Listen();
  LoadingPanel->Init();
  DebugManager::Create(object());
  DebugCanvasLoader::Create();

  ConnectRequests();
  ConnectScreens();
  Preferences::notStored = [] {
    if (!HasInstance()) return;
    ErrorWindow::OpenErrorWindow("エラー",
                                 "端末に設定を保存できません\n空き容量を確認してください\n\n"
                                 "このままゲームを続けることはできます",
                                 ErrorWindow::CLOSE, [](ErrorWindow::Result) {});
  };
  UserData::Inst().Updated.Add(this, [](UserDataChange changes) { FooterBadges::Refresh(changes); });
}

void Common::ConnectRequests() {
  VuvirNativeSdkHandler = object()->Add<::VuvirNativeSdkHandler>();
  VuvirNativeSdkHandler->Net = NetManager;
  VuvirNativeSdkHandler->OnSuccessAppInit = {this, &Common::OnSuccessAppInit};
  NetManager->SdkHandler = VuvirNativeSdkHandler;
  NetManager->SharedPrefs = SharedPrefs.get();
  NetManager->TimeoutSeconds = 600;
  NetManager->EveryUpdateOnApiSuccess = {this, &Common::SetEveryUpdateOnApiSuccess};
  NetManager->SetDefaultErrorHandler(
      {this, [this](const NetManager::ResultInfo& result, NetManager::Request) {
         OnApiResultDefaultError(result);
       }});
  auto bar = [this](const NetManager::Request&) {
    const bool isBarring = NetManager->IsBarring();
    TapGuardActivity(isBarring);
    BattleLauncher->CanPlayAsBackgroundForNetManager = !isBarring;
    LoadingPanel->NowLoadingText()->ShowLoadingText(NetManager->IsNetworkConnecting(),
                                                    NowLoadingText::WAIT_NET_LOAD);
  };
  for (auto* event : {&NetManager->OnQueued, &NetManager->OnStartLoading, &NetManager->OnFinishLoading})
    event->Add(this, bar);
}

void Common::ConnectScreens() {
  auto guard = [this](bool isOn) {
    constexpr uint32_t key = FadeController::FLAG_TOUCH_GUARD_SCREEN;
    isOn ? Fade->HoldTouchGuard(key) : Fade->LetGoTouchGuard(key);
  };
  ScreenChanger::OnChangeGlobalSceneBegun.Add(this, [this, guard](int, SceneChangeType) {
    guard(true);
    OldWindowManager->CloseAll();
  });
  ScreenChanger::OnChangeGlobalSceneEnd.Add(this, [this, guard](int, SceneChangeType) {
    guard(false);
    RefreshCameraList();
    SoundManager::Inst()->SetMuteUnFocused(true);
  });
  ScreenChanger::OnChangeGlobalSceneFailed.Add(this, [this, guard](int, std::exception_ptr error) {
    guard(false);
    OnScreenChangeFailed(error);
  });
  World::current->scenes.activeChanged.Add(this, [this](std::string, std::string) { RefreshCameraList(); });
  RefreshCameraList();
}

AppData* Common::AppData() const { return _appDataAccessor ? _appDataAccessor->AppData.get() : nullptr; }
std::string Common::BasePrefsKey() { return std::to_string(Inst()->AccountManager->CurrentUserID()); }
std::string Common::AccountPrefsKey() { return std::to_string(Inst()->AccountManager->AccountID); }
bool Common::LoadAppData() { return _appDataAccessor->LoadAppData(); }
void Common::SaveAppData() { _appDataAccessor->SaveAppData(); }
void Common::DeleteAppData() { _appDataAccessor->DeleteAppData(); }
bool Common::IsTermsOfUseAgreed() { return ::AppData::IsCheckTermsOfUse(); }

Token Common::SessionToken() { return GlobalMenu() ? GlobalMenu()->token() : token(); }
Ptr<GlobalMenu> Common::GlobalMenu() const { return GlobalCanvasView ? GlobalCanvasView->Menu() : nullptr; }
Ptr<GlobalFooter> Common::GlobalFooter() const { return GlobalMenu() ? GlobalMenu()->globalFooter : nullptr; }
void Common::ShowPanelTitleView(std::string title, HeaderColorMode color) {
  if (GlobalMenu()) GlobalMenu()->panelTitleView->Show({std::move(title), color}, true, false);
}

Ptr<SceneObject> Common::TouchGuardRoot() const { return _touchGuard->parent(); }
void Common::TapGuardActivity(bool isActive) { _touchGuard->SetActive(isActive); }
bool Common::IsTapGuardEnabled() const { return _touchGuard->active(); }

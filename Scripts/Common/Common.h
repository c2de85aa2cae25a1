// The hub: the one object that outlives every scene. It owns the long-lived services, connects them, and
// leads the player through the title and back to it. Its source knows the screens, so it is in Screens/Hub.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/Utils/SceneSingleton.h"
#include "Scripts/Common/AppConfig.h"
#include "Scripts/Common/AppFPS.h"
#include "Scripts/Common/Network/NetManager.h"

class AdvManager;
class AppData;
class AppDataAccessor;
class AppPermission;
class AssetCatalogManager;
class AssetLoader;
class BattleLauncher;
class ContentReleaseLockImageSet;
class FadeController;
class GlobalCanvasView;
class GlobalFooter;
class GlobalMenu;
class GlobalReceiveAnimationCanvas;
class DownloadTextureManager;
class LoadingPanelController;
class MainCameraSettings;
class OldWindowManager;
class PreloadedAssetCache;
class SceneChanger;
class ScreenInstance;
class TouchEffectController;
class UserAccount;
class UserSharedPrefs;
class VuvirNativeSdkHandler;
class WindowManager;
enum class HeaderColorMode;
struct MstContentRelease;
struct MstContentTutorial;
namespace Engine {
class Camera;
}

class Common : public SceneSingleton<Common> {
 public:
  HAS_FIELDS
  Common();
  ~Common() override;
  static void RuntimeInit();  // once, when the first scene has loaded: brings the scene of the hub
  static Engine::Task<> CheckLaunched(Engine::Token token = {});

  // ---- services
  Engine::Ptr<AssetCatalogManager> AssetCatalog;
  std::unique_ptr<PreloadedAssetCache> AssetCache;
  std::unique_ptr<::AssetLoader> AssetLoader;
  Engine::Ptr<DownloadTextureManager> ExternalTextureLoader;
  Engine::Ptr<FadeController> Fade;
  Engine::Ptr<LoadingPanelController> LoadingPanel;
  Engine::Ptr<::NetManager> NetManager;
  Engine::Ptr<::SceneChanger> SceneChanger;
  Engine::Ptr<::OldWindowManager> OldWindowManager;
  Engine::Ptr<::WindowManager> WindowManager;
  Engine::Ptr<::AdvManager> AdvManager;
  Engine::Ptr<::BattleLauncher> BattleLauncher;
  Engine::Ptr<::VuvirNativeSdkHandler> VuvirNativeSdkHandler;
  Engine::Ptr<AppPermission> Permission;  // only where the platform needs one
  std::unique_ptr<UserAccount> AccountManager;
  std::unique_ptr<UserSharedPrefs> SharedPrefs;
  ::AppConfig AppConfig;
  ::AppFPS AppFPS;

  // ---- what the services know of the running game
  bool AppInitialized = false, TitleInitialized = false, UserInitialized = false;
  bool NeedUpdateTotalPower = false;
  struct ClearMissionMessageDisplayInfo {
    bool CanDisplay = true;
    void Clear() { CanDisplay = true; }
  } ClearMissionInfo;
  // Filled and used up by the home screen.
  Engine::Map<int, const MstContentRelease*> PooledMstContentRelease;
  Engine::Map<int, const MstContentTutorial*> PooledMstContentTutorial;
  int BattleVersion = 0;
  ::AppData* AppData() const;            // none before the title has loaded it
  static std::string BasePrefsKey();     // of the player
  static std::string AccountPrefsKey();  // of the account

  // ---- the global canvases live from one title to the next
  Engine::Ptr<Engine::SceneObject> GlobalCanvasRoot;
  Engine::Ptr<::GlobalCanvasView> GlobalCanvasView;
  Engine::Ptr<::GlobalReceiveAnimationCanvas> GlobalReceiveAnimationCanvas;
  Engine::Ptr<::GlobalMenu> GlobalMenu() const;
  Engine::Ptr<::GlobalFooter> GlobalFooter() const;
  void ShowPanelTitleView(std::string title, HeaderColorMode color);

  // ---- settings of this device
  bool LoadAppData();
  void SaveAppData();
  void DeleteAppData();
  static bool IsTermsOfUseAgreed();

  // ---- start and title
  Engine::Task<> OnAppLaunchInit();
  Engine::Task<> OnTitleInit(Engine::Token token);
  Engine::Task<> InitUserAccount(bool isNewUserAlways);
  Engine::Task<> LoginFromUuid(bool isCreate);
  void OnSuccessAppInit(const APIResult& result);
  void SetEveryUpdateOnApiSuccess(const APIResult& result);
  Engine::Task<> PreloadGlobalAndAssetCache(Engine::Token token, std::function<void(float)> progress = {});

  // ---- the way back
  void OnApiResultDefaultError(::NetManager::ResultInfo resultInfo);
  // A screen could not begin: after an error to the title; after a request that the player dropped, back.
  void OnScreenFailed(Engine::Ptr<ScreenInstance> screen, std::exception_ptr error);
  bool IsReturningTitle() const { return _isReturningTitle; }
  void ReturnTitle();
  Engine::Token SessionToken();  // fires when the title begins anew
  void ResetApp();
  void CommonCleanup();
  Engine::Task<> DeleteAccount(bool withServer, std::function<void()> onSuccess = {},
                               std::function<void()> onError = {});
  void Shutdown();
  void ShowAssetError();  // tells of it and returns to the title; once in a pass

  // ---- the hub's own cover against touches
  Engine::Ptr<Engine::SceneObject> TouchGuardRoot() const;
  void TapGuardActivity(bool isActive);
  bool IsTapGuardEnabled() const;

  // ---- cameras and pictures
  Engine::Ptr<Engine::Camera> MainCamera;  // that of the interface
  void RefreshCameraList();
  // The screen as it is at the end of this frame; below 1 only its lower left part.
  Engine::Task<Engine::Picture> Capture(float quality);
  Engine::Vector2 GetSameUIPosition(Engine::Ptr<Engine::SceneObject> original,
                                    Engine::Ptr<Engine::Element> copy,
                                    Engine::Ptr<Engine::Camera> sceneMainCamera);
  void UpdateTotalPower();

  // ---- contents that have just been released
  using LockImageSets = Engine::Map<int, Engine::Ptr<ContentReleaseLockImageSet>>;
  Engine::Task<> OpenUnlockStagingContent(LockImageSets lockImageSets);
  void OpenContentTutorialWindow(const MstContentTutorial& mstContentTutorial,
                                 std::function<void()> onClose = {});
  void ChangeSceneFromContentTutorial(std::string sceneName, std::string sceneParamOrigin);

 protected:
  void OnCreate() override;

 private:
  void ConnectRequests();
  void ConnectScreens();
  void OnScreenChangeFailed(std::exception_ptr error);
  bool _isReturningTitle = false;
  Engine::Task<> WaitForTitleCatalog();
  Engine::Task<> ResetAppFlow();
  void SetupCameras();

  std::unique_ptr<AppDataAccessor> _appDataAccessor;
  Engine::Ptr<Engine::Camera> _defaultCamera;
  std::unique_ptr<MainCameraSettings> _defaultCameraSettings, _battleCameraSettings;
  Engine::Ptr<Engine::SceneObject> _touchGuard;
  Engine::Ptr<TouchEffectController> _touchEffectController;
  bool _isAssetErrorShown = false;
};

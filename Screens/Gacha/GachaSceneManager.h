// The recruiting screen: a tab for each gacha, and the page of the one that is chosen.
#pragma once
#include "Screens/Gacha/GachaBanner.h"
#include "Screens/Gacha/GachaPageBase.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Screens/Main/BaseLoadWaitScreen.h"

class GachaSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  static constexpr int GACHA_BANNER_DISPLAY_MAX = 6;
  static constexpr const char* GACHA_SHOW_PAGE_ID = "PAGE_ID";  // opens at this page
  static inline int SelectedCampPageID = 0;                     // of the tab that stands for all labels

  void LoadMasterData(const APIResult& result);
  void LoadUserData(const APIResult& result);
  Engine::Task<> LoadPage(int pageID);
  bool OpenReloadDialogIfNeeded(int pageID);
  void OpenDateChangeDialog();
  void ReloadScene();
  void SetLockCheckUpdateTime(bool isLock) { _isLockCheckUpdateTime = isLock; }
  bool OnError(const NetManager::ResultInfo& error);
  void SetUIActive(bool on);
  void ShowFrame();  // the global menu as this screen wants it
  Engine::Ptr<Engine::SceneObject> RootCanvas() const { return _rootCanvas; }
  Engine::DateTime InitializedTime() const { return _initializedTime; }

  static void Build(Engine::Ptr<GachaSceneManager> screen);

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void OnLoaded() override;
  void OnDestroy() override;

 private:
  Engine::Task<> LoadTab();
  Engine::Task<Engine::Picture> GetBannerSprite(int pageID);
  std::pair<bool, std::string> IsLockPage(int pageId) const;
  Engine::Task<> SelectTab(int pageID);
  static std::string LastPageKey();
  Engine::Ptr<Engine::SceneObject> _rootCanvas, _rootPage, _rootUI, _rootBanner;
  Engine::Ptr<Engine::Button> _buttonHistory;
  Engine::Ptr<Engine::ScrollView> _scrollTab;
  Engine::Ptr<GachaPageBase> _currentGachaPage;
  int _currentPageID = 0;
  std::vector<Engine::Ptr<GachaBanner>> _gachaBanners;
  bool _isOpenExtendRewardMissionSelectGacha = false, _isLockCheckUpdateTime = false;
  std::string _selectGachaLockText;
  Engine::DateTime _initializedTime;
};

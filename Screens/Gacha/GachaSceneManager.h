// The recruiting screen: a tab for each gacha, and the page of the one that is chosen.
#pragma once
#include "Engine/Core/PerPlayer.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class GachaBanner;
class GachaPageBase;
struct MstGachaPage;

class GachaSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  static constexpr int GACHA_BANNER_DISPLAY_MAX = 6;
  static constexpr const char* GACHA_SHOW_PAGE_ID = "PAGE_ID";  // opens at this page
  static inline Engine::PerPlayer<int> SelectedCampPageID;      // of the tab that stands for all labels
  static const MstGachaPage* FindPage(int pageID);              // until the next reply of the gacha

  void LoadMasterData(const APIResult& result);
  void LoadUserData(const APIResult& result);
  Engine::Task<> LoadPage(int pageID);
  Engine::Task<> ReloadPageFromCamp();
  void SetUIActive(bool on);
  void ShowFrame();  // the global menu as this screen wants it

  bool OpenReloadDialogIfNeeded(int pageID);  // the day has changed, or the page's time is over
  void OpenDateChangeDialog();
  static void ReloadScene();
  void SetLockCheckUpdateTime(bool isLock) { _isLockCheckUpdateTime = isLock; }
  static bool OnError(const NetManager::ResultInfo& error);  // claims those after which all is loaded again

  Engine::Ptr<Engine::SceneObject> RootCanvas() const { return _rootCanvas; }
  Engine::DateTime InitializedTime() const { return _initializedTime; }

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void OnLoaded() override { ShowNotices().Forget(); }

 private:
  Engine::Task<> LoadTab();
  Engine::Task<> ShowBanner(Engine::Ptr<GachaBanner> banner);
  Engine::Task<> SelectFirstTab(int wantedPageID);
  Engine::Task<> SelectTab(int pageID);
  bool IsLockPage(int pageID) const;
  Engine::Task<> OpenHistory();
  Engine::Task<> ShowNotices();
  Engine::Task<> ShowExpiredTicket(GiftData ticket);

  Engine::Ptr<Engine::SceneObject> _rootCanvas, _rootPage, _rootUI;
  Engine::Ptr<Engine::Button> _buttonHistory;
  Engine::Ptr<Engine::ScrollView> _scrollTab;
  Engine::Ptr<GachaBanner> _templateBanner;

  Engine::Ptr<GachaPageBase> _currentGachaPage;
  int _currentPageID = 0;
  std::vector<Engine::Ptr<GachaBanner>> _gachaBanners;
  bool _isOpenExtendRewardMissionSelectGacha = false, _isLockCheckUpdateTime = false;
  std::string _selectGachaLockText, _showContentTutorialInfoName;
  int64_t _standardChoiceGachaTicketAmount = 0;  // grows with each notice of an expired ticket
  std::vector<GiftData> _expiredTicketList;
  Engine::DateTime _initializedTime;
};

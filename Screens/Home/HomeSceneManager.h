// The home screen: the player's idols, who live and talk there, the way into the main quest, and what it has
// earned meanwhile. On its way in it tells everything that is new.
#pragma once
#include "Screens/Home/UserHomeSetting.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class HomeEntryNotices;
class HomeIdleRewardView;
class HomeIdolsView;
class HomeMainQuestButton;
class HomeMessageController;

class HomeSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  static bool IsTopScreen();  // nothing lies over the home screen

  void SetActiveGlobalMenu();
  void ShowUIList(bool isShow);
  void PlayHomeBGM();
  void SetNotPlayingUnitVoice(bool on) { _isNotPlayUnitVoice = on; }
  bool IsNotPlayUnitVoice() const { return _isNotPlayUnitVoice; }
  void DisposeUnitTouchEvent();
  Engine::Ptr<::HomeMainQuestButton> HomeMainQuestButton() const { return _homeMainQuestbutton; }

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void OnDestroy() override;

 private:
  Engine::Task<> LoadData();
  Engine::Task<> LoadDataSeparatedAsync();
  Engine::Task<> ShowHome();
  void SetupMainQuestButton();
  void Subscribe();
  Engine::Task<> ApplyHomeSetting(UserHomeSetting setting, APIResult reply);
  Engine::Task<> PlayFirstVisit(std::string script);
  Engine::Task<> HideFirstVisitCoverLater();
  Engine::Task<> StartTalkAfterBattleResult();

  Engine::Ptr<HomeIdolsView> _idolsView;
  Engine::Ptr<HomeMessageController> _homeMessageController;
  Engine::Ptr<HomeIdleRewardView> _idleRewardView;
  Engine::Ptr<::HomeMainQuestButton> _homeMainQuestbutton;
  Engine::Ptr<HomeEntryNotices> _notices;
  Engine::Ptr<Engine::SceneObject> _firstVisitBgObj;
  std::vector<Engine::Ptr<Engine::SceneObject>> _switchShowUiList;

  APIResult _apiResult;  // of this visit
  UserHomeSetting _userHomeSettingData;
  bool _isNotPlayUnitVoice = false;
};

// The home screen's own part of the frame. It outlives the screen, which listens to it: the mode without
// interface, the settings of the home, cleared missions of the main quest.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Home/UserHomeSetting.h"
#include "Scripts/Common/Network/APIResult.h"

class GlobalEventBannerView;
class HomeEventBeginnerInfo;
class HomeSettingWindow;
struct HomeSettingData;

class HomeGlobalMenu : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<> OnOpenHomeSetting, OnCloseHomeSettingWindow;
  Engine::Event<UserHomeSetting, APIResult> OnChangeHomeSettingData;
  Engine::Event<int> OnClearMainQuestMission;   // stages up to the next reward
  Engine::Reactive<bool> OnChangeUIMode{true};  // the interface is shown
  Engine::Ptr<GlobalEventBannerView> EventBannerView;

  void StartSubscribe();  // after every refresh of the menu
  void SwitchUIViewMode();
  void ShowHomeGlobalMenu(bool isShown) { _objHomeGlobalMenu->SetActive(isShown); }
  void ShowHomeEditWindow();
  void UpdateEventBeginnerInfo(const APIResult& reply);  // of every reply; it counts only at home
  void UpdateMainQuestMissionUI(int stageCountToNextMainQuestReward) {
    OnClearMainQuestMission(stageCountToNextMainQuestReward);
  }

 private:
  Engine::Task<> SaveHomeSetting(HomeSettingData data, Engine::Ptr<HomeSettingWindow> window);

  Engine::Ptr<Engine::Button> _uiChangeModeButton;
  Engine::Ptr<Engine::SceneObject> _objHomeGlobalMenu;
  Engine::Ptr<HomeEventBeginnerInfo> _homeEventBeginnerInfo;
  Engine::EventBase::Id _onClickGlobalTapArea;
};

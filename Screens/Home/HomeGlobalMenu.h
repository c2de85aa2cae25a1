// The home screen's own part of the frame. It outlives the screen, which listens to it: the mode without
// interface, the settings of the home, cleared missions of the main quest.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Home/UserHomeSetting.h"
#include "Scripts/Common/Network/APIResult.h"

struct HomeSettingData {  // what the player has chosen
  std::vector<int> UnitIds;
  int DistanceMode = 0, BgId = 0;
  static std::string GetHomeUnitIdToString(const std::vector<int>& ids);
};

class HomeGlobalMenu : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<> OnOpenHomeSetting, OnCloseHomeSettingWindow;
  Engine::Event<UserHomeSetting, APIResult> OnChangeHomeSettingData;
  Engine::Event<int> OnClearMainQuestMission;   // stages up to the next reward
  Engine::Reactive<bool> OnChangeUIMode{true};  // the interface is shown

  void StartSubscribe();  // after every refresh of the menu
  void SwitchUIViewMode();
  void ShowHomeGlobalMenu(bool isShown) { objHomeGlobalMenu->SetActive(isShown); }
  void ShowHomeEditWindow();
  // Ends as cancelled when the request was dropped: the settings stay open for a correction.
  Engine::Task<> SaveHomeSetting(HomeSettingData data);
  void UpdateMainQuestMissionUI(int stageCountToNextMainQuestReward) {
    OnClearMainQuestMission(stageCountToNextMainQuestReward);
  }

 private:
  Engine::Ptr<Engine::Button> uiChangeModeButton;
  Engine::Ptr<Engine::SceneObject> objHomeGlobalMenu;
  Engine::EventBase::Id _onClickGlobalTapArea;
};

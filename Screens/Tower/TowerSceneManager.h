// The tower's screen: one road at a time, area by area, with the player's favourite idol on the next stage.
#pragma once
#include "Screens/Tower/Road/TowerStageInfoScrollView.h"
#include "Screens/Tower/TowerAreaMapView.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class TowerCampSelectItem;
class TowerSkeletonVisualView;
class TowerStageClearAnimationView;

class TowerSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void OnLateUpdate() override { _areaMapView->EndRoadAt(_towerScrollView->GetRoadTop()); }

 private:
  using ScrollTargetType = TowerStageInfoScrollView::ScrollTargetType;
  void InitButtonAndSubscription();
  void InitCampTab();
  void OnClickTab(const UserTower& road);
  Engine::Task<> GoBack();

  Engine::Task<> ChangeCamp(int campId);
  Engine::Task<> ChangeArea(int campId, int sectionId, ScrollTargetType target, bool checkOpenTower = true);
  void SetCurrentCamp(int campId);
  Engine::Task<> ShowRoad(ScrollTargetType target, int stageId, Engine::Token token);
  Engine::Task<> UpdateView(ScrollTargetType target, Engine::Token token);
  Engine::Task<> PlayClear(MstTowerStage clearedStage, int congratulationRank, Engine::Token token);
  Engine::Task<> OpenCongratulationWindow(int rank, Engine::Token token);
  UserTower CurrentRoad() const;

  Engine::Ptr<Engine::Button> _backButton, _rankingButton, _questButton, _resetButton;
  Engine::Ptr<Engine::SceneObject> _campVerticalLayout;
  Engine::Ptr<TowerCampSelectItem> _campSelectItemTemplate;
  Engine::Ptr<TowerStageInfoScrollView> _towerScrollView;
  Engine::Ptr<TowerSkeletonVisualView> _skeletonView;
  Engine::Ptr<TowerAreaMapView> _areaMapView;
  Engine::Ptr<TowerStageClearAnimationView> _clearAnimationView;

  Engine::Map<int, Engine::Ptr<TowerCampSelectItem>> _campTabs;
  SceneParametersPtr _parameters;
  int _currentCampId = 0;
  TowerAPI::Shared _towerAPI = std::make_shared<TowerAPI>();
  Engine::CancelSource _latestChange;
};

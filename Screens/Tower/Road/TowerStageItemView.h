// One stage of the road: its building, its panel, and at the ends of an area the ways to the next one.
#pragma once
#include "Screens/Tower/TowerAPI.h"

class TowerStageIcon;
class TowerStageInfoView;

class TowerStageItemView : public Engine::Component {
 public:
  HAS_FIELDS
  struct Stage {
    int CampId, StageId;
    std::string IconPath;
    bool IsCleared, CanChangeNextArea, CanChangePrevArea, IsLastStage;
    TowerAPI::Challengers Neighbors;
    Engine::Action<> OnStartBattle, OnNextArea, OnPrevArea;
  };
  void Init(TowerAPI::Shared towerAPI, const Stage& stage);

 private:
  Engine::Ptr<TowerStageIcon> _stageIcon;
  Engine::Ptr<TowerStageInfoView> _stageInfo;
  Engine::Ptr<Engine::SceneObject> _rootArrow, _rootNextArea, _rootPrevArea;
  Engine::Ptr<Engine::Button> _buttonNextArea, _buttonPrevArea;
};

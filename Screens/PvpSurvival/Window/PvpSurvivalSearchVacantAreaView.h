// A vacant area that the search has found.
#pragma once
#include "Screens/PvpSurvival/AreaInfo.h"

class PvpSurvivalPBMCoinView;

class PvpSurvivalSearchVacantAreaView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const AreaInfo& area, bool isLimitedBoost, float vipBoostRatio, Engine::Action<> onClick);

 private:
  std::vector<Engine::Ptr<Engine::SceneObject>> _monitors;  // by rank; the last for the upper two of rank C
  Engine::Ptr<Engine::Label> _areaName;
  Engine::Ptr<PvpSurvivalPBMCoinView> _coinView;
  Engine::Ptr<Engine::Button> _moveAreaButton;
};

// The idol's illustration and her small figure before her camp's colours.
#pragma once
#include "Screens/PvpSurvival/View/BasePvpSurvivalAnimation.h"

class SimpleUiSkeletonView;

class PvpSurvivalAnimationRankB : public BasePvpSurvivalAnimation {
 public:
  HAS_FIELDS
  void HideAll() override;

 protected:
  Engine::Task<> Play(int unitId, Engine::Token) override;

 private:
  Engine::Ptr<Engine::Image> _imgUnit, _imgBg;
  Engine::Ptr<SimpleUiSkeletonView> _skeletonView;
  float _modelScale = 1;
};

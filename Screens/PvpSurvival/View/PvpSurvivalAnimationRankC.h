// The idol's icon before her camp's colours.
#pragma once
#include "Screens/PvpSurvival/View/BasePvpSurvivalAnimation.h"

class PvpSurvivalAnimationRankC : public BasePvpSurvivalAnimation {
 public:
  HAS_FIELDS
  void HideAll() override;

 protected:
  Engine::Task<> Play(int unitId, Engine::Token) override;

 private:
  Engine::Ptr<Engine::Image> _imgUnit, _imgBg;
};

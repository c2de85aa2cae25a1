// The score panel of a stage whose steps are rewards.
#pragma once
#include "Screens/Battle/UI/Boss/BattleBossStatusPanel.h"

class BattleBossScore : public BattleBossStatusPanel {
 public:
  HAS_FIELDS

 private:
  void OnEnterStep() override;
  Engine::Ptr<Engine::Label> _txtScoreStep;
};

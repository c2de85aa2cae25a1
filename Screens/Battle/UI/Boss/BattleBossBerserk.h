// The score panel of a boss who grows wilder step by step: each step's gauge grows over the last one's
// colour.
#pragma once
#include "Screens/Battle/UI/Boss/BattleBossStatusPanel.h"

class BattleBossBerserk : public BattleBossStatusPanel {
 public:
  HAS_FIELDS

 private:
  void OnInit() override;
  void OnEnterStep() override;
  void OnFollowScore() override;
  void ShiftGaugeColor();

  Engine::Ptr<Engine::Image> _imgBerserkGaugePrev;
  Engine::Ptr<Engine::Label> _txtBerserkStep;
  std::vector<Engine::Color> _gaugeColors;
  size_t _gaugeColorsIndex = 0;  // of the next step
};

// The score panel of a boss who goes berserk on the way to a highest score.
#pragma once
#include "Screens/Battle/UI/Boss/BattleBossStatusPanel.h"

class BattleMaxScoreBossBerserk : public BattleBossStatusPanel {
 public:
  HAS_FIELDS

 private:
  void OnInit() override;
  void OnEnterStep() override;
  int64_t SpaceScore() const override;
  Engine::Ptr<Engine::Label> _txtMaxScore;
};

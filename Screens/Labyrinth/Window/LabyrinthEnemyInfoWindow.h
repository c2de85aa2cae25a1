// The cell of a rival party.
#pragma once
#include "Screens/Labyrinth/Window/LabyrinthBattleCellWindow.h"

class LabyrinthEnemyInfoWindow : public LabyrinthBattleCellWindow {
 public:
  static constexpr size_t REWARD_ICON_COUNT_MAX = 5;

 protected:
  void SetRewardView() override;
};

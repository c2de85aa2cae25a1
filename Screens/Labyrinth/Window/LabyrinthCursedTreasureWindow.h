// The cell of one idol who guards a treasure.
#pragma once
#include "Screens/Labyrinth/Window/LabyrinthBattleCellWindow.h"

class LabyrinthCursedTreasureWindow : public LabyrinthBattleCellWindow {
 public:
  static constexpr size_t REWARD_ICON_COUNT_MAX = 3;

 protected:
  void SetRewardView() override;
};

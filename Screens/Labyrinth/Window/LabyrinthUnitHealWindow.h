// The cell on which the idols rest.
#pragma once
#include "Screens/Labyrinth/Window/LabyrinthRecoveryWindow.h"

class LabyrinthUnitHealWindow : public LabyrinthRecoveryWindow {
 protected:
  Engine::Task<> Apply() override;
  Engine::Task<> ShowResult() override;
};

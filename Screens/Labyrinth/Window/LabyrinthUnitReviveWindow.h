// The cell that brings one idol back.
#pragma once
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/Labyrinth/Window/LabyrinthRecoveryWindow.h"

class LabyrinthUnitReviveWindow : public LabyrinthRecoveryWindow {
 protected:
  Engine::Task<> Apply() override;
  Engine::Task<> ShowResult() override;

 private:
  LabyrinthAPI::Revival _revival;
};

// Base of the windows of cells that restore idols. Automatic progress waits until their result has been
// shown.
#pragma once
#include "Screens/Labyrinth/Window/BaseLabyrinthWindow.h"

struct UserLabyrinthStage;

class LabyrinthRecoveryWindow : public BaseLabyrinthWindow {
 protected:
  void Show(const UserLabyrinthStage& stage) override;
  Engine::Task<> Execute() override;
  virtual Engine::Task<> Apply() = 0;  // asks the server
  virtual Engine::Task<> ShowResult() = 0;
};

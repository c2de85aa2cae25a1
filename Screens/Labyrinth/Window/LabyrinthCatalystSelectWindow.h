// The choice of a catalyst after a won battle. Automatic progress takes the one of the highest rank.
#pragma once
#include "Screens/Catalyst/CatalystSelectWindow.h"
#include "Screens/Labyrinth/LabyrinthAutoProgressEventHandler.h"

class LabyrinthCatalystSelectWindow : public CatalystSelectWindow, public ILabyrinthWindowControl {
 public:
  void Init(WindowParam param);
  void ExecuteAutoProcess() override { ChooseBest().Forget(); }

 protected:
  void OnOpenCompleted() override;

 private:
  Engine::Task<> ChooseBest();

  std::array<int, SHOW_CATALYST_UI> _lottery{};
};

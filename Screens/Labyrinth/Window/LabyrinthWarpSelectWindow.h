// The choice of the next floor's difficulty. Automatic progress takes the hard one once it is released.
#pragma once
#include "Screens/Labyrinth/LabyrinthAutoProgressEventHandler.h"
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Const/LabyrinthConst.h"

class LabyrinthWarpSelectWindow : public VantorWindow, public ILabyrinthWindowControl {
 public:
  HAS_FIELDS
  void Init(Engine::Action<> onMove);  // which follows when the server has changed the floor
  void ExecuteAutoProcess() override;

 protected:
  void OnOpenCompleted() override;

 private:
  Engine::Task<> OnWarp(LabyrinthConst::DifficultyMode difficulty);

  Engine::Ptr<Engine::Button> _normalButton, _hardButton;
  Engine::Ptr<Engine::SceneObject> _hardLock;
  Engine::Ptr<Engine::Label> _hardLockText;
  Engine::Action<> _onMove;
};

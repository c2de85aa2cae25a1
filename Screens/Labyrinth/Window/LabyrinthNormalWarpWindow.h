// Asks before the way to the next floor is taken. The step itself is the opener's.
// Offered: nothing here uses it.
#pragma once
#include "Screens/Labyrinth/LabyrinthAutoProgressEventHandler.h"
#include "Scripts/Common/Window/VantorWindow.h"

class LabyrinthNormalWarpWindow : public VantorWindow, public ILabyrinthWindowControl {
 public:
  HAS_FIELDS
  void Initialize();
  void SetMoveEvent(Engine::Action<> onClick) { _onClick = std::move(onClick); }
  void ExecuteAutoProcess() override { OnWarp(); }

 protected:
  void OnOpenCompleted() override;

 private:
  void OnWarp();

  Engine::Ptr<Engine::Button> _proceedButton;
  Engine::Ptr<Engine::Label> _title, _detail;
  Engine::Action<> _onClick;
};

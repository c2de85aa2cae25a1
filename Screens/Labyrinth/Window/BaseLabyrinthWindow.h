// Base of the windows of cells. Their one button leads to the cell, or does its event when the player stands
// on it. Automatic progress presses it, too: once an action has begun, others are ignored.
#pragma once
#include "Screens/Labyrinth/LabyrinthAutoProgressEventHandler.h"
#include "Scripts/Common/UserData/UserLabyrinth.h"
#include "Scripts/Common/Window/VantorWindow.h"

class BaseLabyrinthWindow : public VantorWindow, public ILabyrinthWindowControl {
 public:
  HAS_FIELDS
  // `onMove` follows when the server has moved the player, `onExecuted` when the cell's event is done.
  void Init(const UserLabyrinthStage& stage, Engine::Action<> onMove, Engine::Action<> onExecuted);
  void ExecuteAutoProcess() override { OnExecute(true).Forget(); }

 protected:
  void OnOpenCompleted() override;
  virtual void Show(const UserLabyrinthStage& stage) = 0;
  void SetCell(const UserLabyrinthStage& stage, const char* executeLabel);
  Engine::Task<> OnExecute(bool isAuto);
  // The window closes when one of them has succeeded.
  virtual Engine::Task<> Execute() { co_return; }
  virtual Engine::Task<> Proceed();

  UserLabyrinthStage _stage;
  Engine::Action<> _onMove, _onExecuted;
  bool _isAuto = false;
  Engine::Ptr<Engine::Button> _proceedButton;

 private:
  Engine::Ptr<Engine::Label> _title, _detail, _proceedButtonText;
  Engine::Ptr<Engine::SceneObject> _outOfReach;
  bool _isActing = false;
};

// Shows the idol whom a revive cell has restored.
#pragma once
#include "Screens/Labyrinth/Window/LabyrinthCommonDialogWindow.h"
#include "Scripts/Common/UserData/UserLabyrinthUnit.h"

class UnitListIconAddHpAndSpBar;

class LabyrinthResultConfirmHealUnitWindow : public LabyrinthCommonDialogWindow {
 public:
  HAS_FIELDS
  static constexpr int RESULT_HEALED = 1, RESULT_REVIVED = 2;
  void Init(int resultId, const UserLabyrinthUserUnit& resultUnit, bool closesItself);

 private:
  Engine::Ptr<UnitListIconAddHpAndSpBar> _charaIcon;
};

#include "Screens/Labyrinth/Window/LabyrinthUnitHealWindow.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/Labyrinth/Window/LabyrinthCommonDialogWindow.h"
#include "Scripts/Const/LabyrinthConst.h"

using namespace Engine;

COMPONENT(LabyrinthUnitHealWindow)

Task<> LabyrinthUnitHealWindow::Apply() { return LabyrinthAPI::Inst()->ApplyHealEventAsync(); }
Task<> LabyrinthUnitHealWindow::ShowResult() {
  return ShowWindow<LabyrinthCommonDialogWindow>(LabyrinthConst::Text::HP_HEAL, _isAuto);
}

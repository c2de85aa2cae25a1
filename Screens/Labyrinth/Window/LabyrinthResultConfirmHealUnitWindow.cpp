/*
 * Adds the healed unit's icon to the dialog, whose text depends on the result.
 */
#include "Screens/Labyrinth/Window/LabyrinthResultConfirmHealUnitWindow.h"

#include "Screens/Labyrinth/UnitListIconAddHpAndSpBar.h"
#include "Screens/Labyrinth/Window/LabyrinthUnitListPage.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/LabyrinthConst.h"

using namespace Engine;

COMPONENT(LabyrinthResultConfirmHealUnitWindow)
FIELDS_IN(LabyrinthResultConfirmHealUnitWindow, LabyrinthCommonDialogWindow, _charaIcon)

void LabyrinthResultConfirmHealUnitWindow::Init(int resultId, const UserLabyrinthUserUnit& resultUnit,
                                                bool closesItself) {
  // RESULT_REVIVED gives the text for a revival, any other id that for healing. The base may start
  // its closing timer here, but that waits for the window to open, so the icon can still be filled
  // afterwards.
  LabyrinthCommonDialogWindow::Init(
      resultId == RESULT_REVIVED ? LabyrinthConst::Text::RESURRECTION_HEAL : LabyrinthConst::Text::SP_HP_HEAL,
      closesItself);
  LabyrinthUnitListPage::ShowUnit(*_charaIcon, resultUnit);
}

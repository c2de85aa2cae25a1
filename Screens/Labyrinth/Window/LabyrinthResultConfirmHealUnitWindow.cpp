#include "Screens/Labyrinth/Window/LabyrinthResultConfirmHealUnitWindow.h"

#include "Screens/Labyrinth/UnitListIconAddHpAndSpBar.h"
#include "Screens/Labyrinth/Window/LabyrinthUnitListPage.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/OpenWindowAsync.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"
#include "Scripts/Const/LabyrinthConst.h"

using namespace Engine;

COMPONENT(LabyrinthResultConfirmHealUnitWindow)
FIELDS_IN(LabyrinthResultConfirmHealUnitWindow, LabyrinthCommonDialogWindow, _charaIcon)

Task<> LabyrinthResultConfirmHealUnitWindow::Show(int resultId, UserLabyrinthUserUnit resultUnit,
                                                  bool closesItself) {
  if (resultId != RESULT_HEALED && resultId != RESULT_REVIVED) co_return;
  auto setupView = [=](Ptr<LabyrinthResultConfirmHealUnitWindow> window) {
    window->_text->text = resultId == RESULT_REVIVED ? LabyrinthConst::Text::RESURRECTION_HEAL
                                                     : LabyrinthConst::Text::SP_HP_HEAL;
    LabyrinthUnitListPage::ShowUnit(*window->_charaIcon, resultUnit);
  };
  auto window = co_await OpenWindowAsync<LabyrinthResultConfirmHealUnitWindow>(
      WindowName::LABYRINTH_RESULT_CONFIRM_HEAL_UNIT, setupView);
  if (window && closesItself) co_await window->CloseSoon();
}

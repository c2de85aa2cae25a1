/*
 * Offers the helpers of one dungeon cell as icons and hands the index of the picked one to the
 * opener. Init fills the texts and icons and wires the clicks; SelectUnit then keeps the choice,
 * the marks on the icons and the yes button in step.
 */
#include "Screens/Dungeon/Window/DungeonUnitFreeAcquisitionWindow.h"

#include "Screens/Bag/UnitDetailWindow.h"
#include "Screens/Labyrinth/LabyrinthUnitFreeAcquisitionIcon.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserDungeonUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

COMPONENT(DungeonUnitFreeAcquisitionWindow)
FIELDS_IN(DungeonUnitFreeAcquisitionWindow, VantorWindow, TxtHeader, TxtMessage, _yesButtonText, _charaIcons,
          _yesButton)

void DungeonUnitFreeAcquisitionWindow::Init(const WindowParam& param) {
  using namespace DungeonConst::Message;
  TxtHeader->text = param.Header;
  TxtMessage->text = param.Message;
  _isAvailable = param.IsAvailable;
  _yesButtonText->text = _isAvailable ? BORROW_UNIT_ACTION : NOT_EXISTS_CELL_ACTION;
  _yesButton->interactable = false;
  _yesButton->OnlyOnClick(this, [this, onYes = param.OnResultYes] {
    onYes(selectUnitPositionId);
    Close();
  });

  int index = 0;
  for (auto& helper : UserData::Inst().USER_DUNGEON_HELPER_UNIT_LIST) {
    // The index moves on for matching helpers only: if entries 2 and 5 of the user's list match,
    // they get 0 and 1.
    if (helper->dungeon_id != param.DungeonId || helper->x != param.Cell.x || helper->y != param.Cell.y)
      continue;
    // Helpers beyond the number of icons are left out.
    if (index == std::ssize(_charaIcons)) break;
    auto& icon = *_charaIcons[index];
    icon.object()->SetActive(true);
    icon.Set(*helper->UserUnit(), helper->TotalPower());
    icon.SetButtonEvent([this, index] { SelectUnit(index); },
                        [helper] { UnitDetailWindow::Create(helper->UserUnit()); });
    ++index;
  }
}
void DungeonUnitFreeAcquisitionWindow::SelectUnit(int index) {
  // A second click on the chosen icon takes the choice back: with 1 chosen, a click on 1 gives
  // NOBODY, which matches no icon.
  selectUnitPositionId = index == selectUnitPositionId ? NOBODY : index;
  for (int i = 0; auto& icon : _charaIcons) icon->SetSelectedView(i++ == selectUnitPositionId);
  // On an unavailable cell an idol can still be marked, but the button stays off.
  _yesButton->interactable = _isAvailable && selectUnitPositionId != NOBODY;
}

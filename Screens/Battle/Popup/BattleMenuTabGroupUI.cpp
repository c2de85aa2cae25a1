/*
 * Connects the buttons to their sheets by index, so there must be at least one button and a sheet
 * for each. A missing sheet makes `at` throw.
 */
#include "Screens/Battle/Popup/BattleMenuTabGroupUI.h"

#include "Scripts/Common/UI/CommonUIButton.h"

using namespace Engine;

FIELDS_IN(BattleMenuTabGroupUI, Component, _tabButtons, _tabSheets)

void BattleMenuTabGroupUI::Init() {
  for (auto& button : _tabButtons) button->onClick().Add(this, [this, button] { OnButton(button); });
  OnButton(_tabButtons.front());
}
void BattleMenuTabGroupUI::OnButton(Ptr<CommonUIButton> button) {
  for (size_t i = 0; i < _tabButtons.size(); ++i) {
    _tabButtons[i]->SetSelectButton(_tabButtons[i] == button);
    _tabSheets.at(i)->SetActive(_tabButtons[i] == button);
  }
}

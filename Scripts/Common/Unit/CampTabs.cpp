/*
 * Init ties every button to the number CampAt gives it, and a click moves the mark through Select
 * before the listener hears of it.
 */
#include "Scripts/Common/Unit/CampTabs.h"

#include "Scripts/Common/Unit/FilterButton.h"

using namespace Engine;

COMPONENT(CampTabs)
FIELDS_IN(CampTabs, Component, _buttons)

void CampTabs::Init(int allCamps, std::function<void(int)> onSelect) {
  _allCamps = allCamps;
  for (size_t i = 0; i < _buttons.size(); ++i) {
    // With `allCamps` 3, button 3 is hidden, because button 0 already stands for 3.
    _buttons[i]->object()->SetActive(i == 0 || CampAt(i) != allCamps);
    _buttons[i]->Button()->OnlyOnClick(this, [this, onSelect, camp = CampAt(i)] {
      Select(camp);
      onSelect(camp);
    });
  }
  Select(allCamps);
}
void CampTabs::Select(int camp) {
  _selected = camp;
  for (size_t i = 0; i < _buttons.size(); ++i) _buttons[i]->SetSelected(CampAt(i) == camp);
}
void CampTabs::SetInteractable(int camp, bool isOn) {
  _buttons.at(size_t(camp))->Button()->interactable = isOn;
}

/*
 * Keeps one button of a group marked: _values, _frames and _checks run in parallel, so entry i of
 * each belongs to the same button.
 */
#include "Screens/SystemMenu/GraphicOption.h"

using namespace Engine;

COMPONENT(GraphicOption)
FIELDS_IN(GraphicOption, Component, _values, _frames, _checks)

void GraphicOption::InitRadioButtons(Action<int> onSelect) {
  for (size_t i = 0; i < _values.size(); ++i)
    _frames[i]->OnlyOnClick(this, [this, onSelect, value = _values[i]] {
      // Marked first, then reported.
      SetActiveQuality(value);
      onSelect(value);
    });
}
void GraphicOption::SetActiveQuality(int quality) {
  for (size_t i = 0; i < _values.size(); ++i) _checks[i]->SetActive(_values[i] == quality);
}

#include "Screens/Unit/UnitStateView.h"

#include "Scripts/Common/UI/RichTextCountUpAnim.h"

using namespace Engine;

FIELDS_IN(UnitStateView, Component, _textAnim, _highlightFontColor)

void UnitStateView::Show(int64_t value, bool isCountUp) { _textAnim->SetValue(value, isCountUp); }
void UnitStateView::ActivateHighlight() {
  if (!_defaultFontColor) _defaultFontColor = _textAnim->Text()->color;
  _textAnim->SetTextColor(_highlightFontColor);
}
void UnitStateView::DeactivateHighlight() {
  if (_defaultFontColor) _textAnim->SetTextColor(*_defaultFontColor);
}

/*
 * Writes one bonus into its two labels and colours the value, while the name keeps its colour.
 */
#include "Scripts/Common/Unit/StatusParamViewItem.h"

#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

COMPONENT(StatusParamViewItem)
FIELDS_IN(StatusParamViewItem, Component, _textStatusName, _textStatusValue)

void StatusParamViewItem::SetStatusParamUI(std::string name, const std::string& value) {
  _textStatusName->text = std::move(name);
  // The value must come without a sign: "5" is shown as "+5".
  _textStatusValue->text = "+" + value;
}
void StatusParamViewItem::SetValueColor(ValueColor color) {
  // Default falls through to the last colour.
  _textStatusValue->color = color == ValueColor::Up     ? ConstUIColor::STRING_COUNT_UP
                            : color == ValueColor::Down ? ConstUIColor::STRING_COUNT_DOWN
                                                        : ConstUIColor::STRING_BLACK;
}

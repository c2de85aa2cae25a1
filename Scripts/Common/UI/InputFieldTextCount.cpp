/*
 * Shows the length of a field's text against a limit and changes colour when the limit is reached.
 * SetInputField takes the listener off the old field, puts one on the new field and counts at
 * once, so text already there is shown without waiting for an edit.
 */
#include "Scripts/Common/UI/InputFieldTextCount.h"

#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

COMPONENT(InputFieldTextCount)
FIELDS_IN(InputFieldTextCount, Component, _textCount, _inputField, ChangeColorLength, _isShowCountText)

void InputFieldTextCount::OnCreate() {
  _textCount->SetEnabled(_isShowCountText);
  if (_inputField) SetInputField(_inputField);
}
void InputFieldTextCount::SetInputField(Ptr<InputField> field) {
  if (_inputField) _inputField->changed.Remove(_listener);
  _inputField = field;
  _listener = field->changed.Add(this, [this](std::string text) { ChangeTextCount(text); });
  ChangeTextCount(field->text());
}
void InputFieldTextCount::ChangeTextCount(const std::string& text) {
  const int length = LengthOf(text);
  _textCount->text = Format("{0}<color=#6e647dbf>/{1}", length, ChangeColorLength);
  // The limit itself already warns: with 15, a length of 14 is black and 15 has the attention
  // colour.
  _textCount->color =
      length < ChangeColorLength ? ConstUIColor::STRING_BLACK : ConstUIColor::STRING_ATTENTION;
}
void InputFieldTextCount::SetTextLengthMax(int max) {
  ChangeColorLength = max;
  // Counts again so that the shown limit and the colour follow at once.
  ChangeTextCount(_inputField ? _inputField->text() : "");
}

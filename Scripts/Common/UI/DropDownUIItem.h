// One entry in the panel of a DropDownUI.
#pragma once
#include "Engine/Engine.h"

// Enough for the pointer below; the calls into it stand in the .cpp, which includes the full type.
class CommonUIButton;

class DropDownUIItem : public Engine::Component {
 public:
  HAS_FIELDS
  void SetValueText(std::string text) { _textValue->text = std::move(text); }
  std::string TextValue() const { return _textValue->text; }
  void SetSelectView(bool isSelect);
  void SetLayoutData(float width) { Get<Engine::Element>()->least.x = width; }
  void SetButtonEvent(int index);
  // Carries the index given to SetButtonEvent, without which no tap reaches it.
  Engine::Event<int> OnClickButton;

 private:
  Engine::Ptr<Engine::Label> _textValue;
  Engine::Ptr<CommonUIButton> _btnSelf;
};

// How many characters have been typed, and how many may be. It follows its input field.
#pragma once
#include "Engine/Engine.h"

class InputFieldTextCount : public Engine::Component {
 public:
  HAS_FIELDS
  int ChangeColorLength = 15;  // from here on it warns

  void SetInputField(Engine::Ptr<Engine::InputField> field);  // unless the template names one
  void ChangeTextCount(const std::string& text);
  void SetTextLengthMax(int max);

 protected:
  void OnCreate() override;

 private:
  Engine::Ptr<Engine::Label> _textCount;
  Engine::Ptr<Engine::InputField> _inputField;
  bool _isShowCountText = true;
  Engine::EventBase::Id _listener;
};

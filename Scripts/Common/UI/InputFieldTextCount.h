// How many characters have been typed, and how many may be. It follows its input field.
#pragma once
#include "Engine/Engine.h"

class InputFieldTextCount : public Engine::Component, public Engine::SelfBuilt {
 public:
  FIELDS(_textCount, _inputField, ChangeColorLength)
  int ChangeColorLength = 15;  // from here on it warns
  void ChangeTextCount(const std::string& text) {
    int length = Engine::LengthOf(text);
    _textCount->text = Engine::Format("{0}<color=#6e647dbf>/{1}", length, ChangeColorLength);
    _textCount->color = length < ChangeColorLength ? Engine::Palette::INK : Engine::Color{255, 75, 120};
  }
  void SetTextLengthMax(int max) {
    ChangeColorLength = max;
    ChangeTextCount(_inputField ? _inputField->text() : "");
  }
  void SetInputField(Engine::Ptr<Engine::InputField> field) {
    _inputField = field;
    field->changed.Add(this, [this](std::string text) { ChangeTextCount(text); });
  }
  void Build(const std::string&) override {
    object()->GetOrAdd<Engine::Element>()->wish = {140, 40};
    _textCount = object()->Add<Engine::Label>();
    _textCount->align = Engine::Align::RIGHT;
    _textCount->fontSize = 26;
  }

 private:
  Engine::Ptr<Engine::Label> _textCount;
  Engine::Ptr<Engine::InputField> _inputField;
};

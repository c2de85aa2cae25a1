// Writes what a slider says into the label of its object.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class TextValueReceiver : public Engine::Component {
 public:
  FIELDS(_format)
  void SetText(std::string text) { Get<Engine::Label>()->text = std::move(text); }
  void OnValueChanged(int value) { SetText(Engine::Format(_format, value)); }
  void OnValueChanged(float value) { SetText(Engine::Format(_format, value)); }

 private:
  std::string _format = "{0}";
};

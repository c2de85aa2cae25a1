// A row of a list of bonuses: the name of a status and what is added to it.
#pragma once
#include "Engine/Engine.h"

class StatusParamViewItem : public Engine::Component {
 public:
  HAS_FIELDS
  enum class ValueColor { Default, Up, Down };
  void SetStatusParamUI(std::string name, const std::string& value);
  void SetValueColor(ValueColor color);

 private:
  Engine::Ptr<Engine::Label> _textStatusName, _textStatusValue;
};

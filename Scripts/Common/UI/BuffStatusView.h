// A line of a table of bonuses: what a status is now and what it will be.
#pragma once
#include "Engine/Engine.h"

class BuffStatusView : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(std::string title, double value, double plusValue, bool isPercentageValue);

 private:
  Engine::Ptr<Engine::Label> _statusTitle, _statusValueText, _plusValueText;
};

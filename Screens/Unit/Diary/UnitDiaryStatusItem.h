// A line of a poster's bonus: a stat and what it gains, perhaps beside what the first step gives.
#pragma once
#include "Engine/Engine.h"

class UnitDiaryStatusItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int statusKey, const std::string& statusText);
  void Init(int statusKey, const std::string& fromText, const std::string& statusText);

 private:
  Engine::Ptr<Engine::Label> _titleText, _fromText, _statusText;
};

// The time until a dungeon closes, as it was when it was shown. More than a year is not worth telling.
#pragma once
#include "Engine/Engine.h"

class DungeonTopLimitTime : public Engine::Component {
 public:
  FIELDS(_textRemainTime)
  void SetView(Engine::DateTime closeTime);
  static std::string GetText(Engine::TimeSpan remaining);  // empty when it is not shown

 private:
  Engine::Ptr<Engine::Label> _textRemainTime;
};

// What has happened in the battle, line by line: the newest on top, the oldest forgotten.
#pragma once
#include "Engine/Engine.h"

class BattleUnit;

class BattleLogUI : public Engine::Component {
 public:
  static constexpr int MAX_ITEM_COUNT = 500;
  // `detail`: what was used. Damage is told only when there is some.
  void AddLog(const BattleUnit& fireUnit, const BattleUnit& targetUnit, const std::string& detail,
              int64_t damage);
  static std::string UnitName(const BattleUnit& unit);  // in its team's colour
  void IsDisplay(bool isOn);                            // the lines are made when somebody looks
  int Count() const { return std::min(_written, MAX_ITEM_COUNT); }
  const std::string& Line(int age) const { return _lines[size_t((_written - 1 - age) % MAX_ITEM_COUNT)]; }

 private:
  std::vector<std::string> _lines;  // a ring
  int _written = 0;
};

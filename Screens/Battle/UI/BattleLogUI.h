// What has happened in the battle, line by line: the newest on top, the oldest overwritten.
#pragma once
#include "Engine/Engine.h"

class BattleUnit;

class BattleLogUI : public Engine::Component {
 public:
  HAS_FIELDS
  // `detail`: what was used.
  void AddLog(const BattleUnit& fireUnit, const BattleUnit& targetUnit, const std::string& detail,
              std::optional<int64_t> damage);
  std::string UnitName(const BattleUnit& unit) const;  // in its team's colour
  bool IsDisplay() const { return object()->active(); }
  void SetDisplay(bool isOn) { object()->SetActive(isOn); }

 protected:
  void OnLateUpdate() override;

 private:
  Engine::Ptr<Engine::Label> NextItem();

  Engine::Ptr<Engine::ScrollView> _scroll;
  Engine::Ptr<Engine::Label> _orgItem;
  Engine::Color _playerColor{0, 0, 0}, _enemyColor{0, 0, 0};
  int _maxItemCount = 500;
  std::vector<Engine::Ptr<Engine::Label>> _itemList;  // a ring
  size_t _itemIndex = 0;
  float _autoScrollHeight = 0;
};

// What a paused player can learn of one combatant: its picture, its numbers against what they were at the
// start, its skills, and the effects it carries.
#pragma once
#include "Engine/Engine.h"

class BattleUnit;

class BattleMenuUnitDetailUI : public Engine::Component {
 public:
  static Engine::Ptr<BattleMenuUnitDetailUI> Make(Engine::Ptr<Engine::SceneObject> parent);
  bool TryShow(const BattleUnit& unit);  // false when it is shown already
  void Hide();
  const BattleUnit* Unit() const { return _unit; }

 private:
  enum Tab { STATUS, SKILL, BUFF };
  void Fill(Tab tab);
  Engine::Ptr<Engine::Image> _imgIllust;
  Engine::Ptr<Engine::Label> _txtUnitName, _txtDressName, _txtLv;
  Engine::Ptr<Engine::ScrollView> _content;
  const BattleUnit* _unit = nullptr;
  Tab _tab = STATUS;
};

// One number of a unit as the status tab shows it.
struct BattleMenuTabStatusItem {
  std::string Name, Value, Delta;  // Delta: by how much it has changed, without sign; empty when it has not
  bool IsUp = false, IsLongWidth = false;
  static std::vector<BattleMenuTabStatusItem> ListOf(const BattleUnit& unit);
};

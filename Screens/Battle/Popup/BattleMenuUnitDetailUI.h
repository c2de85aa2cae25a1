// What a paused player can learn of one combatant: its picture, its numbers, its skills and the effects it
// carries. A frame marks its panel.
#pragma once
#include "Engine/Engine.h"

class BattleMenuTabBuffUI;
class BattleMenuTabGroupUI;
class BattleMenuTabSkillUI;
class BattleMenuTabStatusUI;
class BattleUnitUI;

class BattleMenuUnitDetailUI : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(std::vector<Engine::Ptr<BattleUnitUI>> uiList);
  bool TryShow(Engine::Ptr<BattleUnitUI> unitUi);  // false when it is shown already
  void Hide() { Select({}); }
  bool IsDisplay() const { return bool(_selectedUi); }

 private:
  void Select(Engine::Ptr<BattleUnitUI> unitUi);
  void MoveFocus(bool isAtOnce);
  Engine::Task<> LoadIllust(int unitId);

  Engine::Ptr<Engine::Image> _imgIllust;
  Engine::Ptr<Engine::Label> _txtUnitName, _txtDressName;
  Engine::Ptr<Engine::Element> _rtfFocusInDark;
  Engine::Ptr<Engine::SceneObject> _rtfMessageArea, _rtfIllustArea, _rtfTabArea;
  Engine::Ptr<BattleMenuTabGroupUI> TabGroupUI;
  Engine::Ptr<BattleMenuTabStatusUI> TabStatusUI;
  Engine::Ptr<BattleMenuTabSkillUI> TabSkillUI;
  Engine::Ptr<BattleMenuTabBuffUI> TabBuffUI;
  Engine::Vector2 _offset;
  float _movingDuration = .1f;
  std::vector<Engine::Ptr<BattleUnitUI>> _uiList;
  Engine::Ptr<BattleUnitUI> _selectedUi;
  Engine::Tween _focusMove;
  Engine::CancelSource _loading;
};

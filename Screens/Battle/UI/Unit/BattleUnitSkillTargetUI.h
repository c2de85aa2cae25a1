// Names a skill that is aimed at a unit.
#pragma once
#include "Engine/Engine.h"

class BattleUnitSkillTargetUI : public Engine::Component {
 public:
  FIELDS(_txtSkillName, _imgSkillIcon)
  void SetSkillName(const std::string& name) { _txtSkillName->text = name; }
  void SetSkillColor(Engine::Color color) { _imgSkillIcon->color = color; }

 private:
  Engine::Ptr<Engine::Label> _txtSkillName;
  Engine::Ptr<Engine::Image> _imgSkillIcon;
};

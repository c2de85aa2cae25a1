// The plate that names the skill a unit has just used.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/UnitConst.h"

class BattleSkillNameUI : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(UnitConst::SkillIndex skillIndex,
           const std::string& skillName);  // only the ex-skill and skills 2 to 4

 private:
  Engine::Ptr<Engine::Label> _txtSkillName;
  Engine::Ptr<Engine::Image> _imgSkillNameBg;
  Engine::Ptr<Engine::SceneObject> _imgExSkill;
  Engine::Color _colorExSkill, _colorSkill;
  Engine::Ptr<Engine::Animator> _animator;
};

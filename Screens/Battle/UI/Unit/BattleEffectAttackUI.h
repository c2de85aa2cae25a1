// The burst over a unit that uses a skill, by its side and by whether it is the ex-skill.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/UnitConst.h"

class BattleEffectAttackUI : public Engine::Component, public Engine::AnimationCalls {
 public:
  HAS_FIELDS
  void Show(UnitConst::TeamType team, UnitConst::SkillIndex skillIndex);
  void Hide() { object()->SetActive(false); }

 private:
  struct Marks {
    Engine::Ptr<Engine::SceneObject> Skill, ExSkill;
    FIELDS(Skill, ExSkill)
    void Show(bool isOwn, bool isExSkill) const;
  };
  void OnAnimationCall(std::string_view, const Engine::Value&) override { Hide(); }
  Marks _player, _enemy;
};

// What sets a skill off: SP, its cool times, or nothing because it works by itself.
#pragma once
#include "Engine/Engine.h"

struct MstSkill;

class SkillTypeDetailView : public Engine::Component {
 public:
  HAS_FIELDS
  void ShowSkillDetailView(const MstSkill& skill);

 private:
  Engine::Ptr<Engine::SceneObject> _spHeaderView, _coolTimeHeaderView, _otherHeaderView;
  Engine::Ptr<Engine::Label> _needSpView, _costSpView, _initialCoolTimeView, _coolTimeView, _otherTextView;
};

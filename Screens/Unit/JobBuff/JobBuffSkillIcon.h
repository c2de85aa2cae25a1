// A skill slot of a position's lesson: how many of its levels are unlocked, or which level opens the first.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/AppConstData.h"

class JobBuffSkillIcon : public Engine::Component {
 public:
  HAS_FIELDS
  using Job = AppConstData::Unit::Job;
  Engine::Event<int> OnSelectSkillInfo;

  void Set(Job job, int position);  // a slot without a skill stays hidden
  void SetupButtonOpenDescriptionWindow(Job job, int firstPosition);
  void SetupButtonChangePositionSkill(int position);
  void ShowSelectIndictor(bool isShow) { _selectIndicator->SetActive(isShow); }

 private:
  Engine::Ptr<Engine::Image> _icon;
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::SceneObject> _lockIcon, _countRoot, _selectIndicator;
  Engine::Ptr<Engine::Label> _addEffectCountText, _textOpenLevel;
};

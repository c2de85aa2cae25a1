// The row of one level of a skill: what it does, and while it is out of reach what opens it.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Unit/Skill/SkillDescriptionSet.h"

class SkillDescriptionPart : public Engine::Component {
 public:
  HAS_FIELDS
  // With `enableNextUnlockEffect` the row pulses when the next reinforcement opens it.
  void Show(const SkillDescriptionSet& descriptionSet, bool enableNextUnlockEffect,
            const std::string& levelViewFormat, const std::string& overrideLevelText = {});

 private:
  void ShowLockReason(const SkillDescriptionSet& descriptionSet);
  Engine::Tween PlayUnlockTargetEffect();

  Engine::Ptr<Engine::Image> _paneImage;
  Engine::Ptr<Engine::SceneObject> _grayoutImageRect;
  Engine::Ptr<Engine::Label> _levelText, _descriptionText, _unlockConditionText;
  Engine::Color _activeColor, _inactiveColor, _unlockTargetColor;
  Engine::Tween _unlockTargetEffectTweener;
};

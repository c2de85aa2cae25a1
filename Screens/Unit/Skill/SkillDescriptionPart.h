// The pieces from which skill descriptions are put together all over the game.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Unit/Skill/SkillDescriptionSet.h"

struct MstEffectDescription;
struct MstSkill;

class SkillDescriptionPart : public Engine::Component, public Engine::BuiltHandler {  // the row of a level
 public:
  HAS_FIELDS
  void OnBuilt() override;
  void Show(const SkillDescriptionSet& descriptionSet, bool enableNextUnlockEffect,
            const std::string& levelViewFormat, const std::string& overrideLevelText = {});

 protected:
  void OnUpdate() override;

 private:
  void ShowLockReason(const SkillDescriptionSet& descriptionSet);
  Engine::Ptr<Engine::Image> _paneImage;
  Engine::Ptr<Engine::Element> _grayoutImageRect;
  Engine::Ptr<Engine::Label> _levelText, _descriptionText, _unlockConditionText;
  Engine::Color _activeColor{247, 243, 253}, _inactiveColor{232, 228, 240}, _unlockTargetColor{255, 206, 226};
  float _pulseTime = -1;  // below 0: the row does not pulse
};

class SkillDescriptionTable : public Engine::Component,
                              public Engine::BuiltHandler {  // a skill's name and the rows below it
 public:
  HAS_FIELDS
  void OnBuilt() override;
  void Construct();  // hides the row that the others are copied from
  Engine::Ptr<Engine::Label> _skillNameView;
  Engine::Ptr<Engine::SceneObject> _contentHost;
  Engine::Ptr<SkillDescriptionPart> _descriptionPartOrigin;
  Engine::Ptr<Engine::ScrollView> _scrollRect;
};

class EffectDescriptionPart : public Engine::Component,
                              public Engine::BuiltHandler {  // a state effect that a skill speaks of
 public:
  HAS_FIELDS
  void OnBuilt() override;
  void Show(const MstEffectDescription& effectDescription);

 private:
  Engine::Ptr<Engine::Image> _icon;
  Engine::Ptr<Engine::Label> _effectNameText, _descriptionText;
};

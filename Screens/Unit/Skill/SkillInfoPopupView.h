// The body of the skill window: name, kind, what each level does, and the state effects that it speaks of.
#pragma once
#include "Screens/Unit/Skill/SkillDescriptionPart.h"
#include "Screens/Unit/Skill/UnitSkill.h"

class SkillTypeDetailView
    : public Engine::Component,
      public Engine::BuiltHandler {  // SP, cool times, or that the skill works by itself
 public:
  HAS_FIELDS
  void OnBuilt() override;
  void ShowSkillDetailView(const MstSkill& skill);

 private:
  Engine::Ptr<Engine::SceneObject> _spHeaderView, _coolTimeHeaderView, _otherHeaderView;
  Engine::Ptr<Engine::Label> _needSpView, _costSpView, _initialCoolTimeView, _coolTimeView, _otherTextView;
};

class SkillInfoPopupView : public Engine::Component, public Engine::BuiltHandler {
 public:
  HAS_FIELDS
  void OnBuilt() override;
  void Init(UnitSkill::SlotPtr unitSkillSlot);
  void Render(const MstSkill& skill, int skillLevel, const UnitSkill::ISkillSlot* unitSkillSlot);
  static std::vector<SkillDescriptionSet> CreateDescriptionSets(const std::string& originDescription,
                                                                const UnitSkill::ISkillSlot* unitSkillSlot);

 private:
  void ShowSkillLevelDescriptions(const MstSkill& skill, const UnitSkill::ISkillSlot* unitSkillSlot);
  void ShowEffectDescriptions(const MstSkill& skill);
  Engine::Ptr<SkillDescriptionTable> _skillDescriptionTable;
  Engine::Ptr<SkillTypeDetailView> _skillTypeDetailView;
  Engine::Ptr<Engine::SceneObject> _stateIconContentHost;
  Engine::Ptr<EffectDescriptionPart> _effectDescriptionPartOrigin;
  std::vector<Engine::Ptr<SkillDescriptionPart>> _skillDescriptionInstances;
  std::vector<Engine::Ptr<EffectDescriptionPart>> _effectDescriptionInstances;
};

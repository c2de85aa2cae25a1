// The body of the skill window: name, kind, what each level does, and the state effects that it speaks of.
#pragma once
#include "Screens/Unit/Skill/UnitSkill.h"
#include "Scripts/Common/UI/ViewPool.h"

class EffectDescriptionPart;
class SkillDescriptionTable;
class SkillTypeDetailView;

class SkillInfoPopupView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(UnitSkill::SlotPtr unitSkillSlot);
  void Render(const MstSkill& skill,
              const UnitSkill::ISkillSlot* unitSkillSlot);  // without a slot nothing is locked
  static std::vector<SkillDescriptionSet> CreateDescriptionSets(const std::string& originDescription,
                                                                const UnitSkill::ISkillSlot* unitSkillSlot);

 private:
  void ShowEffectDescriptions(const MstSkill& skill);
  Engine::Ptr<SkillDescriptionTable> _skillDescriptionTable;
  Engine::Ptr<SkillTypeDetailView> _skillTypeDetailView;
  Engine::Ptr<EffectDescriptionPart> _effectDescriptionPartOrigin;
  ViewPool<EffectDescriptionPart> _effectDescriptionInstances;
};

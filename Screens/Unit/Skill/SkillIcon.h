// The icon of a skill slot: locked or with its level, selected or not, and marked as long as it is new.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Unit/Skill/UnitSkill.h"

class SkillIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(UnitSkill::SlotPtr skillSlot, std::function<void()> onClicked);
  void InitShowOnlySkillIcon(const MstSkill& skill);
  bool IsSkillUnlocked(int updateRank, int updateLv) const;
  void SetSelectedActive(bool isActive);
  void SetBadgeActive(bool isActive);
  Engine::Event<>& OnClick() { return _button->clicked; }

 private:
  Engine::Ptr<Engine::Image> _img_skillIcon, _imgSkillIconLock, _img_lock, _img_selected;
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::SceneObject> _obj_skill_lv, _rootBadge;
  Engine::Ptr<Engine::Label> _text_skill_lv;
  UnitSkill::SlotPtr _skillSlot;
};

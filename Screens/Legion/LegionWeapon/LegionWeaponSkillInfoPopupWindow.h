// The three skills of a weapon core, one of them described.
#pragma once
#include "Screens/Legion/LegionWeapon/LegionWeaponSkillIcon.h"
#include "Scripts/Common/Window/VantorWindow.h"

class SkillDescriptionTable;

class LegionWeaponSkillInfoPopup : public Engine::Component {
 public:
  HAS_FIELDS
  void SetupView(const LegionWeaponSkill& skill);

 private:
  Engine::Ptr<SkillDescriptionTable> _skillDescriptionTable;
  Engine::Ptr<Engine::Label> _coolTimeView, _initialCoolTimeView;
};

class LegionWeaponSkillInfoPopupWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(std::vector<LegionWeaponSkill> skills, size_t selected);

 private:
  void Select(size_t index);

  std::vector<Engine::Ptr<LegionWeaponSkillIcon>> _skillIcons;
  Engine::Ptr<LegionWeaponSkillInfoPopup> _skillInfoPopupView;
  std::vector<LegionWeaponSkill> _skills;
};

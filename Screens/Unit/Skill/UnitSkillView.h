// The row of an idol's skill icons.
#pragma once
#include "Screens/Unit/Skill/SkillIcon.h"

struct MstUnit;
struct UserUnit;

class UnitSkillView : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int VIEW_SKILL_COUNT_MAX = 5;
  static constexpr int HIDE_INTERIOR_SKILL_LEVEL = -2;  // a dorm-skill level that hides the dorm skill
  using OnClicked = std::function<void(const MstUnit* mstUnit, int rank, int level, int interiorSkillLevel,
                                       UnitSkill::SlotPtr slot, int iconIndex)>;

  void Init(int unitId, int rank, int level, int interiorSkillLevel, OnClicked onClicked);
  // After a change of level: icons whose skill has risen are marked.
  void UpdateSkillIfNeeded(int unitId, int rank, int level, int interiorSkillLevel);
  void SetBadgeActive(const UserUnit* userUnit);
  void SelectSlotIcon(int index);
  void ResetSelectedAllSkillIcons();
  void HideAllSkillIcons();
  void ShowAvailableSkillIcons(const MstUnit* mstUnit, int rank, int level, int interiorSkillLevel);

  std::vector<Engine::Ptr<SkillIcon>> skillIcons;  // VIEW_SKILL_COUNT_MAX
  ::UnitSkill UnitSkill;

 private:
  OnClicked _onClicked;
};

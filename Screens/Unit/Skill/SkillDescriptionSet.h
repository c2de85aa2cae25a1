// One row of a skill's description: what a level does, and for a level out of reach what opens it.
#pragma once
#include <optional>
#include <string>

struct SkillDescriptionSet {
  struct UnlockCondition {
    int UnlockRank = -1, UnlockLevel = -1;  // -1: none
    bool IsUnLockByPotential = false;
    std::string GetUnlockConditionText() const;
  };
  int Level = 1;
  std::string Description;
  std::optional<UnlockCondition> ToUnlockCondition;  // of a locked row
  bool IsShowUnlockCondition = false;
  bool IsUnlockByNextReinforce = false;  // the next step opens it: the row pulses
  bool IsLocked() const { return ToUnlockCondition.has_value(); }

  static std::string EmphasizeNumberInString(const std::string& source);
};

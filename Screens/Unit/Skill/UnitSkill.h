// The skills of an idol at a rank and a level: four that grow with these, and the dorm skill that grows with
// its potential.
#pragma once
#include <memory>
#include <vector>

#include "Screens/Unit/Skill/SkillDescriptionSet.h"

struct MstSkill;

class UnitSkill {
 public:
  class ISkillSlot {
   public:
    virtual ~ISkillSlot() = default;
    int UnitSkillSlotId = 0;  // 1 to 5
    int SkillLevel = 0;       // below 1: locked
    const MstSkill* CurrentSkill = nullptr;
    bool IsLock() const { return SkillLevel < 1; }
    // Whether the idol would have another level of the skill at this rank and level.
    virtual bool JudgeIsSkillUnlocked(int updateRank, int updateLv) const = 0;
    virtual SkillDescriptionSet::UnlockCondition GetUnlockCondition(int skillLevel) const = 0;
  };
  using SlotPtr = std::shared_ptr<const ISkillSlot>;

  class SkillSlot : public ISkillSlot {
   public:
    std::vector<int> unlockRankList, unlockLevelList;  // what each level of the skill needs
    int LevelAt(int rank, int level) const;
    bool JudgeIsSkillUnlocked(int updateRank, int updateLv) const override {
      return LevelAt(updateRank, updateLv) != SkillLevel;
    }
    SkillDescriptionSet::UnlockCondition GetUnlockCondition(int skillLevel) const override;
  };
  class PotentialSkillSlot : public ISkillSlot {
   public:
    std::vector<int> unlockPotentialLevelList;
    bool JudgeIsSkillUnlocked(int, int) const override { return false; }
    SkillDescriptionSet::UnlockCondition GetUnlockCondition(int skillLevel) const override;
  };

  UnitSkill() = default;
  UnitSkill(int unitId, int rank, int level, int interiorSkillLevel, bool isBoss)
      : skillSlotList(GetUnitSkillSlots(unitId, rank, level, interiorSkillLevel, isBoss)) {}
  static std::vector<SlotPtr> GetUnitSkillSlots(int unitId, int rank, int level, int interiorSkillLevel,
                                                bool isBoss);
  std::vector<const MstSkill*> GetAvailableSkillList() const;

  std::vector<SlotPtr> skillSlotList;
};

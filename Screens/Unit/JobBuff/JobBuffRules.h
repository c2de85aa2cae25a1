// Where the skill lessons stand and what their next levels take. The overall lesson caps those of the
// positions.
#pragma once
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MstJobBuff.h"
#include "Scripts/Const/UnitConst.h"

struct UserUnit;

struct JobBuffRules {
  using Job = AppConstData::Unit::Job;
  static constexpr auto OVERALL_ITEM = AppConstData::Item::ItemId::RODEZO_POWDER,
                        POSITION_ITEM = AppConstData::Item::ItemId::MULTI_POWDER;
  static constexpr int POSITIONS_CONTENT_ID =
      AppConstData::ContentRelease::ContentID::CONTENT_ID_JOB_BUFF_JOB;

  template <class Row>
  struct Lesson {
    const Row *current = nullptr, *next = nullptr;  // none before the first level; none at the last
    bool isAffordable = false;                      // the target
    bool isCapReached = false;                      // the target lies above what the overall lesson allows
    const Row* Target() const { return next ? next : current; }
    bool CanLevelUp() const { return next && isAffordable && !isCapReached; }
  };
  static int LevelOf(Job job);
  static Lesson<MstJobBuffAll> Overall();
  static Lesson<MstJobBuff> Position(Job job);
  static int64_t ShownPositionCost(Job job);  // 0 for a level that can never be reached

  static int PositionCap();
  static bool ArePositionsOpen();
  static int OverallLevelThatOpensPositions();

  static std::vector<const MstJobBuffSkill*> SkillLevels(Job job, int position);  // as they are unlocked
  static int UnlockedSkillLevels(Job job, int position);
  // One idol of each kind that the player owns, the best first; then those still to be met.
  static std::vector<int> UnitIdsOf(Job job);
  static std::shared_ptr<UserUnit> BestOwned(int unitId);
};

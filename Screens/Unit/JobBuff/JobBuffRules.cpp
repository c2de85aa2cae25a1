/*
 * Works out the state of the lessons from the master tables and the user's records, anew at each
 * call and without changing either. Overall stands on its own; its current row gives PositionCap,
 * against which Position measures the next level. The rows handed out are pointers into the master
 * tables, so callers must not free them.
 */
#include "Screens/Unit/JobBuff/JobBuffRules.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserJobBuff.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

int JobBuffRules::LevelOf(Job job) { return UserData::Inst().USER_JOB_BUFF->GetLevel(job); }

JobBuffRules::Lesson<MstJobBuffAll> JobBuffRules::Overall() {
  auto& rows = MasterData::Inst().MASTER_JOB_BUFF_ALL;
  const int level = LevelOf(Job::ALL);
  // At level 4 these are rows 4 and 5. At the last level the second is null and Target gives the
  // current row.
  Lesson<MstJobBuffAll> lesson{rows.Find(level), rows.Find(level + 1)};
  if (auto* target = lesson.Target())
    lesson.isAffordable = UserItemManager::GetAmount(OVERALL_ITEM, true) >= target->amount;
  return lesson;
}
JobBuffRules::Lesson<MstJobBuff> JobBuffRules::Position(Job job) {
  auto rowAt = [job](int level) {
    return MasterData::Inst().MASTER_JOB_BUFF.Find(&MstJobBuff::job, int(job), &MstJobBuff::level, level);
  };
  Lesson<MstJobBuff> lesson{rowAt(LevelOf(job)), rowAt(LevelOf(job) + 1)};
  if (auto* target = lesson.Target()) {
    lesson.isAffordable = UserItemManager::GetAmount(POSITION_ITEM, true) >= target->amount;
    // With a cap of 10, a lesson at level 9 aims for 10 and may go on; at level 10 it aims for 11
    // and is held back.
    lesson.isCapReached = PositionCap() < target->level;
  }
  return lesson;
}
int64_t JobBuffRules::ShownPositionCost(Job job) {
  auto& overall = MasterData::Inst().MASTER_JOB_BUFF_ALL;
  // Takes the last row as the one with the highest cap, so the table must be in ascending order.
  const int highestCap = overall.empty() ? 0 : overall[overall.size() - 1].multisphere_level_max;
  const auto lesson = Position(job);
  // With a highest cap of 20, a next level of 21 costs 0. So does any level above the present cap
  // once the overall lesson has no next level to raise it. While it can still rise, the real price
  // is shown.
  if (!lesson.next || highestCap < lesson.next->level || (lesson.isCapReached && !Overall().next)) return 0;
  return lesson.next->amount;
}

int JobBuffRules::PositionCap() {
  auto* row = Overall().current;
  // 0 before the first overall level, which keeps every position closed.
  return row ? row->multisphere_level_max : 0;
}
bool JobBuffRules::ArePositionsOpen() {
  return PositionCap() > 0 && ContentLock::IsOpen(POSITIONS_CONTENT_ID);
}
int JobBuffRules::OverallLevelThatOpensPositions() {
  // Returns the first match in table order, or 0 if no row has a cap.
  for (auto& row : MasterData::Inst().MASTER_JOB_BUFF_ALL)
    if (row.multisphere_level_max > 0) return row.level;
  return 0;
}

std::vector<const MstJobBuffSkill*> JobBuffRules::SkillLevels(Job job, int position) {
  std::vector<const MstJobBuffSkill*> rows;
  for (auto& row : MasterData::Inst().MASTER_JOB_BUFF_SKILL.All(&MstJobBuffSkill::job, int(job),
                                                                &MstJobBuffSkill::position_id, position))
    rows.push_back(&row);
  // Callers take the front row as the first to unlock, so the order matters.
  return SortedBy(std::move(rows), &MstJobBuffSkill::open_level);
}
int JobBuffRules::UnlockedSkillLevels(Job job, int position) {
  // The bound is inclusive: with open levels of 1, 5 and 10, a lesson at level 5 has two unlocked.
  return int(std::ranges::count_if(SkillLevels(job, position),
                                   [&](auto* row) { return row->open_level <= LevelOf(job); }));
}

std::shared_ptr<UserUnit> JobBuffRules::BestOwned(int unitId) {
  std::shared_ptr<UserUnit> best;
  // On equal ranks the earlier record stays, so the same one wins on each call. UnitIdsOf needs
  // that, as it compares pointers.
  for (auto& unit : UserData::Inst().USER_UNIT_LIST)
    if (unit->unit_id == unitId && (!best || unit->ReferenceRank() > best->ReferenceRank())) best = unit;
  return best;
}
std::vector<int> JobBuffRules::UnitIdsOf(Job job) {
  auto& owned = UserData::Inst().USER_UNIT_LIST;
  auto units = owned.Records();
  // Drops other positions and, of several copies of an idol, all but the one that BestOwned picks,
  // so each id appears once.
  std::erase_if(units, [&](auto& unit) { return unit->JobId() != job || unit != BestOwned(unit->unit_id); });
  // Highest rank first; camp, character and id settle ties in that order.
  SortBy(
      units, Descending{&UserUnit::ReferenceRank}, &UserUnit::CampId,
      [](auto& unit) { return unit->MstUnit()->character_id; }, &UserUnit::unit_id);
  std::vector<int> ids;
  for (auto& unit : units) ids.push_back(unit->unit_id);
  // Idols not owned follow in table order. Those that are owned are skipped here, since their ids
  // are already in the list.
  for (auto& unit : MasterData::Inst().MASTER_UNIT_LIST)
    if (Job(unit.job) == job && unit.IsReleaseAndNotEnemy() && unit.grade != 0 &&
        !owned.Find(&UserUnit::unit_id, unit.unit_id))
      ids.push_back(unit.unit_id);
  return ids;
}

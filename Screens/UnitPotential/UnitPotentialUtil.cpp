/*
 * Decides which units may use potentials, and turns a step's record into its text and its price.
 * The silent and the telling checks share the same two thresholds, so they agree. GetCosts first
 * translates the price into the items this unit pays with, and CanPay compares the result with
 * what the player holds.
 */
#include "Screens/UnitPotential/UnitPotentialUtil.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"
#include "Scripts/Common/Unit/UtilRankUp.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/UnitPotentialConst.h"

static constexpr int LOWEST_GRADE = int(AppConstData::Unit::Grade::Grade3),
                     LOWEST_RANK = int(AppConstData::Unit::Rank::MYTH_TIER_1);

bool UnitPotentialUtil::IsAvailable(int grade, int rank) {
  return grade >= LOWEST_GRADE && rank >= LOWEST_RANK;
}
bool UnitPotentialUtil::CheckGrade(int grade) {
  if (grade < LOWEST_GRADE) Tell("才能開花非対応のアイドルです");
  return grade >= LOWEST_GRADE;
}
bool UnitPotentialUtil::CheckAvailable(int grade, int rank) {
  // The grade goes first and ends the check, so a unit that fails both conditions brings up one
  // message, not two.
  if (!CheckGrade(grade)) return false;
  if (rank < LOWEST_RANK) Tell("確認", "才能開花はSTAR★1から可能です");
  return rank >= LOWEST_RANK;
}

Table<MstUnitPotential> UnitPotentialUtil::StepsOf(int job) {
  auto* steps = MasterData::Inst().MASTER_UNIT_POTENTIAL_LIST.Find(job);
  // A job without steps gives an empty table, so callers can loop over it without a null check.
  return steps ? *steps : Table<MstUnitPotential>();
}
const MstUnitPotential* UnitPotentialUtil::FindStep(int job, int potentialLevel) {
  return StepsOf(job).Find(&MstUnitPotential::potential_level, potentialLevel);
}
std::string UnitPotentialUtil::GetDescription(int unitId, const MstUnitPotential& step) {
  // Only the text of an interior skill depends on the unit: {0} takes the skill's name and {1} its
  // level. Other texts are returned unformatted.
  if (!step.effect.contains("interior_skill")) return step.detail;
  const auto skill = UnitPotentialConst::GetInteriorSkillInfo(unitId, step);
  return Engine::Format(step.detail, skill.name, skill.level);
}
std::vector<UnitPotentialUtil::Cost> UnitPotentialUtil::GetCosts(const MstUnitPotential& step, int unitId) {
  std::vector<Cost> costs;
  for (size_t i = 0; i < std::min(step.CostItemIDList.size(), step.CostAmountList.size()); ++i) {
    // With made-up ids: item 500 for unit 12 becomes 512 if that is a rank-up item, and stays 500
    // if not.
    const int item = step.CostItemIDList[i], own = item + unitId;
    costs.push_back({UtilRankUp::IsUnitRankUpItem(own) ? own : item, step.CostAmountList[i]});
  }
  return costs;
}
bool UnitPotentialUtil::CanPay(const MstUnitPotential& step, int unitId) {
  // GetCosts stops at the shorter list, so three items with two amounts would lose a part of the
  // price. Such a step counts as unpayable, while one with two empty lists costs nothing and
  // passes.
  if (step.CostItemIDList.size() != step.CostAmountList.size()) return false;
  return std::ranges::all_of(GetCosts(step, unitId), [](const Cost& cost) {
    return UserItemManager::GetAmount(cost.itemId, true) >= cost.amount;
  });
}

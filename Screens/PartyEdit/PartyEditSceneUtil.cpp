/*
 * Classifies a team by the camps of its idols and records who follows whom. Unit ids are reduced
 * to a count per camp. From the counts one function picks up to two groups to display, and another
 * yields a single PartyBonusShowType, which two more split by its integer value into a group class
 * and a KELDRA number. KELDRA is counted apart from the other camps, while OMBRIC idols are added
 * to other groups. The bonus functions keep no state; FollowUserUnitData holds a map from follower
 * to slot index, which its owner must update when idols move or leave.
 */
#include "Screens/PartyEdit/PartyEditSceneUtil.h"

#include <algorithm>

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserData.h"

using Camp = PartyEditSceneUtil::Camp;
using ShowType = PartyEditSceneUtil::PartyBonusShowType;
using SameCamp = PartyEditSceneUtil::SameCampPartyBonusType;

// Index 0 stays unused because camps run from 1 to 7. Ids without master data and camps outside
// that range are skipped, so the counts may add up to less than the number of ids.
static PartyEditSceneUtil::CampCounts Count(std::span<const int> unitIds) {
  PartyEditSceneUtil::CampCounts counts{};
  for (int id : unitIds)
    if (auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(id))
      if (unit->camp_id >= 1 && unit->camp_id <= 7) ++counts[size_t(unit->camp_id)];
  return counts;
}

std::pair<PartyEditSceneUtil::CampAndCount, PartyEditSceneUtil::CampAndCount>
PartyEditSceneUtil::GetBonusCampAndCountFromUnitIDList(std::span<const int> unitIds) {
  const auto counts = Count(unitIds);
  const int keldra = counts[size_t(Camp::KELDRA)], wild = counts[size_t(Camp::OMBRIC)];
  std::vector<CampAndCount> groups;
  for (int camp = 1; camp <= 7; ++camp) groups.emplace_back(Camp(camp), counts[size_t(camp)]);
  // Stable, so that of two equally large groups the one with the lower camp number comes first and
  // the icon does not depend on the order of the slots.
  std::ranges::stable_sort(groups, std::greater(), &CampAndCount::second);
  auto [camp, count] = groups[0];
  // OMBRIC idols join the leading group: 2 VESTRAL and 1 OMBRIC, with the rest scattered, count as
  // VESTRAL 3.
  if (camp != Camp::OMBRIC && camp != Camp::KELDRA) count += wild;

  const CampAndCount none{Camp::ALL, 0}, first{camp, count}, special{Camp::KELDRA, keldra};
  switch (keldra) {
    case 0:
      if (count == 3) return {first, groups[1].second == 2 ? groups[1] : none};
      return {count >= 4 ? first : none, none};
    case 1:
      return {count == 3 || count == 4 ? first : none, special};
    case 2:
      return {count == 3 ? first : none, special};
    // With three or more KELDRA a team of five has at most two others, too few for a second group.
    default:
      return {none, special};
  }
}

ShowType PartyEditSceneUtil::GetPartyBonusShowType(const CampCounts& counts) {
  using enum PartyBonusShowType;
  const int keldra = counts[size_t(Camp::KELDRA)], wild = counts[size_t(Camp::OMBRIC)];
  std::array groups{wild, wild, wild, wild, wild, wild};  // the last one stands alone
  int i = 0;
  for (auto camp : {Camp::VESTRAL, Camp::GANNOT, Camp::TULMARE, Camp::HESPELL, Camp::PASCUE})
    groups[size_t(i++)] += counts[size_t(camp)];
  std::ranges::sort(groups, std::greater());
  const int most = groups[0];
  switch (keldra) {
    case 0:
      if (most == 3) return groups[1] == 2 ? NOT_KELDRA_3_NOT_KELDRA_2 : NOT_KELDRA_3_KELDRA_0;
      return most == 4 ? NOT_KELDRA_4_KELDRA_0 : most == 5 ? NOT_KELDRA_5_KELDRA_0 : NO_BONUS;
    case 1:
      return most == 3 ? NOT_KELDRA_3_KELDRA_1 : most == 4 ? NOT_KELDRA_4_KELDRA_1 : NOT_KELDRA_0_KELDRA_1;
    case 2:
      return most == 3 ? NOT_KELDRA_3_KELDRA_2 : NOT_KELDRA_0_KELDRA_2;
    default:
      // Relies on the values 1 to 5 being the types for that many KELDRA alone: 4 becomes
      // NOT_KELDRA_0_KELDRA_4. The cap keeps larger counts from running into the types that
      // follow.
      return PartyBonusShowType(std::min(keldra, 5));
  }
}

ShowType PartyEditSceneUtil::GetPartyBonusShowTypeFromUnitIDList(std::span<const int> unitIds) {
  return GetPartyBonusShowType(Count(unitIds));
}
ShowType PartyEditSceneUtil::GetPartyBonusShowTypeFromUserUnitIDList(std::span<const int64_t> userUnitIds) {
  std::vector<int> unitIds;
  // An id that yields unit 0 is dropped, so it counts towards no camp.
  for (int64_t id : userUnitIds)
    if (int unitId = UserData::Inst().GetUnitIdByUserUnitId(id)) unitIds.push_back(unitId);
  return GetPartyBonusShowTypeFromUnitIDList(unitIds);
}

// Works on positions in the enum: 6 to 8 are the groups of three with 0 to 2 KELDRA, and 9 is
// three and two. Inserting or reordering a type means changing these numbers and those in
// GetKeldraUnitCount.
SameCamp PartyEditSceneUtil::GetSameCampPartyBonusType(PartyBonusShowType type) {
  const int value = int(type);
  if (value >= 6 && value <= 8) return SameCamp::THREE;
  if (value == 9) return SameCamp::FULL_HOUSE;
  if (value == 10 || value == 11) return SameCamp::FOUR;
  return value == 12 ? SameCamp::FIVE : SameCamp::NO_BONUS;
}
// The types for KELDRA alone carry their count as their value. Of the mixed ones, 7 and 11 hold
// one KELDRA and 8 holds two.
int PartyEditSceneUtil::GetKeldraUnitCount(PartyBonusShowType type) {
  const int value = int(type);
  if (value >= 1 && value <= 5) return value;
  return value == 7 || value == 11 ? 1 : value == 8 ? 2 : 0;
}

// ---------------------------------------------------------------- who follows whom
void PartyEditSceneUtil::FollowUserUnitData::RemoveByFollowUserUnitID(std::span<const PartySlotData> team,
                                                                      int slotIndex) {
  // Walks the team and not the map, so erasing does not disturb the loop, and followers in other
  // teams with the same slot index stay.
  for (auto& slot : team)
    if (GetFollowUserUnitIndex(slot) == slotIndex) _dict.erase(slot);
}
// Slot 0 is a valid answer, so compare the result with -1 or test for below 0.
int PartyEditSceneUtil::FollowUserUnitData::GetFollowUserUnitIndex(const PartySlotData& follower) const {
  auto at = _dict.find(follower);
  return at == _dict.end() ? -1 : at->second;
}

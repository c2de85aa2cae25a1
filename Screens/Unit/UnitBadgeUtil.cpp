#include "Screens/Unit/UnitBadgeUtil.h"

#include "Screens/UnitPotential/UnitPotentialUtil.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstEpisodeTrust.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Unit/UtilRankUp.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"
#include "Scripts/Common/UserData/UserCharacter.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"

using AppConstData::Unit::Camp;

static constexpr int ACCESSORY_POSITIONS = 4;

// Only crystals that the player could spend by now.
static UtilRankUp::Crystals UsableCrystals() {
  using AppConstData::ContentRelease::ContentID::CONTENT_ID_UNIT_RANK_UP;
  if (!ContentLock::IsOpen(CONTENT_ID_UNIT_RANK_UP)) return {};
  return UtilRankUp::GetOwnedCrystals();
}
static bool HasRosterBadge(const UserUnit& unit, const UtilRankUp::Crystals& crystals) {
  if (UnitBadgeUtil::CanTrustLevelUp(unit.MstUnit()->character_id)) return true;
  if (unit.IsSample()) return false;
  return UnitBadgeUtil::CanEquipAnyPosition(unit) ||
         (!crystals.empty() && UtilRankUp::IsEnableRankUp(crystals, unit));
}

bool UnitBadgeUtil::CanTrustLevelUp(int charaId) {
  auto* character = MasterData::Inst().MstCharacterDict.Find(charaId);
  auto trust = UserData::Inst().USER_CHARACTER_LIST.Find(charaId);
  if (!character || Camp(character->camp_id) == Camp::PASCUE || !trust) return false;
  int reached = 0;
  for (auto& level : MasterData::Inst().MASTER_EPISODE_TRUST_LEVEL_LIST)
    if (level.trust_point <= trust->trust_point) reached = std::max(reached, level.trust_level);
  return trust->trust_level < reached;
}
bool UnitBadgeUtil::CanTrustLevelUpAnyCharacter() {
  return std::ranges::any_of(MasterData::Inst().MstCharacterDict, CanTrustLevelUp,
                             &MstCharacter::character_id);
}
bool UnitBadgeUtil::CanEquipAnyPosition(const UserUnit& unit) {
  for (int position = 1; position <= ACCESSORY_POSITIONS; ++position)
    if (!unit.GetUserUnitEquipByPositionIndex(position) &&
        !UserUnitEquipment::GetSortedNotEquipList(int(unit.TypeId()), position, int(unit.CampId())).empty())
      return true;
  return false;
}
bool UnitBadgeUtil::CanRankUp(const UserUnit& unit) {
  return !unit.IsSample() && UtilRankUp::IsEnableRankUp(UtilRankUp::GetOwnedCrystals(), unit);
}
bool UnitBadgeUtil::CanLevelUpUnitPotential(const UserUnit& unit) {
  if (!UnitPotentialUtil::IsAvailable(unit.Grade(), unit.ReferenceRank())) return false;
  auto* next = UnitPotentialUtil::FindStep(int(unit.JobId()), unit.potential_level() + 1);
  return next && UnitPotentialUtil::CanPay(*next, unit.unit_id);
}
bool UnitBadgeUtil::ExistsUnreadEpisode(int unitId) {
  return std::ranges::count(UserData::Inst().USER_UNREAD_UNIT_ID_LIST, unitId) > 0;
}
bool UnitBadgeUtil::ExistsUnreadEpisodeAnyUnit() {
  return std::ranges::any_of(MasterData::Inst().MASTER_UNIT_LIST, ExistsUnreadEpisode, &MstUnit::unit_id);
}
bool UnitBadgeUtil::IsBadgeIconInUnitList(const UserUnit& unit) {
  return HasRosterBadge(unit, UsableCrystals());
}
bool UnitBadgeUtil::IsBadgeIconInAnyUnitList() {
  const auto crystals = UsableCrystals();
  return std::ranges::any_of(UserData::Inst().USER_UNIT_LIST,
                             [&](auto& unit) { return HasRosterBadge(*unit, crystals); });
}
bool UnitBadgeUtil::CanPlayAnimeAnySeries() {
  const MemoryDataModel memories;
  return std::ranges::any_of(memories.GetMstMemorySeriesListOpen(),
                             [&](auto* series) { return memories.ShouldPlayAnime(series->series_id); });
}

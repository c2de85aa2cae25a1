/*
 * Splits the follows of a server reply into mutual and common ones, each with its number of
 * places, and shows one kind as a list. Read has to come first, as the counts, the check for room
 * and the rows use what it stored. A follow that runs out later stays counted until the next Read.
 */
#include "Screens/PvpGlory/HallOfFame/PvpGloryFollowerList.h"

#include <ranges>

#include "Screens/PvpGlory/HallOfFame/PvpGloryFollowerListContent.h"
#include "Screens/PvpGlory/HallOfFame/PvpGloryPlateCountView.h"
#include "Screens/PvpGlory/UtilPvpGlory.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

FIELDS_IN(PvpGloryFollowerList, Component, _cachedList, _rowTemplate)

PvpGloryFollowerList::Follows PvpGloryFollowerList::GetSortedFollowerList(
    const Table<UserPublicPvpGloryFollow>& all, int followType) {
  Follows follows;
  for (auto& follow : all)
    if (follow.follow_type == followType && UtilPvpGlory::TimeLeft(follow) > TimeSpan())
      follows.push_back(follow);
  // False sorts before true: friend outside the guild (0,0), friend inside (0,1), other outside
  // (1,0), other inside (1,1). Equals keep the order of the reply.
  std::ranges::stable_sort(follows, {}, [](auto& follow) {
    return std::pair(!UtilPvpGlory::IsFriend(follow.follower_user_id),
                     UtilPvpGlory::IsOwnGuild(follow.guild_id));
  });
  return follows;
}
void PvpGloryFollowerList::Read(const APIResult& reply) {
  const auto all = reply["UserPublicFollow"].As<Table<UserPublicPvpGloryFollow>>();
  _mutual = {GetSortedFollowerList(all, UtilPvpGlory::FOLLOW_TYPE_MUTUAL),
             reply["UserData"]["MutualFollowRequestMaxCount"].Or(0)};
  _common = {GetSortedFollowerList(all, UtilPvpGlory::FOLLOW_TYPE_COMMON),
             reply["UserData"]["CommonFollowRequestMaxCount"].Or(0)};
}
void PvpGloryFollowerList::ShowCounts(const Ptr<PvpGloryPlateCountView>& mutual,
                                      const Ptr<PvpGloryPlateCountView>& common) const {
  mutual->Set(int(_mutual.follows.size()), _mutual.max);
  common->Set(int(_common.follows.size()), _common.max);
}
void PvpGloryFollowerList::Show(int followType) {
  const Places places = followType == UtilPvpGlory::FOLLOW_TYPE_MUTUAL ? _mutual : _common;
  _cachedList->Init(_rowTemplate);
  // One row per place, not per follow: with 5 places and 3 follows, rows 3 and 4 get null. The
  // lambda owns its copy, so its pointers don't depend on the members, which the next Read
  // replaces.
  _cachedList->Show<PvpGloryFollowerListContent>(
      std::views::iota(0, places.max), [follows = places.follows](auto& row, int place) {
        row.Set(place < std::ssize(follows) ? &follows[size_t(place)] : nullptr);
      });
}

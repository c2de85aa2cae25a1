/*
 * Copies the server's replies into the board's records and answers the game's questions from them.
 * ReadInitialData fills the whole set from the opening reply, partly through the smaller Read
 * methods, which replace one group each. The Find methods search the lists and return a pointer to
 * a record, or null. The methods below them combine such look-ups with the player's record to
 * judge spaces, dice and experience. Nothing derived is stored, so an answer always reflects the
 * last reply that was read.
 */
#include "Screens/Sugoroku/SugorokuData.h"

#include "Engine/Data/Find.h"
#include "Scripts/Common/Network/ReadReply.h"

using namespace Engine;

// ---------------------------------------------------------------- replies
void SugorokuData::ReadInitialData(const APIResult& reply) {
  const auto master = reply["MasterData"];
  // The smaller reads below leave the master lists and the visit log alone, so a later reply that
  // lacks them does not empty them.
  MstSugorokuMapLevelStatusList = master["MstSugorokuMapLevelStatus"].Rows<MstSugorokuMapLevelStatus>();
  MstSugorokuSpaceExpList = master["MstSugorokuSpaceExp"].Rows<MstSugorokuSpaceExp>();
  MstSugorokuSpaceTypeList = master["MstSugorokuSpaceType"].Rows<MstSugorokuSpaceType>();
  UserSugorokuVisitLogList = reply["UserData"]["UserSugorokuVisitLog"].Rows<UserSugorokuVisitLog>();
  ReadPlayerAndMap(reply);
  ReadSpaceLevels(reply);
  ReadMarketGoods(reply);
  ReadVisitedPlayer(reply);
}
void SugorokuData::ReadPlayer(const APIResult& reply) {
  UserSugoroku = reply["UserData"]["UserSugoroku"].As<::UserSugoroku>();
}
void SugorokuData::ReadPlayerAndMap(const APIResult& reply) {
  // Player and map are taken from the same reply, so that space_id refers to a space of the list
  // beside it.
  ReadPlayer(reply);
  UserSugorokuMapList = reply["UserData"]["UserSugorokuMap"].Rows<UserSugorokuMap>();
}
void SugorokuData::ReadSpaceLevels(const APIResult& reply) {
  UserSugorokuSpaceLevelList = reply["UserData"]["UserSugorokuSpaceLevel"].Rows<UserSugorokuSpaceLevel>();
}
void SugorokuData::ReadMarketGoods(const APIResult& reply) {
  UserSugorokuMarketGoodsList = reply["UserData"]["UserSugorokuMarketGoods"].Rows<UserSugorokuMarketGoods>();
}
void SugorokuData::ReadVisitedPlayer(const APIResult& reply) {
  // When the reply lacks these entries both records fall back to their defaults, and the player
  // visited earlier does not linger.
  OtherSugoroku = reply["UserData"]["OtherSugoroku"].As<::UserSugoroku>();
  OtherStatus = reply["UserData"]["OtherUserStatus"].As<UserStatus>();
}
std::vector<GiftData> SugorokuData::ReadGifts(const APIResult& visitorRewards) {
  std::vector<GiftData> gifts;
  // The argument is the list of rewards itself, not the whole reply.
  for (auto& reward : visitorRewards.Rows<UserSugorokuVisitorReward>())
    gifts.emplace_back(reward.gift_type, reward.gift_id, reward.amount);
  return gifts;
}

// ---------------------------------------------------------------- look-ups
const UserSugorokuMap* SugorokuData::FindSpace(int spaceId) const {
  // The pointer leads into the list, so it must not be kept across a read that replaces the list.
  return FindIf(UserSugorokuMapList, [=](auto& space) { return space.space_id == spaceId; });
}
const UserSugorokuMap* SugorokuData::FindFirstSpace(SpaceType type) const {
  return FindIf(UserSugorokuMapList, [=](auto& space) { return space.space_type == type; });
}
const MstSugorokuSpaceType* SugorokuData::FindSpaceType(SpaceType type) const {
  return FindIf(MstSugorokuSpaceTypeList, [=](auto& row) { return row.space_type == type; });
}
const UserSugorokuSpaceLevel* SugorokuData::FindSpaceLevel(SpaceType type) const {
  return FindIf(UserSugorokuSpaceLevelList, [=](auto& row) { return row.space_type == type; });
}
const MstSugorokuSpaceExp* SugorokuData::FindSpaceExp(SpaceType type, int level) const {
  return FindIf(MstSugorokuSpaceExpList,
                [=](auto& row) { return row.space_type == type && row.level == level; });
}
const MstSugorokuMapLevelStatus* SugorokuData::FindMapLevel(int level) const {
  return FindIf(MstSugorokuMapLevelStatusList, [=](auto& row) { return row.map_level == level; });
}

// ---------------------------------------------------------------- what follows from them
bool SugorokuData::IsBroken(SpaceType type) const {
  // The first breakable space of the type speaks for all of them; those that cannot break are
  // passed over.
  auto* first = FindIf(UserSugorokuMapList,
                       [=](auto& space) { return space.IsBreakable() && space.space_type == type; });
  return first && first->IsBroken();
}
bool SugorokuData::IsBigSpace(size_t index) const {
  auto& spaces = UserSugorokuMapList;
  // The first and last spaces lack a neighbour and are never big. Comparing index + 1 avoids
  // size() - 1, which would wrap round on an empty list.
  if (index == 0 || index + 1 >= spaces.size()) return false;
  auto isFarFrom = [&here = spaces[index]](const UserSugorokuMap& other) {
    return std::abs(here.x - other.x) > 1 && std::abs(here.y - other.y) > 1;
  };
  return isFarFrom(spaces[index - 1]) && isFarFrom(spaces[index + 1]);
}
bool SugorokuData::HasBeenOn(int spaceId) const {
  const int here = UserSugoroku.space_id, start = UserSugoroku.other_start_space_id;
  if (UserSugoroku.IsOnOwnMap()) return spaceId <= here;
  // With start 5 and here 2 on a board of six, the visit has gone over the end: 5, 6, 1 and 2
  // count, 3 and 4 do not.
  const bool hasWrapped = here < start;
  return hasWrapped ? spaceId <= here || spaceId >= start : spaceId >= start && spaceId <= here;
}
bool SugorokuData::IsCaptured() const {
  auto* here = FindSpace(UserSugoroku.space_id);
  return UserSugoroku.IsOnOtherUserMap() && !UserSugoroku.camouflaged && here && here->IsGuarded();
}
int SugorokuData::DiceLeftToBuy() const {
  auto* level = FindMapLevel(UserSugoroku.level);
  return level ? level->dice_buy - UserSugoroku.buy_dice_count : 0;
}
SugorokuData::ExpGauge SugorokuData::MapExpGauge() const {
  auto& levels = MstSugorokuMapLevelStatusList;
  int current = 0, next = 0;
  // With levels at 0, 100 and 300 and an experience of 150, the loop stops at 300 with current 100
  // and next 300, which fills 50 / 200 = .25. The list must be sorted by experience for this.
  for (size_t i = 0; i < levels.size() && levels[i].exp <= UserSugoroku.exp; ++i) {
    current = levels[i].exp;
    if (i + 1 < levels.size()) next = levels[i + 1].exp;
  }
  // On the top level next stays equal to current, and without levels both are 0; the gauge is then
  // full and nothing is divided by zero.
  return {next > current ? float(UserSugoroku.exp - current) / float(next - current) : 1, next};
}

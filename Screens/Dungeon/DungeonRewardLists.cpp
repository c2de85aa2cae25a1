/*
 * Answers what boxes a dungeon has, what they hold and which are opened, by scanning three lists
 * that ReadRewards replaces together. A box is known by dungeon id and number, and its contents
 * are joined through set_id, so boxes may share a set. Being opened is no mark on the box: it
 * means that the player has a row with the same dungeon and number.
 */
#include "Screens/Dungeon/DungeonRewardLists.h"

#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstDungeon.h"
#include "Scripts/Common/UserData/UserDungeon.h"

using namespace Engine;

void DungeonRewardLists::ReadRewards(const APIResult& reply) {
  UserDungeonRewardList = reply["UserDungeonReward"].Rows<UserDungeonReward>();
  MstDungeonRewardList = reply["MstDungeonReward"].Rows<MstDungeonReward>();
  MstDungeonRewardSetList = reply["MstDungeonRewardSet"].Rows<MstDungeonRewardSet>();
}
bool DungeonRewardLists::IsReceived(int dungeonId, int number) const {
  return std::ranges::any_of(UserDungeonRewardList,
                             [&](auto& box) { return box.dungeon_id == dungeonId && box.number == number; });
}
// One unopened box is enough; a dungeon without boxes has nothing left.
bool DungeonRewardLists::HasLeftRewards(int dungeonId) const {
  return std::ranges::any_of(MstDungeonRewardList, [&](auto& box) {
    return box.dungeon_id == dungeonId && !IsReceived(dungeonId, box.number);
  });
}
// Total comes from the master boxes and Received from the player's rows, which need the master
// list to tell whether they are rare.
DungeonRewardLists::Progress DungeonRewardLists::GetProgress(int dungeonId, bool isRare) const {
  Progress progress;
  for (auto& box : MstDungeonRewardList)
    progress.Total += box.dungeon_id == dungeonId && box.is_rare == int(isRare);
  for (auto& box : UserDungeonRewardList)
    progress.Received += box.dungeon_id == dungeonId && box.IsRare(MstDungeonRewardList) == isRare;
  return progress;
}
std::vector<DungeonRewardLists::Gift> DungeonRewardLists::GetGifts(int dungeonId) const {
  std::vector<Gift> gifts;
  for (auto& box : MstDungeonRewardList) {
    if (box.dungeon_id != dungeonId) continue;
    const bool isReceived = IsReceived(dungeonId, box.number);
    // A set shared by two boxes is listed once for each, with the rare and received marks of that
    // box.
    for (auto& gift : MstDungeonRewardSetList)
      if (gift.set_id == box.set_id)
        gifts.push_back({gift.GetGiftData(), box.is_rare != 0, gift.is_pick_up == 1, isReceived});
  }
  return gifts;
}
std::vector<GiftData> DungeonRewardLists::GetGiftsOfBox(int dungeonId, int number) const {
  const auto box = std::ranges::find_if(
      MstDungeonRewardList, [&](auto& one) { return one.dungeon_id == dungeonId && one.number == number; });
  std::vector<GiftData> gifts;
  // An unknown box gives an empty list, as does a box whose set has no rows.
  if (box == MstDungeonRewardList.end()) return gifts;
  for (auto& gift : MstDungeonRewardSetList)
    if (gift.set_id == box->set_id) gifts.push_back(gift.GetGiftData());
  return gifts;
}

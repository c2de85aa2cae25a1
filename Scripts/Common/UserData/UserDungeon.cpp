#include "Scripts/Common/UserData/UserDungeon.h"

#include <algorithm>

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCatalyst.h"
#include "Scripts/Common/MasterData/MstDungeon.h"
#include "Scripts/Common/UserData/UserTable.h"

UserDungeon::UserDungeon(const APIResult& map) {
  map.Into(*this);
  if (auto json = map["maximum_strength_json"].Or(""); !json.empty())
    APIResult::OfJson(json).Into(detail.emplace());
}
bool UserDungeonEnemyTmp::IsDeadEnemy(int position) const {
  const int hp[] = {hp_1, hp_2, hp_3, hp_4, hp_5};
  return position < 1 || position > 5 || hp[position - 1] < 1;
}
bool UserDungeonReward::IsRare(const std::vector<MstDungeonReward>& mstDungeonRewardList) const {
  return std::ranges::any_of(mstDungeonRewardList, [&](auto& reward) {
    return reward.dungeon_id == dungeon_id && reward.number == number && reward.is_rare == 1;
  });
}
const ::MstCatalyst* UserDungeonCatalyst::MstCatalyst() const {
  return MasterData::Inst().MASTER_CATALYST_LIST.Find(catalyst_id);
}

USER_TABLE("UserDungeonCatalyst", USER_DUNGEON_CATALYST_LIST)
USER_TABLE("UserDungeonCatalystLotteryResult", USER_DUNGEON_CATALYST_LOTTERY_RESULT_LIST)

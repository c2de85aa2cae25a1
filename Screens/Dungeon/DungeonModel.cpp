#include "Screens/Dungeon/DungeonModel.h"

#include "Engine/Data/Find.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/MasterData/MstDungeonMap.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserDungeon.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"
#include "Scripts/Common/UserData/UserDungeonUnit.h"

using namespace Engine;

void DungeonModel::SetData(const APIResult& reply) {
  MstDungeon = reply["MstDungeon"].As<::MstDungeon>();
  MstDungeonObjList = reply["MstDungeonObj"].Rows<MstDungeonObj>();
  MstDungeonAdvList = reply["MstDungeonAdv"].Rows<MstDungeonAdv>();
  MstDungeonAdvSubList = reply["MstDungeonAdvSub"].Rows<MstDungeonAdvSub>();
  UpdateMapData(MstDungeonMap(reply["MstDungeonMap"]));
  ReadRewards(reply);
  UserDungeon = reply["UserDungeon"].IsNil() ? ::UserDungeon() : ::UserDungeon(reply["UserDungeon"]);
  UserDungeonEnemyTmpList = reply["UserDungeonEnemyTmp"].Rows<UserDungeonEnemyTmp>();
  UserDungeonCell cells;
  if (const auto sent = reply["UserDungeonCell"]; !sent.IsNil()) Fill(cells, sent);
  UserDungeonCellStateList = cells.GetUserDungeonCellStateList();
  UserDungeonCellReleaseList = cells.GetUserDungeonCellReleaseList();
  UserDungeonAdvLogList = cells.GetUserDungeonAdvLogList();
  UserDungeonCellRootList = cells.GetUserDungeonCellRootList();
}
void DungeonModel::AddRewardData(const UserDungeonReward& reward) {
  UserDungeonRewardList.push_back(reward);
  OnReceivedReward(reward.IsRare(MstDungeonRewardList));
}

const MstDungeonObj* DungeonModel::FindObj(int objectId) const {
  return FindBy(MstDungeonObjList, &MstDungeonObj::object_id, objectId);
}
bool DungeonModel::IsReleased(UserDungeonPoint cell) const {
  return std::ranges::count(UserDungeonCellReleaseList.DataList, cell) > 0;
}
void DungeonModel::AddRelease(UserDungeonPoint cell) {
  if (!IsReleased(cell)) UserDungeonCellReleaseList.DataList.push_back(cell);
}

std::string DungeonModel::GetScript(int category, int id) const {
  auto scriptIn = [id](auto& stories, auto number) {
    const auto story = std::ranges::find(stories, id, number);
    return story == stories.end() ? "" : story->script;
  };
  return category == UserDungeonAdvLog::CATEGORY_MAIN
             ? scriptIn(MstDungeonAdvList, &MstDungeonAdv::order_id)
             : scriptIn(MstDungeonAdvSubList, &MstDungeonAdvSub::innder_id);
}
bool DungeonModel::HasAdvLog(int category, int id) const {
  return std::ranges::any_of(UserDungeonAdvLogList.DataList,
                             [&](auto& entry) { return entry.category == category && entry.id == id; });
}
bool DungeonModel::AddAdvLog(int category, int id) {
  if (HasAdvLog(category, id)) return false;
  UserDungeonAdvLogList.DataList.push_back({category, id});
  return true;
}

void DungeonModel::SetHelperUnits(const APIResult& reply) const {
  constexpr size_t SLOTS = 4;
  auto strength = UserDungeon.detail.value_or(DungeonMaximumStrengthDetail{});
  strength.equip_avg_level.resize(SLOTS);
  auto& helpers = UserData::Inst().USER_DUNGEON_HELPER_UNIT_LIST;
  helpers = reply["UserDungeonHelperUnit"].As<RecordList<UserDungeonHelperGroup>>();
  for (auto& helper : helpers) {
    helper->equipment_1_level = strength.equip_avg_level[0];
    helper->equipment_2_level = strength.equip_avg_level[1];
    helper->equipment_3_level = strength.equip_avg_level[2];
    helper->equipment_4_level = strength.equip_avg_level[3];
    helper->exclusive_equ_level = strength.exclusive_equip_avg_level;
    helper->is_exclusive_equip = strength.is_exclusive_equip;
  }
}

#include "Screens/Preregister/Data/PreregisterData.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

void PreregisterData::UpdateData(const APIResult& reply) {
  auto& master = MasterData::Inst();
  ReadReply(reply,
            {{"MstUnit", MasterData::Into(master.MASTER_UNIT_LIST)},
             {"MstItem", MasterData::Into(master.MASTER_ITEM_LIST)},
             {"MstCamp", MasterData::Into(master.MASTER_CAMP_LIST)},
             {"MstLot", MstGachaLotList},
             {"MstChara", MstCharacterList},
             {"MstTopic", MstTopicList},
             {"MstSerif", MstUnitSerifList},
             {"MstUnitExp", MstUnitExpList},
             {"GachaStatus", GachaStatus},
             {"PreregisterStatus", Status},
             {"KeepUnit", UserPreregisterGachaUnitList},
             {"PreregisterEndTime", PreregisterEndTime},
             {"LessonWindowId", LessonWindowId},
             {"LessonWindowShowUnitWhiteList", LessonWindowShowUnitWhiteList},
             {"UserItem", [](const APIResult& items) { UserData::Inst().ITEM.UpdateUserItemData(items); }},
             {"LevelUpReward", UserPreregisterLevelUpRewardList},
             {"MstPlayerLevelRewardList", MstPlayerLevelRewardList}});
}

const PreregisterData::Unit* PreregisterData::Held(int keepNumber) const {
  for (auto& unit : UserPreregisterGachaUnitList)
    if (unit.keep_number == keepNumber && unit.unit_id >= 1) return &unit;
  return nullptr;
}
bool PreregisterData::IsUnitDuplicate() const {
  auto* drawn = Drawn();
  return drawn && std::ranges::count(UserPreregisterGachaUnitList, drawn->unit_id, &Unit::unit_id) > 1;
}
bool PreregisterData::IsEnd() const { return ServerTimeKeeper::Inst().IsCheckOver(PreregisterEndTime); }

PreregisterData::Unit PreregisterData::WithExp(Unit unit, int exp) const {
  unit.exp = exp;
  unit.level = 1;
  unit.current_lv_exp = 0;
  for (auto& row : MstUnitExpList) {
    unit.level = row.level;
    unit.next_lv_exp = unit.current_lv_exp + row.exp;
    if (exp < unit.next_lv_exp) return unit;
    unit.current_lv_exp = unit.next_lv_exp;
    ++unit.level;
  }
  unit.next_lv_exp = 0;
  return unit;
}

TimeSpan PreregisterData::SinceCollection() const {
  return ServerTimeKeeper::Inst().Now() - Status.auto_receive_time;
}
TimeSpan PreregisterData::Accrued() const {
  return std::clamp(SinceCollection(), TimeSpan(), MAX_AUTO_REWARD_TIMESPAN);
}

#include "Screens/Preregister/Data/PreregisterData.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

namespace {
template <class R>
void Take(std::vector<R>& list, const Value& rows) {
  list = ReadRecords<R>(rows);
}
template <class R>
void Take(Table<R>& table, const Value& rows) {
  MasterData::Inst().Replace(table, Table<R>(rows));
}
template <HasFields R>
void Take(R& record, const Value& map) {
  record = MasterData::GetObj<R>(map);
}
}  // namespace

void PreregisterData::UpdateData(const APIResult& reply) {
  auto take = [&](const char* key, auto& held) {
    if (reply.ContainsKey(key)) Take(held, reply[key]);
  };
  auto& master = MasterData::Inst();
  take("MstUnit", master.MASTER_UNIT_LIST);
  take("MstItem", master.MASTER_ITEM_LIST);
  take("MstCamp", master.MASTER_CAMP_LIST);
  take("MstLot", MstGachaLotList);
  take("MstChara", MstCharacterList);
  take("MstTopic", MstTopicList);
  take("MstSerif", MstUnitSerifList);
  take("MstUnitExp", MstUnitExpList);
  take("GachaStatus", GachaStatus);
  take("PreregisterStatus", Status);
  take("KeepUnit", UserPreregisterGachaUnitList);

  PreregisterEndTime = reply.GetValue("PreregisterEndTime", PreregisterEndTime);
  LessonWindowId = reply.GetValue("LessonWindowId", LessonWindowId);
  if (reply.ContainsKey("LessonWindowShowUnitWhiteList"))
    LessonWindowShowUnitWhiteList = reply.GetArrayValue<int>("LessonWindowShowUnitWhiteList");
  if (reply.ContainsKey("UserItem")) UserData::Inst().ITEM.UpdateUserItemData(reply["UserItem"]);
  if (reply.ContainsKey("LevelUpReward"))
    UserPreregisterLevelUpRewardList = GiftData::SetGiftDataListFromAPIResultList(reply["LevelUpReward"]);
  if (reply.ContainsKey("MstPlayerLevelRewardList")) {
    MstPlayerLevelRewardList.clear();
    for (auto& row : reply.GetNestResultList("MstPlayerLevelRewardList"))
      MstPlayerLevelRewardList.emplace_back(row.Map());
  }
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

#include "Scripts/Common/MasterData/MstUnitDiary.h"

#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/MasterData/MstUnit.h"

double MstUnitDiaryStatus::BindStatusValueFromId(const MstUnitDiaryStatus& row, int statusId) {
  switch (statusId) {
    case 1:
      return row.hp;
    case 2:
      return row.atk;
    case 3:
      return row.def;
    case 4:
      return row.critical_rate;
    case 5:
      return row.hit_rate;
    case 6:
      return row.avoidance_rate;
    case 7:
      return row.agi;
    case 8:
      return row.drain;
    case 18:
      return row.hp_rate;
    case 20:
      return row.atk_rate;
    case 22:
      return row.def_rate;
    default:
      return 0;
  }
}
std::vector<int> MstUnitDiaryStatus::GetStatusIdList(bool contains0) const {
  std::vector<int> ids;
  for (int id : {1, 2, 3, 18, 20, 22, 6, 7, 4, 5, 8})
    if (contains0 || BindStatusValueFromId(*this, id) != 0) ids.push_back(id);
  return ids;
}
Engine::Map<int, double> MstUnitDiaryStatus::GetStatusMaps(bool contains0) const {
  Engine::Map<int, double> map;
  for (int id : GetStatusIdList(contains0)) map.Add(id, BindStatusValueFromId(*this, id));
  return map;
}
Engine::Map<int, std::string> MstUnitDiaryStatus::ConvertStatusTextMap(bool contain0) const {
  Engine::Map<int, std::string> map;
  for (int id : GetStatusIdList(contain0))
    if (auto* row = MasterData::Inst().UnitStatusDescriptionDict.Find(id))
      map.Add(id, row->ToTextValue(BindStatusValueFromId(*this, id)));
  return map;
}

MASTER_TABLE("MstUnitDiary", MASTER_UNIT_DIARY)
MASTER_TABLE("MstUnitDiaryStatus", MASTER_UNIT_DIARY_STATUS)
MASTER_TABLE("MstUnitDiaryUnit", MASTER_UNIT_DIARY_UNIT)

/*
 * Reads what a poster gives at a step, either as a Status for calculation or as values and texts
 * keyed by stat id for display. The display path runs through one map from stat id to column: it
 * picks the ids to show, then fetches each value, then formats it by the stat's description row.
 * Both paths read the same columns but file the hp, atk and def rates under different stats.
 */
#include "Scripts/Common/MasterData/MstUnitDiary.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/Status.h"

// Both diary_id and step have to match; a pair without a row gives the empty status, so callers
// need no null check.
Status MstUnitDiaryStatus::GetStatus(int diaryId, int step) {
  auto* row = MasterData::Inst().MASTER_UNIT_DIARY_STATUS.Find(&MstUnitDiaryStatus::diary_id, diaryId,
                                                               &MstUnitDiaryStatus::step, step);
  if (!row) return Status::Empty;
  return {.hp = row->hp,
          .atk = row->atk,
          .def = row->def,
          .agi = row->agi,
          .critical_rate = row->critical_rate,
          .hit_rate = row->hit_rate,
          .avoidance_rate = row->avoidance_rate,
          .drain = row->drain,
          .hp_rate = row->hp_rate,
          .atk_rate = row->atk_rate,
          .def_rate = row->def_rate};
}

// In the order of the screen. The rates of a poster are listed as those of the base stats.
namespace Id = AppConstData::Unit::StatusId;
// A stat shows up in the lists and maps below only if it is entered here. The base rate ids point
// at the plain rate columns, whereas GetStatus puts those columns into hp_rate, atk_rate and
// def_rate.
static constexpr auto STATS =
    MakeMap<int, int MstUnitDiaryStatus::*>({{Id::hp, &MstUnitDiaryStatus::hp},
                                             {Id::atk, &MstUnitDiaryStatus::atk},
                                             {Id::def, &MstUnitDiaryStatus::def},
                                             {Id::base_hp_rate, &MstUnitDiaryStatus::hp_rate},
                                             {Id::base_atk_rate, &MstUnitDiaryStatus::atk_rate},
                                             {Id::base_def_rate, &MstUnitDiaryStatus::def_rate},
                                             {Id::avoidance_rate, &MstUnitDiaryStatus::avoidance_rate},
                                             {Id::agi, &MstUnitDiaryStatus::agi},
                                             {Id::critical_rate, &MstUnitDiaryStatus::critical_rate},
                                             {Id::hit_rate, &MstUnitDiaryStatus::hit_rate},
                                             {Id::drain, &MstUnitDiaryStatus::drain}});

double MstUnitDiaryStatus::BindStatusValueFromId(const MstUnitDiaryStatus& row, int statusId) {
  auto* field = STATS.Find(statusId);
  // Find gives a pointer to the map's entry, itself a pointer to member, hence the two stars. An
  // id outside the map, hp_rate among them, reads as 0.
  return field ? row.**field : 0;
}
// With contains0 false, a row with only hp 100 and hp_rate 500 gives the ids hp and base_hp_rate;
// negative values would stay too.
std::vector<int> MstUnitDiaryStatus::GetStatusIdList(bool contains0) const {
  std::vector<int> ids;
  for (auto [id, field] : STATS)
    if (contains0 || this->*field != 0) ids.push_back(id);
  return ids;
}
Engine::Map<int, double> MstUnitDiaryStatus::GetStatusMaps(bool contains0) const {
  Engine::Map<int, double> map;
  for (int id : GetStatusIdList(contains0)) map.Add(id, BindStatusValueFromId(*this, id));
  return map;
}
Engine::Map<int, std::string> MstUnitDiaryStatus::ConvertStatusTextMap(bool contain0) const {
  Engine::Map<int, std::string> map;
  // An id without a description row is left out, so this map can be smaller than that of
  // GetStatusMaps. The value is a double, which selects that overload of ToTextValue: 500 in a
  // percent stat becomes "5.00%".
  for (int id : GetStatusIdList(contain0))
    if (auto* row = MasterData::Inst().UnitStatusDescriptionDict.Find(id))
      map.Add(id, row->ToTextValue(BindStatusValueFromId(*this, id)));
  return map;
}

MASTER_TABLE("MstUnitDiary", MASTER_UNIT_DIARY)
MASTER_TABLE("MstUnitDiaryStatus", MASTER_UNIT_DIARY_STATUS)
MASTER_TABLE("MstUnitDiaryUnit", MASTER_UNIT_DIARY_UNIT)

/*
 * Takes the server's reply apart into the master tables and answers lookups that need more than
 * one table's rows. Init starts afresh at the title and hands over to UpdateData, which looks up
 * each key of the reply through MasterTable::Find and runs the update function registered for it
 * further down. Those functions read the new rows first and assign them afterwards, so a failed
 * read leaves the old rows in place. Old blocks of replaced tables collect in _replaced until the
 * next Init or Reset. The base stats of units come separately, as text, through
 * InitUnitStatusBase.
 */
#include "Scripts/Common/MasterData/MasterData.h"

#include "Engine/Core/Errors.h"
#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstFirstTutorial.h"
#include "Scripts/Common/MasterData/MstStage.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"
#include "Scripts/Common/MasterData/MstUnitStatusBase.h"
#include "Scripts/Common/Network/ReadReply.h"

MasterData& MasterData::Inst() {
  static MasterData master;
  return master;
}
REGISTER Engine::OnReset([] { MasterData::Inst().Reset(); });
// The two single records exist from the start, so callers can follow the pointers before any reply
// has come.
MasterData::MasterData()
    : MASTER_AUTO_BATTLE_REWARD(std::make_shared<MstAutoBattleReward>()),
      MASTER_FIRST_TUTORIAL(std::make_shared<MstFirstTutorial>()) {}
MasterData::~MasterData() = default;
// Rebuilds the object at the same address, so references taken from Inst() go on working. Rows are
// another matter: _replaced goes too, and with it this object's hold on the old blocks.
void MasterData::Reset() {
  std::destroy_at(this);
  std::construct_at(this);
}

// The enemy groups must be emptied before UpdateData, because AddMstEnemyGroupList only adds and
// would pass over new rows whose ids are already there. Other tables that the reply lacks keep
// their rows.
void MasterData::Init(const Engine::Value& reply) {
  _replaced.clear();
  auto& masterData = reply["MasterData"];
  _ck = masterData["CK"].Or("");
  _cs = masterData["CS"].Or("");
  MASTER_ENEMY_GROUP_DICT.clear();
  _enemyGroups.clear();
  UpdateData(reply);
}

void MasterData::UpdateData(const Engine::Value& reply) {
  auto& masterData = reply["MasterData"];
  std::string errors;
  for (auto& [key, value] : masterData.AsMap())
    if (auto update = MasterTable::Find(key)) try {
        // Each table has its own try, so one failure does not stop those after it. All failures of
        // a reply end up in a single report.
        update(*this, masterData, {value, key});
      } catch (const std::exception& e) {
        errors += (errors.empty() ? "" : "; ") + key + ": " + e.what();
      }
  if (!errors.empty()) Engine::Errors::Report("master data: " + errors);
}

void MasterData::AddMstEnemyGroupList(const Engine::Value& masterData) {
  for (auto& row : GetObjList<MstEnemyGroup>(masterData, "MstEnemyGroup"))
    if (!MASTER_ENEMY_GROUP_DICT.Contains(row.id)) {
      // Ids enter the group index only together with their row, so the first row of an id decides
      // its group for good until Init empties both.
      _enemyGroups[row.group_id].push_back(row.id);
      MASTER_ENEMY_GROUP_DICT.Add(row.id, row);
    }
}
std::vector<const MstEnemyGroup*> MasterData::GetMstEnemyGroupList(int groupID) const {
  std::vector<const MstEnemyGroup*> rows;
  if (auto* ids = _enemyGroups.Find(groupID))
    for (int id : *ids) rows.push_back(MASTER_ENEMY_GROUP_DICT.Find(id));
  return rows;
}

// The rows are sorted by job and prepared with Init in a local map. An error up to there leaves
// the member untouched. Only then are the old blocks put aside and the new tables added.
void MasterData::UpdateUnitPotential(const Engine::Value& masterData, std::string_view key) {
  Engine::Map<int, std::vector<MstUnitPotential>> byJob;
  for (auto& row : GetObjList<MstUnitPotential>(masterData, key)) {
    auto& rows = byJob[row.job];
    rows.push_back(row);
    rows.back().Init();
  }
  for (auto& [job, rows] : MASTER_UNIT_POTENTIAL_LIST) _replaced.push_back(rows.Block());
  MASTER_UNIT_POTENTIAL_LIST.clear();
  for (auto& [job, rows] : byJob) MASTER_UNIT_POTENTIAL_LIST.Add(job, Table<MstUnitPotential>::Of(rows));
}

// The cap is the first level, from 1 on, from which no step leads on.
void MasterData::SetMaxEquipmentLevelDict() {
  // With rows for levels 1 and 2 of a rank the walk stops at 3, which is the cap. A rank without
  // rows gets 1, and a gap ends the walk early: levels 1, 2 and 4 also give 3.
  MaxEquipmentLevelDict.clear();
  for (int rank = 1; rank <= 12; ++rank) {
    int level = 1;
    while (GetMstEquipmentExp(rank, level)) ++level;
    MaxEquipmentLevelDict.Add(rank, level);
  }
}
const MstEquipmentExp* MasterData::GetMstEquipmentExp(int rank, int level) const {
  return MASTER_EQUIPMENT_EXP_LIST.Find(&MstEquipmentExp::rank, rank, &MstEquipmentExp::level, level);
}

using Engine::Value;
REGISTER MasterTable("MstEnemyGroup", [](MasterData& master, const APIResult& map, const APIResult&) {
  master.AddMstEnemyGroupList(map);
});
REGISTER MasterTable("MstUnitPotential", [](MasterData& master, const APIResult& map, const APIResult&) {
  master.UpdateUnitPotential(map, "MstUnitPotential");
});
REGISTER MasterTable("MstStageIndex", [](MasterData& master, const APIResult&, const APIResult& value) {
  master.MASTER_STAGE_INDEX_DICT = MstStageIndex::GetDict(Table<MstStageIndex>(value.Map()));
});
REGISTER MasterTable("MstAutoBattleReward", [](MasterData& master, const APIResult&, const APIResult& value) {
  ReplaceRecord(master.MASTER_AUTO_BATTLE_REWARD, value);
});
REGISTER MasterTable("MstFirstTutorial", [](MasterData& master, const APIResult&, const APIResult& value) {
  ReplaceRecord(master.MASTER_FIRST_TUTORIAL, value);
});
// The caps are derived from this table, so they are counted anew right after it changes.
REGISTER MasterTable("MstEquipmentExp", [](MasterData& master, const APIResult&, const APIResult& value) {
  master.Replace(master.MASTER_EQUIPMENT_EXP_LIST, Table<MstEquipmentExp>(value.Map()));
  master.SetMaxEquipmentLevelDict();
});
REGISTER MasterTable("ChatUpdateTime", [](MasterData& master, const APIResult&, const APIResult& value) {
  master.CHAT_UPDATE_TIME = value.Or(0.f);
});
REGISTER MasterTable("PvpGloryStartTime", [](MasterData& master, const APIResult&, const APIResult& value) {
  master.PVP_GLORY_START_TIME = value.Or(Engine::DateTime());
});
REGISTER MasterTable("AssistantAvailableStart",
                     [](MasterData& master, const APIResult&, const APIResult& value) {
                       master.ASSISTANT_AVAILABLE_START = value.Or(0);
                     });
REGISTER MasterTable("AssistantAvailableEnd",
                     [](MasterData& master, const APIResult&, const APIResult& value) {
                       master.ASSISTANT_AVAILABLE_END = value.Or(0);
                     });
REGISTER MasterTable("SampleUnitAllowedStageModeList",
                     [](MasterData& master, const APIResult&, const APIResult& value) {
                       master.SAMPLE_UNIT_ALLOWED_STAGE_MODE_LIST = value.As<std::vector<int>>();
                     });

// The map is built once, on the first call, from the chain of registered tables. A table
// registered after that would not be found. Unknown keys give null, which UpdateData skips.
MasterTable::Update MasterTable::Find(std::string_view key) {
  static const auto all = [] {
    Engine::Map<std::string, Update> map;
    for (auto* table = first; table; table = table->_next) map.Add(table->_key, table->_update);
    return map;
  }();
  auto* update = all.Find(key);
  return update ? *update : nullptr;
}
void MasterTable::FailTwice(int64_t key) {
  throw Engine::KeyError("two records with the key " + std::to_string(key));
}

// The unit fills the upper 32 bits and the rank the lower: unit 3 with rank 9 gives 12884901897.
// The cast to unsigned keeps a negative rank from spilling its sign into the unit's half.
static int64_t UnitAndRank(int unitId, int rank) { return int64_t(unitId) << 32 | uint32_t(rank); }

void MasterData::InitUnitStatusBase(std::string_view text) {
  constexpr std::string_view MARK = "\xEF\xBB\xBF";
  while (text.starts_with(MARK)) text.remove_prefix(MARK.size());
  while (text.ends_with(MARK)) text.remove_suffix(MARK.size());
  decltype(_unitStatusBase) table;
  std::vector<std::string_view> columns;
  while (!text.empty()) {
    // The last line may lack its line break; the end of the text then counts as the end of the
    // line.
    auto end = std::min(text.find('\n'), text.size());
    auto line = text.substr(0, end);
    text.remove_prefix(std::min(end + 1, text.size()));
    if (line.ends_with('\r')) line.remove_suffix(1);
    columns.clear();
    // The test is <= so that an empty column after a final comma counts too: "1," gives "1" and
    // "".
    for (size_t from = 0, to; from <= line.size(); from = to + 1) {
      to = std::min(line.find(',', from), line.size());
      columns.push_back(line.substr(from, to - from));
    }
    MstUnitStatusBase row;
    row.Set(columns);
    table[UnitAndRank(row.unit_id, row.rank)].push_back(row);
  }
  // Stored only once every line has been read, so an error in Set keeps the old stats.
  _unitStatusBase = std::move(table);
}
const std::vector<MstUnitStatusBase>& MasterData::GetUnitStatusBaseByUnitIdAndRank(int unitId,
                                                                                   int rank) const {
  // Gives the reference something lasting to point at when the pair is unknown.
  static const std::vector<MstUnitStatusBase> none;
  auto* rows = _unitStatusBase.Find(UnitAndRank(unitId, rank));
  return rows ? *rows : none;
}

#include "Sample/Server/DungeonRun.h"

#include "Engine/Data/Json.h"
#include "Sample/Server/Content.h"
#include "Sample/Server/Rivals.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"

using namespace Engine;

namespace Sample {
DungeonRun::DungeonRun(Call& call, int dungeonId) : _call(call), _id(dungeonId) {
  if (!Content::Find("Promotion", "dungeon_id", _id))
    throw std::out_of_range("there is no dungeon " + std::to_string(_id));
}
DungeonRun::List DungeonRun::Cells() const {
  const Value ground = Content::Find("Promotion", "dungeon_id", _id)->Get("ground_id");
  List cells;
  int y = 0;
  for (auto& row : Content::Table("PromotionMap")) {
    if (row["dungeon_id"] != _id) continue;
    int x = y % 2;
    for (auto& sign : SplitAtBlanks(row["signs"].ToText())) {
      if (auto* meaning = Content::Find("PromotionSign", "sign", sign)) {
        Row cell = *meaning;
        cell["x"] = x;
        cell["y"] = y;
        if (!cell.Contains("ground_id")) cell["ground_id"] = ground;
        if (cell.Contains("story")) {
          cell["event_type_jsons"] = List{1};
          cell["event_jsons"] =
              List{Json::Write(Row{{"If", cell.Get("when")}, {"OrderID", cell.Get("story")}})};
        }
        cells.push_back(std::move(cell));
      }
      x += 2;
    }
    ++y;
  }
  return cells;
}
Value DungeonRun::CalledCell() const {
  for (auto& cell : Cells())
    if (cell["x"] == _call.Number("x") && cell["y"] == _call.Number("y")) return cell;
  return {};
}

bool DungeonRun::Admit() const {
  if (!IsInProgress()) _call.Refuse("開催期間が終わりました\nもう一度マップに入ってください");
  return IsInProgress();
}
void DungeonRun::Begin() {
  Kept() = {{"is_progress", 1}, {"adv_step", 1}, {"update_time", _call.Time()}};
  Edit("adv_log").push_back(Row{{"category", UserDungeonAdvLog::CATEGORY_MAIN}, {"id", 1}});
  for (auto& cell : Cells()) {
    if (cell["sign"] != "St") continue;
    Kept()["player_x"] = cell["x"];
    Kept()["player_y"] = cell["y"];
  }
}
DungeonRun::Row DungeonRun::Summary() const {
  Row summary{{"dungeon_id", _id}};
  for (auto* field : {"is_progress", "player_x", "player_y", "adv_step", "update_time"})
    if (auto* value = Kept().Find(field)) summary[field] = *value;
  return summary;
}

DungeonRun::Row DungeonRun::At(Row more) const {
  more["dungeon_id"] = _id;
  more["x"] = _call.Number("x");
  more["y"] = _call.Number("y");
  return more;
}
DungeonRun::Row* DungeonRun::FindAt(const std::string& list) const {
  for (auto& row : Edit(list))
    if (row["x"] == _call.Number("x") && row["y"] == _call.Number("y")) return &row.EditMap();
  return nullptr;
}
void DungeonRun::SetCellState(int state) {
  auto states =
      UserDungeonCell{.cell_state_list = Kept().Get("cell_state_list").Or("")}.GetUserDungeonCellStateList();
  const int x = int(_call.Number("x")), y = int(_call.Number("y"));
  std::erase_if(states.DataList, [&](auto& cell) { return cell.IsMatch(x, y); });
  states.DataList.push_back({x, y, state});
  Kept()["cell_state_list"] = states.GetJsonData();
}
void DungeonRun::Send(std::initializer_list<const char*> lists) const {
  for (auto* list : lists) _call.reply[list] = Edit(list);
}

DungeonRun::Row& DungeonRun::Member(int64_t refId, const char* source) {
  auto& members = Edit("UserDungeonUserUnit");
  for (auto& member : members)
    if (member[source] == refId || member["dungeon_unit_group_id"] == refId) return member.EditMap();
  return members
      .emplace_back(Row{{"dungeon_id", _id},
                        {"dungeon_user_unit_id", _call.NewId()},
                        {source, refId},
                        {"hp", FULL_HP},
                        {"sp", 0}})
      .EditMap();
}
DungeonRun::List DungeonRun::Idols() const {
  constexpr int FIRST_ID = 800000000;  // no own idol has such an id
  List presented;
  for (auto& idol : Content::Table("TrialDungeonIdol"))
    if (idol["dungeon_id"] == _id)
      presented.emplace_back(idol).EditMap()["user_unit_id"] = FIRST_ID + idol["unit_id"].Or(0);
  return presented.empty() ? _call.Player("UserUnit").AsList() : presented;
}
Team DungeonRun::EnemiesOf(int groupId) { return SomeTeam(groupId, groupId); }  // its number is its level
}  // namespace Sample

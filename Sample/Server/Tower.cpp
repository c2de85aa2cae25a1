// The tower: a road for everybody and one for each of five labels, six stages to an area.
#include "Engine/Device/Settings.h"
#include "Sample/Server/Daily.h"
#include "Sample/Server/Friends.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Rewards.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;
using namespace Sample;
using Row = Value::Map;

namespace {
constexpr int ROADS = 6, AREA_STAGES = 6, DAILY_STAGES = 10;
constexpr int CONTENT_TOWER = 18, CONTENT_LABEL_ROADS = 38;

int LastFloor() { return AREA_STAGES * int(Content::Table("TowerArea").size()); }
int SectionOf(int floor) { return (floor - 1) / AREA_STAGES + 1; }
int BattlesOn(int floor) { return floor % AREA_STAGES == 0 ? 3 : floor % 2 == 0 ? 2 : 1; }
int GroupOf(int camp, int floor, int battle) { return camp * 10000 + floor * 10 + battle; }
Team EnemiesOf(int camp, int floor, int battle) {
  return SomeTeam(camp * 7 + floor * 3 + battle, 3 * floor - 2);
}
std::string PartiesOf(int camp) { return Format("tower_parties_{0}", camp); }

Row StageRow(int camp, int floor) {
  std::vector<int> groups;
  for (int battle = 0; battle < BattlesOn(floor); ++battle) groups.push_back(GroupOf(camp, floor, battle));
  return {{"camp_id", camp},
          {"floor_id", floor},
          {"section_id", SectionOf(floor)},
          {"enemy_group_id", Join("#", groups)},
          {"reward_set_id", BattlesOn(floor)}};
}

Row& Progress(Call& call, int camp) {
  auto& road = call.Player("tower").EditMap()[std::to_string(camp)].EditMap();
  if (road.empty() && camp == 0)
    road["floor"] = std::clamp(int(Settings::Number("SAMPLE_TOWER_FLOOR")), 0, LastFloor());
  if (TurnDay(call, road["day"])) road["today"] = 0;
  return road;
}
// The first label's road is always open; the others take turns.
Row RoadRow(Call& call, int camp) {
  auto& road = Progress(call, camp);
  const int cleared = road["floor"].Or(0), next = std::min(cleared + 1, LastFloor());
  const int content = camp ? CONTENT_LABEL_ROADS : CONTENT_TOWER;
  auto* release = call.Find("UserContentRelease", "content_id", content);
  return {{"camp_id", camp},
          {"floor_id", cleared},
          {"next_floor_id", next},
          {"max_floor_id", LastFloor()},
          {"section_id", SectionOf(next)},
          {"content_id", content},
          {"is_unlock", int(!camp || (release && release->Get("progress").Or(0) > 0))},
          {"is_open_day", int(camp < 2 || camp % 2 == call.now.Day() % 2)},
          {"open_day_text", camp % 2 ? "奇数日" : "偶数日"},
          {"has_challenge_count_limit", camp > 0},
          {"max_challenge_count", DAILY_STAGES},
          {"left_stage_count", DAILY_STAGES - road["today"].Or(0)},
          {"song_id", 10 * (camp + 2)}};
}
void SendRoads(Call& call) {
  Value::List roads;
  for (int camp = 0; camp < ROADS; ++camp) roads.push_back(RoadRow(call, camp));
  call.reply["UserTower"] = std::move(roads);
}
void SendArea(Call& call, int camp, int section) {
  Row area = Content::Table("TowerArea")[section - 1].AsMap();
  area["section_id"] = section;
  area["is_min_section"] = int(section == 1);
  area["is_max_section"] = int(section == SectionOf(LastFloor()));
  call.reply["MstTowerArea"] = std::move(area);

  Value::List stages, enemies, neighbors;
  for (int floor = (section - 1) * AREA_STAGES + 1; floor <= section * AREA_STAGES; ++floor) {
    stages.push_back(StageRow(camp, floor));
    for (int battle = 0; battle < BattlesOn(floor); ++battle)
      for (auto& unit : EnemiesOf(camp, floor, battle).Describe(UnitConst::TeamType::ENEMY))
        enemies.push_back(Row{{"enemy_group_id", GroupOf(camp, floor, battle)},
                              {"position", unit["slot_id"]},
                              {"unit_id", unit["unit_id"]},
                              {"rank", unit["rank"]},
                              {"level", unit["level"]}});
  }
  for (auto& rival : Rival::All())
    if (const int next = std::min(rival.TowerFloor() + 1, LastFloor()); SectionOf(next) == section)
      neighbors.push_back(RelatedRow(call, rival, {{"camp_id", camp}, {"next_floor_id", next}}));
  call.reply["MstTowerStage"] = std::move(stages);
  call.reply["MstTowerEnemyGroup"] = std::move(enemies);
  call.reply["MstTowerClearReward"] = Content::Table("TowerClearReward");
  call.reply["NeighborUserList"] = std::move(neighbors);
}
// Fails the request when the road is closed.
bool IsOpen(Call& call, int camp) {
  if (camp >= 0 && camp < ROADS)
    if (const Row road = RoadRow(call, camp); road.At("is_unlock").Or(0) && road.At("is_open_day").Or(0))
      return true;
  call.Fail(ResultCode::TOWER_OVER_TIME);
  return false;
}
void Clear(Call& call, int camp, int floor, Row& result) {
  auto& road = Progress(call, camp);
  road["floor"] = floor;
  road["today"] = road["today"].Or(0) + 1;
  Value::List gifts;
  for (auto& reward : Content::Table("TowerClearReward"))
    if (reward["reward_set_id"] == BattlesOn(floor)) gifts.push_back(reward);
  for (auto& gift : gifts) Receive(call, gift);
  result["RewardList"] = Row{{"addGift", std::move(gifts)}, {"sendGift", Value::List{}}};
  if (floor < LastFloor()) result["NextMstTowerStageData"] = StageRow(camp, floor + 1);
  const auto ahead =
      std::ranges::count_if(Rival::All(), [&](auto& rival) { return rival.TowerFloor() >= floor; });
  result["FloorRankingData"] = Row{{"myRanking", int(ahead) + 1}};
  result["IsDisplayCongratulation"] = int(ahead < 10);
  call.reply["ClearedStage"] = StageRow(camp, floor);
}
}  // namespace

int Rival::TowerFloor() const { return std::min(level / 3, LastFloor()); }

OPERATION(Tower, index) {
  const int camp = std::clamp(int(call.Number("camp_id")), 0, ROADS - 1),
            section = int(call.Number("section_id"));
  if (call.Text("check_open_tower") == "True" && !IsOpen(call, camp)) return;
  SendRoads(call);
  SendArea(call, camp,
           section < 1 ? RoadRow(call, camp)["section_id"].Or(1) : std::min(section, SectionOf(LastFloor())));
}
OPERATION(Tower, getPartyEditData) {
  const int camp = int(call.Number("camp_id"));
  if (!IsOpen(call, camp)) return;
  const int floor = RoadRow(call, camp)["next_floor_id"].Or(1);
  Value::List units, powers;
  for (auto& unit : call.Player("UserUnit").AsList())
    if (auto* idol = Content::Find("MstUnit", "unit_id", unit["unit_id"]);
        !camp || (idol && idol->Get("camp_id") == camp))
      units.push_back(unit);
  auto parties = call.Player(PartiesOf(camp)).AsList();
  for (int battle = 0; battle < BattlesOn(floor); ++battle) {
    powers.push_back(EnemiesOf(camp, floor, battle).Power());
    if (battle >= std::ssize(parties))
      parties.push_back(Row{{"party_id", battle + 1}, {"battle_index", battle}});
  }
  parties.resize(BattlesOn(floor));
  call.reply["UserPartyPlayer"] = std::move(parties);
  call.reply["UserTowerUnitList"] = std::move(units);
  call.reply["UserTowerSampleUnitRefIDList"] = IdolsOnTrial(call, camp);
  call.reply["EnemyTotalPowerList"] = std::move(powers);
}
OPERATION(Tower, openClearRanking) {
  const int camp = int(call.Number("camp_id")), floor = int(call.Number("floor_id"));
  Value::List clears;  // the weakest who have made it
  for (auto rival = Rival::All().rbegin(); rival != Rival::All().rend() && clears.size() < 5; ++rival)
    if (rival->TowerFloor() >= floor)
      clears.push_back(
          rival->Row({{"camp_id", camp},
                      {"floor_id", floor},
                      {"stats_json", InventStats(BattleConst::StageMode::TOWER, rival->name, rival->TeamFor(),
                                                 "タワー", EnemiesOf(camp, floor, 0))}}));
  call.reply["ClearedUserList"] = std::move(clears);
}
OPERATION(Tower, startBattle) {
  const int camp = int(call.Number("stage_area_id")), floor = int(call.Number("stage_id"));
  const int index = int(call.Number("battle_index"));
  if (AnswerReplay(call) || !IsOpen(call, camp)) return;
  KeepParties(call, PartiesOf(camp));
  if (call.Number("is_save_only")) return;
  if (floor != Progress(call, camp)["floor"].Or(0) + 1 || floor > LastFloor())
    return call.Refuse("このステージには挑戦できません");
  StartBattle(call, {.name = Format("{0} 第{1}ステージ", camp ? "レーベルロード" : "タワー", floor),
                     .player = SavedTeam(call, PartiesOf(camp), index),
                     .enemy = EnemiesOf(camp, floor, index),
                     .battleCount = BattlesOn(floor),
                     .songId = RoadRow(call, camp)["song_id"].Or(0),
                     .sceneryId = SectionOf(floor)});
}
OPERATION(Tower, finishBattle) {
  const int camp = int(call.Number("stage_area_id")), floor = int(call.Number("stage_id"));
  FinishBattle(call);
  const bool isLast = call.reply["user_battle"]["battle_index"].Or(0) + 1 == BattlesOn(floor);
  Row result{{"MstTowerStageData", StageRow(camp, floor)}};
  if (HasWon(call) && isLast && floor == Progress(call, camp)["floor"].Or(0) + 1)
    Clear(call, camp, floor, result);
  call.reply["BattleResult"] = std::move(result);
  SendRoads(call);
}

// The promotions: their list, and all that happens on their maps but the lives.
#include "Engine/Data/Json.h"
#include "Sample/Server/Chronicle.h"
#include "Sample/Server/Content.h"
#include "Sample/Server/DungeonRun.h"
#include "Sample/Server/Periods.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Rivals.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

using namespace Sample;
using Row = Value::Map;

namespace {
constexpr int DAYS = 14, FULL_HP = DungeonRun::FULL_HP;
constexpr auto MEMBERS = "UserDungeonUserUnit", HELPERS = "UserDungeonHelperUnit";

// The promotions begin anew together, with their boxes closed.
const PeriodTable Promotions(
    "promotions", [](Call& call) { return Period::Of(call, DAYS); },
    [](Call& call, const Period&) {
      for (auto& dungeon : Content::Table("Promotion"))
        if (dungeon["category"] == DungeonConst::DUNGEON_CATEGORY_EVENT)
          ForgetDungeon(call, dungeon["dungeon_id"].Or(0));
    });

Row Describe(Call& call, Row dungeon) {
  const Period period = Promotions.Of(call);
  dungeon["open"] = Value(period.open).ToText();
  dungeon["close"] = Value(period.close).ToText();
  return dungeon;
}
void SendRuns(Call& call) {
  Value::List runs;
  for (auto& dungeon : Content::Table("Promotion"))
    runs.push_back(DungeonRun(call, dungeon["dungeon_id"].Or(0)).Summary());
  call.reply["UserDungeon"] = std::move(runs);
}
void SendRewards(Call& call) {
  call.reply["MstDungeonReward"] = Content::Table("PromotionBox");
  call.reply["MstDungeonRewardSet"] = Content::Table("PromotionGift");
  call.reply["UserDungeonReward"] = call.Player("dungeon_boxes").AsList();
}

std::string ScriptOf(const Value& story) {
  const int unitId = story["unit_id"].Or(0);
  const std::string name = Content::Find("MstUnit", "unit_id", unitId)->Get("name").ToText();
  std::string script = Format(
      "---Setup\n[load charaPuppet name={0} src=UnitPuppet/unit_puppet_{1}/unit_puppet_{1}.template "
      "unitID={1}]\n"
      "---Main\n[chara {0} method=fadeIn align=center duration=0.2][we]\n[focus {0} "
      "IsDungeonLog]\n{2}\n[w][c]\n",
      name, unitId, story["words"].ToText());
  if (!story["command"].IsNil()) script += "[DungeonEvent=" + story["command"].ToText() + "]\n";
  return script + "[chara * method=fadeOut duration=0.2][we]";
}
void SendStories(Call& call, int dungeonId) {
  for (auto& story : Content::Table("PromotionStory")) {
    if (story["dungeon_id"] != dungeonId) continue;
    const bool isMain = story["is_main"].Or(0);
    call.reply[isMain ? "MstDungeonAdv" : "MstDungeonAdvSub"].EditList().push_back(
        Row{{"dungeon_id", dungeonId},
            {isMain ? "order_id" : "innder_id", story["id"]},
            {"script", ScriptOf(story)}});
  }
}
void SendMap(Call& call, const DungeonRun& run) {
  const auto cells = run.Cells();
  int columns = 0;
  for (auto& cell : cells) columns = std::max(columns, cell["x"].Or(0) / 2 + 1);
  const Row size{{"x", columns}, {"y", cells.back()["y"].Or(0) + 1}};
  call.reply["MstDungeonMap"] =
      Row{{"dungeon_id", run.Id()}, {"map_json", Json::Write(Row{{"mapSize", size}, {"cellList", cells}})}};
  call.reply["MstDungeonObj"] = Content::Table("PromotionObject");
  call.reply["UserDungeonCell"] = Row{{"cell_state_list", run.Kept().Get("cell_state_list").Or("")},
                                      {"cell_release_list", run.Kept().Get("cell_release_list").Or("")},
                                      {"adv_log_list", Json::Write(Row{{"DataList", run.Edit("adv_log")}})}};
}
// The list of a run's idols leaves out those without an owner.
void SendIdols(Call& call) {
  const Value owner = call.Player("UserStatus")["user_id"];
  for (auto& idol : call.Player("UserUnit").EditList()) idol.EditMap()["user_id"] = owner;
  call.Send("UserUnit");
}
void SendCatalysts(Call& call, const DungeonRun& run) {
  for (auto* table : {"UserDungeonCatalyst", "UserDungeonCatalystLotteryResult"})
    call.reply["UserData"].EditMap()[table] = run.Edit(table);
}

void KeepCellLists(Call& call) {
  for (auto* list : {"cell_state_list", "cell_release_list"})
    if (!call.Text(list).empty()) DungeonRun(call).Kept()[list] = call.Text(list);
}
void MarkRead(const DungeonRun& run, int category, int64_t id) {
  const Value entry = Row{{"category", category}, {"id", id}};
  if (auto& log = run.Edit("adv_log"); !std::ranges::count(log, entry)) log.push_back(entry);
}
// What is used on a cell is gone, even if the player never moves again.
void UseUp(DungeonRun& run) {
  run.SetCellState(1);
  run.Send({MEMBERS});
}
}  // namespace

void Sample::SendDungeons(Call& call, int category) {
  for (auto& dungeon : Content::Table("Promotion"))
    if (dungeon["category"] == category)
      call.reply[dungeon["is_revival"].Or(0) ? "MstRevivalDungeon" : "MstDungeon"].EditList().push_back(
          Describe(call, dungeon.AsMap()));
  SendRuns(call);
  SendRewards(call);
}
void Sample::ForgetDungeon(Call& call, int dungeonId) {
  DungeonRun(call, dungeonId).Kept() = {};
  std::erase_if(call.Player("dungeon_boxes").EditList(),
                [=](auto& box) { return box["dungeon_id"] == dungeonId; });
}
bool Sample::HasOpenedAllBoxes(Call& call, const Value& dungeonId) {
  auto& opened = call.Player("dungeon_boxes").AsList();
  return std::ranges::all_of(Content::Table("PromotionBox"), [&](auto& box) {
    return box["dungeon_id"] != dungeonId ||
           std::ranges::count(opened, Value(Row{{"dungeon_id", dungeonId}, {"number", box["number"]}}));
  });
}

void Sample::SendPromotionMark(Call& call) {
  call.reply["UserData"].EditMap()["UserEventDungeonIsBadge"] =
      std::ranges::any_of(Content::Table("Promotion"), [&](auto& dungeon) {
        return dungeon["category"] == DungeonConst::DUNGEON_CATEGORY_EVENT &&
               !HasOpenedAllBoxes(call, dungeon["dungeon_id"]);
      });
}

OPERATION(Dungeon, index) { SendDungeons(call, DungeonConst::DUNGEON_CATEGORY_EVENT); }
OPERATION(Dungeon, dungeonStart) {
  DungeonRun run(call);
  auto* dungeon = Content::Find("Promotion", "dungeon_id", run.Id());
  if (!dungeon) return call.Refuse("このプロモーションは開催されていません");
  call.reply["IsStartEvent"] = int(!run.IsInProgress());
  if (!run.IsInProgress()) run.Begin();
  call.reply["MstDungeon"] = Describe(call, *dungeon);
  call.reply["UserDungeon"] = run.Summary();
  SendIdols(call);
  SendMap(call, run);
  SendStories(call, run.Id());
  SendRewards(call);
  run.Send({MEMBERS, HELPERS, "UserDungeonEnemyTmp"});
  if (dungeon->Get("category") == DungeonConst::DUNGEON_CATEGORY_SAMPLE)
    call.reply["MstDungeonSampleDungeonUnit"] = run.Idols();
  if (run.Id() == Chronicle::DUNGEON) Chronicle::SendDungeon(call);
  SendCatalysts(call, run);
}
OPERATION(Dungeon, closeDungeon) {
  const DungeonRun run(call);
  if (run.Id() == Chronicle::DUNGEON) Chronicle::KeepWins(call);
  run.Kept() = {};
  SendRuns(call);
}

OPERATION(Dungeon, movePlayer) {
  const DungeonRun run(call);
  if (!run.Admit()) return;
  const Value route = Json::Read(call.Text("cell_root_list"))["RootList"];
  if (route.AsList().empty()) return call.Refuse();
  const Value stop = route.AsList().back();
  run.Kept()["player_x"] = stop["x"];
  run.Kept()["player_y"] = stop["y"];
  run.Kept()["adv_step"] = call.Number("adv_step");
  run.Kept()["update_time"] = call.Time();
  MarkRead(run, UserDungeonAdvLog::CATEGORY_MAIN, call.Number("adv_step"));
  KeepCellLists(call);
}
OPERATION(Dungeon, cellChangeState) {
  if (DungeonRun(call).Admit()) KeepCellLists(call);
}
OPERATION(Dungeon, updateAdbSubLog) {
  const DungeonRun run(call);
  if (!run.Admit()) return;
  MarkRead(run, UserDungeonAdvLog::CATEGORY_SUB, call.Number("inner_id"));
  KeepCellLists(call);
}

OPERATION(Dungeon, receiveReward) {
  if (!DungeonRun(call).Admit()) return;
  const Value opened = Row{{"dungeon_id", call.Number("dungeon_id")}, {"number", call.Number("number")}};
  if (std::ranges::count(call.Player("dungeon_boxes").AsList(), opened))
    return call.Refuse("報酬を受取済みです");
  call.Player("dungeon_boxes").EditList().push_back(opened);
  for (auto& box : Content::Table("PromotionBox"))
    if (box["dungeon_id"] == opened["dungeon_id"] && box["number"] == opened["number"])
      ReceiveAll(call, "PromotionGift", "set_id", box["set_id"]);
  call.reply["UserDungeonReward"] = opened;
  SendPromotionMark(call);
  if (opened["dungeon_id"] == Chronicle::DUNGEON) Chronicle::SendState(call);
}
OPERATION(Dungeon, acquireCatalyst) {
  constexpr int NOTHING_LEFT = 2;
  DungeonRun run(call);
  if (!run.Admit()) return;
  run.Edit("UserDungeonCatalyst")
      .push_back(Row{{"dungeon_id", run.Id()}, {"catalyst_id", call.Number("catalyst_id")}, {"amount", 1}});
  run.SetCellState(NOTHING_LEFT);
  SendCatalysts(call, run);
  if (run.Id() != Chronicle::DUNGEON) return;
  call.reply["IsEventScenario"] = true;
  Chronicle::SendState(call);
}

OPERATION(Dungeon, heal) {
  DungeonRun run(call);
  if (!run.Admit()) return;
  for (auto& member : run.Edit(MEMBERS))
    if (const int hp = member["hp"].Or(0); hp > 0)
      member.EditMap()["hp"] = std::min(FULL_HP, hp + FULL_HP / 2);
  UseUp(run);
}
OPERATION(Dungeon, revive) {
  DungeonRun run(call);
  if (!run.Admit()) return;
  auto& members = run.Edit(MEMBERS);
  const auto down = std::ranges::find_if(members, [&](const Value& member) {
    const Value& trial = member[DungeonRun::ON_TRIAL];  // who is gone after it needs no care
    return member["hp"].Or(0) < 1 &&
           (trial.IsNil() || call.Find("UserSampleUnitList", "event_unit_id", trial));
  });
  if (down == members.end()) return call.Refuse("対象のアイドルがいません");
  down->EditMap()["hp"] = FULL_HP;
  down->EditMap()["sp"] = 500;
  call.reply["UserDungeonReviveUnit"] = *down;
  UseUp(run);
}
OPERATION(Dungeon, trapDamage) {
  DungeonRun run(call);
  if (!run.Admit()) return;
  auto hurt = [](Row& member) { member["hp"] = std::max(0, member["hp"].Or(0) - FULL_HP * 2 / 5); };
  for (int n = 1;; ++n) {
    const int64_t own = call.Number(Format("user_unit_id_{0}", n)),
                  lent = call.Number(Format("dungeon_user_unit_id_{0}", n));
    if (!own && !lent) break;
    if (own) hurt(run.Member(own));
    for (auto& member : run.Edit(MEMBERS))
      if (member["dungeon_user_unit_id"] == lent) hurt(member.EditMap());
  }
  UseUp(run);
}

OPERATION(Dungeon, ApplyUnitFreeAcquisitionEvent) {
  constexpr int OFFERS = 4, LEVEL = 30, FIRST_GROUP = 900000000;  // above the ids of own idols
  const DungeonRun run(call);
  if (!run.Admit()) return;
  if (!run.FindAt(HELPERS)) {
    auto& helpers = run.Edit(HELPERS);
    const auto idols = SomeTeam(run.Id(), LEVEL).Describe(UnitConst::TeamType::PLAYER);
    for (int i = 0; i < OFFERS; ++i)
      helpers.push_back(run.At({{"position", i + 1},
                                {"dungeon_unit_group_id", FIRST_GROUP + int(helpers.size())},
                                {"unit_id", idols[i]["unit_id"]},
                                {"unit_rank", FirstRankOf(idols[i]["unit_id"].Or(0))},
                                {"unit_level", LEVEL}}));
  }
  run.Send({HELPERS});
}
OPERATION(Dungeon, ObtainHelperUnit) {
  DungeonRun run(call);
  if (!run.Admit()) return;
  for (auto& helper : Value::List(run.Edit(HELPERS))) {
    if (helper["x"] != call.Number("x") || helper["y"] != call.Number("y") ||
        helper["position"] != call.Number("position"))
      continue;
    auto& member = run.Member(helper["dungeon_unit_group_id"].Or(0));
    member["ref_user_unit_id"] = 0;
    member["friend_user_id"] = Rival::All().front().userId;
    member["dungeon_unit_group_id"] = helper["dungeon_unit_group_id"];
    member["position"] = helper["position"];
  }
  UseUp(run);
}

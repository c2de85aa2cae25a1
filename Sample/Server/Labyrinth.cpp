// The labyrinth's requests. The rules are those of `LabyrinthRun`.
#include "Sample/Server/Labyrinth.h"

#include "Sample/Server/LabyrinthRun.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"

using namespace Engine;
using namespace Sample;
using namespace LabyrinthConst;
using Row = Value::Map;

namespace {
constexpr int LIFE_FRUIT = 8210003;

// Nothing goes on where the recording time is over.
bool IsInTime(Call& call, const LabyrinthRun& run) {
  if (run.isNew) call.Refuse("撮影時間が終わりました\nもう一度動画撮影に入ってください");
  return !run.isNew;
}
// Does one step of the run, which says whether the rules allow it.
void Step(Call& call, const std::function<bool(LabyrinthRun&)>& step) {
  LabyrinthRun run(call);
  if (!IsInTime(call, run)) return;
  if (!step(run)) return call.Refuse("いまはこの操作はできません");
  run.Finish();
}
void Settle(Call& call, EventType kind, const std::function<void(LabyrinthRun&)>& event) {
  Step(call, [&](auto& run) { return run.Waits(kind) && (event(run), true); });
}
bool HasBattle(LabyrinthRun& run) {
  return run.Here().HasBattle() && run.Here().open == CellStatus::UNEXECUTED;
}
Team Opponents(LabyrinthRun& run) {
  Team team = run.Here().Idols();
  for (size_t i = 0; i < team.size(); ++i)
    if (run.Here().hp[i] < 1) team[i] = {};
  return team;
}
void Buy(Call& call) {
  Step(call, [&](LabyrinthRun& run) {
    for (auto& goods : run.state.goods)
      if (goods.shop == call.Number("laby_shop_id") && goods.shelf == call.Number("inner_id")) {
        if (goods.bought || !call.Pay(GEM, goods.Price())) return false;
        goods.bought = 1;
        Grant(call, {goods.Line()});
        return true;
      }
    return false;
  });
}
}  // namespace

// What brings an idol who was hired for good; guests don't stay.
CONTENT_TABLE(LabyrinthUnitMarket) {
  Value::List lines;
  for (int unitId : AllBattleIdols()) {
    if (!Content::Find("MstItem", "item_id", FragmentOf(unitId))) continue;
    Row line = ItemGift(FragmentOf(unitId), AppConstData::Item::RANDOM_UNIT_USE_ITEM_NUM).AsMap();
    line["laby_goods_id"] = unitId;
    line["price"] = 600;
    lines.push_back(std::move(line));
  }
  return lines;
}

void Sample::SendLabyrinthMark(Call& call) {
  call.reply["Labyrinth"] = Row{{"IsUpdateDate", !LabyrinthRun::IsUnderWay(call)}};
}
void Sample::SendLabyrinthNews(Call& call) {
  SendLabyrinthMark(call);
  if (!LabyrinthRun::IsUnderWay(call)) return;
  if (const LabyrinthRun run(call); run.state.backgroundSince)
    call.reply["LabyrinthBgPlayData"] = Row{{"LeftTimeSecond", run.BackgroundLeft()}};
}

OPERATION(Labyrinth, getStage) {
  LabyrinthRun run(call);
  const bool wasAlone = run.state.backgroundSince;
  run.CatchUp();
  // Costumes are rented on the way to them: who has arrived alone, but without one, could not go on.
  if (run.Waits(EventType::UNIT_FREE_ACQUISITION)) run.Hire(1);
  if (wasAlone)
    call.reply["LabyrinthBgPlayData"] =
        Row{{"BackGroundResultGiftDatas", run.gifts}, {"BackGroundResultUnitDatas", run.hired}};
  run.SendTables();
  run.Finish();
}
OPERATION(Labyrinth, startBackGroundAutoProgress) {
  Step(call, [&](LabyrinthRun& run) {
    run.GoOnAlone(AutoProgressMode(call.Number("auto_progress_mode")));
    call.reply["LabyrinthBgPlayData"] = Row{{"LeftTimeSecond", run.BackgroundLeft()}};
    return true;
  });
}
OPERATION(Labyrinth, proceedToNextEventCell) {
  Step(call, [&](auto& run) { return run.Enter(int(call.Number("event_cell_id"))); });
}
OPERATION(Labyrinth, proceedToNextFloor) {
  Step(call, [&](auto& run) { return run.Warp(int(call.Number("difficulty"))); });
}
// The assistant plays the floor to its end, or as far as the idols get.
OPERATION(Assistant, skipLabyrinthFloor) {
  LabyrinthRun run(call);
  auto isFloorDone = [&] {
    return run.Here().Is(EventType::ENEMY_BOSS) && run.Here().open == CellStatus::REWARD_RECEIVED;
  };
  while (!isFloorDone() && run.StepAlone(AutoProgressMode::AUTO_PRIORITY_LIVE_CELL)) {
  }
  call.reply["Result"] = Row{{"Labyrinth", Row{{"AcquireItem", run.gifts}}}};
  run.Finish();
}
OPERATION(Labyrinth, acquireCatalyst) {
  Step(call, [&](auto& run) { return run.TakeCatalyst(int(call.Number("catalyst_id"))); });
}
OPERATION(Labyrinth, acquireBossReward) { Step(call, &LabyrinthRun::TakeBossReward); }
OPERATION(Labyrinth, applyHealEvent) { Settle(call, EventType::HEAL, &LabyrinthRun::Heal); }
OPERATION(Labyrinth, applyRevivalEvent) { Settle(call, EventType::REVIVAL_LABYRINTH, &LabyrinthRun::Revive); }
OPERATION(Labyrinth, applyUnitFreeAcquisitionEvent) {
  Step(call, [&](auto& run) {
    return run.Enter(int(call.Number("event_cell_id"))) && run.Waits(EventType::UNIT_FREE_ACQUISITION) &&
           run.Hire(int(call.Number("position")));
  });
}
OPERATION(Labyrinth, applyLifeFruitEvent) {
  Step(call, [&](LabyrinthRun& run) {
    if (!call.Pay(LIFE_FRUIT, 1)) return false;
    ++run.state.fruits;
    for (auto& idol : run.state.idols) idol.hp = FULL_HP, idol.sp = FULL_SP;
    return true;
  });
}
OPERATION(Labyrinth, closeShop) {
  Settle(call, EventType::SHOP, [](auto& run) { run.Here().open = CellStatus::CATALYST_ACQUIRED; });
}
OPERATION(Labyrinth, buyGoods) { Buy(call); }
OPERATION(Labyrinth, buyUnitMemoryItem) { Buy(call); }
OPERATION(Labyrinth, readShopDataList) {
  Step(call, [](LabyrinthRun& run) {
    for (auto& goods : run.state.goods) goods.read |= goods.shop <= run.Here().Group();
    return true;
  });
}
OPERATION(Labyrinth, getEquipmentCampRate) { Operation::Find("Market", "getCampRate")(call); }

OPERATION(LabyrinthBattle, getBattleReadyData) {
  LabyrinthRun run(call);
  if (!IsInTime(call, run)) return;
  Row party = run.Party();
  for (int slot = 1; slot <= int(Team().size()); ++slot)
    if (!run.InSlot(slot))
      party[Format("unit_{0}_ref_id", slot)] = party[Format("unit_{0}_ref_type", slot)] = 0;
  Value::List own = call.Player("UserUnit").AsList(), onTrial = call.Player("UserSampleUnitList").AsList(),
              helpers;
  for (size_t i = 0; i < run.state.idols.size(); ++i)
    if (auto& idol = run.state.idols[i]; idol.hp < 1) {
      std::erase_if(own, [&](auto& unit) { return unit["user_unit_id"] == idol.own; });
      std::erase_if(onTrial, [&](auto& unit) { return unit["event_unit_id"] == idol.trial; });
    } else if (idol.IsHired()) {
      helpers.push_back(run.HelperRow(i));
    }
  call.reply["UserPartyPlayer"] = Value::List{party};
  call.reply["LabyrinthUserUnitList"] = std::move(own);
  call.reply["LabyrinthUserSampleUnitList"] = std::move(onTrial);
  call.reply["LabyrinthUserUnitSupportList"] = std::move(helpers);
  call.reply["EnemyUnitInfoList"] = Opponents(run).Describe(UnitConst::TeamType::ENEMY);
  call.reply["EnemyTotalPower"] = Opponents(run).Power();
  run.Finish();
}
OPERATION(LabyrinthBattle, skipBattle) {
  Step(call,
       [](auto& run) { return HasBattle(run) && !run.PlayerTeam().IsEmpty() && (run.SettleBattle(), true); });
}
OPERATION(LabyrinthBattle, startBattle) {
  if (AnswerReplay(call)) return;
  KeepParties(call, LabyrinthRun::PARTIES);
  LabyrinthRun run(call);
  if (!IsInTime(call, run)) return;
  if (call.Number("is_save_only")) return run.Finish();
  if (!HasBattle(run) || run.PlayerTeam().IsEmpty()) return call.Refuse("このライブには挑戦できません");
  auto start = DescribeBattle(call, {.name = "動画撮影",
                                     .player = run.PlayerTeam(),
                                     .enemy = Opponents(run),
                                     .sceneryId = run.state.floor});
  const auto players = std::ranges::count_if(run.PlayerTeam(), &Fighter::unitId);
  for (int index = 0; auto& row : start["unit_list"].EditList()) {
    auto& unit = row.EditMap();
    const int slot = unit["slot_id"].Or(1);
    auto* idol = index++ < players ? run.InSlot(slot) : nullptr;
    const int64_t fullHp = unit["hp"].Or(int64_t(0));
    unit["max_hp"] = fullHp;
    unit["hp"] = std::max<int64_t>(1, fullHp * (idol ? idol->hp : run.Here().hp[size_t(slot - 1)]) / FULL_HP);
    if (idol) unit["sp"] = idol->sp;
  }
  KeepBattle(call, std::move(start));
  run.Finish();
}
OPERATION(LabyrinthBattle, finishBattle) {
  if (EndsReplay(call)) return FinishBattle(call);
  FinishBattle(call);
  LabyrinthRun run(call);
  run.ReturnToLive();
  if (HasBattle(run)) {
    const Value record = Json::Read(call.Text("record_json"));
    for (auto& unit : record["UnitRecordList"].AsList()) {
      const int slot = std::clamp(unit["SlotId"].Or(1), 1, int(Team().size())),
                hp = unit["KeepHpRatio"].Or(0);
      if (unit["Team"] != int(UnitConst::TeamType::PLAYER)) {
        run.Here().hp[size_t(slot - 1)] = hp;
      } else if (auto* idol = run.InSlot(slot)) {
        idol->hp = hp;
        idol->sp = std::min(unit["KeepSp"].Or(0), FULL_SP);
      }
    }
    if (HasWon(call)) run.Win();
  }
  run.Finish();
}

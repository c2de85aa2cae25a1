// Lets five idols fight one stage over and over, and shows what each of them does on average.
#include "Sample/BattleContent.h"
#include "Sample/Server/Battle.h"
#include "Screens/Battle/Debug/DebugBattleLooperUnitData.h"
#include "Screens/Battle/Debug/DebugBattleLooperUnitParamUI.h"
#include "Screens/Battle/Debug/DebugBattleStockNumberTool.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

namespace {
using Data = DebugBattleLooperUnitData;
constexpr int AREA = 2, STAGE = 3, LEVEL = 14, TURNS = 10;
// The order matters: row i of each slot shows figure i, so a slot may have at most eight rows.
constexpr std::pair<const char*, double (*)(const Data&)> FIGURES[] = {
    {"勝率 %", [](const Data& d) { return 100.0 * d.RefRecord.IsWin; }},
    {"戦闘時間", [](const Data& d) { return double(d.UpTime); }},
    {"与ダメージ", [](const Data& d) { return d.FireTotalDuration.Damage; }},
    {"DPS", [](const Data& d) { return d.FireTotalDuration.Damage / d.UpTime; }},
    {"回復", [](const Data& d) { return d.FireTotalDuration.Recovery; }},
    {"被ダメージ", [](const Data& d) { return d.TargetTotalDuration.Damage; }},
    {"EXスキル", [](const Data& d) { return double(d.FireTotalDuration.ExSkill); }},
    {"戦闘不能", [](const Data& d) { return double(d.TargetTotalDuration.Dead); }}};
}  // namespace

// DealIdols draws a party and empties the averages, Loop fights TURNS battles with it, one a
// frame, and Fight adds one entry to each idol's Turns. The rows work out their averages from
// Turns whenever ShowFigures updates them.
class BattleLooperPage : public Component {
 public:
  struct Slot {
    Ptr<Image> Icon;
    Ptr<Label> Name;
    std::vector<Ptr<DebugBattleLooperUnitParamUI>> Rows;
    FIELDS(Icon, Name, Rows)
    std::vector<Data> Turns;
  };
  FIELDS(_slots, _textTurns, _buttonLoop, _buttonShuffle)

 protected:
  // The callbacks of the rows keep references to the slots, so _slots must not be resized
  // afterwards. DealIdols comes last because it already updates the rows.
  void OnStart() override {
    for (Slot& slot : _slots)
      for (size_t i = 0; i < slot.Rows.size(); ++i)
        slot.Rows[i]->Init(FIGURES[i].first, [&slot, figure = FIGURES[i].second](auto& row) {
          // Averages the figure of each battle. For DPS, 100 damage in 10 s and 300 in 60 s give
          // 7.5, not 400 / 70.
          double sum = 0;
          for (auto& turn : slot.Turns) sum += figure(turn);
          row.Value() = slot.Turns.empty() ? "-" : Format("{0:#,0.0}", sum / double(slot.Turns.size()));
        });
    _buttonLoop->OnlyOnClick(this, &BattleLooperPage::Loop);
    _buttonShuffle->OnlyOnClick(this, &BattleLooperPage::DealIdols);
    DealIdols();
  }

 private:
  void DealIdols() {
    // Stops a running loop first, or it would go on to add battles to the new party's averages.
    _loop.Cancel();
    DebugBattleStockNumberTool stock;
    stock.AddStockRange(Sample::AllBattleIdols()).Shuffle();
    _party.clear();
    for (Slot& slot : _slots) {
      // The stock gives out each number once, so no idol is dealt twice. The 0 would come back
      // only from an empty stock.
      const int unitId = _party.emplace_back(stock.GetStock(0), LEVEL).first;
      slot.Icon->address = Format("unit_icon/unit_icon_{0:D6}.png", unitId);
      slot.Name->text = Sample::BattleFigures(unitId).Get("name").ToText();
      slot.Turns.clear();
    }
    // The turn is also the seed of the battle, so each party meets the same seeds, from 1 on.
    _turn = 0;
    ShowFigures();
  }
  // A further click keeps the averages and adds to them, since only DealIdols clears Turns.
  Task<> Loop() {
    const Token latest = _loop.Renew(token());
    for (int i = 0; i < TURNS; ++i) {
      Fight();
      ShowFigures();
      // Lets the screen show the new averages between two battles, and is the point at which a
      // cancelled run ends.
      co_await NextFrame(latest);
    }
  }
  void Fight() {
    const auto assets = Sample::SampleBattleAssets();
    BattleSimulation::StartRecords start;
    start.Apply(Sample::BattleStart(AREA, STAGE, _party, ++_turn));
    BattleSimulation battle(start, *assets->Masters, assets->Config, assets->StageConfig, assets->UnitConfig);
    battle.Start();
    battle.PlayToEnd();
    // The finishing steps come before the records are copied into Turns.
    battle.OnFinishLine();
    battle.OnFinishRecord();
    // Slots are numbered from 1 and the vector from 0; at() throws for a slot that the page
    // doesn't have.
    for (auto* unit : battle.PlayerBattleUnitList)
      _slots.at(unit->Status.SlotId - 1).Turns.emplace_back(_turn, *unit, battle.StageStatus);
  }
  void ShowFigures() {
    _textTurns->text = Format("ステージ{0}-{1}　{2}戦の平均", AREA, STAGE, _turn);
    for (Slot& slot : _slots)
      for (auto& row : slot.Rows) row->UpdateParam();
  }

  std::vector<Slot> _slots;
  Ptr<Label> _textTurns;
  Ptr<Button> _buttonLoop, _buttonShuffle;
  std::vector<std::pair<int, int>> _party;  // idols and their levels
  int _turn = 0;
  CancelSource _loop;
};
COMPONENT(BattleLooperPage)

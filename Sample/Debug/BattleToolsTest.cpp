/*
 * Tests the tools for looking into battles: the log of effects and its recorder, the text written
 * at a finish, the stock of numbers and the box for choosing catalysts. The log is tried first
 * with entries made by hand, then with a whole recorded battle. The other tests set up a small
 * state, act on it and compare the text or numbers that come out.
 */
#include "Engine/Device/Preferences.h"
#include "Sample/BattleContent.h"
#include "Sample/TestWorld.h"
#include "Sample/WatchedBattle.h"
#include "Screens/Battle/Debug/DebugBattleFireLogRecorder.h"
#include "Screens/Battle/Debug/DebugBattleStarterCatalystBoxUI.h"
#include "Screens/Battle/Debug/DebugBattleStockNumberTool.h"
#include "Screens/Battle/Simulation/BattleFixture.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"
#include "Screens/Debug/BattleDebugLog.h"

using namespace Engine;
using enum DebugBattleFireLog::LogType;

namespace {
// Writes a thread as one line, with a dot for each level of indent, so that a whole tree can be
// compared as a string.
std::string ThreadOf(DebugBattleFireLog& log, int64_t chainKey) {
  std::string tree;
  for (auto* entry : log.CreateThreadLogList(chainKey))
    tree += std::string(entry->Indent, '.') + entry->Title + " ";
  return tree;
}
}  // namespace

TEST(FireLog, aThreadIsTheWholeTreeWhateverTheOrderOfArrival) {
  DebugBattleFireLog log;
  // The entry "late" arrives before its parent. "ofTick" names interval 3, which has a tick, and
  // "lost" names interval 4, which has none.
  for (auto& entry : std::initializer_list<DebugBattleFireLog::Log>{
           {.Type = BASIC_EFFECT, .ChainKey = 2, .ParentChainKey = 1, .UpTime = 2, .Title = "late"},
           {.Type = BASIC_EFFECT, .ChainKey = 1, .Title = "root"},
           {.Type = BASIC_EFFECT, .ChainKey = 3, .ParentChainKey = 1, .UpTime = 1, .Title = "early"},
           {.Type = BASIC_EFFECT,
            .ChainKey = 4,
            .ParentChainKey = 1,
            .ParentIntervalCount = 3,
            .Title = "ofTick"},
           {.Type = BASIC_EFFECT,
            .ChainKey = 5,
            .ParentChainKey = 1,
            .ParentIntervalCount = 4,
            .Title = "lost"},
           {.Type = BASIC_EFFECT_DOT, .ChainKey = 1, .IntervalCount = 3, .Title = "tick"},
           {.Type = BASIC_EFFECT_END, .ChainKey = 1, .IntervalCount = 3, .Title = "end"},
           {.Type = BASIC_EFFECT_DOT, .ChainKey = 9, .Title = "stray"}})
    log.AddLog(entry);
  // Asking for a child gives the same tree as asking for the root. "ofTick" stands below its tick,
  // "early" and "late" are ordered by time, and "lost" comes last, directly below the root.
  for (int chainKey : {4, 1})
    EXPECT_EQ(ThreadOf(log, chainKey), "root .tick ..ofTick .end .early .late .lost ");
  // A tick whose chain has no starting entry forms no thread, yet it stays in the list of eight.
  EXPECT_EQ(ThreadOf(log, 9), "");
  EXPECT_EQ(log.LogList().size(), 8u);

  log.Clean();
  EXPECT_EQ(ThreadOf(log, 1), "");
  // Cleaning doesn't start the numbers again: eight entries were added before, so the next one is
  // 9.
  EXPECT_EQ(log.AddLog({}).Id, 9);
}

TEST(FireLog, aRecordedBattleIsTheSameBattleAndEveryEndFindsItsStart) {
  World world;
  const auto assets = Sample::SampleBattleAssets();
  const auto start = Sample::WatchedBattle::StartOf(Sample::WatchedBattle::RIVALS);
  auto fight = [&](std::unique_ptr<StateEffectTrace> trace) {
    BattleSimulation battle(start->Response, *assets->Masters, assets->Config, assets->StageConfig,
                            assets->UnitConfig);
    // The trace has to be in place before Start, so that effects from the very beginning are
    // recorded.
    battle.StateEffectGlobal->Trace = std::move(trace);
    battle.Start();
    battle.PlayToEnd();
    return battle.Digest();
  };
  DebugBattleFireLog log;
  const Action<DebugBattleFireLog::Log> add(nullptr, [&](auto& entry) { log.AddLog(entry); });
  // Equal digests show that recording doesn't change the course of the battle.
  EXPECT_EQ(fight(std::make_unique<DebugBattleFireLogRecorder>(add)), fight(nullptr));

  std::set<int64_t> chains;
  std::set<DebugBattleFireLog::LogType> types;
  for (auto& entry : log.LogList()) {
    types.insert(entry.Type);
    // Each chain key may start only one effect; insert reports a repeated key by false.
    if (entry.Type == BASIC_EFFECT) EXPECT_TRUE(chains.insert(entry.ChainKey).second) << entry.Title;
    if (entry.Type == BASIC_EFFECT_END) EXPECT_TRUE(entry.Parent) << entry.Title;
  }
  // Without this, an empty log would pass the loop above.
  EXPECT_TRUE(types.contains(EVENT_TRIGGER) && types.contains(BASIC_EFFECT_END));
}

TEST(BattleDebugLog, tellsHowEachUnitStandsAtTheFinish) {
  BattleFixture fixture;
  fixture.Player(1).MaxHp = 10000;
  fixture.Enemy(1);
  const auto battle = fixture.Make();
  battle->PlayerBattleUnitList[0]->Status.Hp(1234);
  battle->EnemyBattleUnitList[0]->SetAliveState(UnitConst::AliveStateType::DEAD);
  std::string text;
  // The log's outlet is shared and now refers to a local string, so it is put back right after the
  // call. Each written line replaces the one before, so text holds the last.
  const auto before = std::exchange(Log::written, [&](LogType, const std::string& line) { text = line; });
  BattleDebugLog::Finish(*battle);
  Log::written = before;

  const auto lines = Split(text, "\n");
  EXPECT_TRUE(lines.at(1).contains("HP: 1234/10000 ( 12.34% )") && lines[1].ends_with("</color> ")) << text;
  EXPECT_TRUE(lines.at(2).ends_with(" <color=red>戦闘不能</color>")) << text;
  EXPECT_STREQ(BattleDebugLog::FieldBgBattleName(9), "レッスンルーム");
  EXPECT_STREQ(BattleDebugLog::FieldBgBattleName(10), "（不明）");
}

TEST(StockNumbers, areDealtOutOnceEach) {
  DebugBattleStockNumberTool stock;
  // The 9 must be gone after Clear, so 1 to 4 remain.
  stock.AddStock(9).Clear().AddStockRange(std::array{1, 2, 3}).AddStock(4);
  EXPECT_EQ(stock.GetStock(-1), 1);
  // A multiset, since a plain set would hide a number that was dealt twice.
  std::multiset<int> rest;
  int number = 0;
  for (stock.Shuffle(); stock.TryGetStock(number);) rest.insert(number);
  EXPECT_EQ(rest, (std::multiset{2, 3, 4}));
  // A failed try leaves 0 in the number, while GetStock gives back its argument when nothing is
  // left.
  EXPECT_EQ(number, 0);
  EXPECT_EQ(stock.GetStock(-1), -1);
}

using CatalystBox = TestWorld;
TEST_F(CatalystBox, restoresWhatItKnowsOfASelectionAndNeverGivesANumberTwice) {
  using Box = DebugBattleStarterCatalystBoxUI;
  // The text that is no number, the empty entry and the 8, which Init isn't given, must be
  // dropped. The 3 may occur twice.
  Preferences::Set(Box::SAVE_KEY, "3,abc,,8,7,3");
  const auto box = Templates::Create<Box>("DebugBattleStarterCatalystBoxUI", nullptr);
  box->Init({APIResult(Value::Map{{"catalyst_id", 3}}), APIResult(Value::Map{{"catalyst_id", 7}})});
  EXPECT_EQ(box->GetUsrCatalystIdList(), (std::vector{3, 7, 3}));

  box->OnButton("ItemUsrCatalystUI002");
  box->OnButton("ItemMstCatalystUI007");
  // Three items were restored. The second, with the 7, is taken out and a new 7 is added; it gets
  // number 4 and not the freed 2.
  EXPECT_TRUE(box->object()->Find("ItemUsrCatalystUI004"));
  EXPECT_EQ(box->GetUsrCatalsytAmountDic().At(3), 2);
  box->PrepareSave();
  // The new 7 stands at the end, so the saved order differs from the restored one.
  EXPECT_EQ(Preferences::Find(Box::SAVE_KEY), "3,3,7");
}

// Battles of the sample content, played in every way that the game knows.
#include <malloc.h>

#include "Engine/Data/Json.h"
#include "Sample/BattleContent.h"
#include "Sample/Server/Battle.h"
#include "Sample/Server/Team.h"
#include "Screens/Battle/Action/BaseUnitAction.h"
#include "Screens/Battle/Simulation/BattleView.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/Common/Network/APIResult.h"

namespace {
constexpr float STEP = BattleSimulation::FIXED_DELTA_TIME;

struct Watcher : BattleView {  // keeps the battle waiting for every cut-in
  std::function<void()> onEnd;
  int cutIns = 0;
  bool isPlayers = false;  // the last of them
  std::set<const BattleUnit*> fallen;
  size_t shownAtTheEdges = 0;
  void OnDead(const BattleUnit& unit) override { fallen.insert(&unit); }
  void OnRevive(const BattleUnit& unit) override { fallen.erase(&unit); }
  void OnUpdateStageEffect() override { shownAtTheEdges = fallen.size(); }
  void PlayExSkill(ExSkillUnitAction& action, std::function<void()> end) override {
    onEnd = std::move(end), ++cutIns;
    isPlayers = action.Unit.Status.Team == UnitConst::TeamType::PLAYER;
  }
};

struct SampleBattle {
  std::shared_ptr<const BattleAssets> assets = Sample::SampleBattleAssets();
  BattleSimulation::StartRecords start;
  std::unique_ptr<BattleSimulation> battle;
  std::vector<uint64_t> digests;

  explicit SampleBattle(int seed = 7) {
    auto reply =
        Sample::BattleStart(1, 5, {{100101, 5}, {400401, 5}, {300301, 5}, {500501, 5}, {200201, 5}}, seed);
    start.Apply(reply);
  }
  SampleBattle& Begin() {
    battle = std::make_unique<BattleSimulation>(start, *assets->Masters, assets->Config, assets->StageConfig,
                                                assets->UnitConfig);
    battle->IsAutoExSkill = true;
    battle->Start();
    return *this;
  }
  void Tick() {
    battle->OnFixedUpdateAsPlaying(STEP);
    digests.push_back(battle->Digest());
  }
  SampleBattle& Play(int ticks = 1 << 20) {
    while (ticks-- > 0 && battle->IsPlaying()) Tick();
    return *this;
  }
};

void ExpectSame(const SampleBattle& a, const SampleBattle& b, const char* what) {
  auto [x, y] = std::mismatch(a.digests.begin(), a.digests.end(), b.digests.begin(), b.digests.end());
  EXPECT_TRUE(x == a.digests.end() && y == b.digests.end())
      << what << ": another battle from tick " << x - a.digests.begin() << " of " << a.digests.size();
}
}  // namespace

TEST(SampleBattles, AreTheSameHoweverTheyArePlayed) {
  SampleBattle silent;
  silent.Begin().Play();
  ASSERT_GT(silent.digests.size(), 500u);

  SampleBattle watched;
  Watcher watcher;
  watched.Begin();
  watched.battle->View = &watcher;
  watched.battle->IsBackground = false;
  for (int frame = 0; watched.battle->IsPlaying(); ++frame) {
    if (watcher.onEnd && frame % 7 == 0) std::exchange(watcher.onEnd, nullptr)();
    int ticks = watched.battle->StageStatus.PlayingFrameCount;
    watched.battle->OnFixedUpdateAsPlaying(STEP);
    if (watched.battle->StageStatus.PlayingFrameCount > ticks)
      watched.digests.push_back(watched.battle->Digest());
  }
  ExpectSame(silent, watched, "watched");

  SampleBattle skipped;
  skipped.Begin();
  skipped.battle->View = &watcher;
  skipped.battle->IsBackground = false;
  for (int i = 0; i < 400 && !skipped.battle->IsLockedFixedUpdateByOrderExSkillAction; ++i) skipped.Tick();
  if (watcher.onEnd) std::exchange(watcher.onEnd, nullptr)();
  skipped.battle->StageStatus.Process = StageConst::StageProcess::SKIP;
  skipped.Play();
  ExpectSame(silent, skipped, "skipped half way");
  EXPECT_EQ(silent.battle->StageStatus.ResultReason, skipped.battle->StageStatus.ResultReason);
}

TEST(SampleBattles, AreReplayedFromTheirRecords) {
  SampleBattle played;
  played.Begin();
  played.battle->IsAutoExSkill = false;
  while (played.battle->IsPlaying()) {  // the player waits a little with every ex-skill
    if (played.digests.size() % 50 == 0)
      for (auto* unit : played.battle->PlayerBattleUnitList) unit->ReserveExSkill();
    played.Tick();
  }
  SampleBattle replayed;
  replayed.start.UserBattle.UserReplayId = 1;
  for (auto* unit : played.battle->FieldBattleUnitList)
    replayed.start.UserBattle.Settings.UnitRecordList.push_back(unit->Status.Record);
  replayed.Begin().Play();
  for (size_t i = 0; i < played.battle->FieldBattleUnitList.size(); ++i)
    EXPECT_TRUE(played.battle->FieldBattleUnitList[i]->Status.Record.Verify(
        replayed.battle->FieldBattleUnitList[i]->Status.Record));
  EXPECT_EQ(played.digests.size(), replayed.digests.size());
}

TEST(SampleBattles, FollowingStrengthensAsTheChoiceSays) {
  auto defence = [](int followed) {
    SampleBattle played;
    for (auto& unit : played.start.UnitList)
      if (unit.UnitId == 300301) unit.FollowSlotId = followed;
    return played.Begin().battle->PlayerBattleUnitList[0]->Status.DefPhsRatio.GetCurrent();
  };
  EXPECT_NEAR(defence(1), defence(0) + .2, 1e-6);
}

// By the tables that the windows of the party editor show.
TEST(SampleBattles, LabelsStrengthenAsTheirWindowsSay) {
  constexpr int KELDRA = 500, FIRST_LABEL = 1;
  constexpr struct {
    std::array<int, 5> idols;
    int bonus, keldra;
  } PARTIES[] = {
      {{100101, 100701, 200201, 300301, 400401}, 0, 0},   {{100101, 100701, 101301, 200201, 300301}, 100, 0},
      {{100101, 100701, 101301, 200201, 200801}, 200, 0}, {{100101, 100701, 101301, 500501, 300301}, 300, 0},
      {{100101, 100701, 101301, 101401, 101501}, 400, 0}, {{100101, 100701, 101301, 600601, 602701}, 100, 2}};
  auto shown = [](int bonusId, const char* column) {
    auto* row = Sample::Content::Find("MstPartyBonus", "party_bonus_id", bonusId);
    return row ? row->Get(column).Or(0.) / 10'000 : 0;
  };
  auto& label = *Sample::Content::Find("MstCamp", "camp_id", FIRST_LABEL);
  for (auto& [idols, bonus, keldra] : PARTIES) {
    std::vector<std::pair<int, int>> party;
    for (int id : idols) party.emplace_back(id, 1);
    SampleBattle played;
    played.start = {};
    played.start.Apply(Sample::BattleStart(1, 5, party, 7));
    auto& first = played.Begin().battle->PlayerBattleUnitList[0]->Status;
    const double bornHp = Sample::BattleFigures(idols[0]).Get("hp").Or(0.);
    EXPECT_NEAR(double(first.MaxHp.Org()) / bornHp, 1 + shown(bonus, "hp_rate"), 1e-4) << bonus;
    EXPECT_NEAR(first.PartyBonusAtkDmgUpRatio, shown(bonus, "damage_deal"), 1e-6) << bonus;
    EXPECT_NEAR(first.PartyBonusDefDmgDownRatio, keldra > 0 ? shown(KELDRA + 1, "damage_cut") : 0, 1e-6);
    EXPECT_NEAR(first.TargetHealSpRatio.Org(), keldra > 1 ? shown(KELDRA + 2, "sp_healed") : 0, 1e-6);
    for (int other = 1; other <= 7; ++other)
      EXPECT_NEAR(first.CampAffinityDmgRatio(UnitConst::Camp(other)),
                  1 + label.Get(Engine::Format("damage_ratio_{0}", other)).Or(0.) / 1000, 1e-6);
  }
}

// Read where players read it, and measured on idols whom the server has sent on stage.
TEST(SampleBattles, GiveWhatTheTextsOfSkillsPromise) {
  struct Case {
    const char *skill, *promise;
    int unitId;
    bool isLasting;  // whatever the enemies do
    double (*gain)(const BattleUnitStatus&);
  };
  constexpr Case CASES[]{
      {"大きな背中", "最大HPが{0}%アップする", 400401, true,
       [](auto& idol) { return 100. * double(idol.MaxHp.Buff()) / double(idol.MaxHp.Org()); }},
      {"世話焼き", "回復量：+{0}%", 300301, true, [](auto& idol) { return 100 * idol.HealRatio.Buff(); }},
      {"リズムに乗って", "SPを{0}回復する", 200201, false,
       [](auto& idol) { return double(idol.Record.TargetData.CurrentDuration->SpRecovery); }},
      {"晴れ舞台", "攻撃力が{0}%上がる", 200201, false,
       [](auto& idol) { return 100 * (idol.AtkPhsRatio.GetCurrent() - idol.AtkPhsRatio.Org); }}};

  Sample::Call::Map account,
      player{{"UserJobBuff", Sample::Call::Map{{"job_2_level", 5}, {"job_4_level", 10}}}};
  const Sample::Call call{{}, {}, account, player, {}};
  SampleBattle played;
  for (auto& unit : played.start.UnitList)
    if (unit.Team == UnitConst::TeamType::PLAYER)
      unit.Apply(Sample::Fighter::Of(call, {{"unit_id", unit.UnitId}, {"rank", 9}, {"is_exclusive_equip", 1}})
                     .Describe(unit.Team, unit.SlotId));
  played.Begin();
  auto idol = [&](const Case& test) -> BattleUnit& {
    return **std::ranges::find(played.battle->PlayerBattleUnitList, test.unitId,
                               [](auto* unit) { return unit->Status.UnitId; });
  };
  for (auto& test : CASES)
    if (test.isLasting) idol(test).StateEffect.Cancel(StateEffectConst::CANCEL_BUFF_CATE_LIST);
  constexpr float UNTIL_ALL_HAVE_ATTACKED = 4;
  played.Play(int(UNTIL_ALL_HAVE_ATTACKED / STEP));
  for (auto& test : CASES) {
    auto* lesson = Sample::Content::Find("MstJobBuffSkill", "effect_name", test.skill);
    auto* skill = lesson ? lesson : Sample::Content::Find("MstSkill", "skill_name", test.skill);
    EXPECT_PRED2([](auto& text, auto& gain) { return text.contains(gain); },
                 skill->Get("description").ToText(),
                 Engine::Format(test.promise, std::lround(test.gain(idol(test).Status))));
  }
}

// The last steps of its guide follow the player's first ex-skill, while the live goes on.
TEST(SampleBattles, TheFirstOneIsExplainedToTheEndAndWon) {
  constexpr int TO_EXPLAIN = int(5 / STEP), ORDERS = 120, TRIED = 20;
  std::array order{1, 2, 3, 4, 5};
  for (int i = 0; i < ORDERS; ++i, std::ranges::next_permutation(order)) {
    if (i % (ORDERS / TRIED)) continue;
    Engine::Value::List slots;
    for (int idol : order)
      slots.push_back(Sample::Call::Map{{"SlotId", int(slots.size()) + 1}, {"UnitRefId", idol}});
    const Engine::Value deck = Sample::Call::Map{
        {"DeckLayerList", Engine::Value::List{Sample::Call::Map{{"DeckSlotList", std::move(slots)}}}}};
    Sample::Call::Map account, player;
    Sample::Call call{{{"player_deck_json", Engine::Json::Write(deck)}}, {}, account, player, {}};
    Sample::Operation::Find("Tutorial", "startBattle")(call);
    SampleBattle played;
    played.start = {};
    played.start.Apply(call.reply);
    played.start.UserBattle.RandSeed = i;
    Watcher watcher;
    played.Begin();
    played.battle->View = &watcher;
    played.battle->IsBackground = false;
    while (!watcher.isPlayers && played.battle->IsPlaying()) {
      if (watcher.onEnd) std::exchange(watcher.onEnd, nullptr)();
      played.Tick();
    }
    ASSERT_TRUE(watcher.isPlayers) << i;
    played.battle->View = nullptr;
    watcher.onEnd();
    EXPECT_TRUE(played.Play(TO_EXPLAIN).battle->IsPlaying()) << i;
    EXPECT_TRUE(played.Play().battle->StageStatus.IsWin()) << i;
  }
}

TEST(SampleBattles, DoNotTouchEachOther) {
  SampleBattle alone(1), other(2), together(1), beside(2);
  alone.Begin().Play(), other.Begin().Play();
  together.Begin(), beside.Begin();
  while (together.battle->IsPlaying() || beside.battle->IsPlaying()) together.Play(1), beside.Play(3);
  ExpectSame(alone, together, "beside another battle");
  ExpectSame(other, beside, "beside another battle");
  EXPECT_NE(alone.digests, other.digests);
}

TEST(SampleBattles, CanBeSkippedInTheMiddleOfACutIn) {
  SampleBattle silent, skipped;
  silent.Begin().Play();
  Watcher watcher;
  skipped.Begin();
  skipped.battle->View = &watcher;
  skipped.battle->IsBackground = false;
  while (!watcher.onEnd && skipped.battle->IsPlaying()) skipped.Tick();
  ASSERT_TRUE(watcher.onEnd);
  skipped.battle->StageStatus.Process = StageConst::StageProcess::SKIP;
  EXPECT_TRUE(skipped.battle->PlayToEnd());
  EXPECT_EQ(skipped.battle->Digest(), silent.digests.back());
  for (auto* unit : skipped.battle->FieldBattleUnitList)
    EXPECT_EQ(watcher.fallen.contains(unit), unit->Status.IsDead());  // the stage shows who fell meanwhile
  EXPECT_EQ(watcher.shownAtTheEdges, watcher.fallen.size());
  skipped.battle.reset();
  watcher.onEnd();  // the cut-in may outlive its battle
}

TEST(SampleBattles, GiveAllTheirMemoryBack) {
  auto play = [](int battles) {
    for (int i = 0; i < battles; ++i) SampleBattle().Begin().Play();
    return mallinfo2().uordblks;
  };
  // The definitions that all battles share are built on first use, and the allocator's cache fills slowly.
  const size_t settled = play(20);
  constexpr size_t KEPT_BY_THE_ALLOCATOR = 2048;
  EXPECT_LE(play(20), settled + KEPT_BY_THE_ALLOCATOR);
}

TEST(SampleBattles, AreNotDisturbedByAViewThatFails) {
  struct Broken : BattleView {
    static void Fail() { throw std::runtime_error("broken"); }
    void PlayExSkill(ExSkillUnitAction&, std::function<void()>) override { Fail(); }
    void OnDamage(const BattleUnit&, const BattleUnit&, const BattleHit&) override { Fail(); }
    void OnEffectFlash(const BattleUnit&, HitEffectObjectType) override { Fail(); }
    void OnDead(const BattleUnit&) override { Fail(); }
    void OnClean(const BattleUnit&) override { Fail(); }
  } view;
  SampleBattle silent, watched;
  silent.Begin().Play();
  watched.Begin();
  watched.battle->View = &view;
  watched.battle->IsBackground = false;
  watched.Play();
  EXPECT_EQ(watched.digests.back(), silent.digests.back());
  EXPECT_FALSE(Engine::Errors::Take().empty());
}

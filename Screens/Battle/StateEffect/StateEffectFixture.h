// Battles for tests of state effects: idols on one side, fans on the other, and definitions written as text.
// The chances are given by the test; one that is not used, or one too many, fails it.
#pragma once
#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/Simulation/BattleFixture.h"
#include "Screens/Battle/StateEffect/StateEffect.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"
#include "Screens/Battle/StateEffect/StateEffectLibrary.h"

// A test constructs this with its definitions and calls Begin before anything else: Chances, P, E
// and Invoke all reach through battle, which is null until then.
struct StateEffectFixture : BattleFixture {
  StateEffectLibrary library;
  std::unique_ptr<BattleSimulation> battle;
  std::vector<int> chances;

  explicit StateEffectFixture(const std::string& text, int players = 1, int enemies = 1) {
    static const char* basics = R"(
master common
effect CMN_DEAD IsIgnoreIsDead=true
  Dead
effect CMN_DRAIN
  Drain
effect SHARED_CMN_FLINCH
  Duration=1
  Flinch
)";
    library.Read(basics + text, "test");
    masters = &library;
    unitConfig.KillSP = 0;
    for (int i = 1; i <= players; ++i) Player(i);
    for (int i = 1; i <= enemies; ++i) Enemy(i);
  }
  ~StateEffectFixture() {
    // Compares with the list given last; a fixture that never began a battle checks nothing.
    if (battle) EXPECT_EQ(battle->Random.DrawCount(), int(chances.size())) << "chances drawn";
  }
  BattleSimulation& Begin(std::vector<int> values = {}) {
    battle = Make();
    Chances(std::move(values));
    return *battle;
  }
  void Chances(std::vector<int> values) {
    chances = std::move(values);
    battle->Random.InitForTest(chances);
  }
  BattleUnit& P(int slot = 1) { return *battle->PlayerBattleUnitList.at(slot - 1); }
  BattleUnit& E(int slot = 1) { return *battle->EnemyBattleUnitList.at(slot - 1); }

  static StateEffectConst::StateEffectID Id(const char* name) {
    // Goes through the name table, so names without an enum member work too, such as
    // SKILL_2_BUFF_1.
    return StateEffectConst::StateEffectID(NamesOf(StateEffectConst::StateEffectID{}).Parse(name));
  }
  // The owner is part of the id: the same definition from two units is counted apart.
  static GlobalSefID Of(BattleUnit& owner, const char* name) { return {owner.Status.BattleUnitId, Id(name)}; }
  void Invoke(BattleUnit& on, BattleUnit& from, const char* name, int repeat = 1,
              BattleDamageStatus* damage = nullptr) {
    on.StateEffect.Invoke(*battle->Arena.New<InvokeInfo>(), from, from, Id(name), repeat, damage);
  }
  int Stacks(BattleUnit& on, BattleUnit& owner, const char* name) {
    return on.StateEffect.GetStackCount(Of(owner, name));
  }
  void Steps(BattleUnit& unit, float seconds, float step = 0.1f) {  // only the unit's state effects
    // Adding 0.5 rounds to the nearest count, so 1 second at 0.1 makes 10 calls even if the
    // division falls slightly short.
    for (int i = int(seconds / step + 0.5f); i > 0; --i) unit.StateEffect.OnFixedUpdate(step);
  }
};

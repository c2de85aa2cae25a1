#include "Screens/Battle/StateEffect/StateEffectFixture.h"
#include "Screens/Battle/StateEffect/StateEffectUtil.h"

using namespace StateEffectConst;
using F = StateEffectFixture;

namespace {

// Three against three: P1 attacks E2 and heals P3, E1 attacks P1; P2 and E3 are down unless a case says
// otherwise.
struct Field : F {
  explicit Field(const std::string& text = "") : F(text, 3, 3) {
    start.UnitList[0].Job = UnitConst::Job::TANK;
    start.UnitList[4].Job = UnitConst::Job::TANK;
    start.UnitList[4].Camp = UnitConst::Camp::TESSARINE;
    const int hp[] = {1000, 600, 800, 500, 900, 300};
    for (int i = 0; i < 6; ++i) start.UnitList[i].Hp = hp[i];
    Begin();
    Fell(P(2)), Fell(E(3));
    P(1).Target(&E(2)), P(1).HealTarget(&P(3)), E(1).Target(&P(1)), E(2).Target(&P(3));
  }
  void Fell(BattleUnit& u) { u.SetAliveState(UnitConst::AliveStateType::DEAD); }
  std::string Names(const UnitList& list) {
    std::string text;
    for (auto* u : list)
      text += (u->Status.Team == UnitConst::TeamType::PLAYER ? "P" : "E") + std::to_string(u->Status.SlotId);
    return text;
  }
  StateEffectUtil::Units Units() { return {&P(3), &P(1), &E(1)}; }  // owner, fire and self unit
};

}  // namespace

TEST(StateEffectUtil, Layers) {
  using enum TargetLayer;
  const std::pair<TargetLayer, const char*> cases[] = {{NONE, "E1"},
                                                       {SELF, "P1"},
                                                       {OWNER, "P3"},
                                                       {ADMIN, "3"},
                                                       {ATTACK_TARGET, "E2"},
                                                       {HEAL_TARGET, "P3"},
                                                       {FOLLOW_TARGET, ""},
                                                       {ATTACK_TARGET_OF_ATTACK_TARGET, "P3"},
                                                       {ATTACK_TARGET_OF_INHERIT_TARGET, "P1"},
                                                       {ENEMY_ALL, "E1E2"},
                                                       {ENEMY_ALL_WITHOUT_TARGET, "E1"},
                                                       {ENEMY_ALL_WITHOUT_SELF, "E2"},
                                                       {ENEMY_ATTACK_TARGET_IS_SELF, "E1"},
                                                       {ENEMY_DEAD, "E3"},
                                                       {ENEMY_ALL_WITH_DEAD, "E1E2E3"},
                                                       {ENEMY_VANGUARD, "E1E2"},
                                                       {ENEMY_REARGUARD, ""},
                                                       {ENEMY_FORMATION_LINE_FRONT, "E2"},
                                                       {ENEMY_FORMATION_LINE_BACK, "E1"},
                                                       {FRIENDLY_ALL, "P1P3"},
                                                       {FRIENDLY_OTHERS, "P3"},
                                                       {FRIENDLY_ALL_WITHOUT_HEAL_TARGET, "P1"},
                                                       {FRIENDLY_ALL_WITHOUT_SELF, "P1P3"},
                                                       {FRIENDLY_DEAD, "P2"},
                                                       {FRIENDLY_ALL_WITH_DEAD, "P1P2P3"},
                                                       {FRIENDLY_FORMATION_LINE_BACK, "P1P3"},
                                                       {ALL, "P1P3E1E2"},
                                                       {ALL_OTHERS, "P3E1E2"},
                                                       {ADMIN_PLAYER_ALL, "P1P3"},
                                                       {ADMIN_ENEMY_ALL, "E1E2"},
                                                       {TargetLayer(999), ""}};
  for (auto& [layer, names] : cases) {
    SCOPED_TRACE(int(layer));
    Field f;
    auto list = StateEffectUtil::GetTargetLayerList(f.Units(), {layer});
    if (layer == ADMIN)
      EXPECT_TRUE(list.size() == 1 && list[0] == f.battle->AdminUnit);
    else
      EXPECT_EQ(f.Names(list), names);
  }
}

TEST(StateEffectUtil, FiltersOrdersAndCounts) {
  struct {
    const char* what;
    const char* settings;
    std::vector<int> chances;
    const char* names;
  } cases[] = {
      {"in list order", "to=ENEMY_ALL_WITH_DEAD", {}, "E1E2E3"},
      {"filters add up", "to=ENEMY_ALL_WITH_DEAD only=[JOB_TANK,CAMP_2]", {}, "E2"},
      {"NONE filters nothing", "to=ENEMY_ALL only=[NONE]", {}, "E1E2"},
      {"random keys, ties in order",
       "to=ENEMY_ALL_WITH_DEAD order=RANDOM count=2",
       {5734, 1201, 9934},
       "E2E1"},
      {"HP", "to=ENEMY_ALL_WITH_DEAD order=HP_LOW", {}, "E3E1E2"},
      {"HP downward", "to=ENEMY_ALL_WITH_DEAD order=HP_HIGH count=1", {}, "E2"},
      {"equal keys keep the list order", "to=ENEMY_ALL_WITH_DEAD order=ATTACK_HIGH", {}, "E1E2E3"},
      {"the second order decides ties", "to=ENEMY_ALL_WITH_DEAD order=ATTACK_HIGH then=HP_LOW", {}, "E3E1E2"},
      {"ids downward", "to=ENEMY_ALL order=UI_FIRST_LAYOUT_HIGH", {}, "E2E1"},
      {"picks may repeat", "to=ENEMY_ALL order=RANDOM_LOOP_5", {1, 1, 2, 3, 4}, "E2E2E1E2E1"},
      {"failover for nobody", "to=ENEMY_REARGUARD Failover.Layer=FRIENDLY_ALL", {}, "P1P3"},
      {"failover fills up",
       "to=ATTACK_TARGET count=3 IsTargetCountFailover Failover.Layer=ENEMY_ALL_WITH_DEAD",
       {},
       "E2E1E3"},
      {"failover is not needed", "to=ATTACK_TARGET Failover.Layer=ENEMY_ALL", {}, "E2"},
      {"attention",
       "to=ENEMY_ALL Target.AddnlTargetPriorityLayerOptions.Value=0.5"
       " Target.AddnlTargetPriorityLayerOptions.Condition=UPPER",
       {},
       "E2"},
      {"attention rank",
       "to=ENEMY_ALL Target.AddnlTargetPriorityLayerOptions.Type=RANK"
       " Target.AddnlTargetPriorityLayerOptions.Condition=MAX",
       {},
       "E1"},
      {"a status",
       "to=ENEMY_ALL Target.AddnlDeltaStatusLayerOptionsList=[(Condition=ABOVE,Value=0.6)]",
       {},
       "E2"},
      {"around a target", "to=ATTACK_TARGET AroundOptions.Target.Layer=ENEMY_ALL", {}, "E2E1"},
      {"the neighbours alone",
       "to=ATTACK_TARGET AroundOptions.Target.Layer=ENEMY_ALL AroundOptions.IsIgnoreTarget",
       {},
       "E1"},
      {"one of them and the target",
       "to=ATTACK_TARGET AroundOptions.Target.Layer=ALL AroundOptions.TargetCount=1"
       " AroundOptions.IsIgnoreTargetAsTargetCount",
       {3, 1, 2},
       "P3E2"},
      {"a chance is drawn first", "to=SELF chance=30 ConditionOptions.StageOptions.IsWin", {1}, ""},
      {"a chance missed", "to=SELF chance=30", {3001}, ""},
      {"by kind of unit", "to=SELF ConditionOptions.SelfOptions.UnitType=NON_BOSS", {}, "P1"},
      {"by status", "to=SELF ConditionOptions.FireOptions.StatusConditionList=[(Value=1.1)]", {}, ""},
      {"without a parent", "to=SELF ConditionOptions.StackOptions.Value=0", {}, ""},
      {"counts of triggers that do not exist",
       "to=SELF ConditionOptions.TriggerCountOptions.TriggerEvent=DEAD"
       " ConditionOptions.TriggerCountOptions.StateEffectID=FREE_1 "
       "ConditionOptions.TriggerCountOptions.StackType=PULL_COUNT",
       {},
       "P1"},
  };
  for (auto& c : cases) {
    SCOPED_TRACE(c.what);
    Field f("master x\non SETUP\n  FREE_1 " + std::string(c.settings) + "\n");
    f.Chances(c.chances);
    auto& trigger =
        f.library.Find("x")->TriggerLists[StateEffectMaster::EventIndex(TriggerEvent::SETUP)].at(0);
    auto info = trigger.ChildSettings.ApplyChild(nullptr, f.Units(), nullptr);
    EXPECT_EQ(info ? f.Names(info->PresetTargetList) : "", c.names);
  }
}

TEST(StateEffectUtil, UniqueRandomTargetsAndHiddenUnits) {
  Field f;
  BattleTargetSettings target{{TargetLayer::ENEMY_ALL_WITH_DEAD}, TargetOrder::UNIQUE_RANDOM};
  auto pick = [&] {
    return f.Names(StateEffectUtil::GetDynamicTargetList(f.Units(), target, nullptr, 1, false, false));
  };
  f.Chances({3, 2, 1, 2, 1, 1, 1, 2, 3});
  EXPECT_EQ(pick() + pick() + pick(), "E3E2E1");
  EXPECT_EQ(pick(), "");
  target.Order = TargetOrder::UNIQUE_RANDOM_CYCLE;
  EXPECT_EQ(pick(), "E1") << "a new round";
  f.E(2).StateEffect.StealthCount = 1;
  target = {{TargetLayer::ENEMY_ALL}};
  EXPECT_EQ(pick(), "E1");
  auto own = StateEffectUtil::GetDynamicTargetList({&f.E(1), &f.E(1), &f.E(1)}, {{TargetLayer::FRIENDLY_ALL}},
                                                   nullptr, 0, false, false);
  EXPECT_EQ(f.Names(own), "E1E2") << "its own side sees it";
}

TEST(StateEffectUtil, NeighboursOnTheGrid) {
  using enum TargetAroundType;
  struct {
    TargetAroundType type;
    int range, offset;
    const char* marks;  // x from -2 to 2 in the centre's row, then in the row behind
  } cases[] = {{ALL, 0, 0, "1111111111"},
               {FORMATION_BOTH, 1, 0, "0111001110"},
               {FORMATION_BOTH, 1, 1, "0011100111"},
               {FORMATION_UP, 1, 0, "0110001100"},
               {FORMATION_DOWN, 2, 0, "0011100111"},
               {FORMATION_FRONT, 9, 0, "0000000000"},
               {FORMATION_BACK, 1, 0, "0000001110"},
               {FORMATION_SAME_ROW_BOTH, 1, 0, "0111000000"},
               {FORMATION_SAME_ROW_UP, 2, 0, "1110000000"},
               {FORMATION_SAME_ROW_DOWN, 1, 0, "0011000000"}};
  for (auto& c : cases) {
    std::string marks;
    for (int y = 0; y < 2; ++y)
      for (int x = -2; x <= 2; ++x)
        marks +=
            StateEffectUtil::InAroundAsPlayerLayout({0, 0}, {x, y}, c.type, c.range, c.offset) ? '1' : '0';
    EXPECT_EQ(marks, c.marks) << int(c.type);
  }
}

TEST(StateEffectUtil, Levels) {
  Field f;
  auto& status = f.P().Status;
  auto& l = status.LevelStatus;
  l = {};
  l.ExSkill = 3, l.SkillEquip = 2, l.SkillCatalyst = 1, l.Artifact = 4, l.ArtifactCount = 2;
  l.CatalystDic = {{1005, 25}};
  using enum LevelType;
  const std::pair<LevelType, int> cases[] = {{ONLY_ZERO, 0},
                                             {EX_SKILL, 3},
                                             {SKILL_2_ALL, -1},
                                             {EX_SKILL_ALL, 0},
                                             {EX_SKILL_WITH_SKILL_EQUIP, 23},
                                             {SKILL_3_ALL_WITH_SKILL_EQUIP, 20},
                                             {EX_SKILL_WITH_SKILL_CATALYST_ALL, 13},
                                             {ARTIFACT_WITH_COUNT, 24},
                                             {ARTIFACT_ALL_WITH_COUNT, 20},
                                             {CATALYST, 20},
                                             {CATALYST_ALL, 0},
                                             {STAGE_GIMMICK, 0},
                                             {STAGE_GIMMICK_ALL, -1},
                                             {LevelType(7), -1}};
  for (auto& [type, level] : cases)
    EXPECT_EQ(StateEffectUtil::GetLevel(status, type, StateEffectGroup(1005)), level) << int(type);
}

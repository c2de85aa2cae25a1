// The sample world's battles as content: together they use all that the rules offer, and they run.
#include <gtest/gtest.h>

#include <set>
#include <typeindex>

#include "Sample/BattleContent.h"
#include "Sample/Server/Battle.h"
#include "Sample/Server/Content.h"
#include "Screens/Battle/BattleAssets.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicSettings.h"
#include "Screens/Battle/StateEffect/StateEffectLibrary.h"
#include "Screens/Battle/StateEffect/StateEffectText.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/Common/Network/APIResult.h"

using namespace StateEffectConst;

namespace {

struct Coverage {
  std::set<std::type_index> kinds;
  std::set<TriggerEvent> events;
  std::set<TargetLayer> layers;
  std::set<TargetOrder> orders;
  std::set<AddnlTargetLayer> filters;
  std::set<TargetAroundType> arounds;

  void Add(const BattleTargetSettings& target) {
    layers.insert(target.Layer);
    filters.insert(target.AddnlLayerList.begin(), target.AddnlLayerList.end());
    orders.insert({target.Order, target.SecondOrder});
  }
  void Add(const ChildStateEffectSettings& child) {
    Add(child.Target);
    Add(child.Failover);
    if (child.AroundOptions.Enabled) arounds.insert(child.AroundOptions.AroundType);
  }
  void Add(const std::vector<BasicSettingsPtr>& kindsOfLevel) {
    for (auto& settings : kindsOfLevel) {
      auto& kind = *settings;
      kinds.insert(typeid(kind));
      for (auto& child : settings->ChildSettingsList) Add(child);
      if (auto* trigger = settings->AttachedTrigger()) Add(trigger->ChildSettings);
    }
  }
  void Add(const StateEffectMaster& master) {
    for (size_t i = 0; i < master.EVENTS.size(); ++i)
      for (auto& trigger : master.TriggerLists[i])
        events.insert(master.EVENTS[i]), Add(trigger.ChildSettings);
    for (auto& state : master.StateSettingsList) {
      for (auto& level : state.LevelStatusList) Add(level.BasicSettingsList);
      for (auto* extra : {&state.Extra1LevelStatus, &state.Extra2LevelStatus})
        for (auto& level : extra->LevelStatusList) Add(level.BasicSettingsList);
    }
  }
};

template <class E>
std::string Missing(const std::set<E>& used) {
  std::string missing;
  for (auto& [name, value] : NamesOf(E{}).items)
    if (value && !used.contains(E(value))) missing += name + " ";
  return missing;
}

// Everybody has learned all lessons and carries something, and the stage and all groups join in.
BattleSimulation::StartRecords BattleWithEverything(int round, const std::vector<int>& idols) {
  auto& assets = *Sample::SampleBattleAssets();
  BattleSimulation::StartRecords start;
  start.Stage.FieldType = StageConst::StageFieldType::IDOL_VS_FAN;
  start.Stage.Duration = 90;
  start.Stage.WinCondition = StageConst::FinishCondition::DEAD_ENEMY_ALL;
  start.Stage.LoseCondition =
      StageConst::FinishCondition::DEAD_PLAYER_ALL | StageConst::FinishCondition::TIME_UP;
  start.Stage.FeverGauge = round % 4 ? 0 : 3000;
  start.Stage.FeverDuration = 80000;
  start.UserBattle.RandSeed = round;
  for (auto team : {UnitConst::TeamType::PLAYER, UnitConst::TeamType::ENEMY})
    for (int slot = 1; slot <= 5; ++slot) {
      bool isPlayer = team == UnitConst::TeamType::PLAYER;
      int id = isPlayer || round % 2 ? idols[(round * 5 + slot + 3 * int(team)) % idols.size()]
               : slot == 3           ? 903001 + round / 2 % 3
                                     : 902001 + (round + slot) % 8;
      auto& unit = start.UnitList.emplace_back();
      unit.Apply(Sample::MakeBattleUnit(id, team, slot, isPlayer || round % 2 ? 30 : 10));
      unit.JobBuff1SkillLevel = unit.JobBuff2SkillLevel = unit.JobBuff3SkillLevel = 1 + round % 5;
      unit.ArtifactId = 1 + (round * 10 + int(start.UnitList.size()) - 1) % 28;
      unit.ArtifactSkillLevel = 1 + round % 3;
      start.UserBattle.Settings.ItemSkillConfigList.push_back(
          {StateEffectGroup::JOB_BUFF_EXTRA, 1, int(team), slot, 1 + round % 3});
    }
  for (auto& [name, master] : static_cast<const StateEffectLibrary&>(*assets.Masters).All())
    for (auto [kind, group] : {std::pair("catalyst/", StateEffectGroup::CATALYST),
                               std::pair("gimmick/", StateEffectGroup::STAGE_GIMMICK)})
      if (name.starts_with(kind))
        if (int id = atoi(name.c_str() + strlen(kind)))
          start.UserBattle.Settings.ItemSkillConfigList.push_back(
              {group, id - int(group), 0, 0, 1 + round % 5});
  return start;
}

uint64_t DigestOfEveryTick(const BattleSimulation::StartRecords& start) {
  auto assets = Sample::SampleBattleAssets();
  BattleSimulation battle(start, *assets->Masters, assets->Config, assets->StageConfig, assets->UnitConfig);
  battle.IsAutoExSkill = true;
  battle.Start();
  uint64_t all = 0;
  while (battle.IsPlaying()) {
    battle.OnFixedUpdateAsPlaying(BattleSimulation::FIXED_DELTA_TIME);
    all = std::rotl(all, 1) ^ battle.Digest();
  }
  battle.OnFinishLine();
  return std::rotl(all, 1) ^ battle.Digest();
}

}  // namespace

TEST(SkillContent, UsesEveryKindTriggerAndTargetRule) {
  Coverage used;
  for (auto& [name, master] :
       static_cast<const StateEffectLibrary&>(*Sample::SampleBattleAssets()->Masters).All())
    used.Add(*master);
  std::string kinds;
  for (auto& [name, make] : BasicEffectKinds::All()) {
    auto made = make();
    auto& kind = *made;
    if (!used.kinds.contains(typeid(kind))) kinds += name.substr(11) + " ";
  }
  EXPECT_EQ(kinds, "");
  EXPECT_EQ(Missing(used.events), "");
  EXPECT_EQ(Missing(used.layers), "");
  EXPECT_EQ(Missing(used.orders), "");
  EXPECT_EQ(Missing(used.filters), "");
  EXPECT_EQ(Missing(used.arounds), "");
}

TEST(SkillContent, ABattleWithEverythingIsTheSameEachTime) {
  for (int round = 0; round < 20; ++round) {
    auto start = BattleWithEverything(round, Sample::AllBattleIdols());
    EXPECT_EQ(DigestOfEveryTick(start), DigestOfEveryTick(start)) << "round " << round;
  }
}

// Every build must give these, whatever its optimisation: replays of other players count on it. They are to
// be renewed only when a rule or a skill of the sample has been changed on purpose.
TEST(SkillContent, BattlesGiveTheirRecordedDigests) {
  const std::vector<int> idols = {100101, 200201, 300301, 400401, 500501, 600601,
                                  100701, 200801, 300901, 401001, 501101, 701201};
  constexpr uint64_t RECORDED[] = {17347190592826926220u, 8979871592302359476u,  332745145029119861u,
                                   7726652474869998512u,  17205349999353943168u, 4140660968542668542u};
  for (int round = 0; uint64_t recorded : RECORDED) {
    auto start = BattleWithEverything(round++, idols);
    for (auto& unit : start.UnitList) {  // the balance of the sample may change
      unit.Hp = unit.MaxHp = 40'000 + 1'237 * unit.SlotId;
      unit.Atk = 2'000 + 131 * unit.SlotId;
      unit.Def = 900 - 53 * unit.SlotId;
    }
    EXPECT_EQ(DigestOfEveryTick(start), recorded) << "round " << round - 1;
  }
}

// What the idols' windows say of each level comes from the rules.
TEST(SkillContent, EachLevelOfASkillHasItsFigures) {
  for (auto& unit : Sample::Content::Table("MstUnit"))
    for (int skill = 1; skill <= 4 && !unit["is_enemy"].Or(0); ++skill) {
      const auto figures = Sample::SkillFigures(unit["unit_id"].Or(0), skill);
      EXPECT_FALSE(figures[0].empty()) << unit["name"].ToText() << skill;
      EXPECT_NE(figures[0], figures[3]) << unit["name"].ToText() << skill;
    }
}

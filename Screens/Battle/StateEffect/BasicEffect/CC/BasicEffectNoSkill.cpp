// A control that locks some actions of a unit.
#include "Screens/Battle/StateEffect/BasicEffect/CC/ControlMain.h"

using namespace StateEffectConst;
using Manager = StateEffectManager;

namespace {

// Locks the actions named by Type with one counter per action, on top of the NoSkillCount that
// ControlMain handles. Locks are added after the base accepts the start and removed before its
// end.
class BasicEffectNoSkillMain final : public ControlMain {
 public:
  static constexpr Counter COUNTERS[] = {&Manager::NoSkillCount};
  BasicEffectNoSkillMain() : ControlMain(COUNTERS) {}

 private:
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    // A refused start must return before Lock, or counters would rise without a matching end.
    if (!ControlMain::OnStart(fire, self)) return false;
    Lock(self, 1);
    return true;
  }
  void OnEnd(BattleUnit& fire, BattleUnit& self) override {
    Lock(self, -1);
    ControlMain::OnEnd(fire, self);
  }
  void Lock(BattleUnit& self, int value);
};
class BasicEffectNoSkill : public BasicEffectSettings<BasicEffectNoSkill, BasicEffectNoSkillMain> {
 public:
  static constexpr BasicEffectInfo INFO{80003, "放心#沈黙", Category::CC, Style::DURATION};
  SkillTargetType Type = SkillTargetType::SKILL_ALL;
  FIELDS_OF(BaseBasicSettings, Type)
};
void BasicEffectNoSkillMain::Lock(BattleUnit& self, int value) {
  // Read at start and at end alike, so Type must not change in between.
  auto type = SettingsAs<BasicEffectNoSkill>().Type;
  auto& m = self.StateEffect;
  // The tests are independent: a Type with EX_SKILL and SKILL_2 raises both counters by 1 and
  // later lowers both. Other controls may hold the same counters, so they are added to and never
  // set.
  if (Has(type, SkillTargetType::NORMAL_ATTACK)) m.LockedNormalAttackCount += value;
  if (Has(type, SkillTargetType::EX_SKILL)) m.LockedExSkillCount += value;
  if (Has(type, SkillTargetType::SKILL_2)) m.LockedSkill2Count += value;
  if (Has(type, SkillTargetType::SKILL_3)) m.LockedSkill3Count += value;
  if (Has(type, SkillTargetType::SKILL_4)) m.LockedSkill4Count += value;
}

BASIC_EFFECT(BasicEffectNoSkill)

}  // namespace

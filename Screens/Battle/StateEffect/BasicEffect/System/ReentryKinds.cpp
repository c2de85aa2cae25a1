// Kinds that hand control back to the battle: they raise events, order actions, draw, or change how a unit
// targets.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// Raises an event on the owner's effects, whichever units the effect was fired by or sits on. The
// settings decide only which unit is passed along with the event.
class BasicEffectCallTriggerEventMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
};
class BasicEffectCallTriggerEvent
    : public BasicEffectSettings<BasicEffectCallTriggerEvent, BasicEffectCallTriggerEventMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110016, "トリガー呼び出し", Category::SYSTEM, Style::ONE_SHOT};
  StateEffectConst::CallableTriggerEvent CallableTriggerEvent{};
  CallTriggerEventTargetType InheritTarget = CallTriggerEventTargetType::SELF_UNIT;
  FIELDS_OF(BaseBasicSettings, CallableTriggerEvent, InheritTarget)
  std::string Detail() const override {
    return Name() + "(" + GetCallableTriggerEventText(CallableTriggerEvent) + ")";
  }
};
bool BasicEffectCallTriggerEventMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectCallTriggerEvent&>(*Settings);
  auto& owner = OwnerUnit();
  // A dead owner raises nothing, and the start fails.
  if (owner.Status.IsDead()) return false;
  // Three of the choices ask a unit for its current attack target, which can be null; every other
  // value falls back on the unit that holds the effect.
  auto choose = [&]() -> BattleUnit* {
    switch (s.InheritTarget) {
      case CallTriggerEventTargetType::FIRE_UNIT:
        return &fire;
      case CallTriggerEventTargetType::OWNER_UNIT:
        return &owner;
      case CallTriggerEventTargetType::ATTACK_TARGET_OF_SELF_UNIT:
        return self.Target();
      case CallTriggerEventTargetType::ATTACK_TARGET_OF_FIRE_UNIT:
        return fire.Target();
      case CallTriggerEventTargetType::ATTACK_TARGET_OF_OWNER_UNIT:
        return owner.Target();
      default:
        return &self;
    }
  };
  auto* unit = choose();
  // Without a target there is no unit to hand over, so the effect fails instead of raising the
  // event with null.
  if (!unit) return false;
  // An event of value zero counts as none: nothing is raised, but the start still succeeds.
  if (int(s.CallableTriggerEvent)) {
    InvokeInfo info(*this, false, false);
    // The cast goes by number, so each value of CallableTriggerEvent must equal that of the
    // matching TriggerEvent.
    owner.StateEffect.OnEvent(TriggerEvent(int(s.CallableTriggerEvent)), &info, unit, SubStatus());
  }
  return true;
}

// Performs no action itself. It leaves a reservation in the owner's status, which the unit has to
// pick up later.
class BasicEffectCallUnitActionMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit&) override;
  void ReserveStepInSkill(UnitConst::SkillIndex skillIndex);
};
class BasicEffectCallUnitAction
    : public BasicEffectSettings<BasicEffectCallUnitAction, BasicEffectCallUnitActionMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110023, "スキル強制発動", Category::DAMAGE, Style::ONE_SHOT};
  StateEffectConst::CallableUnitAction CallableUnitAction{};
  // Matters only for the EX skill; the other actions do not look at it.
  bool IsConsumeSp = true;
  FIELDS_OF(BaseBasicSettings, CallableUnitAction, IsConsumeSp)
  std::string Detail() const override {
    return Name() + "(" + GetCallableUnitActionText(CallableUnitAction) + ")";
  }
};
// Replaces any earlier reservation. If the owner has no valid skill with this index, the earlier
// one is gone as well and null remains.
void BasicEffectCallUnitActionMain::ReserveStepInSkill(UnitConst::SkillIndex skillIndex) {
  auto& status = OwnerUnit().Status;
  status.StepInSkillStatus = nullptr;
  for (auto* skill : status.ValidSkillStatusList)
    if (skill->SkillIndex == skillIndex) {
      status.StepInSkillStatus = skill;
      break;
    }
}
// Both units passed in are ignored, because the order goes to the owner.
bool BasicEffectCallUnitActionMain::OnStart(BattleUnit&, BattleUnit&) {
  auto& s = static_cast<const BasicEffectCallUnitAction&>(*Settings);
  using Reserve = UnitConst::ReserveExSkillStatusType;
  switch (s.CallableUnitAction) {
    case CallableUnitAction::NORMAL_ATTACK:
      // Returns true even if no skill was found, here and in the three cases below.
      ReserveStepInSkill(UnitConst::SkillIndex::NORMAL_ATTACK);
      return true;
    case CallableUnitAction::SKILL_2:
      ReserveStepInSkill(UnitConst::SkillIndex::SKILL_2);
      return true;
    case CallableUnitAction::SKILL_3:
      ReserveStepInSkill(UnitConst::SkillIndex::SKILL_3);
      return true;
    case CallableUnitAction::SKILL_4:
      ReserveStepInSkill(UnitConst::SkillIndex::SKILL_4);
      return true;
    case CallableUnitAction::EX_SKILL:
      // The EX skill has its own reservation field, so a normal step-in reserved before is left in
      // place.
      OwnerUnit().Status.ReservedExSkillStatus =
          s.IsConsumeSp ? Reserve::RESERVED_STEP_IN_WITH_CONSUME_SP : Reserve::RESERVED_STEP_IN;
      return true;
    default:
      return false;
  }
}

// Leaves the decision to one draw, whose outcome becomes the result of the start and so decides
// over the children.
class BasicEffectProbabilisticEventMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectProbabilisticEvent
    : public BasicEffectSettings<BasicEffectProbabilisticEvent, BasicEffectProbabilisticEventMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110015, "確率発動効果", Category::SYSTEM, Style::ONE_SHOT};
  ProbabilisticEventType Type{};
  double BaseRatio = 0;
  FIELDS_OF(BaseBasicSettings, Type, BaseRatio)
  std::string Detail() const override {
    return Format("{0} [{1}]（基礎確率：{2:###%}）", Name(), GetProbabilisticEventTypeText(Type), BaseRatio);
  }
};
bool BasicEffectProbabilisticEventMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectProbabilisticEvent&>(*Settings);
  // A type without a rule of its own keeps a chance of zero and ignores BaseRatio.
  double p = 0;
  // With a base of 0.125, speed 0.75 gives 0.375. At speed 1 or more the max keeps the difference
  // from going negative, so being fast never lowers the base.
  if (s.Type == ProbabilisticEventType::UPPER_BY_SPEED_DOWN_RATE)
    p = s.BaseRatio + std::max(0.0, 1 - double(self.Status.Speed.GetCurrent()));
  // Drawn from the battle's own generator, so each start that gets here takes one draw from it,
  // even with a chance of zero.
  return Battle().Random.DrawLots(p);
}

// Carries out up to three independent changes on the holder: its attack target rule, its heal
// target rule, and its memory of random targets already used.
class BasicEffectChangeTargetMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
};
class BasicEffectChangeTarget
    : public BasicEffectSettings<BasicEffectChangeTarget, BasicEffectChangeTargetMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110010, "ターゲット変更", Category::SYSTEM, Style::ONE_SHOT};
  bool IsChangeAttackTargetOrder = false;
  // The failover is handed on together with the attack rule; the heal rule has none.
  BattleTargetSettings AttackTarget{{TargetLayer::ATTACK_TARGET}}, FailoverAttackTarget;
  bool IsChangeHealTargetOrder = false;
  BattleTargetSettings HealTarget{{TargetLayer::ATTACK_TARGET}};
  bool IsClearUniqueRandomTarget = false;
  FIELDS_OF(BaseBasicSettings, IsChangeAttackTargetOrder, AttackTarget, FailoverAttackTarget,
            IsChangeHealTargetOrder, HealTarget, IsClearUniqueRandomTarget)
  std::string Detail() const override {
    std::string text;
    // Puts a slash before every part but the first, so any mix of the three switches reads as one
    // list.
    auto add = [&](const std::string& part) { text += (text.empty() ? "" : "/") + part; };
    auto rule = [](const BattleTargetSettings& t) {
      return "[" + GetTargetLayerWithAddnlListText("&", t) + "-" + GetTargetOrderText(t.Order) + "]";
    };
    if (IsChangeAttackTargetOrder) add("攻撃目標の変更" + rule(AttackTarget));
    if (IsChangeHealTargetOrder) add("回復目標の変更" + rule(HealTarget));
    if (IsClearUniqueRandomTarget) add("ランダム既出リストの初期化");
    return Name() + "(" + text + ")";
  }
  void OnGroupShift(int group) override {  // the failover's ids stay: stored replays count on it
    // The base settings shift their own ids; the two target rules hold further ids and must be
    // shifted here as well.
    BaseBasicSettings::OnGroupShift(group);
    AttackTarget.OnGroupShift(group);
    HealTarget.OnGroupShift(group);
  }
};
bool BasicEffectChangeTargetMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectChangeTarget&>(*Settings);
  // The rules are passed with owner, firing unit and holder, so that they can be resolved from any
  // of the three.
  if (s.IsChangeAttackTargetOrder)
    self.ChangeTarget(&OwnerUnit(), &fire, &self, s.AttackTarget, s.FailoverAttackTarget);
  if (s.IsChangeHealTargetOrder) self.ChangeHealTarget(&OwnerUnit(), &fire, &self, s.HealTarget);
  // Comes after both changes, which therefore still run with the old list in place.
  if (s.IsClearUniqueRandomTarget) self.UsedUniqueRandomTargetList.clear();
  // Succeeds even with all three switches off.
  return true;
}

BASIC_EFFECT(BasicEffectCallTriggerEvent)
BASIC_EFFECT(BasicEffectCallUnitAction)
BASIC_EFFECT(BasicEffectProbabilisticEvent)
BASIC_EFFECT(BasicEffectChangeTarget)

}  // namespace

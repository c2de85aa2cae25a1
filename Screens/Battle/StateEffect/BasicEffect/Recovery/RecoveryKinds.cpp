// Kinds that restore something once: HP, SP, cool times, triggers, or freedom from debuffs and controls.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/BasicEffect/SkillTargets.h"
#include "Screens/Battle/StateEffect/BasicEffect/ValueBoost.h"
#include "Screens/Battle/StateEffect/StateEffectTrigger/BaseStateEffectTrigger.h"

using namespace StateEffectConst;
using BasicEffectUtil::ValueBoost;
using Engine::Format;

namespace {

// Restores things once, when the effect starts: the Main classes do their work in OnStart and have
// nothing to undo, so none has an OnEnd. Amounts travel through the damage status: the heals may
// read Under values from it, write their Result values and apply them before events, records or
// the view get them. A start returns false when a heal is barred, and true when there was merely
// nothing to restore. The first kind restores nothing and simply succeeds.
class BasicEffectHealEmptyMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit&) override { return true; }
};
class BasicEffectHealEmpty : public BasicEffectSettings<BasicEffectHealEmpty, BasicEffectHealEmptyMain> {
 public:
  static constexpr BasicEffectInfo kInfo{30000, "空回復", Category::HEAL, Style::ONE_SHOT};
};

// Heals HP in steps: boosts, amount by type, ratios, rounding, then HP, damage result, hooks,
// events, records and view.
class BasicEffectHealMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
  // Raises an event on one unit unless the heal's status already bears the mark. The member
  // pointer lets one method serve the attack and the defence event, each with its own flag.
  void RaiseOnce(BattleUnit& on, TriggerEvent event, BattleUnit& reference, bool BattleDamageStatus::* mark);
};
class BasicEffectHeal : public BasicEffectSettings<BasicEffectHeal, BasicEffectHealMain> {
 public:
  static constexpr BasicEffectInfo kInfo{30001, "回復", Category::HEAL, Style::ONE_SHOT};
  DamageValueType Type = DamageValueType::TOTAL_RATIO;
  double Value = 1;
  ValueBoost::Settings BoostSettings;
  bool CanEmptyHP = false;  // heals the fallen, too
  bool IsIgnoreHealRatio = false;
  bool IsInvokeChildrenByValidHeal = true;
  FIELDS_OF(BaseBasicSettings, Type, Value, BoostSettings, CanEmptyHP, IsIgnoreHealRatio,
            IsInvokeChildrenByValidHeal)
  std::string Detail() const override {
    return MakeDetailDamageValue(Name(), Type, Value, BoostSettings.Marks(true), true);
  }
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    // The base call doesn't shift the boosts, which belong to this class.
    BoostSettings.OnGroupShift(group);
  }
};

void BasicEffectHealMain::RaiseOnce(BattleUnit& on, TriggerEvent event, BattleUnit& reference,
                                    bool BattleDamageStatus::* mark) {
  // Tests for listeners first, so no sub-status is asked for when nobody would get it.
  if (DamageStatus->*mark || !on.StateEffect.HasTriggers(event)) return;
  auto& sub = SubStatus();
  // Marks the sub-status that goes out with the event: a heal that a trigger starts with this
  // status finds the mark and doesn't raise the event again, which could otherwise go round
  // without end.
  sub.*mark = true;
  InvokeInfo info(*this, false, false);
  on.StateEffect.OnEvent(event, &info, &reference, sub);
}

bool BasicEffectHealMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectHeal&>(*Settings);
  auto& damage = *DamageStatus;
  if (self.Status.Hp() < 1 && !s.CanEmptyHP) return false;
  if (fire.StateEffect.IsNoHeal() || self.StateEffect.IsNoTargetHeal()) return false;
  double value = ValueBoost::Apply(*this, s.BoostSettings, s.Value);
  double amount = GetDetailDamageValue(s.Type, value, fire, self, damage);
  // Both ratios are added, then applied once: 200 with 0.5 and -0.25 gives 250. A sum below -1 is
  // held at 0; with IsIgnoreHealRatio neither ratio nor limit applies.
  if (!s.IsIgnoreHealRatio)
    amount =
        std::max(0.0, amount * (1 + fire.Status.HealRatio.Value() + self.Status.TargetHealRatio.Value()));
  damage.ResultHeal = CeilLong(amount);
  if (damage.ResultHeal > 0) {
    self.Status.Hp(self.Status.Hp() + damage.ResultHeal);
    // LastOverHeal tells of the latest HP change, so it is read before a hook or trigger can heal
    // again.
    damage.ResultOverHeal = self.Status.LastOverHeal;
    damage.ApplyDamageResult(damage, &fire, &self);
    // Runs over a snapshot, since a hook may change the list it is called from.
    for (auto* hook : Snapshot<DotEventListener>(self.StateEffect.DotEventHook.OnHealList))
      hook->OnHeal(*Parent, fire, self, damage);
    RaiseOnce(fire, TriggerEvent::ATTACK_HEAL, self, &BattleDamageStatus::IsDoneAttackHeal);
    RaiseOnce(self, TriggerEvent::DEFENSE_HEAL, fire, &BattleDamageStatus::IsDoneDefenseHeal);
    if (auto* record = FireUnitOfRecord()) record->FireData.SetRecovery(damage);
    if (auto* record = SelfUnitOfRecord()) record->TargetData.SetRecovery(damage);
    if (auto* view = Battle().Shown()) {
      view->OnHeal(fire, self, damage);
      if (!s.HitEffectSettings.Enabled) view->OnEffectFlash(self, HitEffectObjectType::HEAL);
    }
  }
  // By default children follow only a heal above 0; with the setting off, both flags stay
  // untouched.
  if (s.IsInvokeChildrenByValidHeal) IsInvokeChildren = IsInvokeChildrenOnEnd = damage.ResultHeal > 0;
  return true;
}

// Computes a gain by type, applies ratios, rounding and cap in that order, and raises the
// DEFENSE_HEAL_SP event on the healed unit after the records are written.
class BasicEffectHealSPMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
};
class BasicEffectHealSP : public BasicEffectSettings<BasicEffectHealSP, BasicEffectHealSPMain> {
 public:
  static constexpr BasicEffectInfo kInfo{30006, "SP回復", Category::HEAL, Style::ONE_SHOT};
  DamageSpValueType Type = DamageSpValueType::TOTAL_VALUE;
  double Value = 0, MaxValue = 0;  // 0: no cap
  ValueBoost::Settings BoostSettings;
  FIELDS_OF(BaseBasicSettings, Type, Value, MaxValue, BoostSettings)
  std::string Detail() const override {
    return Format("{0}{1:0.###}{2}（{3}）{4}", Name(), Value,
                  MaxValue > 0 ? Format(", 上限{0:0.###}", MaxValue) : std::string(),
                  GetDamageSpValueTypeText(Type), BoostSettings.Marks(true));
  }
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    BoostSettings.OnGroupShift(group);
  }
};

bool BasicEffectHealSPMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectHealSP&>(*Settings);
  auto& damage = *DamageStatus;
  if (fire.StateEffect.IsNoHealSp() || self.StateEffect.IsNoTargetHealSp()) return false;
  double value = ValueBoost::Apply(*this, s.BoostSettings, s.Value), amount = 0;
  // The amount starts at 0, so a type without a case restores nothing and ends at the n < 1 test.
  switch (s.Type) {
    case DamageSpValueType::TOTAL_VALUE:
      amount = value;
      break;
    case DamageSpValueType::SP_RATIO:
      amount = value * self.Status.Sp();
      break;
    case DamageSpValueType::MAX_SP_RATIO:
      amount = value * self.Status.MaxSp;
      break;
    case DamageSpValueType::INHERIT_LOST_SP_RATIO:
      amount = value * double(damage.UnderLostSp);
      break;
    case DamageSpValueType::INHERIT_HEAL_SP_RATIO:
      amount = value * double(damage.UnderHealSp);
      break;
    case DamageSpValueType::INHERIT_OVERHEAL_MAX_HP_RATIO:
      // Turns over-healing into SP by its share of max HP: a Value of 50, 200 over-healed and 1000
      // max HP give 10.
      amount = value * double(damage.UnderOverHeal) / double(self.Status.MaxHp.Value());
      break;
    default:
      break;
  }
  amount *= 1 + fire.Status.HealSpRatio.Value() + self.Status.TargetHealSpRatio.Value();
  // Negative amounts become 0; 4.1 becomes 5.
  int n = std::max(0, CeilInt(amount));
  // A MaxValue of 7.5 limits 9 to 7, since the cap is cut to a whole number.
  if (s.MaxValue > 0) n = Truncate<int>(std::min(double(n), s.MaxValue));
  if (n < 1) return true;
  self.Status.Sp(self.Status.Sp() + n);
  damage.ResultHealSp = n;
  damage.ApplyDamageResult(damage, &fire, &self);
  if (auto* record = FireUnitOfRecord()) record->FireData.SetSpRecovery(n);
  if (auto* record = SelfUnitOfRecord()) record->TargetData.SetSpRecovery(n);
  // The same guard as in RaiseOnce, which belongs to the HP heal: the marked sub-status keeps SP
  // heals from setting each other off without end.
  if (!damage.IsDoneDefenseHealSp && self.StateEffect.HasTriggers(TriggerEvent::DEFENSE_HEAL_SP)) {
    auto& sub = SubStatus();
    sub.IsDoneDefenseHealSp = true;
    InvokeInfo info(*this, false, false);
    self.StateEffect.OnDefenseHealSp(&info, &fire, sub);
  }
  return true;
}

// A share of the damage that the unit has just dealt.
class BasicEffectDrainMain final : public BaseBasicEffect {
  // Children are switched off before the first return. A ratio of 0.25 on 90 damage gives 22.5,
  // rounded up to 23, and a result below 1 ends without HP, record or view being touched.
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    auto& damage = *DamageStatus;
    IsInvokeChildren = IsInvokeChildrenOnEnd = false;
    if (self.Status.Hp() < 1 || self.StateEffect.IsAntiDrain()) return false;
    damage.ResultHeal = CeilLong(self.Status.DrnHpRatio.GetCurrent() * double(damage.UnderDmg));
    // Cleared first, as the return below leaves before a new value is read.
    damage.ResultOverHeal = 0;
    if (damage.ResultHeal < 1) return true;
    self.Status.Hp(self.Status.Hp() + damage.ResultHeal);
    damage.ResultOverHeal = self.Status.LastOverHeal;
    damage.ApplyDamageResult(damage, &fire, &self);
    if (auto* record = FireUnitOfRecord()) record->FireData.SetRecovery(damage);
    if (auto* record = SelfUnitOfRecord()) record->TargetData.SetRecovery(damage);
    if (auto* view = Battle().Shown()) {
      view->OnHeal(fire, self, damage);
      if (!Settings->HitEffectSettings.Enabled) view->OnEffectFlash(self, HitEffectObjectType::HEAL);
    }
    return true;
  }
};
class BasicEffectDrain : public BasicEffectSettings<BasicEffectDrain, BasicEffectDrainMain> {
 public:
  static constexpr BasicEffectInfo kInfo{30005, "HP吸収", Category::HEAL, Style::ONE_SHOT};
  void Prepare(PrepareOptions& options, const ChildStateEffectSettings::Units& units,
               const BattleDamageStatus& damage) const override {
    // OnStart writes its results into this sub-instance, not into the status of the hit.
    options.DamageStatus = damage.CreateSubInstance(units.Self->Battle.Arena);
  }
};

class BasicEffectCancelDebuffMain final : public BaseBasicEffect {
  // The count that Cancel returns goes unused, so ending debuffs writes no record here.
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    self.StateEffect.Cancel(CANCEL_DEBUFF_CATE_LIST);
    return true;
  }
};
class BasicEffectCancelDebuff
    : public BasicEffectSettings<BasicEffectCancelDebuff, BasicEffectCancelDebuffMain> {
 public:
  static constexpr BasicEffectInfo kInfo{30003, "デバフ解除", Category::HEAL, Style::ONE_SHOT};
};

class BasicEffectCancelCCMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    int count = self.StateEffect.Cancel(CANCEL_CC_CATE_LIST);
    // Nothing ended, nothing recorded, but the start still counts.
    if (count <= 0) return true;
    if (auto* record = FireUnitOfRecord()) record->FireData.SetCcCancel(count);
    if (auto* record = SelfUnitOfRecord()) record->TargetData.SetCcCancel(count);
    return true;
  }
};
class BasicEffectCancelCC : public BasicEffectSettings<BasicEffectCancelCC, BasicEffectCancelCCMain> {
 public:
  static constexpr BasicEffectInfo kInfo{30004, "行動阻害解除", Category::HEAL, Style::ONE_SHOT};
};

// Cuts the cool time of the chosen skills; OnStart works out the cut for each skill by itself.
class BasicEffectHealCoolTimeMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectHealCoolTime
    : public BasicEffectSettings<BasicEffectHealCoolTime, BasicEffectHealCoolTimeMain> {
 public:
  static constexpr BasicEffectInfo kInfo{30007, "クールタイム短縮", Category::HEAL, Style::ONE_SHOT};
  SkillTargetType SkillTarget = SkillTargetType::SKILL_ALL;
  CoolTimeValueType Type = CoolTimeValueType::TOTAL_VALUE;
  double Value = 0;
  bool IsBorderZero = false;  // not below 0
  FIELDS_OF(BaseBasicSettings, SkillTarget, Type, Value, IsBorderZero)
  std::string Detail() const override {
    return Name() + "(" + GetSkillTargetTypeShortText(SkillTarget) + ":" + GetCoolTimeValue(Type, Value) +
           ")";
  }
};
bool BasicEffectHealCoolTimeMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectHealCoolTime&>(*Settings);
  ForEachSkill(self.Status, s.SkillTarget, [&](BattleUnitSkillStatus& skill) {
    if (!skill.IsValid || skill.IgnoreCoolTimeBuffCount >= 1) return;
    float old = skill.CoolTime;
    double cut = 0;
    if (s.Type == CoolTimeValueType::TOTAL_VALUE) cut = s.Value;
    // With old at -2 and a Value of 0.5 the cut would be -1 and raise the cool time, hence the
    // test.
    if (s.Type == CoolTimeValueType::TOTAL_RATIO && old > 0) cut = s.Value * old;
    // Works below 0 too, as the maximum doesn't depend on the time left.
    if (s.Type == CoolTimeValueType::TOTAL_MAX_RATIO) cut = s.Value * skill.MaxCoolTime.Value();
    skill.CoolTime = float(old - cut);
    // The lower bound is 0 or the old value, whichever is less: 4 less 6 gives 0, but -2 less 1
    // stays at -2 and isn't lifted.
    if (s.IsBorderZero) skill.CoolTime = std::max(skill.CoolTime, std::min(old, 0.f));
  });
  return true;
}

// Finds triggers by event and by the first child's ID, then applies the one set method to them.
class BasicEffectHealTriggerMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectHealTrigger
    : public BasicEffectSettings<BasicEffectHealTrigger, BasicEffectHealTriggerMain> {
 public:
  static constexpr BasicEffectInfo kInfo{30008, "トリガー回復", Category::HEAL, Style::ONE_SHOT};
  // Needs the namespace, as the member has the type's own name.
  StateEffectConst::TriggerEvent TriggerEvent{};
  StateEffectConst::StateEffectID StateEffectID{};  // only described: the first child chooses the triggers
  HealTriggerMethodType Method = HealTriggerMethodType::COOL_TIME_CUT;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, TriggerEvent, StateEffectID, Method, Value)
  std::string Detail() const override {
    std::string method = GetHealTriggerMethodText(Method), event = GetTriggerEventText(TriggerEvent),
                id = ToText(StateEffectID);
    switch (Method) {
      case HealTriggerMethodType::COOL_TIME_CUT:
        return Format("{0}({1}-{2:0.###}秒/{3}/{4})", Name(), method, Value, event, id);
      case HealTriggerMethodType::PULL_COUNT_ADDNL:
        return Format("{0}({1}+{2:0}回/{3}/{4})", Name(), method, Value, event, id);
      case HealTriggerMethodType::PULL_COUNT_CLEAR:
        return Format("{0}({1}/{2}/{3})", Name(), method, event, id);
      default:
        return Name();
    }
  }
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    StateEffectMaster::GroupShift(StateEffectID, group);
  }
};
bool BasicEffectHealTriggerMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectHealTrigger&>(*Settings);
  for (auto* trigger : self.StateEffect.FindTriggerList(s.TriggerEvent, s.FirstStateEffectID())) {
    // Stands before the limit test, so triggers without a pull limit are reached as well.
    if (s.Method == HealTriggerMethodType::COOL_TIME_CUT) trigger->CoolTimeDelta(float(s.Value));
    // Both pull methods need a limit: adding 3 to 0 would create one.
    if (trigger->MaxPullCount < 1) continue;
    if (s.Method == HealTriggerMethodType::PULL_COUNT_ADDNL) trigger->MaxPullCount += Truncate<int>(s.Value);
    if (s.Method == HealTriggerMethodType::PULL_COUNT_CLEAR) trigger->ClearPullCount();
  }
  return true;
}

// A kind takes part through its settings class, which names the Main class to run.
BASIC_EFFECT(BasicEffectHealEmpty)
BASIC_EFFECT(BasicEffectHeal)
BASIC_EFFECT(BasicEffectHealSP)
BASIC_EFFECT(BasicEffectDrain)
BASIC_EFFECT(BasicEffectCancelDebuff)
BASIC_EFFECT(BasicEffectCancelCC)
BASIC_EFFECT(BasicEffectHealCoolTime)
BASIC_EFFECT(BasicEffectHealTrigger)

}  // namespace

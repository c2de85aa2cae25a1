// Kinds that move values between the places where the battle keeps them, and markers of the battle's state.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/StateEffectUtil.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// Changes one stack counter of the owner and reports the change to the listeners only if the
// counter really moved.
class BasicEffectChangeStackStatusMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
};
class BasicEffectChangeStackStatus
    : public BasicEffectSettings<BasicEffectChangeStackStatus, BasicEffectChangeStackStatusMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110017, "スタックステータス変更", Category::SYSTEM, Style::ONE_SHOT};
  UnitStackStatus::StackType StackType = UnitStackStatus::StackType::UNIT_STACK;
  StackStatusDeltaType DeltaType{};
  double Value = 0;
  // MaxValue is ignored unless this is set.
  bool IsMaxControl = false;
  int16_t MaxValue = 0;
  FIELDS_OF(BaseBasicSettings, StackType, DeltaType, Value, IsMaxControl, MaxValue)
  std::string Detail() const override {
    return Name() + "（" + UnitStackStatus::GetStackTypeText(StackType) + ":" +
           GetStackStatusDeltaTypeText(DeltaType, Value) +
           (IsMaxControl ? Format(",最大値設定({0})", MaxValue) : std::string()) + "）";
  }
};
bool BasicEffectChangeStackStatusMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectChangeStackStatus&>(*Settings);
  if (&self != &OwnerUnit()) return false;  // only the owner's own stacks
  auto& stack = self.Status.UnitStack;
  // The maximum is set before the old value is read, so whatever SetMax does to the counter is not
  // reported as a change.
  if (s.IsMaxControl) stack.SetMax(s.StackType, s.MaxValue);
  int prev = stack.Get(s.StackType);
  // VALUE overwrites the counter, while the other three add to it.
  switch (s.DeltaType) {
    case StackStatusDeltaType::VALUE:
      stack.Set(s.StackType, Truncate<int>(s.Value));
      break;
    case StackStatusDeltaType::DELTA_VALUE:
      stack.Delta(s.StackType, Truncate<int>(s.Value));
      break;
    case StackStatusDeltaType::INHERIT_INCREASE_SP_RATIO:
      // Rounded up: a ratio of 0.5 on 3 SP gained adds 2, and even a small positive share adds 1.
      stack.Delta(s.StackType, CeilInt(s.Value * double(DamageStatus->UnderIncreaseSp)));
      break;
    case StackStatusDeltaType::INHERIT_LOST_SP_RATIO:
      stack.Delta(s.StackType, CeilInt(s.Value * double(DamageStatus->UnderLostSp)));
      break;
    // An unknown type leaves the counter alone, and the effect still succeeds.
    default:
      break;
  }
  int after = stack.Get(s.StackType);
  // Compares what is read back, not what was asked for, so a change that the counter did not take
  // up stays silent.
  if (after != prev)
    for (auto* hook : Snapshot<DotEventListener>(self.StateEffect.DotEventHook.OnChangeStackStatusList))
      hook->OnChangeStackStatus(fire, self, prev, after, s.StackType);
  return true;
}

// Reads a number from one unit, scales it and writes it into the damage status as if it were
// damage, healing or lost HP, so that later effects can inherit it.
class BasicEffectConvertInheritMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
};
class BasicEffectConvertInherit
    : public BasicEffectSettings<BasicEffectConvertInherit, BasicEffectConvertInheritMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110022, "継承値変換", Category::SYSTEM, Style::ONE_SHOT};
  SingleTargetType TargetType = SingleTargetType::SELF_UNIT;
  ConvertInheritInputType InputType{};
  ConvertInheritOutputType OutputType{};
  double Value = 0;
  // Zero means no filter.
  StateEffectID FilterStateEffectID{};  // only the shields of this state effect
  FIELDS_OF(BaseBasicSettings, TargetType, InputType, OutputType, Value, FilterStateEffectID)
  std::string Detail() const override {
    return Format("{0}({1}の{2:0.###%})", Name(), GetConvertInheritInputText(InputType), Value);
  }
  // The filter names a state effect by id, so it has to move along when the group's ids are
  // shifted.
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    StateEffectMaster::GroupShift(FilterStateEffectID, group);
  }
};
bool BasicEffectConvertInheritMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectConvertInherit&>(*Settings);
  auto& damage = *DamageStatus;
  // May be null, which the condition below treats like a unit without a shield.
  auto* target = StateEffectUtil::GetSingleTargetUnit(s.TargetType, {&OwnerUnit(), &fire, &self});
  int64_t value = 0;
  if (s.InputType == ConvertInheritInputType::SHIELD_HP && target && target->StateEffect.Shield.HasShield()) {
    auto& shield = target->StateEffect.Shield;
    // With a filter, the key joins the owner's battle id and the state effect, so shields of the
    // same effect from other units are left out. Without one, the stored total is used.
    value = int(s.FilterStateEffectID)
                ? shield.GetShieldHp({OwnerUnit().Status.BattleUnitId, s.FilterStateEffectID})
                : shield.LastTotalShieldHp;
  }
  // Rounded up: 0.25 of a shield of 1001 is 250.25 and becomes 251.
  value = CeilLong(s.Value * double(value));
  // No target, no shield, another input type or a factor of zero all end here, before the damage
  // status is touched.
  if (value == 0) return false;
  // The chosen result is overwritten, not added to. An output type outside these four writes
  // nothing, but the result is still applied below.
  switch (s.OutputType) {
    case ConvertInheritOutputType::INHERIT_DAMAGE:
      damage.ResultDmg = value;
      break;
    case ConvertInheritOutputType::INHERIT_HEAL:
      damage.ResultHeal = value;
      break;
    case ConvertInheritOutputType::INHERIT_LOST_HP:
      damage.ResultLostHp = value;
      break;
    case ConvertInheritOutputType::INHERIT_CONSUME_HP:
      damage.ResultConsumeHp = value;
      break;
    default:
      break;
  }
  damage.ApplyDamageResult(damage, &fire, &self);
  return true;
}

// A pair that moves attack or defense from one unit to another: the parent sits on the unit that is robbed
// and brings the child, linked, to the unit that gains.

class BasicEffectTransferStatusParentMain final : public BaseBasicEffect {
  // Succeeds without changing a stat; its presence on the robbed unit is what the child links to.
  bool OnStart(BattleUnit&, BattleUnit&) override { return true; }
};
class BasicEffectTransferStatusParent
    : public BasicEffectSettings<BasicEffectTransferStatusParent, BasicEffectTransferStatusParentMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110013, "被ステータス吸収", Category::SYSTEM, Style::DURATION};
};

// Stores the amount at the start, so the end returns the same number even if the stats it came
// from have changed since.
class BasicEffectTransferStatusChildMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit&) override {
    // The amount is never negative when moved, so the sign alone tells robbing from returning.
    if (_val > 0) Move(-_val);
  }
  void Move(int64_t value);
  // Zero means that nothing was taken and nothing has to be returned.
  int64_t _val = 0;
  BattleUnit *_parentSelfUnit = nullptr, *_parentFireUnit = nullptr;
};
class BasicEffectTransferStatusChild
    : public BasicEffectSettings<BasicEffectTransferStatusChild, BasicEffectTransferStatusChildMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110012, "ステータス吸収", Category::SYSTEM, Style::DURATION};
  TransferStatusType Type = TransferStatusType::ATK;
  double Value = 0;
  StateEffectConst::LimitTransferStatusType LimitTransferStatusType{};
  double LimitValue = 0;
  FIELDS_OF(BaseBasicSettings, Type, Value, LimitTransferStatusType, LimitValue)
  std::string Detail() const override {
    std::string limit = GetLimitTransferStatusText(LimitTransferStatusType, LimitValue);
    return Format("{0}({1}の{2:0.###%}{3})", Name(), GetTransferStatusText(Type), Value,
                  limit.empty() ? limit : "/" + limit);
  }
  // Turns the comparison into an index: defense uses 1, attack 0.
  int DefaultUISettingsIndex() const override { return Type == TransferStatusType::DEF; }
};
void BasicEffectTransferStatusChildMain::Move(int64_t value) {
  bool isAtk = static_cast<const BasicEffectTransferStatusChild&>(*Settings).Type == TransferStatusType::ATK;
  // The same value leaves one unit and reaches the other, in both the physical and the magical
  // form of the stat.
  auto &from = _parentSelfUnit->Status, &to = _parentFireUnit->Status;
  (isAtk ? from.AtkPhs : from.DefPhs).DebuffDelta(value, BuffAttachType::UNIT);
  (isAtk ? from.AtkMag : from.DefMag).DebuffDelta(value, BuffAttachType::UNIT);
  (isAtk ? to.AtkPhs : to.DefPhs).BuffDelta(value, BuffAttachType::UNIT);
  (isAtk ? to.AtkMag : to.DefMag).BuffDelta(value, BuffAttachType::UNIT);
}
bool BasicEffectTransferStatusChildMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectTransferStatusChild&>(*Settings);
  auto& info = Parent->InvokeInfo;
  // Demands the parent kind as the route and a link to it; the link is what ties the two halves of
  // the pair together.
  if (!info.Route || info.Route->Settings->BefID() != BasicEffectTransferStatusParent::kInfo.ID ||
      !info.IsLinkedParent)
    return false;
  // Taken before the check on the holder, which needs the firing unit of the parent.
  _parentSelfUnit = &info.Parent->SelfUnit;
  _parentFireUnit = &info.Parent->FireUnit;
  if (&self != _parentFireUnit) return false;
  // Must come before the amount is worked out, since the code below treats every type but ATK as
  // defense.
  if (s.Type != TransferStatusType::ATK && s.Type != TransferStatusType::DEF) return true;
  // Only ATK_RATIO sets a cap, and it looks at the gaining unit's attack for either type.
  int64_t limit = s.LimitTransferStatusType == LimitTransferStatusType::ATK_RATIO
                      ? Truncate<int64_t>(std::floor(s.LimitValue * double(_parentFireUnit->Status.AtkOrg())))
                      : 0;
  auto& robbed = _parentSelfUnit->Status;
  // With Value 0.5 and 701 defense on the robbed unit, 350.5 becomes 350. A LimitValue of 0.25 on
  // a gainer with 1000 attack caps that at 250.
  _val = Truncate<int64_t>(
      std::floor(s.Value * double(s.Type == TransferStatusType::ATK ? robbed.AtkOrg() : robbed.DefOrg())));
  // A cap of zero is no cap, which is also the case when no limit type is chosen.
  if (limit > 0) _val = std::min(_val, limit);
  if (_val > 0) Move(_val);
  return true;
}

// --- Markers

// Holds a fever state effect on the unit for as long as the battle's fever lasts.
class FeverMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    // Needs a stage that uses fever, a living unit, and no fever on it yet. The last test keeps
    // one holder per flag, so OnEnd can clear it without asking for others.
    if (!Battle().StageStatus.UseFever || !self.Status.IsAlive() || self.StateEffect.IsFever) return false;
    return self.StateEffect.IsFever = true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override { self.StateEffect.IsFever = false; }
  void OnInterval(BattleUnit&, BattleUnit&) override {
    // Ends the whole state effect through its parent once the stage's fever is over, not just this
    // part of it.
    if (!Battle().StageStatus.IsFever) Parent->Kill();
  }
};
// Uses the same main as the negative kind and so the same flag: while one is held, the other
// cannot start.
class BasicEffectFeverPositive : public BasicEffectSettings<BasicEffectFeverPositive, FeverMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110002, "フィーバーバフ", Category::SYSTEM, Style::DURATION, -1};
};
class BasicEffectFeverNegative : public BasicEffectSettings<BasicEffectFeverNegative, FeverMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110003, "フィーバーデバフ", Category::SYSTEM, Style::DURATION, -1};
};

// Raises the boss's base attack for good and counts the berserk; ending the effect gives nothing
// back.
class BasicEffectBossBerserkMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit&) override { Parent->Kill(); }  // the raised attack stays
};
class BasicEffectBossBerserk
    : public BasicEffectSettings<BasicEffectBossBerserk, BasicEffectBossBerserkMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110020, "ボスバーサク", Category::SYSTEM, Style::DURATION};
  // A factor, not an increase: 1.1 means ten percent more.
  double Value = 1.1;
  FIELDS_OF(BaseBasicSettings, Value)
  std::string Detail() const override { return Format("{0}({1:0.###%})", Name(), Value); }
};
bool BasicEffectBossBerserkMain::OnStart(BattleUnit&, BattleUnit& self) {
  double value = static_cast<const BasicEffectBossBerserk&>(*Settings).Value;
  // Overwrites the base value itself, so repeated starts build on each other: with a factor of
  // 1.5, 1000 becomes 1500 and then 2250.
  for (auto* stat : {&self.Status.AtkPhs, &self.Status.AtkMag})
    stat->Org = CeilLong(value * double(stat->Org));
  ++self.StateEffect.BerserkCount;  // the stage compares it with the boss's limit
  return true;
}

// Succeeds without looking at either unit, so a kind that uses it is pure data.
class EmptyMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit&) override { return true; }
};
// The number appears in the text and nowhere in the effect's work.
class BasicEffectEmpty : public BasicEffectSettings<BasicEffectEmpty, EmptyMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110011, "空効果", Category::SYSTEM, Style::ONE_SHOT};
  double Value = 0;  // only shown
  FIELDS_OF(BaseBasicSettings, Value)
  std::string Detail() const override { return Format("{0}({1})", Name(), Value); }
};
// Differs from the kind above by its duration, so it can remain on the unit.
class BasicEffectStackEmpty : public BasicEffectSettings<BasicEffectStackEmpty, EmptyMain> {
 public:
  static constexpr BasicEffectInfo kInfo{110000, "空スタック", Category::SYSTEM, Style::DURATION};
};

BASIC_EFFECT(BasicEffectChangeStackStatus)
BASIC_EFFECT(BasicEffectConvertInherit)
BASIC_EFFECT(BasicEffectTransferStatusParent)
BASIC_EFFECT(BasicEffectTransferStatusChild)
BASIC_EFFECT(BasicEffectFeverPositive)
BASIC_EFFECT(BasicEffectFeverNegative)
BASIC_EFFECT(BasicEffectBossBerserk)
BASIC_EFFECT(BasicEffectEmpty)
BASIC_EFFECT(BasicEffectStackEmpty)

}  // namespace

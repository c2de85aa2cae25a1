/*
 * Runs one effect through its life: Invoke fills in the state and calls OnStart, OnFixedUpdate
 * counts the time down and fires intervals, and Kill ends the effect and starts its end children.
 * Invoke has to come first, because the unit accessors read Parent and the other steps read
 * Settings. IsActive and TimeLeft steer the rest; Invoke leaves a one-shot inactive, so updates,
 * Kill and duration changes pass it by. Child effects go through ApplyChildren, which picks them
 * and hands each target to a callback that queues or fires it.
 */
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"

#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/Simulation/BattleView.h"
#include "Screens/Battle/StateEffect/StateEffect.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace StateEffectConst;
using UnitConst::TeamType;

namespace {
constexpr int AWAY = 60009;  // the kind that takes a unit off the field: it ends chanting as controls do
// Callers must check for null, since the admin unit yields no record.
BattleUnitRecord* RecordOf(BattleUnit& unit) {
  return unit.Status.Team == TeamType::ADMIN ? nullptr : &unit.Status.Record;
}
}  // namespace

BattleUnit& BaseBasicEffect::OwnerUnit() const { return Parent->OwnerUnit; }
BattleUnit& BaseBasicEffect::FireUnit() const { return Parent->FireUnit; }
BattleUnit& BaseBasicEffect::SelfUnit() const { return Parent->SelfUnit; }
BattleSimulation& BaseBasicEffect::Battle() const { return Parent->SelfUnit.Battle; }

BattleUnitRecord* BaseBasicEffect::GetFireUnitOfRecord(BattleUnit& fireUnit) { return RecordOf(fireUnit); }
BattleUnitRecord* BaseBasicEffect::GetFireUnitOfRecord(const StateEffect& parent) {
  auto* record = RecordOf(parent.FireUnit);
  return record ? record : RecordOf(parent.OwnerUnit);
}
BattleUnitRecord* BaseBasicEffect::GetSelfUnitOfRecord(BattleUnit& selfUnit) { return RecordOf(selfUnit); }
BattleUnitRecord* BaseBasicEffect::GetSelfUnitOfRecord(const StateEffect& parent) {
  return RecordOf(parent.SelfUnit);
}
BattleUnitRecord* BaseBasicEffect::FireUnitOfRecord() const {
  return Settings->AsStageTrap ? nullptr : GetFireUnitOfRecord(*Parent);
}

bool BaseBasicEffect::IsShowingIcon() const {
  return IsActive && IsDisplayIcon && Settings->IconGroup() != BaseBasicSettings::BuffIconGroup::NONE;
}

BattleDamageStatus& BaseBasicEffect::SubStatus() const {
  return *DamageStatus->CreateSubInstance(Battle().Arena, &FireUnit(), &SelfUnit());
}
GlobalSefID BaseBasicEffect::SiblingID(StateEffectID id) const {
  return {Parent->GlobalSefID.BattleUnitID, id};
}

void BaseBasicEffect::InvokeCommon(BattleUnit& on, BattleUnit& ownerUnit, BattleUnit& fireUnit,
                                   StateEffectID id, BattleDamageStatus& damage) const {
  on.StateEffect.Invoke(*Battle().Arena.New<InvokeInfo>(*this, false, false), ownerUnit, fireUnit, id, 1,
                        &damage);
}

bool BaseBasicEffect::Invoke(int invokeIndex, StateEffect& parent, const BaseBasicSettings& settings,
                             float timeLeft, const PrepareOptions* options, BattleDamageStatus& damage) {
  InvokeIndex = invokeIndex;
  Parent = &parent;
  Settings = &settings;
  // Copied, so the caller's options need not outlive this call; null keeps the defaults.
  if (options) Options = *options;
  auto &fire = FireUnit(), &self = SelfUnit();
  auto& battle = Battle();
  DamageStatus = Options.DamageStatus ? Options.DamageStatus : damage.CreateSubInstance(battle.Arena);
  const int befId = settings.BefID();
  const auto cate = settings.Cate();
  const bool isLasting = settings.Style() == Style::DURATION;
  // A one-shot keeps TimeLeft at 0, so the TimeLeft tests further down keep it from charging the
  // fever and refuse it on the admin unit.
  if (isLasting) {
    TimeLeft = timeLeft;
    Interval = settings.Interval();
    IsActive = true;
    ActiveAttr = settings.Attr;
    // A pointer is kept rather than the current scale, so a change of scale during the effect
    // counts from the next step.
    TimeScale = cate == Category::DEBUFF ? &self.Status.DebuffTimeScale
                : cate == Category::CC   ? &self.Status.CCTimeScale
                                         : nullptr;
  }
  // Undoes the activation above, so that OnFixedUpdate and Kill ignore an effect that did not take
  // hold.
  auto refuse = [&] {
    TimeLeft = 0;
    IsActive = false;
    return false;
  };
  // Only lasting effects of the listed kinds on an enemy come here, and they never reach OnStart.
  // The records count them as CC whatever their own category is.
  if (self.Status.Team == TeamType::ENEMY && TimeLeft > 0 && battle.StageStatus.UseFever &&
      !settings.AsStageTrap && Contains(FERVER_TARGET_BEFID_LIST, befId)) {  // charges the fever instead
    battle.ChageFever(parent.Status.FeverValue(battle.Config));
    if (IsRecord) {
      if (auto* record = GetFireUnitOfRecord(parent)) record->FireData.SetFireCcBuffDebuff(Category::CC);
      if (auto* record = SelfUnitOfRecord()) record->TargetData.SetFireCcBuffDebuff(Category::CC);
    }
    return refuse();
  }
  // The admin unit takes only lasting effects of the listed kinds; for it, everything else ends
  // before OnStart.
  if (self.Status.Team == TeamType::ADMIN && !(TimeLeft > 0 && Contains(FIRE_ADMIN_BEFID_LIST, befId)))
    return refuse();
  // Called once all fields are set, since kinds read their settings, units and damage status in
  // it. What follows happens only for an effect that took hold.
  if (!OnStart(fire, self)) return refuse();
  if (auto& trace = battle.StateEffectGlobal->Trace) trace->OnStart(*this);
  // Placed after OnStart, so a refused effect does not interrupt chanting. AWAY is matched by its
  // id and so counts under any category.
  if (cate == Category::CC || befId == AWAY) self.AbortChanting();
  UpStackTemplate();
  // A one-shot is shown only if its own settings name an icon, while a lasting effect needs none.
  // The sound is raised even when the icon group is NONE.
  if (IsDisplayIcon && (isLasting || !settings.UISettings.Icon.empty()))
    battle.Show([&](BattleView& view) {
      if (settings.IconGroup() != BaseBasicSettings::BuffIconGroup::NONE)
        view.OnEffectIcon(self, *this, true);
      view.OnEffectSound(self, *this);
    });
  if (IsRecord) {
    if (auto* record = FireUnitOfRecord()) record->FireData.SetFireCcBuffDebuff(cate);
    if (auto* record = SelfUnitOfRecord()) record->TargetData.SetFireCcBuffDebuff(cate);
  }
  return true;
}

void BaseBasicEffect::UpStackTemplate() {
  if (!IsDisplayEffect || !Battle().Shown()) return;
  auto& hit = Settings->HitEffectSettings;
  auto cate = Settings->Cate();
  // Enabled hit settings win over the category, even with type NONE: then there is no flash, but a
  // sound label still plays.
  auto type = hit.Enabled                                          ? hit.HitEffectType
              : cate == Category::BUFF || cate == Category::SHIELD ? HitEffectObjectType::BUFF
              : cate == Category::DEBUFF                           ? HitEffectObjectType::DEBUFF
              : cate == Category::CC                               ? HitEffectObjectType::CC
                                                                   : HitEffectObjectType::NONE;
  Battle().Show([&](BattleView& view) {
    if (type != HitEffectObjectType::NONE) view.OnEffectFlash(SelfUnit(), type);
    if (hit.Enabled && hit.HitSoundLabel) view.PlaySE(hit.HitSoundLabel);
  });
}

void BaseBasicEffect::OnFixedUpdate(double deltaTime) {
  if (!IsActive) return;
  // Expiry is noticed one step late: with 0.1 left and a step of 0.1 at normal speed, this call
  // still runs its interval and brings the time to 0, and the next call ends the effect.
  if (TimeLeft <= 0) return Kill(true);
  // Only the duration is scaled; intervals run on plain time. At scale 2, an effect of 4 seconds
  // with an interval of 1 ends after 2 seconds and fires twice, not four times.
  double scaled = TimeScale ? deltaTime * TimeScale->Value() : deltaTime;
  if (Interval > 0) {
    IntervalProg += deltaTime;
    if (IntervalProg >= Interval) {
      // The remainder is carried over: a progress of 1.05 with an interval of 1 leaves 0.05. There
      // is at most one firing per call, so a long step catches up in later calls.
      IntervalProg -= Interval;
      OnInterval(FireUnit(), SelfUnit());
      if (auto& trace = Battle().StateEffectGlobal->Trace) trace->OnInterval(*this);
    }
  } else if (Interval == INTERVAL_ALWAYS) {
    OnInterval(FireUnit(), SelfUnit());
  }
  // The endless marker must not be counted down, because other methods recognise it by equality.
  // The floor of 0 also holds if OnInterval has already killed the effect.
  if (TimeLeft != DURATION_ETERNAL) TimeLeft = std::max(0.0, TimeLeft - scaled);
}

// The check on IsActive makes a second call do nothing. The flag is cleared before OnEnd and the
// end children run, so a call that comes back here from them returns at once.
void BaseBasicEffect::Kill(bool isNaturalEnd, bool isSkipEnd) {
  if (!IsActive) return;
  TimeLeft = 0;
  // Has to be read before IsActive is cleared, because IsShowingIcon depends on it; afterwards the
  // icon would never be removed.
  bool isShown = IsShowingIcon();
  IsActive = false;
  Parent->Wake();
  if (auto& trace = Battle().StateEffectGlobal->Trace) trace->OnEnd(*this);
  // Skipping the end leaves out OnEnd, the icon's removal and the end children; the parent is
  // still woken and the trace still told.
  if (isSkipEnd) return;
  OnEnd(FireUnit(), SelfUnit());
  if (isShown) Battle().Show([&](BattleView& view) { view.OnEffectIcon(SelfUnit(), *this, false); });
  if (!IsInvokeChildrenOnEnd) return;
  ApplyChildren(isNaturalEnd ? Settings->OnNaturalEndChildren : Settings->OnForceEndChildren,
                [&](const ChildInvoke& child) {
                  child.Target->StateEffect.Invoke(*Battle().Arena.New<InvokeInfo>(*this, false, false),
                                                   OwnerUnit(), FireUnit(), child.Child->StateEffectID,
                                                   child.RepeatCount, child.DamageStatus);
                });
}

// Works on the remaining time only. Reaching 0 does not end the effect here: the next
// OnFixedUpdate does, and counts it as a natural end. With 3 seconds left, DIFF of -5 gives 0.
void BaseBasicEffect::ChangeDuration(DeltaTimeValueType type, double value) {
  if (!IsActive || TimeLeft == DURATION_ETERNAL) return;
  switch (type) {
    case DeltaTimeValueType::DIFF:
      TimeLeft = std::max(0.0, TimeLeft + value);
      break;
    case DeltaTimeValueType::RATIO:
      TimeLeft *= value;
      break;
    case DeltaTimeValueType::VALUE:
      TimeLeft = std::max(0.0, value);
      break;
    case DeltaTimeValueType::UNIT_STACK_RATIO:
      // The stack is the owner's, not the carrier's: a value of 0.5 with 4 stacks adds 2 seconds.
      TimeLeft += value * OwnerUnit().Status.UnitStack.Get(UnitStackStatus::StackType::UNIT_STACK);
      TimeLeft = std::max(0.0, TimeLeft);
      break;
    default:
      break;
  }
}

// Replaces the time left instead of adding to it, so a smaller value shortens the effect.
void BaseBasicEffect::Extend(float timeLeft) {
  if (IsActive && TimeLeft != DURATION_ETERNAL) TimeLeft = timeLeft;
}

// The plain children in order, then one of the lottery ones; a single one is taken without a draw.
template <class F>
void BaseBasicEffect::ApplyChildren(const BaseBasicSettings::Children& children, F&& onSetChild) {
  // Returns whether ApplyChild gave a result, which is what ends the walk under IsChooseOneChild.
  // All targets of one child share the same damage status.
  auto apply = [&](const ChildStateEffectSettings& child) {
    // Only conditions on the damage read the status before the child fires.
    auto* damage = child.ConditionOptions.DamageOptions.Enabled ? &SubStatus() : nullptr;
    auto info = child.ApplyChild(this, {&OwnerUnit(), &FireUnit(), &SelfUnit()}, damage);
    if (!info) return false;
    if (!damage) damage = &SubStatus();
    for (auto* unit : info->PresetTargetList)
      onSetChild(ChildInvoke{this, unit, &child, info->RepeatCount, damage});
    return true;
  };
  for (auto* child : children.Plain)
    if (apply(*child) && Settings->IsChooseOneChild) break;
  int n = int(children.Lottery.size());
  // Runs even after IsChooseOneChild has stopped the plain walk. If the drawn child does not
  // apply, no other is drawn in its place.
  if (n) apply(*children.Lottery[n == 1 ? 0 : Battle().Random.Range(0, n)]);
}

void BaseBasicEffect::ReserveChildren(std::vector<ChildInvoke>& queue) {
  ApplyChildren(Settings->OnStartChildren, [&](const ChildInvoke& child) { queue.push_back(child); });
}

BaseBasicEffect::CallNumbers BaseBasicEffect::InvokeChildrenForInterval() {
  ++InvokeIntervalCount;
  CallNumbers numbers;
  ApplyChildren(Settings->OnStartChildren, [&](const ChildInvoke& child) {
    GlobalSefID id(OwnerUnit().Status.BattleUnitId, child.Child->StateEffectID);
    int number =
        child.Target->StateEffect.Invoke(*Battle().Arena.New<InvokeInfo>(*this, false, false), OwnerUnit(),
                                         FireUnit(), id, child.RepeatCount, child.DamageStatus);
    // Groups call numbers by state effect: a child that reaches two targets gives one entry with
    // two numbers. Inserting can move the vector's storage, so the iterator is taken from insert.
    auto known = std::ranges::find_if(numbers, [&](auto& e) { return e.first == id; });
    if (known == numbers.end()) known = numbers.insert(numbers.end(), {id, {}});
    known->second.push_back(number);
  });
  return numbers;
}

// Plain names read the firing unit, TARGET names the carrier, and INHERIT names the damage status
// passed in. A type without a case returns the value itself as a flat amount.
double BaseBasicEffect::GetDetailDamageValue(DamageValueType type, double value, BattleUnit& fireUnit,
                                             BattleUnit& selfUnit, const BattleDamageStatus& damage) {
  auto &fire = fireUnit.Status, &self = selfUnit.Status;
  auto maxHp = [](const BattleUnitStatus& s) { return double(s.MaxHp.Value()); };
  auto deficit = [](const BattleUnitStatus& s) { return double(s.MaxHp.Value() - s.Hp()); };
  using enum DamageValueType;
  switch (type) {
    case TOTAL_RATIO:
      // Uses the attack value that matches the firing unit's attack type: 200 with a value of 1.5
      // gives 300. Other attack types fall through to the flat value.
      if (fire.AttackType == UnitConst::AttackType::PHYSICS) return double(fire.AtkPhs.Org) * value;
      if (fire.AttackType == UnitConst::AttackType::MAGIC) return double(fire.AtkMag.Org) * value;
      return value;
    case HP_RATIO:
      return double(fire.Hp()) * value;
    case TARGET_HP_RATIO:
      return double(self.Hp()) * value;
    case MAX_HP_RATIO:
      return maxHp(fire) * value;
    case TARGET_MAX_HP_RATIO:
      return maxHp(self) * value;
    case ORG_MAX_HP_RATIO:
      return double(fire.MaxHp.Org()) * value;
    case TARGET_ORG_MAX_HP_RATIO:
      return double(self.MaxHp.Org()) * value;
    case DEFICIT_HP_RATIO:
      // Scales the missing HP: with 400 of 1000 left and a value of 0.5 the result is 300.
      return deficit(fire) * value;
    case TARGET_DEFICIT_HP_RATIO:
      return deficit(self) * value;
    case INHERIT_DAMAGE_RATIO:
      return double(damage.UnderDmg) * value;
    case INHERIT_HEAL_RATIO:
      return double(damage.UnderHeal) * value;
    case INHERIT_LOST_HP_RATIO:
      return double(damage.UnderLostHp) * value;
    case INHERIT_CONSUME_HP_RATIO:
      return double(damage.UnderConsumeHp) * value;
    case ATTACK_TARGET_TOTAL_RATIO: {
      // This is the unit that the firing unit is aiming at, which need not be the carrier. Without
      // one, the value is used flat.
      auto* target = fireUnit.Target();
      return target ? double(target->Status.AtkOrg()) * value : value;
    }
    case PREV_SELF_UNIT_MAX_HP_RATIO:
      return damage.LastSelfUnit ? maxHp(damage.LastSelfUnit->Status) * value : value;
    default:
      return value;
  }
}

// The mark is tested on this effect's status but set on the derived one, before OnEvent. An effect
// started by the event with that status therefore stops at the first line, which keeps a chain
// from raising the event again.
void BaseBasicEffect::RaiseOnce(BattleUnit& on, TriggerEvent event, BattleUnit& reference,
                                bool BattleDamageStatus::* mark) const {
  if (DamageStatus->*mark || !on.StateEffect.HasTriggers(event)) return;
  auto& sub = SubStatus();
  sub.*mark = true;
  // Lives on the stack, so it is valid only until OnEvent returns.
  InvokeInfo info(*this, false, false);
  on.StateEffect.OnEvent(event, &info, &reference, sub);
}

// Fires its children when events on its holder add up to a threshold: counters, revenge, charges.
#include "Screens/Battle/Simulation/BattleLog.h"
#include "Screens/Battle/StateEffect/BasicEffect/Dot/DotSettings.h"

using namespace StateEffectConst;
using Type = DotEventType;

namespace {

// For one event: a blow of a million times the holder's HP would keep the game busy for minutes.
constexpr int MOST_FIRINGS = 10'000;

// Sits on one list of the holder's DotEventHook, chosen by Type, and turns the events that arrive
// there into firings. A handler uses FireOnce for a single firing, FireByTotal for a sum that runs
// across events, or FireOnetime for one event measured alone; the last two end in FireRepeated.
// Firings are taken from _stock, and the effect kills itself when that runs out.
// TOTAL_DAMAGE_CHARGE differs: it collects during its life and fires in OnEnd.
class BasicEffectDotEventMain final : public BaseBasicEffect, public DotEventListener {
 public:
  void OnDamage(const StateEffect& parent, BattleUnit& fire, BattleUnit& self,
                BattleDamageStatus& damage) override;
  void OnAttackDamageZero(const StateEffect& parent, BattleUnit&, BattleUnit&, BattleDamageStatus&) override;
  void OnConsumeHp(const StateEffect& parent, BattleUnit& fire, BattleUnit& self,
                   BattleDamageStatus& damage) override;
  void OnHeal(const StateEffect& parent, BattleUnit&, BattleUnit&, BattleDamageStatus& damage) override;
  void OnDeadOther(BattleUnit&, BattleUnit& dead, BattleDamageStatus&) override;
  void OnReviveOther(BattleUnit&, BattleUnit& revived, BattleDamageStatus&) override;
  void OnChangeHp(int64_t hp, int64_t maxHp) override;
  void OnChangeSp(int sp) override;
  void OnChangeTargetPriority(double targetPriority) override;
  void OnChangeStackStatus(BattleUnit&, BattleUnit&, int prevValue, int afterValue,
                           UnitStackStatus::StackType stackType) override;

 private:
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
  std::vector<DotEventListener*>* List(BattleUnit& self) const;
  // Declares the settings class in passing. It is defined further down because it needs this class
  // as a template argument.
  const class BasicEffectDotEvent& S() const;
  // Caused by the state effect that the settings name, if any.
  bool IsCounted(const StateEffect& parent) const;
  // Read anew at each use, so thresholds follow a maximum HP that changes while the effect runs.
  double MaxHp() const { return double(SelfUnit().Status.MaxHp.Value()); }

  void FireOnce();
  int MostAtOnce() const;
  void FireRepeated(int count);
  void FireByTotal(double amount, double threshold);
  void FireOnetime(int64_t amount, BattleUnit& fire, BattleUnit& self, const BattleDamageStatus& damage);
  void Take(const BattleDamageStatus& damage, BattleUnit& fire, BattleUnit& self);

  // _totalValue is the sum towards the next firing. _prevValue is the last value seen by the
  // handlers that work on differences or crossings.
  double _totalValue = 0, _prevValue = 0;
  // Counted down only if MaxCount is set; otherwise it keeps this start value, and the checks for
  // an empty stock do not end the effect.
  int _stock = INT32_MAX;  // firings that are left
  // Resolved once in OnStart and compared in IsCounted.
  GlobalSefID _targetGlobalSefID;
  bool _isLocked = false;
};

class BasicEffectDotEvent : public DotSettings<BasicEffectDotEvent, BasicEffectDotEventMain> {
 public:
  static constexpr BasicEffectInfo INFO{90004, "イベント発動効果", Category::DOT, Style::DURATION};
  DotEventType Type{};
  // The unit depends on Type: a share of maximum HP (0.1 is a tenth), an amount of SP or target
  // priority, or a number of stacks, deaths or revivals.
  double ConditionValue = 0;
  int MaxCount = 0, MaxOnetimeCount = 0;  // firings in all, and for one event; 0: unlimited
  bool IsClearTotalValue = false;         // drops what is left over after a firing
  bool IsReplaceDamageStatus = false;     // children inherit the numbers of the event
  StateEffectID TargetStateEffectID{};
  FIELDS_OF(BaseDotSettings, Type, ConditionValue, MaxCount, MaxOnetimeCount, IsClearTotalValue,
            IsReplaceDamageStatus, TargetStateEffectID)
  std::string Detail() const override {
    return Name() + "[" + GetDotEventText(Type, ConditionValue, MaxCount) + "]";
  }
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    StateEffectMaster::GroupShift(TargetStateEffectID, group);
  }
};
BASIC_EFFECT(BasicEffectDotEvent)

const BasicEffectDotEvent& BasicEffectDotEventMain::S() const { return SettingsAs<BasicEffectDotEvent>(); }

// Each list leads to its own handler, so a type must be returned with the list whose handler deals
// with it. OnEnd calls this again to find the list it has to leave.
std::vector<DotEventListener*>* BasicEffectDotEventMain::List(BattleUnit& self) const {
  auto& hook = self.StateEffect.DotEventHook;
  switch (S().Type) {
    case Type::TOTAL_DAMAGE_BY_MAX_HP_RATIO:
    case Type::ONETIME_DAMAGE_BY_MAX_HP_RATIO:
    case Type::TOTAL_LOST_HP_BY_MAX_HP_RATIO:
    case Type::TOTAL_DAMAGE_CHARGE:
      return &hook.OnDamageList;
    case Type::TOTAL_KEEP_SP:
    case Type::INCREASE_SP:
      return &hook.OnChangeSpList;
    case Type::TARGET_DEAD:
    case Type::TOTAL_ENEMY_DEAD:
    case Type::TOTAL_ALLY_DEAD:
      return &hook.OnDeadOtherList;
    case Type::TOTAL_HEAL_BY_MAX_HP_RATIO:
      return &hook.OnHealList;
    case Type::TOTAL_DIFF_TARGET_PRIORITY:
      return &hook.OnChangeTargetPriorityList;
    case Type::TOTAL_CONSUME_HP_BY_MAX_HP_RATIO:
    case Type::ONETIME_CONSUME_HP_BY_MAX_HP_RATIO:
      return &hook.OnConsumeHpList;
    case Type::TOTAL_STACK_STATUS_UNIT_STACK:
      return &hook.OnChangeStackStatusList;
    case Type::TOTAL_DOWN_HP_BY_MAX_HP_RATIO:
      return &hook.OnChangeHpList;
    case Type::ATTACK_DAMAGE_ZERO:
      return &hook.OnAttackDamageZeroList;
    case Type::TOTAL_ENEMY_REVIVE:
    case Type::TOTAL_ALLY_REVIVE:
      return &hook.OnReviveOtherList;
    default:
      // An unknown type is not hooked, so no event reaches it.
      return nullptr;
  }
}

bool BasicEffectDotEventMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = S();
  using enum DotEventType;
  if (int(s.TargetStateEffectID)) {
    bool isLimitable =
        s.Type == TOTAL_DAMAGE_BY_MAX_HP_RATIO || s.Type == TOTAL_HEAL_BY_MAX_HP_RATIO ||
        s.Type == ONETIME_DAMAGE_BY_MAX_HP_RATIO || s.Type == TOTAL_CONSUME_HP_BY_MAX_HP_RATIO ||
        s.Type == TOTAL_LOST_HP_BY_MAX_HP_RATIO || s.Type == ONETIME_CONSUME_HP_BY_MAX_HP_RATIO;
    // A limit to one state effect is accepted for damage, HP consumption and healing. For other
    // types an error is logged, but the start goes on.
    if (isLimitable)
      _targetGlobalSefID = SiblingID(s.TargetStateEffectID);
    else
      BattleLog::Error("状態効果の判定対象の制限は、ダメージ・HP消費・回復以外では使用できません。");
  }
  switch (s.Type) {
    case TOTAL_DAMAGE_BY_MAX_HP_RATIO:
    case TOTAL_KEEP_SP:
    case TOTAL_HEAL_BY_MAX_HP_RATIO:
    case TOTAL_ENEMY_DEAD:
    case TOTAL_ALLY_DEAD:
    case TOTAL_DIFF_TARGET_PRIORITY:
    case TOTAL_STACK_STATUS_UNIT_STACK:
    case TOTAL_LOST_HP_BY_MAX_HP_RATIO:
    case TOTAL_ENEMY_REVIVE:
    case TOTAL_ALLY_REVIVE:
      // These types count in steps of ConditionValue, and a step of 0 or less would never use up
      // the sum, so the effect does not start. The types left out check the value in their
      // handlers or have a use for it at 0 or do not read it.
      if (s.ConditionValue <= 0) return false;
      break;
    default:
      break;
  }
  // The starting values must be taken before events arrive, or the first change would be measured
  // from 0: a fall from 5 SP to 3 would then look like a rise.
  if (s.Type == INCREASE_SP) _prevValue = self.Status.Sp();
  if (s.Type == TOTAL_DIFF_TARGET_PRIORITY) _prevValue = self.Status.TargetPriority();
  if (s.Type == TOTAL_DOWN_HP_BY_MAX_HP_RATIO) _prevValue = double(self.Status.Hp());
  if (auto* list = List(self)) list->push_back(this);
  if (s.MaxCount > 0) _stock = s.MaxCount;
  // Children wait for events instead of firing at the start.
  IsInvokeChildren = false;
  return true;
}

void BasicEffectDotEventMain::OnEnd(BattleUnit&, BattleUnit& self) {
  // The one firing of a charge, which happens even if no blow was collected. OnDamage only gathers
  // the sum for it.
  if (S().Type == Type::TOTAL_DAMAGE_CHARGE) FireOnce();
  if (auto* list = List(self)) std::erase(*list, this);
}

bool BasicEffectDotEventMain::IsCounted(const StateEffect& parent) const {
  return !int(S().TargetStateEffectID) || parent.GlobalSefID == _targetGlobalSefID;
}

// --- Firing. Once the stock is used up the effect ends.

void BasicEffectDotEventMain::FireOnce() {
  // Taken off before the children run, so an event that they set off already finds the smaller
  // stock.
  if (S().MaxCount > 0) --_stock;
  InvokeChildrenForInterval();
  if (_stock < 1) Kill(false);
}

// A setting of 50 gives 50; 0 and 20,000 both give 10,000.
int BasicEffectDotEventMain::MostAtOnce() const {
  return S().MaxOnetimeCount >= 1 ? std::min(S().MaxOnetimeCount, MOST_FIRINGS) : MOST_FIRINGS;
}
void BasicEffectDotEventMain::FireRepeated(int count) {
  if (count < 1) return;
  // Cut first by the limit for one event, then by the stock. With a count of 5, MaxOnetimeCount 3
  // and a stock of 2, it goes from 5 to 3 to 2, and the effect ends after two firings.
  count = std::min(count, MostAtOnce());
  if (S().MaxCount > 0) {
    count = std::min(count, _stock);
    _stock = std::max(0, _stock - count);
  }
  for (int i = 0; i < count; ++i) InvokeChildrenForInterval();
  if (_stock < 1) Kill(false);
}

// Adds to the running sum, fires once for each full threshold and carries the rest over. With a
// threshold of 100, a sum of 30 and an amount of 250, the total of 280 fires twice and leaves 80.
void BasicEffectDotEventMain::FireByTotal(double amount, double threshold) {
  _totalValue += amount;
  // The amount is kept even when nothing fires. A threshold of 0 must stop here, because
  // subtracting it would not shrink the sum.
  if (_totalValue < threshold || threshold <= 0) return;
  int count = 0;
  // Paid for before the children run. What exceeds the limit for one event stays: with
  // MaxOnetimeCount 1, a total of 280 leaves 180, enough for the next event to fire again.
  for (const int most = MostAtOnce(); _totalValue >= threshold && count < most; ++count)
    _totalValue -= threshold;
  FireRepeated(count);
  // At the hard limit the rest is dropped, or a huge backlog would fire again at each later event.
  // This comes after the firing, so it also clears what nested events have added meanwhile.
  if (S().IsClearTotalValue || count == MOST_FIRINGS) _totalValue = 0;
}

// Must be called before firing, as the children get their numbers from DamageStatus. The running
// totals do not come through here.
void BasicEffectDotEventMain::Take(const BattleDamageStatus& damage, BattleUnit& fire, BattleUnit& self) {
  if (S().IsReplaceDamageStatus) DamageStatus->ApplyDamageResultForDotEvent(damage, &fire, &self);
}

// A child that hurts the holder again does not count for this event.
void BasicEffectDotEventMain::FireOnetime(int64_t amount, BattleUnit& fire, BattleUnit& self,
                                          const BattleDamageStatus& damage) {
  if (S().ConditionValue <= 0 || _isLocked) return;
  _isLocked = true;
  Take(damage, fire, self);
  // Nothing is carried over. With ConditionValue 0.1, a maximum HP of 1000 and an amount of 350,
  // 3.5 is cut to 3 firings; an amount below 100 gives 0, and FireRepeated returns at once.
  FireRepeated(Truncate<int>(double(amount) / (S().ConditionValue * MaxHp())));
  _isLocked = false;
}

// --- Events

void BasicEffectDotEventMain::OnDamage(const StateEffect& parent, BattleUnit& fire, BattleUnit& self,
                                       BattleDamageStatus& damage) {
  if (!IsCounted(parent)) return;
  double value = S().ConditionValue;
  switch (S().Type) {
    case Type::TOTAL_DAMAGE_BY_MAX_HP_RATIO:
      // This type adds up ResultSumDmg and the next one ResultLostHp; the threshold is the same
      // share of maximum HP.
      if (value > 0) FireByTotal(double(damage.ResultSumDmg), value * MaxHp());
      break;
    case Type::TOTAL_LOST_HP_BY_MAX_HP_RATIO:
      if (value > 0) FireByTotal(double(damage.ResultLostHp), value * MaxHp());
      break;
    case Type::ONETIME_DAMAGE_BY_MAX_HP_RATIO:
      FireOnetime(damage.ResultSumDmg, fire, self, damage);
      break;
    case Type::TOTAL_DAMAGE_CHARGE:
      // For a charge ConditionValue is the least size of a single blow. With 0.05 and a maximum HP
      // of 1000, a blow of 49 is ignored and one of 50 is collected.
      if (double(damage.ResultSumDmg) < value * MaxHp()) break;
      _totalValue = std::min(_totalValue + double(damage.ResultSumDmg), 9.223372036854776e18);
      // Written at each collected blow, because OnEnd has no event to read from. The children thus
      // see the sum so far together with the units of the last collected blow.
      if (S().IsReplaceDamageStatus) {
        DamageStatus->ResultDmg = Truncate<int64_t>(_totalValue);
        DamageStatus->ApplyDamageResultForDotEvent(*DamageStatus, &fire, &self);
      }
      break;
    default:
      break;
  }
}

void BasicEffectDotEventMain::OnAttackDamageZero(const StateEffect& parent, BattleUnit&, BattleUnit&,
                                                 BattleDamageStatus&) {
  if (IsCounted(parent)) FireOnce();
}

void BasicEffectDotEventMain::OnConsumeHp(const StateEffect& parent, BattleUnit& fire, BattleUnit& self,
                                          BattleDamageStatus& damage) {
  if (!IsCounted(parent)) return;
  // Both consumption types share this list, so Type decides whether the event is measured alone or
  // added to the sum.
  if (S().Type == Type::ONETIME_CONSUME_HP_BY_MAX_HP_RATIO)
    FireOnetime(damage.ResultConsumeHp, fire, self, damage);
  else if (S().ConditionValue > 0)
    FireByTotal(double(damage.ResultConsumeHp), S().ConditionValue * MaxHp());
}

void BasicEffectDotEventMain::OnHeal(const StateEffect& parent, BattleUnit&, BattleUnit&,
                                     BattleDamageStatus& damage) {
  if (IsCounted(parent) && S().ConditionValue > 0)
    FireByTotal(double(damage.ResultHeal), S().ConditionValue * MaxHp());
}

void BasicEffectDotEventMain::OnDeadOther(BattleUnit&, BattleUnit& dead, BattleDamageStatus&) {
  // Target and teams are judged from the effect's owner, not its holder, so on another unit
  // "enemy" still means the owner's enemy.
  auto& owner = OwnerUnit();
  if (S().Type == Type::TARGET_DEAD) {
    if (owner.Target() == &dead) FireOnce();
  } else if (dead.Status.Team ==
             (S().Type == Type::TOTAL_ENEMY_DEAD ? owner.Status.EnemyTeam() : owner.Status.Team)) {
    // A death adds 1, so a ConditionValue of 3 fires at every third one.
    FireByTotal(1, S().ConditionValue);
  }
}

void BasicEffectDotEventMain::OnReviveOther(BattleUnit&, BattleUnit& revived, BattleDamageStatus&) {
  auto& owner = OwnerUnit().Status;
  // Types other than TOTAL_ENEMY_REVIVE are taken as the owner's own team.
  if (revived.Status.Team == (S().Type == Type::TOTAL_ENEMY_REVIVE ? owner.EnemyTeam() : owner.Team))
    FireByTotal(1, S().ConditionValue);
}

void BasicEffectDotEventMain::OnChangeHp(int64_t hp, int64_t maxHp) {
  if (S().ConditionValue <= 0) return;
  // Only falls count, and gains do not lower the sum: HP going 1000, 800, 900, 700 adds 200 twice.
  // The threshold uses the maximum HP that came with the event.
  if (double down = _prevValue - double(hp); down > 0) FireByTotal(down, S().ConditionValue * double(maxHp));
  _prevValue = double(hp);
}

void BasicEffectDotEventMain::OnChangeSp(int sp) {
  if (S().Type == Type::INCREASE_SP) {
    // A rise fires once whatever its size. Falls just move the comparison value, so a later gain
    // is measured from the lower level.
    if (sp > _prevValue) {
      if (S().IsReplaceDamageStatus) {
        DamageStatus->ResultIncreaseSp = int64_t(sp - _prevValue);
        DamageStatus->ApplyDamageResultForDotEvent(*DamageStatus, &FireUnit(), &SelfUnit());
      }
      FireOnce();
    }
    _prevValue = sp;
  } else if (S().ConditionValue > 0 && sp != _prevValue) {
    // Fires on crossing the threshold upwards. With 50, a change from 40 to 60 fires and 60 to 70
    // does not; SP must first drop below 50. OnStart leaves _prevValue at 0 for this type, so SP
    // that was already high counts as a crossing at its first change.
    if (sp >= S().ConditionValue && _prevValue < S().ConditionValue) FireOnce();
    _prevValue = sp;
  }
}

void BasicEffectDotEventMain::OnChangeTargetPriority(double targetPriority) {
  if (S().ConditionValue <= 0) return;
  // Changes both ways add up: 100 to 130 to 110 gives 30 plus 20, so 50.
  FireByTotal(std::abs(targetPriority - _prevValue), S().ConditionValue);
  _prevValue = targetPriority;
}

void BasicEffectDotEventMain::OnChangeStackStatus(BattleUnit&, BattleUnit&, int prevValue, int afterValue,
                                                  UnitStackStatus::StackType stackType) {
  if (stackType == UnitStackStatus::StackType::UNIT_STACK && S().ConditionValue > 0)
    FireByTotal(afterValue - prevValue, S().ConditionValue);
}

}  // namespace

// Effects that fire their children later: on intervals, while a watched value meets a condition, or in step
// with a count.
#include "Screens/Battle/StateEffect/BasicEffect/Dot/DotSettings.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"
#include "Screens/Battle/StateEffect/StateEffectUtil.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {
// Three kinds of effect that do their work in OnInterval and not at the start. The first fires its
// children on every call. The second checks a value of the holder or the field, fires its children
// when the condition becomes true and kills exactly those again when it becomes false. The third
// compares a count with the last one and adds or removes stacks of listed state effects by the
// difference. The last two keep state between calls, so they also undo what they applied when they
// end.
constexpr double kHighest = std::numeric_limits<double>::max();

// --- On intervals

class BasicEffectDotMain final : public BaseBasicEffect {
  // The comma expression clears the flag and then returns true, so children wait for the first
  // OnInterval.
  bool OnStart(BattleUnit&, BattleUnit&) override { return IsInvokeChildren = false, true; }
  void OnInterval(BattleUnit&, BattleUnit&) override { InvokeChildrenForInterval(); }
};
class BasicEffectDot : public DotSettings<BasicEffectDot, BasicEffectDotMain> {
 public:
  static constexpr BasicEffectInfo kInfo{90001, "ドット効果", Category::DOT, Style::DURATION};
  double IntervalTime = 1;  // seconds
  FIELDS_OF(BaseDotSettings, IntervalTime)
  double Interval() const override { return IntervalTime; }
  std::string Detail() const override {
    return Format("{0}の{1}({2:0.###}秒ごと)", GetCategoryText(Cate()), Name(), IntervalTime);
  }
};

// --- While a watched value meets a condition

class BasicEffectDotScanMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit&) override;
  void OnInterval(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override { SwitchOff(self); }
  bool IsMatch(BattleUnit& self) const;
  void SwitchOff(BattleUnit& self);
  bool _isOn = false, _isLocked = false;
  CallNumbers _invokeCallNumberDic;  // what was applied when it switched on
};
class BasicEffectDotScan : public DotSettings<BasicEffectDotScan, BasicEffectDotScanMain> {
 public:
  static constexpr BasicEffectInfo kInfo{90002, "監視発動効果", Category::DOT, Style::DURATION, -1};
  DotScanTargetType Type = DotScanTargetType::HP;
  ValueConditionType Condition{};
  double Value = 0;
  StateEffectID StackStateEffectID{};
  double LimitLineMaxHpRatio = 0, LimitLineLimitAtkRatio = 0;
  FIELDS_OF(BaseDotSettings, Type, Condition, Value, StackStateEffectID, LimitLineMaxHpRatio,
            LimitLineLimitAtkRatio)
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    StateEffectMaster::GroupShift(StackStateEffectID, group);
  }
};

bool BasicEffectDotScanMain::OnStart(BattleUnit&, BattleUnit&) {
  auto& s = static_cast<const BasicEffectDotScan&>(*Settings);
  // These two types read the stacks of a state effect, so without its id there is nothing to watch
  // and the effect does not start.
  bool isWatchingStacks = s.Type == DotScanTargetType::STATE_EFFECT_STACK ||
                          s.Type == DotScanTargetType::SUBTRACTION_HP_FROM_LIMIT_LINE;
  if (isWatchingStacks && !int(s.StackStateEffectID)) return false;
  IsInvokeChildren = false;
  return true;
}

// Each case passes the current value with the lowest and highest value it can take, and
// IsMatchValueCondition does the comparing. An unlisted type does not match, so its children stay
// off.
bool BasicEffectDotScanMain::IsMatch(BattleUnit& self) const {
  auto& s = static_cast<const BasicEffectDotScan&>(*Settings);
  auto& status = self.Status;
  auto match = [&](double current, double min, double max) {
    return IsMatchValueCondition(s.Condition, s.Value, current, min, max);
  };
  // Gives the upper bound for head counts. Dead units are included, so the bound does not shrink
  // as units fall: with 3 alive and 2 dead the current value is 3 and the bound 5.
  auto known = [](const auto& list) {  // alive or dead
    int n = 0;
    for (auto* u : list) n += u->Status.IsAlive() || u->Status.IsDead();
    return n;
  };
  auto alive = [](const auto& list, auto&& is) {
    int n = 0;
    for (auto* u : list) n += u->Status.IsAlive() && is(*u);
    return n;
  };
  auto any = [](BattleUnit&) { return true; };
  auto& field = Battle().FieldBattleUnitList;
  // A lambda, so that the team is walked only for the two rank cases.
  auto teamCount = [&] { return alive(self.TruthAllyBattleUnitList(), any); };
  int stacks =
      int(s.StackStateEffectID) ? self.StateEffect.GetStackCount(SiblingID(s.StackStateEffectID)) : 0;
  using enum DotScanTargetType;
  switch (s.Type) {
    case HP:
      return match(double(status.Hp()), 0, double(status.MaxHp.Value()));
    case HP_RATIO:
      return match(status.HPRatio(), 0, 1);
    case SP:
      return match(status.Sp(), 0, status.MaxSp);
    case SP_RATIO:
      return match(status.SPRatioD(), 0, 1);
    // Has no natural upper limit, so kHighest stands in for one; the shield total below does the
    // same.
    case TARGET_PRIORITY:
      return match(status.TargetPriority(), 0, kHighest);
    case ALLY_TARGET_PRIORITY_RANK:
      return match(status.TargetPriorityRank, 1, teamCount());
    case ALLY_TARGET_PRIORITY_RANK_R:
      return match(status.TargetPriorityRankR, 1, teamCount());
    case TOTAL_SHIELD_HP_VALUE:
      return match(double(self.StateEffect.Shield.LastTotalShieldHp), 0, kHighest);
    case FRIENDLY_COUNT: {
      auto list = self.AllyBattleUnitList();
      return match(alive(list, any), 0, known(list));
    }
    case ENEMY_COUNT: {
      auto list = self.RivalBattleUnitList();
      return match(alive(list, any), 0, known(list));
    }
    case TARGETABLE_FRIENDLY_COUNT: {
      auto list = self.AllyBattleUnitList();
      // Units that are away or in stealth drop out of the current value but still count towards
      // the bound.
      auto isVisible = [](BattleUnit& u) { return !u.StateEffect.IsAway() && !u.StateEffect.IsStealth(); };
      return match(alive(list, isVisible), 0, known(list));
    }
    case ALL_ALIVE_UNIT_COUNT:
      return match(alive(field, any), 0, known(field));
    case ALL_ALIVE_UNIT_TARGET_SELF_COUNT:
      // Looks at the whole field, so units of either side that aim at the holder count.
      return match(alive(field, [&](BattleUnit& u) { return u.Target() == &self; }), 0, known(field));
    case STATE_EFFECT_STACK:
      return match(stacks, 0, self.StateEffect.GetMaxStack(SiblingID(s.StackStateEffectID)));
    case SUBTRACTION_HP_FROM_LIMIT_LINE: {
      // Measures how far HP lies below a line that grows with the stacks and is capped by the
      // owner's attack. With ratios 0.1 and 5, 3 stacks, 10000 max HP and 500 attack, the line is
      // the smaller of 3000 and 2500. At 2000 HP the value is 500, and above the line it is
      // negative.
      double maxHp = double(status.MaxHp.Value());
      double line = std::min(s.LimitLineMaxHpRatio * stacks * maxHp,
                             s.LimitLineLimitAtkRatio * double(OwnerUnit().Status.AtkOrg()));
      return match(line - double(status.Hp()), 0, maxHp);
    }
    default:
      return false;
  }
}

void BasicEffectDotScanMain::OnInterval(BattleUnit&, BattleUnit& self) {
  if (_isLocked) return;  // a child that changes the watched value leads back here
  _isLocked = true;
  bool isMatch = IsMatch(self);
  // Children fire only on the change from off to on. While the condition stays true, further calls
  // do nothing.
  if (isMatch && !_isOn) {
    _invokeCallNumberDic = InvokeChildrenForInterval();
    // Set after the children have run, so if they end this effect, its OnEnd still sees false and
    // undoes nothing. The check below then has to do it, with the call numbers stored by now.
    _isOn = true;
    if (!IsActive) SwitchOff(self);  // what it fired has ended it
  } else if (!isMatch) {
    SwitchOff(self);
  }
  // Calls that came in during the lock were dropped; what they would have seen is picked up by the
  // next OnInterval.
  _isLocked = false;
}

void BasicEffectDotScanMain::SwitchOff(BattleUnit& self) {
  if (!_isOn) return;
  // Cleared before the kills, so that a call arriving here again through them returns at once.
  // Killing by call number leaves alone stacks of the same effect that came from elsewhere.
  _isOn = false;
  for (auto& [id, numbers] : _invokeCallNumberDic) self.StateEffect.KillByCallNumber(id, numbers);
}

// --- In step with a count

class BasicEffectDotSyncMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
  void OnInterval(BattleUnit& fire, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
  int GetCurrent() const;
  void Remove(BattleUnit& self, int count);
  ShortList<int, 4> _fireIDList;
  BattleUnit* _rootUnit = nullptr;
  int _count = 0;
};
class BasicEffectDotSync : public DotSettings<BasicEffectDotSync, BasicEffectDotSyncMain> {
 public:
  static constexpr BasicEffectInfo kInfo{90003, "監視連動効果", Category::DOT, Style::DURATION, -1};
  std::vector<StateEffectID> FireStateEffectIDList;
  SimpleTargetType Root = SimpleTargetType::SELF_UNIT;  // whose sides are counted
  DotSyncTargetType Type = DotSyncTargetType::ENEMY_ALIVE_COUNT;
  int MaxCount = 0;  // 0: no cap
  bool IsNotCancel = false;
  StateEffectID StackStateEffectID{};
  FIELDS_OF(BaseDotSettings, FireStateEffectIDList, Root, Type, MaxCount, IsNotCancel, StackStateEffectID)
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    StateEffectMaster::GroupShift(StackStateEffectID, group);
    StateEffectMaster::GroupShift(FireStateEffectIDList, group);
  }
};

bool BasicEffectDotSyncMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectDotSync&>(*Settings);
  for (auto id : s.FireStateEffectIDList)
    if (int(id)) _fireIDList.push_back(int(id));
  // A list that is empty or holds only zero ids leaves nothing to apply, so the effect does not
  // start.
  if (_fireIDList.empty()) return false;
  _rootUnit = s.Root == SimpleTargetType::FIRE_UNIT   ? &fire
              : s.Root == SimpleTargetType::SELF_UNIT ? &self
                                                      : nullptr;
  IsInvokeChildren = false;
  return true;
}

int BasicEffectDotSyncMain::GetCurrent() const {
  auto& s = static_cast<const BasicEffectDotSync&>(*Settings);
  // A root that is missing or dead counts as 0, which makes OnInterval remove the stacks unless
  // IsNotCancel is set.
  if (!_rootUnit || !_rootUnit->Status.IsAlive()) return 0;
  // Type works as a two-part code: 1xx looks at allies of the root and 2xx at its rivals, while
  // the last two digits choose living units, dead units, units with stacks, or the sum of stacks.
  // So 102 counts dead allies. Other codes leave the count at 0.
  int type = int(s.Type), count = 0;
  if (s.Type == DotSyncTargetType::ROOT_TOTAL_CONSUME_SP_ONE) {
    count = Truncate<int>(std::floor(float(_rootUnit->Status.Record.TotalConsumeSp) / 1000.f));
  } else if (type / 100 == 1 || type / 100 == 2) {
    auto list = type < 200 ? _rootUnit->AllyBattleUnitList() : _rootUnit->RivalBattleUnitList();
    for (auto* u : list) {
      // Stacks are looked up just for the two measures that use them, and a dead unit adds none.
      int stacks = type % 100 >= 3 && u->Status.IsAlive() && int(s.StackStateEffectID)
                       ? u->StateEffect.GetStackCount(SiblingID(s.StackStateEffectID))
                       : 0;
      switch (type % 100) {
        case 1:
          count += u->Status.IsAlive();
          break;
        case 2:
          count += u->Status.IsDead();
          break;
        case 3:
          count += stacks > 0;
          break;
        case 4:
          count += stacks;
          break;
      }
    }
  }
  // The cap applies to the final count, whatever the type: with MaxCount 4, a count of 5 becomes
  // 4.
  return s.MaxCount ? std::min(count, s.MaxCount) : count;
}

void BasicEffectDotSyncMain::OnInterval(BattleUnit& fire, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectDotSync&>(*Settings);
  int current = GetCurrent(), rise = current - _count;
  _count = current;
  if (rise > 0) {
    for (int id : _fireIDList)
      self.StateEffect.Invoke(*Battle().Arena.New<InvokeInfo>(*this, false, false), OwnerUnit(), fire,
                              SiblingID(StateEffectID(id)), rise, nullptr);
    if (!IsActive && !s.IsNotCancel) Remove(self, rise);  // what it fired has ended it
  } else if (rise < 0 && !s.IsNotCancel) {
    Remove(self, -rise);
  }
}
void BasicEffectDotSyncMain::Remove(BattleUnit& self, int count) {
  for (int id : _fireIDList) self.StateEffect.Kill(SiblingID(StateEffectID(id)), count);
}
void BasicEffectDotSyncMain::OnEnd(BattleUnit&, BattleUnit& self) {
  // With IsNotCancel the stacks outlive this effect.
  if (_count >= 1 && !static_cast<const BasicEffectDotSync&>(*Settings).IsNotCancel) Remove(self, _count);
  _count = 0;
}

BASIC_EFFECT(BasicEffectDot)
BASIC_EFFECT(BasicEffectDotScan)
BASIC_EFFECT(BasicEffectDotSync)

}  // namespace

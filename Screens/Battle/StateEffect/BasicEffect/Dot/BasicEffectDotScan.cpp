// Keeps its children applied while a watched value meets a condition.
#include "Screens/Battle/StateEffect/BasicEffect/Dot/DotSettings.h"
#include "Screens/Battle/StateEffect/StateEffectUtil.h"

using namespace StateEffectConst;

namespace {

// Switches its children on when a condition starts to hold and off when it stops. OnInterval asks
// IsMatch, fires the children at the first match and keeps their call numbers; SwitchOff later
// kills by those numbers, also when the effect itself ends. _isOn prevents a new firing at each
// interval while the match lasts. IsMatch picks a current value by Type and hands it on with the
// ends of its range, where HIGHEST serves values that have no upper end of their own.
constexpr double HIGHEST = std::numeric_limits<double>::max();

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
  static constexpr BasicEffectInfo INFO{90002, "監視発動効果", Category::DOT, Style::DURATION, -1};
  DotScanTargetType Type = DotScanTargetType::HP;
  ValueConditionType Condition{};
  double Value = 0;
  StateEffectID StackStateEffectID{};
  // Both shape the HP line in IsMatch: the first is the share of maximum HP added per stack, the
  // second a multiple of the owner's AtkOrg that caps the line.
  double LimitLineMaxHpRatio = 0, LimitLineLimitAtkRatio = 0;
  FIELDS_OF(BaseDotSettings, Type, Condition, Value, StackStateEffectID, LimitLineMaxHpRatio,
            LimitLineLimitAtkRatio)
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    StateEffectMaster::GroupShift(StackStateEffectID, group);
  }
};

bool BasicEffectDotScanMain::OnStart(BattleUnit&, BattleUnit&) {
  auto& s = SettingsAs<BasicEffectDotScan>();
  bool isWatchingStacks = s.Type == DotScanTargetType::STATE_EFFECT_STACK ||
                          s.Type == DotScanTargetType::SUBTRACTION_HP_FROM_LIMIT_LINE;
  // Both types work with the stacks of a named state effect, so without an id there is nothing to
  // watch and the effect does not start.
  if (isWatchingStacks && !int(s.StackStateEffectID)) return false;
  IsInvokeChildren = false;
  return true;
}

// Has no side effects of its own on the switch state; OnInterval compares the answer with _isOn.
bool BasicEffectDotScanMain::IsMatch(BattleUnit& self) const {
  auto& s = SettingsAs<BasicEffectDotScan>();
  auto& status = self.Status;
  auto match = [&](double current, double min, double max) {
    return IsMatchValueCondition(s.Condition, s.Value, current, min, max);
  };
  // Used as the upper end for head counts, so a death lowers the current value but not the range.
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
  auto teamCount = [&] { return alive(self.TruthAllyBattleUnitList(), any); };
  // Worked out ahead of the switch for all types. Without an id it is 0, which is the normal case
  // for types that do not watch stacks.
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
    case TARGET_PRIORITY:
      return match(status.TargetPriority(), 0, HIGHEST);
    case ALLY_TARGET_PRIORITY_RANK:
      // Ranks start at 1, and the range ends at the number of living allies.
      return match(status.TargetPriorityRank, 1, teamCount());
    case ALLY_TARGET_PRIORITY_RANK_R:
      return match(status.TargetPriorityRankR, 1, teamCount());
    case TOTAL_SHIELD_HP_VALUE:
      return match(double(self.StateEffect.Shield.LastTotalShieldHp), 0, HIGHEST);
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
      auto isVisible = [](BattleUnit& u) { return !u.StateEffect.IsAway() && !u.StateEffect.IsStealth(); };
      // Units that are away or in stealth drop out of the count but stay in the upper end.
      return match(alive(list, isVisible), 0, known(list));
    }
    case ALL_ALIVE_UNIT_COUNT:
      return match(alive(field, any), 0, known(field));
    case ALL_ALIVE_UNIT_TARGET_SELF_COUNT:
      return match(alive(field, [&](BattleUnit& u) { return u.Target() == &self; }), 0, known(field));
    case STATE_EFFECT_STACK:
      return match(stacks, 0, self.StateEffect.GetMaxStack(SiblingID(s.StackStateEffectID)));
    case SUBTRACTION_HP_FROM_LIMIT_LINE: {
      double maxHp = double(status.MaxHp.Value());
      // With 0.1 per stack, 3 stacks and a maximum HP of 1000 the line is 300; an attack factor of
      // 2 and an AtkOrg of 120 cap it at 240.
      double line = std::min(s.LimitLineMaxHpRatio * stacks * maxHp,
                             s.LimitLineLimitAtkRatio * double(OwnerUnit().Status.AtkOrg()));
      // Positive while HP is below the line: a line of 240 and 200 HP give 40. Above the line the
      // value is negative.
      return match(line - double(status.Hp()), 0, maxHp);
    }
    default:
      // An unknown type does not match, so its children are not fired.
      return false;
  }
}

void BasicEffectDotScanMain::OnInterval(BattleUnit&, BattleUnit& self) {
  if (_isLocked) return;  // a child that changes the watched value leads back here
  _isLocked = true;
  bool isMatch = IsMatch(self);
  if (isMatch && !_isOn) {
    // _isOn is set after the firing because the call numbers must be there before SwitchOff may
    // use them.
    _invokeCallNumberDic = InvokeChildrenForInterval();
    _isOn = true;
    // If the effect ended during the firing, the SwitchOff of OnEnd came while _isOn was still
    // false and did nothing, so the children have to be removed here.
    if (!IsActive) SwitchOff(self);  // what it fired has ended it
  } else if (!isMatch) {
    SwitchOff(self);
  }
  _isLocked = false;
}

void BasicEffectDotScanMain::SwitchOff(BattleUnit& self) {
  if (!_isOn) return;
  // Cleared before the kills, so that a kill which leads back here finds nothing left to do.
  _isOn = false;
  // Goes by call number and not by id alone, so that the same state effect applied from elsewhere
  // stays on the unit.
  for (auto& [id, numbers] : _invokeCallNumberDic) self.StateEffect.KillByCallNumber(id, numbers);
}

BASIC_EFFECT(BasicEffectDotScan)

}  // namespace

/*
 * Decides whether a hit meets a list of conditions, and supplies the conditions. The list is read
 * as groups joined by "or", with "and" inside a group, and is walked once from front to back.
 * Create builds a condition from its class name and GetFields exposes its settings. Most
 * conditions first pick a unit from the three they are given and then test its HP, stacks or place
 * in a target list. One draws from the battle's random source, so the order and number of
 * questions matter.
 */
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/CustomDamageCondition/BaseCustomDamageCondition.h"
#include "Screens/Battle/StateEffect/StateEffectUtil.h"

using namespace StateEffectConst;

// IsOrCondition belongs to the base table, so every kind of condition can begin a group. Derived
// tables are built on top of this one.
Engine::Fields BaseCustomDamageCondition::GetFields() const {
  static const Engine::FieldTable table(this, "IsOrCondition", {IsOrCondition});
  return {&table, (void*)this};
}

// Needs only one flag, since groups follow each other. For A, B, or C with A false: B is skipped,
// C begins a new group and is asked, and its answer is the result.
bool BaseCustomDamageCondition::IsMatchCustomDamageCondition(const List& list, const Units& units,
                                                             const BattleDamageStatus& damage) {
  // An empty list matches, so an effect without conditions applies to every hit.
  bool result = true;
  for (auto& condition : list) {
    // Still true at the start of a new group means that the conditions before it held, so the rest
    // need not be asked.
    if (condition->IsOrCondition && result) return true;
    // A false result stays false until the next group begins, and the remaining conditions of the
    // failed group are passed over. Asking them anyway could use up random draws and alter later
    // results.
    if (condition->IsOrCondition || result) result = condition->IsMatch(units, damage);
  }
  return result;
}

std::string BaseCustomDamageCondition::Names(const List& list) {
  std::string text;
  for (auto& condition : list) text += (text.empty() ? "" : ",") + condition->Name();
  return text;
}

namespace {

// Uses the one list of members both as text and as values, so names and values cannot get out of
// step. The arguments must be the bare member names, because they become the field names.
#define CONDITION_FIELDS(...)                                                                         \
  Engine::Fields GetFields() const override {                                                         \
    static const Engine::FieldTable table(BaseCustomDamageCondition::GetFields(), this, #__VA_ARGS__, \
                                          {__VA_ARGS__});                                             \
    return {&table, (void*)this};                                                                     \
  }

// Self is the unit that takes the damage and Fire the one that deals it. Any other type gives
// null, which callers must expect.
BattleUnit* Subject(SimpleTargetType type, const ChildStateEffectSettings::Units& u) {
  return type == SimpleTargetType::SELF_UNIT   ? u.Self
         : type == SimpleTargetType::FIRE_UNIT ? u.Fire
                                               : nullptr;
}

class CustomDamageConditionAlways final : public BaseCustomDamageCondition {
  std::string Name() const override { return "常時"; }
  bool IsMatch(const Units&, const BattleDamageStatus&) const override { return true; }
};

class CustomDamageConditionCompareStatus final : public BaseCustomDamageCondition {
 public:
  SingleTargetType TargetUnitType = SingleTargetType::FIRE_UNIT, SourceUnitType = SingleTargetType::SELF_UNIT;
  ValueConditionCompareStatusType CompareStatusType = ValueConditionCompareStatusType::HP_RATIO;
  ValueConditionCompareType ConditionType = ValueConditionCompareType::EQUAL;
  double Value = 0;
  CONDITION_FIELDS(TargetUnitType, SourceUnitType, CompareStatusType, ConditionType, Value)

 private:
  std::string Name() const override { return "ステータス比較"; }
  bool IsMatch(const Units& u, const BattleDamageStatus&) const override {
    auto *target = StateEffectUtil::GetSingleTargetUnit(TargetUnitType, u),
         *source = StateEffectUtil::GetSingleTargetUnit(SourceUnitType, u);
    // Comparing a unit with itself is no match, even under EQUAL, where a difference of 0 could
    // otherwise pass.
    if (!target || !source || target == source) return false;
    // The sign matters: target minus source. A target at 70% HP and a source at 50% give 0.2, and
    // exchanging the two units gives -0.2. This is the number held against Value.
    double diff = CompareStatusType == ValueConditionCompareStatusType::HP_RATIO
                      ? target->Status.HPRatioD() - source->Status.HPRatioD()
                      : 0;
    return IsMatchValueCondtionCompare(ConditionType, Value, diff);
  }
};

class CustomDamageConditionMatchStatus final : public BaseCustomDamageCondition {
 public:
  SimpleTargetType TargetType = SimpleTargetType::SELF_UNIT;
  StateEffectConst::AddnlTargetLayer AddnlTargetLayer{};
  CONDITION_FIELDS(TargetType, AddnlTargetLayer)

 private:
  std::string Name() const override { return "ステータス一致"; }
  bool IsMatch(const Units& u, const BattleDamageStatus&) const override {
    auto* unit = Subject(TargetType, u);
    // A missing unit is no match. The test for null has to come first, as the unit is dereferenced
    // for the call.
    return unit && StateEffectUtil::IsMatchAddnlTargetLayer(*unit, AddnlTargetLayer);
  }
};

// The answer may differ each time it is asked, so ask once per hit and keep the result. Conditions
// placed before it in a group can spare the draw.
class CustomDamageConditionProbability final : public BaseCustomDamageCondition {
 public:
  double BaseRatio = 1;
  CONDITION_FIELDS(BaseRatio)

 private:
  std::string Name() const override { return "確率"; }
  bool IsMatch(const Units& u, const BattleDamageStatus&) const override {
    // Uses the random source of the battle instead of one of its own, so its draws belong to the
    // same sequence as others taken from there.
    return u.Fire->Battle.Random.DrawLots(BaseRatio);
  }
};

class CustomDamageConditionStack final : public BaseCustomDamageCondition {
 public:
  SimpleTargetType TargetType = SimpleTargetType::SELF_UNIT;
  StateEffectConst::StackLayer StackLayer;
  CONDITION_FIELDS(TargetType, StackLayer)

 private:
  std::string Name() const override { return "スタック"; }
  bool IsMatch(const Units& u, const BattleDamageStatus&) const override {
    auto* unit = Subject(TargetType, u);
    if (!unit) return false;
    // The ID joins the owner's unit ID with the effect ID. Stacks are looked up on the subject but
    // under the owner of the asking effect, so the same effect brought by another unit goes by
    // another ID.
    GlobalSefID id(u.Owner->Status.BattleUnitId, StackLayer.StateEffectID);
    // Hands over 0 and the maximum stack as the bounds of the count, for conditions that depend on
    // the range and not on Value alone.
    return IsMatchValueCondition(StackLayer.Condition, StackLayer.Value, unit->StateEffect.GetStackCount(id),
                                 0, unit->StateEffect.GetMaxStack(id));
  }
};

// Holds one unit against the fixed Value, whereas CustomDamageConditionCompareStatus holds two
// units against each other.
class CustomDamageConditionStatus final : public BaseCustomDamageCondition {
 public:
  SimpleTargetType TargetType = SimpleTargetType::SELF_UNIT;
  ValueConditionStatusType StatusType = ValueConditionStatusType::HP_RATIO;
  ValueConditionType ConditionType{};
  double Value = 0;
  CONDITION_FIELDS(TargetType, StatusType, ConditionType, Value)

 private:
  std::string Name() const override { return "ステータス比較"; }
  bool IsMatch(const Units& u, const BattleDamageStatus&) const override {
    return IsMatchValueConditionStatus(Subject(TargetType, u), StatusType, ConditionType, Value);
  }
};

class CustomDamageConditionTarget final : public BaseCustomDamageCondition {
 public:
  // The member has the name of its type and hides it inside the class, which is why the type is
  // written with its namespace here.
  StateEffectConst::SimpleTargetType SimpleTargetType = StateEffectConst::SimpleTargetType::SELF_UNIT;
  // Changing the default layer changes the meaning of conditions that do not set Target: by
  // default they ask whether the subject is an attack target.
  BattleTargetSettings Target{{TargetLayer::ATTACK_TARGET}};
  int TargetCount = 0;
  ChildStateEffectSettings::AroundTargetOptions AroundOptions;
  bool IsReverse = false;
  CONDITION_FIELDS(SimpleTargetType, Target, TargetCount, AroundOptions, IsReverse)

 private:
  std::string Name() const override { return "ターゲット"; }
  bool IsMatch(const Units& u, const BattleDamageStatus&) const override {
    auto* subject = Subject(SimpleTargetType, u);
    if (!subject) return false;
    // The dealing and the taking unit stand in each other's place: the default layer is the taker's attack
    // target.
    Units swapped{u.Owner, u.Self, u.Fire};
    auto list = StateEffectUtil::GetDynamicTargetList(swapped, Target, nullptr, TargetCount, false, false);
    // Neighbours are looked for only around targets that were found. The widened list replaces the
    // first one, so whether the original targets remain depends on AroundOptions.
    if (!list.empty() && AroundOptions.Enabled)
      list = StateEffectUtil::GetDynamicAroundListByTargetList(swapped, list, AroundOptions, false);
    // IsReverse turns the answer round: an empty list fails normally but matches when reversed. A
    // missing subject has already returned false above and is not reversed.
    return list.Contains(subject) != IsReverse;
  }
};

// Reads ResultDmg, so it may only be asked once the damage of the hit has been worked out.
class CustomResultDamageConditionDamage final : public BaseCustomDamageCondition {
 public:
  SimpleTargetType TargetType = SimpleTargetType::SELF_UNIT;
  ValueConditionType ConditionType{};
  double Value = 0;
  CONDITION_FIELDS(TargetType, ConditionType, Value)

 private:
  std::string Name() const override { return "改変前ダメージ条件（※ダメージ結果改変のみ）"; }
  bool IsMatch(const Units& u, const BattleDamageStatus& damage) const override {
    auto* unit = Subject(TargetType, u);
    // Measures the damage as a share of the unit's maximum HP: 250 damage against 1000 is 0.25.
    // TargetType chooses whose maximum counts, so FIRE_UNIT sets the damage against the dealer's
    // own HP. Both numbers are made double first, since whole-number division would drop the
    // fraction.
    return unit &&
           IsMatchValueCondition(ConditionType, Value,
                                 double(damage.ResultDmg) / double(unit->Status.MaxHp.Value()), 0.0, 1.0);
  }
};

}  // namespace

std::shared_ptr<BaseCustomDamageCondition> BaseCustomDamageCondition::Create(const std::string& kind) {
// Settings name a condition by its class name, so a rename here must be followed there. An unknown
// name ends in null, which the caller has to handle before adding it to a list, because the list
// functions use each entry unchecked.
#define KIND(Class) \
  if (kind == #Class) return std::make_shared<Class>();
  KIND(CustomDamageConditionAlways)
  KIND(CustomDamageConditionCompareStatus)
  KIND(CustomDamageConditionMatchStatus)
  KIND(CustomDamageConditionProbability)
  KIND(CustomDamageConditionStack)
  KIND(CustomDamageConditionStatus)
  KIND(CustomDamageConditionTarget)
  KIND(CustomResultDamageConditionDamage)
#undef KIND
  return nullptr;
}

// Changes the rules by which a unit chooses whom to attack and to heal.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// Gives a unit a new rule for its attack target, a new rule for its heal target, or an emptied
// list of used random targets. Each part has its own flag, and one start can do all three, in that
// order. The owner, the firing unit and the unit itself are passed along with the rule. With no
// flag set nothing changes, and the start still returns true.
class BasicEffectChangeTargetMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
};
class BasicEffectChangeTarget
    : public BasicEffectSettings<BasicEffectChangeTarget, BasicEffectChangeTargetMain> {
 public:
  static constexpr BasicEffectInfo INFO{110010, "ターゲット変更", Category::SYSTEM, Style::ONE_SHOT};
  bool IsChangeAttackTargetOrder = false;
  // The failover rule is handed over together with the attack rule; healing has no such second
  // rule.
  BattleTargetSettings AttackTarget{{TargetLayer::ATTACK_TARGET}}, FailoverAttackTarget;
  bool IsChangeHealTargetOrder = false;
  BattleTargetSettings HealTarget{{TargetLayer::ATTACK_TARGET}};
  bool IsClearUniqueRandomTarget = false;
  FIELDS_OF(BaseBasicSettings, IsChangeAttackTargetOrder, AttackTarget, FailoverAttackTarget,
            IsChangeHealTargetOrder, HealTarget, IsClearUniqueRandomTarget)
  std::string Detail() const override {
    std::string text;
    // The slash is put only before a second or later part, so two parts read "a/b".
    auto add = [&](const std::string& part) { text += (text.empty() ? "" : "/") + part; };
    auto rule = [](const BattleTargetSettings& t) {
      return "[" + GetTargetLayerWithAddnlListText("&", t) + "-" + GetTargetOrderText(t.Order) + "]";
    };
    // The failover rule does not appear in this text.
    if (IsChangeAttackTargetOrder) add("攻撃目標の変更" + rule(AttackTarget));
    if (IsChangeHealTargetOrder) add("回復目標の変更" + rule(HealTarget));
    if (IsClearUniqueRandomTarget) add("ランダム既出リストの初期化");
    return Name() + "(" + text + ")";
  }
  void OnGroupShift(int group) override {  // the failover's ids stay: stored replays count on it
    BaseBasicSettings::OnGroupShift(group);
    // Both rules are shifted whether or not their flags are set.
    AttackTarget.OnGroupShift(group);
    HealTarget.OnGroupShift(group);
  }
};
bool BasicEffectChangeTargetMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectChangeTarget>();
  if (s.IsChangeAttackTargetOrder)
    self.ChangeTarget(&OwnerUnit(), &fire, &self, s.AttackTarget, s.FailoverAttackTarget);
  if (s.IsChangeHealTargetOrder) self.ChangeHealTarget(&OwnerUnit(), &fire, &self, s.HealTarget);
  // The list is emptied last, so both target changes above run while it still has its old entries.
  if (s.IsClearUniqueRandomTarget) self.UsedUniqueRandomTargetList.clear();
  return true;
}

BASIC_EFFECT(BasicEffectChangeTarget)

}  // namespace

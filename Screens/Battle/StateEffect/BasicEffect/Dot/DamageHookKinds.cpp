// Effects that take part in single hits: they apply buffs of their own for one hit, change its result, or let
// another unit take a share.
#include "Screens/Battle/StateEffect/BasicEffect/Dot/DotSettings.h"
#include "Screens/Battle/StateEffect/CustomDamageCondition/BaseCustomDamageCondition.h"

using namespace StateEffectConst;
using Condition = BaseCustomDamageCondition;

namespace {

// Picks the hook list that an effect joins, or null for a type that is neither attack nor defense.
// The effects below register on their holder in OnStart and withdraw in OnEnd, and in between they
// are called with the damage of a hit. The first kind creates short-lived effects and kills them
// when the hit is over, the second multiplies the result, and the third splits the result between
// the holder and a covering unit. The first two share the lists chosen here and act only when
// their conditions match, while the third uses a slot with room for one effect.
template <class T>
std::vector<T*>* HookList(CustomDamageEventType type, std::vector<T*>& attack, std::vector<T*>& defense) {
  return type == CustomDamageEventType::ON_ATTACK    ? &attack
         : type == CustomDamageEventType::ON_DEFENSE ? &defense
                                                     : nullptr;
}

// --- Buffs and debuffs for the length of one hit

class BasicEffectDotCustomDamageMain final : public BaseBasicEffect, public DotCustomDamage {
  void OnStartCustomDamage(BattleUnit& fire, BattleUnit& self, BattleDamageStatus& damage) override;
  void OnEndCustomDamage() override {
    for (auto* effect : _basicEffectList) effect->Kill(false);
    _basicEffectList.clear();
  }
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    // With a type that has no list the effect still starts, but it is not registered for hits.
    if (auto* list = List(self)) list->push_back(this);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    if (auto* list = List(self)) std::erase(*list, this);
  }
  std::vector<DotCustomDamage*>* List(BattleUnit& self) const;
  // Effects made for the current hit. OnStartCustomDamage fills the list, and OnEndCustomDamage
  // kills them and empties it.
  ShortList<BaseBasicEffect*, 4> _basicEffectList;
};
class BasicEffectDotCustomDamage
    : public DotSettings<BasicEffectDotCustomDamage, BasicEffectDotCustomDamageMain> {
 public:
  static constexpr BasicEffectInfo kInfo{90006, "ダメージ改変", Category::DOT, Style::DURATION};
  CustomDamageEventType Type = CustomDamageEventType::ON_ATTACK;
  Condition::List ConditionList;
  std::vector<std::shared_ptr<BaseBasicSettings>> BasicSettingsList;  // kinds of SingleHitSettings
  FIELDS_OF(BaseDotSettings, Type)
  std::string Detail() const override {
    std::string text = Name() + "(" + GetCustomDamageEventText(Type);
    if (!ConditionList.empty()) text += "/条件:" + Condition::Names(ConditionList);
    // The address comparison finds the first entry, which gets the heading, and later ones get a
    // comma: A and B become "/効果:A,B".
    for (auto& s : BasicSettingsList) text += (&s == &BasicSettingsList[0] ? "/効果:" : ",") + s->Name();
    return text + ")";
  }
  // A kind is tried as a condition first and as effect settings second. Settings that do not
  // derive from SingleHitSettings are refused with an empty result, as is a kind that neither
  // factory knows.
  std::optional<Engine::Fields> AddPart(const std::string& kind) override {
    if (auto condition = Condition::Create(kind)) {
      ConditionList.push_back(condition);
      return condition->GetFields();
    }
    auto settings = BasicEffectKinds::Create(kind);
    if (!std::dynamic_pointer_cast<SingleHitSettings>(settings)) return {};
    BasicSettingsList.push_back(settings);
    return settings->GetFields();
  }
};
std::vector<DotCustomDamage*>* BasicEffectDotCustomDamageMain::List(BattleUnit& self) const {
  auto& hook = self.StateEffect.DotEventHook;
  return HookList(static_cast<const BasicEffectDotCustomDamage&>(*Settings).Type,
                  hook.OnAttackDotCustomDamage, hook.OnDefenseDotCustomDamage);
}
void BasicEffectDotCustomDamageMain::OnStartCustomDamage(BattleUnit& fire, BattleUnit& self,
                                                         BattleDamageStatus& damage) {
  auto& s = static_cast<const BasicEffectDotCustomDamage&>(*Settings);
  // Conditions are tested once for the whole hit, before any effect is made, so a hit that fails
  // them gets none of the effects.
  if (!Condition::IsMatchCustomDamageCondition(s.ConditionList, {&OwnerUnit(), &fire, &self}, damage)) return;
  for (auto& settings : s.BasicSettingsList) {
    if (!DOT_CUSTOM_DAMAGE_CATE_LIST.Contains(settings->Cate())) continue;
    auto* effect = settings->Create(Battle().Arena);
    // These flags are cleared before Invoke, so that an effect living for one hit starts without
    // icon, display or record and brings no children, neither now nor when it is killed.
    effect->IsDisplayIcon = effect->IsDisplayEffect = effect->IsRecord = false;
    effect->IsInvokeChildren = effect->IsInvokeChildrenOnEnd = false;
    effect->Invoke(Parent->NextInvokeIndex(), *Parent, *settings, 0, nullptr, damage);
    // An effect that did not start, or has already ended, is not kept for OnEndCustomDamage to
    // kill.
    if (effect->IsActive) _basicEffectList.push_back(effect);
  }
}

// --- A factor on the result

class BasicEffectDotCustomResultDamageMain final : public BaseBasicEffect, public DotCustomResultDamage {
  int64_t OnCustomResultDamage(BattleUnit& fire, BattleUnit& self, BattleDamageStatus& damage) override;
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    if (auto* list = List(self)) list->push_back(this);
    // Children are held back at the start and fired by OnCustomResultDamage, once for each hit
    // that meets the conditions.
    IsInvokeChildren = false;
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    if (auto* list = List(self)) std::erase(*list, this);
  }
  std::vector<DotCustomResultDamage*>* List(BattleUnit& self) const;
};
class BasicEffectDotCustomResultDamage
    : public DotSettings<BasicEffectDotCustomResultDamage, BasicEffectDotCustomResultDamageMain> {
 public:
  static constexpr BasicEffectInfo kInfo{90008, "ダメージ結果改変", Category::DOT, Style::DURATION};
  CustomDamageEventType Type = CustomDamageEventType::ON_ATTACK;
  Condition::List ConditionList;
  // Factor on the result: 1 leaves the hit as it is, and the default 0 brings it to nothing.
  double Value = 0;
  bool IsReplaceDamageStatus = false;
  FIELDS_OF(BaseDotSettings, Type, Value, IsReplaceDamageStatus)
  std::string Detail() const override {
    std::string text = Name() + "(" + GetCustomDamageEventText(Type);
    if (!ConditionList.empty()) text += "/条件:" + Condition::Names(ConditionList);
    return text + ")";
  }
  // Only conditions are accepted as parts here; other kinds give an empty result.
  std::optional<Engine::Fields> AddPart(const std::string& kind) override {
    auto condition = Condition::Create(kind);
    if (!condition) return {};
    ConditionList.push_back(condition);
    return condition->GetFields();
  }
};
std::vector<DotCustomResultDamage*>* BasicEffectDotCustomResultDamageMain::List(BattleUnit& self) const {
  auto& hook = self.StateEffect.DotEventHook;
  return HookList(static_cast<const BasicEffectDotCustomResultDamage&>(*Settings).Type,
                  hook.OnAttackDotCustomResultDamage, hook.OnDefenseDotCustomResultDamage);
}
int64_t BasicEffectDotCustomResultDamageMain::OnCustomResultDamage(BattleUnit& fire, BattleUnit& self,
                                                                   BattleDamageStatus& damage) {
  auto& s = static_cast<const BasicEffectDotCustomResultDamage&>(*Settings);
  if (!Condition::IsMatchCustomDamageCondition(s.ConditionList, {&OwnerUnit(), &fire, &self}, damage))
    return damage.ResultDmg;
  // Done before the children are fired, so that they start after this effect's own DamageStatus
  // has taken in the hit.
  if (s.IsReplaceDamageStatus) DamageStatus->ApplyDamageResultForDotEvent(damage, &fire, &self);
  InvokeChildrenForInterval();
  // Rounded up with no upper cap: Value 0.5 turns 101 into 51, and Value 1.5 turns 100 into 150.
  return CeilLong(s.Value * double(damage.ResultDmg));
}

// --- The unit that brought this effect takes a share of every hit on its holder

class BasicEffectDotSubstituteMain final : public BaseBasicEffect, public DotSubstitute {
  int64_t OnSubstitute(BattleUnit& fire, BattleUnit& self, BattleDamageStatus& damage) override;
  void EndSubstitute() override { Kill(false); }
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    auto& slot = self.StateEffect.DotEventHook.OnSubstitute;
    // One unit at most can cover the holder. The earlier effect ends first, while the slot still
    // points to it, and then the new one moves in.
    if (slot) slot->EndSubstitute();
    slot = this;
    IsInvokeChildren = false;
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    auto& slot = self.StateEffect.DotEventHook.OnSubstitute;
    // When a replaced effect ends late, the slot already belongs to another one and has to stay
    // filled.
    if (slot == this) slot = nullptr;
  }
};
class BasicEffectDotSubstitute
    : public BasicEffectSettings<BasicEffectDotSubstitute, BasicEffectDotSubstituteMain> {
 public:
  static constexpr BasicEffectInfo kInfo{90005, "庇う効果", Category::DOT, Style::DURATION};
  BuffAttackType AttackType = BuffAttackType::BOTH;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, AttackType, Value)
  std::string Detail() const override { return Engine::Format("{0}({1:0.###%})", Name(), Value); }
};
int64_t BasicEffectDotSubstituteMain::OnSubstitute(BattleUnit& fire, BattleUnit& self,
                                                   BattleDamageStatus& damage) {
  auto& s = static_cast<const BasicEffectDotSubstitute&>(*Settings);
  // A kind of hit that this effect does not cover goes back whole, and no children are fired.
  if (!Has(s.AttackType, ToBuffAttackType(damage.AttackType))) return damage.ResultDmg;
  BattleUnit& cover = FireUnit();
  // The cap keeps the rest from going below zero when Value is over 1. With Value 0.25 a ResultDmg
  // of 10 gives a share of 3, and 7 is returned.
  int64_t share = std::min(CeilLong(s.Value * double(damage.ResultDmg)), damage.ResultDmg);
  DamageStatus->ResultDmg = share;
  DamageStatus->ApplyDamageResult(*DamageStatus, &cover, &self);
  if (damage.AttackType != UnitConst::AttackType::NONE) {
    auto* sub = damage.CreateSubInstance(Battle().Arena, &fire, &self);
    // The copy is marked as already through defense and substitution and carries just the share as
    // UnderDmg. This must be set before InvokeCommon hands it on to the covering unit.
    sub->IsDoneDefenseDamage = sub->IsDoneSubstitute = true;
    sub->UnderDmg = share;
    InvokeCommon(cover, cover, fire,
                 damage.AttackType == UnitConst::AttackType::PHYSICS
                     ? StateEffectID::CMN_INHERIT_PHYSICS_DAMAGE_100
                     : StateEffectID::CMN_INHERIT_MAGIC_DAMAGE_100,
                 *sub);
  }
  // Children were switched off in OnStart, so this is where they run, after the share has been
  // passed on.
  InvokeChildrenForInterval();
  return damage.ResultDmg - share;
}

BASIC_EFFECT(BasicEffectDotCustomDamage)
BASIC_EFFECT(BasicEffectDotCustomResultDamage)
BASIC_EFFECT(BasicEffectDotSubstitute)

}  // namespace

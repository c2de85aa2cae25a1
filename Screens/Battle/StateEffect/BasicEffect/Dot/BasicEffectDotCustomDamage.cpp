// Effects that take part in single hits: with buffs for the length of one hit, or with a factor on its
// result.
#include "Screens/Battle/StateEffect/BasicEffect/Dot/DotSettings.h"
#include "Screens/Battle/StateEffect/CustomDamageCondition/BaseCustomDamageCondition.h"

using namespace StateEffectConst;
using Condition = BaseCustomDamageCondition;

namespace {

// Both kinds here put themselves on a list of the holder's DotEventHook when they start and take
// themselves off when they end; in between they are called for single hits. HookList picks the
// attack or the defence list by Type and gives null for other types, in which case the effect runs
// but is not hooked. The first kind applies effects in OnStartCustomDamage and kills them in
// OnEndCustomDamage, so the two calls belong together. The second returns a new result from
// OnCustomResultDamage. Each checks its conditions before it acts.
template <class T>
std::vector<T*>* HookList(CustomDamageEventType type, std::vector<T*>& attack, std::vector<T*>& defense) {
  return type == CustomDamageEventType::ON_ATTACK    ? &attack
         : type == CustomDamageEventType::ON_DEFENSE ? &defense
                                                     : nullptr;
}

// Buffs and debuffs for the length of one hit

class BasicEffectDotCustomDamageMain final : public BaseBasicEffect, public DotCustomDamage {
  void OnStartCustomDamage(BattleUnit& fire, BattleUnit& self, BattleDamageStatus& damage) override;
  // Undoes what OnStartCustomDamage applied. The list is emptied as well, so that the next hit
  // does not kill the same effects again.
  void OnEndCustomDamage() override {
    for (auto* effect : _basicEffectList) effect->Kill(false);
    _basicEffectList.clear();
  }
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    if (auto* list = List(self)) list->push_back(this);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    // The hook holds plain pointers, so an entry left behind would outlive the effect's active
    // time. List reads Type again, which therefore must not change between start and end.
    if (auto* list = List(self)) std::erase(*list, this);
  }
  std::vector<DotCustomDamage*>* List(BattleUnit& self) const;
  // Effects applied for the current hit. They are created in the battle's Arena, and this list
  // just points to them.
  ShortList<BaseBasicEffect*, 4> _basicEffectList;
};
class BasicEffectDotCustomDamage
    : public DotSettings<BasicEffectDotCustomDamage, BasicEffectDotCustomDamageMain> {
 public:
  static constexpr BasicEffectInfo INFO{90006, "ダメージ改変", Category::DOT, Style::DURATION};
  CustomDamageEventType Type = CustomDamageEventType::ON_ATTACK;
  Condition::List ConditionList;
  std::vector<std::shared_ptr<BaseBasicSettings>> BasicSettingsList;  // kinds of SingleHitSettings
  FIELDS_OF(BaseDotSettings, Type)
  std::string Detail() const override {
    std::string text = Name() + "(" + GetCustomDamageEventText(Type);
    if (!ConditionList.empty()) text += "/条件:" + Condition::Names(ConditionList);
    // The address comparison finds the first entry, which gets the label; later ones get a comma.
    // Two effects A and B read as "/効果:A,B".
    for (auto& s : BasicSettingsList) text += (&s == &BasicSettingsList[0] ? "/効果:" : ",") + s->Name();
    return text + ")";
  }
  // Accepts two sorts of parts, conditions first, so a name known to both would become a
  // condition. The returned fields belong to the part that was just stored.
  std::optional<Engine::Fields> AddPart(const std::string& kind) override {
    if (auto condition = Condition::Create(kind)) {
      ConditionList.push_back(condition);
      return condition->GetFields();
    }
    auto settings = BasicEffectKinds::Create(kind);
    // An empty pointer and settings that are not SingleHitSettings both end here, before anything
    // is stored.
    if (!std::dynamic_pointer_cast<SingleHitSettings>(settings)) return {};
    BasicSettingsList.push_back(settings);
    return settings->GetFields();
  }
};
std::vector<DotCustomDamage*>* BasicEffectDotCustomDamageMain::List(BattleUnit& self) const {
  auto& hook = self.StateEffect.DotEventHook;
  return HookList(SettingsAs<BasicEffectDotCustomDamage>().Type, hook.OnAttackDotCustomDamage,
                  hook.OnDefenseDotCustomDamage);
}
void BasicEffectDotCustomDamageMain::OnStartCustomDamage(BattleUnit& fire, BattleUnit& self,
                                                         BattleDamageStatus& damage) {
  auto& s = SettingsAs<BasicEffectDotCustomDamage>();
  // Tested once for the hit, before any effect is created. Without a match the list stays empty,
  // and OnEndCustomDamage has nothing to undo.
  if (!Condition::IsMatchCustomDamageCondition(s.ConditionList, {&OwnerUnit(), &fire, &self}, damage)) return;
  for (auto& settings : s.BasicSettingsList) {
    // AddPart looks at the class of the settings, this line at their category; both must fit for
    // an effect to be applied.
    if (!DOT_CUSTOM_DAMAGE_CATE_LIST.Contains(settings->Cate())) continue;
    auto* effect = settings->Create(Battle().Arena);
    // The flags must be set before Invoke. They keep these short-lived effects from showing an
    // icon or display and from being recorded, and the next line keeps them from firing children
    // at start or end.
    effect->IsDisplayIcon = effect->IsDisplayEffect = effect->IsRecord = false;
    effect->IsInvokeChildren = effect->IsInvokeChildrenOnEnd = false;
    effect->Invoke(Parent->NextInvokeIndex(), *Parent, *settings, 0, nullptr, damage);
    // Invoke may leave the effect inactive; such a one needs no kill after the hit.
    if (effect->IsActive) _basicEffectList.push_back(effect);
  }
}

// A factor on the result

class BasicEffectDotCustomResultDamageMain final : public BaseBasicEffect, public DotCustomResultDamage {
  int64_t OnCustomResultDamage(BattleUnit& fire, BattleUnit& self, BattleDamageStatus& damage) override;
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    if (auto* list = List(self)) list->push_back(this);
    // The children are fired from OnCustomResultDamage, once for each hit that meets the
    // conditions.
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
  static constexpr BasicEffectInfo INFO{90008, "ダメージ結果改変", Category::DOT, Style::DURATION};
  CustomDamageEventType Type = CustomDamageEventType::ON_ATTACK;
  Condition::List ConditionList;
  double Value = 0;
  bool IsReplaceDamageStatus = false;
  FIELDS_OF(BaseDotSettings, Type, Value, IsReplaceDamageStatus)
  std::string Detail() const override {
    std::string text = Name() + "(" + GetCustomDamageEventText(Type);
    if (!ConditionList.empty()) text += "/条件:" + Condition::Names(ConditionList);
    return text + ")";
  }
  std::optional<Engine::Fields> AddPart(const std::string& kind) override {
    auto condition = Condition::Create(kind);
    if (!condition) return {};
    ConditionList.push_back(condition);
    return condition->GetFields();
  }
};
std::vector<DotCustomResultDamage*>* BasicEffectDotCustomResultDamageMain::List(BattleUnit& self) const {
  auto& hook = self.StateEffect.DotEventHook;
  return HookList(SettingsAs<BasicEffectDotCustomResultDamage>().Type, hook.OnAttackDotCustomResultDamage,
                  hook.OnDefenseDotCustomResultDamage);
}
int64_t BasicEffectDotCustomResultDamageMain::OnCustomResultDamage(BattleUnit& fire, BattleUnit& self,
                                                                   BattleDamageStatus& damage) {
  auto& s = SettingsAs<BasicEffectDotCustomResultDamage>();
  // A hit that does not match keeps its result, and no children are fired for it.
  if (!Condition::IsMatchCustomDamageCondition(s.ConditionList, {&OwnerUnit(), &fire, &self}, damage))
    return damage.ResultDmg;
  // Has to come before the children are fired, so that they find the numbers of this hit in
  // DamageStatus.
  if (s.IsReplaceDamageStatus) DamageStatus->ApplyDamageResultForDotEvent(damage, &fire, &self);
  InvokeChildrenForInterval();
  // Value is the whole factor, not an addition to 1, and the product is rounded up: 0.8 of 101 is
  // 80.8 and becomes 81. A Value of 0, the default, turns the result into 0.
  return CeilLong(s.Value * double(damage.ResultDmg));
}

BASIC_EFFECT(BasicEffectDotCustomDamage)
BASIC_EFFECT(BasicEffectDotCustomResultDamage)

}  // namespace

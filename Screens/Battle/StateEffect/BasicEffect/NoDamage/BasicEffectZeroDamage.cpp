// Protects from damage of one attack type, or of both.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;
using ObjectType = StateEffectManager::ObjectType;

namespace {

// Raises the unit's zero-damage counters by 1 on start and lowers them by 1 on end, both through
// Change, which picks the counters from the settings' attack type. The NO_DAMAGE stack goes up and
// down once beside them, even when two counters move.
class BasicEffectZeroDamageMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    Change(self, 1);
    self.StateEffect.UpStack(ObjectType::NO_DAMAGE);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    Change(self, -1);
    self.StateEffect.DownStack(ObjectType::NO_DAMAGE);
  }
  void Change(BattleUnit& self, int value);
};
class BasicEffectZeroDamage : public BasicEffectSettings<BasicEffectZeroDamage, BasicEffectZeroDamageMain> {
 public:
  static constexpr BasicEffectInfo INFO{60003, "ダメージ無効", Category::NO_DAMAGE, Style::DURATION};
  BuffAttackType AttackType = BuffAttackType::BOTH;
  FIELDS_OF(BaseBasicSettings, AttackType)
  std::string Name() const override {
    return AttackType == BuffAttackType::PHYSICS ? "ボーカル属性ダメージ無効"
           : AttackType == BuffAttackType::MAGIC ? "ダンス属性ダメージ無効"
                                                 : INFO.Name;
  }
  std::string Detail() const override { return Format("{0}({1})", Name(), GetBuffAttackText(AttackType)); }
  int DefaultUISettingsIndex() const override {
    // 0 is also the index for BOTH, the default type.
    return AttackType == BuffAttackType::PHYSICS ? 1 : AttackType == BuffAttackType::MAGIC ? 2 : 0;
  }
};
void BasicEffectZeroDamageMain::Change(BattleUnit& self, int value) {
  auto type = SettingsAs<BasicEffectZeroDamage>().AttackType;
  // Outside 1 to 3 no counter moves, on start and on end alike, so the counts stay level.
  if (int(type) < 1 || int(type) > 3) return;
  // Two separate tests, not a choice: a type that has both parts moves both counters.
  if (Has(type, BuffAttackType::PHYSICS)) self.StateEffect.ZeroDamagePCount += value;
  if (Has(type, BuffAttackType::MAGIC)) self.StateEffect.ZeroDamageMCount += value;
}

BASIC_EFFECT(BasicEffectZeroDamage)

}  // namespace

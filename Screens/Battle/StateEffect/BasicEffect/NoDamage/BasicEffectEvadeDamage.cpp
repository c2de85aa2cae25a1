// Evades a number of hits. Used up, it ends its whole state effect.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// Puts the running effect on the unit's EvadeDamage manager with Value as its count, and on its
// end takes it off and kills the parent. OnStart draws a number from the manager and keeps it,
// because OnEnd needs the same number to remove the right entry.
class BasicEffectEvadeDamageMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    self.StateEffect.EvadeDamage.Remove(_evadeDamageNumber);
    // Unconditional, so the parent ends with this effect for whatever reason it ends.
    Parent->Kill();
  }
  int _evadeDamageNumber = 0;
};
class BasicEffectEvadeDamage
    : public BasicEffectSettings<BasicEffectEvadeDamage, BasicEffectEvadeDamageMain> {
 public:
  static constexpr BasicEffectInfo INFO{0, "回数ダメージ回避", Category::NO_DAMAGE, Style::DURATION};
  int Value = 1;
  FIELDS_OF(BaseBasicSettings, Value)
  std::string Detail() const override { return Format("{0}{1:0.###}", Name(), Value); }
};
bool BasicEffectEvadeDamageMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& manager = self.StateEffect.EvadeDamage;
  _evadeDamageNumber = manager.GetNumber();
  manager.Add(_evadeDamageNumber, *this, SettingsAs<BasicEffectEvadeDamage>().Value);
  return true;
}

BASIC_EFFECT(BasicEffectEvadeDamage)

}  // namespace

// Cancels a number of hits. Used up, it ends its whole state effect.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;
using ObjectType = StateEffectManager::ObjectType;

namespace {

// Registers a number of cancelled hits with the holder for as long as the effect lasts. Prepare
// first draws a number from the CancelDamage of units.Self, OnStart adds the effect under it with
// Value as the count, and OnEnd removes it and kills the parent state effect.
class BasicEffectCancelDamageMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    self.StateEffect.DownStack(ObjectType::NO_DAMAGE);
    self.StateEffect.CancelDamage.Remove(*Options.Id);
    Parent->Kill();
  }
};
class BasicEffectCancelDamage
    : public BasicEffectSettings<BasicEffectCancelDamage, BasicEffectCancelDamageMain> {
 public:
  static constexpr BasicEffectInfo INFO{60005, "回数ダメージ無効", Category::NO_DAMAGE, Style::DURATION};
  int Value = 1;
  FIELDS_OF(BaseBasicSettings, Value)
  std::string Detail() const override { return Format("{0}{1:0.###}", Name(), Value); }
  void Prepare(PrepareOptions& options, const ChildStateEffectSettings::Units& units,
               BattleDamageStatus&) const override {
    options.Id = units.Self->StateEffect.CancelDamage.GetNumber();
  }
};
bool BasicEffectCancelDamageMain::OnStart(BattleUnit&, BattleUnit& self) {
  // The number is the key for both Add here and Remove in OnEnd, so the effect does not start
  // without one.
  if (!Options.Id) return false;
  self.StateEffect.CancelDamage.Add(*Options.Id, *this, SettingsAs<BasicEffectCancelDamage>().Value);
  self.StateEffect.UpStack(ObjectType::NO_DAMAGE);
  return true;
}

BASIC_EFFECT(BasicEffectCancelDamage)

}  // namespace

// Keeps a unit's HP from falling below a floor.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;
using ObjectType = StateEffectManager::ObjectType;

namespace {

// Sets a floor in the unit's KeepHP status on start and takes it away on end. The type picks a
// ratio or a fixed value, and both ways the NO_DAMAGE stack goes up once and down once. OnEnd has
// to mirror OnStart exactly, since it passes the settings' value again instead of a stored entry.
class BasicEffectKeepHPMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectKeepHP : public BasicEffectSettings<BasicEffectKeepHP, BasicEffectKeepHPMain> {
 public:
  static constexpr BasicEffectInfo INFO{60002, "HP維持", Category::NO_DAMAGE, Style::DURATION};
  KeepHPValueType Type = KeepHPValueType::TOTAL_VALUE;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, Type, Value)
  std::string Detail() const override {
    // A ratio is held as a fraction, so 0.3 shows as 30%.
    return Type == KeepHPValueType::MAX_RATIO ? Format("{0}{1:0.###}%", Name(), Value * 100)
                                              : Format("{0}{1:0.###}", Name(), Value);
  }
};
bool BasicEffectKeepHPMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectKeepHP>();
  if (s.Type == KeepHPValueType::MAX_RATIO) self.Status.KeepHP.AddRatio(s.Value);
  if (s.Type == KeepHPValueType::TOTAL_VALUE) self.Status.KeepHP.AddValue(CeilLong(s.Value));
  self.StateEffect.UpStack(ObjectType::NO_DAMAGE);
  return true;
}
void BasicEffectKeepHPMain::OnEnd(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectKeepHP>();
  if (s.Type == KeepHPValueType::MAX_RATIO) self.Status.KeepHP.RemoveRatio(s.Value);
  // Rounds as OnStart did: a Value of 100.2 went in as 101, and 101 must come out.
  if (s.Type == KeepHPValueType::TOTAL_VALUE) self.Status.KeepHP.RemoveValue(CeilLong(s.Value));
  self.StateEffect.DownStack(ObjectType::NO_DAMAGE);
}

BASIC_EFFECT(BasicEffectKeepHP)

}  // namespace

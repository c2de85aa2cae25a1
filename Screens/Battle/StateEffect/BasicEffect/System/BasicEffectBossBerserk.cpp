// Raises a boss's attack for good, each time that it goes berserk.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

class BasicEffectBossBerserkMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit&) override { Parent->Kill(); }  // the raised attack stays
};
class BasicEffectBossBerserk
    : public BasicEffectSettings<BasicEffectBossBerserk, BasicEffectBossBerserkMain> {
 public:
  static constexpr BasicEffectInfo INFO{110020, "ボスバーサク", Category::SYSTEM, Style::DURATION};
  double Value = 1.1;
  FIELDS_OF(BaseBasicSettings, Value)
  std::string Detail() const override { return Format("{0}({1:0.###%})", Name(), Value); }
};
bool BasicEffectBossBerserkMain::OnStart(BattleUnit&, BattleUnit& self) {
  double value = SettingsAs<BasicEffectBossBerserk>().Value;
  for (auto* stat : {&self.Status.AtkPhs, &self.Status.AtkMag})
    stat->Org = CeilLong(value * double(stat->Org));
  ++self.StateEffect.BerserkCount;  // the stage compares it with the boss's limit
  return true;
}

BASIC_EFFECT(BasicEffectBossBerserk)

}  // namespace

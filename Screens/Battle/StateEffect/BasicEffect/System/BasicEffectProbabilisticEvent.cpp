// Fires its children by a chance that depends on its holder.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// The draw itself is the result of the start: a lost draw makes the effect fail, and so its
// children do not fire.
class BasicEffectProbabilisticEventMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectProbabilisticEvent
    : public BasicEffectSettings<BasicEffectProbabilisticEvent, BasicEffectProbabilisticEventMain> {
 public:
  static constexpr BasicEffectInfo INFO{110015, "確率発動効果", Category::SYSTEM, Style::ONE_SHOT};
  ProbabilisticEventType Type{};
  double BaseRatio = 0;
  FIELDS_OF(BaseBasicSettings, Type, BaseRatio)
  std::string Detail() const override {
    return Format("{0} [{1}]（基礎確率：{2:###%}）", Name(), GetProbabilisticEventTypeText(Type), BaseRatio);
  }
};
bool BasicEffectProbabilisticEventMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectProbabilisticEvent>();
  // Stays zero for a type that is not handled below, whatever BaseRatio says.
  double p = 0;
  // Each point of speed below 1 adds to the chance. With a base of 0.25, speed 0.5 gives 0.75,
  // while speed 1.5 adds nothing and leaves 0.25.
  if (s.Type == ProbabilisticEventType::UPPER_BY_SPEED_DOWN_RATE)
    p = s.BaseRatio + std::max(0.0, 1 - double(self.Status.Speed.GetCurrent()));
  return Battle().Random.DrawLots(p);
}

BASIC_EFFECT(BasicEffectProbabilisticEvent)

}  // namespace

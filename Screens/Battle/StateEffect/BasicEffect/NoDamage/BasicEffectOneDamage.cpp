// Cuts every hit down to one point.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// Adds one to the unit's OneDamageCount while it runs and takes it off at the end, so when one of
// two overlapping effects ends, the count is still 1. It leaves the NO_DAMAGE stack alone.
class BasicEffectOneDamageMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    ++self.StateEffect.OneDamageCount;
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override { --self.StateEffect.OneDamageCount; }
};
class BasicEffectOneDamage : public BasicEffectSettings<BasicEffectOneDamage, BasicEffectOneDamageMain> {
 public:
  static constexpr BasicEffectInfo INFO{60006, "ダメージ1", Category::NO_DAMAGE, Style::DURATION};
};

BASIC_EFFECT(BasicEffectOneDamage)

}  // namespace

// Holds a fever state effect on a unit for as long as the battle's fever lasts.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// Ties the unit's fever flag to the life of this effect: set at the start, cleared at the end,
// with the stage polled in between.
class FeverMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    // The flag is a single bool, not a count. A second holder must be refused, or the first to end
    // would clear it for both.
    if (!Battle().StageStatus.UseFever || !self.Status.IsAlive() || self.StateEffect.IsFever) return false;
    return self.StateEffect.IsFever = true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override { self.StateEffect.IsFever = false; }
  void OnInterval(BattleUnit&, BattleUnit&) override {
    if (!Battle().StageStatus.IsFever) Parent->Kill();
  }
};
// Shares its main with the negative kind, so a unit holds only one of the two at a time.
class BasicEffectFeverPositive : public BasicEffectSettings<BasicEffectFeverPositive, FeverMain> {
 public:
  static constexpr BasicEffectInfo INFO{110002, "フィーバーバフ", Category::SYSTEM, Style::DURATION, -1};
};
class BasicEffectFeverNegative : public BasicEffectSettings<BasicEffectFeverNegative, FeverMain> {
 public:
  static constexpr BasicEffectInfo INFO{110003, "フィーバーデバフ", Category::SYSTEM, Style::DURATION, -1};
};

BASIC_EFFECT(BasicEffectFeverPositive)
BASIC_EFFECT(BasicEffectFeverNegative)

}  // namespace

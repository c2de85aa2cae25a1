// Ends a unit's debuffs.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// Cancels what the unit has of the categories in CANCEL_DEBUFF_CATE_LIST. The start succeeds
// whether or not anything was there to cancel, and nothing goes into a battle record here.
class BasicEffectCancelDebuffMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    self.StateEffect.Cancel(CANCEL_DEBUFF_CATE_LIST);
    return true;
  }
};
class BasicEffectCancelDebuff
    : public BasicEffectSettings<BasicEffectCancelDebuff, BasicEffectCancelDebuffMain> {
 public:
  static constexpr BasicEffectInfo INFO{30003, "デバフ解除", Category::HEAL, Style::ONE_SHOT};
};

BASIC_EFFECT(BasicEffectCancelDebuff)

}  // namespace

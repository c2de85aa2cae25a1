// Ends a unit's buffs.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

class BasicEffectCancelBuffMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    self.StateEffect.Cancel(CANCEL_BUFF_CATE_LIST);
    return true;
  }
};
class BasicEffectCancelBuff : public BasicEffectSettings<BasicEffectCancelBuff, BasicEffectCancelBuffMain> {
 public:
  static constexpr BasicEffectInfo INFO{20003, "バフ解除", Category::DAMAGE, Style::ONE_SHOT};
};

BASIC_EFFECT(BasicEffectCancelBuff)

}  // namespace

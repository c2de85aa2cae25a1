// Ends a unit's controls.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// Cancels what the unit has of the categories in CANCEL_CC_CATE_LIST and writes the number ended
// to the records of the firing unit and the target, where they exist. With nothing to cancel it
// records nothing but still starts successfully.
class BasicEffectCancelCCMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    int count = self.StateEffect.Cancel(CANCEL_CC_CATE_LIST);
    if (count <= 0) return true;
    if (auto* record = FireUnitOfRecord()) record->FireData.SetCcCancel(count);
    if (auto* record = SelfUnitOfRecord()) record->TargetData.SetCcCancel(count);
    return true;
  }
};
class BasicEffectCancelCC : public BasicEffectSettings<BasicEffectCancelCC, BasicEffectCancelCCMain> {
 public:
  static constexpr BasicEffectInfo INFO{30004, "行動阻害解除", Category::HEAL, Style::ONE_SHOT};
};

BASIC_EFFECT(BasicEffectCancelCC)

}  // namespace

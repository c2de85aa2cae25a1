// Ends a unit's shields.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

class BasicEffectCancelShieldMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectCancelShield
    : public BasicEffectSettings<BasicEffectCancelShield, BasicEffectCancelShieldMain> {
 public:
  static constexpr BasicEffectInfo INFO{20004, "シールド解除", Category::DAMAGE, Style::ONE_SHOT};
  bool IsBreak = false;  // locked ones, too
  FIELDS_OF(BaseBasicSettings, IsBreak)
};
bool BasicEffectCancelShieldMain::OnStart(BattleUnit&, BattleUnit& self) {
  if (SettingsAs<BasicEffectCancelShield>().IsBreak)
    self.StateEffect.Break(CANCEL_SHIELD_CATE_LIST);
  else
    self.StateEffect.Cancel(CANCEL_SHIELD_CATE_LIST);
  return true;
}

BASIC_EFFECT(BasicEffectCancelShield)

}  // namespace

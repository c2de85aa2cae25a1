// Protects from all damage.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using ObjectType = StateEffectManager::ObjectType;

namespace {

// Holds the protection as a count on the unit, not as a flag: with two effects running it is 2,
// and the end of one leaves 1. The NO_DAMAGE stack moves along with it, so both steps of OnStart
// need their reverse in OnEnd.
class BasicEffectNoDamageMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    ++self.StateEffect.NoDamageCount;
    self.StateEffect.UpStack(ObjectType::NO_DAMAGE);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    --self.StateEffect.NoDamageCount;
    self.StateEffect.DownStack(ObjectType::NO_DAMAGE);
  }
};
class BasicEffectNoDamage : public BasicEffectSettings<BasicEffectNoDamage, BasicEffectNoDamageMain> {
 public:
  static constexpr BasicEffectInfo INFO{60001, "無敵", Category::NO_DAMAGE, Style::DURATION};
};

BASIC_EFFECT(BasicEffectNoDamage)

}  // namespace

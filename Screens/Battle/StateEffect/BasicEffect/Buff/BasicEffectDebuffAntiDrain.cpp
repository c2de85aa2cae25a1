// Keeps a unit from draining HP.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using ObjectType = StateEffectManager::ObjectType;

namespace {

class BasicEffectDebuffAntiDrainMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    ++self.StateEffect.AntiDrainCount;
    self.StateEffect.UpStack(ObjectType::DEBUFF);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    --self.StateEffect.AntiDrainCount;
    self.StateEffect.DownStack(ObjectType::DEBUFF);
  }
};
class BasicEffectDebuffAntiDrain
    : public BasicEffectSettings<BasicEffectDebuffAntiDrain, BasicEffectDebuffAntiDrainMain> {
 public:
  static constexpr BasicEffectInfo INFO{70504, "吸血不能", Category::DEBUFF, Style::DURATION};
};

BASIC_EFFECT(BasicEffectDebuffAntiDrain)

}  // namespace

// Ends up to three state effects of the same owner on a unit.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

class BasicEffectCancelStateEffectMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectCancelStateEffect
    : public BasicEffectSettings<BasicEffectCancelStateEffect, BasicEffectCancelStateEffectMain> {
 public:
  static constexpr BasicEffectInfo INFO{20002, "状態効果解除", Category::DAMAGE, Style::ONE_SHOT};
  StateEffectID CancelStateEffectID{}, CancelStateEffectID2{}, CancelStateEffectID3{};
  int Value = 0, Value2 = 0, Value3 = 0;  // how many; 0: all
  FIELDS_OF(BaseBasicSettings, CancelStateEffectID, Value, CancelStateEffectID2, Value2, CancelStateEffectID3,
            Value3)
  std::array<std::pair<StateEffectID, int>, 3> List() const {
    return {{{CancelStateEffectID, Value}, {CancelStateEffectID2, Value2}, {CancelStateEffectID3, Value3}}};
  }
  std::string Detail() const override {
    std::string text;
    for (auto& [id, count] : List())
      if (int(id))
        text += (text.empty() ? "" : ",") + ToText(id) + "を" + (count ? Format("×{0}", count) : "すべて");
    return Name() + "(" + text + ")";
  }
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    for (auto* id : {&CancelStateEffectID, &CancelStateEffectID2, &CancelStateEffectID3})
      StateEffectMaster::GroupShift(*id, group);
  }
};
bool BasicEffectCancelStateEffectMain::OnStart(BattleUnit&, BattleUnit& self) {
  for (auto& [id, count] : SettingsAs<BasicEffectCancelStateEffect>().List())
    if (int(id)) self.StateEffect.Kill(SiblingID(id), count);
  return true;
}

BASIC_EFFECT(BasicEffectCancelStateEffect)

}  // namespace

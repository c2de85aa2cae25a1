// Keeps one state effect of the same owner off a unit.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

class BasicEffectDebuffAntiStateEffectMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectDebuffAntiStateEffect
    : public BasicEffectSettings<BasicEffectDebuffAntiStateEffect, BasicEffectDebuffAntiStateEffectMain> {
 public:
  static constexpr BasicEffectInfo INFO{70701, "状態効果不発デバフ", Category::DEBUFF, Style::DURATION};
  StateEffectID TargetStateEffectID{};
  bool IsKillStateEffect = false;
  FIELDS_OF(BaseBasicSettings, TargetStateEffectID, IsKillStateEffect)
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    StateEffectMaster::GroupShift(TargetStateEffectID, group);
  }
};
bool BasicEffectDebuffAntiStateEffectMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectDebuffAntiStateEffect>();
  if (s.IsKillStateEffect) self.StateEffect.Kill(SiblingID(s.TargetStateEffectID), 0);
  self.StateEffect.SetAntiStateEffect(SiblingID(s.TargetStateEffectID));
  return true;
}
void BasicEffectDebuffAntiStateEffectMain::OnEnd(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectDebuffAntiStateEffect>();
  self.StateEffect.UnsetAntiStateEffect(SiblingID(s.TargetStateEffectID));
}

BASIC_EFFECT(BasicEffectDebuffAntiStateEffect)

}  // namespace

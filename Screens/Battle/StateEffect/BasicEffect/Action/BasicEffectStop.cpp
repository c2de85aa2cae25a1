// Keeps a unit from acting while it lasts, without counting as a control.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

class BasicEffectStopMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override { Change(self, -1); }
  void Change(BattleUnit& self, int value);
};
class BasicEffectStop : public BasicEffectSettings<BasicEffectStop, BasicEffectStopMain> {
 public:
  static constexpr BasicEffectInfo INFO{120001, "行動停止", Category::ACTION, Style::DURATION};
  bool IsLockExSkill = true;
  FIELDS_OF(BaseBasicSettings, IsLockExSkill)
};
void BasicEffectStopMain::Change(BattleUnit& self, int value) {
  self.StateEffect.StopCount += value;
  if (SettingsAs<BasicEffectStop>().IsLockExSkill) self.StateEffect.LockedExSkillCount += value;
}
bool BasicEffectStopMain::OnStart(BattleUnit&, BattleUnit& self) {
  if (!self.Status.IsAlive()) return false;
  if (self.StateEffect.StopCount == 0) self.Status.StopChargedDamage = 0;
  Change(self, 1);
  return true;
}

BASIC_EFFECT(BasicEffectStop)

}  // namespace

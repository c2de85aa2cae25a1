// Gives a unit a trigger for as long as the effect lasts.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/StateEffectTrigger/BaseStateEffectTrigger.h"

using namespace StateEffectConst;

namespace {

class BasicEffectAttachMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
  // Ties OnEnd to OnStart: together with the event it names the one trigger to take off again.
  int _triggerNumber = 0;
};
class BasicEffectAttach : public BasicEffectSettings<BasicEffectAttach, BasicEffectAttachMain> {
 public:
  static constexpr BasicEffectInfo INFO{100001, "トリガー付与", Category::DOT, Style::DURATION};
  // Settable per effect, unlike the fixed category in INFO. Cate() returns it, so DEBUFF here
  // makes Invoke run the duration on the carrier's debuff time scale.
  StateEffectConst::Category Category = StateEffectConst::Category::DOT;
  StateEffectConst::TriggerEvent TriggerEvent{};
  ::TriggerSettings TriggerSettings;
  FIELDS_OF(BaseBasicSettings, Category, TriggerEvent, TriggerSettings)
  StateEffectConst::Category Cate() const override { return Category; }
  std::string Detail() const override { return Name() + "(" + GetTriggerEventText(TriggerEvent) + ")"; }
  const ::TriggerSettings* AttachedTrigger() const override { return &TriggerSettings; }
  // The children inside the trigger are not in ChildSettingsList, so the base shift does not reach
  // them and they are shifted here.
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    TriggerSettings.ChildSettings.OnGroupShift(group);
  }
};

bool BasicEffectAttachMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectAttach>();
  _triggerNumber = self.StateEffect.GetTriggerNumber();
  auto* trigger = Battle().Arena.New<BaseStateEffectTrigger>();
  // The trigger is added only once Init succeeds. On failure Invoke clears IsActive, so Kill
  // returns early and OnEnd never looks for a trigger that was not added.
  if (!trigger->Init(_triggerNumber, s.TriggerSettings, OwnerUnit(), self,
                     s.TriggerEvent == TriggerEvent::INTERVAL))
    return false;
  self.StateEffect.AddTrigger(s.TriggerEvent, trigger);
  return true;
}
void BasicEffectAttachMain::OnEnd(BattleUnit&, BattleUnit& self) {
  self.StateEffect.RemoveTrigger(SettingsAs<BasicEffectAttach>().TriggerEvent, _triggerNumber);
}

BASIC_EFFECT(BasicEffectAttach)

}  // namespace

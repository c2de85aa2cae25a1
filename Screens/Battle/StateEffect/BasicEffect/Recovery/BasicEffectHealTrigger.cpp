// Lets triggers fire sooner or more often.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/StateEffectTrigger/BaseStateEffectTrigger.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// Goes through the unit's triggers that match the event and the first child's state effect ID, and
// changes them by the set method: shorten the cool time, raise the pull limit, or clear the pull
// count. The start succeeds even if no trigger matches.
class BasicEffectHealTriggerMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectHealTrigger
    : public BasicEffectSettings<BasicEffectHealTrigger, BasicEffectHealTriggerMain> {
 public:
  static constexpr BasicEffectInfo INFO{30008, "トリガー回復", Category::HEAL, Style::ONE_SHOT};
  // Written with its namespace because the member bears the same name as the type.
  StateEffectConst::TriggerEvent TriggerEvent{};
  StateEffectConst::StateEffectID StateEffectID{};  // only described: the first child chooses the triggers
  HealTriggerMethodType Method = HealTriggerMethodType::COOL_TIME_CUT;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, TriggerEvent, StateEffectID, Method, Value)
  std::string Detail() const override {
    std::string method = GetHealTriggerMethodText(Method), event = GetTriggerEventText(TriggerEvent),
                id = ToText(StateEffectID);
    switch (Method) {
      case HealTriggerMethodType::COOL_TIME_CUT:
        return Format("{0}({1}-{2:0.###}秒/{3}/{4})", Name(), method, Value, event, id);
      case HealTriggerMethodType::PULL_COUNT_ADDNL:
        return Format("{0}({1}+{2:0}回/{3}/{4})", Name(), method, Value, event, id);
      case HealTriggerMethodType::PULL_COUNT_CLEAR:
        return Format("{0}({1}/{2}/{3})", Name(), method, event, id);
      default:
        return Name();
    }
  }
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    // The ID in the text is shifted as well, to stay in step with the base settings.
    StateEffectMaster::GroupShift(StateEffectID, group);
  }
};
bool BasicEffectHealTriggerMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectHealTrigger>();
  for (auto* trigger : self.StateEffect.FindTriggerList(s.TriggerEvent, s.FirstStateEffectID())) {
    // Comes before the limit test, so a trigger without a pull limit gets its cool time cut too.
    if (s.Method == HealTriggerMethodType::COOL_TIME_CUT) trigger->CoolTimeDelta(float(s.Value));
    // Below 1 the pull methods don't apply: adding 2 to 0 would make a limit of 2 where there was
    // none.
    if (trigger->MaxPullCount < 1) continue;
    if (s.Method == HealTriggerMethodType::PULL_COUNT_ADDNL) trigger->MaxPullCount += Truncate<int>(s.Value);
    if (s.Method == HealTriggerMethodType::PULL_COUNT_CLEAR) trigger->ClearPullCount();
  }
  return true;
}

BASIC_EFFECT(BasicEffectHealTrigger)

}  // namespace

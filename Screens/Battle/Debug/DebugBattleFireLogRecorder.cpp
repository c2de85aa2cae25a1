/*
 * Turns the callbacks of the state effect trace into log entries and passes each to _onLog.
 * Starts, ticks and ends share AddLog, which derives the chain key, the parent's key and the texts
 * from the effect; triggers are written separately, without units or a chain. The log relies on
 * ChainKeyOf giving the same key for every callback of one effect.
 */
#include "Screens/Battle/Debug/DebugBattleFireLogRecorder.h"

#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Screens/Battle/StateEffect/StateEffect.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/StateEffect/StateEffectText.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Screens/Debug/BattleDebugLog.h"

using namespace Engine;
using namespace StateEffectConst;

namespace {
// Each unit counts the state effects invoked on it, and each of those its basic effects.
int64_t ChainKeyOf(const BaseBasicEffect& effect) {
  // Invocation 12, index 3 and unit 5 give 12,000,305. The parts stay apart only while unit ids
  // are below 100 and indexes below 10,000. The cast comes first so that the multiplication is
  // done in 64 bits.
  return int64_t(effect.Parent->InvokeID) * 1'000'000 + effect.InvokeIndex * 100 +
         effect.SelfUnit().Status.BattleUnitId;
}
int ParentIntervalCountOf(const InvokeInfo& info) { return info.Route ? info.Route->InvokeIntervalCount : 0; }
std::string JointOf(const InvokeInfo& info) {
  // The first match wins: an effect started by an event shows that event even if it has a route,
  // then comes the tick of the parent, and last whether there is a parent at all.
  if (info.TriggerEvent != TriggerEvent{})
    return Format("<color=#FF8888>{0}</color>", GetTriggerEventText(info.TriggerEvent));
  if (const int tick = ParentIntervalCountOf(info); tick > 0)
    return Format("<color=#88C088>ドット派生{0}</color>", tick);
  return Format("<color=#C0C0C0>{0}</color>", info.Route ? "派生" : "その他");
}
DebugBattleFireLog::BattleLogUnit UnitOf(const BattleUnit& unit) {
  return {unit.Status.BattleUnitId, unit.Status.Team, unit.Status.SlotId, unit.Status.UnitId};
}
}  // namespace

void DebugBattleFireLogRecorder::OnTrigger(TriggerEvent event, const BattleUnit& triggerUnit,
                                           const UnitList& targets) {
  // The chain key is left at 0 and the units are left empty, so the names are found only in the
  // title.
  _onLog({.Type = LogType::EVENT_TRIGGER,
          .UpTime = triggerUnit.Battle.StageStatus.UpTime,
          .Title = Format("{0}【{1}】>>> {2}", BattleDebugLog::UnitName(triggerUnit),
                          GetTriggerEventText(event), BattleDebugLog::UnitNames(targets, ",")),
          .Joint = "<color=#8888FF>トリガー</color>"});
}
void DebugBattleFireLogRecorder::OnStart(const BaseBasicEffect& effect) {
  // Only a limited duration is written out, such as 2.5秒; an eternal or zero one leaves the text
  // empty.
  const bool isTimed = effect.TimeLeft > 0 && effect.TimeLeft != DURATION_ETERNAL;
  AddLog(effect, LogType::BASIC_EFFECT, isTimed ? Format("{0:0.##}秒", effect.TimeLeft) : "");
}
void DebugBattleFireLogRecorder::AddLog(const BaseBasicEffect& effect, LogType type,
                                        const std::string& text) const {
  // Route is the effect that set this one off. Without it the parent key is 0, which the log takes
  // as having no parent.
  const InvokeInfo& info = effect.Parent->InvokeInfo;
  const BaseBasicSettings& settings = *effect.Settings;
  const std::string name = settings.UISettings.Name.empty() ? settings.Name() : settings.UISettings.Name;
  // The subtitle is cut from this at the first line break. If there is none, find returns npos and
  // substr takes the whole text.
  const std::string detail = settings.Detail();
  _onLog({.Type = type,
          .ChainKey = ChainKeyOf(effect),
          .ParentChainKey = info.Route ? ChainKeyOf(*info.Route) : 0,
          .IntervalCount = effect.InvokeIntervalCount,
          .ParentIntervalCount = ParentIntervalCountOf(info),
          .InvokeCallNumber = info.InvokeCallNumber,
          .UpTime = effect.SelfUnit().Battle.StageStatus.UpTime,
          .OwnerUnit = UnitOf(effect.OwnerUnit()),
          .FireUnit = UnitOf(effect.FireUnit()),
          .TargetUnit = UnitOf(effect.SelfUnit()),
          .Cate = settings.Cate(),
          .Title = Format("{0} >>> {1} 【{2}】{3}", BattleDebugLog::UnitName(effect.FireUnit()),
                          BattleDebugLog::UnitName(effect.SelfUnit()), name, text),
          .Joint = JointOf(info),
          .SubTitle = detail.substr(0, detail.find('\n')),
          .Detail = detail});
}

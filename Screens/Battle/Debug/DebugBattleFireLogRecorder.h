// Writes what a battle's state effects do as the entries of a fire log.
#pragma once
#include "Screens/Battle/Debug/DebugBattleFireLog.h"
#include "Screens/Battle/StateEffect/StateEffectTrace.h"

// Listens to the effects of a battle and hands every event to _onLog as a finished entry, keeping
// none itself. Start, tick and end go through the private AddLog and differ in their type, with
// only the start adding a text for its duration.
class DebugBattleFireLogRecorder : public StateEffectTrace {
 public:
  using Log = DebugBattleFireLog::Log;
  using LogType = DebugBattleFireLog::LogType;
  explicit DebugBattleFireLogRecorder(Engine::Action<Log> onLog) : _onLog(std::move(onLog)) {}

  void OnTrigger(StateEffectConst::TriggerEvent event, const BattleUnit& triggerUnit,
                 const UnitList& targets) override;
  void OnStart(const BaseBasicEffect& effect) override;
  void OnInterval(const BaseBasicEffect& effect) override { AddLog(effect, LogType::BASIC_EFFECT_DOT, ""); }
  void OnEnd(const BaseBasicEffect& effect) override { AddLog(effect, LogType::BASIC_EFFECT_END, ""); }

 private:
  void AddLog(const BaseBasicEffect& effect, LogType type, const std::string& text) const;

  Engine::Action<Log> _onLog;
};

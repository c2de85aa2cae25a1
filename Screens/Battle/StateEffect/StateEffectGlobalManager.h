// The state-effect definitions of one battle and what all its units share of them.
#pragma once
#include <unordered_map>

#include "Screens/Battle/StateEffect/GlobalSefID.h"
#include "Screens/Battle/StateEffect/StateEffectMaster.h"
#include "Screens/Battle/StateEffect/StateEffectTrace.h"

template <>
struct std::hash<GlobalSefID> {
  size_t operator()(const GlobalSefID& id) const {
    return (uint64_t(uint32_t(id.SefID)) * 1000003u + uint32_t(id.BattleUnitID)) * 0x9E3779B97F4A7C15u >> 20;
  }
};

// A level as one battle uses it, with the extra levels of the unit that invoked it first.
struct ActiveLevelStatus {
  const LevelStatus& Org;
  std::vector<const BaseBasicSettings*> BasicSettingsList;
  float Duration = 0;  // DURATION_ETERNAL: without end
  int MaxStack = 0;
  StateEffectConst::InvalidTriggerEvent InvalidTriggerEvent{};
  double FeverValueRatio = 1;
  int FeverValue(const BattleConfig& config) const;
};

class StateEffectDefinition {
 public:
  StateEffectDefinition(GlobalSefID id, const StateSettings& settings) : Id(id), Settings(settings) {}
  // The level of the owner; none when the definition does not apply to it.
  const ActiveLevelStatus* GetLevelStatus(const BattleUnitStatus& owner) const;
  const GlobalSefID Id;
  const StateSettings& Settings;

 private:
  mutable std::vector<std::unique_ptr<ActiveLevelStatus>> _levels;
};

class StateEffectGlobalManager {
 public:
  // The first registration of an id holds for the whole battle.
  void Register(GlobalSefID id, const StateSettings& settings);
  const StateEffectDefinition* Find(GlobalSefID id) const {
    auto it = _index.find(id);
    return it == _index.end() ? nullptr : it->second;
  }
  const std::vector<std::unique_ptr<StateEffectDefinition>>& All() const { return _all; }

  std::unique_ptr<StateEffectTrace> Trace;  // none unless a developer reads along
  int LastInvokeCallNumber = 0;
  // The damage that last started a custom boost; effects with the same boost share it.
  std::unordered_map<const void*, const BattleDamageStatus*> CustomBoostDamage;

 private:
  std::vector<std::unique_ptr<StateEffectDefinition>> _all;  // in the order of registration
  std::unordered_map<GlobalSefID, const StateEffectDefinition*> _index;
};

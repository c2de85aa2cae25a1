/*
 * Keeps the effect definitions registered in a battle and works out which level of one applies to
 * an owner. Register stores the definition and indexes it by id; GetLevelStatus then merges the
 * matching level with the extra levels on first use and hands out the same object afterwards. The
 * merged level points into the settings, which must therefore outlive the definition.
 */
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"

#include "Screens/Battle/Config/BattleConfig.h"
#include "Screens/Battle/StateEffect/Rounding.h"
#include "Screens/Battle/StateEffect/StateEffectUtil.h"
#include "Screens/Battle/Unit/BattleUnitStatus.h"

using StateEffectConst::DURATION_ETERNAL;

int ActiveLevelStatus::FeverValue(const BattleConfig& config) const {
  if (Duration == float(DURATION_ETERNAL)) return 0;
  return CeilInt(config.FeverValueRatio * Duration * FeverValueRatio);
}

void StateEffectGlobalManager::Register(GlobalSefID id, const StateSettings& settings) {
  if (_index.contains(id)) return;
  // The index holds plain pointers; they stay valid while _all grows because each definition has
  // its own allocation.
  _all.push_back(std::make_unique<StateEffectDefinition>(id, settings));
  _index.emplace(id, _all.back().get());
}

const ActiveLevelStatus* StateEffectDefinition::GetLevelStatus(const BattleUnitStatus& owner) const {
  int level = StateEffectUtil::GetLevel(owner, Settings.LevelType, Settings.BuildGroup);
  auto& list = Settings.LevelStatusList;
  auto org = std::ranges::find_if(list, [&](auto& l) { return l.Level == level; });
  if (level == -1 || org == list.end()) return nullptr;
  // Runs parallel to LevelStatusList: the same position means the same level.
  _levels.resize(list.size());
  auto& active = _levels[org - list.begin()];
  if (active) return active.get();

  // Filled once: the extra levels of the first owner stay in force.
  active = std::make_unique<ActiveLevelStatus>(*org);
  active->Duration = org->Duration;
  active->MaxStack = org->MaxStack;
  active->InvalidTriggerEvent = Settings.InvalidTriggerEvent;
  active->FeverValueRatio = Settings.FeverValueRatio;
  for (auto& s : org->BasicSettingsList) active->BasicSettingsList.push_back(s.get());
  for (auto* extra : {&Settings.Extra1LevelStatus, &Settings.Extra2LevelStatus}) {
    if (extra->LevelStatusList.empty()) continue;
    int extraLevel = StateEffectUtil::GetLevel(owner, extra->LevelType, Settings.BuildGroup);
    for (auto& e : extra->LevelStatusList) {
      if (e.Level != extraLevel) continue;
      for (auto& s : e.BasicSettingsList) active->BasicSettingsList.push_back(s.get());
      if (active->Duration > 0) active->Duration += e.DiffDuration;
      // The sum comes before the factor: 10 with DiffDuration 5 and DiffDurationRatio 0.5 becomes
      // 22.5. The second extra level starts from that result.
      if (e.DiffDurationRatio != 0) active->Duration *= e.DiffDurationRatio + 1;
      active->MaxStack += e.DiffMaxStack;
      break;
    }
  }
  // Tests the original value, since a factor may have turned the -1 in active into something else.
  if (org->Duration == -1) active->Duration = float(DURATION_ETERNAL);
  return active.get();
}

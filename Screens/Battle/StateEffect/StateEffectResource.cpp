/*
 * Collects the asset paths that the state effects of a battle refer to. It walks the definitions
 * of the global manager with their levels and extra levels, then the triggers held by each unit,
 * so both must be registered before the call.
 */
#include "Screens/Battle/StateEffect/StateEffectResource.h"

#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicSettings.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/StateEffect/StateEffectTrigger/BaseStateEffectTrigger.h"
#include "Screens/Battle/Unit/BattleUnit.h"

StateEffectResource StateEffectResource::ListOf(const BattleSimulation& battle) {
  StateEffectResource all;
  auto add = [](std::vector<std::string>& list, const std::string& path) {
    // Drops empty paths and repeats, and keeps the order in which paths were first found.
    if (!path.empty() && std::ranges::find(list, path) == list.end()) list.push_back(path);
  };
  auto addKinds = [&](const std::vector<BasicSettingsPtr>& kinds) {
    for (auto& kind : kinds)
      if (auto* trigger = kind->AttachedTrigger()) add(all.ObjectList, trigger->BulletTemplatePath);
  };
  for (auto& definition : battle.StateEffectGlobal->All()) {
    auto& state = definition->Settings;
    for (auto& level : state.LevelStatusList) {
      // A path filled in under settings that are not enabled is left out.
      if (auto& shown = level.TemplateSettings; shown.Enabled)
        add(all.ObjectList, shown.TemplatePath), add(all.SoundList, shown.SoundPath);
      if (auto& fired = level.FireEffectSettings; fired.Enabled)
        add(all.ObjectList, fired.FireTemplatePath), add(all.SoundList, fired.FireSoundPath);
      addKinds(level.BasicSettingsList);
    }
    for (auto* extra : {&state.Extra1LevelStatus, &state.Extra2LevelStatus})
      for (auto& level : extra->LevelStatusList) addKinds(level.BasicSettingsList);
  }
  // Triggers that units already hold are separate from those attached by kinds above; a bullet
  // found both ways is still listed once.
  for (auto* unit : battle.BattleUnitList)
    for (auto event : StateEffectMaster::EVENTS)
      for (auto* trigger : unit->StateEffect.FindTriggerList(event, StateEffectConst::StateEffectID::NONE))
        add(all.ObjectList, trigger->Settings->BulletTemplatePath);
  return all;
}

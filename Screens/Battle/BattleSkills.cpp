/*
 * Gathers the skill libraries a battle needs and looks skills up in them. LoadAsync first builds a
 * throwaway simulation to learn which keys its units name, then waits for one library per key and
 * hands the set out as const. Find reads from that same map.
 */
#include "Screens/Battle/BattleSkills.h"

#include "Screens/Battle/Stage/BattleAssetLoaders.h"
#include "Screens/Battle/StateEffect/StateEffectLibrary.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;
using enum MasterKey::Kind;

static constexpr MasterKey DEFAULT_COMMON{COMMON, UnitSkillConfigAssetLoader::DEFAULT_UNIT};

static Task<std::shared_ptr<StateEffectLibrary>> LoadSkills(BattleAssetAdapter& loaders, MasterKey key) {
  auto& items = loaders.ItemSkillConfigLoader;
  switch (key.Of) {
    case JOB:
      return items.GetJobAssetAsync(UnitConst::Job(key.Id));
    case JOB_EXTRA:
      return items.GetJobExtraAssetAsync(UnitConst::Job(key.Job), key.Id);
    case ARTIFACT:
      return items.GetArtifactAssetAsync(key.Id);
    case CATALYST:
      return items.GetCatalystAssetAsync(key.Id);
    case STAGE_GIMMICK:
      return items.GetStageGimmickAssetAsync(key.Id);
    default:
      return loaders.SkillConfigLoader.GetAssetAsync(key.Id);
  }
}

Task<std::shared_ptr<const BattleSkills>> BattleSkills::LoadAsync(
    Ptr<BattleAssetAdapter> loaders, BattleAssets::StartRecords start,
    std::shared_ptr<const BattleAssets> tuning) {
  auto skills = std::make_shared<BattleSkills>();
  // Makes the entry even if no unit names it, since Find falls back on it.
  skills->_libraries[DEFAULT_COMMON];
  const BattleMasters none;  // units that have no skills yet tell which ones they need
  const BattleSimulation bare(*start, none, tuning->Config, tuning->StageConfig, tuning->UnitConfig);
  // A key shared by several units makes one entry, so it is loaded once.
  for (auto* unit : bare.BattleUnitList)
    for (auto& use : unit->GetMasterList()) skills->_libraries[use.Key];
  std::vector<Task<std::shared_ptr<StateEffectLibrary>>> loads;
  for (auto& [key, _] : skills->_libraries) loads.push_back(LoadSkills(*loaders, key));
  const auto loaded = co_await WhenAll(std::move(loads));
  size_t next = 0;
  // The map has not changed since the loads were queued, so walking it again in key order pairs
  // each result with its key.
  for (auto& [_, library] : skills->_libraries) library = loaded[next++];
  co_return skills;
}

// A missing or null library counts as no match. Only COMMON keys fall back, and the test against
// DEFAULT_COMMON ends the recursion.
const StateEffectMaster* BattleSkills::Find(const MasterKey& key) const {
  auto found = _libraries.find(key);
  auto* master = found != _libraries.end() && found->second ? found->second->Find(key) : nullptr;
  return master || key.Of != COMMON || key == DEFAULT_COMMON ? master : Find(DEFAULT_COMMON);
}

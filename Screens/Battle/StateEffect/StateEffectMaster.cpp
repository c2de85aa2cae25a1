/*
 * Turns a shared definition into the form a battle works with: a copy with its sub-masters folded
 * in, its settings built and its local ids moved into a group's number range. Build looks into the
 * source's own cache first, so one group gets one object, and apart from that cache the source
 * stays unchanged.
 */
#include "Screens/Battle/StateEffect/StateEffectMaster.h"

#include "Screens/Battle/Unit/BattleUnitStatus.h"

using StateEffectConst::StateEffectID;

int StateEffectMaster::EventIndex(StateEffectConst::TriggerEvent event) {
  auto it = std::ranges::find(EVENTS, event);
  return it == EVENTS.end() ? -1 : int(it - EVENTS.begin());
}

bool StateEffectMaster::MasterConditionSettings::IsMatch(const BattleUnitStatus& unit) const {
  return (!int(Team) || Team == unit.Team) && (!int(Camp) || Camp == unit.Camp) &&
         (!int(Job) || Job == unit.Job) && (!UnitId || UnitId == unit.UnitId);
}

// Ids outside 1 to 9999 pass unchanged, so a second shift does no harm: with group 2, id 15
// becomes 20015 and then stays.
void StateEffectMaster::GroupShift(StateEffectID& id, int group) {
  if (int(id) >= 1 && int(id) <= 9999) id = StateEffectID(int(id) + group * SEFID_GROUP_SHIFT);
}
void StateEffectMaster::GroupShift(std::vector<StateEffectID>& list, int group) {
  for (auto& id : list) GroupShift(id, group);
}

void StateEffectMaster::MergeSubMasterForClone(StateEffectMaster& clone) {
  for (auto& subMaster : clone.SubMasterList) {
    if (!subMaster) continue;
    // A copy again, because sub-masters are shared; the recursion fills it with its own
    // sub-masters before its lists are appended.
    StateEffectMaster sub = *subMaster;
    MergeSubMasterForClone(sub);
    clone.StateSettingsList.insert(clone.StateSettingsList.end(), sub.StateSettingsList.begin(),
                                   sub.StateSettingsList.end());
    for (size_t i = 0; i < EVENTS.size(); ++i)
      clone.TriggerLists[i].insert(clone.TriggerLists[i].end(), sub.TriggerLists[i].begin(),
                                   sub.TriggerLists[i].end());
  }
}

const StateEffectMaster& StateEffectMaster::Build(const StateEffectMaster& master, int group) {
  for (auto& [g, built] : master._built.list)
    if (g == group) return *built;
  auto built = std::make_unique<StateEffectMaster>(master);
  MergeSubMasterForClone(*built);
  auto buildSettings = [&](std::vector<BasicSettingsPtr>& list) {
    for (auto& settings : list) {
      // Cloned before the shift and Build, which would otherwise change the settings held by the
      // source.
      auto copy = settings->Clone();
      if (group) copy->OnGroupShift(group);
      copy->Build();
      settings = std::move(copy);
    }
  };
  for (auto& state : built->StateSettingsList) {
    if (group) {
      GroupShift(state.StateEffectID, group);
      state.BuildGroup = StateEffectConst::StateEffectGroup(group);
    }
    for (auto& level : state.LevelStatusList) {
      buildSettings(level.BasicSettingsList);
      for (auto& must : level.MustStateEffectList) GroupShift(must.StateEffectID, group);
      GroupShift(level.InterLockEndStateEffectIDList, group);
    }
    for (auto* extra : {&state.Extra1LevelStatus, &state.Extra2LevelStatus})
      for (auto& level : extra->LevelStatusList) buildSettings(level.BasicSettingsList);
  }
  if (group)
    for (auto& list : built->TriggerLists)
      for (auto& trigger : list) trigger.ChildSettings.OnGroupShift(group);
  // The list may move its entries when it grows, but the unique_ptr keeps each master in place, so
  // references returned earlier stay valid.
  master._built.list.emplace_back(group, std::move(built));
  return *master._built.list.back().second;
}

#include "Screens/BattleResult/BattleResultUnitActivityPageUI.h"

#include "Screens/BattleResult/BattleResultUnitActivityItemUI.h"

using namespace Engine;
using UnitConst::ActivityTagType;
using UnitConst::TeamType;

COMPONENT(BattleResultUnitActivityPageUI)
FIELDS_IN(BattleResultUnitActivityPageUI, Component, _orgUnitActivityItemUI, _rtfRootActivityItem,
          _canvasGroup, _animator, _itemShowDelay)

// The side and the unit that earned a tag; the player's units come first.
static std::pair<TeamType, int> HolderOf(ActivityTagType tag, const BattleStatsParam& stats) {
  for (auto team : {TeamType::PLAYER, TeamType::ENEMY})
    for (auto& unit : team == TeamType::PLAYER ? stats.LeftStatusList : stats.RightStatusList)
      if (unit.ActivityTag & int(tag)) return {team, unit.UnitId};
  return {TeamType::NONE, 0};
}

Task<> BattleResultUnitActivityPageUI::OpenAsync(BattleStageConfig::UnitActivitySettings activitySettings,
                                                 std::optional<BattleStatsParam> statsParam, bool hasEffect) {
  std::vector<Ptr<BattleResultUnitActivityItemUI>> items;
  std::vector<Task<>> loads;
  std::set<int> shown;
  for (auto tag : activitySettings.ShowActivityTagList) {
    auto card = _orgUnitActivityItemUI->object()->Clone(_rtfRootActivityItem);
    card->SetActive(true);
    auto item = items.emplace_back(card->Get<BattleResultUnitActivityItemUI>());
    auto [team, unitId] = statsParam ? HolderOf(tag, *statsParam) : std::pair(TeamType::NONE, 0);
    const bool isAgain = !shown.insert(unitId).second;
    loads.push_back(item->Init(statsParam ? tag : ActivityTagType::NONE, team, unitId, isAgain));
  }
  co_await WhenAll(std::move(loads), token());

  _canvasGroup->alpha = 1;
  const bool isStaged = statsParam && hasEffect;
  for (auto& item : items) {
    item->Show(isStaged);
    if (isStaged) co_await Seconds(_itemShowDelay, Clock::UNSCALED, token());
  }
  if (!isStaged) Show();
}

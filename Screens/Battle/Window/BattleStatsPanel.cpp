#include "Screens/Battle/Window/BattleStatsPanel.h"

#include "Screens/Battle/Window/BattleStatsUnit.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"

using namespace Engine;

COMPONENT(BattleStatsPanel)
FIELDS_IN(BattleStatsPanel, Component, _rootWin, _rootLose, _rootClear, _rootFailed, _emptyObj, _rootTitle,
          _icon, StatsUnits)

constexpr int PLAIN_FRAME_ID = 1;

void BattleStatsPanel::Init(ResultType type, int unitId, const std::string& name, bool isLeft) {
  const bool isVersus = type == ResultType::Win || type == ResultType::Lose;
  const bool isQuest = type == ResultType::Clear || type == ResultType::Failed;
  _rootWin->SetActive(type == ResultType::Win);
  _rootLose->SetActive(type == ResultType::Lose);
  _rootClear->SetActive(isLeft && type == ResultType::Clear);
  _rootFailed->SetActive(isLeft && type == ResultType::Failed);
  _rootTitle->text = name;
  _rootTitle->object()->SetActive(isVersus || (isQuest && !isLeft));
  _icon->object()->SetActive(isVersus || (isQuest && isLeft));
  if (_icon->object()->active()) _icon->Init(unitId, PLAIN_FRAME_ID);
}

void BattleStatsPanel::SetUnits(const std::vector<BattleStatsUnitStatus>& units,
                                const BattleStatsUnitStatus* mvp) {
  BattleStatsUnitStatus total;
  for (auto& unit : units) {
    total.FireTotalDamage += unit.FireTotalDamage;
    total.TargetTotalDamage += unit.TargetTotalDamage;
    total.TotalRecovery += unit.TotalRecovery;
  }
  for (auto& row : StatsUnits) row->object()->SetActive(false);
  size_t shown = 0;
  for (auto& unit : units) {
    if (unit.UnitId <= 0 || shown == StatsUnits.size()) continue;
    auto& row = StatsUnits[shown++];
    row->object()->SetActive(true);
    row->Set(unit, total, &unit == mvp);
  }
  _emptyObj->SetActive(shown == 0);
}

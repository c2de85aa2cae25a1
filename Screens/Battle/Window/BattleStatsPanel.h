// One side of the statistics: who it was, how it ended for them, and a row for each unit.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Battle/Window/BattleStatsParam.h"
#include "Scripts/Const/BattleConst.h"

class BattleStatsUnit;
class FavoriteIcon;

class BattleStatsPanel : public Engine::Component {
 public:
  HAS_FIELDS
  using ResultType = BattleConst::ResultType;
  void Init(ResultType type, int unitId, const std::string& name, bool isLeft);
  // Units beyond the rows count in the totals only.
  void SetUnits(const std::vector<BattleStatsUnitStatus>& units, const BattleStatsUnitStatus* mvp);

 private:
  Engine::Ptr<Engine::SceneObject> _rootWin, _rootLose, _rootClear, _rootFailed, _emptyObj;
  Engine::Ptr<Engine::Label> _rootTitle;
  Engine::Ptr<FavoriteIcon> _icon;
  std::vector<Engine::Ptr<BattleStatsUnit>> StatsUnits;
};

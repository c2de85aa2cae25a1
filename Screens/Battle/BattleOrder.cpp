#include "Screens/Battle/BattleOrder.h"

std::shared_ptr<BattleStartParams> BattleOrder::ToStartParams() const {
  auto start = std::make_shared<BattleStartParams>();
  auto& request = *start->Request;
  request.StageMode(mode);
  request.StageAreaId = area;
  request.StageId = stage;
  request.BattleIndex = index;
  request.BattleContentParams = content;
  request.PvpEnemyUserID = opponent.userId;
  request.PvpEnemyUserName = opponent.name;
  request.PvpEnemyUserFavoriteUnitID = opponent.favoriteUnitId;
  request.IsRematch = opponent.isRematch;
  start->ResultEvent = {onWin, onLose, onFinishError, hidesResult};
  start->PauseEvent = {onAbort, abortWarning, retryWarning};
  return start;
}

// What follows a battle of the tour: its content on the result screen, and where each of its buttons leads.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Legion/LegionCellPos.h"
#include "Scripts/Common/MasterData/MstLegionMap.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UserData/LegionEnemy.h"

class LegionBattleController;

// A battle as it was launched.
struct LegionBattle {
  std::shared_ptr<LegionBattleController> controller;
  LegionCellPos place;
  MstLegionObject venue;
  LegionEnemyStatus enemy;
  bool isAtBossVenue = false;  // against its boss or one of its guards
};

namespace LegionBattleResults {
using Parent = Engine::Ptr<Engine::SceneObject>;
Engine::Task<> SetUpBattleResult(LegionBattle battle, bool isWin, APIResult reply, Parent parent);
Engine::Task<> SetUpBattleResultForBossReplay(std::string venueName, int64_t damage, Parent parent);

bool IsAlive(ScreenName screen);
Engine::Task<> ReturnTo(ScreenName screen, SceneParameters parameters = {});
// Uncovers the map where it is still alive, else opens it.
Engine::Task<> BackToMap(std::shared_ptr<LegionBattleController> controller);
}  // namespace LegionBattleResults

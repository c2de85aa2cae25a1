// Turns an enemy of a tour venue into a battle: it opens the party screen with the tour's rules, and the
// results lead on from there. Its screen and the battles that it has launched share it.
#pragma once
#include "Engine/Core/PerPlayer.h"
#include "Engine/Engine.h"
#include "Scripts/Common/UserData/LegionEnemy.h"

class LegionCell;

class LegionBattleController : public std::enable_shared_from_this<LegionBattleController> {
 public:
  static inline Engine::PerPlayer<bool> IsPlaySilentBattle;  // the player's last choice in a venue battle

  Engine::Event<> OnBackCloseSceneEvent;    // the tour screen below is in front again
  Engine::Event<LegionCell*> OnOccupyCell;  // a win has taken the venue while the map was alive

  // Both end when the party screen has been asked for.
  Engine::Task<> ToNormalBattle(LegionCell* venue, LegionEnemyStatus enemy, Engine::Token cancel);
  Engine::Task<> ToBossOrGuardBattle(LegionCell* venue, LegionEnemyStatus enemy, Engine::Token cancel);
};

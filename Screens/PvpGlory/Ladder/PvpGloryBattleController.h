// One match of the star stage. Its battles are decided unseen and then shown as replays, the last of which
// ends in the result. The battles carry copies of it, so it outlives the ladder's screen.
#pragma once
#include "Screens/Battle/Request/BattleRequest.h"
#include "Screens/Pvp/Rival.h"
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Screens/PvpGlory/Ladder/PvpGloryResultContentBase.h"
#include "Screens/PvpGlory/PvpGloryRecords.h"

class PvpGloryBattleController {
 public:
  // `refreshTopView` follows a match that the server has refused.
  PvpGloryBattleController(const PvpGloryRival& rival, int canBattleCount, Engine::Action<> refreshTopView);
  void AddEnemyTeam(const APIResult& units) { _rival.AddParty(units); }
  void EntryBattle(const PvpMatch::Parties& userPartyAttack) const;

 private:
  BattleRequest::OnError GetOnErrorBattleApi() const;
  PvpMatch::ResultProcs Procs(int battleIndex) const;
  static Engine::Task<> FinishBattle(PvpGloryBattleController match, int battleIndex, APIResult reply,
                                     Engine::Ptr<Engine::SceneObject>);
  static Engine::Task<> StartBattle(PvpGloryBattleController match, int battleIndex);

  Rival _rival;
  Engine::Value::Map _contentParams;
  PvpGloryResultContentBase::Outcome _outcome;
  Engine::Action<> _refreshTopView;
};

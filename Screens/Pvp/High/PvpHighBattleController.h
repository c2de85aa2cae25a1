// One match of the high league: battle follows battle until the server says that it is decided. The battles
// carry copies of it, so it outlives the league's screen.
#pragma once
#include "Screens/Pvp/Rival.h"
#include "Screens/Pvp/Shared/PvpMatch.h"

class PvpHighBattleController {
 public:
  static constexpr int MAX_BATTLE_COUNT = 3;
  // `resultEventOnSkip` refreshes the screen that has stayed below a skipped match.
  PvpHighBattleController(Rival rival, bool isSkip, int canBattleCount, Engine::Action<> resultEventOnSkip)
      : _rival(std::move(rival)),
        _isSkip(isSkip),
        _canBattleCount(canBattleCount),
        _resultEventOnSkip(std::move(resultEventOnSkip)) {}
  void EntryBattle(const PvpMatch::Parties& userPartyAttack) const;
  // For the replays of the history.
  static PvpMatch::ResultProcs ReplayProcs();

 private:
  PvpMatch::ResultProcs Procs(int battleIndex) const;
  static Engine::Task<> OnBattleEnd(PvpHighBattleController match, int battleIndex, bool isWin,
                                    APIResult reply, Engine::Ptr<Engine::SceneObject> parent);
  static Engine::Task<> StartBattle(PvpHighBattleController match, int battleIndex);

  Rival _rival;
  bool _isSkip;
  int _canBattleCount;
  Engine::Action<> _resultEventOnSkip;
};

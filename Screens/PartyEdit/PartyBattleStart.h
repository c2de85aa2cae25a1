// Everything that a battle needs, taken along when the party screen goes: a story may come before the battle,
// and the song card stands until the stage is ready.
#pragma once
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/Window/SongCardLoading.h"

struct PartyEditOrder;

class PartyBattleStart {
 public:
  using Shared = std::shared_ptr<PartyBattleStart>;
  PartyBattleStart(std::shared_ptr<PartyEditOrder> order, BattleStartParams::RequestParams::DeckParams deck,
                   bool isSilent);
  bool LacksOpponent() const;  // in the modes that are fought against another player

  static Engine::Task<bool> StartBattle(Shared start);  // whether the battle was opened
  static Engine::Task<> PlayStoryBefore(Shared start);

 private:
  static Engine::Task<> CoverStage(Shared start);
  void OnResponse(const APIResult& reply);
  bool ShowsOnlyResult() const;

  std::shared_ptr<PartyEditOrder> _order;
  std::shared_ptr<BattleStartParams> _params;
  BattleLauncher::PlayMode _playMode{};
  std::shared_ptr<SongCardLoading> _songCard = std::make_shared<SongCardLoading>();
};

// Everything that a battle needs, taken along when the party screen goes: a story may come before the battle,
// and the song card stands until the stage is ready.
#pragma once
#include "Screens/Battle/BattleLauncher.h"
#include "Scripts/Common/Network/APIResult.h"

struct PartyBattleStart {
  std::shared_ptr<BattleStartParams> Params = std::make_shared<BattleStartParams>();
  BattleLauncher::PlayMode Mode{};
  bool KeepsPartyEdit = false;  // a silent battle that leaves the screen as it is
  std::function<void()> OnStart;
  std::function<Engine::Task<>()> BattleReady;
  std::function<void(const APIResult&)> OnEnd;
  std::function<void(bool)> OnResultLiveStatus;
  BattleRequest::OnError OnApiError;

  static Engine::Task<> Run(std::shared_ptr<PartyBattleStart> start);
  static Engine::Task<> PlayStoryBefore(std::shared_ptr<PartyBattleStart> start, int episodeId);
};

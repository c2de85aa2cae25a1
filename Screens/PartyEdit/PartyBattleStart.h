// Everything that a battle needs, taken along when the party screen goes: a story may come before the battle,
// and the song card stands until the stage is ready. Of the screen's parameters it reads:
//
//   "battle_content_params" Value::Map; "enemy_user_id", "enemy_user_name", "enemy_user_favorite_unit_id",
//   "is_rematch"; "winProc", "loseProc", "finishErrorProc", "forceInvokeResultEvent", "abortProc",
//   "abortAdditionalMessage", "retryAdditionalMessage" as in BattleStartParams; "isSilentInPartyEdit",
//   "ReservedBackgroundStageMode"; and the events below.
#pragma once
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/Window/SongCardLoading.h"
#include "Scripts/Common/Network/APIResult.h"

class PartyBattleStart {
 public:
  using Shared = std::shared_ptr<PartyBattleStart>;
  PartyBattleStart(const SceneParameters& parameters, BattleStartParams::RequestParams::DeckParams deck,
                   bool isSilent);
  bool LacksOpponent() const;  // in the modes that are fought against another player

  static Engine::Task<bool> StartBattle(Shared start);  // whether the battle was opened
  static Engine::Task<> PlayStoryBefore(Shared start, int episodeId);

 private:
  void ReadRequest(const SceneParameters& parameters);
  void ReadEvents(const SceneParameters& parameters);
  void OnResponse(const Engine::Value& reply);

  std::shared_ptr<BattleStartParams> _params = std::make_shared<BattleStartParams>();
  BattleConst::StageMode _stageMode;
  BattleLauncher::PlayMode _playMode{};
  bool _isSilentInPartyEdit;
  std::shared_ptr<SongCardLoading> _songCard = std::make_shared<SongCardLoading>();
  Engine::Task<> _songCardComing;

  std::function<void()> _startButtonEvent;
  std::function<Engine::Task<>()> _battleReadyEvent;
  std::function<void(const APIResult&)> _onEnd;
  std::function<void(bool)> _onResultLiveStatus;
  BattleRequest::OnError _onApiError;
};

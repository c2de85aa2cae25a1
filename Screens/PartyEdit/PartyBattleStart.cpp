#include "Screens/PartyEdit/PartyBattleStart.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/PartyEdit/PartyEditSceneManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;
using BattleConst::StageMode;
using PlayMode = BattleLauncher::PlayMode;

static constexpr uint32_t GUARD = FadeController::FLAG_TOUCH_GUARD_START_BATTLE_LAUNCHER;
static constexpr float START_DELAY = .66f, MUSIC_FADE = 1;

// ---------------------------------------------------------------- what is taken along
PartyBattleStart::PartyBattleStart(const SceneParameters& parameters,
                                   BattleStartParams::RequestParams::DeckParams deck, bool isSilent)
    : _stageMode(StageMode(parameters.GetValue("stage_mode", 0))),
      _isSilentInPartyEdit(parameters.GetValue("isSilentInPartyEdit", false)) {
  const auto reserved = StageMode(parameters.GetValue("ReservedBackgroundStageMode", 0));
  if (isSilent)
    _playMode = PlayMode::SILENT;
  else if (reserved != StageMode::NONE && reserved == _stageMode)
    _playMode = PlayMode::BACKGROUND;
  _params->Request->PlayerDeck = std::move(deck);
  ReadRequest(parameters);
  ReadEvents(parameters);
}
void PartyBattleStart::ReadRequest(const SceneParameters& parameters) {
  auto& request = *_params->Request;
  request.StageMode(_stageMode);
  request.StageAreaId = parameters.GetValue("area_id", 0);
  request.StageId = parameters.GetValue("stage_id", 0);
  if (parameters.GetValue("party_edit_mode", 0) == PartyEditSceneManager::PartyEditModeOnceOnStartAndLose)
    request.BattleIndex = parameters.GetValue("battle_index", 0);
  parameters.TryGetValue("battle_content_params", request.BattleContentParams);
  if (!PartyEditSceneManager::IsStageModeSelectPvpEnemy(_stageMode)) return;
  request.PvpEnemyUserID = parameters.GetValue<int64_t>("enemy_user_id");
  request.PvpEnemyUserName = parameters.GetValue<std::string>("enemy_user_name");
  request.PvpEnemyUserFavoriteUnitID = parameters.GetValue("enemy_user_favorite_unit_id", 0);
  request.IsRematch = parameters.GetValue("is_rematch", false);
}
void PartyBattleStart::ReadEvents(const SceneParameters& parameters) {
  // An event of the wrong type is the calling mode's mistake, and raises.
  auto read = [&](const char* key, auto& field) { field = parameters.GetValue(key, field); };
  read("winProc", _params->ResultEvent.WinProc);
  read("loseProc", _params->ResultEvent.LoseProc);
  read("finishErrorProc", _params->ResultEvent.ErrorProc);
  read("forceInvokeResultEvent", _params->ResultEvent.ForceInvokeResultEvent);
  read("abortProc", _params->PauseEvent.AbortProc);
  read("abortAdditionalMessage", _params->PauseEvent.AbortAdditionalMessage);
  read("retryAdditionalMessage", _params->PauseEvent.RetryAdditionalMessage);
  read("startButtonEvent", _startButtonEvent);
  read("battleReadyEvent", _battleReadyEvent);
  read("on_end", _onEnd);
  read("onResultLiveStatus", _onResultLiveStatus);
  read("onApiError", _onApiError);
}
bool PartyBattleStart::LacksOpponent() const {
  return PartyEditSceneManager::IsStageModeSelectPvpEnemy(_stageMode) && _params->Request->PvpEnemyUserID < 1;
}

// ---------------------------------------------------------------- on stage
Task<bool> PartyBattleStart::StartBattle(Shared start) {
  auto hub = Common::Inst();
  if (start->_startButtonEvent) start->_startButtonEvent();
  std::optional<TouchGuardScope> guard(GUARD);
  co_await Seconds(START_DELAY, hub->token());
  if (LabyrinthAPI::HasInstance() && LabyrinthAPI::Inst()->IsPlayBackGround) {
    guard.reset();
    if (co_await LabyrinthAPI::ShowAlertBackGroundPlayingConfirmWindow(hub->token())) co_return false;
    guard.emplace(GUARD);
  }

  const bool isOpened = co_await hub->BattleLauncher->OpenAsync(
      start->_params, {.OnResponse = [start](const Value& reply) { start->OnResponse(reply); },
                       .Mode = start->_playMode,
                       .StartingEvent = start->_battleReadyEvent,
                       .OnApiError = start->_onApiError});

  if (start->_songCardComing) co_await start->_songCardComing;  // else a slow card would cover the battle
  guard.reset();
  co_await start->_songCard->Hide(isOpened);
  if (start->_onResultLiveStatus) start->_onResultLiveStatus(isOpened);
  co_return isOpened;
}
void PartyBattleStart::OnResponse(const Value& reply) {
  UserData::Inst().UpdateData(reply);
  const bool isSilent = _playMode == PlayMode::SILENT;
  auto changer = ScreenChanger::Current();
  if (!isSilent && _playMode != PlayMode::BACKGROUND) {
    SoundManager::Inst()->StopBGM(MUSIC_FADE);
    _songCardComing = _songCard->Show(reply["stage"]["song"]["song_id"].Or(0));
  } else if (changer && !(isSilent && _isSilentInPartyEdit)) {
    changer->Remove(ScreenName::PartyEdit);
  }
  if (_onEnd) _onEnd(APIResult(reply));
}

// The story has taken the party screen's place: without a battle only home is left.
static Task<> StartAfterStory(PartyBattleStart::Shared start) {
  if (co_await PartyBattleStart::StartBattle(start)) co_return;
  co_await ScreenFlows::Open(ScreenName::Home, {}, ScreenFlows::How::Single);
}
Task<> PartyBattleStart::PlayStoryBefore(Shared start, int episodeId) {
  SceneParameters parameters;
  parameters.SetValue("pre_episode_id", episodeId);
  parameters.SetValue("onFinishAdv", std::function<void()>([start] { StartAfterStory(start).Forget(); }));
  return ScreenFlows::Open(ScreenName::PlayAdv, std::move(parameters), ScreenFlows::How::Single);
}

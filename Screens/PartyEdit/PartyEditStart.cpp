// How the work on the party screen ends: the teams are saved, or go on stage.
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/PartyEdit/PartyBattleStart.h"
#include "Screens/PartyEdit/PartyEditSceneManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Loading/SceneLoadingGauge.h"
#include "Scripts/Common/Loading/SongListView.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstMusic.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;
using PlayMode = BattleManager::BattlePlayMode;
using RequestParams = BattleStartParams::RequestParams;

void PartyEditSceneManager::StartButtonEvent() {
  SoundManager::Inst()->PlayOKButtonSE();
  if (IsStageModeSaveOnlyOnEnd(_stageMode)) return SaveParty().Forget();
  auto start = BattleStart();
  if (!start) return;
  const int episode = Parameter("pre_episode_id", 0);
  const bool hasStory = episode > 0 && !_checkStorySkip->IsOn() && GlobalFooter::CanShow(ScreenName::PlayAdv);
  (hasStory ? PartyBattleStart::PlayStoryBefore(start, episode) : PartyBattleStart::Run(start)).Forget();
}

RequestParams::DeckParams PartyEditSceneManager::Deck() const {
  RequestParams::DeckParams deck;
  for (int team = 0; team < _teams.Count(); ++team) {
    auto& layer = deck.DeckLayerList.emplace_back();
    layer.BattleIndex = team;
    for (int i = 0; i < PARTY_UNIT_MAX; ++i) {
      auto& slot = layer.DeckSlotList.emplace_back();
      auto& unit = _teams.At(team, i);
      slot.SlotId = i + 1;
      slot.SetRefUnit(unit.UserUnitRefId, RequestParams::UnitRefType(unit.UserUnitRefType));
      slot.FollowSlotId = _teams.Follow.GetFollowUserUnitIndex(unit) + 1;
    }
  }
  return deck;
}

Task<> PartyEditSceneManager::SaveParty() {
  TouchGuardScope guard(FadeController::FLAG_TOUCH_GUARD_START_BATTLE_LAUNCHER);
  auto start = std::make_shared<BattleStartParams>();
  auto& request = *start->Request;
  request.StageMode(_stageMode);
  request.StageAreaId = Parameter("area_id", 0);
  request.StageId = Parameter("stage_id", 0);
  request.IsSaveOnly = true;
  request.BattleContentParams.Set("party_id", Parameter("party_id", 0));
  request.PlayerDeck = Deck();
  const Value reply = co_await BattleRequest::StartBattleAsync(start);
  if (reply.IsNil()) co_return;  // nothing is saved, so nothing may be lost
  UserData::Inst().UpdateData(reply);
  if (auto onEnd = Parameter<OnReply>("on_end")) onEnd(APIResult(reply));
  RemoveToPartyEditScene();
}

std::shared_ptr<PartyBattleStart> PartyEditSceneManager::BattleStart() const {
  auto start = std::make_shared<PartyBattleStart>();
  auto& bag = *_currentSceneParmeters;
  auto& params = *start->Params;
  auto& request = *params.Request;
  request.StageMode(_stageMode);
  request.StageAreaId = Parameter("area_id", 0);
  request.StageId = Parameter("stage_id", 0);
  if (_partyEditMode == PartyEditModeOnceOnStartAndLose) request.BattleIndex = _currentBattleIndex;
  if (IsStageModeSelectPvpEnemy(_stageMode)) {
    request.PvpEnemyUserID = Parameter<int64_t>("enemy_user_id");
    if (request.PvpEnemyUserID < 1) return {};
    request.PvpEnemyUserName = Parameter<std::string>("enemy_user_name");
    request.PvpEnemyUserFavoriteUnitID = Parameter("enemy_user_favorite_unit_id", 0);
    request.IsRematch = Parameter("is_rematch", false);
  }
  request.PlayerDeck = Deck();
  bag.TryGetValue("battle_content_params", request.BattleContentParams);
  bag.TryGetValue("winProc", params.ResultEvent.WinProc);
  bag.TryGetValue("loseProc", params.ResultEvent.LoseProc);
  bag.TryGetValue("finishErrorProc", params.ResultEvent.ErrorProc);
  bag.TryGetValue("forceInvokeResultEvent", params.ResultEvent.ForceInvokeResultEvent);
  bag.TryGetValue("abortProc", params.PauseEvent.AbortProc);
  bag.TryGetValue("abortAdditionalMessage", params.PauseEvent.AbortAdditionalMessage);
  bag.TryGetValue("retryAdditionalMessage", params.PauseEvent.RetryAdditionalMessage);

  const auto reserved = StageMode(Parameter("ReservedBackgroundStageMode", 0));
  if (_isSilentBattle)
    start->Mode = PlayMode::SILENT;
  else if (reserved != StageMode::NONE && reserved == _stageMode)
    start->Mode = PlayMode::BACKGROUND;
  start->KeepsPartyEdit = Parameter("isSilentInPartyEdit", false);
  bag.TryGetValue("startButtonEvent", start->OnStart);
  bag.TryGetValue("battleReadyEvent", start->BattleReady);
  bag.TryGetValue("on_end", start->OnEnd);
  bag.TryGetValue("onResultLiveStatus", start->OnResultLiveStatus);
  bag.TryGetValue("onApiError", start->OnApiError);
  return start;
}

// ---------------------------------------------------------------- on stage
// Fills over two seconds while nobody knows how long it takes.
static Task<> FillGauge(std::shared_ptr<bool> isLoading) {
  auto panel = Common::Inst()->LoadingPanel;
  for (int count = 0; *isLoading && count <= 120; ++count) {
    panel->Gauge()->SetProgress(.9f * std::min(1.f, float(count) / 120));
    co_await NextFrame(panel->token());
  }
}
static Task<> ShowSong(Value reply, std::shared_ptr<bool> isLoading) {
  auto hub = Common::Inst();
  SoundManager::Inst()->StopBGM(1);
  hub->GlobalFooter()->SlideOutUI();
  hub->GlobalMenu()->SlideOutUI();
  SongListView::SongListViewData card;
  if (auto* song = MasterData::Inst().MASTER_SONG_LIST.Find(reply["stage"]["song"]["song_id"].Or(0)))
    card = {song->title, song->detail, song->load_bg_path, AppConstData::Unit::Camp(song->camp_id)};
  auto view = hub->LoadingPanel->SongListView();
  co_await view->SetupView(card);
  co_await hub->Fade->SetupFadeImageType(FadeController::FadeImageType::SONG_LIST);
  co_await hub->Fade->Out(.1f, true, false);
  hub->LoadingPanel->ShowDownloadGauge(true);
  co_await view->Show(true, .3f);
  FillGauge(isLoading).Forget();
}

Task<> PartyBattleStart::Run(std::shared_ptr<PartyBattleStart> start) {
  auto hub = Common::Inst();
  TouchGuardScope guard(FadeController::FLAG_TOUCH_GUARD_START_BATTLE_LAUNCHER);
  if (start->OnStart) start->OnStart();
  co_await Seconds(.66, hub->token());

  auto isLoading = std::make_shared<bool>(true);
  auto song = std::make_shared<std::optional<Task<>>>();
  BattleLauncher::OpenOptions options;
  options.Mode = start->Mode;
  options.OnApiError = start->OnApiError;
  options.StartingEvent = start->BattleReady;
  options.OnResponse = [start, song, isLoading](const Value& reply) {
    UserData::Inst().UpdateData(reply);
    if (start->Mode != PlayMode::SILENT && start->Mode != PlayMode::BACKGROUND)
      song->emplace(ShowSong(reply, isLoading));
    else if (auto changer = ScreenChanger::Current();
             changer && !(start->Mode == PlayMode::SILENT && start->KeepsPartyEdit))
      changer->Remove(int(ScreenName::PartyEdit));
    if (start->OnEnd) start->OnEnd(APIResult(reply));
  };
  const bool isOpened = co_await hub->BattleLauncher->OpenAsync(start->Params, std::move(options));

  if (*song) {  // it may still be on its way in
    co_await std::move(**song);
    co_await hub->LoadingPanel->SongListView()->Show(false, .3f);
    if (!isOpened) {  // back to where the player was
      hub->GlobalFooter()->SlideInUI();
      hub->GlobalMenu()->SlideInUI();
      SoundManager::Inst()->PlayHomeBGM();
    }
  }
  *isLoading = false;
  guard.Release();
  if (*song) {
    hub->LoadingPanel->Gauge()->SetProgress(1);
    co_await hub->Fade->In(.1f);
  }
  if (start->OnResultLiveStatus) start->OnResultLiveStatus(isOpened);
  if (!*song) co_return;
  co_await Seconds(.1, hub->token());
  hub->LoadingPanel->ShowDownloadGauge(false);
}

// The story takes the screen's place, so all that the battle needs goes with it.
Task<> PartyBattleStart::PlayStoryBefore(std::shared_ptr<PartyBattleStart> start, int episodeId) {
  SceneParameters parameters;
  parameters.SetValue("pre_episode_id", episodeId);
  parameters.SetValue("onFinishAdv", std::function<void()>([start] {
                        auto onResult = start->OnResultLiveStatus;
                        start->OnResultLiveStatus = [onResult](bool isOpened) {
                          if (onResult) onResult(isOpened);
                          if (auto changer = isOpened ? Ptr<ScreenChanger>() : ScreenChanger::Current())
                            changer->Execute(int(ScreenName::Home), {}, LoadSceneMode::Single);
                        };
                        Run(start).Forget();
                      }));
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName::PlayAdv);
  if (auto changer = ScreenChanger::Current())
    changer->Execute(int(ScreenName::PlayAdv), std::move(parameters), LoadSceneMode::Single);
}

/*
 * Runs the map screen of a story, joining its model to its views. Init takes over the result of a
 * battle, fetches the story, builds the model and then connects the listeners; once the screen has
 * loaded, Uncover plays what is due and lifts the loading cover. From then on a tap goes from the
 * view to the model, the model's offer comes back to the view, and the player's decision becomes a
 * request whose reply changes day and stamina. A play-through ends by being closed on the server
 * before the screen is left.
 */
#include "Screens/Galge/Map/GalgeMainPresenter.h"

#include "Screens/Adv/AdvManager.h"
#include "Screens/Galge/Battle/GalgeBattleProgress.h"
#include "Screens/Galge/GalgeNavigation.h"
#include "Screens/Galge/Map/GalgeMainView.h"
#include "Screens/Galge/Map/GalgeProgressAnim.h"
#include "Screens/Galge/Map/GalgeProgressView.h"
#include "Screens/Galge/Map/ReceivedCatalystUI.h"
#include "Screens/Galge/Window/GalgeCatalystWindow.h"
#include "Screens/Galge/Window/GalgeClearWindow.h"
#include "Screens/Galge/Window/GalgeUnitListWindow.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(GalgeMapAssetDataTable)
FIELDS_IN(GalgeMainPresenter, BaseLoadWaitScreen, _galgeMainView, _galgeProgressView, _galgeProgressAnim,
          _receivedCatalystUI, _mapDataTable, _loadingObjAnim, _loadingWhiteBg, _loadingShowWaitTime)
REGISTER ScreenTemplate<GalgeMainPresenter>(ScreenName::Galge);

static constexpr auto MESSAGE_LOST =
    "ライブに失敗してしまいました\nアイドルを強化して、もう一度挑戦しましょう！\n"
    "手持ちアイドルのLvを上げることで、ストーリー内限定アイドルも一緒に強化されます";

// ---------------------------------------------------------------- opening
Task<> GalgeMainPresenter::Init(SceneParametersPtr parameters) {
  _galgeId = parameters->GetValue("galge_id", 0);
  if (GalgeBattleResultData result; parameters->TryGetValue("BattleResultData", result))
    _battleResult = result;
  // Taken out once read, or opening the screen again with the same parameters would show the
  // outcome a second time.
  parameters->Remove("BattleResultData");
  GalgeNavigation::ClearFrame();
  PlayBGM();
  // The scene after a live comes before the story is fetched, so it plays ahead of the map with
  // its new day.
  if (_battleResult && _battleResult->GalgeEventType == GalgeConst::EventType::REWARD_BATTLE) {
    co_await Common::Inst()->Fade->In(FadeController::DefaultFadeTime, {},
                                      token());  // it would hide the scene
    co_await PlayADV(_battleResult->PlayAdvId);
  }

  const APIResult reply = co_await _handler.GetGalgeData(_galgeId);
  _model.Construct(reply, _mapDataTable->DataList, token());
  _galgeMainView->SetBg(co_await TryLoadSprite(_model.MapBgPath(), token()));
  // Filled by hand, because the model described its positions during Construct, when the view was
  // not yet listening.
  _galgeMainView->InitSelectViewList(_model.SelectViewDatas());
  SubscribeToModel();
  SubscribeToView();
}
void GalgeMainPresenter::OnLoaded() {
  GalgeNavigation::SetupGlobalButtons();
  // Not awaited: scenes and windows wait for the player, and loading must not wait for them.
  Uncover().Forget();
}
Task<> GalgeMainPresenter::Uncover() {
  // Without a battle the default result stands in, so the conditions below need no check for its
  // absence.
  const auto result = _battleResult.value_or(GalgeBattleResultData{});
  // Plays while the white background still covers the map.
  if (_model.IsPlayEventAdv()) co_await PlayADV(_model.GetStartEventAdvId());
  _loadingWhiteBg->SetActive(false);
  // A win that leads to the reward window shows no catalyst here.
  if (result.IsWin && !result.IsShowRewardWindow && result.RewardCatalystId > 0)
    co_await ShowWonCatalyst(result.RewardCatalystId);
  _loadingObjAnim->SetTrigger("FadeOut");

  const Action<> end(this, &GalgeMainPresenter::EndPlayThrough);
  // Either the battle asks for the rewards or the story was already over when it was opened.
  // Closing the window ends the play-through, so the day is not animated.
  if (result.IsShowRewardWindow || _model.IsFinished()) {
    auto param = _model.GetRewardData();
    param.OnClose = end;
    co_return ShowWindow<GalgeClearWindow>(param).Then(param.OnClose);
  }
  // The model was built after the battle and its listeners later still, so none of them saw the
  // day move. After a normal battle the change is therefore played here; otherwise the present day
  // is shown.
  co_await (GalgeConst::IsNormalBattle(result.GalgeEventType) ? PlayProgressChangedAnim()
                                                              : PlayProgressCurrentAnim());
  // A lost live ends the play-through too, once the message is closed.
  if (_model.IsLoseEvent()) Tell("ライブ失敗", MESSAGE_LOST).Then(end);
}
Task<> GalgeMainPresenter::ShowWonCatalyst(int catalystId) {
  co_await _receivedCatalystUI->Show(catalystId);
  _receivedCatalystUI->Hide();
  // Lets the loading cover stand for a moment between the catalyst and the fade that Uncover
  // starts next.
  co_await Seconds(_loadingShowWaitTime, token());
}

void GalgeMainPresenter::SubscribeToModel() {
  _model.OnUpdateViewData.Add(_galgeMainView.get(), &GalgeMainView::UpdateSelectViewList);
  _model.OnPlayEvent.Add(_galgeMainView.get(), &GalgeMainView::PlayEvent);
  // Connected before the animation below, because ShowDay gives it the numbers and the name it
  // plays with.
  _model.UserCurrentProgress.Watch(this, [this](int) { ShowDay(); });
  // Tied to a change of the day, so a reply that leaves the day alone plays nothing.
  _model.UserCurrentProgress.changed.Add(this, [this](int) { return PlayProgressChangedAnim(); });
  _model.UserStaminaValue.Watch(this, [this](int) { ShowStamina(); });
  _model.UserHelpText.Watch(this, [this](std::string hint) { _galgeProgressView->SetHintMessageText(hint); });
}
void GalgeMainPresenter::SubscribeToView() {
  GalgeMainView& view = *_galgeMainView;
  view.OnClickButtonPosView.Add(this, [this](int posId) { _model.PlayEvent(posId); });
  view.OnOpenEventWindow.Add(this, &GalgeMainPresenter::PreviewStamina);
  view.OnDecideWindowEvent.Add(this, &GalgeMainPresenter::BeginEvent);
  view.OnReadyBattleEvent.Add(this, &GalgeMainPresenter::ReadyBattle);
  view.OnPlayADVEvent.Add(this, [this](int posId) {
    PlayBGM();
    // The reply usually decides what comes next: the model reads it and publishes the new state to
    // the views.
    return _model.ReadADVEvent(posId);
  });
  view.OnSelectCatalystEvent.Add(
      this, [this](int catalystId, int posId) { return _model.AcquireCatalystEvent(catalystId, posId); });

  view.OnClickReturnButton().Add(this, &GalgeMainPresenter::Leave);
  view.OnClickEventResetButton().Add(this, &GalgeMainPresenter::Reset);
  view.OnClickCatalystConfirmButton().Add(
      this, [this] { GalgeCatalystWindow::Create(_model.UserGalgeCatalystList()); });
  // The list is taken at the click, so it has the copies of the latest reply.
  view.OnClickUnitConfirmButton().Add(this, [this] {
    ShowWindow<GalgeUnitListWindow>(UserGalgeUserUnit::GetGalgeUserUnitList(_model.UserGalgeUserUnitList()));
  });
}

// ---------------------------------------------------------------- what is shown
void GalgeMainPresenter::ShowDay() {
  const int limit = _model.GetLimitDay();
  const std::string name = _model.GetRewardBattleName();
  _galgeProgressView->SetLimitDayText(limit);
  _galgeProgressView->SetRewardBattleName(name);
  // The change runs down from the day before: with 1 day left it goes from 2 to 1.
  _galgeProgressAnim->SetViewData(
      {.TitleName = name, .BeforeValue = limit + 1, .AfterValue = limit, .RewardBattleTitleName = name});
}
void GalgeMainPresenter::ShowStamina() {
  _galgeProgressView->SetCurrentStaminaView(_model.GetStaminaRatio());
  _galgeProgressView->SetStaminaIcon(_model.GetStaminaRatio());
}
// The bar of the change lies behind the present one, and shows where it is the longer.
void GalgeMainPresenter::PreviewStamina(const std::optional<GalgeEventData>& event) {
  // Starts from the present stamina, which undoes the shortened bar of an earlier preview and is
  // all that remains when the window closes without an event.
  ShowStamina();
  _galgeProgressView->SetChangedStaminaLayer(event.has_value());
  if (!event) {
    _galgeProgressView->HideChangedStaminaView();
    return _galgeProgressView->HideStaminaGuide();
  }
  const float now = _model.GetStaminaRatio(), after = _model.GetChangedStaminaRatio(event->AfterStamina);
  // For a cost from 0.9 to 0.7 the front bar shrinks to 0.7 and the one behind shows 0.9. For a
  // healing from 0.7 to 1 the front stays at 0.7, the one behind reaches 1, and the flag tells
  // that it is a gain.
  _galgeProgressView->SetCurrentStaminaView(std::min(now, after));
  _galgeProgressView->SetChangedStaminaView(std::max(now, after), now < after);
  if (GalgeConst::IsNormalBattle(event->GalgeEventType))
    _galgeProgressView->ShowStaminaGuide(_model.UserStaminaValue.value());
}
// With no days left the present step is itself a live, which has an animation of its own.
Task<> GalgeMainPresenter::PlayProgressChangedAnim() {
  return _galgeProgressAnim->PlayProgressAnim(_model.GetLimitDay()
                                                  ? GalgeProgressAnim::SHOW_CHANGE_TURN_ANIM_KEY
                                                  : GalgeProgressAnim::SHOW_CHANGE_REWARD_BATTLE_ANIM_KEY);
}
Task<> GalgeMainPresenter::PlayProgressCurrentAnim() {
  return _galgeProgressAnim->PlayProgressAnim(_model.GetLimitDay()
                                                  ? GalgeProgressAnim::SHOW_CURRENT_TURN_ANIM_KEY
                                                  : GalgeProgressAnim::SHOW_CURRENT_REWARD_BATTLE_ANIM_KEY);
}
Task<> GalgeMainPresenter::PlayADV(int playAdvId) {
  const auto script = co_await _handler.GetADVData(playAdvId);
  // Leaves before the music is stopped, so a missing scene goes unnoticed.
  if (!script) co_return;
  SoundManager::Inst()->StopBGM();
  const Completion<> ended(this);
  // The callback holds its own copy of the completion, and this task sleeps until the overlay
  // reports its end; then the music starts again.
  Common::Inst()->AdvManager->PlayAdvOverlay(*script, true, [ended] { ended.Set(); });
  co_await ended;
  PlayBGM();
}
void GalgeMainPresenter::PlayBGM() { SoundManager::Inst()->PlayBGM(SoundData::BGM::BGM_0010); }

// ---------------------------------------------------------------- what the player does
Task<> GalgeMainPresenter::BeginEvent(int posId) {
  // Remembered before the request, whose reply may finish the event. If day 1 turns into 2, the
  // event is done and the position is not offered again; if the day stays, PlayEvent goes on with
  // the next stage, such as a scene or a battle.
  const int day = _model.UserCurrentProgress.value();
  co_await _model.SelectEventPos(posId);
  if (_model.UserCurrentProgress.value() == day) _model.PlayEvent(posId);
}
Task<> GalgeMainPresenter::ReadyBattle(int posId) {
  // The battle's data is complete before its window is shown, and the stamina in it is that after
  // the reply.
  auto data = co_await _model.ReadyBattleEvent(posId);
  co_await GalgeBattleProgress::ShowReadyBattle(std::move(data), token());
}
Task<> GalgeMainPresenter::Reset() {
  if (!co_await GalgeNavigation::ConfirmReset().With(token())) co_return;
  // The story has to be closed before the screen opens again, since opening it goes on with a
  // story that is still running.
  co_await _model.ResetEventStatus();
  co_await ScreenFlows::Open(ScreenName::Galge, {{"galge_id", _galgeId}}, ScreenFlows::How::Single);
}
// Shared by the reward window and the message of a lost live; unlike Leave alone, it does not keep
// the play-through for later.
Task<> GalgeMainPresenter::EndPlayThrough() {
  co_await _model.ResetEventStatus();
  co_await Leave();
}
Task<> GalgeMainPresenter::Leave() { return ScreenFlows::GoBack(ScreenName::Galge_Top); }

#include "Screens/Battle/BattleLauncher.h"

#include "Screens/Battle/LiveBackgroundNotice.h"
#include "Screens/Battle/Window/BattleBackgroundAlertWindow.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using enum StageConst::StageProcess;

namespace {
Ptr<Common> Hub() { return Common::HasInstance() ? Common::Inst() : nullptr; }  // tools run without one
bool IsBattleScreen(int id) {
  const ScreenName name{id};
  return name == ScreenName::Battle || name == ScreenName::BattleResultWin ||
         name == ScreenName::BattleResultLose;
}
void RemoveScreens(std::initializer_list<ScreenName> names) {
  if (auto changer = ScreenChanger::Current())
    for (auto name : names) changer->Remove(int(name));
}
// A replay that is gone, or too old for this client, is told plainly.
BattleRequest::OnError TellLostReplay(BattleRequest::OnError onApiError) {
  return [onApiError](const NetManager::ResultInfo& info) {
    if (onApiError(info)) return true;
    if (info.Code != ResultCode::BATTLE_REPLAY_NO_DATA &&
        info.Code != ResultCode::BATTLE_REPLAY_VERSION_MISMATCH)
      return false;
    Tell(info.Title, info.Body);
    return true;
  };
}
// A result must not open over a request, a change of screens or a window.
bool IsPlayerOccupied() {
  if (auto changer = ScreenChanger::Current(); changer && changer->IsChangingScene()) return true;
  auto hub = Hub();
  return hub && (hub->NetManager->IsNetworkConnecting() || hub->IsTapGuardEnabled() ||
                 hub->WindowManager->IsWindowControl());
}
bool IsWindowOpen() { return Hub() && Hub()->WindowManager->GetOpenWindowCount() > 0; }
// The music and the frame of the screen that the player leaves give way to the battle's.
void LeaveScreenForBattle() {
  constexpr float MUSIC_FADE = 1;
  auto hub = Hub();
  if (!hub) return;
  SoundManager::Inst()->StopBGM(MUSIC_FADE);
  if (auto footer = hub->GlobalFooter()) footer->SetActiveUI(true);
  if (auto menu = hub->GlobalMenu()) menu->SetActiveUI(false);
}
}  // namespace

void BattleLauncher::OnCreate() {
  _inst = Ptr<BattleLauncher>(this);

  ScreenChanger::OnChangeGlobalSceneBegun.Add(this,
                                              [this](int, SceneChangeType) { UpFreezePlayAsBackground(); });
  ScreenChanger::OnChangeGlobalSceneEnd.Add(this,
                                            [this](int, SceneChangeType) { DownFreezePlayAsBackground(); });
  ScreenChanger::OnChangeGlobalSceneFailed.Add(
      this, [this](int, std::exception_ptr) { DownFreezePlayAsBackground(); });
}
void BattleLauncher::OnDestroy() {
  if (_inst.raw() == this) _inst = {};
}

bool BattleLauncher::CanBackground() const {
  return _isRunning && !_isBusy && BattleManager::HasInst() && _battleManager->IsPlaying() &&
         !_battleManager->IsSilent();
}
bool BattleLauncher::CanForeground(BattleConst::StageMode stageMode) const {
  return IsRunningAsBackground() && _battleManager->IsInited &&
         _battleManager->StageStatus().Data.StageMode == stageMode && _battleManager->CanForeground();
}
void BattleLauncher::IsTouchGuard(bool isOn) {
  if (!_battleTouchGuard) {
    auto hub = Hub();
    _battleTouchGuard =
        WindowGuard::GenerateWindowGuard("BattleTouchGuard", hub ? hub->TouchGuardRoot() : object());
  }
  isOn ? _battleTouchGuard->Open() : _battleTouchGuard->Close();
}

// One thing at a time: the rest waits or is refused until the scope ends.
auto BattleLauncher::Occupy() {
  _isBusy = true;
  return Finally([this] { _isBusy = false; });
}

Task<bool> BattleLauncher::OpenAsync(std::shared_ptr<BattleStartParams> startParams, OpenOptions options) {
  if (_isBusy || !startParams) co_return false;
  Finally leave([this] { LeaveEmptyStage().Forget(); });
  const auto busy = Occupy();
  const Token launch = _launch.Renew(token());
  try {
    co_return co_await Launch(std::move(startParams), std::move(options), launch);
  } catch (const Cancelled&) {
  } catch (...) {
    Errors::Report(std::current_exception());
    Tell("ライブを開始できませんでした");
  }
  // Whatever went wrong: a half-made battle does not stay, so that the next one can start.
  if (!BattleManager::HasInst()) co_await InnerCloseAsync();
  co_return false;
}

Task<bool> BattleLauncher::Launch(std::shared_ptr<BattleStartParams> startParams, OpenOptions options,
                                  Token launch) {
  if (options.IsExistAlart && _isRunning && BattleManager::HasInst() && !_battleManager->IsOpenedResult())
    if (!co_await MayGiveUpRunningBattle()) co_return false;

  if (!startParams->Request->IsOffline) {
    auto reply = co_await BattleRequest::StartBattleAsync(startParams, {}, TellLostReplay(options.OnApiError))
                     .With(launch);
    if (reply.IsNil()) co_return false;  // the running battle goes on
    if (startParams->Response.UnitList.empty())
      throw std::runtime_error("a reply brings a battle without idols");
    if (options.StartingEvent) co_await options.StartingEvent().With(launch);
    if (options.OnResponse) options.OnResponse(reply);
    if (options.Mode == PlayMode::BACKGROUND && !startParams->Response.UserBattle.Settings.CanBackground())
      options.Mode = PlayMode::DEFAULT;
  }
  auto hub = Hub();
  if (hub) hub->SceneChanger->SetParam("start_param", Value::Of(startParams));
  // Without a cover the last picture stays until the new stage is set: of the live before, or of a screen.
  const bool staysSeen = hub && options.Mode == PlayMode::DEFAULT && !hub->Fade->IsTouchGuard();
  if (staysSeen) co_await hub->Fade->SetupFadeImageType(FadeController::FadeImageType::SCREEN_SHOT, launch);
  Finally uncover([hub, staysSeen] {
    if (staysSeen && hub && !hub->IsReturningTitle()) hub->Fade->In().Forget();
  });
  if (_isRunning) co_await InnerCloseAsync();

  _isRunning = true;
  Token token = _cts.Renew(this->token());
  RemoveScreens({ScreenName::BattleResultWin, ScreenName::BattleResultLose});
  _battleManager = SceneObject::Create("BattleManager", object())->Add<BattleManager>();
  Ptr<BattleShow> show;
  if (options.Mode == PlayMode::DEFAULT || options.Mode == PlayMode::OBSERVER) {
    show = co_await LoadScreenInstanceAsync().With(launch);
    if (!show) throw std::runtime_error("the battle screen has no stage");
  }
  co_await _battleManager->Init(options.Mode, startParams, show).With(token);
  // A replay, or a live that follows another, comes from a screen that has left its music on.
  if (show) SoundManager::Inst()->StopBGM();
  _chargedDeltaTime = 0;
  _prevCanPlayAsBackground = _underPlayAsBackground = false;
  if (options.Mode == PlayMode::BACKGROUND) {
    _battleManager->Pause(false);  // until background play is allowed
    ActivateBackgroundNotice(startParams->Response.Stage.StageMode);
  }
  co_return true;
}

Task<bool> BattleLauncher::MayGiveUpRunningBattle() {
  using enum BattleBackgroundAlertWindow::ResultType;
  auto answer = co_await BattleBackgroundAlertWindow::OpenAsync(_battleManager).With(token());
  if (answer == BACK_TO_LIVE)
    Start(this, [this]() -> Task<> {
      co_await Until([this] { return !_isBusy; }, token());  // the launch that asked has to end first
      co_await BattleBackgroundAlertWindow::BackToLive();
    }).Forget();
  co_return answer == CLOSE_LIVE;
}

Task<Ptr<BattleShow>> BattleLauncher::LoadScreenInstanceAsync() {
  auto changer = ScreenChanger::Current();
  if (!changer) co_return Ptr<BattleShow>();
  // A retry opens the screen in place of the last battle's: nobody goes back to a screen without a battle.
  bool onlyBattle = true;
  for (auto& info : changer->AliveSceneInstances()) onlyBattle &= IsBattleScreen(info.SceneID);
  auto operation =
      changer->Execute(ScreenName::Battle, {}, onlyBattle ? LoadSceneMode::Keep : LoadSceneMode::Stack);
  co_await operation->AwaitInstantiateFinished(token());
  auto screen = operation->SceneInstance();
  co_return screen ? screen->object()->GetInChildren<BattleShow>(true) : Ptr<BattleShow>();
}

// Without its battle the screen would hold the player. Whoever started the battle may know a better way: the
// first one decides.
Task<> BattleLauncher::LeaveEmptyStage() {
  co_await NextFrame(token());
  co_await ScreenFlows::Settled(token());
  auto hub = Hub();
  if (!hub || hub->IsReturningTitle() || _isBusy || IsRunningAsForeground()) co_return;
  if (ScreenFlows::Current() == ScreenName::Battle) co_await ScreenFlows::GoBack(ScreenName::Home);
}

Task<> BattleLauncher::CloseAsync() {
  if (!_isRunning || _isBusy) co_return;
  const auto busy = Occupy();
  co_await InnerCloseAsync();
}
Task<> BattleLauncher::InnerCloseAsync() {
  if (!_isRunning) co_return;
  _isClosing = true;
  Finally closed([this] { _isRunning = _isClosing = false; });
  _cts.Cancel();
  if (_battleManager) {
    _battleManager->object()->SetActive(false);
    _battleManager->object()->Destroy();
    _battleManager = {};
  }
  RemoveScreens({ScreenName::Battle});
  co_await Until([] { return !BattleManager::Inst(); }, token());
}
void BattleLauncher::CleanForce() {
  _launch.Cancel();
  _cts.Cancel();
  if (_battleManager) _battleManager->object()->Destroy();
  _battleManager = {};
  _isRunning = _isClosing = _isBusy = false;
  _freezeCount = 0;
  IsTouchGuard(false);
}

Task<bool> BattleLauncher::CleanResultAsync() {
  if (!_isRunning || _isClosing || !BattleManager::HasInst() || !_battleManager->IsOpenedResult())
    co_return false;
  co_await CloseThisBattle();
  co_return true;
}
Task<bool> BattleLauncher::CleanScreenInstanceAsync() {
  if (!IsRunningAsForeground() || _isClosing || !BattleManager::HasInst()) co_return false;
  co_await CloseThisBattle();
  co_return true;
}
// In its turn; a battle that has started since goes on.
Task<> BattleLauncher::CloseThisBattle() {
  auto battle = _battleManager;
  co_await Until([this] { return !_isBusy; }, token());
  if (battle && battle == _battleManager) co_await CloseAsync();
}

Task<> BattleLauncher::DoBackgroundAsync(int sceneId) {
  if (_isBusy || !CanBackground() || _battleManager->IsBackground()) co_return;
  const auto busy = Occupy();
  co_await _battleManager->UnloadForBackground();
  _underPlayAsBackground = _prevCanPlayAsBackground = false;
  const auto stageMode = _battleManager->StageStatus().Data.StageMode;
  if (ScreenName{sceneId} == ScreenName::Home)
    Common::Inst()->GlobalFooter()->TransitionToHomeFromBattle(ScreenName::Home);
  else if (auto changer = ScreenChanger::Current(); sceneId && changer)
    co_await changer->Execute(sceneId, {}, LoadSceneMode::Stack)->AwaitLoadFinished(token());
  ActivateBackgroundNotice(stageMode);
}
Task<> BattleLauncher::DoForegroundAsync() {
  if (_isBusy || !IsRunningAsBackground() || !BattleManager::HasInst() || _battleManager->IsSilent() ||
      !_battleManager->CanForeground())
    co_return;
  Finally leave([this] { LeaveEmptyStage().Forget(); });
  const auto busy = Occupy();
  LeaveScreenForBattle();
  if (_underPlayAsBackground) Hold();  // or it could pass its finish while the screen loads
  _prevCanPlayAsBackground = false;    // it goes on in the background if the screen does not come
  auto show = co_await LoadScreenInstanceAsync();
  if (!show || !_battleManager) co_return;
  co_await _battleManager->LoadForForeground(show, true).With(token());
  if (auto hub = Hub()) {
    hub->Fade->SetTouchGuardArea(false, FadeController::FLAG_TOUCH_GUARD_SELF);
    hub->RefreshCameraList();
  }
}

void BattleLauncher::Hold() {
  _battleManager->Pause(false);
  _underPlayAsBackground = false;
}
void BattleLauncher::Release() {
  if (_chargedDeltaTime > 0) _battleManager->PlayAsBackground(std::exchange(_chargedDeltaTime, 0.f));
  _battleManager->PauseResume(false);
  _underPlayAsBackground = true;
}
void BattleLauncher::OnFixedUpdate() {
  if (_isBusy || !IsRunningAsBackground() || !BattleManager::HasInst()) return;
  const bool can = CanPlayAsBackground();
  if (can != _prevCanPlayAsBackground) {
    _prevCanPlayAsBackground = can;
    can ? Release() : Hold();
  }
  if (!can) _chargedDeltaTime += World::current->fixedStep;
}

Task<bool> BattleLauncher::TryOpenResultAsBackground() {
  if (!CanPlayAsBackground() || IsPlayerOccupied() || !IsRunningAsBackground() || !BattleManager::HasInst() ||
      !_battleManager->TryOpenResultAsBackground())
    co_return false;
  IsTouchGuard(true);
  Finally close([this] { IsTouchGuard(false); });
  auto battle = _battleManager;
  // A window that opens meanwhile tells of an error, and has to be answered.
  co_await Until([battle] { return !battle || battle->IsOpenedResult() || IsWindowOpen(); }, token());
  co_return true;
}

void BattleLauncher::AddBackgroundNotice(Ptr<LiveBackgroundNotice> notice) {
  if (std::ranges::count(_backgroundNotices, notice) == 0) _backgroundNotices.push_back(notice);
}
void BattleLauncher::ActivateBackgroundNotice(BattleConst::StageMode stageMode) {
  std::erase_if(_backgroundNotices, [](auto& notice) { return !notice; });
  for (auto& notice : _backgroundNotices)
    if (std::ranges::count(notice->StageModeList, stageMode) > 0) notice->object()->SetActive(true);
}

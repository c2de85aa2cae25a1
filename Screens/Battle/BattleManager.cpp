#include "Screens/Battle/BattleManager.h"

#include "Engine/Core/World.h"
#include "Screens/Battle/BattleMenuSaveData.h"
#include "Screens/Battle/Simulation/BattleRandom.h"
#include "Screens/Battle/Stage/BattleAssetLoaders.h"
#include "Screens/Battle/Stage/BattleSoundManager.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Screens/Battle/Window/BattleStatsParam.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;
using enum StageConst::StageProcess;

void BattleManager::OnCreate() {
  if (_inst) {
    Errors::Report("重複エラー");
    object()->Destroy();
    return;
  }
  _inst = Ptr<BattleManager>(this);
}
void BattleManager::OnDestroy() {
  if (_inst.raw() != this) return;  // a second one leaves the first alone
  _isControlPlaySpeed = false;
  UpdatePlaySpeed();
  _inst = {};
}

Task<> BattleManager::Init(BattlePlayMode playMode, std::shared_ptr<BattleStartParams> startParams,
                           Ptr<BattleShow> show) {
  PlayMode = playMode;
  _isBackground = playMode == BattlePlayMode::BACKGROUND || IsSilent();
  _isBackgroundFinishSleep = playMode == BattlePlayMode::BACKGROUND;
  StartParams = std::move(startParams);
  if (!_isBackground) PlayStartVoice().Forget();
  Asset = object()->Add<BattleAssetAdapter>();
  Asset->Init();
  _assets = co_await BattleAssets::Load(Asset, {StartParams, &StartParams->Response}).With(token());
  auto end = [assets = _assets](BattleSimulation* battle) { delete battle; };  // its units refer to them
  _battle = {new BattleSimulation(StartParams->Response, *_assets->Masters, _assets->Config,
                                  _assets->StageConfig, _assets->UnitConfig),
             end};
  _battle->IsBackground = _isBackground;
  BattleMenuSaveData chosen;
  chosen.Load();
  _battle->IsAutoExSkill = _battle->Settings.IsFullAuto() || chosen.IsAutoExSkill;
  if (!_isBackground) co_await LoadForForeground(show, false).With(token());
  IsInited = true;
}

// One idol of the party, whoever it is, opens the live.
Task<> BattleManager::PlayStartVoice() {
  std::vector<int> party;
  for (auto& unit : StartParams->Response.UnitList)
    if (unit.Team == UnitConst::TeamType::PLAYER) party.push_back(unit.UnitId);
  if (party.empty() || !Common::HasInstance()) co_return;
  const int unitId = party[Random::Shared().Range(0, int(party.size()))];
  const std::string address = BattleSoundManager::GetBattleStartVoiceAddress(unitId);
  co_await SoundManager::Inst()->PreloadVoice(address).With(token());
  SoundManager::Inst()->PlayVoice(unitId, address);
}

bool BattleManager::IsFinish() const { return Process() == FINISH_WIN || Process() == FINISH_LOSE; }

void BattleManager::OnFixedUpdate() {
  if (!IsInited || IsPause()) return;
  if (!Show) _battle->View = nullptr;  // its screen may have gone
  auto& stage = _battle->StageStatus;
  switch (stage.Process) {
    case BOOT:
      if (_isBackground && !Show) return Process(START);
      if (Show && !IsObserver()) Show->OnBoot();
      return Process(IsObserver() ? OBSERVER_BOOTING : BOOTING);
    case OBSERVER_BOOTING:
      return Process(OBSERVER_PLAYING);
    case BOOTING:
      return Process(OPEN);
    case OPEN:
      Process(STANDBY);
      if (Show) Show->OnOpen();
      return;
    case STANDBY:  // a song without a cue must not keep the player here
      if (Show && Show->IsEndLiveSong()) GotoStageProcessReady();
      return;
    case READY:
      stage.ReadyCountDown -= World::current->fixedStep;
      if (stage.ReadyCountDown < 0) Process(START);
      return;
    case START:
      return StartBattle();
    case PLAYING:
      return Tick();
    case SKIP:
      if (!_battle->PlayToEnd()) GiveUp();
      return;
    case FINISH_WIN_LINE:
    case FINISH_LOSE_LINE:
      return PassFinishLine();
    case FINISH_WIN_RECORD:
    case FINISH_LOSE_RECORD:
      return _battle->OnFinishRecord();
    case FINISH_WIN:
      if (!_isBackgroundFinishSleep) FinishWin();
      return;
    case FINISH_LOSE:
      if (!_isBackgroundFinishSleep) FinishLose();
      return;
    case VICTORY_LAP:
      if (!IsBackground() && (!Show || Show->IsEndLiveSong())) Process(RESULT_WIN);
      return;
    case RESULT_WIN:
    case RESULT_LOSE:
      if (!_isBackgroundResultSleep && !stage.IsOpenedResult) OpenResult(stage.Process == RESULT_WIN);
      return;
    default:
      return;
  }
}

void BattleManager::StartBattle() {
  _battle->Start();
  _isControlPlaySpeed = !IsBackground();
  if (IsSilent()) {
    ChangeSpeed(StageConst::PlaySpeedMode::X4);
    Process(SKIP);
  }
  UpdatePlaySpeed();
  if (Show) Show->OnBattleStart();
}

void BattleManager::Tick() {
  if (StageStatus().UpTime > BattleSimulation::MAX_UP_TIME) return GiveUp();
  _battle->OnFixedUpdateAsPlaying(BattleSimulation::FIXED_DELTA_TIME);
}
void BattleManager::GiveUp() {
  IsInited = _isControlPlaySpeed = false;
  UpdatePlaySpeed();
  ShowErrorPopupToTitle("ライブが終了しませんでした");
}
void BattleManager::PassFinishLine() {
  _battle->OnFinishLine();
  if (Show) Show->OnFinishLine(StageStatus().IsWin());
}
// Only who watches at the song's own pace sees the victory lap.
void BattleManager::FinishWin() {
  FinishBattleAsync().Forget();
  if (_playSpeedMode != StageConst::PlaySpeedMode::BASE || IsBackground()) {
    if (Show) Show->OnClose();
    return Process(RESULT_WIN);
  }
  for (auto* unit : _battle->BattleUnitList) unit->Clean();
  if (Show) Show->OnVictoryLap();
  Process(VICTORY_LAP);
}
void BattleManager::FinishLose() {
  FinishBattleAsync().Forget();
  if (Show) Show->OnClose();
  Process(BattleConst::IsForcedWinStageMode(StartParams->Request->StageMode()) ? RESULT_WIN : RESULT_LOSE);
}
void BattleManager::OnUpdate() {  // a cut-in has begun or ended
  if (_isControlPlaySpeed) UpdatePlaySpeed();
}

void BattleManager::OpenResult(bool isWin) {
  _isControlPlaySpeed = false;
  if (!IsSilent()) ++_pauseCount;
  UpdatePlaySpeed();
  for (auto* unit : _battle->BattleUnitList) unit->Clean();
  _battle->StageStatus.IsOpenedResult = true;
  ResultProc(isWin).Forget();
}

bool BattleManager::ReserveExSkill(const BattleUnit& unit) {
  return !IsPause() && IsPlaying() && const_cast<BattleUnit&>(unit).ReserveExSkill();
}
void BattleManager::LockExSkill(int count, int exceptUnitId) {
  for (auto* unit : _battle->FieldBattleUnitList)
    if (unit->Status.UnitId != exceptUnitId) unit->StateEffect.LockedExSkillCount += count;
}
void BattleManager::Skip() {
  if (IsInited && IsPlaying()) Process(SKIP);
}
void BattleManager::GotoStageProcessReady() {
  if (!IsInited || Process() != STANDBY) return;
  if (Show) Show->OnReady();
  Process(READY);
}
bool BattleManager::CloseVictoryLap() {
  if (!IsInited || Process() != VICTORY_LAP) return false;
  Process(RESULT_WIN);
  return true;
}

bool BattleManager::IsPause() const {
  return _pauseCount > 0 || (_battle && _battle->IsLockedFixedUpdateByOrderExSkillAction);
}
void BattleManager::Pause(bool withStageDireciton) {
  if (IsSilent()) return;
  if (_pauseCount++ < 1 && withStageDireciton && Show) Show->OnPause(true);
  UpdatePlaySpeed();
}
void BattleManager::PauseResume(bool withStageDireciton) {
  if (IsSilent()) return;
  if (_pauseCount > 0 && --_pauseCount == 0 && withStageDireciton && Show) Show->OnPause(false);
  UpdatePlaySpeed();
}
void BattleManager::ReleaseTimeScale() {
  _isControlPlaySpeed = false;
  UpdatePlaySpeed();
}
void BattleManager::UpdatePlaySpeed() {
  World::current->timeScale = !_isControlPlaySpeed ? 1 : IsPause() ? 0 : _playSpeed;
}
void BattleManager::ChangeSpeed(StageConst::PlaySpeedMode mode) {
  constexpr float SCALES[] = {0.6f, 1, 1.2f, 2.4f};
  auto& settings = StartParams->Response.UserBattle.Settings;
  if (mode == StageConst::PlaySpeedMode::X1 && !settings.CanSpeedX1()) mode = StageConst::PlaySpeedMode::X2;
  if (mode == StageConst::PlaySpeedMode::X2 && !settings.CanSpeedX2()) mode = StageConst::PlaySpeedMode::X4;
  if (mode == StageConst::PlaySpeedMode::X4 && !settings.CanSpeedX4()) mode = StageConst::PlaySpeedMode::BASE;
  _playSpeedMode = mode;
  _playSpeed = SCALES[int(mode)];
  UpdatePlaySpeed();
  if (Show) Show->OnChangeSpeed();
}

bool BattleManager::CanForeground() const {
  auto p = Process();
  return IsBackground() && (p == PLAYING || p == FINISH_WIN_LINE || p == FINISH_LOSE_LINE ||
                            p == FINISH_WIN || p == FINISH_LOSE);
}
Task<> BattleManager::UnloadForBackground() {
  _isControlPlaySpeed = false;
  Pause(true);
  if (Show && StageStatus().IsFever) Show->OnFever(false);  // its sound must not follow the player
  _battle->EndCutIn();
  _battle->IsBackground = _isBackground = true;
  _battle->View = nullptr;
  _isBackgroundFinishSleep = true;
  _isBackgroundResultSleep = false;
  Show = {};
  co_return;
}
Task<> BattleManager::LoadForForeground(Ptr<BattleShow> show, bool isRestore) {
  if (show) co_await show->LoadForForeground(Ptr<BattleManager>(this), isRestore).With(token());
  Show = show;  // a stage that could not be built leaves the battle in the background
  _battle->View = Show.get();
  _battle->IsBackground = _isBackground = false;
  _isBackgroundFinishSleep = _isBackgroundResultSleep = false;
  _isControlPlaySpeed = true;
  PauseResume(true);
  if (Show && StageStatus().IsFever) Show->OnFever(true);
}
void BattleManager::PlayAsBackground(float deltaTime) {
  _totalBackgroundDeltaTime += deltaTime;
  constexpr float step = BattleSimulation::FIXED_DELTA_TIME;
  while (IsInited && IsBackground() && IsPlaying() && _totalBackgroundDeltaTime >= step) {
    Tick();
    _totalBackgroundDeltaTime -= step;
  }
}
bool BattleManager::TryOpenResultAsBackground() {
  if (!IsBackground() || !IsFinish()) return false;
  _isBackgroundFinishSleep = _isBackgroundResultSleep = false;
  return true;
}
bool BattleManager::CancelBackgroundFinishSleep() {
  return IsFinish() && std::exchange(_isBackgroundFinishSleep, false);
}
bool BattleManager::CancelBackgroundResultSleep() {
  if ((Process() == RESULT_WIN || Process() == RESULT_LOSE) && std::exchange(_isBackgroundResultSleep, false))
    return true;
  return CancelBackgroundFinishSleep();
}

// Runs one battle from the server's start reply to its result: a thin shell that drives the simulation
// through the processes of the stage, with or without somebody watching.
#pragma once
#include "Screens/Battle/BattleAssets.h"
#include "Screens/Battle/BattleShow.h"
#include "Screens/Battle/Request/BattleFinishParams.h"
#include "Screens/Battle/Request/BattleStartParams.h"

class BattleAssetAdapter;
struct BattleStatsParam;

class BattleManager : public Engine::Component {
 public:
  ENUM_IN_CLASS(BattlePlayMode, DEFAULT, SILENT, BACKGROUND, OBSERVER)

  static Engine::Ptr<BattleManager> Inst() { return _inst; }  // the live one
  static bool HasInst() { return _inst && _inst->IsInited; }
  static void ShowErrorPopupToTitle(const std::string& message);

  Engine::Task<> Init(BattlePlayMode playMode, std::shared_ptr<BattleStartParams> startParams,
                      Engine::Ptr<BattleShow> show);
  bool IsInited = false;
  BattlePlayMode PlayMode{};
  std::shared_ptr<BattleStartParams> StartParams;
  std::shared_ptr<BattleFinishParams> FinishParams;  // once the battle has finished
  Engine::Ptr<BattleShow> Show;                      // none in the background
  Engine::Ptr<BattleAssetAdapter> Asset;

  // What is shown reads the battle and gives its orders here: they are taken between two ticks.
  const BattleSimulation& Battle() const { return *_battle; }
  std::shared_ptr<const BattleSimulation> SharedBattle() const { return _battle; }
  const BattleAssets& Assets() const { return *_assets; }
  const BattleStageStatus& StageStatus() const { return _battle->StageStatus; }
  StageConst::StageProcess Process() const { return _battle->StageStatus.Process; }
  void SetAutoExSkill(bool isAuto) { _battle->IsAutoExSkill = isAuto; }
  bool ReserveExSkill(const BattleUnit& unit);
  void LockExSkill(int count, int exceptUnitId);  // of all units but one; negative: unlocks
  void Skip();                                    // the rest of the battle is played at once
  void GotoStageProcessReady();                   // the song has reached its cue
  bool CloseVictoryLap();

  bool IsPlaying() const { return Process() == StageConst::StageProcess::PLAYING; }
  bool IsSkip() const { return Process() == StageConst::StageProcess::SKIP; }
  bool IsFinish() const;
  bool IsOpenedResult() const { return StageStatus().IsOpenedResult; }
  bool IsSilent() const { return PlayMode == BattlePlayMode::SILENT; }
  bool IsObserver() const { return PlayMode == BattlePlayMode::OBSERVER; }
  bool IsBackground() const { return _isBackground; }
  bool IsBackgroundOrSkip() const { return IsBackground() || IsSkip(); }
  bool IsReplay() const { return _battle->IsReplay; }

  // Pauses nest: each holder opens and closes its own.
  void Pause(bool withStageDireciton);
  void PauseResume(bool withStageDireciton);
  bool IsPause() const;     // also while a cut-in plays
  void ReleaseTimeScale();  // the player leaves: the world runs at its own pace, the battle stays as it is
  void ChangeSpeed(StageConst::PlaySpeedMode mode);
  StageConst::PlaySpeedMode PlaySpeedMode() const { return _playSpeedMode; }
  float PlaySpeed() const { return _playSpeed; }

  // --- Background play
  bool CanBackground() const { return !IsBackground() && IsPlaying(); }
  bool CanForeground() const;
  Engine::Task<> UnloadForBackground();
  Engine::Task<> LoadForForeground(Engine::Ptr<BattleShow> show, bool isRestore);
  void PlayAsBackground(float deltaTime);  // time that was held back, at once
  bool TryOpenResultAsBackground();        // lets a battle go on that waits at its finish
  bool CancelBackgroundFinishSleep();
  bool CancelBackgroundResultSleep();

  BattleStatsParam GetBattleStats();  // of a battle that is over: it draws from its chances
  Engine::Task<APIResult> GetFinishBattleResultAsync();

 protected:
  void OnCreate() override;
  void OnFixedUpdate() override;
  void OnUpdate() override;
  void OnDestroy() override;

 private:
  void Process(StageConst::StageProcess process) { _battle->StageStatus.Process = process; }
  void UpdatePlaySpeed();
  void Tick();
  void GiveUp();
  void PassFinishLine();
  void FinishWin();
  void FinishLose();
  Engine::Task<> PlayStartVoice();
  void StartBattle();
  void OpenResult(bool isWin);
  Engine::Task<> FinishBattleAsync();
  Engine::Task<> ResultProc(bool isWin);

  static inline Engine::Ptr<BattleManager> _inst;
  std::shared_ptr<const BattleAssets> _assets;
  std::shared_ptr<BattleSimulation> _battle;
  bool _isBackground = false, _isBackgroundFinishSleep = false, _isBackgroundResultSleep = false;
  bool _isControlPlaySpeed = false;
  StageConst::PlaySpeedMode _playSpeedMode{};
  float _playSpeed = 1, _totalBackgroundDeltaTime = 0;
  int _pauseCount = 0;
};

// Runs the song's timeline against the stage. Its time is that of the sound output, so the stage keeps to the
// music however fast the battle goes.
#pragma once
#include "Libraries/Orrel/EventTimeline/Tracks/CameraTrack.h"
#include "Screens/Battle/Data/StageParams.h"
#include "Screens/Battle/Stage/LiveStageManager.h"

class BattleTeamFormation;
class BattleUnitSDGraphicController;
class LiveSongManager;

class LiveEventManager : public Engine::Component, public ICameraStage {
 public:
  FIELDS(LiveStage)
  Engine::Ptr<LiveStageManager> LiveStage;
  double PlayTime = 0;
  float TimeScale = 1;  // 1 is a song of 180 beats a minute
  StageConst::StageFieldType FieldType = StageConst::StageFieldType::IDOL_VS_FAN;
  SongParams::Record Song;
  Engine::Ptr<BattleTeamFormation> PlayerFormation, EnemyFormation;
  std::vector<Engine::Ptr<BattleUnitSDGraphicController>> SDUnitList;
  std::function<void()> OnReceiveBattleStartRequest;  // the song has reached the battle's cue

  using TimelineLoader =
      std::function<Engine::Task<std::shared_ptr<EventTimeline>>(int songId, int bpm, std::string suffix)>;
  Engine::Task<> InitAsync(TimelineLoader songEvtlLoader, StageParams::Record stage,
                           Engine::Ptr<BattleTeamFormation> player, Engine::Ptr<BattleTeamFormation> enemy,
                           Engine::Ptr<Engine::Camera> camera,
                           Engine::Ptr<Engine::Canvas> timelineEffectCanvas, Engine::Token cancellation);
  Engine::Task<> PlayTimeline();  // from its beginning, as soon as everything is there
  void Execute();                 // one frame of it
  void UpdateDelta(double deltaTime) { _startDspClock -= deltaTime; }  // so much of it has passed already
  void Seek(double playTime);
  void SetTimeScaleByBPM(int bpm) { TimeScale = float(bpm) / 180; }
  Engine::Task<> ChangeSongAsync(int songId, int bpm);
  void OnVictoryLap();
  void OnFinishBattle();
  void Pause(), PauseResume();

  double StartDspClock() const { return _startDspClock; }
  std::shared_ptr<EventTimeline> SongEvtl() const { return _songEvtl; }
  Engine::Ptr<LiveSongManager> SongManager() const { return _songManager; }
  bool IsEndLiveSong() const;
  bool IsCameraWork() const override;
  Engine::Ptr<Engine::SceneObject> GetFocusTransform(CameraFocusType focusType) const override;

  // The stage editor steps the timeline itself.
  void OnRefreshForEditor(std::shared_ptr<EventTimeline> timeline) { _songEvtl = std::move(timeline); }
  void OnStartForEditor(), OnStopForEditor();
  double OnUpdateForEditor();

 protected:
  void OnDestroy() override;

 private:
  void Synchronise();
  double Advance();
  void StepUnits(double step);
  bool _isPlayingEditor = false, _isPlaying = false, _isInited = false;
  double _startDspClock = 0;
  std::shared_ptr<EventTimeline> _songEvtl;
  Engine::Ptr<LiveSongManager> _songManager;
};

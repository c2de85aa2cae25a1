#include "Screens/Battle/Stage/LiveEventManager.h"

#include "Screens/Battle/Stage/LiveSongManager.h"
#include "Screens/Battle/Stage/LiveStageManager.h"
#include "Screens/Battle/Stage/StageMovie.h"
#include "Screens/Battle/Stage/Unit/BattleTeamFormation.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;
COMPONENT(LiveEventManager)

static double Now() { return SoundManager::Inst()->getDspClock(); }

Task<> LiveEventManager::InitAsync(TimelineLoader songEvtlLoader, StageParams::Record stage,
                                   Ptr<BattleTeamFormation> player, Ptr<BattleTeamFormation> enemy,
                                   Ptr<Camera> camera, Ptr<Canvas> timelineEffectCanvas, Token cancellation) {
  _isInited = false;
  Song = stage.Song;
  FieldType = stage.FieldType;
  SetTimeScaleByBPM(Song.Bpm);
  StageMovie::Titles = {{1, Song.Title}};  // the film that the song begins with
  PlayerFormation = player;
  EnemyFormation = enemy;
  SDUnitList.clear();
  for (auto& formation : {player, enemy})
    if (formation)
      for (auto& unit : formation->TeamUnitList)
        if (unit && unit->Unit2DGraphic->SDModel()) SDUnitList.push_back(unit->Unit2DGraphic);
  Synchronise();

  auto asset = co_await songEvtlLoader(Song.SongId, Song.Bpm, "").With(cancellation);
  if (!asset)
    throw std::runtime_error(
        Format("楽曲のイベントタイムラインの読み込みに失敗しました - song_id={0}", Song.SongId));
  _songEvtl = asset->Clone();
  _songEvtl->Init({object()}, camera, timelineEffectCanvas);
  if (!_songManager) _songManager = object()->Add<LiveSongManager>();
  std::vector<Task<>> loads;
  loads.push_back(EventTimeline::LoadAssets(_songEvtl, cancellation));
  loads.push_back(_songManager->InitAsync(Song.SongId));
  co_await WhenAll(std::move(loads)).With(cancellation);
  co_await _songManager->Prepare().With(cancellation);
  _isInited = true;
}
void LiveEventManager::Synchronise() {
  for (auto& unit : SDUnitList) {
    if (!unit) continue;
    unit->UpdateMode = BattleUnitSDGraphicController::SDGraphicUpdateMode::MANUAL;
    auto& control = unit->AnimationControl();
    control.UseSyncElapsedTime = true;
    control.SyncElapsedTime = 0;
    control.SetTimeScale(TimeScale);
  }
}

Task<> LiveEventManager::PlayTimeline() {
  while (!_isInited) {
    Log::Write(LogType::WARNING, "LiveEffect is preparing. please load wait ...");
    co_await NextFrame(token());
  }
  _startDspClock = Now();
  PlayTime = 0;
  _songEvtl->Start();
  _isPlaying = true;
}
double LiveEventManager::Advance() {
  const double previous = PlayTime;
  PlayTime = Now() - _startDspClock;
  return PlayTime - previous;
}
void LiveEventManager::StepUnits(double step) {
  for (auto& unit : SDUnitList) {
    if (!unit) continue;
    unit->AnimationControl().SyncElapsedTime = float(PlayTime);
    unit->ManualUpdate(float(step), false);
  }
}
void LiveEventManager::Execute() {
  if (!_isPlaying) return;
  const double step = Advance();
  if (PlayTime == 0) return;  // no event has come: the camera would stand at the timeline's origin
  _songEvtl->Execute(step);
  StepUnits(step);
}
void LiveEventManager::Seek(double playTime) {
  // A later time needs no call: the next step performs all that lies between.
  if (playTime < PlayTime && _songEvtl) _songEvtl->Seek(playTime - PlayTime);
  _startDspClock = Now() - playTime;
  PlayTime = playTime;
}
Task<> LiveEventManager::ChangeSongAsync(int songId, int bpm) {
  SetTimeScaleByBPM(bpm);
  LiveStage->SetTimeScale(TimeScale);
  Synchronise();
  co_await _songManager->InitAsync(songId);
  co_await _songManager->Prepare();
}
void LiveEventManager::OnVictoryLap() {
  if (_songManager) _songManager->IsLoop = false;
}
void LiveEventManager::OnFinishBattle() {
  for (auto& unit : SDUnitList) {
    if (!unit) continue;
    unit->AnimationControl().UseSyncElapsedTime = false;
    unit->AnimationControl().SetTimeScale(1);
    unit->UpdateMode = BattleUnitSDGraphicController::SDGraphicUpdateMode::AUTO;  // nobody else steps her now
  }
  if (_songManager) _songManager->Pause();
  _isPlaying = false;
}
void LiveEventManager::Pause() {
  if (_songManager) _songManager->Pause();
}
void LiveEventManager::PauseResume() {
  if (_songManager) _songManager->PauseResume();
}
bool LiveEventManager::IsEndLiveSong() const { return _songManager && _songManager->IsEnd(); }
bool LiveEventManager::IsCameraWork() const { return !LiveStage || LiveStage->Settings().IsCameraWork; }
Ptr<SceneObject> LiveEventManager::GetFocusTransform(CameraFocusType focusType) const {
  if (focusType == CameraFocusType::AREA_CENTER) return LiveStage->PlayerStage.TeamArea;
  if (!PlayerFormation || focusType < CameraFocusType::LEFT_2 || focusType > CameraFocusType::CENTER)
    return {};
  constexpr int CENTER = 5;  // stored camera works count their columns from here
  const int column = int(focusType) - CENTER;
  Ptr<BattleUnit2D> nearest;
  int least = 1 << 20;
  for (auto& unit : PlayerFormation->TeamUnitList) {
    if (!unit) continue;
    if (int d = std::abs(unit->Position.Layout.x - column); d < least) least = d, nearest = unit;
  }
  return nearest ? nearest->object() : Ptr<SceneObject>();
}

void LiveEventManager::OnStartForEditor() {
  _startDspClock = Now();
  PlayTime = 0;
  _isPlayingEditor = true;
}
void LiveEventManager::OnStopForEditor() {
  _isPlayingEditor = false;
  if (_songManager) _songManager->Stop();
}
double LiveEventManager::OnUpdateForEditor() {
  if (!_isPlayingEditor) return 0;
  const double step = Advance();
  StepUnits(step);
  return step;
}
void LiveEventManager::OnDestroy() {
  if (_songManager) _songManager->Dispose();
  _songEvtl.reset();
}

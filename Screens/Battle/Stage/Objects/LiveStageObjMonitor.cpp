/*
 * Plays films on a stage screen by alternating two pairs of player and screen. SHOW prepares the
 * named film on the standby pair while the current one stays as it is; when a player reports that
 * it is prepared, the pairs trade places and the new one takes over speed and time. Later patterns
 * steer the current pair, and each update moves both clocks while IsPlaying is set. Init has to
 * find two pairs before patterns have any effect.
 */
#include "Screens/Battle/Stage/Objects/LiveStageObjMonitor.h"

#include "Engine/Video/VideoPlayer.h"
#include "Screens/Battle/Stage/StageMovie.h"
#include "Scripts/AssetCatalog/Loader/MovieLoader.h"

using namespace Engine;
COMPONENT(LiveStageObjMonitor)

void LiveStageObjMonitor::MonitorInfo::Prepare(const std::string& movieName, float playTime) {
  Screen->movieName = movieName;
  Screen->time = playTime;
  VideoPlayer->url = MovieLoader().GetUrl("live/", movieName);
  VideoPlayer->Prepare();
}
void LiveStageObjMonitor::MonitorInfo::SetOn(bool isOn) {
  isOn ? VideoPlayer->Play() : VideoPlayer->Stop();
  Screen->SetEnabled(isOn);
}
// A film without a file is painted. Its time runs while it is prepared, too: that keeps all screens in step.
void LiveStageObjMonitor::MonitorInfo::Advance(float seconds) {
  Screen->time += seconds;
  if (VideoPlayer->length() <= 0) return;
  Screen->movieName.clear();
  Screen->sprite = VideoPlayer->picture();
}

void LiveStageObjMonitor::Init() {
  BaseLiveStageObj::Init();
  std::vector<MonitorInfo> monitors;
  for (auto& info : _rendererList)
    if (auto screen = info.Renderer.As<StageScreenRenderer>(); screen && screen->Get<VideoPlayer>())
      monitors.push_back({screen->Get<VideoPlayer>(), screen});
  // With fewer than two pairs both members stay empty, and Play returns at its first check.
  if (monitors.size() < 2) return;
  for (auto& monitor : monitors) {
    monitor.VideoPlayer->loop = monitor.VideoPlayer->ownerPaintsStandIn = true;
    monitor.VideoPlayer->SetVolume(0);
    monitor.VideoPlayer->prepared.Add(this, [this] { OnPrepared(); });
    monitor.SetOn(false);
  }
  _standbyMonitor = monitors[0];
  _currentMonitor = monitors[1];
}

void LiveStageObjMonitor::Play(PatternTrigger trigger, float playTime, float timeScale) {
  if (!_currentMonitor.Screen) return;
  switch (trigger) {
    case PatternTrigger::HIDDEN:
      IsPlaying = false;
      _standbyMonitor.SetOn(false);
      _currentMonitor.SetOn(false);
      break;
    case PatternTrigger::SHOW:
      if (_movieName.empty()) break;
      _playTime = playTime;
      _timeScale = timeScale;
      IsPlaying = true;
      _standbyMonitor.Prepare(_movieName, playTime);
      break;
    case PatternTrigger::PLAY_1:
      if (!IsPlaying) break;
      // Both screens get the time so that they stay in step, and _playTime keeps it for a swap
      // that is still waiting for its film.
      _playTime = _currentMonitor.Screen->time = _standbyMonitor.Screen->time = playTime;
      _currentMonitor.VideoPlayer->SetTime(playTime);
      break;
    case PatternTrigger::PLAY_2:
      if (IsPlaying) _timeScale = _currentMonitor.VideoPlayer->speed = timeScale;
      break;
    case PatternTrigger::PAUSE:
      // The screen stays enabled here, unlike in HIDDEN. Clearing IsPlaying also stops both clocks
      // in OnUpdate.
      IsPlaying = false;
      _currentMonitor.VideoPlayer->Stop();
      break;
    case PatternTrigger::ROTATE:
      break;
  }
}

void LiveStageObjMonitor::OnPrepared() {
  // A film that becomes ready after HIDDEN or PAUSE is not brought on.
  if (!IsPlaying) return;
  _currentMonitor.SetOn(false);
  _standbyMonitor.SetOn(true);
  std::swap(_currentMonitor, _standbyMonitor);
  _currentMonitor.VideoPlayer->speed = _timeScale;
  _currentMonitor.VideoPlayer->SetTime(_playTime);
  // Zero seconds: fetches the new film's picture without moving its clock.
  _currentMonitor.Advance(0);
}

void LiveStageObjMonitor::OnUpdate() {
  BaseLiveStageObj::OnUpdate();
  if (!IsPlaying) return;
  for (auto* monitor : {&_currentMonitor, &_standbyMonitor})
    monitor->Advance(World::current->unscaledDelta * _timeScale);
}

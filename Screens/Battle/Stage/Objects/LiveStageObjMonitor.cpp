#include "Screens/Battle/Stage/Objects/LiveStageObjMonitor.h"

#include "Screens/Battle/Stage/StageMovie.h"

using namespace Engine;
COMPONENT(LiveStageObjMonitor)

// ---------------------------------------------------------------- monitor
void LiveStageObjMonitor::Init() {
  BaseLiveStageObj::Init();
  for (auto& i : _infos)
    if (i.Renderer) i.Renderer->SetEnabled(false);
}
void LiveStageObjMonitor::Play(PatternTrigger trigger, float playTime, float timeScale) {
  auto show = [this](bool on) {
    IsPlaying = on;
    for (auto& i : _infos)
      if (i.Renderer) i.Renderer->SetEnabled(on || !_current.empty());
  };
  switch (trigger) {
    case PatternTrigger::HIDDEN:
      _current.clear();
      return show(false);
    case PatternTrigger::SHOW:
      if (_movieName.empty()) return;
      _current = _movieName;
      _playTime = _time = playTime;
      _timeScale = timeScale;
      return show(true);
    case PatternTrigger::PLAY_1:
      if (IsPlaying) _playTime = _time = playTime;
      return;
    case PatternTrigger::PLAY_2:
      if (IsPlaying) _timeScale = timeScale;
      return;
    case PatternTrigger::PAUSE:
      return show(false);
    default:
      return;
  }
}
void LiveStageObjMonitor::OnUpdate() {
  BaseLiveStageObj::OnUpdate();
  if (!IsPlaying) return;
  _time += World::current->unscaledDelta * _timeScale;
  for (auto& i : _infos)
    if (auto screen = i.Renderer.As<StageScreenRenderer>())
      screen->movieName = _current, screen->time = _time;
}

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptTimelineController.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptCurtainController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourceImage.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceManager.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceTimeline.h"

using namespace Engine;

void ScriptTimelineController::Play(const ScriptResourceManager& resources,
                                    Ptr<ScriptCurtainController> curtain) {
  auto asset = Target<ScriptResourceTimeline>().Asset();
  if (!asset) return;
  Stop();
  _timelineAsset = asset;
  _tabList = asset->TabMarkers;
  std::ranges::stable_sort(_tabList, {}, &ScriptTimelineTabMarker::Time);
  _currentTabIndex = _tabList.empty() ? NO_TAB : 0;
  SetBinding(resources, curtain);
  _isPlaying = true;
}
void ScriptTimelineController::SetBinding(const ScriptResourceManager& resources,
                                          Ptr<ScriptCurtainController> curtain) {
  auto bind = [&](const auto& tracks) {
    for (auto& track : tracks)
      for (auto& clip : track.Clips)
        _playables.push_back({&clip, {resources.FindCharacterOrBackground(track.TargetName), curtain}});
  };
  bind(_timelineAsset->CurtainTracks);
  bind(_timelineAsset->PuppetControlTracks);
  bind(_timelineAsset->TransformControlTracks);
  bind(_timelineAsset->MotionPathTracks);
  bind(_timelineAsset->ScaleCurveTracks);
}
void ScriptTimelineController::Stop() {
  _isPlaying = false;
  _time = 0;
  _playables.clear();
}
void ScriptTimelineController::Clear() {
  ScriptStageEffectController::Clear();
  Stop();
  _timelineAsset = nullptr;
}

// ---------------------------------------------------------------- playing
void ScriptTimelineController::UpdateProgress(float dt) {
  ScriptStageEffectController::UpdateProgress(dt);
  if (!_isPlaying) return;
  const double oldTime = std::exchange(_time, _time + dt);
  PushNotifications(oldTime, _time);
  Evaluate();
}
// In one leap it would leave out clips.
void ScriptTimelineController::PassTime(float seconds) {
  const float step = World::current->fixedStep;
  for (; seconds > step; seconds -= step) UpdateProgress(step);
  UpdateProgress(seconds);
}
void ScriptTimelineController::Evaluate() {
  // What is over leaves its target where it was to arrive.
  for (auto& [clip, target, isPlaying] : _playables)
    if (isPlaying && _time >= clip->Start + clip->Duration) clip->ProcessFrame(target, 1);
  for (auto& playable : _playables) {
    const ScriptClipAsset& clip = *playable.Clip;
    const bool wasPlaying = playable.IsPlaying;
    playable.IsPlaying = _time >= clip.Start && _time < clip.Start + clip.Duration;
    if (!playable.IsPlaying) continue;
    if (!wasPlaying) clip.OnPlay(playable.Target);
    clip.ProcessFrame(playable.Target, float((_time - clip.Start) / clip.Duration));
  }
}

// ---------------------------------------------------------------- tabs
void ScriptTimelineController::PushNotifications(double oldTime, double newTime) {
  auto isPassed = [&](double time) { return time >= oldTime && time < newTime; };
  for (auto& tab : _tabList) {
    // A loop point that comes with the next tab in one step still belongs to the tab before.
    for (double loopPoint : _timelineAsset->LoopPointMarkers)
      if (isPassed(loopPoint) && isPassed(tab.Time) && loopPoint <= tab.Time) OnLoopPoint(loopPoint);
    if (_time != newTime) return;
    if (isPassed(tab.Time)) _lastTab = tab;
  }
  for (double loopPoint : _timelineAsset->LoopPointMarkers)
    if (isPassed(loopPoint)) OnLoopPoint(loopPoint);
}
void ScriptTimelineController::OnLoopPoint(double markerTime) {
  if (!_lastTab || _currentTabIndex == NO_TAB || _lastTab->TabName != _tabList[_currentTabIndex].TabName)
    return;
  const double span = markerTime - _lastTab->Time;
  if (span > 0) _time = _lastTab->Time + std::fmod(_time - _lastTab->Time, span);
}

void ScriptTimelineController::NextTab() {
  if (_currentTabIndex != NO_TAB && ++_currentTabIndex == int(_tabList.size())) _currentTabIndex = NO_TAB;
}
void ScriptTimelineController::MoveTab(const std::string& tabName) {
  auto tab = std::ranges::find(_tabList, tabName, &ScriptTimelineTabMarker::TabName);
  if (tab == _tabList.end()) return;
  for (const float dt = World::current->delta; dt > 0 && _time < tab->Time; _time += dt) Evaluate();
  _time = tab->Time;
  _currentTabIndex = int(tab - _tabList.begin());
}

/*
 * Takes the model and render camera from the monitor on the timeline's main actor, and adds to the
 * base track's commands one that sets the model's animation by seconds. Without a monitor Start
 * leaves both as they were.
 */
#include "Screens/Battle/Stage/CutIn/MonitorCutInTrack.h"

#include "Engine/Motion/Animator.h"
#include "Screens/Battle/Stage/BattleMonitor.h"

using namespace Engine;
REGISTER TrackCommander::Kind<MonitorCutInTrack>("Vantor.MonitorCutInTrack");

void MonitorCutInTrack::Start(EventTimeline& timeline) {
  auto actor = timeline.MainActor();
  auto monitor = actor ? actor->Get<BattleMonitor>() : nullptr;
  if (!monitor) return;
  _model = monitor->CutInModel;
  _renderCamera = monitor->CutInRenderCamera();
}
const TrackCommander::Operations& MonitorCutInTrack::GetOperations() const {
  static const Operations all =
      With(BaseCutInTrack::GetOperations(),
           {Command("SetAnimationTime", &MonitorCutInTrack::SetAnimationTime, {{"seconds"}})});
  return all;
}
void MonitorCutInTrack::SetAnimationTime(float seconds) {
  auto animator = _model ? _model->GetInChildren<Animator>() : nullptr;
  if (!animator) return;
  auto clips = animator->Clips();
  // Play wants a share of the clip, so .5 seconds of a 2 second clip becomes .25; a length of zero
  // is skipped.
  if (!clips.empty() && clips[0]->length > 0) animator->Play(clips[0]->name, 0, seconds / clips[0]->length);
}

/*
 * Lets the base track drive the model and camera of the player's cut-in picture. Start notes the
 * camera's orthographic size, and End puts that size back.
 */
#include "Screens/Battle/Stage/CutIn/OverlayCutInTrack.h"

#include "Screens/Battle/Stage/CutIn/ExSkillCutInPlayer.h"

REGISTER TrackCommander::Kind<OverlayCutInTrack>("Vantor.OverlayCutInTrack");

void OverlayCutInTrack::Start(EventTimeline& timeline) {
  auto actor = timeline.MainActor();
  auto player = actor ? actor->Get<ExSkillCutInPlayer>() : nullptr;
  if (!player) return;
  _model = player->CutInPlayImage()->TargetObject();
  _renderCamera = player->CutInPlayImage()->GetRenderCamera();
  _prevOrtho = _renderCamera->orthographicSize;
}

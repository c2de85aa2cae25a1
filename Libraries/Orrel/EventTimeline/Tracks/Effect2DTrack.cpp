/*
 * Registers a timeline track that shows effects on a canvas. It adds one command, InvokeEffect2D,
 * to those of BaseEffectTrack. Start has to run before that command, since it fetches the canvas
 * root that the command tests and uses as the parent.
 */
#include "Libraries/Orrel/EventTimeline/Tracks/Effect2DTrack.h"

using namespace Engine;
REGISTER TrackCommander::Kind<Effect2DTrack>("Brackwell.Orrel.EVTL.Effect2DTrack");

const TrackCommander::Operations& Effect2DTrack::GetOperations() const {
  static const Operations all =
      With(BaseEffectTrack::GetOperations(),
           {Command("InvokeEffect2D", &Effect2DTrack::InvokeEffect2D,
                    {{"eff"}, {"lifeTime"}, {"anchor2D"}, {"anchorPosition"}, {"eulerAngle"}, {"scale"}})
                .WithHandle({.Position = "anchorPosition",
                             .Rotation = "eulerAngle",
                             .Scale = "scale",
                             .Anchor = "anchor2D",
                             .Parent2D = true})});
  return all;
}
void Effect2DTrack::Start(EventTimeline& timeline) {
  BaseEffectTrack::Start(timeline);
  _canvasRoot = timeline.GetCanvasRoot();
}
void Effect2DTrack::InvokeEffect2D(EffectParam eff, float lifeTime, Anchor2D anchor2D,
                                   Vector2Param anchorPosition, Vector3Param eulerAngle, Vector3Param scale) {
  // The root is tested before Take, so without a canvas no effect is taken at all. Past this line
  // _effect is the one to place.
  if (!_canvasRoot || !Take(eff, lifeTime)) return;
  auto rect = _effect->AddRectTransform();
  rect->object()->SetParent(_canvasRoot->object());
  EventUtil::SetAnchor2D(*rect, anchor2D);
  rect->position = anchorPosition;
  // Only the z angle is used, a turn within the canvas plane; x and y have no effect here.
  rect->rotation = eulerAngle.z;
  rect->object()->SetActive(true);
  _effect->SetScale(scale);
  Begin();
}

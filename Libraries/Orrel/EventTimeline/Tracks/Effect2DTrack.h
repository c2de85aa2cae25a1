// Shows effects on the timeline's canvas.
#pragma once
#include "Libraries/Orrel/EventTimeline/Tracks/BaseEffectTrack.h"

// Extends the base effect track with a canvas: Start keeps the timeline's canvas root, and
// InvokeEffect2D shows effects below it.
class Effect2DTrack : public BaseEffectTrack {
 public:
  void Start(EventTimeline& timeline) override;
  const Operations& GetOperations() const override;
  void InvokeEffect2D(EffectParam eff, float lifeTime, Anchor2D anchor2D, Vector2Param anchorPosition,
                      Vector3Param eulerAngle, Vector3Param scale);

 private:
  Engine::Ptr<Engine::Element> _canvasRoot;
};

// Shows effects: EffectTrack in the scene, Effect2DTrack on the timeline's canvas.
#pragma once
#include "Libraries/Orrel/EventTimeline/EventTimeline.h"

class BaseEffectTrack : public TrackCommander {
 public:
  void Start(EventTimeline& timeline) override;
  void End(EventTimeline& timeline) override;
  void Reset() override {}
  const Operations& GetOperations() const override;
  void ChangeAnimation(std::string stateName);
  void StopParticle(bool isAnimatorStop);

 protected:
  bool Take(const EffectParam& eff, float lifeTime);  // false when there is none
  void Begin();                                       // as if it had started on time
  Engine::Ptr<EffectBehaviour> _effect;               // of the latest invocation

 private:
  std::vector<Engine::Ptr<EffectBehaviour>> _nonLifeTimeEffects;
};

class EffectTrack : public BaseEffectTrack {
 public:
  const Operations& GetOperations() const override;
  void InvokeEffect(EffectParam eff, float lifeTime, RefPositionID posID, Vector3Param offset,
                    Vector3Param eulerAngle, Vector3Param scale);
  void InvokeEffectToBone(EffectParam eff, float lifeTime, std::string boneName, Vector3Param offset,
                          Vector3Param eulerAngle, Vector3Param scale, RefPositionID posID);
  void MovePosition(RefPositionID posID, Vector3Param offset, CurveParam easingCurve);
  void MovePositionParabora(RefPositionID posID, Vector3Param offset, CurveParam easingCurve, float height);
  void MovePositionLine(RefPositionID posID, Vector3Param offset, float speed);
  void SetRotation(Vector3Param eulerAngle, CurveParam easingCurve);
  void SetScale(Vector3Param scale, CurveParam easingCurve);

 private:
  enum Change { MOVE, TURN, GROW };
  // The value at the event's beginning; none on the frame that only remembers it, and once it has ended.
  std::optional<Engine::Vector3> From(Change change, Engine::Vector3 present);
  std::optional<std::pair<int, Engine::Vector3>> _from[3];  // by the event
};

class Effect2DTrack : public BaseEffectTrack {
 public:
  void Start(EventTimeline& timeline) override;
  const Operations& GetOperations() const override;
  void InvokeEffect2D(EffectParam eff, float lifeTime, Anchor2D anchor2D, Vector2Param anchorPosition,
                      Vector3Param eulerAngle, Vector3Param scale);

 private:
  Engine::Ptr<Engine::Element> _canvasRoot;
};

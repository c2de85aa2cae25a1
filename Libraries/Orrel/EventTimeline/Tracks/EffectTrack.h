// Shows effects in the scene, and moves, turns and scales them.
#pragma once
#include "Libraries/Orrel/EventTimeline/Tracks/BaseEffectTrack.h"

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
  void Show(const EffectParam& eff, Engine::Vector3 eulerAngle, Engine::Vector3 scale);
  enum Change { MOVE, TURN, GROW };
  // The value at the event's beginning; none on the frame that only remembers it, and once it has ended.
  std::optional<Engine::Vector3> From(Change change, Engine::Vector3 present);
  std::optional<std::pair<int, Engine::Vector3>> _from[3];  // by the event
};

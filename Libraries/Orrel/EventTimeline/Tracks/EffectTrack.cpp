/*
 * Shows effects in the scene and changes them while timeline events run. The two Invoke commands
 * take an effect through the base track, place it and pass it to Show, which turns, activates and
 * scales it. The move, turn and scale commands then work on that same _effect and do nothing while
 * there is none. Each of them asks From for the value at the event's start and computes the
 * present one from _executeRate.
 */
#include "Libraries/Orrel/EventTimeline/Tracks/EffectTrack.h"

using namespace Engine;
REGISTER TrackCommander::Kind<EffectTrack>("Brackwell.Orrel.EVTL.EffectTrack");

const TrackCommander::Operations& EffectTrack::GetOperations() const {
  static const TrackEditHandle move{.RefPosID = "posID", .Position = "offset"};
  static const Operations all = With(
      BaseEffectTrack::GetOperations(),
      {Command("InvokeEffect", &EffectTrack::InvokeEffect,
               {{"eff"}, {"lifeTime"}, {"posID"}, {"offset"}, {"eulerAngle"}, {"scale"}})
           .WithHandle({"posID", "", "offset", "eulerAngle", "scale"}),
       Command("InvokeEffectToBone", &EffectTrack::InvokeEffectToBone,
               {{"eff"}, {"lifeTime"}, {"boneName"}, {"offset"}, {"eulerAngle"}, {"scale"}, {"posID"}})
           .WithHandle({"posID", "boneName", "offset", "eulerAngle", "scale"}),
       Command("MovePosition", &EffectTrack::MovePosition, {{"posID"}, {"offset"}, {"easingCurve"}}, true)
           .WithHandle(move),
       Command("MovePositionParabora", &EffectTrack::MovePositionParabora,
               {{"posID"}, {"offset"}, {"easingCurve"}, {"height"}}, true)
           .WithHandle(move),
       Command("MovePositionLine", &EffectTrack::MovePositionLine, {{"posID"}, {"offset"}, {"speed"}}, true)
           .WithHandle(move),
       Command("SetRotation", &EffectTrack::SetRotation, {{"eulerAngle"}, {"easingCurve"}}, true)
           .WithHandle({.Rotation = "eulerAngle"}),
       Command("SetScale", &EffectTrack::SetScale, {{"scale"}, {"easingCurve"}}, true)
           .WithHandle({.Scale = "scale"})});
  return all;
}
// Replaces a scale of practically zero by 0.001 on each axis. The test is on the squared length,
// so it catches lengths below 0.00001: (0, 0, 0) is replaced, while (0, 1, 0) stays as it is.
static Vector3 Seen(Vector3 scale) {
  return Dot(scale, scale) < 1e-10f ? Vector3{.001f, .001f, .001f} : scale;
}

void EffectTrack::InvokeEffect(EffectParam eff, float lifeTime, RefPositionID posID, Vector3Param offset,
                               Vector3Param eulerAngle, Vector3Param scale) {
  // The reference is checked before Take, so no effect is taken for a position that does not
  // exist.
  if (!EventUtil::ExistsRefPosition(*_timeline, posID) || !Take(eff, lifeTime)) return;
  auto o = _effect->object();
  if (auto parent = EventUtil::GetRefTransform(*_timeline, posID)) o->SetParent(parent);
  // For the camera the offset is used as the position under the parent. For other references a
  // world position is computed, and it is set after SetParent so that the parent's own placement
  // does not shift it.
  if (posID == RefPositionID::CAMERA)
    o->position = offset;
  else
    o->SetWorldPosition(EventUtil::GetRefPosition(*_timeline, posID, offset));
  Show(eff, eulerAngle, scale);
}
void EffectTrack::InvokeEffectToBone(EffectParam eff, float lifeTime, std::string boneName,
                                     Vector3Param offset, Vector3Param eulerAngle, Vector3Param scale,
                                     RefPositionID posID) {
  if (!Take(eff, lifeTime)) return;
  auto base = EventUtil::GetRefTransform(*_timeline, posID);
  auto bone = base && !boneName.empty() ? base->Find(boneName) : Ptr<SceneObject>();
  auto o = _effect->object();
  // With an empty bone name, or when no such bone is found, the effect hangs on the reference
  // object itself.
  o->SetParent(bone ? bone : base);
  o->position = offset;
  Show(eff, eulerAngle, scale);
}
// Last step of both Invoke commands; _effect must already be taken and have its parent and
// position.
void EffectTrack::Show(const EffectParam& eff, Vector3 eulerAngle, Vector3 scale) {
  _effect->object()->rotation = FromEuler(eulerAngle);
  if (eff.EnableParticleParam) _effect->ApplyParticleParam(eff.ParticleParam);
  _effect->object()->SetActive(true);
  _effect->SetScale(Seen(scale));
  Begin();
}

// Keeps one start value for each kind of change, tagged with the event's ID. Say event 7 first
// calls at rate 0.1: the present value is stored and nothing is returned, so the caller leaves the
// effect alone. At rate 0.4 the stored value comes back, and at rate 1 it comes back once more and
// the slot is emptied.
std::optional<Vector3> EffectTrack::From(Change change, Vector3 present) {
  auto& from = _from[change];
  if (!_effect || IsAfterEnd()) return {};
  // Another ID means that a new event has taken over the slot, so its start is captured afresh
  // even if the earlier event never reached rate 1.
  if (!from || from->first != _currentEventID) {
    from.emplace(_currentEventID, present);
    // An event whose first call already has rate 1 goes on with the present value, so its end
    // state is still applied.
    if (_executeRate < 1) return {};
  }
  Vector3 v = from->second;
  // Without this the same event, played again, would start from the value of its earlier run.
  if (_executeRate >= 1) from.reset();
  return v;
}
void EffectTrack::MovePosition(RefPositionID posID, Vector3Param offset, CurveParam easing) {
  // A height of 0 removes the arc and leaves the eased straight path.
  MovePositionParabora(posID, offset, std::move(easing), 0);
}
void EffectTrack::MovePositionParabora(RefPositionID posID, Vector3Param offset, CurveParam easing,
                                       float height) {
  if (!_effect) return;
  auto from = From(MOVE, _effect->object()->worldPosition());
  if (!from) return;
  Vector3 target = EventUtil::GetRefPosition(*_timeline, posID, offset);
  // The arc follows the plain rate, not the eased one: with height 2 it adds 2 at rate 0.5 and
  // nothing at rate 0. At rate 1 the target is used exactly, whatever the curve would give.
  if (_executeRate < 1) {
    target = *from + (target - *from) * easing.Evaluate(_executeRate) +
             Vector3{0, height * std::sin(_executeRate * PI), 0};
  }
  _effect->object()->SetWorldPosition(target);
}
void EffectTrack::MovePositionLine(RefPositionID posID, Vector3Param offset, float speed) {
  if (!_effect) return;
  auto from = From(MOVE, _effect->object()->worldPosition());
  if (!from) return;
  // The speed counts whole distances per unit of event length, and nothing stops the movement at
  // the target. With length 2 and speed 0.5 the effect arrives just at the end (0.5 * 2 = 1); with
  // speed 1 it ends twice as far away.
  Vector3 velocity = (EventUtil::GetRefPosition(*_timeline, posID, offset) - *from) * speed;
  _effect->object()->SetWorldPosition(*from + velocity * (_executeEvent->Length * _executeRate));
}
void EffectTrack::SetRotation(Vector3Param eulerAngle, CurveParam easing) {
  if (!_effect) return;
  auto from = From(TURN, ToEuler(_effect->object()->rotation));
  if (!from) return;
  _effect->object()->rotation =
      FromEuler(_executeRate < 1 ? EventUtil::LerpAngles(*from, eulerAngle, easing.Evaluate(_executeRate))
                                 : Vector3(eulerAngle));
}
void EffectTrack::SetScale(Vector3Param scale, CurveParam easing) {
  if (!_effect) return;
  auto from = From(GROW, _effect->object()->scale);
  if (!from) return;
  // Shrinking to zero therefore ends at 0.001, the same smallest scale that Show applies.
  Vector3 to = Seen(scale);
  _effect->SetScale(_executeRate < 1 ? *from + (to - *from) * easing.Evaluate(_executeRate) : to);
}

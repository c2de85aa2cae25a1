/*
 * Drives the timeline's camera through animation clips with an offset, through camera works
 * between two points, or by setting a pose directly. Start must come first, as it looks for a
 * stage on the main actor and settles _isCameraWork, which most operations test before they act.
 * Ranged operations are called again in each window and find their place from the rate; offsets
 * and camera works also remember, by event number, where they began.
 */
#include "Libraries/Orrel/EventTimeline/Tracks/CameraTrack.h"

using namespace Engine;
REGISTER TrackCommander::Kind<CameraTrack>("Brackwell.Orrel.EVTL.CameraTrack");

// Empty names mean that no parameter is a position or rotation, as for SetCameraWork, whose poses
// lie inside a single parameter.
static TrackEditHandle CameraHandle(const char* position, const char* rotation) {
  return {.Position = position, .Rotation = rotation, .SendEvent = true, .Gizmo = GizmoType::CAMERA};
}
const TrackCommander::Operations& CameraTrack::GetOperations() const {
  // These names must match the parameter names below, since the handle finds its parameters by
  // name.
  static const auto offset = CameraHandle("offsetPosition", "offsetEulerAngles"),
                    pose = CameraHandle("pos", "eulerAngle");
  static const Operations all = With(
      TrackCommander::GetOperations(),
      {Command("PlayAnimation", &CameraTrack::PlayAnimation, {{"anim"}, {"startPosition"}}, true),
       Command("SetAnimationOffset", &CameraTrack::SetAnimationOffset,
               {{"offsetPosition"}, {"offsetEulerAngles"}, {"offsetFov"}})
           .WithHandle(offset),
       Command("LerpAnimationOffset", &CameraTrack::LerpAnimationOffset,
               {{"offsetPosition"}, {"offsetEulerAngles"}, {"offsetFov"}, {"easingCurve"}}, true)
           .WithHandle(offset),
       Command("ResetAnimationOffset", &CameraTrack::ResetAnimationOffset, {}),
       Command("SetCameraWork", &CameraTrack::SetCameraWork, {{"param"}}, true)
           .WithHandle(CameraHandle("", "")),
       Command("SetCamera", &CameraTrack::SetCamera, {{"pos"}, {"eulerAngle"}, {"fov"}}).WithHandle(pose),
       Command("LerpCamera", &CameraTrack::LerpCamera, {{"pos"}, {"eulerAngle"}, {"fov"}, {"easingCurve"}},
               true)
           .WithHandle(pose),
       Command("AdjustScaleToActor", &CameraTrack::AdjustScaleToActor,
               {{"enable"}, TrackParameter::Ranged("actorNo", 0, 3, 0)})});
  return all;
}

void CameraTrack::Start(EventTimeline& timeline) {
  // Cleared first, because the search only takes a stage while none is set: the first component
  // that is one wins.
  _stage = nullptr;
  if (auto actor = timeline.MainActor())
    for (auto& c : actor->GetAll<Component>())
      if (auto* stage = dynamic_cast<ICameraStage*>(c.get()); stage && !_stage)
        _stage = stage, _stageOwner = c;
  // Without a stage nothing can forbid camera work, so it is on.
  _isCameraWork = !_stage || _stage->IsCameraWork();
  constexpr float START_FOV = 25;
  timeline.SetCameraPivotDirect({}, {}, START_FOV);
}

void CameraTrack::PlayAnimation(AnimationParam anim, float startPosition) {
  if (!_isCameraWork || IsAfterEnd()) return;
  // `anim` is a copy for this call, so clips loaded here don't reach the stored argument.
  if (anim.Clips.empty()) anim.Init(*_timeline);
  // With a length of 4, a rate of 0.5 and a start position of 1, the clip is sought at 3.
  auto [clip, position] = anim.GetPlayClip(_executeEvent->Length * _executeRate + startPosition);
  if (clip) _timeline->PlayClipToCamera(clip, position);
}
void CameraTrack::SetAnimationOffset(Vector3Param position, Vector3Param angles, float fov) {
  if (_isCameraWork) _timeline->SetCameraAnimationOffset({position, angles, fov});
}
void CameraTrack::LerpAnimationOffset(Vector3Param position, Vector3Param angles, float fov,
                                      CurveParam easing) {
  if (!_isCameraWork || IsAfterEnd()) return;
  // The first call of an event only remembers the offset to start from. If that call already comes
  // at the end, it goes on and sets the target at once.
  if (!_offsetFrom || _offsetFrom->first != _currentEventID) {
    _offsetFrom = std::pair(_currentEventID, _timeline->GetCameraAnimationOffset());
    if (_executeRate < 1) return;
  }
  const auto& from = _offsetFrom->second;
  if (_executeRate >= 1) {
    _timeline->SetCameraAnimationOffset({position, angles, fov});
    // Forgotten at the end, so that the same event takes a new start when it is played again.
    _offsetFrom.reset();
    return;
  }
  // Position and field of view use the clamped value; the angles get the raw one, so an easing
  // that overshoots shows only in the rotation.
  const float a = easing.Evaluate(_executeRate), t = std::clamp(a, 0.f, 1.f);
  _timeline->SetCameraAnimationOffset({Lerp(from.Position, position, t),
                                       EventUtil::LerpAngles(from.EulerAngles, angles, a),
                                       from.FieldOfView + t * (fov - from.FieldOfView)});
}

// ---------------------------------------------------------------- camera works
CameraTrack::Pose CameraTrack::PresentPose() const {
  // The pivot must exist; callers check it. Without a main camera, the pivot's x scale supplies
  // the field of view.
  auto pivot = _timeline->CameraPivot;
  return {pivot->position,
          ToEuler(pivot->rotation),
          {},
          {},
          _timeline->MainCamera ? _timeline->MainCamera->fieldOfView : pivot->scale.x};
}
// Changes only what the point enables; the rest of the pose stays as passed in. With a present x
// of 1 and a position x of 2, a relative point gives 3 and an absolute one 2.
void CameraTrack::SetPoint(Pose& pose, const Pose& present, const CameraPointParam& p) const {
  if (!p.Enabled) return;
  if (p.EnabledPosition) pose.Pos = p.IsRelativePosition ? present.Pos + p.Position : Vector3(p.Position);
  if (p.EnabledEulerAngles)
    pose.Angles = p.IsRelativeEulerAngles ? present.Angles + p.EulerAngles : Vector3(p.EulerAngles);
  if (p.EnabledFocus && _stage && _stageOwner) {
    pose.FocusTransform = _stage->GetFocusTransform(p.FocusType);
    pose.FocusOffset = p.FocusOffset;
  }
  if (p.EnabledFov) pose.Fov = p.Fov;
}
void CameraTrack::SetCameraWork(CameraParam param) {
  if (!_isCameraWork || !_timeline->CameraPivot || IsAfterEnd()) return;
  if (!_cameraWorkInfo) _cameraWorkInfo = CameraWorkInfo();
  auto& w = *_cameraWorkInfo;
  // Both ends are fixed in the first call of an event. Taking them again later would measure
  // relative points from a camera that has already moved.
  if (w.LastEventID != _currentEventID) {
    w.LastEventID = _currentEventID;
    w.Start = w.End = PresentPose();
    // A copy, because the next line changes w.Start while the end point must still be relative to
    // the original pose.
    const Pose present = w.Start;
    SetPoint(w.Start, present, param.StartPoint);
    SetPoint(w.End, present, param.EndPoint);
  }
  w.Time = param.EasingCurve.Evaluate(_executeRate);
  const Vector3 at = Lerp(w.Start.Pos, w.End.Pos, w.Time);
  // Repeated in every call, as both the target and the camera may have moved. Both ends aim from
  // the current position, so with two targets the view turns from one to the other.
  for (Pose* p : {&w.Start, &w.End}) {
    if (!p->FocusTransform) continue;
    Vector3 d = p->FocusTransform->worldPosition() + p->FocusOffset - at;
    // Pitch and yaw towards the target, without roll. A target one unit ahead and one below gives
    // a pitch of 45; one straight to the left gives a yaw of -90, which becomes 270 below.
    p->Angles = {-std::atan2(d.y, std::hypot(d.x, d.z)) / DEGREE, std::atan2(d.x, d.z) / DEGREE, 0};
    for (float* a : {&p->Angles.x, &p->Angles.y})
      if (*a < 0) *a += 360;
  }
  ApplyCameraWork();
}
void CameraTrack::ApplyCameraWork() {
  const auto& w = *_cameraWorkInfo;
  const float t = std::clamp(w.Time, 0.f, 1.f);
  _timeline->SetCameraPivotDirect(Lerp(w.Start.Pos, w.End.Pos, t),
                                  EventUtil::LerpAngles(w.Start.Angles, w.End.Angles, w.Time),
                                  w.Start.Fov + t * (w.End.Fov - w.Start.Fov));
}
// Sets the pose of the last camera work again without advancing it. A negative LastEventID means
// that none has been taken up yet.
void CameraTrack::RefreshCameraWork() {
  if (_isCameraWork && _cameraWorkInfo && _cameraWorkInfo->LastEventID >= 0) ApplyCameraWork();
}
void CameraTrack::SetCamera(Vector3Param pos, Vector3Param eulerAngle, float fov) {
  _timeline->SetCameraPivotDirect(pos, eulerAngle, fov);
}
void CameraTrack::LerpCamera(Vector3Param pos, Vector3Param eulerAngle, float fov, CurveParam easing) {
  if (!_isCameraWork || !_timeline->CameraPivot || IsAfterEnd()) return;
  // Unlike a camera work, this remembers no start: each call measures from the pose present at
  // that moment, so the rate applies to the way still left.
  const Pose from = PresentPose();
  const float a = easing.Evaluate(_executeRate), t = std::clamp(a, 0.f, 1.f);
  _timeline->SetCameraPivotDirect(Lerp(from.Pos, pos, t), EventUtil::LerpAngles(from.Angles, eulerAngle, a),
                                  from.Fov + t * (fov - from.Fov));
}
void CameraTrack::AdjustScaleToActor(bool enable, int actorNo) {
  // 0 stands for off, so actors are stored one higher: actor 0 becomes 1.
  if (_isCameraWork) _timeline->AdjustCameraScaleToActor = enable ? actorNo + 1 : 0;
}

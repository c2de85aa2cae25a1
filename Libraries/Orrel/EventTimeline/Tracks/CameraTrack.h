// Moves the stage's camera: clips, camera works, fixed poses.
#pragma once
#include "Libraries/Orrel/EventTimeline/EventTimeline.h"
#include "Libraries/Orrel/EventTimeline/Param/CameraParam.h"

// What a camera track asks of the stage. A component of the timeline's main actor; without one camera work is
// on.
class ICameraStage {
 public:
  virtual bool IsCameraWork() const = 0;
  virtual Engine::Ptr<Engine::SceneObject> GetFocusTransform(CameraFocusType focusType) const = 0;

 protected:
  ~ICameraStage() = default;
};

class CameraTrack : public TrackCommander {
 public:
  void Start(EventTimeline& timeline) override;
  void End(EventTimeline&) override {}
  void Reset() override {}
  const Operations& GetOperations() const override;

  void PlayAnimation(AnimationParam anim, float startPosition);
  void SetAnimationOffset(Vector3Param offsetPosition, Vector3Param offsetEulerAngles, float offsetFov);
  void LerpAnimationOffset(Vector3Param offsetPosition, Vector3Param offsetEulerAngles, float offsetFov,
                           CurveParam easingCurve);
  void ResetAnimationOffset() { SetAnimationOffset({}, {}, 0); }
  void SetCameraWork(CameraParam param);
  void SetCamera(Vector3Param pos, Vector3Param eulerAngle, float fov);
  void LerpCamera(Vector3Param pos, Vector3Param eulerAngle, float fov, CurveParam easingCurve);
  void AdjustScaleToActor(bool enable, int actorNo);
  void RefreshCameraWork();

 private:
  struct Pose {
    Engine::Vector3 Pos, Angles;
    Engine::Ptr<Engine::SceneObject> FocusTransform;
    Engine::Vector3 FocusOffset;
    float Fov = 0;
  };
  struct CameraWorkInfo {
    int LastEventID = -1;
    Pose Start, End;
    float Time = 0;
  };
  Pose PresentPose() const;
  void SetPoint(Pose& pose, const Pose& present, const CameraPointParam& point) const;
  void ApplyCameraWork();

  ICameraStage* _stage = nullptr;
  Engine::Ptr<Engine::Component> _stageOwner;
  bool _isCameraWork = true;
  // Where the event found the offset that it moves.
  std::optional<std::pair<int, EventTimeline::CameraOffset>> _offsetFrom;
  std::optional<CameraWorkInfo> _cameraWorkInfo;
};

// Tracks of timed events over the assets they use, and the player that runs them: Init, LoadAssets, Start,
// then Execute once per frame.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Libraries/Orrel/EventTimeline/AnimationGraph.h"
#include "Libraries/Orrel/EventTimeline/AssetParam.h"
#include "Libraries/Orrel/EventTimeline/EffectBehaviour.h"
#include "Libraries/Orrel/EventTimeline/TimelineTrack.h"

class CameraTrack;

struct TransformCache {
  Engine::Vector3 Position, Scale;
  Engine::Quaternion Rotation;
  TransformCache() = default;
  explicit TransformCache(const Engine::SceneObject& o)
      : Position(o.position), Scale(o.scale), Rotation(o.rotation) {}
  bool IsValid() const { return Dot(Position, Position) >= 1e-10f && Dot(Scale, Scale) >= 1e-10f; }
  void Apply(Engine::SceneObject& o) const { o.position = Position, o.scale = Scale, o.rotation = Rotation; }
};

class EventTimeline {
 public:
  enum AssetType { TEMPLATE, ANIMATION_CLIP, SE, VOICE, SPRITE, TEXTURE, TEXTURE2D };
  struct AssetData {
    int64_t FileID = 0;
    std::string GUID, Path;
    int Type = TEMPLATE;
    FIELDS(FileID, GUID, Path, Type)
    std::any Asset;
  };
  struct CameraOffset {
    Engine::Vector3 Position, EulerAngles;
    float FieldOfView = 0;
  };
  std::vector<AssetData> _assets;
  double _length = 0;
  std::vector<TimelineTrack> _tracks;
  FIELDS(_assets, _length, _tracks)

  EventTimeline() = default;
  EventTimeline(const EventTimeline&) = delete;
  ~EventTimeline();
  std::shared_ptr<EventTimeline> Clone() const;  // as it was stored: nothing loaded, nothing running

  using Actor = Engine::Ptr<Engine::SceneObject>;
  void Init(std::vector<Actor> actorList, Engine::Ptr<Engine::Camera> camera,
            Engine::Ptr<Engine::Canvas> canvas = {});
  static Engine::Task<> LoadAssets(std::shared_ptr<EventTimeline> timeline, Engine::Token cancellation);
  void Start();
  void Execute(double step);
  void Seek(double delta) { _currentTime += delta, _executeTime += delta; }
  void End(bool destroyAllEffects);

  double Length() const { return _length; }
  double CurrentTime() const { return _currentTime; }
  bool IsEnd() const { return _executeTime >= _length; }  // one call after the end was reached
  bool IsExecuting() const { return _isExecuting; }
  bool IsEmpty() const;
  bool Enable = true;  // false: time goes on, nothing else does

  // Actors count from 1, targets from 0.
  Actor MainActor() const { return _actorList.empty() ? Actor() : _actorList[0]; }
  Actor GetActorFromTrackNo(int no) const {
    return no >= 1 && no <= int(_actorList.size()) ? _actorList[no - 1] : Actor();
  }
  Actor GetTarget(int index) const {
    return index >= 0 && index < int(_targetList.size()) ? _targetList[index] : Actor();
  }
  const std::vector<Actor>& GetAllActors() const { return _actorList; }
  const std::vector<Actor>& GetTargetList() const { return _targetList; }
  void SetActorList(std::vector<Actor> list) { _actorList = std::move(list); }
  void SetTargetList(std::vector<Actor> list) { _targetList = std::move(list); }
  int GetNumberOfSameTrackType(const TimelineTrack& track) const;

  // The rig: its pivot is the pose that the camera takes, the x scale of the object above it the field of
  // view.
  Engine::Ptr<Engine::Camera> MainCamera;
  Actor AnimCameraRoot, CameraPivot;
  int CurrentCameraNo = 1, AdjustCameraScaleToActor = 0;
  bool IsCameraControl() const { return _isCameraControl; }
  void SetCameraControl(bool on);
  void SetActiveCameraTrack(int no);
  void PlayClipToCamera(std::shared_ptr<Engine::AnimationClip> clip, float position);
  void SetCameraAnimationOffset(CameraOffset offset) { _cameraAnimationOffset = offset; }
  const CameraOffset& GetCameraAnimationOffset() const { return _cameraAnimationOffset; }
  void SetCameraPivotDirect(Engine::Vector3 position, Engine::Vector3 eulerAngles, float fieldOfView,
                            bool isLocal = true);
  void UpdateCameraTransform();

  Engine::Ptr<Engine::Canvas> UseCanvas;
  void SetCanvasRoot(Engine::Ptr<Engine::Canvas> canvas);
  Engine::Ptr<Engine::Element> GetCanvasRoot();

  // The effect of an event: one for each asset, track and event, made when it is first asked for.
  Engine::Ptr<EffectBehaviour> InvokeEffect(const EffectParam& effect, int trackNo, int eventID);
  void ClearAllEffects();
  std::map<std::string, EffectBehaviour::EffectEvent> OnInvokeEffect;  // by the effect's name

  void SetEnableTrackType(bool isEnable, const std::type_info* commander = nullptr);
  void ResetTracksExcuteProc();
  AnimationGraph& GetAnimationGraph() { return _animGraph; }
  const AssetData* FindAsset(const AssetReferenceParam& ref) const;
  std::string GetAssetPath(const AssetReferenceParam& ref) const;
  template <class T>
  T GetAsset(const AssetReferenceParam& ref) const {  // none when it is of another kind
    const std::any* asset = &ref.Asset;
    if (!asset->has_value())
      if (auto* data = FindAsset(ref)) asset = &data->Asset;
    auto* found = std::any_cast<T>(asset);
    return found ? *found : T();
  }

 private:
  void SetupCamera(Engine::SceneObject& mainActor);
  void GuardTracks(void (TimelineTrack::*f)(EventTimeline&));
  double _currentTime = 0, _executeTime = 0;
  std::vector<Actor> _actorList, _targetList;
  bool _isExecuting = false, _isCameraControl = false, _isCameraCached = false;
  std::vector<CameraTrack*> _cameraTrackCommanderList;
  std::map<std::string, Engine::Ptr<EffectBehaviour>> _effectList;
  AnimationGraph _animGraph{"TimelineGraph"};
  int _cameraAnimID = 0;
  Engine::Ptr<Engine::Animator> _cameraAnimator;
  Actor _cameraTrf;
  TransformCache _cameraTrfCache;
  float _mainCameraFov = 0;
  CameraOffset _cameraAnimationOffset;
  Engine::Ptr<Engine::Element> _canvasRoot;
  int _cacheLevel = 0;
};

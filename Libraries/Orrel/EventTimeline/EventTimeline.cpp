/*
 * Plays timed tracks against a set of actors, a camera rig and spawned effects. Init binds the
 * actors and the camera, LoadAssets fills the asset records that events look up, Start rewinds and
 * connects the camera animator, and Execute moves time on. Two clocks are kept: _currentTime is
 * where the last window ended, _executeTime where the next one begins, so windows overlap. Effects
 * that events ask for are held in _effectList, which Execute steps and thins out and End empties.
 * End also gives the main camera its stored settings back.
 */
#include "Libraries/Orrel/EventTimeline/EventTimeline.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/EventTimeline/Tracks/CameraTrack.h"

using namespace Engine;

EventTimeline::~EventTimeline() {
  // Without a world there are no scene objects left to destroy.
  if (!World::current) return;
  for (auto& [key, effect] : _effectList)  // nobody steps them any more
    if (effect) effect->object()->Destroy();
  if (_canvasRoot) _canvasRoot->object()->Destroy();
  if (AnimCameraRoot) AnimCameraRoot->Destroy();
  // A level of 0 means that LoadAssets never ran for this timeline, so there is nothing to unload.
  if (_cacheLevel && AssetCatalogManager::HasInstance())
    AssetCatalogManager::Inst()->UnloadAssetsByCacheLevel(_cacheLevel);
}
std::shared_ptr<EventTimeline> EventTimeline::Clone() const {
  auto copy = std::make_shared<EventTimeline>();
  copy->GetFields().Copy(GetFields());
  return copy;
}

void EventTimeline::Init(std::vector<Actor> actorList, Ptr<Camera> camera, Ptr<Canvas> canvas) {
  SetActorList(std::move(actorList));
  _effectList.clear();
  MainCamera = camera;
  // Kept for End, which puts it back, and for the rig's starting field of view.
  _mainCameraFov = camera ? camera->fieldOfView : 0;
  for (auto& t : _tracks) t.Init(*this);
  // These pointers are owned by the tracks, so the list is built anew at each Init and must not
  // outlive a change to _tracks.
  _cameraTrackCommanderList.clear();
  for (auto& t : _tracks)
    if (auto* commander = t.Commander(); typeid(*commander) == typeid(CameraTrack))
      _cameraTrackCommanderList.push_back(static_cast<CameraTrack*>(commander));
  if (!_cameraTrackCommanderList.empty()) {
    // The rig is placed at the main actor's position and rotation, so it cannot be built without
    // one.
    if (!MainActor()) throw std::invalid_argument("a timeline with camera tracks needs an actor");
    SetupCamera(*MainActor());
  }
  if (canvas) SetCanvasRoot(canvas);
  CurrentCameraNo = 1;
}
void EventTimeline::SetupCamera(SceneObject& mainActor) {
  // Stored the first time only, so that a second Init does not take a pose the timeline itself has
  // set for the original one.
  if (MainCamera && !std::exchange(_isCameraCached, true))
    _cameraTrfCache = TransformCache(*MainCamera->object());
  // The rig is built once and then reused; a later Init keeps it where it stands, even with
  // another main actor.
  if (!AnimCameraRoot) {
    AnimCameraRoot = SceneObject::Create("__EventTimelineCameraRoot");
    auto node = SceneObject::Create("AnimatorNode", AnimCameraRoot);
    _cameraAnimator = node->Add<Animator>();
    _cameraAnimator->manual = true;
    CameraPivot = SceneObject::Create("camera", node);
    _cameraTrf = SceneObject::Create("pivot", CameraPivot);
    // UpdateCameraTransform reads the field of view from here, so it must hold the camera's own
    // value until a clip or a track changes it.
    CameraPivot->scale = {_mainCameraFov, 1, 1};
    AnimCameraRoot->SetWorldPosition(mainActor.worldPosition());
    AnimCameraRoot->SetWorldRotation(mainActor.worldRotation());
  }
  _cameraAnimationOffset = {};
  SetCameraControl(true);
}

// ---------------------------------------------------------------- assets
static Task<> LoadAsset(std::shared_ptr<EventTimeline> timeline, size_t index, int cacheLevel, Token token) {
  auto catalog = AssetCatalogManager::Inst();
  // This reference is held across the awaits: the shared pointer keeps the timeline alive, but
  // _assets must not grow or shrink while loads are running.
  auto& data = timeline->_assets[index];
  if (!catalog || data.GUID.empty()) co_return;
  switch (data.Type) {
    case EventTimeline::TEMPLATE:
      data.Asset = co_await catalog->LoadAssetAsync<Ptr<SceneObject>>(data.GUID, token, cacheLevel);
      break;
    case EventTimeline::ANIMATION_CLIP: {
      auto asset =
          co_await catalog->LoadAssetAsync<std::shared_ptr<AnimationClipAsset>>(data.GUID, token, cacheLevel);
      // GetAsset finds a value only under its exact type, so clips must be asked for as a shared
      // pointer to AnimationClip.
      data.Asset = std::make_shared<AnimationClip>(asset->Clip());
      break;
    }
    case EventTimeline::SPRITE:
    case EventTimeline::TEXTURE:
    case EventTimeline::TEXTURE2D:
      data.Asset = co_await catalog->LoadAssetAsync<Picture>(data.GUID, token, cacheLevel);
      break;
    // Sounds and voices are not loaded here; their Asset stays empty.
    default:
      break;
  }
}
Task<> EventTimeline::LoadAssets(std::shared_ptr<EventTimeline> timeline, Token cancellation) {
  static int cacheLevels = 1 << 20;
  // Each timeline takes a level of its own at its first load and keeps it, so its destructor can
  // unload by that level without touching what other timelines loaded.
  if (!timeline->_cacheLevel) timeline->_cacheLevel = ++cacheLevels;
  std::vector<Task<>> loads;
  // Assets that are already there are skipped, so calling this again loads just what is still
  // lacking.
  for (size_t i = 0; i < timeline->_assets.size(); ++i)
    if (!timeline->_assets[i].Asset.has_value())
      loads.push_back(LoadAsset(timeline, i, timeline->_cacheLevel, cancellation));
  if (!loads.empty()) co_await WhenAll(std::move(loads), cancellation);
}
const EventTimeline::AssetData* EventTimeline::FindAsset(const AssetReferenceParam& ref) const {
  // Both parts must match. The pointer leads into _assets and is valid until that vector changes.
  for (auto& a : _assets)
    if (a.FileID == ref.FileID && a.GUID == ref.GUID) return &a;
  return nullptr;
}
std::string EventTimeline::GetAssetPath(const AssetReferenceParam& ref) const {
  auto* data = FindAsset(ref);
  return data ? data->Path : "";
}

// ---------------------------------------------------------------- playing
void EventTimeline::GuardTracks(void (TimelineTrack::*f)(EventTimeline&)) {
  // The try is inside the loop, so a track that throws is reported and the tracks after it still
  // get their call.
  for (auto& t : _tracks) try {
      (t.*f)(*this);
    } catch (...) {
      Errors::Report(std::current_exception());
    }
}
void EventTimeline::Start() {
  _currentTime = _executeTime = 0;
  _cameraAnimID = _animGraph.ConnectOutput(_cameraAnimator);
  SetActiveCameraTrack(CurrentCameraNo);
  GuardTracks(&TimelineTrack::Start);
  _isExecuting = true;
}
void EventTimeline::Execute(double step) {
  if (!_isExecuting) return;
  // At the start, or after a Seek back to it or before it, the tracks are reset so that their
  // events can fire again.
  if (!(_currentTime > 0)) ResetTracksExcuteProc();
  // Each window begins where the one before it began.
  double current = _currentTime, before = _executeTime, after = std::min(current + step, _length);
  // A Seek to before the start does not wait for zero to come round: at -6.5 a step of 1 gives the
  // window 0 to 1.
  if (current < 0) {
    _currentTime = current = before = 0;
    after = step;
  }
  if (Enable) {
    if (after != before)
      for (auto& t : _tracks) try {
          t.Execute(before, after);
        } catch (...) {
          Errors::Report(std::current_exception());
        }
    _animGraph.Evaluate(float(after - before));
    UpdateCameraTransform();
    // Effects move by the plain step, because the windows overlap and would count time twice. They
    // also go on after the timeline has reached its length.
    for (auto& [key, effect] : _effectList)
      if (effect && !effect->SimulateOnUpdate) effect->Simulate(float(step));
    // This only forgets finished effects and does not destroy them; the same event then gets a new
    // one from InvokeEffect.
    std::erase_if(_effectList, [](auto& e) {
      auto& effect = e.second;
      return !effect || !effect->IsInited() ||
             (effect->Duration() > 0 && effect->ElapsedTime() >= effect->Duration());
    });
    current = _currentTime;
  }
  _currentTime = after;
  _executeTime = current;
}
void EventTimeline::End(bool destroyAllEffects) {
  GuardTracks(&TimelineTrack::End);
  for (auto& [key, effect] : _effectList)
    if (effect && destroyAllEffects)
      effect->object()->Destroy();
    else if (effect)
      effect->SimulateOnUpdate = true;
  _effectList.clear();
  if (std::exchange(_cameraAnimID, 0)) _animGraph.DisconnectOutput(_cameraAnimator);
  if (MainCamera) {
    // The pose is put back only if SetupCamera stored it; without camera tracks it is left alone.
    if (_isCameraCached) _cameraTrfCache.Apply(*MainCamera->object());
    MainCamera->fieldOfView = _mainCameraFov;
  }
  _isExecuting = false;
}
bool EventTimeline::IsEmpty() const {
  return std::ranges::all_of(_tracks, [](auto& t) { return t._events.empty(); });
}

// ---------------------------------------------------------------- tracks
int EventTimeline::GetNumberOfSameTrackType(const TimelineTrack& track) const {
  // Gives the track's place among those of its class, counted from 1. It is found by address, so a
  // copy, or a track of another timeline, gives 0.
  int n = 0;
  for (auto& t : _tracks) {
    if (t._trackCommanderClassName == track._trackCommanderClassName) ++n;
    if (&t == &track) return n;
  }
  return 0;
}
void EventTimeline::SetActiveCameraTrack(int no) {
  // Tracks of other kinds are left as they are. The type must match exactly, so a class derived
  // from CameraTrack is not counted.
  for (auto& t : _tracks)
    if (auto* c = t.Commander(); c && typeid(*c) == typeid(CameraTrack)) t.SetEnable(c->SameTrackNo() == no);
  CurrentCameraNo = no;
}
void EventTimeline::SetEnableTrackType(bool isEnable, const std::type_info* commander) {
  // Without a type every track is switched, even one that has no commander.
  for (auto& t : _tracks)
    if (auto* c = t.Commander(); !commander || (c && typeid(*c) == *commander)) t.SetEnable(isEnable);
}
void EventTimeline::ResetTracksExcuteProc() {
  SetEnableTrackType(false);
  SetEnableTrackType(true);
}

// ---------------------------------------------------------------- camera
void EventTimeline::SetCameraControl(bool on) {
  _isCameraControl = on;
  for (auto* c : _cameraTrackCommanderList) c->RefreshCameraWork();
}
void EventTimeline::PlayClipToCamera(std::shared_ptr<AnimationClip> clip, float position) {
  // SetCameraPivotDirect may have cut the connection, so a clip has to make it again before it can
  // play.
  if (!_animGraph.IsConnectOutput(_cameraAnimator)) _cameraAnimID = _animGraph.ConnectOutput(_cameraAnimator);
  _animGraph.PlayClip(_cameraAnimID, std::move(clip), position, 1);
}
void EventTimeline::SetCameraPivotDirect(Vector3 position, Vector3 eulerAngles, float fieldOfView,
                                         bool isLocal) {
  if (!CameraPivot) return;
  // A connected graph would write over the pose at its next Evaluate. Cutting it also keeps the
  // animation offset from being added to a pose set directly.
  _animGraph.DisconnectOutput(_cameraAnimator);
  if (isLocal) {
    CameraPivot->position = position;
    CameraPivot->rotation = FromEuler(eulerAngles);
  } else {
    CameraPivot->SetWorldPosition(position);
    CameraPivot->SetWorldRotation(FromEuler(eulerAngles));
  }
  CameraPivot->scale = {fieldOfView, 1, 1};
}
void EventTimeline::UpdateCameraTransform() {
  if (!AnimCameraRoot || !_cameraTrf || !_isCameraControl || !MainCamera) return;
  // Actors count from 1, so the default of 0 finds none and the rig keeps a scale of 1.
  auto actor = GetActorFromTrackNo(AdjustCameraScaleToActor);
  auto root = actor ? actor->Find("Root") : Actor();
  // Must come before the pivot's world pose is read, since that pose depends on the root's scale.
  AnimCameraRoot->scale = root ? root->scale : Vector3{1, 1, 1};
  auto camera = MainCamera->object();
  camera->SetWorldPosition(_cameraTrf->worldPosition());
  camera->SetWorldRotation(_cameraTrf->worldRotation());
  MainCamera->fieldOfView = CameraPivot->scale.x;
  if (!_animGraph.IsConnectOutput(_cameraAnimator)) return;
  // The camera has just been set afresh from the pivot, so the offset does not add up from frame
  // to frame.
  const auto& o = _cameraAnimationOffset;
  camera->position = camera->position + o.Position;
  // A rotation offset close to zero is skipped, which spares the camera's rotation the way through
  // Euler angles and back.
  if (Dot(o.EulerAngles, o.EulerAngles) >= 1e-10f)
    camera->rotation = FromEuler(ToEuler(camera->rotation) + o.EulerAngles);
  MainCamera->fieldOfView += o.FieldOfView;
}

// ---------------------------------------------------------------- effects
Ptr<EffectBehaviour> EventTimeline::InvokeEffect(const EffectParam& param, int trackNo, int eventID) {
  std::string key = Format("{0}_{1}_{2}", param.AssetRef.GUID, trackNo, eventID);
  // An entry whose object has been destroyed is null, and falls through to be made anew.
  if (auto known = _effectList.find(key); known != _effectList.end() && known->second) return known->second;
  auto effect = param.Effect;
  if (!effect) {
    auto original = GetAsset<Ptr<SceneObject>>(param.AssetRef);
    if (!original) return {};
    auto object = original->Clone({});
    // OnInvokeEffect is looked up by this name, so the copy has to carry the original's.
    object->name = original->name;
    effect = object->Add<EffectBehaviour>();
    // Called before Init, so the listener can set the effect up first.
    if (auto told = OnInvokeEffect.find(object->name); told != OnInvokeEffect.end()) told->second(effect);
  }
  // An effect that was handed in already initialised keeps its own way of being stepped.
  if (!effect->IsInited()) {
    effect->Init();
    effect->SimulateOnUpdate = false;
  }
  return _effectList[key] = effect;
}
void EventTimeline::ClearAllEffects() {
  for (auto& [key, effect] : _effectList)
    if (effect) effect->ClearParticles();
}
void EventTimeline::SetCanvasRoot(Ptr<Canvas> canvas) {
  // A null canvas leaves the existing root where it is and only clears UseCanvas.
  if (_canvasRoot && canvas) _canvasRoot->object()->SetParent(canvas->object());
  UseCanvas = canvas;
}
Ptr<Element> EventTimeline::GetCanvasRoot() {
  if (_canvasRoot) return _canvasRoot;
  if (!UseCanvas)
    for (auto& c : Camera::All())
      if (c->cullingMask & Layers::Mask("UI")) {
        UseCanvas = c->object()->GetInChildren<Canvas>();
        break;
      }
  if (!UseCanvas) return {};
  _canvasRoot = SceneObject::Create("Timeline Canvas Root", UseCanvas->object())->Add<Element>();
  _canvasRoot->Fill();
  return _canvasRoot;
}

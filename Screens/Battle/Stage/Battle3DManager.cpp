/*
 * Builds the battle's scene in code and lends its camera out for flights. Make sets up the objects
 * and gives the director its camera and effects; Init then shows or hides the team mask for the
 * kind of stage. The flights to a unit, to a point and at the finish all come down to Fly, which
 * takes the camera from the song, moves it and gives it back unless it is to be kept. _work holds
 * the current flight so that the next can end it.
 */
#include "Screens/Battle/Stage/Battle3DManager.h"

#include "Engine/Draw/Particles.h"
#include "Screens/Battle/Stage/LiveStageManager.h"
#include "Screens/Battle/Stage/Objects/LivePostProcessManager.h"
#include "Screens/Battle/Stage/Unit/BattleUnit2D.h"

using namespace Engine;
COMPONENT(Battle3DManager)

// Stars before the camera: the crowd is being won over.
static void Sparkle(ParticleSystem& particles) {
  auto& s = particles.settings;
  // With no looping and a rate of 0, the 60 stars of the burst are all that appear.
  s.looping = false;
  s.burst = 60;
  s.rateOverTime = 0;
  s.startLifetime = s.duration = 1.6f;
  s.box = {11, 6, 1};
  s.startSpeed = .6f;
  s.startSizeX = ParticleCurve(.15f, .5f);
  s.glow = .3f;
  s.startColor.mode = ParticleGradient::RANDOM_COLOR;
  s.startColor.gradientMax.keys = {{0, {1, .85f, .4f, 1}}, {.5f, {1, .6f, .85f, 1}}, {1, {.6f, .85f, 1, 1}}};
  s.colorOverLifetime.enabled = true;
  s.colorOverLifetime.color.mode = ParticleGradient::GRADIENT;
  // Alpha is 0 at both ends, so the stars fade in and out instead of popping; with a lifetime of
  // 1.6 s the middle key falls at .32 s.
  s.colorOverLifetime.color.gradientMax.keys = {{0, {1, 1, 1, 0}}, {.2f, {}}, {1, {1, 1, 1, 0}}};
  particles.unscaled = true;
  particles.sortingOrder = 4;
}

Ptr<Battle3DManager> Battle3DManager::Make() {
  auto root = SceneObject::Create("Battle3D");
  auto manager = root->Add<Battle3DManager>();
  auto camera = SceneObject::Create("Camera", root)->Add<Engine::Camera>();
  camera->object()->position = {0, 4, -6};
  camera->fieldOfView = 30;
  camera->grade.emplace().bloom = .35f;
  manager->Camera = camera;
  auto director = SceneObject::Create("StageDirector", root)->Add<BattleStageDirector>();
  director->Camera = camera;
  auto post = SceneObject::Create("PostProcess", root);
  director->PostProcess = post->Add<LivePostProcessManager>();
  director->PostProcess->PinchVignette = post->Add<LiveStageObjPostProcess>();
  director->PostProcess->PinchVignette->Volume = camera;
  // Hangs on the camera, so the stars stay 9 units before it through every flight.
  auto effect = SceneObject::Create("ScreenEffect", camera->object());
  effect->position = {0, 0, 9};
  effect->Add<ParticleSystem>();
  Sparkle(*effect->Get<ParticleSystem>());
  director->ScreenEffect = effect->Add<LiveStageObjScreenEffect>();
  manager->StageDirector = director;
  manager->MaskDarkOut = SceneObject::Create("MaskDarkOut", root)->Add<StageDarkOut>();
  manager->MaskDarkOut->sortingOrder = 5;  // above the live, below an idol in her ex-skill
  manager->MaskPvP = SceneObject::Create("MaskPvP", root)->Add<Battle3dMaskPvP>();
  manager->MaskPvP->sortingOrder = 10;
  return manager;
}
void Battle3DManager::Init(StageConst::StageFieldType fieldType) {
  MaskPvP->object()->SetActive(fieldType == StageConst::StageFieldType::IDOL_VS_IDOL);
}

// Turns 350 into -10 and -200 into 160. Fly blends angles as plain numbers: from 350 to 5 the
// camera would swing back 345 degrees, from -10 it turns just 15. It wraps once, so the input must
// lie between -540 and 540.
Vector3 Battle3DManager::ClampEulerAngles(Vector3 angles) {
  auto clamp = [](float a) { return a > 180 ? a - 360 : a < -180 ? a + 360 : a; };
  return {clamp(angles.x), clamp(angles.y), clamp(angles.z)};
}
void Battle3DManager::SetCameraControl(bool isOn) {
  if (auto live = StageDirector->LiveEvent(); live && live->SongEvtl())
    live->SongEvtl()->SetCameraControl(isOn);
}
void Battle3DManager::Fly(Goal goal, Vector3 eulerAngles, float fov, float lerpDuration, float afterDuration,
                          bool isKept) {
  auto stage = StageDirector->LiveStage();
  // Leaves before the old flight is killed, so with no stage, or with camera work switched off,
  // nothing changes.
  if (!stage || !stage->Settings().IsCameraWork) return;
  _work.Kill();  // the newest flight has the camera, and only the last one hands it back
  SetCameraControl(false);
  auto camera = Camera;
  struct Pose {
    Vector3 at, angles;
    float fov;
  };
  // Taken once, from wherever the camera is now, so a flight that cuts another short starts
  // without a jump.
  const Pose from{camera->object()->worldPosition(),
                  ClampEulerAngles(ToEuler(camera->object()->worldRotation())), camera->fieldOfView};
  Sequence work(this);
  work.Append(Animate(this, 0.f, 1.f, lerpDuration, [=](float c) {
    // The goal is asked anew at each step, so a moving unit is followed. If it gives no position,
    // the camera stays in place while the turn and the zoom go on.
    if (auto to = goal()) camera->object()->SetWorldPosition(Lerp(from.at, *to, c));
    camera->object()->SetWorldRotation(FromEuler(Lerp(from.angles, eulerAngles, c)));
    camera->fieldOfView = from.fov + (fov - from.fov) * c;
  }));
  work.Append(Animate(this, 0.f, 1.f, std::max(0.f, afterDuration), [=](float) {
    if (auto to = goal()) camera->object()->SetWorldPosition(*to);
  }));
  if (!isKept) work.AppendCallback([this] { SetCameraControl(true); });
  work.SetClock(Clock::UNSCALED);
  _work = work;
}
void Battle3DManager::SetSpotCameraWork(Ptr<BattleUnit2D> unit, float fov, float lerpDuration,
                                        float afterDuration) {
  auto goal = [unit, offset = _spotUnitCameraWorkPositionOffset]() -> std::optional<Vector3> {
    if (!unit) return {};
    return unit->object()->worldPosition() + offset;
  };
  Fly(goal, _spotUnitCameraWorkEulerAngles, fov, lerpDuration, afterDuration, afterDuration == -1);
}
void Battle3DManager::SetSpotCameraWork(Vector3 pos, Vector3 eulerAngles, float fov, float lerpDuration,
                                        float afterDuration) {
  Fly([pos]() -> std::optional<Vector3> { return pos; }, eulerAngles, fov, lerpDuration, 0,
      afterDuration == -1);
}
void Battle3DManager::SetFinishCameraWork(float duration) {
  constexpr float FOV = 25;
  // The -1 leaves out the callback that returns control to the song, so the camera rests at the
  // finish pose.
  SetSpotCameraWork(_battleFinishCameraWorkCenterPosition, _battleFinishCameraWorkCenterEulerAngles, FOV,
                    duration, -1);
}

/*
 * Colours, dims and animates the objects of a stage, and adds kinds that move, show films or
 * change the vignette. OnCreate saves the renderers' own colours through Init and then enters the
 * object in the half of its team. SetColor and SetLightIntensity act at once or start a fade,
 * which OnUpdate steps and ShowColors draws. The special kinds override parts of this and call the
 * base version where they still need it.
 */
#include "Screens/Battle/Stage/LiveStageObj.h"

#include "Engine/Figure/FigureView.h"
#include "Screens/Battle/Stage/LiveStageManager.h"
#include "Screens/Battle/Stage/StageMovie.h"

using namespace Engine;
COMPONENT(LiveStageObjBg)
COMPONENT(LiveStageObjSky)
COMPONENT(LiveStageObjFloor)
COMPONENT(LiveStageObjDeco)
COMPONENT(LiveStageObjLight)
COMPONENT(LiveStageObjEffect)
COMPONENT(LiveStageObjLaser)
COMPONENT(LiveStageObjOneShot)
COMPONENT(LiveStageObjSpotLight)
COMPONENT(LiveStageObjMonitor)
COMPONENT(LiveStageObjScreenEffect)
COMPONENT(LiveStageObjPostProcess)
COMPONENT(LiveStageObjSkeleton)

std::string BaseLiveStageObj::ToString() const {
  return Format("{0} <{1}:{2}> {3}", Enabled ? "[ON]" : "[OFF]", int(GroupID), Name, object()->name);
}
void BaseLiveStageObj::OnCreate() {
  // A disabled object isn't registered, so calls made through the controller don't reach it.
  if (!Enabled) return;
  Ptr<BaseLiveStageObj> me = this;
  auto manager = object()->GetInParents<LiveStageManager>();
  Init();
  if (IsLiveStageControl && manager) manager->Side(Team).AddLiveStageObj(me);
}
void BaseLiveStageObj::Init() {
  // Emptied first, so that a repeated Init doesn't list a renderer twice. Each Init takes the
  // colour found at that moment as the original.
  _infos.clear();
  for (auto& r : _rendererList)
    if (r) _infos.push_back({r, r->ColorTint()});
}
void BaseLiveStageObj::ShowColors() {
  // Light changes the value of a colour and leaves its hue: that scales all three parts alike.
  const Tint c = _color.current * std::clamp(_light.current, 0.f, 1.f);
  for (auto& i : _infos)
    if (i.Renderer) i.Renderer->color = (i.OrgColor * c).Bytes();
}

template <class T>
bool BaseLiveStageObj::Fade<T>::Step(float dt) {
  if (!isRunning) return false;
  time += dt;
  // The step that passes the end is held at t = 1 and still returns true, so that the final value
  // gets drawn.
  if (time > duration) time = duration, isRunning = false;
  const float t = duration > 0 ? std::clamp(time / duration, 0.f, 1.f) : 1;
  if constexpr (std::is_same_v<T, float>)
    current = start + (end - start) * t;
  else
    current = Mix(start, end, t);
  return true;
}
void BaseLiveStageObj::SetColor(Tint color, float fadeTime) {
  if (fadeTime > 0) {
    // Starts from the current colour, so a fade that interrupts another doesn't jump.
    _color = {_color.current, color, _color.current, 0, fadeTime, true};
    return;
  }
  _color = {color, color, color};
  ShowColors();
}
void BaseLiveStageObj::SetLightIntensity(float value, float fadeTime) {
  if (fadeTime > 0) {
    _light = {_light.current, value, _light.current, 0, fadeTime, true};
    return;
  }
  _light = {value, value, value};
  ShowColors();
}
void BaseLiveStageObj::OnUpdate() {
  const float dt = World::current->unscaledDelta;
  // Both fades are stepped before the test. Joined by || in one condition, the light would stand
  // still while the colour fades.
  const bool color = _color.Step(dt), light = _light.Step(dt);
  if (color || light) ShowColors();
}

void BaseLiveStageObj::Play(PatternTrigger trigger, float normalizedTime, float timeScale) {
  const bool active = object()->active();
  if (trigger == PatternTrigger::HIDDEN) {
    if (active) SetActive(false);
    return;
  }
  if (trigger == PatternTrigger::PAUSE) {
    for (auto& a : _animatorList)
      if (active && a) a->speed = 0;
    return;
  }
  // The trigger's own name serves as the name of the animator state.
  const std::string& state = *NamesOf(trigger).Find(int64_t(trigger));
  constexpr float CROSS_FADE = .1f;
  if (!active) SetActive(true);
  for (auto& a : _animatorList) {
    if (!a) continue;
    a->speed = timeScale;
    // active still holds the state from before SetActive. An object that was visible blends into
    // the new state, and one that has just appeared starts in it directly.
    active ? a->CrossFade(state, CROSS_FADE, 0, normalizedTime) : a->Play(state, 0, normalizedTime);
  }
}

// ---------------------------------------------------------------- spot light
void LiveStageObjSpotLight::SetFocusObject(Ptr<SceneObject> target, float duration) {
  _tfFocusObject = target;
  _isMoving = true;
  _movingTime = 0;
  _movingDuration = duration;
  _movingStartPostion = object()->worldPosition();
}
void LiveStageObjSpotLight::OnUpdate() {
  BaseLiveStageObj::OnUpdate();
  // Read anew in each update, so the light also follows a target that moves during the flight.
  // Without a target it heads for _focusPosition.
  const Vector3 goal = _tfFocusObject ? _tfFocusObject->worldPosition() : _focusPosition;
  if (_isMoving) {
    // With a duration of 2 and 0.5 gone, the light is a quarter of the way along. A duration of 0
    // ends the flight in the first update and puts the light on its goal.
    _movingTime = std::min(_movingTime + World::current->unscaledDelta, _movingDuration);
    _isMoving = _movingTime < _movingDuration;
    object()->SetWorldPosition(
        _movingDuration > 0 ? Lerp(_movingStartPostion, goal, _movingTime / _movingDuration) : goal);
  } else if (_tfFocusObject) {
    object()->SetWorldPosition(goal);
  }
}

// ---------------------------------------------------------------- monitor
void LiveStageObjMonitor::Init() {
  BaseLiveStageObj::Init();
  for (auto& i : _infos)
    if (i.Renderer) i.Renderer->SetEnabled(false);
}
void LiveStageObjMonitor::Play(PatternTrigger trigger, float playTime, float timeScale) {
  auto show = [this](bool on) {
    IsPlaying = on;
    for (auto& i : _infos)
      if (i.Renderer) i.Renderer->SetEnabled(on || !_current.empty());
  };
  switch (trigger) {
    case PatternTrigger::HIDDEN:
      // Must be emptied before show(false), which leaves the renderers on as long as a film is
      // set. PAUSE depends on that to keep the picture standing.
      _current.clear();
      return show(false);
    case PatternTrigger::SHOW:
      if (_movieName.empty()) return;
      _current = _movieName;
      _playTime = _time = playTime;
      _timeScale = timeScale;
      return show(true);
    case PatternTrigger::PLAY_1:
      // Jumps within the running film, whereas PLAY_2 changes only its speed. Both are ignored
      // unless a film is playing.
      if (IsPlaying) _playTime = _time = playTime;
      return;
    case PatternTrigger::PLAY_2:
      if (IsPlaying) _timeScale = timeScale;
      return;
    case PatternTrigger::PAUSE:
      return show(false);
    default:
      return;
  }
}
void LiveStageObjMonitor::OnUpdate() {
  BaseLiveStageObj::OnUpdate();
  if (!IsPlaying) return;
  _time += World::current->unscaledDelta * _timeScale;
  for (auto& i : _infos)
    if (auto screen = i.Renderer.As<StageScreenRenderer>())
      screen->movieName = _current, screen->time = _time;
}

// ---------------------------------------------------------------- vignette
void LiveStageObjPostProcess::Play() {
  // A second Play returns here, so _before keeps the vignette from before the effect and not one
  // of its own values.
  if (std::exchange(_isRunning, true) || !Volume || !Volume->grade) return;
  _before = Volume->grade->vignette;
}
void LiveStageObjPostProcess::Stop() {
  if (!std::exchange(_isRunning, false) || !Volume || !Volume->grade || !_before) return;
  Volume->grade->vignette = *_before;
}
float LiveStageObjPostProcess::Intensity() const {
  const auto& v = _vignetteSettings;
  // p runs from 0 to 2, up in the first half and down in the second. With a Duration of 4, a time
  // of 1 gives 0.5, halfway to MaxVal, and a time of 3 gives 1.5, halfway back.
  const float p = 2 * (v.Duration > 0 ? std::clamp(_time / v.Duration, 0.f, 1.f) : 0);
  return p < 1 ? v.MinVal + (v.MaxVal - v.MinVal) * p : v.MaxVal + (v.MinVal - v.MaxVal) * (p - 1);
}
void LiveStageObjPostProcess::OnUpdate() {
  if (!_isRunning) return;
  constexpr float STRENGTH = 3;  // what this renderer needs for the same darkness
  if (Volume && Volume->grade) Volume->grade->vignette = Intensity() * STRENGTH;
  _time += World::current->delta;
  // Keeps the remainder, so 4.3 of 4 goes on at 0.3. Without the test for a positive Duration, a
  // value of 0 would never leave the loop.
  while (_vignetteSettings.Duration > 0 && _time > _vignetteSettings.Duration)
    _time -= _vignetteSettings.Duration;
}

void LiveStageObjSkeleton::OnInitLiveStage() {
  // The figures' renderers join the list only now, after OnCreate has run Init, so Init has to run
  // again to save their colours.
  for (auto& f : object()->GetAll<FigureRenderer>(true)) _rendererList.push_back(f);
  BaseLiveStageObj::Init();
}

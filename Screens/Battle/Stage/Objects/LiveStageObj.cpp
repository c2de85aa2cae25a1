/*
 * Gives the objects of a stage their colour, light and animation. Init saves each renderer's own
 * colour beside the renderer, and OnCreate enters the object in its half only after that. A setter
 * without a fade draws immediately; with one it only notes the goal, and OnUpdate draws the steps
 * in between. Play works apart from this, on the animators and the object's visibility.
 */
#include "Screens/Battle/Stage/Objects/LiveStageObj.h"

#include "Screens/Battle/Stage/LiveStageManager.h"

using namespace Engine;
COMPONENT(LiveStageObjBg)
COMPONENT(LiveStageObjSky)
COMPONENT(LiveStageObjFloor)
COMPONENT(LiveStageObjDeco)
COMPONENT(LiveStageObjLight)
COMPONENT(LiveStageObjEffect)
COMPONENT(LiveStageObjLaser)
COMPONENT(LiveStageObjOneShot)
COMPONENT(LiveStageObjScreenEffect)

std::string BaseLiveStageObj::ToString() const {
  return Format("{0} <{1}:{2}> {3}", Enabled ? "[ON]" : "[OFF]", int(GroupID), Name, object()->name);
}
void BaseLiveStageObj::OnCreate() {
  if (!Enabled) return;
  Ptr<BaseLiveStageObj> me = this;
  auto manager = object()->GetInParents<LiveStageManager>();
  Init();
  if (IsLiveStageControl && manager) manager->Side(Team).AddLiveStageObj(me);
}
void BaseLiveStageObj::Init() {
  for (auto& info : _rendererList)
    if (info.Renderer) info.OrgColor = info.Renderer->ColorTint();
}
void BaseLiveStageObj::ShowColors() {
  // Light changes the value of a colour and leaves its hue: that scales all three parts alike.
  const Tint c = _color.current * std::clamp(_light.current, 0.f, 1.f);
  for (auto& info : _rendererList) {
    // The two tinting modes multiply by the renderer's own colour: 100 at half light becomes 50.
    // The third writes colour and light alone.
    const bool isMerged = info.Mode != ColorControlMode::SET_PROPERTY_WITH_LIGHT_INTENSITY;
    if (info.Renderer) info.Renderer->color = (isMerged ? info.OrgColor * c : c).Bytes();
  }
}

template <class T>
bool BaseLiveStageObj::Fade<T>::Step(float dt) {
  if (!isRunning) return false;
  time += dt;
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
    _color = {_color.current, color, _color.current, 0, fadeTime, true};
    return;
  }
  // Replacing the whole fade also sets isRunning back to false, so an older fade can't overwrite
  // this colour in the next update.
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
    // The object stays visible with its animators at speed 0, until a trigger that plays a state
    // sets their speed again.
    for (auto& a : _animatorList)
      if (active && a) a->speed = 0;
    return;
  }
  const std::string& state = *NamesOf(trigger).Find(int64_t(trigger));
  constexpr float CROSS_FADE = .1f;
  if (!active) SetActive(true);
  for (auto& a : _animatorList) {
    if (!a) continue;
    a->speed = timeScale;
    active ? a->CrossFade(state, CROSS_FADE, 0, normalizedTime) : a->Play(state, 0, normalizedTime);
  }
}

/*
 * Runs an effect made of animators and particle systems by the time it is given. Init prepares the
 * parts, Simulate moves them on and tells the listeners, and Clean ends the run when the duration
 * is over. Clean also clears _isInit, which lets Init prepare the same object for another run.
 */
#include "Libraries/Orrel/EventTimeline/EffectBehaviour.h"

using namespace Engine;
COMPONENT(EffectBehaviour)

void EffectBehaviour::Init() {
  if (_isInit) return;
  // The parts are searched for once and kept over later runs, so children added afterwards are not
  // included.
  if (!std::exchange(_found, true)) {
    _animators = object()->GetAll<Engine::Animator>(true);
    _particleSystems = object()->GetAll<ParticleSystem>(true);
  }
  // Clean switches the animators off, so each run has to switch them on again.
  for (auto& a : _animators)
    if (a) a->manual = true, a->SetEnabled(true);
  for (auto& p : _particleSystems)
    if (p) p->manual = true, p->Stop(false);
  _elapsedTime = 0;
  object()->rotation = {};
  // Undoes particle settings that an earlier run applied; there is nothing to undo before the
  // first ApplyParticleParam.
  if (_defaultParam) _defaultParam->Apply(object());
  _isInit = true;
}
void EffectBehaviour::Simulate(float dt) {
  _elapsedTime += dt;
  for (auto& p : _particleSystems)
    if (p) p->Simulate(dt);
  for (auto& a : _animators)
    if (a && dt > 0) a->Step(dt);
  OnUpdated(this);
  // Comes after OnUpdated, so listeners also hear of the last step. A _duration of 0 or less sets
  // no end.
  if (!_isInit || (_duration > 0 && _elapsedTime >= _duration)) Clean();
}
void EffectBehaviour::OnUpdate() {
  if (SimulateOnUpdate) Simulate(World::current->delta);
}
void EffectBehaviour::SetTime(float time) {
  if (!_isInit) return;
  for (auto& a : _animators)
    if (a)
      if (auto now = a->Current()) a->Play(now.hash, 0, now.length > 0 ? time / now.length : 0);
  for (auto& p : _particleSystems)
    if (p) p->Simulate(time, true);
}
void EffectBehaviour::Play(float) {
  for (auto& p : _particleSystems)
    if (p) p->Play(false);
}
void EffectBehaviour::Stop(bool isAnimatorStop) {
  for (auto& a : _animators)
    if (a && isAnimatorStop) a->SetEnabled(false);
  for (auto& p : _particleSystems)
    if (p) p->Stop(false);
}
void EffectBehaviour::Clean() {
  SetScale({1, 1, 1});
  for (auto& a : _animators)
    if (a) a->SetEnabled(false);
  // Listeners are told first and then dropped, so whoever starts the next run has to subscribe
  // again.
  OnClean(this);
  OnUpdated.Clear();
  OnClean.Clear();
  _isInit = false;
}
void EffectBehaviour::SetScale(Vector3 scale,
                               bool) {  // particles take their size from the objects above them
  // An Element has a flat scale, so z is dropped for it.
  if (auto e = object()->Get<Element>())
    e->scale = {scale.x, scale.y};
  else
    object()->scale = scale;
}
void EffectBehaviour::SetTimeScale(float timeScale) {
  if (!_isInit) return;
  for (auto& p : _particleSystems)
    if (p) p->settings.simulationSpeed = timeScale;
  for (auto& a : _animators)
    if (a) a->speed = timeScale;
}
void EffectBehaviour::SetSortingOrder(int order) {
  // Adds to the present order, which keeps the renderers' order among themselves. Calls add up: 10
  // twice raises it by 20.
  for (auto& r : object()->GetAll<Renderer>()) r->sortingOrder += order;
}
void EffectBehaviour::ApplyParticleParam(const ParticleParam& param) {
  // The values are saved only before the first change, so a reset returns to the original ones and
  // not to those of the previous call.
  if (!_defaultParam) _defaultParam.emplace(object());
  param.Apply(object());
}
void EffectBehaviour::ResetParticleParam() {
  if (_defaultParam) _defaultParam->Apply(object());
}
void EffectBehaviour::ClearParticles() {
  for (auto& p : _particleSystems)
    if (p) p->Clear(false);
}

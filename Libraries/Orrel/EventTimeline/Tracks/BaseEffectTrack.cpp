/*
 * Starts effects for the tracks built on it and directs later events to the latest one. Take must
 * have returned true before Begin is called, since Begin uses the effect without a test.
 */
#include "Libraries/Orrel/EventTimeline/Tracks/BaseEffectTrack.h"

using namespace Engine;

const TrackCommander::Operations& BaseEffectTrack::GetOperations() const {
  static const Operations all =
      With(TrackCommander::GetOperations(),
           {Command("ChangeAnimation", &BaseEffectTrack::ChangeAnimation, {{"stateName"}}),
            Command("StopParticle", &BaseEffectTrack::StopParticle, {{"isAnimatorStop"}})});
  return all;
}
void BaseEffectTrack::Start(EventTimeline&) { _nonLifeTimeEffects.clear(); }
void BaseEffectTrack::End(EventTimeline&) {
  _effect = nullptr;
  // The member is emptied before the first Clean, so nothing that Clean sets off can disturb this
  // loop.
  for (auto& e : std::exchange(_nonLifeTimeEffects, {}))
    if (e) e->Clean();
}
bool BaseEffectTrack::Take(const EffectParam& eff, float lifeTime) {
  auto effect = _timeline->InvokeEffect(eff, SameTrackNo(), _currentEventID);
  // On failure the previous effect stays the current one.
  if (!effect) return false;
  _effect = effect;
  _effect->SetDuration(std::max(0.f, lifeTime));
  // Without a lifetime, the effect is kept for End to clean.
  if (lifeTime <= 0) _nonLifeTimeEffects.push_back(_effect);
  return true;
}
void BaseEffectTrack::Begin() {
  auto object = _effect->object();
  _effect->OnClean.Add(_effect, [object](const Ptr<EffectBehaviour>&) {
    if (object) object->Destroy();
  });
  _effect->Play(0);
  // An event at 2 begun at 2.3 starts 0.3 in.
  _effect->SetTime(float(_timeline->CurrentTime()) - _executeEvent->Time);
}
void BaseEffectTrack::ChangeAnimation(std::string stateName) {
  if (_effect && _effect->Animator()) _effect->Animator()->Play(stateName);
}
void BaseEffectTrack::StopParticle(bool isAnimatorStop) {
  if (_effect) _effect->Stop(isAnimatorStop);
}

/*
 * Keeps a list of display objects and scales their animators and particles with a unit's speed.
 * Each part runs at unit speed times the object's factor times its own factor.
 */
#include "Screens/Battle/BattleUnitSpeedSync.h"

#include "Screens/Battle/Unit/BattleUnitSpeed.h"

using namespace Engine;

void BattleUnitSpeedSync::Follow(BattleUnitSpeed& speed) {
  // The callback may outlive this component, so it checks its pointer first.
  speed.OnRefresh = [self = Ptr<BattleUnitSpeedSync>(this)](float current) {
    if (self) self->SyncSpeed(current);
  };
  // The callback reports later refreshes only; the present speed has to be fetched here.
  SyncSpeed(speed.CurrentSpeed());
}

void BattleUnitSpeedSync::AddSyncObject(Ptr<SceneObject> obj, float localSpeed, bool withOriginSpeed) {
  if (!obj) return;
  Clean();
  auto& info = _list.emplace_back();
  info.Obj = obj;
  // Zero or less keeps the factor at 1.
  if (localSpeed > 0) info.LocalSpeed = localSpeed;
  for (auto animator : obj->GetAll<Animator>(true))
    info.Animators.emplace_back(animator, withOriginSpeed ? animator->speed : 1);
  for (auto particles : obj->GetAll<ParticleSystem>(true))
    info.Particles.emplace_back(particles, withOriginSpeed ? particles->settings.simulationSpeed : 1);
  info.Sync(_currentSpeed);
}

void BattleUnitSpeedSync::SyncSpeed(float speed) {
  _currentSpeed = speed;
  Clean();
  for (auto& info : _list) info.Sync(speed);
}

void BattleUnitSpeedSync::Clean() {
  std::erase_if(_list, [](const SyncObjectInfo& info) { return !info.Obj; });
}

void BattleUnitSpeedSync::SyncObjectInfo::Sync(float speed) {
  speed *= LocalSpeed;
  // LastSpeed starts at -1, so the first sync to a normal speed is applied.
  if (std::exchange(LastSpeed, speed) == speed) return;
  for (auto& [animator, own] : Animators)
    if (animator) animator->speed = speed * own;
  for (auto& [particles, own] : Particles)
    if (particles) particles->settings.simulationSpeed = speed * own;
}

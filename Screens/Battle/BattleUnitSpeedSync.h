// Lets the animations and particles of display objects run at the speed of a unit.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Draw/Particles.h"
#include "Engine/Motion/Animator.h"

class BattleUnitSpeed;

class BattleUnitSpeedSync : public Engine::Component {
 public:
  void Follow(BattleUnitSpeed& speed);  // either may end before the other
  // `localSpeed` is the object's own factor; `withOriginSpeed` keeps the present speed of each part as
  // another.
  void AddSyncObject(Engine::Ptr<Engine::SceneObject> obj, float localSpeed, bool withOriginSpeed);
  void SyncSpeed(float speed);

 private:
  struct SyncObjectInfo {
    Engine::Ptr<Engine::SceneObject> Obj;
    float LocalSpeed = 1, LastSpeed = -1;
    std::vector<std::pair<Engine::Ptr<Engine::Animator>, float>> Animators;  // each with its own factor
    std::vector<std::pair<Engine::Ptr<Engine::ParticleSystem>, float>> Particles;
    void Sync(float speed);
  };
  void Clean();

  std::vector<SyncObjectInfo> _list;
  float _currentSpeed = 1;
};

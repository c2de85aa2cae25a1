#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptParticleController.h"

#include "Engine/Draw/Particles.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourcePlaced.h"

using namespace Engine;

std::vector<Ptr<ParticleSystem>> ScriptParticleController::ParticleSystems() const {
  return object()->GetAll<ParticleSystem>(true);
}
Ptr<ParticleSystem> ScriptParticleController::MainParticleSystem() const {
  return object()->GetInChildren<ParticleSystem>(true);
}

bool ScriptParticleController::Play() {
  auto main = MainParticleSystem();
  if (!main) return false;
  main->object()->SetActive(true);
  main->Play();
  return true;
}
bool ScriptParticleController::Stop() {
  auto main = MainParticleSystem();
  if (main) main->Stop();
  return bool(main);
}
void ScriptParticleController::SetSortingOrder(int offset) {
  for (auto& system : ParticleSystems()) {
    _originalSortOrderDict.TryAdd(system->number(), system->sortingOrder);
    system->sortingOrder = _originalSortOrderDict.At(system->number()) + offset;
  }
}

void ScriptParticleController::Follow(Ptr<SceneObject> target) {
  auto root = Target<BaseScriptResourcePlaced>().Root();
  if (target) {
    root->SetWorldPosition(target->worldPosition());
    root->SetWorldRotation(target->worldRotation());
  } else {
    root->position = {};
    root->rotation = {};
  }
}

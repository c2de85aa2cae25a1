/*
 * Plays, stops and places a particle effect that is drawn in the interface. Play and Stop act on
 * the main system found below this object, while activation and placing go through the root of the
 * placed resource.
 */
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptCanvasParticleController.h"

#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourcePlaced.h"

using namespace Engine;

bool ScriptCanvasParticleController::Play() {
  auto main = MainParticleSystem();
  if (!main) return false;
  // The children are switched on first, so that the main system doesn't start under an inactive
  // effect.
  for (auto& effect : Target<BaseScriptResourcePlaced>().Root()->children()) effect->SetActive(true);
  main->Play();
  return true;
}
bool ScriptCanvasParticleController::Stop() {
  auto main = MainParticleSystem();
  if (main) main->Stop();
  return bool(main);
}

void ScriptCanvasParticleController::Follow(Ptr<SceneObject> target) {
  auto root = Target<BaseScriptResourcePlaced>().Root()->Get<Element>();
  auto followed = target ? target->Get<Element>() : nullptr;
  // Without a target, or with one that has no Element, the root returns to the origin and loses
  // its rotation.
  root->position = followed ? followed->position : Vector2{};
  root->rotation = followed ? followed->rotation : 0;
}

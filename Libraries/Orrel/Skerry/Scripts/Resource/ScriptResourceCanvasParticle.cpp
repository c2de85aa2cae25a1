#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceCanvasParticle.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptCanvasParticleController.h"

using namespace Engine;

static Element& RectOf(const Ptr<SceneObject>& object) { return *object->GetOrAdd<Element>(); }
static Vector3 InSpace(Vector2 point, float z = 0) { return {point.x, point.y, z}; }
static Vector2 Flat(Vector3 point) { return {point.x, point.y}; }

Ptr<ScriptStageEffectController> ScriptResourceCanvasParticle::AddController() {
  object()->Add<Element>();
  _root->Add<Element>();
  return object()->Add<ScriptCanvasParticleController>();
}
void ScriptResourceCanvasParticle::Place(Ptr<SceneObject> effect, Vector3 shift, Vector3 resize) {
  auto instance = effect->Clone(_root);
  RectOf(instance).position = Flat(shift);
  RectOf(instance).scale = Flat(resize);
  instance->SetActive(false);
}

Vector3 ScriptResourceCanvasParticle::StagePosition() const { return InSpace(RectOf(object()).position); }
void ScriptResourceCanvasParticle::SetStagePosition(Vector3 position) {
  RectOf(object()).position = Flat(position);
}
Vector3 ScriptResourceCanvasParticle::RootPosition() const { return InSpace(RectOf(_root).position); }
void ScriptResourceCanvasParticle::SetRootPosition(Vector3 position) {
  RectOf(_root).position = Flat(position);
}
Vector3 ScriptResourceCanvasParticle::Scale() const { return InSpace(RectOf(_root).scale, 1); }
void ScriptResourceCanvasParticle::SetScale(Vector3 scale) { RectOf(_root).scale = Flat(scale); }

/*
 * Hands a screen's changer and parameters to its parts, and passes disposal and destruction on to
 * its additive instances before its own.
 */
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"

using namespace Engine;

FIELDS_IN(ScreenInstance, Component, _additiveScenes)
COMPONENT(ScreenInstance)

void ScreenInstance::Construct(Ptr<ScreenChanger> sceneChanger, SceneParametersPtr parameters) {
  // Set before the loop, so that parts can already read both from their host.
  SceneChanger = sceneChanger;
  Parameters = parameters;
  for (auto& part : object()->GetAll<IConstructibleFromScene>(true))
    if (part) part->Construct(this, parameters);
}
void ScreenInstance::RegisterAdditiveSceneInstance(Ptr<ScreenInstance> additiveInstance) {
  _additiveSceneInstances.push_back(additiveInstance);
}
void ScreenInstance::Dispose() {
  for (auto& additive : std::vector(_additiveSceneInstances))
    if (additive) additive->Dispose();
  OnDisposed();
  OnDisposed.Clear();
}
void ScreenInstance::DestroyObjects() {
  // Additive instances are cloned without a parent, so destroying this object alone would leave
  // them.
  for (auto& additive : std::vector(_additiveSceneInstances))
    if (additive) additive->DestroyObjects();
  object()->Destroy();
}

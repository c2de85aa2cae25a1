/*
 * Hands its own enabling and disabling on to the listed objects, passing over empty entries and
 * those already in that state.
 */
#include "Libraries/Orrel/Utils/SyncActivateSceneObject.h"

using namespace Engine;

COMPONENT(SyncActivateSceneObject)
FIELDS_IN(SyncActivateSceneObject, Component, _targetList)

void SyncActivateSceneObject::Show(bool on) {
  for (auto& target : _targetList)
    if (target && target->active() != on) target->SetActive(on);
}

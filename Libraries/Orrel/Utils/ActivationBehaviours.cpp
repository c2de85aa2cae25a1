#include "Libraries/Orrel/Utils/ActivationBehaviours.h"

using namespace Engine;

COMPONENT(SyncActivateSceneObject)
COMPONENT(AutoDeactivateController)
COMPONENT(DestroyBehaviour)
COMPONENT(InactiveBehaviour)
FIELDS_IN(SyncActivateSceneObject, Component, _targetList)
FIELDS_IN(AutoDeactivateController, Component, _startTimeLeft)
FIELDS_IN(DestroyBehaviour, Component, _target, _delay)
FIELDS_IN(InactiveBehaviour, Component, _currentSceneName)

void SyncActivateSceneObject::Show(bool on) {
  for (auto& target : _targetList)
    if (target && target->active() != on) target->SetActive(on);
}
void AutoDeactivateController::OnEnable() {
  _timeLeft = _startTimeLeft;
  if (_timeLeft == 0) object()->SetActive(false);
}
void AutoDeactivateController::OnUpdate() {
  if (_timeLeft > 0 && (_timeLeft -= World::current->delta) <= 0) object()->SetActive(false);
}
void DestroyBehaviour::OnStart() { (_target ? _target : object())->Destroy(_delay); }
void InactiveBehaviour::OnCreate() {
  if (_currentSceneName.empty() || _currentSceneName != World::current->scenes.active())
    object()->SetActive(false);
}

#include "Libraries/Orrel/Utils/AutoDeactivateController.h"

using namespace Engine;

COMPONENT(AutoDeactivateController)
FIELDS_IN(AutoDeactivateController, Component, _startTimeLeft)

void AutoDeactivateController::OnEnable() {
  _timeLeft = _startTimeLeft;
  if (_timeLeft == 0) object()->SetActive(false);
}
void AutoDeactivateController::OnUpdate() {
  if (_timeLeft > 0 && (_timeLeft -= World::current->delta) <= 0) object()->SetActive(false);
}

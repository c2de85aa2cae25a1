/*
 * Passes the delay on to Destroy at the start and keeps no timer.
 */
#include "Libraries/Orrel/Utils/DestroyBehaviour.h"

using namespace Engine;

COMPONENT(DestroyBehaviour)
FIELDS_IN(DestroyBehaviour, Component, _target, _delay)

void DestroyBehaviour::OnStart() { (_target ? _target : object())->Destroy(_delay); }

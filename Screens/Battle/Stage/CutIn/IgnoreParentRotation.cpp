/*
 * Sets the object's world rotation back to the default each update.
 */
#include "Screens/Battle/Stage/CutIn/IgnoreParentRotation.h"

using namespace Engine;
COMPONENT(IgnoreParentRotation)

void IgnoreParentRotation::OnUpdate() { object()->SetWorldRotation({}); }

/*
 * Switches its object off at creation unless the active scene has the configured name.
 */
#include "Libraries/Orrel/Utils/InactiveBehaviour.h"

using namespace Engine;

COMPONENT(InactiveBehaviour)
FIELDS_IN(InactiveBehaviour, Component, _currentSceneName)

void InactiveBehaviour::OnCreate() {
  // Without a name, no scene matches.
  if (_currentSceneName.empty() || _currentSceneName != World::current->scenes.active())
    object()->SetActive(false);
}

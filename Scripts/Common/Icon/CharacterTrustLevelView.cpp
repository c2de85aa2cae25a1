/*
 * Registers the component that writes a level into a label.
 */
#include "Scripts/Common/Icon/CharacterTrustLevelView.h"

using namespace Engine;

COMPONENT(CharacterTrustLevelView)

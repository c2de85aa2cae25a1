#include "Screens/Unit/SDCharacter/SDBodyEffectControl.h"

using namespace Engine;

COMPONENT(SDBodyEffectControl)

/*
 * Only makes the component known to the engine, as its methods stand in the header.
 */
#include "Scripts/Common/SDCharacter/SDBodyEffectControl.h"

using namespace Engine;

COMPONENT(SDBodyEffectControl)

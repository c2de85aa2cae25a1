/*
 * Makes the component known; its one field needs no further code.
 */
#include "Screens/Battle/Stage/Objects/LivePostProcessManager.h"

using namespace Engine;
COMPONENT(LivePostProcessManager)

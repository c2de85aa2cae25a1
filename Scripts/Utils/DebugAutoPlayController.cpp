#include "Scripts/Utils/DebugAutoPlayController.h"

COMPONENT(DebugAutoPlayController)

#include "Scripts/Common/ScreenResizeEvent.h"

COMPONENT(ScreenResizeEvent)

#include "Scripts/Common/Window/UnfinishedWindow.h"

using namespace Engine;

COMPONENT(UnfinishedWindow)

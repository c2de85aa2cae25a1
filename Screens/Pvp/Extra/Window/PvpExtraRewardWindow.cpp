#include "Screens/Pvp/Extra/Window/PvpExtraRewardWindow.h"

#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(PvpExtraRewardWindow)

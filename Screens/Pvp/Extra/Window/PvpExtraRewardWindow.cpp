#include "Screens/Pvp/Extra/Window/PvpExtraRewardWindow.h"


using namespace Engine;

COMPONENT(PvpExtraRewardWindow)

#include "Screens/Pvp/Extra/Window/PvpExtraRewardWindow.h"

#include "Scripts/Common/Window/OpenWindow.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

COMPONENT(PvpExtraRewardWindow)

void PvpExtraRewardWindow::Create() { OpenWindow(WindowName::PVP_EXTRA_REWARD_WINDOW); }

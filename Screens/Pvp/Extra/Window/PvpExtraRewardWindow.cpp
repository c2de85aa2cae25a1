#include "Screens/Pvp/Extra/Window/PvpExtraRewardWindow.h"

#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

COMPONENT(PvpExtraRewardWindow)

void PvpExtraRewardWindow::Create() { ShowWindowNamed(WindowName::PVP_EXTRA_REWARD_WINDOW); }

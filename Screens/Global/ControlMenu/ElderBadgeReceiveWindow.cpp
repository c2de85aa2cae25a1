#include "Screens/Global/ControlMenu/ElderBadgeReceiveWindow.h"

#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

COMPONENT(ElderBadgeReceiveWindow)

void ElderBadgeReceiveWindow::OnClaimed() { UserData::Inst().EnableReceiveElderBadge = false; }

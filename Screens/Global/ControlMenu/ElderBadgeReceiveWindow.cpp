#include "Screens/Global/ControlMenu/ElderBadgeReceiveWindow.h"

#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/OpenWindow.h"

using namespace Engine;

COMPONENT(ElderBadgeReceiveWindow)

void ElderBadgeReceiveWindow::Create(Action<> onClose) {
  OpenWindow(WindowName::ELDER_BADGE_RECEIVE_WINDOW, {}, std::move(onClose));
}
void ElderBadgeReceiveWindow::OnClaimed() { UserData::Inst().EnableReceiveElderBadge = false; }

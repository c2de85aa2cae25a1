#include "Screens/Preregister/Window/PreregisterReceiveRewardWindow.h"

#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

COMPONENT(PreregisterReceiveRewardWindow)

// The rewards can be claimed without having seen them.
Task<> PreregisterReceiveRewardWindow::Prepare(Token token) {
  co_await UnlessDropped(OneTimeRewardWindow::Prepare(token), token);
}
void PreregisterReceiveRewardWindow::OnClaimed() { UserData::Inst().HasPreregisterReward = false; }

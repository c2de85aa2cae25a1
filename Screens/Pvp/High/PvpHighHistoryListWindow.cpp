#include "Screens/Pvp/High/PvpHighHistoryListWindow.h"

#include "Screens/Pvp/High/PvpHighHistoryInfo.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserPvp.h"

using namespace Engine;

COMPONENT(PvpHighHistoryListWindow)

Task<> PvpHighHistoryListWindow::Prepare(Token token) {
  co_await PvpListWindow::Prepare(token);
  ShowLastMatches<PvpHighHistoryInfo, UserPvpHighHistory>(
      co_await Server::Change("PvpHigh", "getHistoryHigh").With(token));
}

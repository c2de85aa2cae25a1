/*
 * Lets the base window prepare first, then asks the server for the history and hands the reply to
 * ShowLastMatches with the row and record types.
 */
#include "Screens/PvpGlory/Ladder/PvpGloryHistoryListWindow.h"

#include "Screens/PvpGlory/Ladder/PvpGloryHistoryInfo.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

COMPONENT(PvpGloryHistoryListWindow)

Task<> PvpGloryHistoryListWindow::Prepare(Token token) {
  co_await PvpListWindow::Prepare(token);
  ShowLastMatches<PvpGloryHistoryInfo, UserPvpGloryHistory>(
      co_await Server::Change("PvpGlory", "getHistory").With(token));
}

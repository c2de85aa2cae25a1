#include "Screens/Pvp/High/PvpHighHistoryListWindow.h"

#include "Screens/Pvp/High/PvpHighHistoryInfo.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserPvp.h"

using namespace Engine;

COMPONENT(PvpHighHistoryListWindow)

static constexpr size_t MATCHES_SHOWN = 10;

Task<> PvpHighHistoryListWindow::Prepare(Token token) {
  co_await PvpListWindow::Prepare(token);
  const APIResult reply = co_await Server::Change("PvpHigh", "getHistoryHigh").With(token);
  const Table<UserPvpHighHistory> all(reply["HistoryList"]);
  ShowRows<PvpHighHistoryInfo>(std::vector(all.begin(), all.begin() + std::min(all.size(), MATCHES_SHOWN)));
}

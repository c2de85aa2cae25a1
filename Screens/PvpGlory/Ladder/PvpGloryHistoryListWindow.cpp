#include "Screens/PvpGlory/Ladder/PvpGloryHistoryListWindow.h"

#include "Screens/PvpGlory/Ladder/PvpGloryHistoryInfo.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

COMPONENT(PvpGloryHistoryListWindow)

static constexpr size_t MATCHES_SHOWN = 10;

Task<> PvpGloryHistoryListWindow::Prepare(Token token) {
  co_await PvpListWindow::Prepare(token);
  const APIResult reply = co_await Server::Change("PvpGlory", "getHistory").With(token);
  const Table<UserPvpGloryHistory> all(reply["HistoryList"]);
  ShowRows<PvpGloryHistoryInfo>(std::vector(all.begin(), all.begin() + std::min(all.size(), MATCHES_SHOWN)));
}

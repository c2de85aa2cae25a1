#include "Screens/Pvp/Normal/PvpRankingWindow.h"

#include "Screens/Pvp/Normal/PvpRankingInfo.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserPvp.h"

using namespace Engine;

COMPONENT(PvpRankingWindow)

Task<> PvpRankingWindow::Prepare(Token token) {
  co_await PvpListWindow::Prepare(token);
  const APIResult reply = co_await Server::Change("PvpNormal", "getRanking").With(token);
  ShowRows<PvpRankingInfo>(Table<UserPvpRanking>(reply["ranking_top50"]));
}

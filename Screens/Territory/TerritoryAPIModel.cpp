#include "Screens/Territory/TerritoryAPIModel.h"

#include "Screens/LevelSync/LevelSyncAPI.h"
#include "Screens/Market/MarketSceneManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;
using namespace AppConstData::ContentRelease::ContentID;

Task<> TerritoryAPIModel::LoadData(int tutorialContentID, Token token) {
  const char* operation = tutorialContentID == CONTENT_ID_UNIT_RANK_UP ? "tutorialUnitRankUp" : "index";
  const auto reply = co_await Server::Change("Territory", operation).With(token);
  _badgeData = reply["BadgeData"];
  MstEventRewardUpList = reply["MstEventRewardUp"].As<Table<MstEventRewardUp>>();
  MarketSceneManager::SetDisplayBadge(reply["IsMarketBadgeActive"].Or(0) != 0);
  LevelSyncAPI::SetDisplayBadge(GetBadgeState(CONTENT_ID_LEVEL_SYNC) != 0);
}

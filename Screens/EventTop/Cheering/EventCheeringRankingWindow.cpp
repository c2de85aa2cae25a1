#include "Screens/EventTop/Cheering/EventCheeringRankingWindow.h"

#include "Screens/EventTop/Cheering/EventCheeringCamp.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;
using RankingData = EventCheeringRankingWindow::RankingData;

FIELDS_IN(EventCheeringRankingListContent, Component, _imagePlate, _imageCampLogo, _textRank, _textCampName,
          _textPoint)
COMPONENT(EventCheeringRankingWindow)
FIELDS_IN(EventCheeringRankingWindow, VantorWindow, _templateListContent)

void EventCheeringRankingListContent::Init(int rank, int campId, int64_t point) {
  _imagePlate->color = EventCheeringCamp::ColorOf(EventCheeringConst::ARRAY_COLOR_RANKING_PLATE, campId);
  _textRank->text = std::to_string(rank);
  _textCampName->text = EventCheeringCamp::NameOf(campId);
  _textPoint->text = Format("{0:N0}", point);
  ImageAttach::Load(_imageCampLogo, ImageAttach::Hide::NONE,
                    Format(EventCheeringConst::PATH_CAMP_LOGO, campId));
}

void EventCheeringRankingWindow::Init(int eventId) { _eventId = eventId; }
std::vector<RankingData> EventCheeringRankingWindow::Ranked(std::vector<RankingData> camps) {
  SortBy(camps, Descending{&RankingData::point}, &RankingData::camp_id);
  for (size_t i = 0; i < camps.size(); ++i)
    camps[i].rank = i > 0 && camps[i].point == camps[i - 1].point ? camps[i - 1].rank : int(i) + 1;
  return camps;
}
Task<> EventCheeringRankingWindow::Prepare(Token token) {
  const APIResult reply =
      co_await Server::Ask("EventCheering", "getRanking", {{"event_id", _eventId}}, token);
  const Table<RankingData> camps(reply["EventCheering"]["EventPublicCheeringRanking"]);
  for (auto& camp : Ranked({camps.begin(), camps.end()}))
    CopyView(_templateListContent)->Init(camp.rank, camp.camp_id, camp.point);
}

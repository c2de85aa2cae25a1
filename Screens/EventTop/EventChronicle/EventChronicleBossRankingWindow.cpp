#include "Screens/EventTop/EventChronicle/EventChronicleBossRankingWindow.h"

#include "Screens/Battle/Window/BattleStatsParam.h"
#include "Screens/Battle/Window/BattleStatsWindow.h"
#include "Screens/EventTop/EventChronicle/EventChronicleBossRankingRewardWindow.h"
#include "Screens/EventTop/EventChronicle/EventChronicleManager.h"
#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(EventChronicleBossRankingParts)
FIELDS_IN(EventChronicleBossRankingParts, Component, _plates, _textRank, _textName, _textPoint, _favoriteIcon,
          _buttonHistory)
COMPONENT(EventChronicleBossRankingWindow)
FIELDS_IN(EventChronicleBossRankingWindow, VantorWindow, _rootUserRank, _rootNotJoined, _objNoEntries,
          _rowTemplate, _textUserRank, _textUserPoint, _list, _buttonReward)

void EventChronicleBossRankingParts::Init(const EventChronicleBossRanking& rankingData) {
  const int rank = rankingData.rank, plate = rank > 0 && rank < std::ssize(_plates) ? rank : 0;
  const int64_t userId = rankingData.user_id;
  for (int index = 0; auto& each : _plates) each->SetActive(index++ == plate);
  _textRank->text = plate ? "" : Format("{0}位", rank);
  _textName->text = rankingData.name;
  _textPoint->text = Format("{0:N0}", rankingData.point);
  _favoriteIcon->Init(rankingData.favorite_unit_id, rankingData.favorite_frame_id);
  _favoriteIcon->SetClickEvent([userId] { ShowWindow<PlayerInfoWindow>(userId); });
  _buttonHistory->OnlyOnClick(this, [this, userId, eventId = rankingData.event_id] {
    return OpenBattleStatsWindow(userId, eventId);
  });
}
Task<> EventChronicleBossRankingParts::OpenBattleStatsWindow(int64_t userID, int eventID) {
  const APIResult reply = co_await Server::Ask(EventChronicleManager::CONTROLLER, "getBossHistory",
                                               {{"event_id", eventID}, {"target_user_id", userID}}, token());
  const std::string stats = reply.GetValue("stats_json", "");
  if (stats.empty())
    Tell("確認", "データがありません");
  else
    BattleStatsWindow::Create({BattleStatsParam::GetBattleStatsParamFromJson(stats)}, true);
}

void EventChronicleBossRankingWindow::Init(Ptr<EventChronicleManager> manager) {
  if (!manager) return Close();
  _buttonReward->OnlyOnClick(this, [manager] { ShowWindow<EventChronicleBossRankingRewardWindow>(manager); });
  auto& own = manager->UserEventChronicleBossRanking;
  _rootNotJoined->SetActive(!own.IsRanked());
  _rootUserRank->SetActive(own.IsRanked());
  _textUserRank->text = std::to_string(own.rank);
  _textUserPoint->text = Format("{0:N0}", own.point);

  _entries.assign(manager->EventChronicleBossRankingList.begin(),
                  manager->EventChronicleBossRankingList.end());
  _objNoEntries->SetActive(_entries.empty());
  _list->Init(_rowTemplate);
  _list->OnShowItem.Add(this, [this](Ptr<Element> row, int index) {
    row->Get<EventChronicleBossRankingParts>()->Init(_entries[index]);
  });
  _list->SetItemCount(int(_entries.size()));
}

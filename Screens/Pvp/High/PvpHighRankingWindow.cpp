/*
 * Shows the ranking of one league at a time and loads it from the server again at each tab change.
 * Tabs and league ranks run in opposite directions, so both conversions subtract from
 * HIGH_MAX_LEAGUE_RANK. Init has to run before Prepare, because it sets the tab whose league the
 * first load asks for.
 */
#include "Screens/Pvp/High/PvpHighRankingWindow.h"

#include "Screens/Pvp/High/PvpHighRankingInfo.h"
#include "Screens/Pvp/Rival.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/ToggleTab.h"

using namespace Engine;

COMPONENT(PvpHighRankingWindow)
FIELDS_IN(PvpHighRankingWindow, PvpListWindow, _toggleTab)

using AppConstData::Pvp::HIGH_MAX_LEAGUE_RANK;

void PvpHighRankingWindow::Init(int leagueRank) {
  _toggleTab->Initialize();
  _toggleTab->OnChangeTab =
      Action<int>(this, [this](int tab) { return LoadData(HIGH_MAX_LEAGUE_RANK - tab); });
  // If the maximum were 7, league 7 would be tab 0 and league 5 tab 2.
  _shownTab = HIGH_MAX_LEAGUE_RANK - leagueRank;
  _toggleTab->ChangeTabIndexWithoutEvent(_shownTab);
}
Task<> PvpHighRankingWindow::Prepare(Token token) {
  co_await PvpListWindow::Prepare(token);
  co_await LoadData(HIGH_MAX_LEAGUE_RANK - _shownTab);
}
Task<> PvpHighRankingWindow::LoadData(int leagueRank) {
  // Runs however the load ends. _shownTab changes only after the reply has come, so a failed load
  // puts the tab bar back on the league whose rows are still shown. The window may be gone by
  // then, hence the check.
  Finally showTab([this] {
    if (!destroyed()) _toggleTab->ChangeTabIndexWithoutEvent(_shownTab);
  });
  const APIResult reply =
      co_await Server::Change("PvpHigh", "getRanking", {{"league_rank", leagueRank}}).With(token());
  _shownTab = HIGH_MAX_LEAGUE_RANK - leagueRank;
  ShowRows<PvpHighRankingInfo>(Table<Rival>(reply["Ranking"]));
}

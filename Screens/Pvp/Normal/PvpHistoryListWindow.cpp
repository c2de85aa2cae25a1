#include "Screens/Pvp/Normal/PvpHistoryListWindow.h"

#include "Screens/Pvp/Normal/PvpHistoryInfo.h"
#include "Screens/Pvp/Normal/PvpSceneManager.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/RowsOf.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserPvp.h"

using namespace Engine;

COMPONENT(PvpHistoryListWindow)

Task<> PvpHistoryListWindow::Init(int userPoint, int challengeCount, Action<Rival, bool> onSelectRival) {
  std::vector<PvpHistoryInfo::Entry> entries;
  Finally show([&] {  // without a reply, as an empty history
    if (!destroyed())
      ShowRows<PvpHistoryInfo>(entries, userPoint, challengeCount > 0 ? "無料" : "1",
                               Action<Rival>(this, &PvpHistoryListWindow::OnMoveBattle));
  });
  _challengeCount = challengeCount;
  _onSelectRival = onSelectRival;
  const APIResult reply = co_await Server::Change("PvpNormal", "getHistory").With(token());
  for (auto& row : RowsOf(reply["HistoryList"])) {
    auto& [history, rival] = entries.emplace_back(UserPvpHistory{}, Rival::WithParty(row));
    Fill(history, row);
    rival.user_id = history.rival_user_id;
  }
}
void PvpHistoryListWindow::OnMoveBattle(const Rival& rival) {
  if (!PvpSceneManager::AdmitChallenge(_challengeCount)) return;
  _onSelectRival(rival, true);
  Close();
}

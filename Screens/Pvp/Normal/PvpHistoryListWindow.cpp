/*
 * Loads the past battles, turns each into a history and rival pair for its row, and passes on a
 * rival chosen for a rematch. Init stores the values that Prepare needs for the rows.
 */
#include "Screens/Pvp/Normal/PvpHistoryListWindow.h"

#include "Screens/Pvp/Normal/PvpHistoryInfo.h"
#include "Screens/Pvp/Normal/PvpSceneManager.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserPvp.h"

using namespace Engine;

COMPONENT(PvpHistoryListWindow)

void PvpHistoryListWindow::Init(int userPoint, int challengeCount, Action<Rival, bool> onSelectRival) {
  _userPoint = userPoint;
  _challengeCount = challengeCount;
  _onSelectRival = onSelectRival;
}
Task<> PvpHistoryListWindow::Prepare(Token token) {
  co_await PvpListWindow::Prepare(token);
  const APIResult reply = co_await Server::Change("PvpNormal", "getHistory").With(token);
  std::vector<PvpHistoryInfo::Entry> entries;
  for (auto& row : reply["HistoryList"].Rows()) {
    // One row of the reply holds both halves of the pair.
    auto& [history, rival] = entries.emplace_back(UserPvpHistory{}, Rival::WithParty(row));
    row.Into(history);
    // The id comes from the history, so it can be set only after the row has been read into it.
    rival.user_id = history.rival_user_id;
  }
  // The cost text reads "無料" (free) while challenges are left, otherwise "1".
  ShowRows<PvpHistoryInfo>(entries, _userPoint, _challengeCount > 0 ? "無料" : "1",
                           Action<Rival>(this, &PvpHistoryListWindow::OnMoveBattle));
}
void PvpHistoryListWindow::OnMoveBattle(const Rival& rival) {
  // If the challenge is not admitted, the window stays open and the owner hears nothing.
  if (!PvpSceneManager::AdmitChallenge(_challengeCount)) return;
  _onSelectRival(rival, true);
  Close();
}

/*
 * Loads one ranking and lays it out as podium, list and the player's own line. Init wires the
 * buttons and the list once, before the first Show. Show and both buttons lead to SwitchServer,
 * which waits for the reply, redraws from the store and only then raises OnSwitchServer, so that
 * listeners find the new board in place.
 */
#include "Screens/UserRanking/UserRankingInRankingContent.h"

#include "Screens/UserRanking/UserRankingAPI.h"
#include "Screens/UserRanking/UserRankingInfo.h"
#include "Screens/UserRanking/UserRankingTopUserContent.h"
#include "Screens/UserRanking/UserRankingValueView.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/CommonUIButton.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

COMPONENT(UserRankingInRankingContent)
FIELDS_IN(UserRankingInRankingContent, Component, _podium, _list, _rowTemplate, _emptyMarker, _myRankUnit,
          _ownServerButton, _allServersButton, _textRankingName, _textSubject, _textMyRank, _myValueView)

void UserRankingInRankingContent::Init() {
  _ownServerButton->onClick().Add(this, [this] { return SwitchServer(false); });
  _allServersButton->onClick().Add(this, [this] { return SwitchServer(true); });
  _list->Init(_rowTemplate, _emptyMarker);
}
Task<> UserRankingInRankingContent::Show(MenuEnum menu) {
  // Remembered first, because SwitchServer reads it, both now and at later taps on the server
  // buttons.
  _menu = menu;
  // Hands on the task of SwitchServer, so whoever awaits Show waits until the board is drawn.
  return SwitchServer(false);
}
Task<> UserRankingInRankingContent::SwitchServer(bool isAllServers) {
  const int serverId = isAllServers ? UserRankingAPI::ALL_SERVERS : UserData::Inst().USER_STATUS->server_id;
  // Nothing on screen changes before the reply is in; the old board and button states stay until
  // then.
  co_await UserRankingAPI::GetRankingData(_menu, serverId).With(token());
  UpdateView(isAllServers);
  OnSwitchServer(serverId);
}
void UserRankingInRankingContent::UpdateView(bool isAllServers) {
  const auto entries = UserRankingAPI::Inst().Board(_menu).RankingList;
  _textRankingName->text = UserRankingAPI::GetTitleStr(_menu);
  _textSubject->text = UserRankingAPI::SubjectOf(_menu);
  _ownServerButton->SetSelectButton(!isAllServers);
  _allServersButton->SetSelectButton(isAllServers);
  for (size_t place = 0; place < _podium.size(); ++place) {
    // Places beyond the end of the list are hidden, and are not initialised, as there is no entry
    // to read.
    _podium[place]->object()->SetActive(place < entries.size());
    if (place < entries.size()) _podium[place]->Init(_menu, entries[place], isAllServers);
  }
  // The smaller of the two sizes keeps the start within the list. With a podium of 3, two entries
  // leave no rows, and five leave the last two.
  const std::vector others(entries.begin() + std::min(entries.size(), _podium.size()), entries.end());
  _list->Show<UserRankingInfo>(others, [this](auto& row, auto& entry, int index) {
    // The index counts from 0 below the podium: with a podium of 3, the first row gets 3 + 0 + 1 =
    // 4.
    row.Init(_menu, entry, int(_podium.size()) + index + 1);
  });
  ShowMyRank();
}
void UserRankingInRankingContent::ShowMyRank() {
  auto& rankings = UserRankingAPI::Inst();
  // Looked up on the board on display, so the rank changes with the server choice. The value below
  // comes from the player's own record and is shown even without a rank.
  const int rank = rankings.Board(_menu).RankOf(UserData::Inst().USER_STATUS->user_id);
  _textMyRank->text = rank > 0 ? std::to_string(rank) : "圏外";
  _myRankUnit->SetActive(rank > 0);
  _myValueView->SetValue(_menu, rankings.MyRankingData.GetViewDataStr(_menu));
}

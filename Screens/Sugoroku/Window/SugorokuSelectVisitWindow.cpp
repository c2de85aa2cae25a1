#include "Screens/Sugoroku/Window/SugorokuSelectVisitWindow.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Sugoroku/Window/SugorokuElapsed.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(SugorokuSelectVisitWindow)
FIELDS_IN(SugorokuSelectVisitWindow, VantorWindow, _tab, _rootContents, _notExistUI, _templateParts)
FIELDS_IN(SugorokuSelectVisitParts, Component, _favoriteIcon, _rootOnline, _rootTime, _textTime, _textName,
          _textMapLevel, _buttonSelect)

void SugorokuSelectVisitParts::Init(const SugorokuOtherUserData& data, Action<int64_t> onSelect) {
  _favoriteIcon->Init(data.favorite_unit_id, data.favorite_frame_id);
  _favoriteIcon->SetButtonEnabled(false);
  _textName->text = data.name;
  _textMapLevel->text = std::to_string(data.sugoroku_level);
  _buttonSelect->OnlyOnClick(this, [onSelect, userId = data.user_id] { onSelect(userId); });
  SetVisitTimeOrLoginTime(data.login_time);
}
void SugorokuSelectVisitParts::SetVisitTimeOrLoginTime(DateTime time) {
  const auto ago = SugorokuElapsed::Of(ServerTimeKeeper::Inst().Now() - time);
  _rootOnline->SetActive(ago.count < 1);
  _rootTime->SetActive(ago.count >= 1);
  _textTime->text = Format("{0}{1}", ago.count, ago.unit);
}

Task<int64_t> SugorokuSelectVisitWindow::Create(APIResult result, bool isRevenge, Token flow) {
  auto window = co_await ShowWindow<SugorokuSelectVisitWindow>(result, isRevenge).With(flow);
  co_return window ? window->_selectedUserID : 0;
}
SugorokuSelectVisitWindow::Players SugorokuSelectVisitWindow::Pranksters(
    const std::vector<UserSugorokuVisitLog>& log) {
  Players players;
  for (auto& entry : log)
    if (entry.log_type == Sugoroku::LogType::Revenge &&
        !std::ranges::count(players, entry.visitor_user_id, &SugorokuOtherUserData::user_id))
      players.push_back({entry.visitor_user_id, entry.favorite_unit_id, entry.favorite_frame_id, entry.name,
                         entry.sugoroku_level, entry.create_time});
  return players;
}
void SugorokuSelectVisitWindow::Init(const APIResult& result, bool isRevenge) {
  constexpr int TAB_CANDIDATES = 1;
  const auto log = ReadRecords<UserSugorokuVisitLog>(result["UserSugorokuVisitLog"]);
  const Players candidates = ReadRecords<SugorokuOtherUserData>(result["OtherUserData"]);
  const Players visitors = Pranksters(log);
  const bool hasTabs = isRevenge && !log.empty();
  _tab->object()->SetActive(hasTabs);
  _tab->OnChangeTab = [=, this](int index) { Show(index == TAB_CANDIDATES ? candidates : visitors); };
  Show(hasTabs ? visitors : candidates);
}
void SugorokuSelectVisitWindow::Show(const Players& players) {
  _rootContents->DestroyChildren();
  _notExistUI->SetActive(players.empty());
  for (auto& player : players)
    CopyView(_templateParts, _rootContents)->Init(player, {this, &SugorokuSelectVisitWindow::Select});
}
void SugorokuSelectVisitWindow::Select(int64_t userId) {
  _selectedUserID = userId;
  Close();
}

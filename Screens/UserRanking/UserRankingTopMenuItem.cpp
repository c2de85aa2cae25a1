#include "Screens/UserRanking/UserRankingTopMenuItem.h"

#include "Screens/UserRanking/UserRankingAPI.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"

using namespace Engine;

COMPONENT(UserRankingTopMenuItem)
FIELDS_IN(UserRankingTopMenuItem, UserRankingPlayerView, _button, _textTitle, _textSubject, _badge)

void UserRankingTopMenuItem::Init(MenuEnum menu, Action<MenuEnum> onClick) {
  auto& entries = UserRankingAPI::Inst().Board(menu).RankingList;
  _menu = menu;
  _hasLeader = !entries.empty();
  _textTitle->text = UserRankingAPI::GetTitleStr(menu);
  _textSubject->text = UserRankingAPI::SubjectOf(menu);
  _hasLeader ? ShowEntry(menu, entries.front()) : ShowNobody(menu);
  auto open = [onClick, menu] { onClick(menu); };
  _button->OnlyOnClick(this, open);
  _icon->SetClickEvent(open);
  UpdateBadge();
}
void UserRankingTopMenuItem::UpdateBadge() {
  _badge->SetActive(_hasLeader && UserRankingAPI::Inst().HasBadge(_menu));
}

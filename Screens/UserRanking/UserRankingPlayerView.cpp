#include "Screens/UserRanking/UserRankingPlayerView.h"

#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Screens/UserRanking/UserRankingAPI.h"
#include "Screens/UserRanking/UserRankingValueView.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"

using namespace Engine;

FIELDS_IN(UserRankingPlayerView, Component, _icon, _textName, _valueView, _figure)

void UserRankingPlayerView::ShowPlayer(MenuEnum menu, int64_t userId) {
  const RankingUserInfo profile = UserRankingAPI::Inst().Board(menu).ProfileOf(userId);
  const bool hasIdol = MasterData::Inst().MASTER_UNIT_LIST.Contains(profile.favorite_unit_id);
  _textName->text = profile.name;
  if (_icon) {
    _icon->object()->SetActive(hasIdol);
    if (hasIdol) _icon->Init(profile.favorite_unit_id, profile.favorite_frame_id);
    _icon->SetClickEvent([userId] { ShowWindow<PlayerInfoWindow>(userId); });
  }
  if (_figure) {
    _figure->object()->SetActive(hasIdol);
    if (hasIdol) _figure->Show(profile.favorite_unit_id, SimpleUiSkeletonView::SD_MOTION_WAIT).Forget();
  }
}
void UserRankingPlayerView::ShowEntry(MenuEnum menu, const UserRankingData& entry) {
  ShowPlayer(menu, entry.user_id);
  _valueView->SetValue(menu, entry.GetViewDataStr(menu));
}
void UserRankingPlayerView::ShowNobody(MenuEnum menu) {
  ShowPlayer(menu, 0);
  if (_valueView) _valueView->SetNoneValueText(menu);
}

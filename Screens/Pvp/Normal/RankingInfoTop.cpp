#include "Screens/Pvp/Normal/RankingInfoTop.h"

#include "Screens/Pvp/Normal/PvpSceneManager.h"
#include "Screens/Pvp/Shared/PvpPlayerRow.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"

using namespace Engine;

FIELDS_IN(RankingInfoTop, Component, _imgRanking, _spRanking, _btnPlayerInfo, _btnPvpPointInfo, _txtName,
          _txtPower, _txtPoint, _iconFriend, _iconGuild, _simpleSkeletonView, _skeletonOffSetPos,
          _skeletonScaleValue)

void RankingInfoTop::Init(const UserPvpRanking& entry, bool useRankingColor) {
  using View = SimpleUiSkeletonView;
  _btnPlayerInfo->OnlyOnClick(this, [userId = entry.user_id] { PvpPlayerRow::OpenProfile(userId); });
  _btnPvpPointInfo->OnlyOnClick(this, [] { PvpSceneManager::OpenPointInfo(); });
  _txtName->text = entry.name;
  _txtPower->SetStatus(entry.power);
  _txtPoint->SetStatus(entry.point);
  if (useRankingColor) {
    const bool hasMedal = entry.rank >= 1 && entry.rank <= std::ssize(_spRanking);
    _imgRanking->object()->SetActive(hasMedal);
    if (hasMedal) _imgRanking->sprite = _spRanking[entry.rank - 1];
  }
  _iconFriend->SetActive(entry.is_friend == 1);
  _iconGuild->SetActive(entry.is_guild_member == 1);
  _simpleSkeletonView->Construct(_skeletonOffSetPos, _skeletonScaleValue);
  _simpleSkeletonView
      ->Show(entry.favorite_unit_id, View::SD_MOTION_WAIT, entry.rank == 1 ? View::SD_MOTION_CLEAR : "")
      .Forget();
}

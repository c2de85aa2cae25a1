/*
 * Fills a podium card with a rival's details and shows her favourite unit as a waiting figure. Set
 * may run again on the same card, as it does at each refresh of the ladder.
 */
#include "Screens/PvpGlory/Ladder/PvpGloryRivalContent.h"

#include "Screens/Pvp/Shared/PvpPlayerRow.h"
#include "Screens/PvpGlory/UtilPvpGlory.h"
#include "Scripts/Common/Icon/PvpRankPlate.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

FIELDS_IN(PvpGloryRivalContent, Component, _simpleSkeletonView, _imageNameBg, _textUserName, _textServerId,
          _totalPower, _rankPlate, _rootYourself, _btnPlayerInfo, _skeletonScaleValue)

void PvpGloryRivalContent::Set(const PvpGloryRival& rival) {
  _textUserName->text = rival.name;
  // A computer player gets an empty text, which also clears the server of the rival shown before.
  _textServerId->text = rival.IsNpc() ? "" : UtilPvpGlory::ServerName(rival.server_id);
  _totalPower->SetStatus(rival.total_power);
  _rankPlate->Show(rival.rank);
  _rootYourself->SetActive(UtilPvpGlory::IsSelf(rival.user_id));
  // Copies the rival, since the caller's table may be gone at the tap.
  _btnPlayerInfo->OnlyOnClick(
      this, [this, rival] { rival.IsNpc() ? OnNpcTapped() : PvpPlayerRow::OpenProfile(rival.user_id); });
  // The figure is set up before it is shown, and the showing is not awaited, so Set returns at
  // once.
  _simpleSkeletonView->Construct({}, _skeletonScaleValue);
  _simpleSkeletonView->Show(rival.favorite_unit_id, SimpleUiSkeletonView::SD_MOTION_WAIT).Forget();
}
void PvpGloryRivalContent::OnNpcTapped() { Tell("NPCはプレイヤー情報を見ることができません"); }

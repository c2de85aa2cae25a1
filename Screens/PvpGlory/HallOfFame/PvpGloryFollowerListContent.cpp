/*
 * Shows a running follow or, for null, the empty state of the row. The two roots exclude each
 * other, and names, icon and power are filled only for a follow.
 */
#include "Screens/PvpGlory/HallOfFame/PvpGloryFollowerListContent.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/PvpGlory/HallOfFame/PvpGloryHallOfFameParts.h"
#include "Screens/PvpGlory/HallOfFame/PvpGloryPlayerFavoriteIcon.h"
#include "Screens/PvpGlory/UtilPvpGlory.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Common/UI/PanelValueView.h"

using namespace Engine;

COMPONENT(PvpGloryFollowerListContent)
FIELDS_IN(PvpGloryFollowerListContent, Component, _imageBG, _rootContent, _rootEmpty, _rootYourself, _icon,
          _totalPower, _textName, _textTime)

void PvpGloryFollowerListContent::Set(const UserPublicPvpGloryFollow* follow) {
  const bool isSelf = follow && UtilPvpGlory::IsSelf(follow->follower_user_id);
  _rootContent->SetActive(follow);
  _rootEmpty->SetActive(!follow);
  // Set before the return for empty places, so that a row which showed the player earlier loses
  // her colour.
  _imageBG->color = isSelf ? PvpGloryHallOfFameParts::ColorSelf : Color();
  if (!follow) return;
  _rootYourself->SetActive(isSelf);
  _textName->text = follow->follower_user_name;
  _icon->Set(follow->follower_user_id, follow->favorite_unit_id, follow->favorite_frame_id, follow->guild_id);
  _totalPower->SetStatus(follow->total_power);
  // The countdown takes an end time, so the time left is added to the server's clock.
  CountDown(_textTime, ServerTimeKeeper::Inst().Now() + UtilPvpGlory::TimeLeft(*follow));
}

#include "Screens/Home/PlayerInfo/AchievementDetailWindow.h"

#include "Screens/Home/PlayerInfo/ConstHomeProfile.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/Icon/GiftDetail.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(AchievementDetailWindow)
static void Explain(const GiftData& gift, bool) { ShowWindow<AchievementDetailWindow>(gift.Type, gift.ID); }
REGISTER GiftDetail(GiftData::GiftType::FAVORITE_ICON_FRAME, Explain);
REGISTER GiftDetail(GiftData::GiftType::BADGE, Explain);
FIELDS_IN(AchievementDetailWindow, VantorWindow, _favoriteIcon, _badgeIcon, _textItemName, _textDetail,
          _textMessage, _textDate, _btnClose)

void AchievementDetailWindow::Init(GiftData::GiftType type, int id, const std::string& clearDate) {
  const auto item = ConstHomeProfile::GetDetailData(type, id);
  _textItemName->text = item.name;
  _textDetail->text = item.detail;
  _textDate->text = clearDate.empty() ? "-" : clearDate;
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  if (type == GiftData::GiftType::BADGE) SetBadgeIcon(id);
  if (type == GiftData::GiftType::FAVORITE_ICON_FRAME) SetFavoriteIcon(id);
}
void AchievementDetailWindow::SetBadgeIcon(int badgeId) {
  _textMessage->text = ConstHomeProfile::ACHIEVEMENT_DETAIL_MSG_BADGE;
  _badgeIcon->object()->SetActive(true);
  ImageAttach::Show(_badgeIcon, ImageAttach::Hide::COLOR, [badgeId](Token latest) {
    return Common::Inst()->AssetLoader->Badge.LoadBadgeImageAsync(badgeId, latest);
  }).Forget();
}
void AchievementDetailWindow::SetFavoriteIcon(int frameId) {
  _textMessage->text = ConstHomeProfile::ACHIEVEMENT_DETAIL_MSG_FRAME;
  _favoriteIcon->object()->SetActive(true);
  _favoriteIcon->Init(0, frameId);
}

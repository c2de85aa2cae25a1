#include "Screens/Home/PlayerInfo/AchievementDetailWindow.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(AchievementDetailWindow)
FIELDS_IN(AchievementDetailWindow, VantorWindow, _favoriteIcon, _badgeIcon, _textItemName, _textDetail,
          _textMessage, _textDate)

void AchievementDetailWindow::SetBadgeIcon(int badgeId) {
  _favoriteIcon->object()->SetActive(false);
  ImageAttach::Show(_badgeIcon, ImageAttach::Hide::COLOR, [badgeId](Token latest) {
    return Common::Inst()->AssetLoader->Badge.LoadBadgeImageAsync(badgeId, latest);
  }).Forget();
}
void AchievementDetailWindow::SetFavoriteIcon(int frameId) {
  _badgeIcon->object()->SetActive(false);
  ImageAttach::Show(_favoriteIcon, ImageAttach::Hide::COLOR, [frameId](Token latest) {
    return Common::Inst()->AssetLoader->FavoriteFrame.LoadFrameImageAsync(frameId, latest);
  }).Forget();
}

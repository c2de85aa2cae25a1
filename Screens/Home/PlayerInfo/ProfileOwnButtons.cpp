#include "Screens/Home/PlayerInfo/ProfileOwnButtons.h"

#include "Screens/Achievement/AchievementWindow.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Home/HomeGlobalMenu.h"
#include "Screens/News/NewsWindow.h"
#include "Screens/SystemMenu/SystemMenuWindow.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

COMPONENT(ProfileOwnButtons)
FIELDS_IN(ProfileOwnButtons, Component, _btnSystem, _btnNews, _btnAchievement, _btnHomeSetting, _objNewsBadge,
          _objAchievementBadge)

void ProfileOwnButtons::OnStart() {
  const Action<> showBadges(this, &ProfileOwnButtons::ShowBadges);
  _btnSystem->OnlyOnClick(this, [] { ShowWindow<SystemMenuWindow>(); });
  _btnNews->OnlyOnClick(this, [showBadges] { ShowWindow<NewsWindow>(showBadges); });
  _btnAchievement->OnlyOnClick(this, [showBadges] { ShowWindow<AchievementWindow>(showBadges); });
  _btnHomeSetting->OnlyOnClick(this,
                               [] { Common::Inst()->GlobalMenu()->HomeGlobalMenu->ShowHomeEditWindow(); });
  ShowBadges();
}
void ProfileOwnButtons::ShowBadges() {
  _objNewsBadge->SetActive(UserData::Inst().IsNewsBadgeActive);
  _objAchievementBadge->SetActive(UserData::Inst().IsAchievementBadgeActive);
}

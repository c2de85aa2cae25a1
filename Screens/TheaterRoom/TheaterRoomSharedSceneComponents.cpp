#include "Screens/TheaterRoom/TheaterRoomSharedSceneComponents.h"

#include "Screens/Unit/TabMenuSwitcher.h"
#include "Screens/Unit/UnitBadgeUtil.h"
#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

FIELDS_IN(TheaterRoomSharedSceneComponents, Component, BackButton, TabMenuSwitcher)

void TheaterRoomSharedSceneComponents::UpdateUserTheaterRoomTabBadge(const APIResult& reply) {
  if (!reply.ContainsKey("TabBadges")) return;
  UserTheaterRoomTabBadgeList = reply["TabBadges"].As<Table<UserTheaterRoomTabBadge>>();
  SetTabBadge();
}
void TheaterRoomSharedSceneComponents::SetTabBadge() {
  for (Page page : {Page::Story, Page::Character, Page::Memory, Page::Event, Page::Galge, Page::Extra}) {
    const bool isOn =
        IsBadgeOn(page) || (page == Page::Character && UnitBadgeUtil::CanTrustLevelUpAnyCharacter());
    TabMenuSwitcher->SetButtonBadge(TabIndexOf(page), isOn);
  }
}
bool TheaterRoomSharedSceneComponents::IsBadgeOn(Page pageId) const {
  auto* badge = UserTheaterRoomTabBadgeList.Find(&UserTheaterRoomTabBadge::page_id, int(pageId));
  return badge && badge->is_on > 0;
}

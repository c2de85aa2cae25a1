#include "Screens/Global/FooterBadges.h"

#include "Screens/Global/GlobalFooter.h"
#include "Screens/Unit/LessonRoom/UnitRankUpSceneManager.h"
#include "Screens/Unit/UnitBadgeUtil.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserHotel.h"

using namespace Engine;

static bool HasLikesLeft() {
  constexpr int LIKES_A_DAY = 3, FIRST_PAGE = 1;
  if (!ContentLock::IsOpen(AppConstData::ContentRelease::ContentID::CONTENT_ID_HOTEL_TOP)) return false;
  int given = 0;
  for (auto& like : UserData::Inst().USER_HOTEL_LIKE_LIST) given += like->page_id == FIRST_PAGE;
  return given < LIKES_A_DAY;
}

void FooterBadges::Refresh(UserDataChange changes) {
  if (HasFlag(changes, UserDataChange::DIARY_BADGE)) UnitRankUpSceneManager::UpdateUnitDiaryBadgeActive();
  auto footer = Common::Inst()->GlobalFooter();
  if (!footer) return;
  if (HasFlag(changes, UserDataChange::HOTEL_BADGE)) footer->SetHotelBadge(HasLikesLeft());
  if (HasFlag(changes, UserDataChange::UNIT_BADGE))
    footer->SetUnitBadge(UnitBadgeUtil::CanPlayAnimeAnySeries() || UnitBadgeUtil::IsBadgeIconInAnyUnitList());
}

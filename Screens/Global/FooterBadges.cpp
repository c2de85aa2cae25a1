#include "Screens/Global/FooterBadges.h"

#include "Screens/Global/GlobalFooter.h"
#include "Screens/Unit/LessonRoom/UnitRankUpSceneManager.h"
#include "Screens/Unit/UnitBadgeUtil.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

void FooterBadges::Refresh(UserDataChange changes) {
  if (HasFlag(changes, UserDataChange::DIARY_BADGE)) UnitRankUpSceneManager::UpdateUnitDiaryBadgeActive();
  auto footer = Common::Inst()->GlobalFooter();
  if (!footer) return;
  if (HasFlag(changes, UserDataChange::HOTEL_BADGE)) footer->SetHotelBadge(UserData::Inst().HasHotelBadge());
  if (HasFlag(changes, UserDataChange::UNIT_BADGE))
    footer->SetUnitBadge(UnitBadgeUtil::CanPlayAnimeAnySeries() || UnitBadgeUtil::IsBadgeIconInAnyUnitList());
}

#include "Screens/Territory/TerritoryBadgeUtil.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Guild/GuildAPI.h"
#include "Screens/LevelSync/LevelSyncAPI.h"
#include "Screens/Market/MarketSceneManager.h"
#include "Screens/Unit/LessonRoom/UnitRankUpSceneManager.h"
#include "Screens/Unit/UnitBadgeUtil.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/OpenDay.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace AppConstData::ContentRelease::ContentID;
using ContentLock::IsOpen;

bool TerritoryBadgeUtil::ShouldAssistantBadge() {
  auto& master = MasterData::Inst();
  const auto now = ServerTimeKeeper::Inst().Now();
  const int seconds = int((now - now.Date()).TotalSeconds());
  return IsOpen(CONTENT_ID_ASSISTANT) && seconds >= master.ASSISTANT_AVAILABLE_START &&
         seconds <= master.ASSISTANT_AVAILABLE_END &&
         !OpenDay::IsToday(AppConstData::SharedPrefsKey::ASSITANT_WINDOW_OPEN_DAY);
}
void TerritoryBadgeUtil::UpdateAssistantBadge() {
  if (ShouldAssistantBadge()) OpenDay::SetToday(AppConstData::SharedPrefsKey::ASSITANT_WINDOW_OPEN_DAY);
}
bool TerritoryBadgeUtil::ShouldTheaterRoomBadge() {
  return IsOpen(CONTENT_ID_THEATER_ROOM) && UserData::Inst().IsTheaterRoomBadgeActive;
}
bool TerritoryBadgeUtil::ShouldTheaterRoomOrTrustBadge() {
  return ShouldTheaterRoomBadge() ||
         (IsOpen(CONTENT_ID_THEATER_ROOM) && UnitBadgeUtil::CanTrustLevelUpAnyCharacter());
}
bool TerritoryBadgeUtil::ShouldUnitRankUpBadge() {
  auto& user = UserData::Inst();
  const bool hasLesson =
      user.IsUnitDiaryBadgeActive || user.IsJobBuffBadgeActive || user.IsPvpGloryBuffBadgeActive;
  return IsOpen(CONTENT_ID_UNIT_RANK_UP) &&
         (user.IsUnitRankUpBadgeActive ||
          (hasLesson && !OpenDay::IsToday(AppConstData::SharedPrefsKey::RANK_UP_SCENE_OPEN_DAY)));
}
bool TerritoryBadgeUtil::ShouldGuildBadge() {
  return IsOpen(CONTENT_ID_GUILD) && GuildAPI::IsTerritoryBadge();
}
bool TerritoryBadgeUtil::ShouldMarketBadge() {
  return IsOpen(CONTENT_ID_SHOP) && MarketSceneManager::IsDisplayBadge;
}

// Unlike its button, the tab is silent about all of the lesson room once the player has been there today.
static bool HasLessonRoomNews() {
  auto& user = UserData::Inst();
  return !OpenDay::IsToday(AppConstData::SharedPrefsKey::RANK_UP_SCENE_OPEN_DAY) &&
         ((user.IsUnitRankUpBadgeActive && IsOpen(CONTENT_ID_UNIT_RANK_UP)) ||
          (user.IsUnitDiaryBadgeActive && IsOpen(CONTENT_ID_UNIT_DIARY)) ||
          (user.IsJobBuffBadgeActive && IsOpen(CONTENT_ID_JOB_BUFF)));
}
bool TerritoryBadgeUtil::ShouldFooterBadge() {
  if (!IsOpen(CONTENT_ID_TERRITORY)) return false;
  UnitRankUpSceneManager::UpdateUnitRankUpBadgeActive();
  UnitRankUpSceneManager::UpdateUnitDiaryBadgeActive();
  return HasLessonRoomNews() || (LevelSyncAPI::IsDisplayBadge() && IsOpen(CONTENT_ID_LEVEL_SYNC)) ||
         ShouldAssistantBadge() || ShouldGuildBadge() || ShouldTheaterRoomOrTrustBadge() ||
         ShouldMarketBadge();
}

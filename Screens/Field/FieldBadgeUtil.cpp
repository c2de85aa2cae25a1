#include "Screens/Field/FieldBadgeUtil.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/OpenDay.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"

using namespace AppConstData::ContentRelease::ContentID;
using ContentLock::IsOpen;
using enum FieldContentEnum;

bool FieldBadgeUtil::IsBadge(FieldContentEnum content) {
  auto& user = UserData::Inst();
  switch (content) {
    case PVP_TOP:  // the other leagues are entered through the arena
      return (user.IsPvpBadgeActive && IsOpen(CONTENT_ID_PVP_TOP)) ||
             (user.IsPvpHighBadgeActive && IsOpen(CONTENT_ID_PVP_HIGH)) ||
             (user.IsPvpGloryBadgeActive && IsOpen(CONTENT_ID_PVP_GLORY)) ||
             (user.IsPvpSurvivalBadgeActive && IsOpen(CONTENT_ID_PVP_SURVIVAL));
    case SUGOROKU:
      return user.IsSugorokuBadgeActive && IsOpen(CONTENT_ID_SUGOROKU);
    case PVP_EXTRA:
      return user.IsPvpExtraBadgeActive && IsOpen(CONTENT_ID_PVP_EXTRA);
    case LABYRINTH:
      return LabyrinthAPI::IsUpdateDate && IsOpen(CONTENT_ID_LABYRINTH);
    case LEGION:
      return (user.USER_LEGION_IS_BADGE == 1 || user.USER_LEGION_IS_BADGE == 2) && IsOpen(CONTENT_ID_LEGION);
    case DUNGEON_EVENT_TOP:
      return user.USER_EVENT_DUNGEON_IS_BADGE && IsOpen(CONTENT_ID_DUNGEON_EVENT_TOP);
    default:
      return false;
  }
}
bool FieldBadgeUtil::ShouldFooterBadge() {
  static constexpr FieldContentEnum MARKED[] = {LABYRINTH,         PVP_TOP,  PVP_EXTRA,
                                                DUNGEON_EVENT_TOP, SUGOROKU, LEGION};
  return IsOpen(CONTENT_ID_FIELD) && std::ranges::any_of(MARKED, IsBadge);
}

void FieldBadgeUtil::UpdatePvpGloryBadge() {
  if (std::exchange(UserData::Inst().IsPvpGloryBadgeActive, false))
    OpenDay::SetToday("pvp_glory_scene_open_day");
}
void FieldBadgeUtil::UpdatePvpSurvivalBadge() {
  if (!std::exchange(UserData::Inst().IsPvpSurvivalBadgeActive, false)) return;
  Common::Inst()->SharedPrefs->Set("pvp_survival_scene_open_day",
                                   Engine::Format("{0:yyyy-MM-dd HH:mm:ss}", ServerTimeKeeper::Inst().Now()));
}

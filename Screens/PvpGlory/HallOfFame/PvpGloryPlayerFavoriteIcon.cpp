/*
 * Fills one player's icon, ties a click on it to her profile, and decides which of the two marks
 * are shown.
 */
#include "Screens/PvpGlory/HallOfFame/PvpGloryPlayerFavoriteIcon.h"

#include "Screens/Pvp/Shared/PvpPlayerRow.h"
#include "Screens/PvpGlory/UtilPvpGlory.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"

using namespace Engine;

FIELDS_IN(PvpGloryPlayerFavoriteIcon, Component, _favoriteIcon, _friendMark, _guildMark)

void PvpGloryPlayerFavoriteIcon::Set(int64_t userId, int unitId, int frameId, int64_t guildId) {
  // The player herself gets neither mark, even where the guild id matches her own.
  const bool isOther = !UtilPvpGlory::IsSelf(userId);
  _favoriteIcon->Init(unitId, frameId);
  // The id is captured by value because the click comes after Set has returned. A negative id
  // makes the click do nothing.
  _favoriteIcon->SetClickEvent([userId] {
    if (userId >= 0) PvpPlayerRow::OpenProfile(userId);
  });
  _friendMark->SetActive(isOther && UtilPvpGlory::IsFriend(userId));
  _guildMark->SetActive(isOther && UtilPvpGlory::IsOwnGuild(guildId));
}

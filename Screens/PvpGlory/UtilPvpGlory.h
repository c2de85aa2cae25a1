// What the views of the star stage share: who is close to the player, how long follows last, and their
// refusals.
#pragma once
#include "Screens/PvpGlory/PvpGloryRecords.h"
#include "Scripts/Common/Network/NetManager.h"

namespace UtilPvpGlory {
inline constexpr int RANK_TOP_3 = 3, FOLLOW_TYPE_MUTUAL = 1, FOLLOW_TYPE_COMMON = 2;
inline constexpr int64_t FOLLOW_SECOND = 28800;
inline std::vector<int64_t> USER_FIREND_ID_LIST_FOR_PVP_GLORY;  // while the screen is open

bool IsSelf(int64_t userId);
bool IsFriend(int64_t userId);
bool IsOwnGuild(int64_t guildId);
// Empty without a server.
std::string ServerName(int serverId);
// Not below zero.
Engine::TimeSpan TimeLeft(const UserPublicPvpGloryFollow& follow);
NetManager::ErrorPredicate GetOnApiFollowError();
// Whether the reply has added gifts. They are shown, and counted in the header.
bool ShowGifts(const APIResult& reply, const char* title);
void UpdateCounters();
}  // namespace UtilPvpGlory

// Groups and friends.
#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Enum.h"
#include "Libraries/Orrel/Utils/ConstMap.h"

namespace GuildConst {
// Join levels from 10 to 100 in steps of 5 make 19 values, both ends included.
inline constexpr int LEVEL_UPPER = 9, JOIN_LEVEL_LOWER = 10, JOIN_LEVEL_UPPER = 100, JOIN_LEVEL_STEP = 5,
                     UNLOCK_TYPE_INIT = 0, ESTABLISH_NEED_CURRENCY = 500, CAN_TREE_RECEIVE_TIME = 86400,
                     HUNT_CHALLENGE_COUNT = 2, JOIN_DESCRIPTION_MAX = 30;
// Twelve digits do not fit in 32 bits, so damage has to stay in 64-bit variables.
inline constexpr int64_t HUNT_DAMAGE_MAX = 999'999'999'999;
// D4 pads with zeros to four digits: emblem 12 gives icon_guild_0012.png.
inline constexpr const char* ASSET_CATALOG_EMBLEM_FORMAT = "Icon/guild_icon/icon_guild_{0:D4}.png";
ENUM(JoinType, FREE = 1, ACCEPT, NOAPP)
inline constexpr auto JoinTypeDict = MakeMap<JoinType, const char*>(
    {{JoinType::FREE, "加入可能"}, {JoinType::ACCEPT, "承認後加入"}, {JoinType::NOAPP, "加入不可"}});
std::string GetAssetCatalogEmblemFormat(int emblemId);
}  // namespace GuildConst
namespace GuildHuntConst {
inline constexpr int BOSS1 = 1, BOSS2 = 2;
// Unsigned, unlike HUNT_DAMAGE_MAX, so comparing or mixing the two converts the signed side.
inline constexpr uint64_t DEFAULT_DAMAGE_STEP = 3000;
}  // namespace GuildHuntConst
namespace GuildRaidConst {
inline constexpr int64_t DAMAGE_MAX = 999'999'999'999;
// Success is 0 while failure is -1, so compare with ACTION_OK instead of testing for a nonzero
// value.
ENUM(ActionResult, ACTION_FAILED = -1, ACTION_OK, ACTION_CHALLENGE_TIMES_RECOVERY)
}  // namespace GuildRaidConst
namespace FriendConst {
inline constexpr int FRIEND_AMOUNT_MAX = 40, FRIEND_GETREQUEST_MAX = 100, FRIEND_SENDREQUEST_MAX = 100,
                     FRIEND_SENDREQUEST_ALL = 8, FRIEND_BLACK_LIST_MAX = 100, FRIENDPOINT_SEND_MAX = 40,
                     FRIENDPOINT_GET_MAX = 20, SUPPORT_UNIT_MAX_GUILD_FRIEND = 6;
namespace State {
inline constexpr int SENDREQUEST = 0, WAITREQUEST = 1, FRIEND = 2, BLACKLIST_ADD = 3, BLACKLIST_DONE = 4;
// These reuse the numbers 0 and 1 of the states above, so an answer must not be compared with a
// state.
inline constexpr int REJECT = 0, DELETE = 1;  // answers
}  // namespace State
}  // namespace FriendConst

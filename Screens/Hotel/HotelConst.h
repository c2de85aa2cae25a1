// The dorm's limits, ids and shared texts, and what several of its windows do alike.
#pragma once
#include <array>

#include "Engine/Core/Event.h"

class APIResult;
struct MstHotelInterior;

namespace HotelConst {
constexpr int ROOM_MAX_UNIT_COUNT = 5, ROOM_COUNT = 3, ROOM1_ID = 1, ROOM2_ID = 2, ROOM3_ID = 3;
constexpr int64_t OPEN_ROOM3_COST = 10'000'000;  // gold
constexpr int MAX_ROOM_NAME_LENGTH = 8;

constexpr int ROOM_SIZE_S = 1, ROOM_SIZE_M = 2, ROOM_SIZE_L = 3;
constexpr int OPEN_ROOM_SIZE_M_INTERIOR_COUNT = 60, OPEN_ROOM_SIZE_L_INTERIOR_COUNT = 100;
constexpr std::array MAX_PUT_INTERIOR_AMOUNT{45, 60, 100};  // by shape
constexpr int MaxPutInteriorAmount(int shapeId) {
  return shapeId >= ROOM_SIZE_S && shapeId <= ROOM_SIZE_L ? MAX_PUT_INTERIOR_AMOUNT[shapeId - 1] : 0;
}

constexpr int MAX_SAME_INTERIOR_AMOUNT = 50, MAX_INTERIOR_CAP_UP_COUNT = 10;
constexpr int CAP_UP_INTERIOR_AMOUNT_PRICE = 50;  // gems
constexpr int INTERIOR_SUB_CATEGORY_WALL_DECORATION = 8, INTERIOR_SUB_CATEGORY_RUG = 9,
              INTERIOR_SUB_CATEGORY_WALL = 12;
constexpr int MysetMax = 5;
constexpr int LIKE_MAX_COUNT_FRIEND = 3, LIKE_MAX_COUNT_RANKING = 1;

constexpr auto TRANSITION_TO_INTERIOR_GACHA_BY_MISSION = "InteriorGacha", SCREEN_SHOT_FILE_NAME = "hotel.png";
constexpr auto TEXT_MISSION_REWARD_BONUS_EXP_DESCRIPTION =
    "レッスン時の\r\nアイドルEXP獲得量<color=#ff8228>+{0}％";
constexpr auto TEXT_MISSION_REWARD_BONUS_ESSENCE_DESCRIPTION =
    "レッスン時の\r\nスターピース獲得量<color=#ff8228>+{0}％";

enum class RoomObjectSortingOrder { INTERIOR_RUG = 5, INTERIOR_BASE = 6, UNIT = 6 };
enum class RoomLikePageId { FRIEND = 1, RANKING };
enum class InteriorBonusType { CAMP = 1, EQUIPMENT };
enum class BonusRewardMissionId { EXP = 1106, ESSENCE };
enum class InteriorGacha { GACHA_ID_ONCE = 1, GACHA_ID_TEN_TIMES };

// The interiors that each level of an interior skill asks for. Only the first level is ever given for them.
constexpr std::array SkillUnlock{3, 9};
constexpr int ChangeInteriorInfoToInteriorSkillLevel(int interiorNum) {
  return interiorNum >= SkillUnlock[0];
}

bool IsFloorItemInterior(const MstHotelInterior& interior);
bool IsStaticInterior(const MstHotelInterior& interior);  // a floor, wall or background

void SetupHotelGlobalMenu(bool playAnim);

// Offers to raise the number of interiors that the player may own, unless it cannot rise any more.
void OnClickAddInteriorStorageBtn(Engine::Action<> onAdd = {});
void OfferInteriorCapUp(int capUpCount,
                        Engine::Action<APIResult> onCapUpped);  // also outside the dorm screen
}  // namespace HotelConst

namespace HotelConstant {
enum class StaticInteriorSubCategory { Floor = 11, Wall, Background };
constexpr int WallHeight = 4;  // cells
}  // namespace HotelConstant

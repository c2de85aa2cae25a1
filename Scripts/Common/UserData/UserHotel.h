#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Engine/Data/Written.h"

struct MstHotelInterior;
struct MstHotelRoomShape;

// A kind of interior that the player owns, placed ones included.
struct UserHotelInterior {
  int64_t user_id = 0;
  int interior_id = 0, amount = 0, camp_id = 0, job = 0, remodeling_interior_id = 0, level = 0, unit_id = 0,
      room_id = 0, pos_x = 0, pos_y = 0, dir = 0;
  FIELDS(user_id, interior_id, amount, camp_id, job, remodeling_interior_id, level, unit_id, room_id, pos_x,
         pos_y, dir)
  static constexpr auto KEY = &UserHotelInterior::interior_id;

  const ::MstHotelInterior* MstHotelInterior() const;
};

struct UserHotelRoom {
  int64_t user_id = 0;
  int room_id = 0;  // 1 to 3
  std::string unit_ids;
  int64_t room_name_app_id = 0, room_name_text_id = 0;
  Engine::Written room_name;
  int shape_id = 0, floor = 0, wall = 0, background = 0, friend_unit_id = 0;
  Engine::Written friend_name;
  FIELDS(user_id, room_id, unit_ids, room_name_app_id, room_name_text_id, room_name, shape_id, floor, wall,
         background, friend_unit_id, friend_name)
  static constexpr auto KEY = &UserHotelRoom::room_id;

  const MstHotelRoomShape* Shape() const;
  std::vector<int> UnitIds() const;  // 0 is an empty place
  Engine::Written RoomName() const {
    return room_name.empty() ? Engine::Written("ルーム" + std::to_string(room_id)) : room_name;
  }
};

// An interior that stands in a room.
struct UserHotelRoomLayout {
  int64_t user_id = 0;
  int layout_id = 0, room_id = 0, interior_id = 0, space = 0, pos_x = 0, pos_y = 0, dir = 0;
  FIELDS(user_id, layout_id, room_id, interior_id, space, pos_x, pos_y, dir)
  static constexpr auto KEY = &UserHotelRoomLayout::layout_id;

  const ::MstHotelInterior* MstHotelInterior() const;
};

// A like that the player has given. Page 1 are friends, 2 the ranking.
struct UserHotelLike {
  int64_t user_id = 0;
  int inner_id = 0;
  int64_t target_user_id = 0;
  int page_id = 0;
  Engine::DateTime create_time;
  FIELDS(user_id, inner_id, target_user_id, page_id, create_time)
};

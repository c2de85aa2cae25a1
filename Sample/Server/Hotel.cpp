// The player's own dorm: its rooms and what stands in them.
#include "Sample/Server/Hotel.h"

#include "Screens/Hotel/HotelConst.h"

using namespace Engine;
using namespace Sample;
using namespace HotelConst;
using Row = Content::Map;
using Rows = Content::List;

namespace {
constexpr auto ROOMS = "UserHotelRoom", LAYOUTS = "UserHotelRoomLayout", INTERIORS = "UserHotelInterior";
constexpr const char* SKINS[] = {"floor", "wall", "background"};
constexpr int FLOOR_MODEL = 31, WALL_MODEL = 32, BACKGROUND_MODEL = 33;
constexpr int FIRST_CAP = 200;

void GiveInterior(Call& call, const Value& interiorId, int amount = 1) {
  if (auto* owned = call.Find(INTERIORS, "interior_id", interiorId))
    (*owned)["amount"] = owned->Get("amount").Or(0) + amount;
  else
    call.Player(INTERIORS).EditList().push_back(Row{{"interior_id", interiorId}, {"amount", amount}});
}
// The room comes with all that is in it.
void BuildRoom(Call& call, Row room, Rows layouts) {
  for (auto* skin : SKINS) GiveInterior(call, room[skin]);
  for (auto& layout : layouts) {
    GiveInterior(call, layout["interior_id"]);
    layout.EditMap()["layout_id"] = call.NewId();
    call.Player(LAYOUTS).EditList().push_back(layout);
  }
  call.Player(ROOMS).EditList().push_back(std::move(room));
}
}  // namespace

Row Sample::BareRoom(int roomId, int series) {
  return {{"room_id", roomId},
          {"shape_id", ROOM_SIZE_S},
          {"unit_ids", "0,0,0,0,0"},
          {"floor", 100 * series + FLOOR_MODEL},
          {"wall", 100 * series + WALL_MODEL},
          {"background", 100 * series + BACKGROUND_MODEL}};
}
Rows Sample::Furnish(int roomId, int plan, int series) {
  Rows layouts;
  for (auto& place : Content::Table("HotelPlan"))
    if (place["plan"] == plan)
      layouts.push_back(Row{{"layout_id", 100 * roomId + int(layouts.size())},
                            {"room_id", roomId},
                            {"interior_id", 100 * series + place["model_id"].Or(0)},
                            {"space", place["space"]},
                            {"pos_x", place["x"]},
                            {"pos_y", place["y"]},
                            {"dir", place["dir"]}});
  return layouts;
}

Row& Sample::Dorm(Call& call) {
  if (call.Player("UserHotel").IsNil()) {
    const Value userId = call.Player("UserStatus")["user_id"];
    BuildRoom(call, BareRoom(ROOM1_ID, 2), Furnish(ROOM1_ID, 1, 2));
    BuildRoom(call, BareRoom(ROOM2_ID, 1), Furnish(ROOM2_ID, 2, 1));
    call.Player("UserHotel") = Row{{"user_id", userId}, {"max_interior_amount", FIRST_CAP}};
  }
  return call.Player("UserHotel").EditMap();
}
void Sample::SendDorm(Call& call) {
  Dorm(call);
  const int owned = OwnedInteriors(call);
  if (owned >= OPEN_ROOM_SIZE_M_INTERIOR_COUNT) Dorm(call)["is_open_size_m"] = 1;
  if (owned >= OPEN_ROOM_SIZE_L_INTERIOR_COUNT) Dorm(call)["is_open_size_l"] = 1;
  call.Send({"UserHotel", ROOMS, LAYOUTS, INTERIORS});
}
Row* Sample::DormRoom(Call& call, int64_t roomId) {
  Dorm(call);
  return call.Find(ROOMS, "room_id", roomId);
}

int Sample::OwnedInteriors(Call& call) {
  int pieces = 0;
  for (auto& owned : call.Player(INTERIORS).AsList()) pieces += owned["amount"].Or(0);
  return pieces;
}
int Sample::OwnedInteriors(Call& call, int interiorId) {
  auto* owned = call.Find(INTERIORS, "interior_id", interiorId);
  return owned ? owned->Get("amount").Or(0) : 0;
}
int Sample::FreeInteriors(Call& call, int interiorId) {
  int free = OwnedInteriors(call, interiorId);
  for (auto& layout : call.Player(LAYOUTS).AsList()) free -= layout["interior_id"] == interiorId;
  for (auto& room : call.Player(ROOMS).AsList())
    for (auto* skin : SKINS) free -= room[skin] == interiorId;
  return free;
}

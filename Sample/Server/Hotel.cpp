// The player's own dorm: its rooms and what stands in them.
#include "Sample/Server/Hotel.h"

#include "Engine/Device/Settings.h"
#include "Sample/Server/HotelServices.h"
#include "Sample/Server/Rivals.h"
#include "Sample/Server/Seasoned.h"
#include "Sample/Server/Values.h"
#include "Sample/Server/WrittenText.h"
#include "Screens/Hotel/HotelConst.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;
using namespace Sample;
using namespace HotelConst;
using AppConstData::Item::ItemId;
using Row = Content::Map;
using Rows = Content::List;

namespace {
constexpr auto ROOMS = "UserHotelRoom", LAYOUTS = "UserHotelRoomLayout", INTERIORS = "UserHotelInterior";
constexpr const char* SKINS[] = {"floor", "wall", "background"};
constexpr int FLOOR_MODEL = 31, WALL_MODEL = 32, BACKGROUND_MODEL = 33;
constexpr int FIRST_CAP = 200, CAP_STEP = 20, SERIES_TO_WIN = 4;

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
    layout.EditMap()["layout_id"] = call.NewSmallId();
    call.Player(LAYOUTS).EditList().push_back(layout);
  }
  call.Player(ROOMS).EditList().push_back(std::move(room));
}
// So many of the player's idols, from this one on.
std::string SomeIdols(Call& call, size_t first, size_t count) {
  auto& idols = call.Player("UserUnit").AsList();
  std::vector<int> slots(ROOM_MAX_UNIT_COUNT);
  for (size_t i = 0; i < count && first + i < idols.size(); ++i) slots[i] = idols[first + i]["unit_id"].Or(0);
  return Join(",", slots);
}
void MoveIn(Call& call) {
  Row first = BareRoom(ROOM1_ID, 2), second = BareRoom(ROOM2_ID, 1);
  const Rival& guest = *Rival::Find(Content::Table("FirstRelation")[0]["user_id"].Or(int64_t(0)));
  first["unit_ids"] = SomeIdols(call, 0, 4);
  first["friend_unit_id"] = guest.TeamFor()[0].unitId;
  first["friend_name"] = guest.name;
  second["unit_ids"] = SomeIdols(call, 4, 3);
  BuildRoom(call, std::move(first), Furnish(ROOM1_ID, 1, 2));
  BuildRoom(call, std::move(second), Furnish(ROOM2_ID, 2, 1));
  CountForDorm(call, "idols");
  if (!IsSeasoned(call.player)) return;
  call.Give(GOLD, OPEN_ROOM3_COST);
  for (auto& interior : Content::Table("MstHotelInterior"))
    if (interior["series_id"] != SERIES_TO_WIN || interior["model_id"].Or(0) >= FLOOR_MODEL)
      GiveInterior(call, interior["interior_id"]);
}

Rows Behaviors() {
  auto& manners = Content::Table("HotelManner");
  Rows behaviors;
  for (auto& character : Content::Table("MstCharacter")) {
    Row behavior = manners[size_t(character["dance_type"].Or(0)) % manners.size()].AsMap();
    behavior["charactor_id"] = character["character_id"];
    behaviors.push_back(std::move(behavior));
  }
  return behaviors;
}
Rows InteriorUses() {
  std::vector<int> everybody;
  for (auto& character : Content::Table("MstCharacter")) everybody.push_back(character["character_id"].Or(0));
  Rows uses;
  for (auto& series : Content::Table("HotelSeries"))
    for (auto& use : Content::Table("HotelModelUse")) {
      // Turning an interior swaps the floor's axes and reverses both.
      const int x = use["x"].Or(0), y = use["y"].Or(0);
      const double stepX = use["step_x"].Or(0.), stepY = use["step_y"].Or(0.);
      uses.push_back(Row{{"interior_id", 100 * series["series_id"].Or(0) + use["model_id"].Or(0)},
                         {"charactor_ids", Join(",", everybody)},
                         {"grid_x", x},
                         {"grid_y", y},
                         {"grid_x_flip", -y},
                         {"grid_y_flip", -x},
                         {"offset_x", stepX},
                         {"offset_y", stepY},
                         {"offset_x_flip", -stepY},
                         {"offset_y_flip", -stepX},
                         {"flip_chara", use["flip_chara"]},
                         {"animation", use["animation"]},
                         {"loop_duration", use["seconds"]}});
    }
  return uses;
}

bool IsShapeOpen(Call& call, int64_t shapeId) {
  if (shapeId != ROOM_SIZE_M && shapeId != ROOM_SIZE_L) return shapeId == ROOM_SIZE_S;
  return Dorm(call).Get(shapeId == ROOM_SIZE_M ? "is_open_size_m" : "is_open_size_l").Or(0);
}
// Changes the room as the request says. False when that is more than the player has, or than the room holds.
bool Rearrange(Call& call, int64_t roomId) {
  Row& room = *DormRoom(call, roomId);
  room["shape_id"] = call.Number("shape_id");
  for (auto* skin : SKINS) room[skin] = call.Number(skin);
  std::vector<int64_t> used{call.Number("floor"), call.Number("wall"), call.Number("background")};

  const auto ids = call.Numbers("layout_list"), deleted = call.Numbers("delete_layout_list");
  std::erase_if(call.Player(LAYOUTS).EditList(), [&](const Value& layout) {
    const auto id = layout["layout_id"].Or(int64_t(0));
    return layout["room_id"] == roomId && (std::ranges::count(ids, id) || std::ranges::count(deleted, id));
  });
  Rows put(ids.size(), Row{{"room_id", roomId}});
  for (auto [field, list] : {std::pair{"interior_id", "interior_list"},
                             {"space", "space_list"},
                             {"pos_x", "x_list"},
                             {"pos_y", "y_list"},
                             {"dir", "dir_list"}}) {
    const auto column = call.Numbers(list);
    if (column.size() != put.size()) return false;
    for (size_t i = 0; i < put.size(); ++i) put[i].EditMap()[field] = column[i];
  }
  for (auto& layout : put) {
    used.push_back(layout["interior_id"].Or(0));
    layout.EditMap()["layout_id"] = call.NewSmallId();
    call.Player(LAYOUTS).EditList().push_back(layout);
  }
  const auto placed = std::ranges::count(call.Player(LAYOUTS).AsList(), Value(roomId),
                                         [](const Value& layout) { return layout["room_id"]; });
  return placed <= MaxPutInteriorAmount(int(call.Number("shape_id"))) &&
         std::ranges::all_of(used, [&](int64_t id) { return FreeInteriors(call, int(id)) >= 0; });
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
    MoveIn(call);
    call.Player("UserHotel") = Row{{"user_id", userId},
                                   {"max_interior_amount", FIRST_CAP},
                                   {"create_time", call.Time(IsSeasoned(call.player) ? -WEEK : 0)}};
  }
  return call.Player("UserHotel").EditMap();
}
void Sample::SendDorm(Call& call) {
  Dorm(call)["like_count"] = LikesReceived(call);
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
OPERATION(Hotel, index) {
  SendDorm(call);
  call.reply["MasterData"] = Row{{"MstInteriorAnim", InteriorUses()},
                                 {"MstCharactorBehavior", Behaviors()},
                                 {"MstRandomAnim", Content::Table("HotelPose")}};
  SendDormNeighbours(call);
  SendDormServices(call);
}
OPERATION(Hotel, getMyHotelData) { SendDorm(call); }
OPERATION(Hotel, saveRoomLayout) {
  const int64_t roomId = call.Number("room_id");
  if (!DormRoom(call, roomId) || !IsShapeOpen(call, call.Number("shape_id")))
    return call.Refuse("このルームは解放されていません");
  if (!Rearrange(call, roomId)) return call.Refuse("この配置は保存できません");
  SendDorm(call);
}
OPERATION(Hotel, updateRoomName) {
  const auto name = RegisteredText(call.Text("text_id"));
  Row* room = DormRoom(call, call.Number("room_id"));
  if (!room || !name) return call.Refuse("ルーム名を登録できませんでした");
  (*room)["room_name"] = *name;
  (*room)["room_name_text_id"] = call.Number("text_id");
  (*room)["room_name_app_id"] = Settings::Number("PLATFORM_APP_ID");
  call.Send(ROOMS);
}
OPERATION(Hotel, openRoom3) {
  if (DormRoom(call, ROOM3_ID)) return call.Refuse("ルーム3はすでに増築されています");
  if (!call.Pay(GOLD, OPEN_ROOM3_COST)) return call.Refuse("コインが足りません");
  BuildRoom(call, BareRoom(ROOM3_ID, 3), {});
  SendDorm(call);
}
OPERATION(Hotel, capUpMaxInteriorAmount) {
  const int raises = Dorm(call).Get("interior_cap_up_count").Or(0) + 1;
  if (raises > MAX_INTERIOR_CAP_UP_COUNT) return call.Refuse("解放上限に達しています");
  if (!call.Pay(GEM, CAP_UP_INTERIOR_AMOUNT_PRICE)) return call.Refuse("ジェムが足りません");
  Dorm(call)["interior_cap_up_count"] = raises;
  Dorm(call)["max_interior_amount"] = FIRST_CAP + CAP_STEP * raises;
  call.Send("UserHotel");
}

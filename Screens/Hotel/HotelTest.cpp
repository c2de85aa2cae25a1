// The dorm's rules that need no screen.
#include "Screens/Hotel/Interiors/HotelInteriorHasAmountHolder.h"
#include "Screens/Hotel/Requests/HotelInteriorChangedLogStocker.h"
#include "Screens/Hotel/Rooms/HotelDepthSorter.h"
#include "Screens/Hotel/Rooms/HotelIsometry.h"
#include "Screens/Hotel/Rooms/HotelRoomGridGroup.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"

using namespace Engine;
using Space = HotelLayoutSpace;
using Facing = HotelLayoutDirection;
using Cells = std::vector<HotelGridPosition>;

TEST(Hotel, theSaveListsTheLastPlaceOfWhatIsLeft) {
  HotelInteriorChangedLogStocker log;
  Value::Map post;
  log.AddInteriorLayoutDataToRequestParameter(post);
  EXPECT_TRUE(post.empty());

  const int64_t kept = log.NewLayoutId(), dropped = log.NewLayoutId();
  log.AddPutInterior(kept, 3107, {});
  log.AddPutInterior(812, 3001, {Space::Floor, {4, 2}});
  log.AddPutInterior(kept, 3107, {Space::RightWall, {1, 0}, Facing::Left});
  log.AddPutInterior(790, 3002, {});
  log.AddPutInterior(dropped, 3003, {});
  log.AddDeleteInterior(790);
  log.AddDeleteInterior(dropped);
  log.AddInteriorLayoutDataToRequestParameter(post);
  EXPECT_EQ(Value(post),
            Json::Read(R"({"layout_list": "812,-1", "interior_list": "3001,3107", "space_list": "1,3",
      "x_list": "4,1", "y_list": "2,0", "dir_list": "1,3", "delete_layout_list": "790,-2"})"));
  ASSERT_EQ(log.ReadNewAdditionLogs().size(), 1u);
  EXPECT_EQ(log.ReadNewAdditionLogs()[0].LayoutID, kept);
}

TEST(Hotel, piecesInRoomsAndSkinsAreNotFree) {
  auto& user = UserData::Inst();
  user.USER_HOTEL_INTERIOR = {{.interior_id = 1, .amount = 3}, {.interior_id = 2, .amount = 2}};
  user.USER_HOTEL_ROOM_LAYOUT_LIST = {{.layout_id = 1, .interior_id = 1}, {.layout_id = 2, .interior_id = 1}};
  user.USER_HOTEL_ROOM_LIST = {{.room_id = 1, .floor = 2, .wall = 2}, {.room_id = 2, .floor = 1}};
  HotelInteriorHasAmountHolder free;
  free.RefreshAll();
  EXPECT_EQ(free.AmountOf(1), 0);
  EXPECT_EQ(free.AmountOf(2), 1);  // a room counts once
  free.Use(2);
  EXPECT_EQ(free.AmountOf(2), 0);
  free.Refresh(2, false);
  EXPECT_EQ(free.AmountOf(2), 1);
}

TEST(Hotel, turningSwapsAFootprintOnlyOnTheFloor) {
  const MstHotelInterior sofa{.size_x = 2, .size_y = 1};
  auto cells = [&](Space space, Facing direction) {
    return HotelInteriorLayoutData{space, {3, 1}, direction}.Footprint(sofa);
  };
  EXPECT_EQ(cells(Space::Floor, Facing::Back), (Cells{{3, 1}, {2, 1}}));
  EXPECT_EQ(cells(Space::Floor, Facing::Right), (Cells{{3, 1}, {3, 2}}));
  EXPECT_EQ(cells(Space::LeftWall, Facing::Right), (Cells{{3, 1}, {2, 1}}));
}

TEST(Hotel, everyPointOfARoomBelongsToOneCell) {
  World world;
  std::vector<Ptr<HotelRoomGridGroup>> surfaces;
  for (int variety = 0; variety < 3; ++variety) {
    surfaces.push_back(SceneObject::Create("Grids")->Add<HotelRoomGridGroup>());
    surfaces.back()->Construct(HotelRoomGridVariety(variety), {.size_x = 8, .size_y = 8});
  }
  for (auto& surface : surfaces)
    for (auto& grid : surface->Grids())
      for (auto& other : surfaces)
        EXPECT_EQ(other->GridAt(surface->PointOf(grid.GridPosition)), other == surface ? &grid : nullptr);
  auto& floor = *surfaces[0];
  EXPECT_TRUE(floor.GetGrid({-4, 3}) && !floor.GetGrid({-5, 0}) && !floor.GetGrid({0, 4}));
  EXPECT_EQ(HotelGridPosition::At(HotelIsometry::ToFloor(floor.PointOf({2, -3}))),
            (HotelGridPosition{2, -3}));
}

TEST(Hotel, whoStandsBesideALongBedIsSortedByItsSides) {
  World world;
  auto bed = SceneObject::Create("Bed"), before = SceneObject::Create("Before"),
       behind = SceneObject::Create("Behind");
  HotelDepthSorter sorter;
  // By their middles, both would be on the wrong side.
  sorter.Add({before.get(), {1.5f, 5.5f}, {1.5f, 5.5f}});
  sorter.Add({bed.get(), {0, 0}, {1, 6}});
  sorter.Add({behind.get(), {-.5f, .5f}, {-.5f, .5f}});
  sorter.Sort();
  EXPECT_LT(before->position.z, bed->position.z);
  EXPECT_LT(bed->position.z, behind->position.z);
}

TEST(Hotel, theNewestStoreOutlastsAnOlderOne) {
  auto older = std::make_unique<UserHotelData>();
  {
    UserHotelData newer;
    older.reset();
    ASSERT_EQ(UserHotelData::Find(), &newer);
    newer.SetUserData(APIResult(Json::Read(R"({"CanReceiveVisitGift": 2, "FriendStatus": [
        {"UserStatus": {"user_id": 5000000000}, "CanLike": 1}, {"UserStatus": {"user_id": 7}, "CanLike": 2}]})")));
    EXPECT_TRUE(newer.CanLike(5'000'000'000));
    EXPECT_FALSE(newer.CanLike(7) || newer.CanLike(8) || newer.CanReceiveVisitGift);
  }
  EXPECT_FALSE(UserHotelData::Find());
}

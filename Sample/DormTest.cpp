// The dorm over the real hub and the sample server: editing, the idols' life, and visits.
#include "Engine/Data/Random.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Sample/TestAtHome.h"
#include "Screens/Hotel/EntryPoints/EditRoom/HotelEditState.h"
#include "Screens/Hotel/EntryPoints/HotelInputBlocker.h"
#include "Screens/Hotel/EntryPoints/HotelVisitLauncher.h"
#include "Screens/Hotel/EntryPoints/HotelWorldViewController.h"
#include "Screens/Hotel/Friend/HotelFriendScrollContent.h"
#include "Screens/Hotel/Friend/HotelFriendWindow.h"
#include "Screens/Hotel/Rooms/HotelIsometry.h"
#include "Screens/Hotel/Rooms/HotelRoomController.h"
#include "Screens/Hotel/Rooms/NowHotelRoomHolder.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using Cell = HotelGridPosition;

namespace {
// In the first room, as it comes furnished.
constexpr int BED = 201, SOFA = 203, ARMCHAIR = 204, BLUE_ARMCHAIR = 304, BEAR = 213;
constexpr Cell BEFORE_THE_SOFA{2, 2}, UNDER_THE_BEAR{3, 0}, ON_THE_RUG{1, -4};
constexpr int64_t FRIEND = 1008;

struct Dorm : TestAtHome {
  void SetUp() override {
    ASSERT_NO_FATAL_FAILURE(TestAtHome::SetUp());
    ScreenChanger::Current()->Execute(ScreenName::Hotel);
    ASSERT_TRUE(Wait([&] { return Room() && Room()->RoomObject() && IsAtRest(); }));
  }

  static bool IsAtRest() { return TestAtHome::IsAtRest() && !Common::Inst()->Fade->IsTouchGuardArea(~0u); }
  Ptr<NowHotelRoomHolder> Room() { return world.First<NowHotelRoomHolder>(); }
  Ptr<HotelEditState> Edit() { return world.First<HotelEditState>(); }
  void Press(std::string_view name) {
    ASSERT_TRUE(Wait([&] { return world.Find(name); })) << name;
    if (auto tab = world.Find(name)->Get<Toggle>())
      tab->Set(true);
    else
      world.Find(name)->GetAll<Button>().back()->Press();
    Steps(2);
    ASSERT_TRUE(Wait([&] { return IsAtRest() || Common::Inst()->WindowManager->GetOpenWindowCount(); }));
  }
  void CloseWindows() {
    ASSERT_TRUE(Wait([] { return Common::Inst()->WindowManager->GetOpenWindowCount(); }));
    Steps(90);
    Common::Inst()->WindowManager->CloseAllWindow().Forget();
    Steps(60);
  }

  // ---- the pointer, over a cell of the floor
  void PointAt(Vector2 place, float height = 0) {
    const Vector2 point = HotelIsometry::FromFloor(place);
    const Vector3 seen = world.First<HotelWorldViewController>()->MainCamera()->WorldToViewportPoint(
        Room()->RoomObject()->object()->ToWorld({point.x, point.y + height, 0}));
    Input::Move({seen.x * Interface::WIDTH, seen.y * Interface::HEIGHT});
    Steps(2);
  }
  void Tap(Vector2 place, float height = 0) {
    PointAt(place, height);
    Input::Press(), Steps(2), Input::Release(), Steps(2);
  }
  void Drag(Cell from, Cell to, float height, int framesHeld = 2) {
    PointAt(from.Place(), height);
    Input::Press(), Steps(framesHeld);
    PointAt(to.Place(), height);
    Input::Release(), Steps(2);
  }

  Ptr<HotelInteriorObject> Shown(int interiorId) {
    for (auto& interior : Room()->InteriorObjects())
      if (interior->Master().interior_id == interiorId) return interior;
    return nullptr;
  }
  static std::vector<UserHotelRoomLayout> Stored() {
    auto layouts = UserData::Inst().USER_HOTEL_ROOM_LAYOUT_LIST.All(&UserHotelRoomLayout::room_id, 1);
    return {layouts.begin(), layouts.end()};
  }
  void TakeArmchair(int interiorId = ARMCHAIR) {
    Press("ButtonPalette");
    world.Find("SubCategories")->GetAll<Toggle>()[1]->Set(true);
    Press(Format("Interior{0}", interiorId));
  }
  // So many idols stay, the friend's first; they stand on these cells, ready for anything.
  std::vector<Ptr<HotelUnitSDModel>> Cast(std::vector<Cell> cells) {
    auto idols = Room()->RoomObject()->UnitsParent()->GetAll<HotelUnitSDModel>();
    for (; idols.size() > cells.size(); idols.pop_back()) idols.back()->object()->Destroy();
    for (size_t i = 0; i < idols.size(); ++i) {
      EXPECT_TRUE(Wait([&] { return idols[i]->Stop({}), idols[i]->CanControllBehaviour(); }));
      idols[i]->SetPlace(cells[i].Place());
    }
    for (auto& idol : idols) Room()->RoomController()->LetWander(idol);
    return idols;
  }
};
}  // namespace

TEST_F(Dorm, anInteriorGoesOnlyWhereItFitsAndIsSavedThere) {
  const size_t before = Stored().size();
  Press("ButtonChangeLayout");
  TakeArmchair();
  Tap(ON_THE_RUG.Place());
  Tap(UNDER_THE_BEAR.Place());
  Tap({2, -3});  // a table stands on the rug
  EXPECT_EQ(Shown(ARMCHAIR)->Layout().Position, ON_THE_RUG);
  Press("ButtonFlip");
  Press("ButtonPlace");
  EXPECT_EQ(Edit()->FreeAmounts.AmountOf(ARMCHAIR), 0);

  // Turned, the sofa would stand in the wall. Going back undoes both the way and the turn.
  const auto sofaAt = Shown(SOFA)->Layout();
  Tap(sofaAt.Position.Place(), .4f);
  Press("ButtonFlip");
  EXPECT_EQ(Shown(SOFA)->Layout(), sofaAt);
  Drag(sofaAt.Position, {1, 0}, .4f);
  Press("ButtonFlip");
  EXPECT_EQ(Shown(SOFA)->Footprint(), (std::vector<Cell>{{1, 0}, {1, 1}}));
  Press("ButtonPutBack");
  EXPECT_EQ(Shown(SOFA)->Layout(), sofaAt);

  Tap(UNDER_THE_BEAR.Place(), .4f);
  const int freeBears = Edit()->FreeAmounts.AmountOf(BEAR);
  Press("ButtonRemove");
  EXPECT_EQ(Edit()->FreeAmounts.AmountOf(BEAR), freeBears + 1);
  Press("ButtonConfirmLayout");
  ASSERT_TRUE(Wait([&] { return world.Find("ButtonChangeLayout"); }));
  EXPECT_EQ(Stored().size(), before);
  EXPECT_FALSE(Shown(BEAR));
  EXPECT_GT(Shown(ARMCHAIR)->LayoutId(), 0);
  EXPECT_EQ(Shown(ARMCHAIR)->Layout(),
            (HotelInteriorLayoutData{HotelLayoutSpace::Floor, ON_THE_RUG, HotelLayoutDirection::Right}));
}

TEST_F(Dorm, whatIsPutOnAnotherInteriorLeavesTheRoomAndBackingOutKeepsNothing) {
  const size_t before = Stored().size();
  Press("ButtonChangeLayout");
  TakeArmchair();
  Press("ButtonPlace");
  TakeArmchair(BLUE_ARMCHAIR);
  Press("ButtonPlace");
  CloseWindows();
  EXPECT_EQ(Room()->InteriorObjects().size(), before + 1);
  EXPECT_EQ(Edit()->FreeAmounts.AmountOf(BLUE_ARMCHAIR), 1);
  Press("ButtonCancelLayout");
  EXPECT_EQ(Room()->InteriorObjects().size(), before);
  EXPECT_FALSE(Room()->RoomController()->Units().empty());
}

TEST_F(Dorm, aSavedRoomBringsItsSkinsBackButNoneThatAnotherRoomWears) {
  constexpr int FLOOR = 431, WALL = 432, BACKGROUND = 433;
  Press("ButtonChangeLayout");
  const int ownFloor = Edit()->RoomInfo.Floor.value();
  Edit()->RoomInfo.Floor.Set(FLOOR);
  Edit()->RoomInfo.Wall.Set(WALL);
  Edit()->RoomInfo.Background.Set(BACKGROUND);
  Tap(UNDER_THE_BEAR.Place(), .4f), Press("ButtonRemove");
  Press("ButtonMySet"), Press("ButtonSave");
  CloseWindows();
  Press("ButtonCancelLayout"), Press("ButtonChangeLayout");

  auto loaded = [&] {
    Press("ButtonMySet"), Press("ButtonLoad");
    CloseWindows();
    auto& room = Edit()->RoomInfo;
    return std::array{room.Floor.value(), room.Wall.value(), room.Background.value()};
  };
  EXPECT_EQ(loaded(), (std::array{FLOOR, WALL, BACKGROUND}));
  UserData::Inst().USER_HOTEL_ROOM_LIST.Find(2)->floor = FLOOR;
  EXPECT_EQ(loaded(), (std::array{ownFloor, WALL, BACKGROUND}));
  Press("ButtonPalette"), Press("Category5"), Press("ShapeM");
  EXPECT_FALSE(Shown(BEAR));  // another shape doesn't bring back what the saved room replaced
}

TEST_F(Dorm, aSmallerRoomIsSavedAsItIsShownEvenAfterADroppedSave) {
  const size_t before = Stored().size();
  auto chooseShape = [&](const char* shape) { Press("Category5"), Press(shape), Press("Category1"); };
  Press("ButtonChangeLayout"), Press("ButtonPalette");
  chooseShape("ShapeM");
  Press("ButtonConfirmLayout");
  ASSERT_EQ(Room()->Room()->shape_id, 2);
  ASSERT_EQ(Room()->InteriorObjects().size(), before);

  Press("ButtonChangeLayout");
  TakeArmchair();
  Press("ButtonPlace"), Press("ButtonPalette");
  chooseShape("ShapeS");
  EXPECT_TRUE(Room()->InteriorObjects().empty());
  Edit()->RoomInfo.SetShape(9);  // which the server refuses
  Press("ButtonConfirmLayout"), Press("_buttonClose");
  Steps(60);
  Press("ButtonPalette");
  chooseShape("ShapeM");
  EXPECT_EQ(Room()->InteriorObjects().size(), before + 1);

  chooseShape("ShapeS");
  Press("ButtonConfirmLayout");
  EXPECT_EQ(Room()->Room()->shape_id, 1);
  EXPECT_TRUE(Stored().empty());
}

TEST_F(Dorm, idolsKeepToFreeCellsAndNobodyStandsStillForGood) {
  auto controller = Room()->RoomController();
  std::map<int, std::set<std::pair<int, int>>> seenOn;
  for (int i = 0; i < 3000; ++i, world.Step(.1f))
    for (auto& idol : controller->Units()) {
      const Cell cell = idol->GetCurrentLocalPos();
      ASSERT_TRUE(controller->CanStandOn(cell));
      if (i > 1000) seenOn[idol->UnitId()].insert({cell.x, cell.y});
    }
  ASSERT_EQ(seenOn.size(), 5u);
  for (auto& [unitId, cells] : seenOn) EXPECT_GT(cells.size(), 1u) << unitId;

  EXPECT_EQ(controller->ChooseDestination({0, 0}, {1, 0}), (Cell{1, 0}));     // of two cells, the nearer
  EXPECT_EQ(controller->ChooseDestination({-1, 0}, {-1, 0}), (Cell{-3, 0}));  // and here the farther
  EXPECT_EQ(controller->ChooseDestination(ON_THE_RUG, {-1, 0}), (Cell{0, -4}));
  EXPECT_EQ(controller->ChooseDestination({2, 0}, {1, 0}), (Cell{2, 0}));
}

// Some sooner than others, also where their last way leads into furniture.
TEST_F(Dorm, twoOnOneCellPartByChance) {
  constexpr int PAIRS = 10;
  constexpr Cell BESIDE_THE_BEAR{2, 0};
  std::vector<float> times;
  while (times.size() < PAIRS) {
    auto idols = Cast({BESIDE_THE_BEAR, BESIDE_THE_BEAR});
    for (auto& idol : idols) idol->SetDirectionAndFlipIfNeed(UNDER_THE_BEAR.Place());
    float& time = times.emplace_back();
    for (; idols[0]->GetCurrentLocalPos() == idols[1]->GetCurrentLocalPos(); time += .1f) {
      ASSERT_LT(time, 600);
      world.Step(.1f);
    }
  }
  EXPECT_LT(std::ranges::count_if(times, [](float time) { return time < 7; }), PAIRS / 2);
}

TEST_F(Dorm, anIdolAnswersATapAsSoonAsHerFurnitureIsFree) {
  auto idol = Cast({BEFORE_THE_SOFA})[0];
  ASSERT_TRUE(Wait([&] { return !idol->CanPlayFansaMotion(); }));
  ASSERT_TRUE(Wait([&] { return idol->CanPlayFansaMotion(); }, 90));
  EXPECT_FALSE(idol->CanControllBehaviour());  // the next interior does not get her before she has walked
  EXPECT_TRUE(Wait([&] { return idol->CanControllBehaviour(); }));
}

TEST_F(Dorm, twoWhoMeetTalkOnceAndPosingFreesIdolAndInterior) {
  auto idols = Cast({{0, 0}, {1, 1}});
  auto controller = Room()->RoomController();
  idols[0]->SetDirectionAndFlipIfNeed({0, 9});
  idols[1]->SetDirectionAndFlipIfNeed({1, -9});
  Steps(15);
  EXPECT_FALSE(idols[0]->CanPlayFansaMotion() || idols[1]->CanPlayFansaMotion());
  controller->StopAllUnitsDoPose();
  Steps(15);
  EXPECT_TRUE(idols[0]->CanControllBehaviour() && idols[1]->CanControllBehaviour());

  // One sofa, two places before it.
  idols[0]->SetPlace(BEFORE_THE_SOFA.Place());
  Steps(15);
  idols[1]->SetPlace((BEFORE_THE_SOFA + Cell{-1, 0}).Place());
  Steps(15);
  EXPECT_FALSE(idols[0]->CanPlayFansaMotion());
  EXPECT_TRUE(idols[1]->CanPlayFansaMotion());
  controller->PlayAllUnitsDoPose();
  controller->StopAllUnitsDoPose();
  Steps(15);
  EXPECT_TRUE(idols[0]->CanPlayFansaMotion());
  EXPECT_FALSE(idols[1]->CanPlayFansaMotion());
}

TEST_F(Dorm, aVisitorIsCarriedAndGivesHerGiftOnce) {
  constexpr int HELD = 40;
  auto coins = [] {
    return UserItemManager::GetAmount(AppConstData::Item::ItemId::INTERIOR_GACHA_COIN, true);
  };
  auto visitor = Cast({{0, 0}})[0];
  Drag({0, 0}, UNDER_THE_BEAR, 1, HELD);
  EXPECT_EQ(visitor->GetCurrentLocalPos(), Cell{});
  Drag({0, 0}, ON_THE_RUG + Cell{0, -1}, 1, HELD);  // beyond the floor's edge
  EXPECT_EQ(visitor->GetCurrentLocalPos(), ON_THE_RUG);

  const int64_t before = coins();
  ASSERT_TRUE(visitor->CanReceiveGift());
  Tap(visitor->Place(), 1);
  CloseWindows();
  EXPECT_GT(coins(), before);
  EXPECT_FALSE(visitor->CanReceiveGift() || UserHotelData::Inst()->CanReceiveVisitGift);
  EXPECT_TRUE(Wait([&] { return visitor->CanControllBehaviour(); }));
}

TEST_F(Dorm, theListOfFriendsIsAtItsTopAfterALike) {
  ShowWindow<HotelFriendWindow>(Action<>());
  ASSERT_TRUE(Wait([&] { return world.First<HotelFriendScrollContent>(); }));
  auto list = world.Find("Dorms")->Get<ScrollView>();
  list->Get<Element>()->Fill(0, 600);  // room for one of its rows
  Steps(2);
  list->SetVerticalNormalizedPosition(0);
  ASSERT_LT(list->verticalNormalizedPosition(), .5f);
  for (auto& like : list->object()->GetAll<Button>())
    if (like->object()->name == "ButtonLike" && like->interactable) {
      like->Press();
      break;
    }
  EXPECT_TRUE(Wait([&] { return list->verticalNormalizedPosition() == 1; }, 5));
}

TEST_F(Dorm, theOwnRoomsComeBackAfterAVisitHoweverItEnds) {
  auto firstRoom = [] { return UserData::Inst().USER_HOTEL_ROOM_LIST.Find(1)->unit_ids; };
  const std::string own = firstRoom();
  auto visit = [&] {
    HotelVisitLauncher::Inst()->OpenAsync(FRIEND).Forget();
    ASSERT_TRUE(Wait([&] { return world.Find("ButtonLike") && IsAtRest(); }));
    EXPECT_NE(firstRoom(), own);
    EXPECT_EQ(Room()->RoomController()->Units().size(), 5u);  // though the player owns not all of them
  };
  visit();
  EXPECT_FALSE(world.Find("ButtonChangeLayout"));
  const int likes = UserHotelData::Inst()->CurrentHotel.like_count;
  Press("ButtonLike");
  CloseWindows(), CloseWindows();
  EXPECT_EQ(UserHotelData::Inst()->CurrentHotel.like_count, likes + 1);
  EXPECT_FALSE(world.Find("ButtonLike")->Get<Button>()->interactable);
  Press("ButtonBack");
  ASSERT_TRUE(Wait([&] { return world.Find("ButtonChangeLayout"); }));
  EXPECT_TRUE(Shown(BED));

  visit();
  ScreenChanger::Current()->Execute(ScreenName::Home, {}, LoadSceneMode::Single);
  ASSERT_TRUE(Wait([&] { return !UserHotelData::Find(); }));
  EXPECT_EQ(firstRoom(), own);
}

#include "Engine/Ui/Interface.h"
#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/Utils/MultiTouchController.h"
#include "Libraries/Orrel/Utils/SecretNumber.h"
#include "Scripts/Utils/GridPlane.h"
#include "Scripts/Utils/IntervalEvent.h"
#include "Scripts/Utils/LerpRoutine.h"
#include "Scripts/Utils/ObjectPool.h"
#include "Scripts/Utils/ScrollRectExtensions.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;

namespace {
struct Helpers : testing::Test {
  World world;
  std::string events;
  Helpers() { Input::Reset(); }
  ~Helpers() { Input::Reset(); }
  void Frames(int n) {
    while (n--) world.Step(0.1f);
  }
};
}  // namespace

TEST_F(Helpers, scrollsItemsIntoPlace) {
  auto root = SceneObject::Create("Canvas");
  root->Add<Canvas>();
  auto view = Make::Scroll("List", root, Direction::COLUMN, 0);
  view->Get<Element>()->size = {400, 300};
  std::vector<Ptr<Element>> rows;
  for (int i = 0; i < 10; ++i) rows.push_back(Make::Node("Row", view->content->object(), {400, 100}));
  Frames(2);
  auto top = [](Ptr<Element> e) { return e->WorldCorners()[1].y; };
  for (float offset : {0.f, 50.f}) {
    ScrollRectExtensions::ScrollItemToTop(view, rows[3], offset);
    EXPECT_NEAR(top(view->viewport) - top(rows[3]), offset, 0.1f);
  }
  ScrollRectExtensions::ScrollItemToCenterY(view, rows[4]);
  EXPECT_NEAR(top(view->viewport) - view->viewport->height() / 2, top(rows[4]) - 50, 0.1f);
  ScrollRectExtensions::ScrollItemToTop(view, rows[9]);  // no farther than the end
  EXPECT_EQ(view->verticalNormalizedPosition(), 0);
}

TEST_F(Helpers, touchesBecomeGestures) {
  auto controller = SceneObject::Create("Touch")->Add<MultiTouchController>();
  std::string used;
  controller->OnTouchBegan = [&](auto& info, auto&) {
    auto note = [&](std::string name) {
      return [this, &used, name](MultiTouchController::TouchInfo&, const TouchPoint&) {
        return events += name + " ", used == name;
      };
    };
    info.OnTap = note("tap");
    info.OnLongTap = note("long");
    info.OnSwipe = note("swipe");
    info.OnSwipeLeft = note("left");
    info.OnSwipeUp = note("up");
    info.OnFlickUp = note("flick");
  };
  controller->OnTouchFinaly = [&](auto&, auto&) { events += "end "; };
  auto gesture = [&](std::vector<Vector2> path, int hold, std::string by = "") {
    events = "";
    used = by;
    Input::Touch(1, TouchPhase::BEGAN, path[0]);
    Frames(1);
    for (auto p : path) {
      Input::Touch(1, TouchPhase::MOVED, p);
      Frames(1);
    }
    Frames(hold);
    Input::Touch(1, TouchPhase::ENDED, path.back());
    Frames(1);
    return events;
  };
  EXPECT_EQ(gesture({{500, 500}, {570, 500}}, 0), "tap end ");             // 75 is the threshold
  EXPECT_EQ(gesture({{500, 500}, {420, 520}}, 0), "swipe left tap end ");  // nobody takes the flick
  EXPECT_EQ(gesture({{500, 500}, {500, 600}}, 0), "swipe up flick tap end ");
  EXPECT_EQ(gesture({{500, 500}, {500, 600}}, 0, "flick"), "swipe up flick end ");
  EXPECT_EQ(gesture({{500, 500}, {500, 600}}, 0, "swipe"), "swipe end ");
  EXPECT_EQ(gesture({{500, 500}}, 8), "long tap end ");
  EXPECT_FALSE(controller->IsTouchSimulation);
}

TEST_F(Helpers, grid) {
  auto grid = SceneObject::Create("Grid")->Add<GridPlane>();
  EXPECT_EQ(grid->Lines().size(), 22u);
  grid->GridSpan = 6;
  grid->GenerateMesh();
  EXPECT_EQ(grid->Lines().size(), 2u);
  grid->GridSpan = 0;  // no endless grid
  grid->GenerateMesh();
}

TEST(Pools, keepOneCopyOfWhatComesBack) {
  int released = 0;
  ObjectPool<int> pool({}, [&](int&) { ++released; });
  auto a = pool.Get(), b = pool.Get();
  pool.Release(a);
  pool.Release(a);
  EXPECT_EQ(released, 1);
  EXPECT_EQ(pool.CountActive(), 1);
  EXPECT_EQ(pool.Get(), a);
  auto list = ListPool<int>::Get({1, 2});
  ListPool<int>::Release(list);
  EXPECT_TRUE(ListPool<int>::Get()->empty());
}

TEST(SecretNumber, readsBackEveryBit) {
  SecretLong number = -5;
  EXPECT_EQ(++number + 0, -4);
  EXPECT_EQ(number.ToString(), "-4");
  uint64_t bits;
  std::memcpy(&bits, &number, sizeof bits);
  EXPECT_NE(bits, uint64_t(-4));
  EXPECT_TRUE(std::isnan(SecretDouble(NAN).Value()));
  EXPECT_TRUE(std::signbit(SecretDouble(-0.0).Value()));
}

TEST(TimeSpanExtensions, partsOfASpan) {
  auto t = TimeSpan::FromSeconds(93909);
  EXPECT_EQ(TimeSpanExtensions::ToDaysHoursMinutesString(t), "1日2時間5分");
  EXPECT_EQ(TimeSpanExtensions::ToHoursMinutesString(t), "2時間5分");
  EXPECT_EQ(TimeSpanExtensions::ToMinutesSecondsString(t), "5分9秒");
  EXPECT_EQ(TimeSpanExtensions::ToClockString(t), "26:05:09");
  EXPECT_EQ(TimeSpanExtensions::ToClockString(TimeSpan::FromSeconds(-3)), "00:00:00");
  EXPECT_EQ(TimeSpanExtensions::ToDaysAndClock(t), "1日 02:05:09");
  EXPECT_EQ(TimeSpanExtensions::ToDaysAndClock(TimeSpan::FromSeconds(86399)), "23:59:59");
}

TEST_F(Helpers, intervalsTickOnTheFixedClock) {
  auto screen = SceneObject::Create("screen");
  int ticks = 0;
  auto steps = [&](int n) {
    while (n--) world.Step(0.02f);
    return ticks;
  };
  IntervalEvent timer(0.5f, screen, true), later(0.5f, screen, false);
  timer.OnIntervalAction = [&] { ++ticks; };
  later.OnIntervalAction = [&] { ticks += 100; };
  for (auto* t : {&timer, &later}) {
    t->StartSubscribe();
    t->StartSubscribe();
    t->StartInterval();
  }
  EXPECT_EQ(steps(1), 1);
  EXPECT_EQ(steps(23), 1);
  EXPECT_EQ(steps(2), 102);
  timer.DisposeSubscribe();
  EXPECT_EQ(steps(25), 202);
  screen->Destroy();
  EXPECT_EQ(steps(50), 202);
}

TEST_F(Helpers, lerpReportsEveryFrame) {
  struct Host : Component {};
  auto host = SceneObject::Create("host")->Add<Host>();
  std::vector<float> seen;
  world.Step(0.25f);
  host->Run(LerpRoutine(0, 10, 1, [&](float v) { seen.push_back(v); }));
  for (int i = 0; i < 5; ++i) world.Step(0.25f);
  EXPECT_EQ(seen, (std::vector{2.5f, 5.f, 7.5f, 10.f}));
}

#include <thread>

#include "Engine/Draw/Picture.h"

using namespace Engine;

// Pictures that are painted in the background have boxes, too, while the frame draws its own.
TEST(Painter, DrawsBoxesOnSeveralThreadsAtOnce) {
  constexpr int BOXES = 3000, SIDE = 40;
  std::atomic<int> missing = 0;
  auto drawAll = [&missing] {
    Picture target(SIDE, SIDE);
    for (int i = 0; i < BOXES; ++i) {
      Painter painter;
      painter.Box({0, 0, SIDE, SIDE}, {.top = {uint8_t(i), uint8_t(i >> 8), 0}, .bottom = {0, 0, 255}});
      target.Clear();
      painter.PaintOn(target, {0, 0, SIDE, SIDE});
      missing += target.At(SIDE / 2, SIDE / 2) >> 24 != 255;
    }
  };
  {
    std::vector<std::jthread> others;
    for (int i = 0; i < 3; ++i) others.emplace_back(drawAll);
    drawAll();
  }
  EXPECT_EQ(missing, 0);
}

#include <random>

#include "Engine/Draw/Vertex.h"

using namespace Engine;

TEST(Triangles, areTheSameOnEveryProcessor) {
  std::mt19937 dice(7);
  auto real = [&](float most) { return float(dice() % 10000) / 10000 * most * 1.2f - most * .1f; };
  auto noise = [&](int side) {
    Picture picture(side, side);
    for (int y = 0; y < side; ++y)
      for (int x = 0; x < side; ++x) picture.Row(y)[x] = x < side / 4 ? 0 : uint32_t(dice());
    return picture;
  };
  const Picture texture = noise(40), ground = noise(100);
  std::vector<Vertex> corners;
  for (int i = 0; i < 90; ++i)
    corners.push_back(
        {{real(100), real(100)}, i % 2 ? Color{} : Color{200, 90, 255, 170}, {real(40), real(40)}});
  auto paint = [&](bool isWide) {
    Picture target = ground.Copy();
    mayFillWide = isWide;
    FillTriangles(target, texture, corners);
    std::vector<uint32_t> pixels;
    for (int y = 0; y < target.height(); ++y)
      pixels.insert(pixels.end(), target.Row(y), target.Row(y) + target.width());
    return pixels;
  };
  const auto narrow = paint(false);
  EXPECT_TRUE(paint(true) == narrow);
}

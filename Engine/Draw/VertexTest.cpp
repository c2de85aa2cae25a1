/*
 * Paints random pictures and compares pixels. The fixture runs the same painting with and without
 * wide registers and expects equal results, for triangles and for Finish. Other tests check that
 * nearly flat triangles stay between their corners and that Smaller gives rounded means. The dice
 * start from a fixed seed, so a failure can be repeated.
 */
#include <random>

#include "Engine/Draw/Space.h"

using namespace Engine;

namespace {
struct Pixels : testing::Test {
  std::mt19937 dice{7};
  // Reaches a tenth beyond both ends, for 100 from -10 to just under 110, so that corners also
  // fall outside the picture.
  float Real(float most) { return float(dice() % 10000) / 10000 * most * 1.2f - most * .1f; }
  Picture Noise(int width, int height) {  // clear on the left
    Picture picture(width, height);
    for (int y = 0; y < height; ++y)
      for (int x = width / 4; x < width; ++x) picture.Row(y)[x] = uint32_t(dice());
    return picture;
  }
  // Processors with wide registers paint the same to the bit.
  static void ExpectSameOnEveryProcessor(const Picture& ground, const std::function<void(Picture&)>& paint) {
    auto painted = [&](bool isWide) {
      Picture target = ground.Copy();
      mayFillWide = isWide;
      paint(target);
      std::vector<uint32_t> pixels;
      for (int y = 0; y < target.height(); ++y)
        pixels.insert(pixels.end(), target.Row(y), target.Row(y) + target.width());
      return pixels;
    };
    // The narrow way goes first, so mayFillWide is left on for the tests that follow.
    const auto narrow = painted(false);
    EXPECT_TRUE(painted(true) == narrow);
  }
};
}  // namespace

TEST_F(Pixels, OfTriangles) {
  const Picture texture = Noise(40, 40);
  std::vector<Vertex> corners;
  // 30 triangles; the first corner sets the tint, and i = 0, 3, 6 and so on alternates between
  // tinted and plain.
  for (int i = 0; i < 90; ++i)
    corners.push_back(
        {{Real(100), Real(100)}, i % 2 ? Color{} : Color{200, 90, 255, 170}, {Real(40), Real(40)}});
  ExpectSameOnEveryProcessor(Noise(100, 100),
                             [&](Picture& target) { FillTriangles(target, texture, corners); });
}
TEST_F(Pixels, OfNearlyFlatTrianglesStayBetweenTheirCorners) {
  Picture texture(8, 8);
  texture.Clear(~0u);
  for (int i = 0; i < 12; ++i) {
    Picture target(100, 100);
    // Moves the top edge in tiny steps around 50.5, the middle of row 50, where rounding decides
    // whether the row is hit.
    const float top = 50.5f + float(i) * 1e-4f;
    const Vertex corners[] = {
        {{40, top}, {}, {1, 1}}, {{60, top + 2e-4f}, {}, {6, 1}}, {{50, 80}, {}, {3, 6}}};
    FillTriangles(target, texture, corners);
    for (int y = 0; y < 100; ++y)
      for (int x = 0; x < 100; ++x)
        if (x < 40 || x >= 60) ASSERT_EQ(target.At(x, y), 0u) << x << " " << y << " at " << top;
  }
}
TEST_F(Pixels, OfTheLastPass) {
  const Picture light = Noise(24, 10);
  ExpectSameOnEveryProcessor(Noise(96, 40),
                             [&](Picture& target) { Finish(target, light, Finishing(), target.width()); });
}
TEST_F(Pixels, OfSmallerCopiesAreMeansAndFollowTheLargeOnes) {
  Picture large = Noise(37, 21);
  for (int round = 0; round < 2; ++round) {
    const Picture half = large.Smaller(1);
    ASSERT_EQ(half.width(), 18);
    for (int y = 0; y < half.height(); ++y)
      for (int x = 0; x < half.width(); ++x)
        for (int shift : {0, 8, 16, 24}) {
          // Starting at 2 makes the division by 4 round to the nearest.
          uint32_t sum = 2;
          for (int i = 0; i < 4; ++i) sum += large.At(2 * x + i % 2, 2 * y + i / 2) >> shift & 255;
          ASSERT_EQ(half.At(x, y) >> shift & 255, sum / 4) << x << " " << y;
        }
    // The second round must see this row in the half-size copy, so Touch has to tell the picture
    // that its pixels changed.
    for (int x = 0; x < large.width(); ++x) large.Row(3)[x] = uint32_t(dice());
    large.Touch();
  }
}

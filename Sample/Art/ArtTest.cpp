#include <thread>

#include "Engine/Draw/Art.h"

using namespace Engine;

// The background paints several pictures at once: `PRESET=threads` tells when painters share anything.
TEST(Art, IsPaintedOnSeveralThreadsAtOnce) {
  auto paintAll = [] {
    for (auto& words : ArtPainter::All()) try {
        EXPECT_TRUE(PaintArt(words, {40, 40})) << words;
      } catch (const std::out_of_range&) {  // it needs a whole address
      }
  };
  const std::jthread other(paintAll), third(paintAll);
  paintAll();
}

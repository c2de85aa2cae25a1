#include "Engine/Draw/Filters.h"

#include <array>

#include "Engine/Draw/Threads.h"

namespace Engine::Filters {
namespace {
using Channels = std::array<int, 4>;  // blue, green, red, alpha
Channels Unpack(uint32_t pixel) {
  return {int(pixel & 255), int(pixel >> 8 & 255), int(pixel >> 16 & 255), int(pixel >> 24)};
}
uint32_t Pack(const Channels& channels) {
  uint32_t pixel = 0;
  for (int i = 0; i < 4; ++i) pixel |= uint32_t(std::clamp(channels[i], 0, 255)) << 8 * i;
  return pixel;
}
int Brightness(const Channels& c) { return (c[0] * 29 + c[1] * 150 + c[2] * 77) >> 8; }

template <class F>
void EachPixel(Picture& picture, F change) {
  Parallel(picture.height(), [&](int y) {
    uint32_t* row = picture.Row(y);
    for (int x = 0; x < picture.width(); ++x) row[x] = change(row[x], x, y);
  });
  picture.Touch();
}

// Averages along the rows and writes them as columns: twice blurs both ways.
Picture BlurAndTurn(const Picture& from, int radius) {
  constexpr int ROWS = 16;  // with fewer, threads would write into the same lines of memory
  Picture turned(from.height(), from.width());
  auto blur = [&](int y) {
    Channels sum{};
    auto add = [&](int x, int sign) {
      const Channels c = Unpack(from.At(std::clamp(x, 0, from.width() - 1), y));
      for (int i = 0; i < 4; ++i) sum[i] += sign * c[i];
    };
    const int count = 2 * radius + 1;
    for (int x = -radius; x <= radius; ++x) add(x, 1);
    for (int x = 0; x < from.width(); ++x) {
      turned.Row(x)[y] = Pack({sum[0] / count, sum[1] / count, sum[2] / count, sum[3] / count});
      add(x + radius + 1, 1);
      add(x - radius, -1);
    }
  };
  Parallel((from.height() + ROWS - 1) / ROWS, [&](int job) {
    for (int y = job * ROWS; y < std::min(from.height(), (job + 1) * ROWS); ++y) blur(y);
  });
  return turned;
}
Picture Soften(Picture picture, float radius) {
  constexpr int ROUNDS = 2;
  const int reach = std::max(1, int(radius / ROUNDS + .5f));
  for (int pass = 0; pass < 2 * ROUNDS; ++pass) picture = BlurAndTurn(picture, reach);
  return picture;
}
Picture Shrunk(const Picture& picture, int times) {
  Picture small(std::max(1, picture.width() / times), std::max(1, picture.height() / times));
  Lay(small, picture, {0, 0, float(small.width()), float(small.height())});
  return small;
}
void LayOver(Picture& picture, const Picture& small) {
  Lay(picture, small, {0, 0, float(picture.width()), float(picture.height())});
}
}  // namespace

void Blur(Picture& picture, float radius) {
  if (radius < 1) return;
  const int times = radius < 8 ? 2 : 4;
  const Picture soft = Soften(Shrunk(picture, times), radius / float(times));
  picture.Clear();
  LayOver(picture, soft);
}

void Bloom(Picture& picture, float threshold, float radius, Tint strength) {
  constexpr int TIMES = 8;
  Picture light = Shrunk(picture, TIMES);
  EachPixel(light, [&](uint32_t pixel, int, int) {
    const Channels c = Unpack(pixel);
    const float peak = float(std::max({c[0], c[1], c[2], 1})) / 255;
    const float part = std::max(0.f, peak - threshold) / peak;
    auto shine = [part](int channel, float tint) { return int(float(channel) * part * tint); };
    return Pack({shine(c[0], strength.b), shine(c[1], strength.g), shine(c[2], strength.r), 255});
  });
  Picture glow(picture.width(), picture.height());
  LayOver(glow, Soften(light, radius / TIMES));
  EachPixel(picture, [&](uint32_t pixel, int x, int y) {
    Channels c = Unpack(pixel);
    const Channels more = Unpack(glow.At(x, y));
    for (int i = 0; i < 3; ++i) c[i] = std::min(c[i] + more[i], c[3]);
    return Pack(c);
  });
}

void ShrinkPart(const Picture& picture, const Rect& part, Picture& copy) {
  const int left = int(std::ceil(part.x / SHRINK)), right = int((part.x + part.w) / SHRINK),
            top = int(std::ceil(part.y / SHRINK)), bottom = int((part.y + part.h) / SHRINK);
  Parallel(std::max(0, bottom - top), [&](int job) {
    for (int x = left; x < right; ++x) {
      uint32_t even = 0, odd = 0;  // two channels side by side
      for (int i = 0; i < SHRINK; ++i) {
        const uint32_t* row = picture.Row((top + job) * SHRINK + i) + x * SHRINK;
        for (int j = 0; j < SHRINK; ++j) even += row[j] & 0xff00ff, odd += row[j] >> 8 & 0xff00ff;
      }
      constexpr uint32_t COUNT = SHRINK * SHRINK;
      copy.Row(top + job)[x] = (even / COUNT & 0xff00ff) | (odd / COUNT & 0xff00ff) << 8;
    }
  });
  copy.Touch();
}
void KeepBright(Picture& picture, float threshold, float strength) {
  EachPixel(picture, [&](uint32_t pixel, int, int) {
    const Channels c = Unpack(pixel);
    const float part = std::max(0.f, float(Brightness(c)) / 255 - threshold) * strength;
    auto shine = [part](int channel) { return int(float(channel) * part); };
    return Pack({shine(c[0]), shine(c[1]), shine(c[2]), 0});
  });
}
Picture Spread(const Picture& light) { return BlurAndTurn(BlurAndTurn(light, 1), 1); }
Picture SpreadCrosswise(const Picture& light) {
  Picture cross = BlurAndTurn(BlurAndTurn(light, 1), 0);
  const Picture upright = BlurAndTurn(BlurAndTurn(light, 0), 1);
  EachPixel(cross, [&](uint32_t pixel, int x, int y) {
    return (pixel >> 1 & 0x7f7f7f) + (upright.At(x, y) >> 1 & 0x7f7f7f);
  });
  return cross;
}

void SplitColours(Picture& picture, float spread) {
  const Picture whole = picture.Copy();
  const int middleX = whole.width() / 2, middleY = whole.height() / 2;
  auto inward = [&](int x, int y, float part) {
    return whole.At(x - int(float(x - middleX) * part), y - int(float(y - middleY) * part));
  };
  spread = std::clamp(spread, 0.f, .5f);
  EachPixel(picture, [&](uint32_t pixel, int x, int y) {
    return (pixel & 0xffff0000) | (inward(x, y, spread) & 0xff00) | (inward(x, y, 2 * spread) & 0xff);
  });
}

void SplitTone(Picture& picture, Tint shadows, Tint highlights, float balance) {
  std::array<Channels, 256> pushes;  // by brightness, in 256ths
  for (int level = 0; level < 256; ++level) {
    const Tint tone = Mix(shadows, highlights, std::clamp(float(level) / 255 + balance, 0.f, 1.f));
    pushes[level] = {int(tone.b * 512) - 256, int(tone.g * 512) - 256, int(tone.r * 512) - 256, 0};
  }
  EachPixel(picture, [&](uint32_t pixel, int, int) {
    Channels c = Unpack(pixel);
    const Channels& push = pushes[Brightness(c)];
    for (int i = 0; i < 3; ++i) c[i] += push[i] * c[i] * (c[3] - c[i]) >> 16;  // soft light
    return Pack(c);
  });
}
}  // namespace Engine::Filters

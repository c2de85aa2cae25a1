#include "Engine/Figure/FigurePainter.h"

#include "Engine/Draw/Threads.h"

namespace Engine {
static void Recolor(Picture& p, const FigureLook& look, int fadeFrom) {
  const int s = int(look.saturation * 256), b = int(look.brightness * 256), f = look.fill.a;
  for (int y = 0; y < p.height(); ++y) {
    uint32_t* row = p.Row(y);
    int keep = look.fades && y > fadeFrom
                   ? std::max(0, 255 - (y - fadeFrom) * 255 / std::max(1, p.height() - fadeFrom))
                   : 255;
    for (int x = 0; x < p.width(); ++x) {
      uint32_t c = row[x];
      const int a = int(c >> 24);
      if (!a) continue;
      int v[3] = {int(c >> 16 & 255), int(c >> 8 & 255), int(c & 255)};
      const int grey = (v[0] * 77 + v[1] * 150 + v[2] * 29) >> 8;
      const int fill[3] = {look.fill.r, look.fill.g, look.fill.b},
                glow[3] = {look.glow.r, look.glow.g, look.glow.b};
      uint32_t out = uint32_t(a * keep / 255) << 24;
      for (int k = 0; k < 3; ++k) {
        int q = ((grey + (((v[k] - grey) * s) >> 8)) * b) >> 8;
        q += (fill[k] * a / 255 - q) * f / 255 + glow[k] * look.glow.a / 255 * a / 255;
        out |= uint32_t(std::clamp(q, 0, a) * keep / 255) << (16 - 8 * k);
      }
      row[x] = out;
    }
  }
}
// Light from above and the sides falls on the edge of the shape.
static void Light(Picture& p, Color rim, int wide) {
  for (int y = 0; y < p.height(); ++y) {
    uint32_t* row = p.Row(y);
    const uint32_t* above = p.Row(std::max(0, y - wide));
    for (int x = 0; x < p.width(); ++x) {
      const int a = int(row[x] >> 24);
      if (a < 40) continue;
      int open = 255 - std::min({int(above[x] >> 24), int(row[std::max(0, x - wide)] >> 24),
                                 int(row[std::min(p.width() - 1, x + wide)] >> 24)});
      if (open < 16) continue;
      const int k = open * rim.a / 255 * a / 255;
      uint32_t c = row[x], out = c & 0xff000000;
      for (auto [by, v] : {std::pair{16, int(rim.r)}, {8, int(rim.g)}, {0, int(rim.b)}})
        out |= uint32_t(std::min(a, int(c >> by & 255) + v * k / 320)) << by;
      row[x] = out;
    }
  }
}

// Clears `target` and paints on it, in bands side by side.
static void FillInBands(Picture target, const Picture& from, std::span<const Vertex> corners) {
  constexpr int ROWS = 128;
  Parallel((target.height() + ROWS - 1) / ROWS, [&](int job) {
    const float top = float(job * ROWS);
    thread_local std::vector<Vertex> inBand;
    inBand.clear();
    for (size_t i = 0; i + 2 < corners.size(); i += 3) {
      auto [highest, lowest] = std::minmax({corners[i].at.y, corners[i + 1].at.y, corners[i + 2].at.y});
      if (lowest < top || highest > top + ROWS) continue;
      for (auto& corner : corners.subspan(i, 3)) inBand.emplace_back(corner).at.y -= top;
    }
    Picture band = target.Part(0, job * ROWS, target.width(), std::min(ROWS, target.height() - job * ROWS));
    for (int y = 0; y < band.height(); ++y) std::fill_n(band.Row(y), band.width(), 0u);
    FillTriangles(band, from, inBand);
  });
}

void FigurePainter::Paint(const Figure& figure, float zoom, float across, const FigureLook& look,
                          float seen) {
  picture = {};
  _corners.clear();
  figure.Triangles(_corners, {zoom * across, 0, 0, zoom, {0, 0}});
  if (_corners.empty()) return;
  Vector2 a{1e9f, 1e9f}, b{-1e9f, -1e9f};
  for (auto& c : _corners) {
    a = {std::min(a.x, c.at.x), std::min(a.y, c.at.y)};
    b = {std::max(b.x, c.at.x), std::max(b.y, c.at.y)};
  }
  a = {std::floor(a.x) - 1, std::floor(a.y) - 1};
  if (a.x > seen) return;
  const int w = std::clamp(int(b.x - a.x) + 3, 1, 4096), h = std::clamp(int(b.y - a.y) + 3, 1, 4096);
  if (!_texture || _texture.width() < w || _texture.height() < h)
    _texture = Picture(std::max(w, _texture ? _texture.width() : 0) + 16,
                       std::max(h, _texture ? _texture.height() : 0) + 16);
  picture = _texture.Part(0, 0, w, h);
  for (auto& c : _corners) c.at = c.at - a;
  // Smooth reading touches one more than is shown.
  FillInBands(_texture.Part(0, 0, w + 2, h + 2), figure.model->picture, _corners);
  area = {a.x / zoom, a.y / zoom, float(w) / zoom, float(h) / zoom};
  if (FigureLook body = look; body.rim = {0, 0, 0, 0}, !body.plain())
    Recolor(picture, look, int((-look.fadeHeight - area.y) * zoom));
  if (look.rim.a) Light(picture, look.rim, std::max(1, int(3 * zoom)));
  _texture.Touch();
}
}  // namespace Engine

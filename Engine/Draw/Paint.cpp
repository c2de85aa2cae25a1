#include "Engine/Draw/Paint.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <map>
#include <tuple>

#include "Engine/Draw/Picture.h"
#include "Engine/Draw/Threads.h"

namespace Engine {
Rect Rect::Common(const Rect& o) const {
  float l = std::max(x, o.x), t = std::max(y, o.y);
  return {l, t, std::max(0.f, std::min(x + w, o.x + o.w) - l), std::max(0.f, std::min(y + h, o.y + o.h) - t)};
}
Rect Rect::Around(const Rect& o) const {
  if (empty()) return o;
  if (o.empty()) return *this;
  float l = std::min(x, o.x), t = std::min(y, o.y);
  return {l, t, std::max(x + w, o.x + o.w) - l, std::max(y + h, o.y + o.h) - t};
}
Rect Bounds(const Affine& m, const Rect& r) {
  Vector2 p[] = {m({r.x, r.y}), m({r.x + r.w, r.y}), m({r.x, r.y + r.h}), m({r.x + r.w, r.y + r.h})};
  auto [l, right] = std::minmax({p[0].x, p[1].x, p[2].x, p[3].x});
  auto [t, bottom] = std::minmax({p[0].y, p[1].y, p[2].y, p[3].y});
  return {l, t, right - l, bottom - t};
}

// ---------------------------------------------------------------- pixels, four at a time
namespace {
using Bytes = uint8_t __attribute__((vector_size(16)));
using Words = uint16_t __attribute__((vector_size(32)));
inline Words Wide(Bytes b) { return __builtin_convertvector(b, Words); }
inline Words Part(Words a, Words b) {  // a * b / 255, rounded
  Words t = a * b + 128;
  return (t + (t >> 8)) >> 8;
}
inline Words Alphas(Words v) {
  return __builtin_shufflevector(v, v, 3, 3, 3, 3, 7, 7, 7, 7, 11, 11, 11, 11, 15, 15, 15, 15);
}
inline Words Four(uint32_t c) {
  using Pixels = uint32_t __attribute__((vector_size(16)));
  return Wide((Bytes)(Pixels{c, c, c, c}));
}
inline void Over(uint32_t* to, Words from) {
  Bytes old;
  std::memcpy(&old, to, 16);
  const Words sum = from + Part(Wide(old), 255 - Alphas(from));  // light adds up to white and no further
  Bytes now = __builtin_convertvector(__builtin_elementwise_min(sum, Words{} + 255), Bytes);
  std::memcpy(to, &now, 16);
}
template <class F>
[[gnu::always_inline]] inline void Row(uint32_t* to, int n, F colors) {  // colors(i): the four from i on
  int i = 0;
  for (; i + 4 <= n; i += 4) Over(to + i, colors(i));
  if (i == n) return;
  uint32_t rest[4] = {};
  std::memcpy(rest, to + i, 4 * (n - i));
  Over(rest, colors(i));
  std::memcpy(to + i, rest, 4 * (n - i));
}
inline Words Grey(Words v) {  // paler, so that it reads as switched off
  constexpr Words parts{29, 150, 77, 0, 29, 150, 77, 0, 29, 150, 77, 0, 29, 150, 77, 0};
  Words p = v * parts;
  Words light = (__builtin_shufflevector(p, p, 0, 0, 0, 0, 4, 4, 4, 4, 8, 8, 8, 8, 12, 12, 12, 12) +
                 __builtin_shufflevector(p, p, 1, 1, 1, 1, 5, 5, 5, 5, 9, 9, 9, 9, 13, 13, 13, 13) +
                 __builtin_shufflevector(p, p, 2, 2, 2, 2, 6, 6, 6, 6, 10, 10, 10, 10, 14, 14, 14, 14)) >>
                8;
  Words a = Alphas(v);
  constexpr Words keep{0, 0, 0, 0xffff, 0, 0, 0, 0xffff, 0, 0, 0, 0xffff, 0, 0, 0, 0xffff};
  return (a & keep) | (((light * 5 + a * 3) >> 3) & ~keep);
}
uint32_t Premultiplied(Color c, float alpha = 1) {
  int a = int(c.a * std::clamp(alpha, 0.f, 1.f) + .5f);
  auto part = [a](int v) { return uint32_t((v * a + 127) / 255); };
  return uint32_t(a) << 24 | part(c.r) << 16 | part(c.g) << 8 | part(c.b);
}
inline uint32_t Mix(uint32_t a, uint32_t b, uint32_t t) {  // t of 256
  uint32_t even = ((a & 0xff00ff) * (256 - t) + (b & 0xff00ff) * t) >> 8 & 0xff00ff;
  uint32_t odd = ((a >> 8 & 0xff00ff) * (256 - t) + (b >> 8 & 0xff00ff) * t) & 0xff00ff00;
  return even | odd;
}
}  // namespace

struct Painter::Command {
  enum Kind : uint8_t { FILL, COPY, STAMP, STRETCH, TURN, STAMP_TURN } kind;
  int left, top, right, bottom;  // on the target
  uint32_t tint;                 // premultiplied
  bool grey = false;
  const uint32_t* pixels = nullptr;
  const uint8_t* cover = nullptr;
  int pitch = 0, width = 0, height = 0;  // of what is read
  float u = 0, v = 0, du = 0, dv = 0;    // STRETCH: the first texel and the step
  Affine at;                             // TURN: from the texels to the target

  [[gnu::always_inline]] inline void Paint(uint32_t* row, int y) const;
  void PaintRows(Picture& target, int from, int to) const;
#ifdef __x86_64__
  // The same code with the processor's wide registers.
  [[gnu::target("avx2")]] void PaintRowsWide(Picture& target, int from, int to) const {
    for (int y = from; y < to; ++y) Paint(target.Row(y), y);
  }
#endif
};

void Painter::Command::Paint(uint32_t* row, int y) const {
  uint32_t* to = row + left;
  int n = right - left;
  if (kind == FILL) {
    if (tint >> 24 == 255) {
      std::fill_n(to, n, tint);
      return;
    }
    Words c = Four(tint);
    Row(to, n, [&](int) { return c; });
  } else if (kind == COPY) {
    const uint32_t* from = pixels + size_t(y - top + int(v)) * pitch + int(u);
    auto four = [&](int i) {
      Bytes b;
      std::memcpy(&b, from + i, 16);
      return grey ? Grey(Wide(b)) : Wide(b);
    };
    if (tint == 0xffffffff)
      Row(to, n, four);
    else {
      Words c = Four(tint);
      Row(to, n, [&](int i) { return Part(four(i), c); });
    }
  } else if (kind == STAMP) {
    const uint8_t* from = cover + size_t(y - top + int(v)) * pitch + int(u);
    Words c = Four(tint);
    Row(to, n, [&](int i) {
      Bytes b{};
      std::memcpy(&b, from + i, 4);
      b = __builtin_shufflevector(b, b, 0, 0, 0, 0, 1, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3);
      return Part(c, Wide(b));
    });
  } else if (kind == STRETCH) {
    float fy = std::clamp(v + (y - top) * dv, 0.f, float(height - 1));
    int y0 = int(fy), ty = int((fy - y0) * 256);
    const uint32_t *a = pixels + size_t(y0) * pitch, *b = y0 + 1 < height ? a + pitch : a;
    int64_t x = int64_t(u * 65536), step = int64_t(du * 65536), last = int64_t(width - 1) << 16;
    Words c = Four(tint);
    if (width == 1) {  // the middle of a box: one colour for the whole row
      const Words one = Four(Mix(*a, *b, ty)), tinted = Part(grey ? Grey(one) : one, c);
      return Row(to, n, [&](int) { return tinted; });
    }
    // A call would hand its result over in other registers than the wide code expects.
    auto smooth = [&](int i) __attribute__((always_inline)) {
      uint32_t out[4];
      for (int k = 0; k < 4; ++k) {
        int64_t fx = std::clamp<int64_t>(x + (i + k) * step, 0, last);
        int x0 = int(fx >> 16), x1 = std::min(x0 + 1, width - 1), tx = int(fx >> 8 & 255);
        out[k] = Mix(Mix(a[x0], a[x1], tx), Mix(b[x0], b[x1], tx), ty);
      }
      Bytes four;
      std::memcpy(&four, out, 16);
      return Part(grey ? Grey(Wide(four)) : Wide(four), c);
    };
    Row(to, n, smooth);
  } else {  // turned: smooth inside, and covered by as much as the pixel lies within the edges
    float det = std::fabs(at.a * at.d - at.b * at.c);
    float perU = det / std::hypot(at.c, at.d), perV = det / std::hypot(at.a, at.b);
    Vector2 p = at.Back({left + .5f, y + .5f}), q = at.Back({left + 1.5f, y + .5f}) - p;
    for (int i = 0; i < n; ++i) {
      float fx = p.x + q.x * i, fy = p.y + q.y * i;
      float in = std::clamp(std::min(fx, width - fx) * perU + .5f, 0.f, 1.f) *
                 std::clamp(std::min(fy, height - fy) * perV + .5f, 0.f, 1.f);
      if (!(in > 0)) continue;  // also when it is squeezed to nothing: then no place is a number
      fx = std::clamp(fx - .5f, 0.f, float(width - 1));
      fy = std::clamp(fy - .5f, 0.f, float(height - 1));
      int x0 = int(fx), y0 = int(fy), x1 = std::min(x0 + 1, width - 1), y1 = std::min(y0 + 1, height - 1);
      uint32_t tx = uint32_t((fx - x0) * 256), ty = uint32_t((fy - y0) * 256), c;
      if (kind == TURN) {
        const uint32_t *a = pixels + size_t(y0) * pitch, *b = pixels + size_t(y1) * pitch;
        c = Mix(Mix(a[x0], a[x1], tx), Mix(b[x0], b[x1], tx), ty);
      } else {
        const uint8_t *a = cover + size_t(y0) * pitch, *b = cover + size_t(y1) * pitch;
        uint32_t m =
            ((a[x0] * (256 - tx) + a[x1] * tx) * (256 - ty) + (b[x0] * (256 - tx) + b[x1] * tx) * ty) >> 16;
        c = m * 0x01010101u;
      }
      Bytes one{};
      std::memcpy(&one, &c, 4);
      Words w = Part(Part(grey && kind == TURN ? Grey(Wide(one)) : Wide(one), Four(tint)),
                     Four(uint32_t(in * 255 + .5f) * 0x01010101u));
      uint32_t four[4] = {to[i]};
      Over(four, w);
      to[i] = four[0];
    }
  }
}

void Painter::Command::PaintRows(Picture& target, int from, int to) const {
#ifdef __x86_64__
  if (__builtin_cpu_supports("avx2")) return PaintRowsWide(target, from, to);
#endif
  for (int y = from; y < to; ++y) Paint(target.Row(y), y);
}

// ---------------------------------------------------------------- what is noted
struct Painter::Shape {
  Picture of, white;
};
Painter::Painter() = default;
Painter::~Painter() = default;

static bool Cut(const Rect& on, const Rect& clip, int& l, int& t, int& r, int& b) {  // whole pixels
  l = std::max(int(std::lround(on.x)), int(std::lround(clip.x)));
  t = std::max(int(std::lround(on.y)), int(std::lround(clip.y)));
  r = std::min(int(std::lround(on.x + on.w)), int(std::lround(clip.x + clip.w)));
  b = std::min(int(std::lround(on.y + on.h)), int(std::lround(clip.y + clip.h)));
  return l < r && t < b;
}
static uint32_t Greyed(uint32_t c) {
  Bytes out = __builtin_convertvector(Grey(Four(c)), Bytes);
  std::memcpy(&c, &out, 4);
  return c;
}
void Painter::Fill(Rect r, Color color) {
  uint32_t tint = Premultiplied(color, alpha);
  if (grey) tint = Greyed(tint);
  if (!(tint >> 24) || r.empty()) return;
  Command c{.kind = Command::FILL, .tint = tint};
  if (at.straight()) {
    if (Cut(Bounds(at, r), clip, c.left, c.top, c.right, c.bottom)) _commands.push_back(c);
    return;
  }
  static thread_local const Picture white = [] {
    Picture p(1, 1);
    p.Clear(~0u);
    return p;
  }();
  Show(white, r, color);
}
const Picture& Painter::ShapeOf(const Picture& picture) {
  if (auto known = std::ranges::find(_shapes, picture, &Shape::of); known != _shapes.end())
    return known->white;
  Picture white(picture.width(), picture.height());
  for (int y = 0; y < picture.height(); ++y)
    std::transform(picture.Row(y), picture.Row(y) + picture.width(), white.Row(y),
                   [](uint32_t pixel) { return (pixel >> 24) * 0x01010101u; });
  return _shapes.emplace_back(picture, white).white;
}
void Painter::Add(const Picture& picture, Rect from, Rect to, Color color) {
  uint32_t tint = Premultiplied(color, alpha);
  if (!tint || to.empty() || from.empty()) return;
  Rect on = Bounds(at, to);
  int l, t, r, b;
  if (!at.straight()) on = {std::floor(on.x), std::floor(on.y), std::ceil(on.w) + 2, std::ceil(on.h) + 2};
  if (!Cut(on, clip, l, t, r, b)) return;
  float sx = to.w * std::hypot(at.a, at.b) / from.w, sy = to.h * std::hypot(at.c, at.d) / from.h;
  int level = 0;  // small: read a smaller copy, else it flickers
  while (level < 8 && std::max(sx, sy) * float(2 << level) <= 1.01f) ++level;
  Picture source = level ? picture.Smaller(level) : picture;
  if (level) {
    float k = float(source.width()) / float(picture.width()),
          m = float(source.height()) / float(picture.height());
    from = {from.x * k, from.y * m, from.w * k, from.h * m};
  }
  if (plain) source = ShapeOf(source);
  Command c{
      .kind = Command::STRETCH, .left = l, .top = t, .right = r, .bottom = b, .tint = tint, .grey = grey};
  c.pitch = source.pitch();
  int x0 = std::clamp(int(from.x + .01f), 0, source.width() - 1),
      y0 = std::clamp(int(from.y + .01f), 0, source.height() - 1);
  c.pixels = source.Row(y0) + x0;
  c.width = std::clamp(int(std::ceil(from.x + from.w - .01f)) - x0, 1, source.width() - x0);
  c.height = std::clamp(int(std::ceil(from.y + from.h - .01f)) - y0, 1, source.height() - y0);
  if (at.straight()) {
    float left = std::round(on.x), top = std::round(on.y);
    float w = std::max(1.f, std::round(on.x + on.w) - left), h = std::max(1.f, std::round(on.y + on.h) - top);
    if (w == c.width && h == c.height && from.w == w && from.h == h) {
      c.kind = Command::COPY;
      c.u = l - left;
      c.v = t - top;
    } else {
      c.du = from.w / w;
      c.dv = from.h / h;
      c.u = (l - left + .5f) * c.du - .5f + (from.x - x0);
      c.v = (t - top + .5f) * c.dv - .5f + (from.y - y0);
    }
  } else {
    c.kind = Command::TURN;
    c.at = at * Affine{to.w / c.width, 0, 0, to.h / c.height, {to.x, to.y}};
  }
  if (_pictures.empty() || !(_pictures.back() == source))
    _pictures.push_back(source);  // kept until they are painted
  _commands.push_back(c);
}
void Painter::Show(const Picture& p, Rect to, Color tint) {
  if (p) Add(p, {0, 0, float(p.width()), float(p.height())}, to, tint);
}
void Painter::Show(const Picture& p, Rect from, Rect to, Color tint) {
  if (p) Add(p, from, to, tint);
}
static void Slices(float length, float a, float b,
                   float* edges) {  // the outer ones keep their size if there is room
  float k = a + b > length && a + b > 0 ? length / (a + b) : 1;
  edges[0] = 0, edges[1] = a * k, edges[2] = length - b * k, edges[3] = length;
}
void Painter::ShowFramed(const Picture& p, Rect to, Color tint) {
  if (!p) return;
  auto& e = p.border;
  float w = float(p.width()), h = float(p.height());
  float fx[] = {0, float(e.left), w - e.right, w}, fy[] = {0, float(e.top), h - e.bottom, h}, tx[4], ty[4];
  Slices(to.w, float(e.left), float(e.right), tx);
  Slices(to.h, float(e.top), float(e.bottom), ty);
  for (int j = 0; j < 3; ++j)
    for (int i = 0; i < 3; ++i)
      Add(p, {fx[i], fy[j], fx[i + 1] - fx[i], fy[j + 1] - fy[j]},
          {to.x + tx[i], to.y + ty[j], tx[i + 1] - tx[i], ty[j + 1] - ty[j]}, tint);
}
void Painter::Stamp(const Mask& mask, Vector2 to, float scale, Color color) {
  uint32_t tint = Premultiplied(color, alpha);
  if (grey) tint = Greyed(tint);
  if (!tint || mask.cover.empty()) return;
  Rect on = Bounds(at, {to.x, to.y, mask.width * scale, mask.height * scale});
  Command c{.kind = Command::STAMP, .tint = tint};
  c.cover = mask.cover.data();
  c.pitch = c.width = mask.width;
  c.height = mask.height;
  if (at.straight() && std::fabs(at.a * scale - 1) < .001f && std::fabs(at.d * scale - 1) < .001f) {
    on = {std::round(on.x), std::round(on.y), float(mask.width), float(mask.height)};
    if (!Cut(on, clip, c.left, c.top, c.right, c.bottom)) return;
    c.u = c.left - on.x;
    c.v = c.top - on.y;
  } else {
    on = {std::floor(on.x), std::floor(on.y), std::ceil(on.w) + 2, std::ceil(on.h) + 2};
    if (!Cut(on, clip, c.left, c.top, c.right, c.bottom)) return;
    c.kind = Command::STAMP_TURN;
    c.at = at * Affine{scale, 0, 0, scale, to};
  }
  _commands.push_back(c);
}

void Painter::PaintOn(Picture& target, Rect only) {
  int left, top, right, bottom;
  if (Cut(only, {0, 0, float(target.width()), float(target.height())}, left, top, right, bottom)) {
    // What an opaque fill hides completely need not be painted.
    size_t first = 0;
    for (size_t i = 0; i < _commands.size(); ++i) {
      auto& c = _commands[i];
      if (c.kind == Command::FILL && c.tint >> 24 == 255 && c.left <= left && c.top <= top &&
          c.right >= right && c.bottom >= bottom)
        first = i;
    }
    constexpr int strip = 32;
    int strips = (bottom - top + strip - 1) / strip;
    auto paint = [&](int s) {
      int from = top + s * strip, to = std::min(bottom, from + strip);
      for (size_t i = first; i < _commands.size(); ++i) {
        Command c = _commands[i];
        if (c.bottom <= from || c.top >= to || c.right <= left || c.left >= right) continue;
        if (int skip = std::max(0, left - c.left)) {
          c.left += skip;
          c.u += c.kind == Command::STRETCH ? skip * c.du : skip;
        }
        c.right = std::min(c.right, right);
        c.PaintRows(target, std::max(c.top, from), std::min(c.bottom, to));
      }
    };
    Parallel(strips, paint);
    target.Touch();
  }
  _commands.clear();
  _pictures.clear();
  _shapes.clear();
}

// ---------------------------------------------------------------- boxes
// Drawn once from a distance function: flat ones as nine slices, those with a course of colour as three.
namespace {
const Picture& Bake(const BoxStyle& b, int w, int h, int m) {
  // Each thread has its own: pictures with boxes in them are painted in the background.
  static thread_local std::map<std::tuple<BoxStyle, int, int>, Picture> boxes;
  auto& p = boxes[{b, w, h}];
  if (p) return p;
  p = Picture(w + 2 * m, h + 2 * m);
  float r = std::min({b.radius, w / 2.f, h / 2.f});
  auto distance = [&](float x, float y) {
    float qx = std::fabs(x - w / 2.f) - w / 2.f + r, qy = std::fabs(y - h / 2.f) - h / 2.f + r;
    return std::hypot(std::max(qx, 0.f), std::max(qy, 0.f)) + std::min(std::max(qx, qy), 0.f) - r;
  };
  Parallel(p.height(), [&](int y) {
    for (int x = 0; x < p.width(); ++x) {
      float px = x - m + .5f, py = y - m + .5f, d = distance(px, py), t = std::clamp(py / h, 0.f, 1.f);
      auto mix = [](float from, float to, float k) { return from + (to - from) * k; };
      float c[4] = {mix(b.top.b, b.bottom.b, t), mix(b.top.g, b.bottom.g, t), mix(b.top.r, b.bottom.r, t),
                    mix(b.top.a, b.bottom.a, t) / 255};
      if (b.border > 0) {
        float k = std::clamp(d + b.border + .5f, 0.f, 1.f) * b.line.a / 255;
        c[0] = mix(c[0], b.line.b, k), c[1] = mix(c[1], b.line.g, k), c[2] = mix(c[2], b.line.r, k);
        c[3] += (1 - c[3]) * k;
      }
      const float inside = std::clamp(.5f - d, 0.f, 1.f);
      float a = c[3] * inside, shade = 0;
      if (b.shadow > 0) {
        float q =
            std::clamp(1 - (distance(px, py - b.drop) + b.shadow * .35f) / (b.shadow * 1.35f), 0.f, 1.f);
        shade = q * q * (3 - 2 * q) * b.shade.a / 255 * (1 - inside);  // it does not shine through
      }
      auto put = [&](float v, float s) { return uint32_t(std::clamp(v * a + s * shade, 0.f, 255.f) + .5f); };
      p.Row(y)[x] = uint32_t((a + shade) * 255 + .5f) << 24 | put(c[2], b.shade.r) << 16 |
                    put(c[1], b.shade.g) << 8 | put(c[0], b.shade.b);
    }
  });
  return p;
}
}  // namespace
void Painter::Box(Rect q, const BoxStyle& b, Color tint) {
  bool flat = b.top == b.bottom;
  if (flat && b.radius < 1 && b.border == 0 && b.shadow == 0) return Fill(q, b.top * tint);
  float x = std::round(q.x), y = std::round(q.y);
  int w = int(std::round(q.x + q.w) - x), h = int(std::round(q.y + q.h) - y);
  if (w <= 0 || h <= 0 || !tint.a || alpha <= 0) return;
  bool whole = !at.straight();
  int m = b.shadow > 0 ? int(b.shadow + std::fabs(b.drop)) + 1 : 1;
  int e = int(std::ceil(std::max(b.radius, b.border))) + 1;
  int bw = whole ? w : std::min(w, 2 * e + 1), bh = whole || !flat ? h : std::min(h, 2 * e + 1);
  const Picture& p = Bake(b, bw, bh, m);
  if (whole) return Show(p, {x - m, y - m, float(w + 2 * m), float(h + 2 * m)}, tint);
  auto slices = [&](int baked, int length, float start, float* from, float* to) {
    int cut = std::min(e, baked / 2);
    from[0] = 0, from[1] = float(m + cut), from[2] = float(baked + m - cut), from[3] = float(baked + 2 * m);
    to[0] = start - m, to[1] = start + cut, to[2] = start + length - cut, to[3] = start + length + m;
    if (baked == length) from[1] = from[2] = from[3], to[1] = to[2] = to[3];
  };
  float fx[4], fy[4], tx[4], ty[4];
  slices(bw, w, x, fx, tx);
  slices(bh, h, y, fy, ty);
  for (int j = 0; j < 3; ++j)
    for (int i = 0; i < 3; ++i) {
      Rect from{fx[i], fy[j], fx[i + 1] - fx[i], fy[j + 1] - fy[j]},
          to{tx[i], ty[j], tx[i + 1] - tx[i], ty[j + 1] - ty[j]};
      if (flat && i == 1 && j == 1 && !to.empty())
        Fill(to, b.top * tint);
      else
        Add(p, from, to, tint);
    }
}
}  // namespace Engine

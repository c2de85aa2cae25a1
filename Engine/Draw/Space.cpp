#include "Engine/Draw/Space.h"

#include "Engine/Draw/Simd.h"
#include "Engine/Draw/Threads.h"

#ifdef __x86_64__
#include <immintrin.h>
#endif

namespace Engine {
Color Tint::Bytes() const {
  auto q = [](float v) { return uint8_t(std::clamp(v, 0.f, 1.f) * 255 + .5f); };
  return {q(r), q(g), q(b), q(a)};
}

// ---------------------------------------------------------------- camera
Projection::Projection(const Viewpoint& from, int w, int h)
    : Projection(from.at, FromEuler(from.turn), from.fieldOfView, 1, w, h) {}
Projection::Projection(Vector3 at, Quaternion turn, float fieldOfView, float halfHeight, int w, int h)
    : eye(at), flat(fieldOfView <= 0), width(w), height(h) {
  right = Turn(turn, {1, 0, 0});
  up = Turn(turn, {0, 1, 0});
  forward = Turn(turn, {0, 0, 1});
  roll = std::atan2(right.y, up.y);
  focal = float(h) / 2 / (flat ? std::max(1e-4f, halfHeight) : std::tan(fieldOfView * DEGREE / 2));
}
bool Projection::See(Vector3 p, Vector2& on, float& unit) const {
  p = p - eye;
  float z = Dot(p, forward);
  unit = Unit(std::max(z, .3f));
  on = {float(width) / 2 + Dot(p, right) * unit, float(height) / 2 - Dot(p, up) * unit};
  return z >= (flat ? 0 : .3f);
}

// ---------------------------------------------------------------- lists
// A frame has many lists, one after another: each hands its memory on, because new memory costs more than
// what is done with it.
static thread_local std::vector<Vertex> spareCorners;

void DrawList::Clear(const Projection& v) {
  view = v;
  _items.clear();
  _corners.clear();
}
void DrawList::Sort() { std::ranges::stable_sort(_items, {}, &Item::order); }
static float Order(int layer, float depth) { return layer * 1000.f - depth; }

void DrawList::Add(const Picture& p, std::span<const Vertex> v, float order) {
  if (!p || v.empty() || v[0].color.a == 0) return;
  float top = 1e9f, bottom = -1e9f, left = 1e9f, right = -1e9f, seen = 0, used = 0;
  for (auto& c : v) {
    top = std::min(top, c.at.y), bottom = std::max(bottom, c.at.y);
    left = std::min(left, c.at.x), right = std::max(right, c.at.x);
  }
  if (bottom < 0 || right < 0 || top > view.height || left > view.width) return;
  auto area = [](Vector2 a, Vector2 b, Vector2 c) {
    return std::fabs((b.x - a.x) * (c.y - a.y) - (c.x - a.x) * (b.y - a.y));
  };
  for (size_t i = 0; i + 2 < v.size(); i += 3) {
    seen += area(v[i].at, v[i + 1].at, v[i + 2].at);
    used += area(v[i].texel, v[i + 1].texel, v[i + 2].texel);
  }
  int level = seen > 0 ? std::clamp(int(std::log2(std::max(1.f, used / seen)) / 2 + .35f), 0, 5) : 0;
  Picture from = p.Smaller(level);  // the one closest in size
  float kx = from.width() / float(p.width()), ky = from.height() / float(p.height());
  if (!_corners.capacity()) std::swap(_corners, spareCorners);
  _items.push_back({from, int(_corners.size()), int(v.size()), order, top, bottom, {}});
  for (auto& c : v) _corners.push_back({c.at, c.color, {c.texel.x * kx, c.texel.y * ky}});
}
void DrawList::Triangles(const Picture& p, std::span<const Vertex> corners, int layer, float depth) {
  Add(p, corners, Order(layer, depth));
}
// a and b above, c and d below
static void Cell(std::vector<Vertex>& out, Vector2 a, Vector2 b, Vector2 c, Vector2 d, Rect from, Color t) {
  float r = from.x + from.w, u = from.y + from.h;
  Vertex p{a, t, {from.x, from.y}}, q{b, t, {r, from.y}}, s{c, t, {from.x, u}}, e{d, t, {r, u}};
  for (auto& x : {p, q, s, s, q, e}) out.push_back(x);
}
static thread_local std::vector<Vertex> cells;

void DrawList::Plane(const Picture& p, Vector3 corner, Vector3 across, Vector3 down, Tint tint, int layer) {
  // The painter knows no perspective inside a triangle, so the plane is cut until that is off by less than a
  // pixel.
  float near = 1e9f, far = 1;
  for (Vector3 q : {corner, corner + across, corner + down, corner + across + down}) {
    float z = std::max(1.f, view.Depth(q));
    near = std::min(near, z);
    far = std::max(far, z);
  }
  float size = std::min(view.Unit(near) * std::max(Length(across), Length(down)), float(view.width) * 2);
  const int n = std::clamp(1 + int((view.flat ? 0 : std::sqrt(size * std::log(far / near) / 5))),
                           1 + int(size / 420), 28);
  static thread_local std::vector<Vector2> on;
  static thread_local std::vector<char> seen;
  on.resize((n + 1) * (n + 1));
  seen.resize(on.size());
  float unit;
  for (int j = 0; j <= n; ++j)
    for (int i = 0; i <= n; ++i)
      seen[j * (n + 1) + i] =
          view.See(corner + across * (i / float(n)) + down * (j / float(n)), on[j * (n + 1) + i], unit);
  const float order = Order(layer, view.Depth(corner + across * .5f + down * .5f));
  if (tint.a >= 1 && p && p.solid() && std::ranges::find(seen, 0) == seen.end()) {
    const Vector2 &a = on[0], &b = on[n], &c = on[n * (n + 1)], &d = on.back();
    float l = std::max(a.x, c.x), r = std::min(b.x, d.x), o = std::max(a.y, b.y), u = std::min(c.y, d.y);
    Rect hides{l + (r - l) / 16, o + (u - o) / 16, (r - l) * .875f, (u - o) * .875f};
    _items.push_back({{}, 0, 0, order, hides.y, hides.y + hides.h, hides});
  }
  for (int j = 0; j < n; ++j) {  // row by row, so each takes the picture that suits its distance
    cells.clear();
    for (int i = 0; i < n; ++i) {
      int a = j * (n + 1) + i, b = a + n + 1;
      if (!seen[a] || !seen[a + 1] || !seen[b] || !seen[b + 1]) continue;
      float w = p.width() / float(n), h = p.height() / float(n);
      Cell(cells, on[a], on[a + 1], on[b], on[b + 1], {w * i, h * j, w, h}, tint.Bytes());
    }
    Add(p, cells, order);
  }
}
static void Box(const Picture& p, Vector2 at, float w, float h, float turn, Vector2 anchor, float lean,
                Color c) {
  float s = std::sin(turn), k = std::cos(turn);
  auto corner = [&](float x, float y) {
    x = (x - anchor.x) * w + lean * (.5f - y) * h;
    y = (y - anchor.y) * h;
    return Vector2{at.x + x * k - y * s, at.y + x * s + y * k};
  };
  cells.clear();
  Cell(cells, corner(0, 0), corner(1, 0), corner(0, 1), corner(1, 1),
       {0, 0, float(p.width()), float(p.height())}, c);
}
void DrawList::Sprite(const Picture& p, Vector3 at, float w, float h, Tint tint, int layer, float turn,
                      Vector2 anchor) {
  Vector2 on;
  float unit;
  if (!view.See(at, on, unit)) return;
  Box(p, on, w * unit, h * unit, turn * DEGREE + view.roll, anchor, 0, tint.Bytes());
  Add(p, cells, Order(layer, view.Depth(at)));
}
void DrawList::Flat(const Picture& p, Vector2 middle, Vector2 size, Tint tint, int layer, float turn,
                    float lean) {
  Box(p, middle, size.x, size.y, turn * DEGREE, {.5f, .5f}, lean, tint.Bytes());
  Add(p, cells, Order(layer, 0));
}
void DrawList::Strip(const Picture& p, Vector3 from, Vector3 to, float w0, float w1, Tint tint, int layer,
                     int pieces) {
  Vector2 a, b;
  float ua, ub;
  if (!view.See(from, a, ua) || !view.See(to, b, ub)) return;
  Vector2 d = b - a, side = Vector2{-d.y, d.x} * (1 / std::max(.01f, Length(d)));
  float grow = std::max(1.02f, (w1 * ub) / std::max(.01f, w0 * ua)), h = float(p.height());
  // Shorter pieces where the width grows faster.
  auto point = [&](int i) {
    return pieces == 1 ? float(i) : (std::pow(grow, i / float(pieces)) - 1) / (grow - 1);
  };
  auto half = [&](float t) { return std::max(1.4f, w0 * ua + (w1 * ub - w0 * ua) * t) / 2; };
  cells.clear();
  for (int i = 0; i < pieces; ++i) {
    float s = point(i), e = point(i + 1);
    Vector2 o = a + d * s, q = a + d * e, ws = side * half(s), we = side * half(e);
    Cell(cells, o + ws, o - ws, q + we, q - we, {0, h * s, float(p.width()), h * (e - s)}, tint.Bytes());
  }
  Add(p, cells, Order(layer, (view.Depth(from) + view.Depth(to)) / 2));
}

void DrawList::Paint(Picture& target, bool over) {
  Sort();
  const int rows = std::clamp(target.height() / (Threads::count * 4), 8, 64);
  Parallel((target.height() + rows - 1) / rows, [&](int band) {
    const int begin = band * rows, end = std::min(target.height(), begin + rows);
    const float y0 = float(begin), y1 = float(end);
    Picture part = target.Part(0, begin, target.width(), end - begin);
    if (!over) part.Clear();
    const Item* wall = nullptr;  // the widest thing that hides whatever was to be painted before it
    for (auto& it : _items)
      if (it.hides.w > (wall ? wall->hides.w : 0) && it.hides.y <= y0 && it.hides.y + it.hides.h >= y1)
        wall = &it;
    static thread_local std::vector<Vertex> v;
    for (auto& it : _items) {
      if (!it.count || it.bottom < y0 || it.top > y1) continue;
      bool behind = wall && &it < wall;
      float l = behind ? wall->hides.x : 1e9f, r = behind ? l + wall->hides.w : -1e9f;
      v.clear();
      for (const Vertex *t = &_corners[it.first], *last = t + it.count; t < last; t += 3) {
        auto [top, bottom] = std::minmax({t[0].at.y, t[1].at.y, t[2].at.y});
        auto [left, right] = std::minmax({t[0].at.x, t[1].at.x, t[2].at.x});
        if (bottom < y0 || top > y1 || (left >= l && right <= r)) continue;
        for (int k = 0; k < 3; ++k) v.push_back({{t[k].at.x, t[k].at.y - y0}, t[k].color, t[k].texel});
      }
      FillTriangles(part, it.from, v);
    }
  });
  target.Touch();
  Clear(view);
  if (_corners.capacity() > spareCorners.capacity()) std::swap(_corners, spareCorners);
}

// ---------------------------------------------------------------- the last pass
namespace {
struct alignas(16) Four {
  __m128 v;
};
struct alignas(16) Eight {
  __m128i v;
};

// What is bright, an eighth of the frame's size, blurred.
std::vector<Four>& Bloom(const Picture& frame, int w, int h) {
  static std::vector<Four> glow, swap;
  glow.resize(w * h);
  swap.resize(w * h);
  const __m128i zero = _mm_setzero_si128();
  Parallel((h + 7) / 8, [&](int job) {
    for (int y = job * 8; y < std::min(h, job * 8 + 8); ++y)
      for (int x = 0; x < w; ++x) {
        __m128i s = zero;
        for (int k = 1; k < 8; k += 2) {
          __m128i q =
              _mm_loadu_si128(reinterpret_cast<const __m128i*>(frame.Row(y * 8 + k) + x * 8 + (k & 2) * 2));
          s = _mm_add_epi16(s, _mm_add_epi16(_mm_unpacklo_epi8(q, zero), _mm_unpackhi_epi8(q, zero)));
        }
        s = _mm_add_epi16(s, _mm_srli_si128(s, 8));  // 16 samples
        __m128 c = _mm_mul_ps(_mm_cvtepi32_ps(_mm_unpacklo_epi16(s, zero)), _mm_set1_ps(1 / 4080.f));
        glow[y * w + x].v = _mm_max_ps(_mm_sub_ps(c, _mm_set1_ps(.55f)), _mm_setzero_ps());
      }
  });
  auto blur = [&](std::vector<Four>& from, std::vector<Four>& to, int lines, int line, int n, int step,
                  int r) {
    Parallel((lines + 15) / 16, [&](int job) {
      for (int l = job * 16; l < std::min(lines, job * 16 + 16); ++l) {
        const Four* a = &from[l * line];
        Four* b = &to[l * line];
        __m128 s = _mm_setzero_ps(), k = _mm_set1_ps(1.f / (2 * r + 1));
        for (int i = -r; i <= r; ++i) s = _mm_add_ps(s, a[std::clamp(i, 0, n - 1) * step].v);
        for (int i = 0; i < n; ++i) {
          b[i * step].v = _mm_mul_ps(s, k);
          s = _mm_add_ps(s,
                         _mm_sub_ps(a[std::min(n - 1, i + r + 1) * step].v, a[std::max(0, i - r) * step].v));
        }
      }
    });
  };
  for (int r : {3, 7}) {
    blur(glow, swap, h, w, w, 1, r);
    blur(swap, glow, w, 1, h, w, r);
  }
  return glow;
}

// The last pass over the pixels of a row that lie between the middles of two fields. `line` holds their
// factors and summands.
struct GradedRow {
  uint32_t* pixels;
  const Eight* line;
  short grain[2];  // for even and odd pixels

  void Grade(int x, int from, int to) const {  // of the four pixels from x * 4 - 2 on
    const __m128i zero = _mm_setzero_si128(), a = line[x].v, b = line[x + 1].v;
    for (int i = from; i < to; ++i) {
      uint32_t& pixel = pixels[x * 4 + i - 2];
      const __m128i way = _mm_mullo_epi16(_mm_sub_epi16(b, a), _mm_set1_epi16(short(2 * i + 1)));
      const __m128i f = _mm_add_epi16(a, _mm_srai_epi16(way, 3));
      __m128i c = _mm_unpacklo_epi8(zero, _mm_cvtsi32_si128(int(pixel)));
      c = _mm_add_epi16(_mm_add_epi16(_mm_mulhi_epu16(c, f), _mm_srli_si128(f, 8)),
                        _mm_set1_epi16(grain[i & 1]));
      c = _mm_srai_epi16(c, 3);
      pixel = uint32_t(_mm_cvtsi128_si32(_mm_packus_epi16(c, c))) | 0xff000000;
    }
  }
#ifdef __x86_64__
  // The same to the bit, all four at once: the even ones in one half of a register, the odd ones in the
  // other.
  [[gnu::target("avx2")]] void GradeWide(int first, int last) const {
    auto halves = [](int even, int odd) __attribute__((target("avx2"))) {
      return _mm256_setr_m128i(_mm_set1_epi16(short(even)), _mm_set1_epi16(short(odd)));
    };
    const __m256i ways[] = {halves(1, 3), halves(5, 7)}, noise = halves(grain[0], grain[1]);
    for (int x = first; x < last; ++x) {
      const __m256i a = _mm256_broadcastsi128_si256(line[x].v);
      const __m256i whole = _mm256_sub_epi16(_mm256_broadcastsi128_si256(line[x + 1].v), a);
      const __m256i left = _mm256_add_epi16(a, _mm256_srai_epi16(_mm256_mullo_epi16(whole, ways[0]), 3));
      const __m256i right = _mm256_add_epi16(a, _mm256_srai_epi16(_mm256_mullo_epi16(whole, ways[1]), 3));
      auto* four = reinterpret_cast<__m128i*>(pixels + x * 4 - 2);
      const __m128i apart = _mm_shuffle_epi32(_mm_loadu_si128(four), _MM_SHUFFLE(3, 1, 2, 0));
      __m256i c = _mm256_slli_epi16(_mm256_cvtepu8_epi16(apart), 8);
      c = _mm256_mulhi_epu16(c, _mm256_unpacklo_epi64(left, right));
      c = _mm256_add_epi16(_mm256_add_epi16(c, _mm256_unpackhi_epi64(left, right)), noise);
      c = _mm256_srai_epi16(c, 3);
      c = _mm256_packus_epi16(c, c);
      const __m128i done = _mm_unpacklo_epi32(_mm256_castsi256_si128(c), _mm256_extracti128_si256(c, 1));
      _mm_storeu_si128(four, _mm_or_si128(done, _mm_set1_epi32(int(0xff000000))));
    }
  }
#endif
  void GradeAll(int fields) const {
    Grade(0, 2, 4);
    int x = 1;
#ifdef __x86_64__
    if (mayFillWide && __builtin_cpu_supports("avx2")) {
      GradeWide(x, fields);
      x = fields;
    }
#endif
    for (; x < fields; ++x) Grade(x, 0, 4);
    Grade(fields, 0, 2);
  }
};
}  // namespace

void Finish(Picture& frame, const Picture& light, const Finishing& g, int width) {
  const int w = frame.width() / 4, h = frame.height() / 4, bw = frame.width() / 8, bh = frame.height() / 8;
  const __m128i zero = _mm_setzero_si128();
  const std::vector<Four>& glow = Bloom(frame, bw, bh);

  // Everything that changes slowly over the frame is worked out at a quarter of its size: per pixel four
  // factors and four summands, in eighths of a colour step.
  static std::vector<Eight> field;
  field.resize((w + 2) * h);
  const __m128 gain = _mm_setr_ps(g.gain.b, g.gain.g, g.gain.r, 1),
               lift = _mm_setr_ps(g.lift.b, g.lift.g, g.lift.r, 0);
  const __m128 edge = _mm_setr_ps(g.edge.b, g.edge.g, g.edge.r, 1), one = _mm_set1_ps(1);
  auto mix = [](__m128 a, __m128 b, float t) {
    return _mm_add_ps(a, _mm_mul_ps(_mm_sub_ps(b, a), _mm_set1_ps(t)));
  };
  Parallel((h + 7) / 8, [&](int job) {
    for (int y = job * 8; y < std::min(h, job * 8 + 8); ++y)
      for (int x = 0; x < w; ++x) {
        float fx = std::clamp(x / 2.f - .25f, 0.f, bw - 1.01f),
              fy = std::clamp(y / 2.f - .25f, 0.f, bh - 1.01f);
        int ix = int(fx), iy = int(fy);
        const Four* q = &glow[iy * bw + ix];
        __m128 bloom = mix(mix(q[0].v, q[1].v, fx - ix), mix(q[bw].v, q[bw + 1].v, fx - ix), fy - iy);
        __m128i lit = light ? _mm_cvtsi32_si128(int(light.At(x, y))) : zero;
        __m128 l = _mm_cvtepi32_ps(_mm_unpacklo_epi16(_mm_unpacklo_epi8(lit, zero), zero));
        __m128 add =
            _mm_add_ps(_mm_mul_ps(l, _mm_set1_ps(g.light / 255)), _mm_mul_ps(bloom, _mm_set1_ps(g.bloom)));
        add = _mm_min_ps(_mm_add_ps(add, lift), one);
        float dx = (x + .5f) / (width / 4) * 2 - 1, dy = (y + .5f) / h * 2 - 1,
              v = std::min(1.f, dx * dx * .8f + dy * dy * .7f);
        v = v * v * g.vignette;
        __m128 shade = _mm_add_ps(_mm_set1_ps(1 - v), _mm_mul_ps(edge, _mm_set1_ps(v)));
        // Light over something bright covers it like a veil, so it burns out later.
        __m128 times =
            _mm_mul_ps(_mm_mul_ps(gain, shade), _mm_sub_ps(one, _mm_mul_ps(add, _mm_set1_ps(.8f))));
        add = _mm_mul_ps(add, shade);
        Eight* f = &field[y * (w + 2)];
        f[x + 1].v = _mm_packs_epi32(_mm_cvtps_epi32(_mm_mul_ps(times, _mm_set1_ps(2048))),
                                     _mm_cvtps_epi32(_mm_mul_ps(add, _mm_set1_ps(2040))));
        if (x == 0) f[0] = f[1];
        if (x == w - 1) f[w + 1] = f[w];
      }
  });
  Parallel((h + 3) / 4, [&](int job) {
    static thread_local std::vector<Eight> line;
    line.resize(w + 2);
    auto part = [](__m128i a, __m128i b, int eighths) {
      return _mm_add_epi16(
          a, _mm_srai_epi16(_mm_mullo_epi16(_mm_sub_epi16(b, a), _mm_set1_epi16(short(eighths))), 3));
    };
    for (int y = job * 16; y < std::min(h * 4, job * 16 + 16); ++y) {
      int above = (y + 2) / 4 - 1, k = 2 * ((y + 2) % 4) + 1;
      const Eight *a = &field[std::clamp(above, 0, h - 1) * (w + 2)],
                  *b = &field[std::clamp(above + 1, 0, h - 1) * (w + 2)];
      for (int x = 0; x < w + 2; ++x) line[x].v = part(a[x].v, b[x].v, k);
      // Unseen grain hides the steps of soft gradients.
      GradedRow{frame.Row(y), line.data(), {short(y & 1 ? 7 : 1), short(y & 1 ? 3 : 5)}}.GradeAll(w);
    }
  });
  frame.Touch();
}
}  // namespace Engine

#include "Engine/Draw/Sketch.h"

namespace Engine {

Path& Path::Move(float x, float y) {
  shapes.push_back({{x, y}});
  _at = {x, y};
  return *this;
}
Path& Path::Line(float x, float y) {
  shapes.back().push_back({x, y});
  _at = {x, y};
  return *this;
}
Path& Path::Bend(float cx, float cy, float x, float y) {
  Vector2 a = _at;
  return Curve(a.x + (cx - a.x) * 2 / 3, a.y + (cy - a.y) * 2 / 3, x + (cx - x) * 2 / 3, y + (cy - y) * 2 / 3,
               x, y);
}
Path& Path::Curve(float ax, float ay, float bx, float by, float x, float y) {
  Vector2 s = _at;
  for (int i = 1; i <= 20; ++i) {
    float t = float(i) / 20, u = 1 - t, k0 = u * u * u, k1 = 3 * u * u * t, k2 = 3 * u * t * t,
          k3 = t * t * t;
    shapes.back().push_back({k0 * s.x + k1 * ax + k2 * bx + k3 * x, k0 * s.y + k1 * ay + k2 * by + k3 * y});
  }
  _at = {x, y};
  return *this;
}
static std::vector<Vector2> Oval(Vector2 middle, float rx, float ry, float turn, int corners) {
  std::vector<Vector2> shape;
  shape.reserve(size_t(corners));
  const float cr = std::cos(turn), sr = std::sin(turn);
  for (int i = 0; i < corners; ++i) {
    const float a = float(i) * TURN / float(corners), x = rx * std::cos(a), y = ry * std::sin(a);
    shape.push_back({middle.x + x * cr - y * sr, middle.y + x * sr + y * cr});
  }
  return shape;
}
Path& Path::Ellipse(float x, float y, float rx, float ry, float turn) {
  constexpr int CORNERS = 120;  // round even where it fills the screen
  return Polygon(Oval({x, y}, rx, ry, turn, CORNERS));
}
Path& Path::Star(float cx, float cy, float r, int n, float inner, float turn) {
  auto& s = shapes.emplace_back();
  for (int i = 0; i < n * 2; ++i) {
    float a = turn + float(i) * TURN / 2 / float(n), k = i % 2 ? r * inner : r;
    s.push_back({cx + k * std::cos(a), cy + k * std::sin(a)});
  }
  return *this;
}
Path& Path::Heart(float x, float y, float r) {
  return Move(x, y + r * .95f)
      .Curve(x - r * 1.5f, y + r * .1f, x - r * 1.1f, y - r * 1.05f, x, y - r * .35f)
      .Curve(x + r * 1.1f, y - r * 1.05f, x + r * 1.5f, y + r * .1f, x, y + r * .95f);
}
Path& Path::Polygon(std::vector<Vector2> p) {
  shapes.push_back(std::move(p));
  return *this;
}
Path& Path::Hole(std::vector<Vector2> p) {
  float area = 0;
  for (size_t i = 0; i < p.size(); ++i)
    area += p[i].x * p[(i + 1) % p.size()].y - p[(i + 1) % p.size()].x * p[i].y;
  if (area > 0) std::ranges::reverse(p);
  return Polygon(std::move(p));
}
Path& Path::Round(float x, float y, float w, float h, float r) {
  r = std::min({r, w / 2, h / 2});
  return Move(x + r, y)
      .Line(x + w - r, y)
      .Bend(x + w, y, x + w, y + r)
      .Line(x + w, y + h - r)
      .Bend(x + w, y + h, x + w - r, y + h)
      .Line(x + r, y + h)
      .Bend(x, y + h, x, y + h - r)
      .Line(x, y + r)
      .Bend(x, y, x + r, y);
}
Path& Path::Stroke(const std::vector<Vector2>& p, float w0,
                   float w1) {  // one shape per piece, all turning the same way
  if (w1 < 0) w1 = w0;
  const float last = float(std::max<size_t>(2, p.size()) - 1);
  for (size_t i = 0; i < p.size(); ++i) {
    float w = (w0 + (w1 - w0) * float(i) / last) / 2;
    Polygon(Oval(p[i], w, w, 0, 32));
    if (i + 1 == p.size()) break;
    Vector2 d = p[i + 1] - p[i];
    float v = (w0 + (w1 - w0) * float(i + 1) / last) / 2, l = Length(d);
    if (l < 1e-4f) continue;
    Vector2 n = Vector2{-d.y, d.x} * (1 / l);
    Polygon({p[i] - n * w, p[i + 1] - n * v, p[i + 1] + n * v, p[i] + n * w});
  }
  return *this;
}
std::vector<Vector2> CurvePoints(Vector2 a, Vector2 b, Vector2 c, Vector2 d) {
  return Path().Move(a.x, a.y).Curve(b.x, b.y, c.x, c.y, d.x, d.y).shapes[0];
}

Wash Wash::Linear(float x0, float y0, Ink a, float x1, float y1, Ink b) {
  Wash w(a);
  w._b = b;
  w._kind = LINEAR;
  w._x0 = x0, w._y0 = y0, w._x1 = x1 - x0, w._y1 = y1 - y0;
  float l = w._x1 * w._x1 + w._y1 * w._y1;
  w._x1 /= l, w._y1 /= l;
  return w;
}
Wash Wash::Radial(float x, float y, float r, Ink middle, Ink edge) {
  Wash w(middle);
  w._b = edge;
  w._kind = RADIAL;
  w._x0 = x, w._y0 = y, w._x1 = 1 / r;
  return w;
}
Ink Wash::At(float x, float y) const {
  if (_kind == FLAT) return _a;
  x -= _x0, y -= _y0;
  return Mix(_a, _b,
             std::clamp(_kind == LINEAR ? x * _x1 + y * _y1 : std::sqrt(x * x + y * y) * _x1, 0.f, 1.f));
}

Sketch::Sketch(int w, int h)
    : width(std::max(1, w)), height(std::max(1, h)), pixels(size_t(width) * height, Ink{0, 0, 0, 0}) {}
Sketch Sketch::Probe(int w, int h) { return {std::max(1, w), std::max(1, h), NoPixels()}; }
void Sketch::Widen(PixelBox box) {
  if (_isInside) return;
  box = {std::max(box.x0, 0), std::max(box.y0, 0), std::min(box.x1, width), std::min(box.y1, height)};
  if (box.IsEmpty()) return;
  auto& c = _covered;
  c = c.IsEmpty() ? box
                  : PixelBox{std::min(c.x0, box.x0), std::min(c.y0, box.y0), std::max(c.x1, box.x1),
                             std::max(c.y1, box.y1)};
}
Sketch Sketch::Blank() const {
  Sketch s = IsProbe() ? Probe(width, height) : Sketch(width, height);
  s.sx = sx, s.sy = sy, s.ox = ox, s.oy = oy;
  return s;
}
void Sketch::Show(float x, float y, float w, float h) {
  sx = float(width) / w, sy = float(height) / h;
  ox = -x * sx, oy = -y * sy;
}
inline void Sketch::Dot(int x, int y, Ink c, float cover, bool light) {
  Ink& d = pixels[size_t(y) * width + x];
  const float a = c.a * cover, k = light ? 1 : 1 - a, shown = _isInside ? a * d.a : a;
  d = {d.r * k + c.r * shown, d.g * k + c.g * shown, d.b * k + c.b * shown, light ? d.a : d.a * k + shown};
}
void Sketch::Fill(const Path& shape, const Wash& wash, bool light) {
  if (IsProbe()) {
    float x0 = 1e9f, y0 = 1e9f, x1 = -1e9f, y1 = -1e9f;
    for (auto& s : shape.shapes)
      for (auto p : s) {
        x0 = std::min(x0, p.x * sx + ox), x1 = std::max(x1, p.x * sx + ox);
        y0 = std::min(y0, p.y * sy + oy), y1 = std::max(y1, p.y * sy + oy);
      }
    if (x0 > x1) return;
    auto pixel = [](float v) { return int(std::clamp(v, -1e6f, 1e6f)); };
    return Widen({pixel(x0) - 1, pixel(y0) - 1, pixel(x1) + 2, pixel(y1) + 2});
  }
  struct Edge {
    float x, y0, y1, lean;
    int turn;
  };
  std::vector<Edge> edges;
  float top = 1e9f, bottom = -1e9f;
  for (auto& s : shape.shapes)
    for (size_t i = 0; i < s.size(); ++i) {
      Vector2 a = s[i], b = s[(i + 1) % s.size()];
      a = {a.x * sx + ox, a.y * sy + oy};
      b = {b.x * sx + ox, b.y * sy + oy};
      top = std::min({top, a.y, b.y});
      bottom = std::max({bottom, a.y, b.y});
      if (a.y == b.y) continue;
      int turn = a.y < b.y ? 1 : -1;
      if (turn < 0) std::swap(a, b);
      edges.push_back({a.x, a.y, b.y, (b.x - a.x) / (b.y - a.y), turn});
    }
  std::ranges::sort(edges, {}, &Edge::y0);
  constexpr int ROWS = 5;  // lines looked at for each row of pixels
  const int y0 = std::clamp(int(std::floor(top)), 0, height),
            y1 = std::clamp(int(std::ceil(bottom)), 0, height);
  std::vector<float> steps(width + 2);  // by how much a pixel is covered more than its left neighbour
  std::vector<std::pair<float, int>> cuts;
  std::vector<const Edge*> near;
  size_t next = 0;
  for (int y = y0; y < y1; ++y) {
    while (next < edges.size() && edges[next].y0 < float(y + 1)) near.push_back(&edges[next++]);
    std::erase_if(near, [&](const Edge* e) { return e->y1 <= float(y); });
    int first = width, last = 0;
    for (int k = 0; k < ROWS; ++k) {
      float line = float(y) + (float(k) + .5f) / ROWS;
      cuts.clear();
      for (auto* e : near)
        if (e->y0 <= line && e->y1 > line) cuts.emplace_back(e->x + e->lean * (line - e->y0), e->turn);
      std::ranges::sort(cuts);
      int wound = 0;
      for (size_t i = 0; i + 1 < cuts.size(); ++i) {
        wound += cuts[i].second;
        if (!wound) continue;
        float a = std::clamp(cuts[i].first, 0.f, float(width)),
              b = std::clamp(cuts[i + 1].first, 0.f, float(width));
        if (b <= a) continue;
        int ia = int(a), ib = int(b);
        first = std::min(first, ia);
        last = std::max(last, std::min(width - 1, ib));
        const float partA = a - float(ia), partB = b - float(ib);
        steps[ia] += 1 - partA, steps[ia + 1] += partA;
        steps[ib] -= 1 - partB, steps[ib + 1] -= partB;
      }
    }
    float sum = 0;
    for (int x = first; x <= last; ++x) {
      const float cover = (sum += std::exchange(steps[x], 0)) / ROWS;
      if (cover > .002f)
        Dot(x, y, wash.At((float(x) + .5f - ox) / sx, (float(y) + .5f - oy) / sy), std::min(1.f, cover),
            light);
    }
    steps[last + 1] = steps[last + 2] = 0;
  }
}
void Sketch::Cover(const Wash& wash, bool light) {
  if (IsProbe()) return Widen({0, 0, width, height});
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x)
      Dot(x, y, wash.At((float(x) + .5f - ox) / sx, (float(y) + .5f - oy) / sy), 1, light);
}
inline void Sketch::Lay(Ink& d, Ink c, float alpha) const {
  const float k = 1 - c.a * alpha, shown = _isInside ? alpha * d.a : alpha;
  d = {d.r * k + c.r * shown, d.g * k + c.g * shown, d.b * k + c.b * shown, d.a * k + c.a * shown};
}
void Sketch::Over(const Sketch& o, float alpha) {
  if (IsProbe()) return Widen(o._covered);
  for (size_t i = 0; i < pixels.size(); ++i) Lay(pixels[i], o.pixels[i], alpha);
}
void Sketch::Over(const Picture& o) {
  if (IsProbe()) return Widen({0, 0, width, height});
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x)
      if (const uint32_t c = o.At(x, y))
        Lay(pixels[size_t(y) * width + x], Rgb(c >> 16 & 255, c >> 8 & 255, c & 255, float(c >> 24) / 255),
            1);
}
void Sketch::Inside(const std::function<void(Sketch&)>& draw) {
  const bool wasInside = std::exchange(_isInside, true);
  draw(*this);
  _isInside = wasInside;
}
// Only the rim of the shape has to grow: where it is solid, nothing shows from below.
void Sketch::Outline(Ink color, float r) {
  const int n = int(std::ceil(r)), side = 2 * n + 1;
  if (IsProbe()) return Widen({_covered.x0 - n, _covered.y0 - n, _covered.x1 + n, _covered.y1 + n});
  std::vector<float> brush, grown(pixels.size(), 0);
  for (int dy = -n; dy <= n; ++dy)
    for (int dx = -n; dx <= n; ++dx)
      brush.push_back(std::clamp(r + .5f - std::hypot(float(dx), float(dy)), 0.f, 1.f));
  auto isSolid = [&](int x, int y) {
    return x < 0 || y < 0 || x >= width || y >= height || pixels[size_t(y) * width + x].a > .998f;
  };
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      const float a = pixels[size_t(y) * width + x].a;
      if (a <= 0 ||
          (isSolid(x, y) && isSolid(x - 1, y) && isSolid(x + 1, y) && isSolid(x, y - 1) && isSolid(x, y + 1)))
        continue;
      const int left = std::max(0, x - n), count = std::min(width - 1, x + n) - left + 1;
      for (int row = std::max(0, y - n); row <= std::min(height - 1, y + n); ++row) {
        float* to = &grown[size_t(row) * width + left];
        const float* strength = &brush[size_t(row - y + n) * side + (left - x + n)];
        for (int i = 0; i < count; ++i) to[i] = std::max(to[i], a * strength[i]);
      }
    }
  for (size_t i = 0; i < grown.size(); ++i) {
    Ink& d = pixels[i];
    float k = (1 - d.a) * grown[i];
    d = {d.r + color.r * k, d.g + color.g * k, d.b + color.b * k, d.a + k};
  }
}
void Sketch::Round(Vector2 away, float shadow, float shine) {
  constexpr int STEPS = 6;  // the nearer the edge, the more of them lead out of the shape
  ptrdiff_t steps[STEPS];
  int reach = 0;
  for (int i = 0; i < STEPS; ++i) {
    const Vector2 way = away * (float(i + 1) / STEPS);
    const int dx = int(std::lround(way.x)), dy = int(std::lround(way.y));
    steps[i] = ptrdiff_t(dy) * width + dx;
    reach = std::max({reach, std::abs(dx), std::abs(dy)});
  }
  if (IsProbe())
    return Widen({_covered.x0 - reach, _covered.y0 - reach, _covered.x1 + reach, _covered.y1 + reach});
  for (int y = reach; y < height - reach; ++y)
    for (int x = reach; x < width - reach; ++x) {
      Ink& c = pixels[size_t(y) * width + x];
      if (c.a <= 0) continue;
      float dark = 0, bright = 0;
      for (auto step : steps) {
        dark += c.a - std::min(c.a, (&c)[step].a);
        bright += c.a - std::min(c.a, (&c)[-step].a);
      }
      if (dark + bright == 0) continue;
      dark *= shadow / STEPS, bright *= shine / STEPS;
      // In its shadow a colour is laid over itself, which makes it richer, and a little warmer.
      auto turned = [&](float v, float warmth) {
        return v * (1 - dark * (1 - warmth * v / c.a)) + (c.a - v) * bright;
      };
      c = {turned(c.r, .94f), turned(c.g, .8f), turned(c.b, .84f), c.a};
    }
}
void Sketch::Blur(int r) {
  if (IsProbe()) return Widen({0, 0, width, height});
  for (bool across : {true, false, true, false}) {
    const int n = across ? width : height, lines = across ? height : width, step = across ? 1 : width;
    std::vector<Ink> line(n);
    const float k = 1.f / float(2 * r + 1);
    for (int j = 0; j < lines; ++j) {
      Ink* p = &pixels[across ? size_t(j) * width : size_t(j)];
      auto at = [&](int i) -> Ink& { return p[size_t(std::clamp(i, 0, n - 1)) * step]; };
      Ink s{0, 0, 0, 0};
      auto add = [&](const Ink& c, float f) {
        s = {s.r + c.r * f, s.g + c.g * f, s.b + c.b * f, s.a + c.a * f};
      };
      for (int i = -r; i <= r; ++i) add(at(i), 1);
      for (int i = 0; i < n; ++i) {
        line[i] = {s.r * k, s.g * k, s.b * k, s.a * k};
        add(at(i + r + 1), 1);
        add(at(i - r), -1);
      }
      for (int i = 0; i < n; ++i) at(i) = line[i];
    }
  }
}
void Sketch::RoundCorners(float r) {
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      float qx = std::fabs(float(x) + .5f - float(width) / 2) - float(width) / 2 + r;
      float qy = std::fabs(float(y) + .5f - float(height) / 2) - float(height) / 2 + r;
      if (qx <= 0 || qy <= 0) continue;
      float c = std::clamp(r - std::hypot(qx, qy) + .5f, 0.f, 1.f);
      Ink& d = pixels[size_t(y) * width + x];
      d = {d.r * c, d.g * c, d.b * c, d.a * c};
    }
}
Picture Sketch::Done() const {
  Picture p(width, height);
  auto q = [](float v) { return uint32_t(std::clamp(v, 0.f, 1.f) * 255 + .5f); };
  for (int y = 0; y < height; ++y)
    std::transform(&pixels[size_t(y) * width], &pixels[size_t(y) * width] + width, p.Row(y),
                   [&](const Ink& c) { return q(c.a) << 24 | q(c.r) << 16 | q(c.g) << 8 | q(c.b); });
  return p;
}
}  // namespace Engine

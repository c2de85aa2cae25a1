#include "Engine/Figure/FigureSheet.h"

#include <cstring>

#include "Engine/Draw/Threads.h"

namespace Engine {
std::string FigureSheet::Number(float v) {
  char text[24];
  std::snprintf(text, sizeof text, "%.4g", double(v));
  return text;
}
void FigureSheet::Bone(const std::string& name, const std::string& parent, float x, float y,
                       const std::string& more) {
  Say("bone " + name + " " + parent + " " + Number(x * kx + ox) + " " + Number(y * ky + oy) + " " + more);
}
void FigureSheet::Hit(const std::string& name, const std::string& bone, Rect at) {
  std::string text = "hit " + name + " " + bone;
  for (float v : {at.x * kx + ox, at.y * ky + oy, at.w * kx, at.h * ky}) text += " " + Number(v);
  Say(text);
}
void FigureSheet::Line(const std::string& name, const std::string& bone, const std::vector<Vector2>& points) {
  std::string text = "curve " + name + " " + bone;
  for (auto p : points) text += " " + Number(p.x * kx + ox) + "," + Number(p.y * ky + oy);
  Say(text);
}
void FigureSheet::Key(const std::string& when, const std::vector<Vector2>& from,
                      const std::vector<Vector2>& to) {
  std::string text = "key " + when;
  for (size_t i = 0; i < to.size(); ++i)
    text += " " + Number((to[i].x - from[i].x) * kx) + "," + Number((to[i].y - from[i].y) * ky);
  Say(text);
}
void FigureSheet::Draw(const std::string& name, float x, float y, float w, float h,
                       std::function<void(Sketch&)> draw, std::optional<Ink> outline, float detail) {
  const float z = _zoom * detail, margin = outline ? _line / z + 2 / z : 0;
  Rect at{x * kx + ox - margin, y * ky + oy - margin, w * kx + 2 * margin, h * ky + 2 * margin};
  if (at.y > bottom) at.w = at.h = 0, draw = [](Sketch&) {};
  const int width = std::max(2, int(std::ceil(at.w * z))), height = std::max(2, int(std::ceil(at.h * z)));
  at.w = float(width) / z;
  at.h = float(height) / z;
  _items.push_back({name, std::move(draw), outline, z, _line * detail, width, height, Vector2{kx, ky} * z,
                    Vector2{ox - at.x, oy - at.y} * z, away * z, at});
}
void FigureSheet::Again(const std::string& name, const std::string& of, float dx) {
  _copies.push_back({name, of, dx * kx});
}
void FigureSheet::Mirror(const std::string& name, const std::string& of, float middle) {
  auto copy = std::ranges::find(_copies, of, &Copy::name);
  _copies.push_back(copy == _copies.end() ? Copy{name, of} : *copy);
  auto& added = _copies.back();
  added.name = name, added.dx = 2 * (middle * kx + ox), added.mirror = true;
}
void FigureSheet::Below(const std::string& name, const std::string& of, float top) {
  _copies.push_back({.name = name, .of = of, .top = top * ky + oy});
}
void FigureSheet::OneSided(const std::string& kind, const std::string& image, const std::string& bones,
                           float middle) {
  const std::string turned = image + "<";
  Mirror(turned, image, middle);
  Part(kind + " " + image + " " + bones + " alpha=!mirrored");
  Part(kind + " " + turned + " " + Replace(bones, ".R", ".L") + " alpha=mirrored");
}
void FigureSheet::Paint(Item& item) {
  auto draw = [&](Sketch sketch, int left, int top) {
    sketch.sx = item.scale.x, sketch.sy = item.scale.y;
    sketch.ox = item.offset.x - float(left), sketch.oy = item.offset.y - float(top);
    item.draw(sketch);
    if (item.outline) {
      sketch.Round(item.away, .46f, .12f);
      sketch.Outline(*item.outline, item.line);
    }
    return sketch;
  };
  // Most shapes fill a small part of their sheet.
  const PixelBox seen = draw(Sketch::Probe(item.width, item.height), 0, 0).Covered();
  if (seen.IsEmpty()) return void(item.picture = Picture(item.width, item.height));
  const Picture drawn = draw(Sketch(seen.x1 - seen.x0, seen.y1 - seen.y0), seen.x0, seen.y0).Done();
  if (item.outline) return Trim(item, drawn, seen.x0, seen.y0);
  item.picture = Picture(item.width, item.height);
  for (int y = 0; y < drawn.height(); ++y)
    std::copy_n(drawn.Row(y), drawn.width(), item.picture.Row(seen.y0 + y) + seen.x0);
}
// Keeps what can be seen of it, and a pixel around that for smooth edges.
void FigureSheet::Trim(Item& item, const Picture& drawn, int left, int top) {
  int x0 = drawn.width(), y0 = drawn.height(), x1 = 0, y1 = 0;
  for (int y = 0; y < drawn.height(); ++y) {
    const uint32_t* row = drawn.Row(y);
    for (int x = 0; x < drawn.width(); ++x)
      if (row[x] >> 24) x0 = std::min(x0, x), x1 = std::max(x1, x), y0 = std::min(y0, y), y1 = y;
  }
  if (x0 > x1) return void(item.picture = Picture(item.width, item.height));
  x0 = std::max(0, x0 - 1), y0 = std::max(0, y0 - 1);
  item.width = std::min(drawn.width() - 1, x1 + 1) - x0 + 1;
  item.height = std::min(drawn.height() - 1, y1 + 1) - y0 + 1;
  item.picture = drawn.Part(x0, y0, item.width, item.height);
  const float z = item.zoom;
  item.at = {item.at.x + float(left + x0) / z, item.at.y + float(top + y0) / z, float(item.width) / z,
             float(item.height) / z};
}
std::shared_ptr<FigureModel> FigureSheet::Finish() {
  Parallel(int(_items.size()), [&](int i) { Paint(_items[i]); });
  std::vector<Item*> order;
  for (auto& i : _items) order.push_back(&i);
  std::ranges::stable_sort(order, std::greater(), [](Item* i) { return i->height; });
  double area = 0;
  int widest = 0;
  for (auto* i : order) {
    area += double(i->width + 2) * (i->height + 2);
    widest = std::max(widest, i->width + 2);
  }
  const int width = (std::max(widest, int(std::sqrt(area * 1.1))) + 15) / 16 * 16;
  int x = 0, y = 0, row = 0;
  std::vector<std::pair<int, int>> places;
  for (auto* i : order) {
    if (x + i->width + 2 > width) x = 0, y += std::exchange(row, 0);
    places.emplace_back(x + 1, y + 1);
    x += i->width + 2;
    row = std::max(row, i->height + 2);
  }
  Picture sheet(width, y + row);
  std::string images;
  for (size_t k = 0; k < order.size(); ++k) {
    const Item& i = *order[k];
    auto [left, top] = places[k];
    const Picture& done = i.picture;
    for (int r = 0; r < done.height(); ++r)
      std::memcpy(sheet.Row(top + r) + left, done.Row(r), size_t(done.width()) * 4);
    auto say = [&](const std::string& name, float at, float w, float from = -1e9f) {
      const int cut = std::clamp(int((from - i.at.y) * i.zoom), 0, done.height() - 1);  // rows left out
      const float y = float(cut) / i.zoom;
      images += "image " + name;
      for (int v : {left, top + cut, done.width(), done.height() - cut}) images += " " + std::to_string(v);
      for (float v : {at, i.at.y + y, w, i.at.h - y}) images += " " + Number(v);
      images += "\n";
    };
    say(i.name, i.at.x, i.at.w);
    for (auto& c : _copies)
      if (c.of == i.name) {
        const float from = c.top.value_or(i.at.y);
        c.mirror ? say(c.name, c.dx - i.at.x, -i.at.w, from) : say(c.name, i.at.x + c.dx, i.at.w, from);
      }
  }
  return std::make_shared<FigureModel>(_text + images + _parts, sheet);
}
}  // namespace Engine

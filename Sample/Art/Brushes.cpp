#include "Sample/Art/Brushes.h"

#include "Engine/Draw/Text.h"

using namespace Engine;

namespace Brushes {
void Bokeh(Sketch& p, Chance& r, int n, float w, float h, const std::vector<Ink>& colors, float small,
           float large, float alpha) {
  for (int i = 0; i < n; ++i) {
    float x = r.Real(0, w), y = r.Real(0, h), q = r.Real(small, large);
    Ink c = colors[r.Of(int(colors.size()))];
    p.Fill(Path().Ellipse(x, y, q, q), Wash::Radial(x, y, q, Faint(c, alpha * .5f), Faint(c, alpha)));
  }
}
void Sparkle(Sketch& p, float x, float y, float r, Ink c) {
  p.Fill(Path()
             .Move(x, y - r)
             .Bend(x, y, x + r, y)
             .Bend(x, y, x, y + r)
             .Bend(x, y, x - r, y)
             .Bend(x, y, x, y - r),
         c);
}
void Rays(Sketch& p, Vector2 from, int count, float reach, const Wash& wash) {
  const float width = PI / float(count);
  const auto at = [&](float angle) { return from + Vector2{std::cos(angle), std::sin(angle)} * reach; };
  for (int i = 0; i < count; ++i) {
    const float start = (2 * float(i) + .5f) * width;
    const Vector2 a = at(start), b = at(start + width);
    p.Fill(Path().Move(from.x, from.y).Line(a.x, a.y).Line(b.x, b.y), wash);
  }
}
void Cloud(Sketch& p, float x, float y, float s, Ink c) {
  Path q;
  q.Ellipse(x - 62 * s, y, 44 * s, 28 * s)
      .Ellipse(x - 18 * s, y - 22 * s, 50 * s, 42 * s)
      .Ellipse(x + 34 * s, y - 12 * s, 44 * s, 34 * s)
      .Ellipse(x + 74 * s, y + 4 * s, 34 * s, 24 * s);
  q.Round(x - 100 * s, y, 204 * s, 28 * s, 14 * s);
  p.Fill(q, Down(c, y - 10 * s, Faint(c, 0), y + 28 * s));  // it ends in haze
}
void Skyline(Sketch& p, Chance& r, float ground, float high, Ink c, Ink windows) {
  for (float x = -20; x < 1940;) {
    float w = r.Real(60, 130), h = r.Real(high * .35f, high);
    p.Fill(Path().Round(x, ground - h, w, h + 4, 4), Down(c, ground - h, Light(c, .25f), ground));
    if (r.Of(4) == 0) p.Fill(Path().Stroke({{x + w / 2, ground - h}, {x + w / 2, ground - h - 40}}, 4), c);
    for (float wy = ground - h + 16; wy < ground - 20; wy += 26)
      for (float wx = x + 12; wx < x + w - 16; wx += 22)
        if (r.Of(3)) p.Fill(Path().Round(wx, wy, 10, 13, 1), Faint(windows, r.Real(.25f, .8f)));
    x += w - r.Real(0, 12);
  }
}

Sketch FromPicture(const Picture& picture) {
  Sketch sketch(picture.width(), picture.height());
  for (int y = 0; y < picture.height(); ++y)
    std::transform(
        picture.Row(y), picture.Row(y) + picture.width(), &sketch.pixels[size_t(y) * sketch.width],
        [](uint32_t c) { return Rgb(c >> 16 & 255, c >> 8 & 255, c & 255, float(c >> 24) / 255); });
  return sketch;
}
Picture Overpaint(Picture picture, float width, const std::function<void(Painter&)>& draw) {
  Painter on;
  on.at.a = on.at.d = float(picture.width()) / width;
  draw(on);
  on.PaintOn(picture, {0, 0, float(picture.width()), float(picture.height())});
  return picture;
}
void WriteCentred(Painter& on, const char* words, Vector2 middle, float size, Color color) {
  const TextStyle style{
      .size = size, .weight = Weight::BOLD, .align = Align::CENTRE, .wrap = false, .dots = false};
  const TextLayout text(words, style, TextLayout(words, style, 0).size.w);
  text.Paint(on, {middle.x - text.size.w / 2, middle.y - text.size.h / 2}, {.color = color});
}
Picture Write(Sketch sketch, std::initializer_list<Words> all) {
  constexpr float WIDTH = 900;
  return Overpaint(sketch.Done(), WIDTH, [&](Painter& on) {
    for (auto& w : all) {
      TextLayout text(w.text, {.size = w.size, .weight = Weight::EXTRA, .wrap = false, .spacing = w.spacing},
                      0);
      text.Paint(on, {(WIDTH - text.size.w) / 2, w.y},
                 {.color = w.color, .outline = w.edge, .outlineWidth = w.edge.a ? w.size * .08f : 0});
    }
  });
}
}  // namespace Brushes

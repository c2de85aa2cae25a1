#include "Sample/Art/Scene.h"

#include "Engine/Draw/ColorText.h"
#include "Sample/Art/IdolPictures.h"
#include "Sample/Art/ItemDrawings.h"
#include "Sample/Art/Places.h"
#include "Sample/Server/Content.h"

using namespace Engine;
using Sample::Content;

static Act ReadAct(const Value& row) {
  auto text = [&](const char* field) { return row[field].Or(std::string()); };
  return {text("place"), text("face"), text("pose"), text("left"), text("right")};
}
Act ActOf(int unit) {
  auto* act = Content::Find("CostumeAct", "unit_id", unit);
  return act ? ReadAct(Value(*act)) : Act{"stage", "happy", "wave"};
}

static Affine At(Scene::Spot spot, Vector2 middle) {  // of a drawing with this middle
  const float angle = spot.lean * TURN / 360, c = spot.size * std::cos(angle),
              s = spot.size * std::sin(angle);
  return Affine{c, s, -s, c, {spot.x, spot.y}} * Affine{1, 0, 0, 1, {-middle.x, -middle.y}};
}

Scene::Scene(const ArtOrder& o, std::string_view place)
    : _layer(o.width, o.height), _scenery(*Places::In(place)) {
  const float zoom = std::max(float(o.width) / 1920, float(o.height) / 1080), w = float(o.width) / zoom,
              h = float(o.height) / zoom;
  Sketch ground(o.width, o.height);
  ground.Show((1920 - w) / 2, (1080 - h) / 2, w, h);
  _view = {zoom, 0, 0, zoom, {ground.ox, ground.oy}};
  Brushes::Chance chance{std::string(place)};
  _scenery.paint(ground, chance);
  ground.Blur(std::max(1, o.width / 600));
  _picture = ground.Done();
}

void Scene::Idol(int unit, Spot face, const Act& act) {
  constexpr Vector2 FACE{500, 540};
  const IdolLook look = UnitLook(unit);
  const Affine own = At(face, FACE) * ToBust(look), place = _view * own;
  const Figure figure = PosedIdol(look, act.face, act.pose, _view.a * face.size / LARGE_HEAD);
  std::vector<Vertex> corners;
  figure.Triangles(corners, place);
  FillTriangles(_layer, figure.model->picture, corners);
  Rect part{corners[0].at.x, corners[0].at.y};
  for (auto& corner : corners) part = part.Around({corner.at.x, corner.at.y, 1, 1});
  for (auto& [side, thing] : {std::pair{".L", act.left}, {".R", act.right}}) {
    if (thing.empty()) continue;
    auto point = [&](const std::string& bone) {
      return own(figure.BonePoint(figure.model->FindBone(bone + side)));
    };
    const Vector2 wrist = point("hand"), along = wrist - point("fore"), palm = wrist + along * .26f;
    part = part.Around(Draw(thing, {palm.x, palm.y, 1.2f * face.size, face.lean}));
  }
  Lay(part, face.size);
}
Rect Scene::Draw(const std::string& thing, Spot middle) {
  constexpr float SIDE = 200;  // of the drawings of things
  const float zoom = _view.a * middle.size;
  const int side = int(std::ceil(SIDE * zoom));
  Sketch drawing(side, side);
  drawing.Show(0, 0, SIDE, SIDE);
  const size_t look = std::min(thing.find('#'), thing.size());  // its colour may follow
  const Color ink = ParseColor(thing.substr(look)).value_or(Palette::PINK);
  DrawItem(drawing, thing.substr(0, look), Rgb(ink.r, ink.g, ink.b));
  const Picture picture = drawing.Done();
  const Affine place = _view * At(middle, {SIDE / 2, SIDE / 2});
  auto corner = [&](float x, float y) {
    return Vertex{place({x * SIDE, y * SIDE}), {}, {x * float(side), y * float(side)}};
  };
  FillTriangles(
      _layer, picture,
      std::array{corner(0, 0), corner(1, 0), corner(1, 1), corner(0, 0), corner(1, 1), corner(0, 1)});
  return Bounds(place, {0, 0, SIDE, SIDE});
}
void Scene::Thing(const std::string& name, Spot middle) { Lay(Draw(name, middle), middle.size); }

// Dims the side that lies away from the light, brightens the rim toward it, and lays all that over the
// picture.
void Scene::Lay(Rect part, float size) {
  const int left = std::max(0, int(part.x)), top = std::max(0, int(part.y)),
            right = std::min(_layer.width(), int(part.x + part.w) + 1),
            bottom = std::min(_layer.height(), int(part.y + part.h) + 1);
  const float unit = _view.a * size;
  const int side = _scenery.side > 0 ? 1 : -1, line = std::max(1, int(7 * unit)),
            rim = line + std::max(1, int(9 * unit)), dusk = int(46 * unit);
  // Who goes on beyond the picture has no rim there.
  auto outside = [&](int x, int y) {
    return x < 0 || y < 0 || x >= _layer.width() || y >= _layer.height() ? 255 : 0;
  };
  auto solid = [&](int x, int y) {
    return x < left || y < top || x >= right || y >= bottom ? outside(x, y) : int(_layer.At(x, y) >> 24);
  };
  Picture lit(std::max(0, right - left), std::max(0, bottom - top));
  const Ink glow = _scenery.glow, shade = _scenery.shade;
  for (int y = top; y < bottom; ++y)
    for (int x = left; x < right; ++x) {
      const uint32_t c = _layer.At(x, y);
      const int a = int(c >> 24);
      if (!a) continue;
      float dim = side > 0 ? float(right - x) : float(x - left);
      dim = std::clamp(dim / float(right - left) * 1.5f - .55f, 0.f, 1.f) * .6f;
      if (solid(x - side * dusk, y + dusk / 4) < 128) dim += .4f;
      const float bright =
          solid(x + side * line, y - line / 2) > 128 && solid(x + side * rim, y - rim / 2) < 128 ? .5f : 0;
      auto channel = [&](int shift, float dark, float light) {
        const float v = float(c >> shift & 255) * (1 - dim * (1 - dark));
        return uint32_t(v + (light * float(a) - v) * bright) << shift;
      };
      lit.Row(y - top)[x - left] = uint32_t(a) << 24 | channel(16, shade.r, glow.r) |
                                   channel(8, shade.g, glow.g) | channel(0, shade.b, glow.b);
    }
  Painter on;
  on.Show(lit, {float(left), float(top), float(lit.width()), float(lit.height())});
  on.PaintOn(_picture, {0, 0, float(_picture.width()), float(_picture.height())});
  for (int y = top; y < bottom; ++y) std::fill_n(_layer.Row(y) + left, right - left, 0);
}

Picture Scene::Play(const ArtOrder& order, const std::string& name, const std::vector<int>& cast,
                    std::string place) {
  std::vector<const Value*> rows;
  for (auto& row : Content::Table("Scene"))
    if (row["scene"] == name) rows.push_back(&row);
  if (place.empty() && !rows.empty()) place = ReadAct(*rows[0]).place;
  if (place.empty() && !cast.empty()) place = ActOf(cast[0]).place;
  Scene scene(order, place);
  for (auto* row : rows) {
    const Spot spot{(*row)["x"].Or(0.f), (*row)["y"].Or(0.f), (*row)["size"].Or(1.f), (*row)["lean"].Or(0.f)};
    const std::string who = (*row)["who"].ToText();
    const size_t number = size_t(std::atoi(who.c_str()));
    if (!number) {
      scene.Thing(who, spot);
      continue;
    }
    const int unit = number <= cast.size() ? cast[number - 1] : int(number);
    const Act act = ReadAct(*row);
    scene.Idol(unit, spot, act.face.empty() ? ActOf(unit) : act);
  }
  return scene.Done();
}

/*
 * Composes a picture from a blurred background and the figures and things laid on it one by one.
 * Each is first drawn into `_layer`, through `_view` from 1920 by 1080 units to pixels; `Lay` then
 * lights it if it is an idol, puts it onto `_picture` and empties that part of the layer again.
 * The order of calls is therefore the order of depth, and the layer has to be empty between them.
 * `Play` does all this from the rows of the content.
 */
#include "Sample/Art/Scene.h"

#include "Engine/Draw/ColorText.h"
#include "Sample/Art/IdolPictures.h"
#include "Sample/Art/Places.h"
#include "Sample/Server/Content.h"

using namespace Engine;
using Sample::Content;

// Values stand in the order of Act's fields. A missing text becomes empty, which later means an
// empty hand, or for the face that the costume's act is used.
static Act ReadAct(const Value& row) {
  auto text = [&](const char* field) { return row[field].Or(std::string()); };
  return {text("place"), text("face"), text("pose"), text("left"), text("right"), row["turn"].Or(0.f)};
}
Act ActOf(int unit) {
  auto* act = Content::Find("CostumeAct", "unit_id", unit);
  return act ? ReadAct(Value(*act)) : Act{"stage", "happy", "wave"};
}

// Read from the right: the middle goes to the origin, is scaled and turned there, then moved to
// the spot. With size 2, no lean, middle (100, 100) and spot (960, 540), the point (110, 100)
// lands on (980, 540).
static Affine At(Scene::Spot spot, Vector2 middle) {  // of a drawing with this middle
  const float angle = spot.lean * TURN / 360, c = spot.size * std::cos(angle),
              s = spot.size * std::sin(angle);
  return Affine{c, s, -s, c, {spot.x, spot.y}} * Affine{1, 0, 0, 1, {-middle.x, -middle.y}};
}

Act ActIn(const std::string& scene, int number) {
  for (auto& row : Content::Table("Scene"))
    if (row["scene"] == scene && row["who"] == std::to_string(number)) return ReadAct(row);
  return {};
}

Scene::Scene(const ArtOrder& o, std::string_view place)
    : _layer(o.width, o.height), _scenery(Places::Named(place)) {
  // The larger ratio fills the whole picture and cuts the rest evenly. For 900 by 300 zoom is
  // .46875, so w is 1920, h is 640 and the view begins at y 220.
  const float zoom = std::max(float(o.width) / 1920, float(o.height) / 1080), w = float(o.width) / zoom,
              h = float(o.height) / zoom;
  Sketch ground(o.width, o.height);
  ground.Show((1920 - w) / 2, (1080 - h) / 2, w, h);
  // Taken after Show, so that figures get the same zoom and offset as the scenery.
  _view = {zoom, 0, 0, zoom, {ground.ox, ground.oy}};
  Brushes::Chance chance{std::string(place)};
  _scenery.paint(ground, chance);
  ground.Blur(std::max(1, o.width / 600));
  _picture = ground.Done();
}

static void Set(Figure& figure, const std::string& channel, float to) {
  figure.shown[size_t(figure.model->Channels(channel)[0])] = to;
}
void Scene::Idol(int unit, Spot face, const Act& act) {
  constexpr Vector2 FACE{500, 540};
  constexpr float LEANING = 100;  // brings one side of her up
  const IdolLook look = UnitLook(unit);
  // `own` ends in scene units, in which Hold needs the hand for its Spot; `place` goes on to
  // pixels.
  const Affine own = At(face, FACE) * ToBust(look), place = _view * own;
  // The last argument is the picture's lower edge taken back into the figure's own space, with
  // LEANING to spare so that a leaning figure does not end above it.
  Figure figure = PosedIdol(look, act.face, act.pose, _view.a * face.size / LARGE_HEAD, act.turn,
                            place.Back({0, float(_layer.height())}).y + LEANING);
  const std::pair<const std::string&, std::string> held[] = {{act.left, ".L"}, {act.right, ".R"}};
  // The grips close before the figure is drawn, and Hold gets the same figure, so its hand bones
  // match what is seen.
  for (auto& [thing, side] : held)
    if (!thing.empty()) Set(figure, "grip" + side, 1);
  Rect part = Draw(figure, place);
  for (auto& [thing, side] : held)
    if (!thing.empty()) part = part.Around(Hold(thing, side, figure, own, face));
  Lay(part, face.size);
}
Rect Scene::Draw(const Figure& figure, const Affine& place) {
  std::vector<Vertex> corners;
  figure.Triangles(corners, place);
  FillTriangles(_layer, figure.model->picture, corners);
  // Needs at least one corner. The box starts at the first one, not at zero, or it would reach to
  // the picture's corner.
  Rect part{corners[0].at.x, corners[0].at.y};
  for (auto& corner : corners) part = part.Around({corner.at.x, corner.at.y, 1, 1});
  return part;
}
Rect Scene::Hold(const std::string& thing, const std::string& side, Figure figure, const Affine& own,
                 Spot face) {
  auto point = [&](const std::string& bone) {
    return own(figure.BonePoint(figure.model->FindBone(bone + side)));
  };
  // `arm` points from the wrist back to the forearm, so the palm lies a fifth of it beyond the
  // wrist: wrist (500, 800) and forearm (600, 800) give (480, 800).
  const Vector2 wrist = point("hand"), arm = point("fore") - wrist, palm = wrist - arm * .2f;
  const Rect part =
      Draw(thing, {palm.x, palm.y, 1.25f * face.size, face.lean}, arm * (1 / Length(arm)), side == ".R");
  // Before it lie only the fingers round a handle, or a thumb.
  auto hand = std::make_shared<FigureModel>(*figure.model);
  // Works on a copy of the model, as the other hand still needs all parts. For the left side
  // "fist.L" or "pinch.L" remains, drawn over the thing.
  std::erase_if(hand->parts, [name = (HandleOf(thing) ? "fist" : "pinch") + side](auto& other) {
    return other.name != name;
  });
  figure.model = hand;
  Set(figure, "pinch" + side, 1);
  return part.Around(Draw(figure, _view * own));
}
// Where a thing is held that has no handle: a little within its edge.
static Vector2 EdgeToward(Vector2 arm, const Sketch& drawing) {
  constexpr float DEPTH = 4;
  const Vector2 middle = Vector2{float(drawing.width), float(drawing.height)} * .5f;
  Vector2 at = middle;
  // Goes outward pixel by pixel, so `arm` must have length 1. The last solid pixel counts, and
  // holes on the way do not end the search.
  for (float way = 0; way < middle.x - 1; ++way) {
    const Vector2 pixel = middle + arm * way;
    if (drawing.pixels[size_t(pixel.y) * size_t(drawing.width) + size_t(pixel.x)].a > 0) at = pixel;
  }
  // From pixels back to drawing units: at 400 pixels for 200 units, an edge at (350, 200) becomes
  // (175, 100), then (171, 100) with an arm to the right.
  return at * (1 / drawing.sx) - arm * DEPTH;
}
Rect Scene::Draw(const std::string& thing, Spot spot, Vector2 arm, bool isRight) {
  constexpr float SIDE = 200, LINE = 4;  // of the drawings of things, and of all outlines
  const float zoom = _view.a * spot.size;
  const int side = int(std::ceil(SIDE * zoom));
  Sketch drawing(side, side);
  drawing.Show(0, 0, SIDE, SIDE);
  // Without '#' find gives npos, at which substr would throw; size() is allowed and leaves an
  // empty colour, for which PINK stands in if it cannot be parsed.
  const size_t look = std::min(thing.find('#'), thing.size());  // its colour may follow
  const Color ink = ParseColor(thing.substr(look)).value_or(Palette::PINK);
  DrawThing(drawing, thing.substr(0, look), Rgb(ink.r, ink.g, ink.b));
  drawing.Outline(Rgb(96, 56, 84), LINE * _view.a);
  const auto handle = HandleOf(thing);
  Vector2 at{SIDE / 2, SIDE / 2};
  if (arm != Vector2{}) at = handle ? *handle : EdgeToward(arm, drawing);
  const bool isMirrored = handle && isRight;
  // The mirror sends x to 2 * at.x - x, so the handle itself stays in the hand: with at.x 60, 50
  // becomes 70.
  const Affine place = _view * At(spot, at) * (isMirrored ? Affine{-1, 0, 0, 1, {2 * at.x, 0}} : Affine{});
  const Picture picture = drawing.Done();
  auto corner = [&](float x, float y) {
    return Vertex{place({x * SIDE, y * SIDE}), {}, {x * float(side), y * float(side)}};
  };
  FillTriangles(
      _layer, picture,
      std::array{corner(0, 0), corner(1, 0), corner(1, 1), corner(0, 0), corner(1, 1), corner(0, 1)});
  return Bounds(place, {0, 0, SIDE, SIDE});
}
// Size 0 tells Lay to leave out the lighting.
void Scene::Thing(const std::string& look, Spot middle) { Lay(Draw(look, middle), 0); }

void Scene::Frame(Ink ink) {
  constexpr float WIDE = 74, LINE = 14;
  const Ink light = Light(ink, .25f);
  auto color = [](Ink c) { return Color{uint8_t(c.r * 255), uint8_t(c.g * 255), uint8_t(c.b * 255)}; };
  const float side = WIDE * _view.a, line = LINE * _view.a, w = float(_picture.width()),
              h = float(_picture.height());
  Painter on;
  on.Box({0, 0, w, h},
         {.top = Color::Clear(), .bottom = Color::Clear(), .border = side, .line = color(light)});
  on.Box({side, side, w - 2 * side, h - 2 * side},
         {.top = Color::Clear(), .bottom = Color::Clear(), .border = line, .line = Palette::WHITE});
  on.PaintOn(_picture, {0, 0, w, h});
}
// Lays what was drawn over the picture. Somebody of a size is dimmed on the side that lies away from the
// light, and her rim shines toward it.
void Scene::Lay(Rect part, float size) {
  // Rounded outward and cut to the layer: x 10.6 with w 20 gives left 10 and right 31.
  const int left = std::max(0, int(part.x)), top = std::max(0, int(part.y)),
            right = std::min(_layer.width(), int(part.x + part.w) + 1),
            bottom = std::min(_layer.height(), int(part.y + part.h) + 1);
  if (left >= right || top >= bottom) return;
  Picture drawn = _layer.Part(left, top, right - left, bottom - top);
  if (size > 0) drawn = Lit(drawn, left, top, size);
  Painter on;
  on.Show(drawn, {float(left), float(top), float(drawn.width()), float(drawn.height())});
  on.PaintOn(_picture, {0, 0, float(_picture.width()), float(_picture.height())});
  // Empties just what was laid. Anything drawn outside `part` would stay and turn up with a later
  // figure.
  for (int y = top; y < bottom; ++y) std::fill_n(_layer.Row(y) + left, right - left, 0);
}
Picture Scene::Lit(const Picture& figure, int left, int top, float size) const {
  const float unit = _view.a * size;
  const int width = figure.width(), height = figure.height(), side = _scenery.side > 0 ? 1 : -1,
            line = int(7 * unit), rim = line + int(9 * unit), dusk = int(46 * unit);
  constexpr int FINE = 5;  // pixels from the edge: a thinner rim would only look ragged
  // How solid she is there; who goes on beyond the picture has no rim at its edge.
  auto solid = [&](int x, int y) -> float {
    if (x >= 0 && y >= 0 && x < width && y < height) return float(figure.At(x, y) >> 24) / 255;
    // Beyond the figure's rectangle it is empty, but beyond the picture it counts as solid, so a
    // cut edge gets neither rim nor dusk.
    return x + left < 0 || y + top < 0 || x + left >= _picture.width() || y + top >= _picture.height();
  };
  const Ink glow = _scenery.glow, shade = Mix(_scenery.shade, Rgb(255, 218, 206), .4f);  // skin stays warm
  Picture lit(width, height);
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      const uint32_t c = figure.At(x, y), alpha = c >> 24;
      if (!alpha) continue;
      const float away = float(side > 0 ? width - x : x) / float(width);
      // Starts at about .47 of the width away from the light and reaches .3 at .9; the two steps
      // below add up to .15 each.
      float dim = std::clamp(.7f * away - .33f, 0.f, .3f);
      for (int far : {dusk / 2, dusk}) dim += .15f * (1 - solid(x - side * far, y + far / 4));  // in steps
      float shine = 0;
      // Bright where the nearer point toward the light is solid and the farther is not. At unit 1
      // that is a band from 7 to 16 pixels inside the edge; at .3 rim is 4 and there is none.
      if (rim > FINE) shine = solid(x + side * line, y - line / 2) - solid(x + side * rim, y - rim / 2);
      shine = std::max(0.f, shine) / 2;
      auto channel = [&](int shift, float dark, float light) {
        const float dimmed = float(c >> shift & 255) * (1 - dim * (1 - dark));
        // The light is multiplied by alpha because the colours are too; otherwise soft edges would
        // glow.
        return uint32_t(dimmed + (light * float(alpha) - dimmed) * shine) << shift;
      };
      lit.Row(y)[x] = alpha << 24 | channel(16, shade.r, glow.r) | channel(8, shade.g, glow.g) |
                      channel(0, shade.b, glow.b);
    }
  return lit;
}

Picture Scene::Play(const ArtOrder& order, const std::string& name, const std::vector<int>& cast,
                    std::string place) {
  std::vector<const Value*> rows;
  for (auto& row : Content::Table("Scene"))
    if (row["scene"] == name) rows.push_back(&row);
  // A place handed in wins, then that of the first row, then that of the first idol's costume. It
  // must be settled before the Scene is made, which paints it at once.
  if (place.empty() && !rows.empty()) place = ReadAct(*rows[0]).place;
  if (place.empty() && !cast.empty()) place = ActOf(cast[0]).place;
  Scene scene(order, place);
  for (auto* row : rows) {
    const Spot spot{(*row)["x"].Or(0.f), (*row)["y"].Or(0.f), (*row)["size"].Or(1.f), (*row)["lean"].Or(0.f)};
    const std::string who = (*row)["who"].ToText();
    // Text that does not begin with a number gives 0 and names a thing.
    const size_t number = size_t(std::atoi(who.c_str()));
    if (!number) {
      scene.Thing(who, spot);
      continue;
    }
    // With a cast of three, 2 means cast[1], while 100101 lies beyond it and is itself the unit.
    const int unit = number <= cast.size() ? cast[number - 1] : int(number);
    if (!unit) continue;  // nobody has this place
    const Act act = ReadAct(*row);
    // An empty face swaps the whole act, hands and turn included, for the costume's.
    scene.Idol(unit, spot, act.face.empty() ? ActOf(unit) : act);
  }
  return scene.Done();
}

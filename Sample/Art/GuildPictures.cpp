// The pictures of a group's home, its fund and its boss hunt.
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolPictures.h"

using namespace Engine;
using namespace Brushes;

namespace {
constexpr float SIZE = 100, MIDDLE = SIZE / 2;

// Three idols at the place that the project is about.
Picture Project(const ArtOrder& order) {
  constexpr const char* PLACES[] = {"passersby_01", "lesson_0002", "field_0001", "room_0002", "night_0003",
                                    "stage_0001",   "dream_0004",  "field_0005", "stage_0006"};
  constexpr int IDOLS[] = {100101, 200201, 300301, 400401, 500501, 600601,
                           100701, 200801, 300901, 401001, 501101};
  constexpr float WIDTH = 640, HEIGHT = 452;
  const size_t number = size_t(std::max(order.Number(0), 1) - 1);
  const std::string address = Format("Bg/fund/bg_{0}.png", PLACES[number % std::size(PLACES)]);
  const bool isAtHome = address.find("room") != address.npos;
  Sketch idols(order.width, order.height);
  auto stand = [&](size_t who, float x, float top, float height, const char* face, const char* pose) {
    const float width = height * WIDTH / HEIGHT;
    idols.Show(500 - width * x, top, width, height);
    IdolLook look = UnitLook(IDOLS[(3 * number + who) % std::size(IDOLS)]);
    if (isAtHome) look.costume = Costume::CASUAL;
    PaintIdol(idols, look, face, pose);
  };
  stand(1, .2f, -260, 1560, "wink", "wave");
  stand(2, .8f, -260, 1560, "happy", "hail");
  stand(0, .5f, -100, 1340, "joy", "heart");

  const Picture place = PaintArt(address, {float(order.width), float(order.height)});
  Sketch sketch = order.Sheet(WIDTH, HEIGHT);
  for (int y = 0; y < sketch.height; ++y)
    for (int x = 0; x < sketch.width; ++x) {
      const uint32_t c = place.At(x, y);
      sketch.pixels[size_t(y) * sketch.width + x] = Rgb(c >> 16 & 255, c >> 8 & 255, c & 255);
    }
  sketch.Over(idols);
  Chance chance(order.name);
  for (int i = 0; i < 9; ++i)
    Sparkle(sketch, chance.Real(20, WIDTH - 20), chance.Real(14, 90), chance.Real(6, 16), WHITE);
  sketch.RoundCorners(float(order.height) / 22);
  return sketch.Done();
}

// Bronze, silver and gold.
Picture Star(const ArtOrder& order) {
  const Ink metals[]{Rgb(232, 146, 84), Rgb(150, 172, 214), Rgb(252, 190, 30)},
      metal = metals[std::clamp(order.Number(0), 1, 3) - 1];
  Sketch sketch = order.Sheet(SIZE, SIZE);
  sketch.Fill(Path().Star(MIDDLE, 54, 50, 5, .54f), Dark(metal, .25f));
  sketch.Fill(Path().Star(MIDDLE, 54, 42, 5, .54f), Down(Light(metal, .6f), 12, metal, 80));
  return sketch.Done();
}
Sketch Token(const ArtOrder& order, Ink tone) {
  Sketch sketch = order.Sheet(SIZE, SIZE);
  sketch.Fill(Path().Ellipse(MIDDLE, MIDDLE, 46, 46), Dark(tone, .15f));
  sketch.Fill(Path().Ellipse(MIDDLE, MIDDLE, 42, 42), Light(tone, .75f));
  sketch.Fill(Path().Ellipse(MIDDLE, MIDDLE, 37, 37), Down(Light(tone, .3f), 13, tone, 87));
  return sketch;
}
Picture SupportPoint(const ArtOrder& order) {
  Sketch sketch = Token(order, Rgb(255, 84, 150));
  sketch.Fill(Path().Heart(MIDDLE, 52, 23), WHITE);
  Sparkle(sketch, 78, 22, 16, Rgb(255, 240, 150));
  return sketch.Done();
}
Picture Activity(const ArtOrder& order) {
  Sketch sketch = Token(order, Rgb(20, 176, 146));
  sketch.Fill(Path().Round(33, 26, 6, 50, 3).Polygon({{38, 28}, {74, 28}, {65, 41}, {74, 54}, {38, 54}}),
              WHITE);
  return sketch.Done();
}

// Over the hunt's backdrop: the grid of a virtual stage, and the column of light in which its boss stands.
Picture Hologram(const ArtOrder& order) {
  constexpr float WIDTH = 1920, HEIGHT = 1080, HORIZON = 700, STAND = 720;
  const Ink night = Rgb(44, 30, 110), beam = Rgb(130, 240, 255);
  Chance chance(order.name);
  Sketch sketch = order.Sheet(WIDTH, HEIGHT);
  sketch.Cover(Down(Faint(night, .78f), 0, Faint(night, .42f), HORIZON));
  sketch.Fill(Path().Round(0, HORIZON, WIDTH, HEIGHT - HORIZON, 0),
              Down(Faint(night, .3f), HORIZON, Faint(night, .8f), HEIGHT));
  Path grid;
  for (int i = -14; i <= 20; ++i)
    grid.Stroke({{STAND + float(i) * 64, HORIZON}, {STAND + float(i) * 250, HEIGHT}}, 1.5f, 4);
  for (int i = 0; i < 8; ++i) grid.Round(0, HORIZON + 7.f * float(i * i), WIDTH, 1.5f + .4f * float(i), 0);
  sketch.Fill(grid, Faint(beam, .45f));
  sketch.Cover(Wash::Radial(STAND, 480, 640, Faint(beam, .6f), Faint(beam, 0)));
  for (int ring = 0; ring < 3; ++ring)
    for (int dash = 0; dash < 12; ++dash) {
      std::vector<Vector2> arc;
      const float radius = 330 + 56 * float(ring), start = float(dash) * .5236f + float(ring) * .2f;
      for (int i = 0; i <= 8; ++i) {
        const float angle = start + float(i) * (.05f - .014f * float(ring));
        arc.push_back({STAND + radius * std::cos(angle), 480 + radius * std::sin(angle)});
      }
      sketch.Fill(Path().Stroke(arc, 12 - 4 * float(ring)), Faint(WHITE, .5f));
    }
  for (int i = 0; i < 46; ++i) {
    const float side = chance.Real(8, 26);
    sketch.Fill(Path().Round(chance.Real(0, WIDTH), chance.Real(0, HORIZON), side, side, 2),
                Faint(i % 3 ? beam : Rgb(255, 150, 210), chance.Real(.2f, .6f)));
  }
  return sketch.Done();
}

// Over the backdrop of the group's home: the floor on which its idols stand, and bunting above them.
Picture Room(const ArtOrder& order) {
  constexpr float WIDTH = 1920, HEIGHT = 1080, WALL = 650;
  Sketch sketch = order.Sheet(WIDTH, HEIGHT);
  sketch.Fill(Path().Round(0, WALL, WIDTH, HEIGHT - WALL, 0),
              Down(Rgb(246, 214, 184), WALL, Rgb(222, 170, 136), HEIGHT));
  Path joints;
  for (int i = -9; i <= 9; ++i)
    joints.Stroke({{WIDTH / 2 + float(i) * 120, WALL}, {WIDTH / 2 + float(i) * 210, HEIGHT}}, 2, 3);
  sketch.Fill(joints, Rgb(170, 112, 84, .22f));
  sketch.Fill(Path().Round(0, WALL - 26, WIDTH, 30, 0), Down(WHITE, WALL - 26, Rgb(226, 218, 244), WALL));
  sketch.Fill(Path().Ellipse(830, 840, 790, 124), Rgb(255, 244, 250));
  sketch.Fill(Path().Ellipse(830, 840, 750, 104), Down(Rgb(255, 204, 226), 736, Rgb(214, 196, 255), 944));

  constexpr int FLAGS = 27, FLAGS_PER_BOW = 9;
  auto hook = [](int flag) {
    const float along = float(flag % FLAGS_PER_BOW) / FLAGS_PER_BOW;
    return Vector2{float(flag) * WIDTH / FLAGS, 404 + 200 * along * (1 - along)};
  };
  for (int flag = 0; flag < FLAGS; ++flag) {
    const Vector2 from = hook(flag), to = hook(flag + 1), tip = (from + to) * .5f + Vector2{0, 62};
    sketch.Fill(Path().Polygon({from, to, tip}), Light(CampColor(flag % 6 + 1), .45f));
    sketch.Fill(Path().Stroke({from, to}, 4), WHITE);
  }
  return sketch.Done();
}

REGISTER ArtPainter("img_group_room", 1920, 1080, Room);
REGISTER ArtPainter("img_content_fund", 640, 452, Project);
REGISTER ArtPainter("icon_fund_star", 96, 96, Star);
REGISTER ArtPainter("icon_fund_point", 160, 160, SupportPoint);
REGISTER ArtPainter("icon_group_activity", 128, 128, Activity);
REGISTER ArtPainter("img_hunt_hologram", 1920, 1080, Hologram);
}  // namespace

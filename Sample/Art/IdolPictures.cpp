// Icons, busts and portraits of idols. All are made from the resting pose of the large figure, so nothing
// drifts apart.
#include "Sample/Art/IdolPictures.h"

#include "Engine/Device/Files.h"
#include "Engine/Draw/ColorText.h"
#include "Engine/Figure/FigureStore.h"
#include "Sample/Art/Brushes.h"
#include "Sample/Server/Content.h"

using namespace Engine;
using Sample::Content;

static Ink InkOf(const Value& color) {
  const Color c = ParseColor(color.ToText()).value();
  return Rgb(c.r, c.g, c.b);
}
// Her hair and her features. Numbers that nobody has borrow those of another.
static void BePerson(IdolLook& look) {
  auto& persons = Content::Table("IdolPerson");
  const Value& person = persons[size_t(look.number + int(persons.size()) - 1) % persons.size()];
  Fill(look, person);
  look.hair = InkOf(person["hair"]);
  look.tips = person["tips"].IsNil() ? Dark(look.hair, .26f) : InkOf(person["tips"]);
  look.iris = InkOf(person["iris"]);
  look.height =
      Content::Find("MstCharacter", "character_id", person["character_id"])->At("height").To<float>();
}
IdolLook UnitLook(int unit) {
  constexpr int AUDIENCE = 900000;  // from here on every id is another person
  if (auto guest = unit >= AUDIENCE ? GuestLook(unit) : std::nullopt) return *guest;
  const bool isUnit = unit >= 100000;
  IdolLook look(isUnit ? unit / 100000 : unit % 7 + 1, isUnit ? unit / 100 % 1000 : unit);
  BePerson(look);
  if (const int variant = isUnit ? unit % 100 : 0; variant > 1)
    look.costume = Costume((int(look.costume) + variant - 1) % 8);
  if (auto* dress = Content::Find("IdolDress", "unit_id", unit)) {
    look.costume = dress->At("costume").To<Costume>();
    look.dress = InkOf(dress->At("color"));
    if (auto second = dress->Get("second"); !second.IsNil()) look.second = InkOf(second);
    look.print = dress->Get("print").Or(look.print);
    look.head_wear = dress->Get("head_wear").Or(look.head_wear);
  }
  return look;
}

int LeaderOf(int label) { return label * 100100 + 1; }
std::vector<int> StarsOf(int label) {
  const int leader = LeaderOf(label);
  for (auto& unit : Content::Table("MstUnit"))
    if (const int id = unit["unit_id"].Or(0); unit["camp_id"] == label && id / 100 != leader / 100)
      return {leader, id};
  return {leader};
}
std::vector<int> FeaturedIdols(int gachaPage) {
  std::vector<int> idols;
  if (auto* page = Content::Find("MstGachaPage", "page_id", gachaPage))
    for (auto& unit : Split(page->At("pickup_unit_id").ToText(), ",")) idols.push_back(std::stoi(unit));
  return idols;
}

// All large figures have the same bones, so they share one table: what the moving ones do, and what only
// pictures show.
static std::shared_ptr<FigureMotions> Motions(const FigureModel& model) {
  static const auto shared = [&] {
    auto shape = std::make_shared<FigureModel>(model);
    shape->picture = {};
    return std::make_shared<FigureMotions>(
        ReadFile(Figures::motions) + ReadFile(ProgramFolder() + "Sample/Content/poses.txt"), shape);
  }();
  return shared;
}
Figure PosedIdol(const IdolLook& look, const std::string& face, const std::string& pose, float zoom,
                 float turn, float bottom) {
  auto model = DrawLargeIdol(look, std::clamp(zoom, .05f, 1.2f), bottom);
  Figure figure(model, Motions(*model));
  figure.Play(0, pose.empty() ? "loop01" : pose, true, 0);
  figure.Play(1, "fa_" + face + "_up", true, 0);
  figure.Play(2, "fa_" + face + "_low", true, 0);
  figure.late = [turn, model](std::vector<float>& channels) {
    for (auto& [name, by] : {std::pair{"turn", 2.f}, {"lookX", 1.f}, {"head", 5.f}, {"chest", 2.f}})
      for (int channel : model->Channels(name)) channels[size_t(channel)] += by * turn;
  };
  figure.Update(1 / 60.f);
  figure.Settle();
  return figure;
}
Affine ToBust(const IdolLook& look) {
  constexpr float ZOOM = 1 / LARGE_HEAD, CHIN = 746;
  return {ZOOM, 0, 0, ZOOM, {500 * (1 - ZOOM), CHIN - ChinOf(look) * ZOOM}};
}
// `place` takes the units of her drawing to pixels. The nearer she is seen, the larger her face, up to a
// bust.
static Picture Pose(const IdolLook& look, const std::string& face, const std::string& pose, int width,
                    int height, const Affine& place) {
  const float near = std::clamp((1700 - float(height) / place.d) / 700, 0.f, 1.f);
  const Affine bust = ToBust(look);
  const float zoom = 1 + (bust.d - 1) * near;
  const Affine at = place * Affine{zoom, 0, 0, zoom, bust.t * near};
  const Figure figure = PosedIdol(look, face, pose, at.d, 0, at.Back({0, float(height)}).y);
  std::vector<Vertex> corners;
  figure.Triangles(corners, at);
  Picture done(width, height);
  FillTriangles(done, figure.model->picture, corners);
  return done;
}
void PaintIdol(Sketch& on, const IdolLook& look, const std::string& face, const std::string& pose) {
  on.Over(Pose(look, face, pose, on.width, on.height, {on.sx, 0, 0, on.sy, {on.ox, on.oy}}));
}
void Guest(Sketch& on, int unit, float x, float top, float height, const std::string& face,
           const std::string& pose) {
  const float zoom = float(on.height) / height;
  on.Over(Pose(UnitLook(unit), face, pose, on.width, on.height,
               {zoom, 0, 0, zoom, {float(on.width) * x - 500 * zoom, -top * zoom}}));
}

static std::string UsualFace(const IdolLook& look) { return look.face.empty() ? "happy" : look.face; }
// How high her hair and her hat reach in a bust.
static float TopOf(const IdolLook& look) {
  constexpr int SIZE = 80;
  constexpr float ZOOM = .1f, LEFT = 100, ABOVE = -200;
  const Picture small =
      Pose(look, UsualFace(look), "", SIZE, SIZE, {ZOOM, 0, 0, ZOOM, {-LEFT * ZOOM, -ABOVE * ZOOM}});
  int row = 0;
  while (row < SIZE &&
         std::ranges::none_of(std::span(small.Row(row), SIZE), [](uint32_t c) { return c >> 25; }))
    ++row;
  return ABOVE + float(row) / ZOOM;
}
Picture IdolIcon(const ArtOrder& o, const IdolLook& look) {
  Sketch s(o.width, o.height);
  // Lists write on the lower part of an icon: her mouth stays clear of it.
  constexpr float BOTTOM = 884, ROOM = 14;
  const float q = float(o.width) / float(o.height), top = std::min(194.f, TopOf(look) - ROOM);
  const float w = q > 1 ? 700 : (BOTTOM - top) * q, h = w / q;
  s.Show(500 - w / 2, q > 1 ? 500 - h / 2 : top, w, h);
  const bool isDark = look.dress.r + look.dress.g + look.dress.b < 1.2f;
  const Ink c = isDark ? look.iris : look.dress;
  s.Cover(Down(Light(c, .80f), 150, Light(c, .25f), 850));
  Brushes::Rays(s, {500, 470}, 9, 1200, Faint(Rgb(255, 255, 255), .24f));
  for (int i = 0; i < 3; ++i)
    s.Fill(Path().Star(230 + float(i * i) * 140, 200 + float(i % 2) * 420, 34 - float(i) * 6, 4, .3f),
           Faint(Rgb(255, 255, 255), .7f));
  PaintIdol(s, look, UsualFace(look));
  return s.Done();
}
// She alone, from `top` down, in the units of her drawing.
static Picture Portrait(const ArtOrder& o, float top, float height, const std::string& face = "",
                        const std::string& pose = "") {
  constexpr float MIDDLE = 500;
  const float zoom = float(o.height) / height;
  const IdolLook look = UnitLook(o.Number(0));
  return Pose(look, face.empty() ? UsualFace(look) : face, pose, o.width, o.height,
              {zoom, 0, 0, zoom, {float(o.width) / 2 - MIDDLE * zoom, -top * zoom}});
}
static Picture Full(const ArtOrder& o) {
  const IdolLook look = UnitLook(o.Number(0));
  const float hat = ToBust(look).Back({0, TopOf(look)}).y;  // some reach higher than others
  auto whole = [&](float top, float bottom, const std::string& face = "", const std::string& pose = "") {
    top = std::min(top, hat - 16);
    return Portrait(o, top, bottom - top, face, pose);
  };
  if (o.Has("_dps")) return whole(20, 2040, "joy", "hail");
  if (o.Has("_hps")) return whole(60, 2160, "happy", "heart");
  if (o.Has("_cc")) return whole(40, 2040, "tease", "tease");
  return whole(94, 1994);
}
static Picture Bust(const ArtOrder& o) { return Portrait(o, 100, 980); }
static Picture Small(const ArtOrder& o) {  // the small figure, standing
  float zoom = float(o.height) / 450;
  auto model = DrawSmallIdol(UnitLook(o.Number(0)), zoom);
  Figure figure(model, std::make_shared<FigureMotions>("", model));
  std::vector<Vertex> corners;
  figure.Triangles(corners, {zoom, 0, 0, zoom, {float(o.width) / 2, float(o.height) - 6 * zoom}});
  Picture p(o.width, o.height);
  FillTriangles(p, model->picture, corners);
  return p;
}
static Picture Icon(const ArtOrder& o) { return IdolIcon(o, UnitLook(o.Number(0))); }

REGISTER ArtPainter("unit_icon", 224, 224, Icon);
REGISTER ArtPainter("unit_full", 880, 1672, Full);
REGISTER ArtPainter("unit_bust", 720, 720, Bust);
REGISTER ArtPainter("unit_skeleton_snap", 320, 460, Small);
static Picture Stars(const ArtOrder& o) {
  const auto stars = StarsOf(o.Number(0));
  Sketch s(o.width, o.height);
  Guest(s, stars.back(), .3f, -120, 1420, "happy");
  Guest(s, stars.front(), .64f, 0, 1320, "joy");
  return s.Done();
}
REGISTER ArtPainter("vtuber_chr_img", 720, 900, Stars);
REGISTER ArtPainter("vtuber_leader_img", 420, 420,
                    [](const ArtOrder& o) { return IdolIcon(o, UnitLook(LeaderOf(o.Number(0)))); });
REGISTER ArtPainter("unit_cutin", 1200, 900, Bust);

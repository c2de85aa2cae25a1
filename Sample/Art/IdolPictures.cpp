// Icons, busts and portraits of idols. All are made from the resting pose of the large figure, so nothing
// drifts apart.
#include "Sample/Art/IdolPictures.h"

#include "Engine/Device/Files.h"
#include "Engine/Draw/ColorText.h"
#include "Engine/Figure/Figure.h"
#include "Sample/Art/Brushes.h"
#include "Sample/Server/Content.h"

using namespace Engine;

static Ink InkOf(const Value& color) {
  const Color c = ParseColor(color.ToText()).value();
  return Rgb(c.r, c.g, c.b);
}
IdolLook UnitLook(int unit) {
  constexpr int AUDIENCE = 900000;  // from here on every id is another person
  if (unit >= AUDIENCE) return GuestLook(unit).value_or(IdolLook(unit % 7 + 1, unit % 10000));
  int camp = unit >= 100000 ? unit / 100000 : unit % 7 + 1, variant = unit >= 100000 ? unit % 100 : 0;
  IdolLook look(camp, unit >= 100000 ? unit / 100 % 1000 : unit);
  if (variant > 1) look.costume = Costume((int(look.costume) + variant - 1) % 8);
  if (auto* dress = Sample::Content::Find("IdolDress", "unit_id", unit)) {
    look.costume = dress->At("costume").To<Costume>();
    look.dress = InkOf(dress->At("color"));
    if (auto second = dress->Get("second"); !second.IsNil()) look.second = InkOf(second);
    look.print = dress->Get("print").Or(look.print);
    look.extra = dress->Get("head_wear").Or(look.extra);
  }
  return look;
}

int LeaderOf(int label) { return label * 100100 + 1; }
std::vector<int> FeaturedIdols(int gachaPage) {
  std::vector<int> idols;
  if (auto* page = Sample::Content::Find("MstGachaPage", "page_id", gachaPage))
    for (auto& unit : Split(page->At("pickup_unit_id").ToText(), ",")) idols.push_back(std::stoi(unit));
  return idols;
}

static const std::string& Poses() {
  static const std::string text = ReadFile(ProgramFolder() + "Sample/Content/poses.txt");
  return text;
}

Figure PosedIdol(const IdolLook& look, const std::string& face, const std::string& pose, float zoom,
                 float turn) {
  auto model = DrawLargeIdol(look, std::clamp(zoom, .05f, 1.2f));
  auto motions = std::make_shared<FigureMotions>(Poses(), model);
  Figure figure(model, motions);
  if (!pose.empty()) figure.Play(0, pose, true, 0);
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
// `place` takes the units of her drawing to pixels.
static Picture Pose(const IdolLook& look, const std::string& face, const std::string& pose, int width,
                    int height, const Affine& place) {
  const Figure figure = PosedIdol(look, face, pose, place.d);
  std::vector<Vertex> corners;
  figure.Triangles(corners, place);
  Picture done(width, height);
  FillTriangles(done, figure.model->picture, corners);
  return done;
}
void PaintIdol(Sketch& on, const IdolLook& look, const std::string& face, const std::string& pose) {
  on.Over(Brushes::FromPicture(
      Pose(look, face, pose, on.width, on.height, {on.sx, 0, 0, on.sy, {on.ox, on.oy}})));
}
void Guest(Sketch& on, int unit, float x, float top, float height, const std::string& face,
           const std::string& pose) {
  Sketch q(on.width, on.height);
  const float w = height * float(on.width) / float(on.height);
  q.Show(500 - w * x, top, w, height);
  PaintIdol(q, UnitLook(unit), face, pose);
  on.Over(q);
}

static std::string IconFace(const IdolLook& look, int number) {
  if (!look.face.empty()) return look.face;
  static const char* all[] = {"happy", "normal", "happy", "cool", "wink", "normal", "shine"};
  return all[(uint32_t(number) * 2654435761u >> 20) % 7];
}
Picture IdolIcon(const ArtOrder& o, const IdolLook& look) {
  Sketch s(o.width, o.height);
  float q = float(o.width) / float(o.height), w = q > 1 ? 700 : 790 * q, h = w / q;
  s.Show(500 - w / 2, q > 1 ? 500 - h / 2 : 88, w, h);
  Ink c = look.dress;
  s.Cover(Down(Light(c, .80f), 150, Light(c, .25f), 850));
  Brushes::Rays(s, {500, 470}, 9, 1200, Faint(Rgb(255, 255, 255), .24f));
  for (int i = 0; i < 3; ++i)
    s.Fill(Path().Star(230 + float(i * i) * 140, 200 + float(i % 2) * 420, 34 - float(i) * 6, 4, .3f),
           Faint(Rgb(255, 255, 255), .7f));
  PaintIdol(s, look, IconFace(look, look.number + int(look.costume)));
  return s.Done();
}
// She alone, from `top` down, in the units of her drawing.
static Picture Portrait(const ArtOrder& o, float top, float height, const std::string& face = "",
                        const std::string& pose = "") {
  constexpr float MIDDLE = 500;
  const float zoom = float(o.height) / height;
  const IdolLook look = UnitLook(o.Number(0));
  return Pose(look, face.empty() ? IconFace(look, o.Number(0)) : face, pose, o.width, o.height,
              {zoom, 0, 0, zoom, {float(o.width) / 2 - MIDDLE * zoom, -top * zoom}});
}
static Picture Full(const ArtOrder& o) {
  if (o.Has("_dps")) return Portrait(o, -40, 2300, "joy", "hail");
  if (o.Has("_hps")) return Portrait(o, 60, 2100, "happy", "heart");
  if (o.Has("_cc")) return Portrait(o, 40, 2000, "tease", "tease");
  return Portrait(o, 94, 1900);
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
REGISTER ArtPainter("vtuber_chr_img", 720, 900, [](const ArtOrder& o) {
  ArtOrder hers = o;
  hers.numbers = {LeaderOf(o.Number(0))};
  return Bust(hers);
});
REGISTER ArtPainter("vtuber_leader_img", 420, 420,
                    [](const ArtOrder& o) { return IdolIcon(o, UnitLook(LeaderOf(o.Number(0)))); });
REGISTER ArtPainter("unit_cutin", 1200, 900, Bust);

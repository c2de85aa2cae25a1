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

// What only pictures show, beside all that the moving figures do.
constexpr auto MOTIONS = R"(
face wink     eye.L=0 smile=1 form=1 mouth=.5
face shine    shine=1 brow=.6 cheek=.3 mouth=.7 form=1
face joy      eye=0 smile=1 brow=.5 form=1 mouth=.9 wide=.3 cheek=.4
face tease    eye.R=0 eye.L=.9 smile=1 tilt=.2 form=1 mouth=.35 wide=.2 cheek=.2
face tired    eye=.5 tilt=-.5 mouth=.3 form=-.4
face proud    eye=.8 tilt=.5 brow=.2 form=.5 mouth=.1 lookY=.2
same stand_wave wave
same stand_akimbo akimbo
same stand_behind behind
motion hail 1
 arm.L  150
 fore.L 14
 arm.R  40
 fore.R -87
 head.r 4
motion heart 1
 arm    20
 fore   -150
 head.r -5
motion tease 1
 arm    62
 fore   140
 head.r -8
)";
// All large figures have the same bones, so they share one table.
static std::shared_ptr<FigureMotions> Motions(const FigureModel& model) {
  static const auto shared = [&] {
    auto shape = std::make_shared<FigureModel>(model);
    shape->picture = {};
    return std::make_shared<FigureMotions>(ReadFile(Figures::motions) + MOTIONS, shape);
  }();
  return shared;
}

// The nearer she is seen, the larger her face, down to a bust, of which it fills as much as it would of a
// smaller figure's.
static Affine Near(const IdolLook& look, Affine place, int height) {
  const float shown = float(height) / place.d, near = std::clamp((1700 - shown) / 700, 0.f, 1.f);
  const float zoom = 1 + near * (1 / LARGE_HEAD - 1);
  // Her chin comes to where a bust has it.
  constexpr float CHIN = 746;
  const float chin = ChinOf(look);
  const Vector2 at = place({500, chin + (CHIN - chin) * near});
  place.a *= zoom, place.d *= zoom;
  place.t = {at.x - 500 * place.a, at.y - chin * place.d};
  return place;
}
// `place` takes the units of her drawing to pixels.
static Picture Pose(const IdolLook& look, const std::string& face, const std::string& pose, int width,
                    int height, Affine place) {
  place = Near(look, place, height);
  // The figure is drawn at the size at which it is seen.
  auto model = DrawLargeIdol(look, std::clamp(place.d, .05f, 1.2f));
  Figure figure(model, Motions(*model));
  figure.Play(0, pose.empty() ? "loop01" : pose, true, 0);
  figure.Play(1, "fa_" + face + "_up", true, 0);
  figure.Play(2, "fa_" + face + "_low", true, 0);
  figure.Update(1 / 60.f);
  figure.Settle();
  std::vector<Vertex> corners;
  figure.Triangles(corners, place);
  Picture done(width, height);
  FillTriangles(done, model->picture, corners);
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
Picture IdolIcon(const ArtOrder& o, const IdolLook& look) {
  Sketch s(o.width, o.height);
  // Lists write on the lower part of an icon: her mouth stays clear of it.
  const float q = float(o.width) / float(o.height), w = q > 1 ? 700 : 690 * q, h = w / q;
  s.Show(500 - w / 2, q > 1 ? 500 - h / 2 : 194, w, h);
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

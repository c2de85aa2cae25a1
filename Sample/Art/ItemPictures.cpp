// Items, equipment and skills: one drawing for each kind, coloured by the number.
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolLook.h"
#include "Sample/Art/IdolPictures.h"

using namespace Engine;

static const Ink kWhite = Rgb(255, 255, 255), kGold = Rgb(255, 208, 84), kLine = Rgb(84, 52, 96);
static Ink Hue(int n) {
  uint32_t h = uint32_t(n) * 2654435761u;
  return CampColor(int(h >> 9) % 7 + 1);
}
static void Glint(Sketch& p, float x, float y, float r, Ink c = kWhite) { Brushes::Sparkle(p, x, y, r, c); }
static void Shine(Sketch& p, float x, float y, float r) {
  p.Fill(Path().Ellipse(x, y, r, r * .55f, -.7f), Faint(kWhite, .75f));
}

// ---- all in a space of 200 x 200
static void Gem(Sketch& p, Ink a, Ink b) {
  p.Fill(Path().Polygon({{54, 30}, {146, 30}, {184, 80}, {100, 180}, {16, 80}}),
         Wash::Linear(20, 30, a, 180, 180, b));
  p.Fill(Path().Polygon({{54, 30}, {72, 80}, {16, 80}}), Light(a, .55f));
  p.Fill(Path().Polygon({{54, 30}, {146, 30}, {128, 80}, {72, 80}}), Light(a, .78f));
  p.Fill(Path().Polygon({{146, 30}, {184, 80}, {128, 80}}), Light(b, .35f));
  p.Fill(Path().Polygon({{72, 80}, {128, 80}, {100, 180}}), Faint(kWhite, .38f));
  p.Fill(Path().Polygon({{16, 80}, {72, 80}, {100, 180}}), Faint(Dark(a, .4f), .18f));
  Glint(p, 150, 40, 26);
}
static constexpr int PAW = 4, FISH = 5;  // marks of coins
static void Coin(Sketch& p, Ink a, Ink b, int mark) {
  p.Fill(Path().Ellipse(100, 108, 80, 80), Dark(b, .28f));
  p.Fill(Path().Ellipse(100, 98, 80, 80), Down(Light(a, .35f), 20, b, 180));
  p.Fill(Path().Ellipse(100, 98, 62, 62), Down(b, 40, a, 160));
  Ink c = Light(a, .72f);
  if (mark == 0) p.Fill(Path().Star(100, 100, 46, 5, .52f), c);
  if (mark == 1) p.Fill(Path().Heart(100, 100, 42), c);
  if (mark == 2)
    p.Fill(Path().Polygon({{62, 126}, {62, 74}, {82, 96}, {100, 62}, {118, 96}, {138, 74}, {138, 126}}), c);
  if (mark == 3) p.Fill(Path().Star(100, 98, 48, 4, .38f), c);
  if (mark == PAW) {
    p.Fill(Path().Ellipse(100, 116, 27, 21), c);
    for (float x : {-34.f, -13.f, 13.f, 34.f})
      p.Fill(Path().Ellipse(100 + x, 66 + std::abs(x) * .7f, 10, 13), c);
  }
  if (mark == FISH) {
    p.Fill(Path().Ellipse(90, 98, 38, 25).Polygon({{116, 98}, {146, 74}, {146, 122}}), c);
    p.Fill(Path().Ellipse(72, 93, 5, 5), b);
  }
  p.Fill(Path().Stroke(CurvePoints({38, 84}, {46, 50}, {70, 34}, {96, 30}), 7, 4), Faint(kWhite, .8f));
}
static void Flask(Sketch& p, Ink c) {
  p.Fill(Path()
             .Move(80, 24)
             .Line(120, 24)
             .Line(120, 66)
             .Curve(170, 90, 176, 180, 100, 182)
             .Curve(24, 180, 30, 90, 80, 66),
         Down(Light(c, .85f), 24, Light(c, .5f), 180));
  p.Fill(
      Path().Move(36, 118).Bend(70, 104, 100, 116).Bend(132, 128, 163, 114).Curve(168, 178, 32, 178, 36, 118),
      Down(Light(c, .2f), 110, Dark(c, .1f), 176));
  p.Fill(Path().Round(72, 12, 56, 24, 8), Down(Rgb(226, 180, 140), 12, Rgb(176, 120, 92), 36));
  for (int i = 0; i < 4; ++i)
    p.Fill(Path().Ellipse(70 + float(i) * 20, 150 - float(i % 2) * 18, 5 + float(i % 3), 5 + float(i % 3)),
           Faint(kWhite, .55f));
  Shine(p, 58, 100, 14);
}
static void Ticket(Sketch& p, Ink c) {
  Path t;
  t.Move(16, 54)
      .Line(184, 54)
      .Line(184, 84)
      .Curve(164, 88, 164, 112, 184, 116)
      .Line(184, 146)
      .Line(16, 146)
      .Line(16, 116)
      .Curve(36, 112, 36, 88, 16, 84);
  p.Fill(t, Wash::Linear(16, 54, Light(c, .35f), 184, 146, c));
  p.Fill(Path().Round(46, 66, 108, 68, 8), Faint(kWhite, .3f));
  p.Fill(Path().Star(100, 102, 33, 5, .52f), Rgb(255, 250, 220));
  for (float x : {38.f, 162.f})
    for (int i = 0; i < 6; ++i)
      p.Fill(Path().Ellipse(x, 64 + float(i) * 14.5f, 2.6f, 2.6f), Faint(kWhite, .8f));
}
static void Note(Sketch& p, Ink c) {
  Wash w = Down(Light(c, .3f), 30, c, 180);
  p.Fill(Path().Stroke({{68, 62}, {68, 148}}, 14), w);
  p.Fill(Path().Stroke({{148, 44}, {148, 130}}, 14), w);
  p.Fill(Path().Polygon({{61, 48}, {155, 26}, {155, 62}, {61, 84}}), w);
  p.Fill(Path().Ellipse(48, 150, 30, 23, -.3f), w);
  p.Fill(Path().Ellipse(128, 132, 30, 23, -.3f), w);
  Shine(p, 40, 142, 9);
}
static void Gift(Sketch& p, Ink c) {
  p.Fill(Path().Round(30, 76, 140, 104, 14), Down(Light(c, .25f), 76, Dark(c, .06f), 180));
  p.Fill(Path().Round(22, 56, 156, 38, 11), Light(c, .5f));
  p.Fill(Path().Round(86, 56, 28, 124, 2), Rgb(255, 244, 210));
  for (float k : {-1.f, 1.f})
    p.Fill(Path()
               .Move(100, 56)
               .Curve(100 + k * 20, 10, 100 + k * 72, 16, 100 + k * 60, 44)
               .Curve(100 + k * 50, 62, 100 + k * 20, 60, 100, 56),
           Down(Rgb(255, 240, 180), 14, Rgb(255, 200, 110), 60));
  p.Fill(Path().Ellipse(100, 54, 13, 12), Rgb(255, 226, 140));
}
static void Book(Sketch& p, Ink c) {
  p.Fill(Path().Round(36, 24, 128, 156, 10), Dark(c, .2f));
  p.Fill(Path().Round(48, 152, 112, 20, 4), Rgb(255, 250, 240));
  p.Fill(Path().Round(36, 20, 124, 136, 10), Down(Light(c, .25f), 20, c, 156));
  p.Fill(Path().Round(36, 20, 20, 136, 6), Dark(c, .16f));
  p.Fill(Path().Star(108, 84, 38, 5, .52f), kGold);
}
static void Microphone(Sketch& p, Ink c) {
  p.Fill(Path().Stroke({{122, 84}, {44, 172}}, 26, 18),
         Wash::Linear(40, 80, Light(c, .2f), 130, 180, Dark(c, .15f)));
  p.Fill(Path().Stroke({{104, 92}, {120, 108}}, 12), kGold);
  p.Fill(Path().Ellipse(134, 66, 42, 42), Wash::Radial(122, 52, 66, Rgb(250, 250, 255), Rgb(156, 150, 184)));
  for (int i = -2; i <= 2; ++i) {
    p.Fill(Path().Stroke({{134 + float(i) * 15, 32}, {134 + float(i) * 15, 100}}, 1.6f),
           Faint(Rgb(110, 100, 140), .35f));
    p.Fill(Path().Stroke({{100, 66 + float(i) * 15}, {168, 66 + float(i) * 15}}, 1.6f),
           Faint(Rgb(110, 100, 140), .35f));
  }
}
static void Shoes(Sketch& p, Ink c) {
  for (float dx : {-26.f, 22.f})
    p.Fill(Path()
               .Move(60 + dx, 46)
               .Line(112 + dx, 46)
               .Line(112 + dx, 110)
               .Curve(150 + dx, 120, 168 + dx, 136, 166 + dx, 160)
               .Line(60 + dx, 160),
           Down(Light(c, dx > 0 ? .35f : .1f), 46, c, 160));
  p.Fill(Path().Round(78, 152, 114, 16, 8), kWhite);
  for (int i = 0; i < 3; ++i)
    p.Fill(Path().Stroke({{92, 72 + float(i) * 20}, {126, 66 + float(i) * 20}}, 6), kWhite);
}
static void DressUp(Sketch& p, Ink c) {
  p.Fill(Path()
             .Move(72, 26)
             .Bend(100, 50, 128, 26)
             .Line(140, 80)
             .Curve(150, 120, 178, 140, 184, 172)
             .Bend(100, 196, 16, 172)
             .Curve(22, 140, 50, 120, 60, 80),
         Down(Light(c, .35f), 26, c, 180));
  p.Fill(Path().Round(58, 78, 84, 14, 6), kWhite);
  for (int i = -4; i <= 4; ++i)
    p.Fill(Path().Ellipse(100 + float(i) * 19, 178 - float(i * i) * .5f, 12, 9), kWhite);
  p.Fill(Path().Star(100, 58, 14, 5, .5f), kGold);
}
static void Ring(Sketch& p, Ink c) {
  p.Fill(Path().Ellipse(100, 122, 60, 60).Hole(Path().Ellipse(100, 122, 42, 42).shapes[0]),
         Down(Light(kGold, .5f), 60, Dark(kGold, .18f), 182));
  p.Fill(Path().Polygon({{70, 22}, {130, 22}, {150, 48}, {100, 96}, {50, 48}}),
         Down(Light(c, .5f), 22, c, 96));
  p.Fill(Path().Polygon({{84, 48}, {116, 48}, {100, 96}}), Faint(kWhite, .5f));
  Glint(p, 138, 24, 20);
}
static void Crystal(Sketch& p, Ink c) {
  for (auto [x, h, w, l] :
       {std::tuple{54.f, 70.f, 22.f, .1f}, {146.f, 60.f, 22.f, .05f}, {100.f, 20.f, 32.f, .3f}}) {
    p.Fill(
        Path().Polygon(
            {{x, h}, {x + w, h + w * 1.2f}, {x + w * .8f, 168}, {x - w * .8f, 168}, {x - w, h + w * 1.2f}}),
        Down(Light(c, .4f + l), h, c, 170));
    p.Fill(Path().Polygon({{x, h},
                           {x + w * .3f, h + w * 1.4f},
                           {x + w * .2f, 168},
                           {x - w * .8f, 168},
                           {x - w, h + w * 1.2f}}),
           Faint(kWhite, .3f));
  }
  p.Fill(Path().Ellipse(100, 172, 76, 14), Dark(c, .35f));
}
static void Charm(Sketch& p, Ink c) {
  p.Fill(Path().Stroke(CurvePoints({76, 50}, {70, 4}, {130, 4}, {124, 50}), 7), kGold);
  p.Fill(Path().Move(62, 46).Line(138, 46).Line(158, 72).Line(152, 180).Line(48, 180).Line(42, 72),
         Down(Light(c, .25f), 46, c, 180));
  p.Fill(Path().Round(70, 76, 60, 88, 8), Rgb(255, 248, 232));
  p.Fill(Path().Heart(100, 118, 22), c);
}
static void CandyStar(Sketch& p, Ink c) {
  p.Fill(Path().Star(100, 106, 90, 5, .56f), Down(Light(c, .45f), 20, c, 190));
  p.Fill(Path().Star(100, 106, 58, 5, .56f), Light(c, .62f));
  Shine(p, 76, 74, 14);
}

// An idol's crystal: her face in a cut stone of her label's colour.
static void IdolCrystal(Sketch& p, int unit) {
  const Ink c = CampColor(unit / 100000);
  p.Fill(Path().Polygon({{100, 0}, {186, 48}, {186, 152}, {100, 200}, {14, 152}, {14, 48}}),
         Down(Light(c, .7f), 0, c, 200));
  p.Inside([&](Sketch& stone) {
    Sketch face = stone.Blank();
    face.Show(110, 130, 780, 780);
    PaintIdol(face, UnitLook(unit), "happy");
    stone.Over(face, .85f);
    stone.Fill(Path().Polygon({{100, 0}, {14, 48}, {14, 152}, {36, 138}, {36, 62}, {100, 26}}),
               Rgb(255, 255, 255, .6f));
    stone.Fill(Path().Polygon({{100, 0}, {186, 48}, {186, 152}, {164, 138}, {164, 62}, {100, 26}}),
               Faint(Light(c, .4f), .8f));
    stone.Fill(Path().Polygon({{14, 152}, {100, 200}, {186, 152}, {164, 138}, {100, 174}, {36, 138}}),
               Faint(c, .85f));
  });
}

static void ItemMark(Sketch& p, int id) {
  if (id >= 100000 && id < 800000) return IdolCrystal(p, id);
  if (id == 8250011) return Book(p, Rgb(150, 110, 240));
  if (id == 8250012) return Coin(p, Rgb(220, 226, 240), Rgb(130, 140, 180), 1);
  if (id == 1030005) return Coin(p, Rgb(255, 200, 120), Rgb(246, 130, 50), PAW);
  if (id == 1030006) return Coin(p, Rgb(130, 210, 255), Rgb(50, 130, 230), FISH);
  const int kind = id / 10000, n = id % 10000;
  switch (kind) {
    case 101:
      return Gem(p, n == 1 ? Rgb(255, 120, 190) : Hue(n), Rgb(150, 110, 255));
    case 102:
      return Ticket(p, CampColor(n % 7 + 1));
    case 103:
      return Coin(p, Light(CampColor((n + 1) % 7 + 1), .3f), CampColor((n + 1) % 7 + 1), n % 4);
    case 618:
      if (n == 2) return Coin(p, Rgb(255, 200, 224), Rgb(240, 110, 170), 1);
      break;
    case 204:
      return Book(p, CampColor(n % 7 + 1));
    case 205:
      if (n == 1) return Coin(p, Rgb(255, 226, 100), Rgb(246, 166, 30), 0);
      return n == 2   ? Flask(p, Rgb(40, 196, 170))
             : n == 3 ? Crystal(p, Rgb(176, 110, 246))
                      : Flask(p, Hue(n));
    case 206:
      return Charm(p, CampColor(n % 7 + 1));
    case 307:
    case 410:
    case 412:
    case 425:
    case 428:
      return Gift(p, Hue(kind + n));
    case 409:
    case 513:
    case 524:
    case 617:
    case 999:
      return Ticket(p, CampColor(n % 7));
    case 900:
      return Note(p, Rgb(255, 104, 160));
  }
  using Draw = void (*)(Sketch&, Ink);
  static const Draw all[] = {Ticket, Gift, CandyStar, Book,       Flask,  Crystal,
                             Charm,  Ring, Note,      Microphone, DressUp};
  all[(kind * 7 + n) % 11](p, Hue(id));
}

static Picture Done(Sketch& p, float size) {  // with a line round it, so it stands out on any ground
  p.Outline(kLine, std::max(1.f, size * 2.6f));
  return p.Done();
}
static Picture Item(const ArtOrder& o) {
  Sketch p = o.Sheet(216, 216);
  p.ox += 8 * p.sx, p.oy += 8 * p.sy;
  if (o.Has("vip"))
    Coin(p, Rgb(255, 236, 150), Rgb(240, 170, 60), 2);
  else
    ItemMark(p, o.Number(0));
  return Done(p, p.sx);
}
static Picture Equipment(const ArtOrder& o) {
  Sketch p = o.Sheet(216, 216);
  p.ox += 8 * p.sx, p.oy += 8 * p.sy;
  using Draw = void (*)(Sketch&, Ink);
  static const Draw all[] = {DressUp, Shoes, Ring, Microphone, CandyStar, Charm};
  int n = o.Number(0);
  static const Draw byPlace[] = {Microphone, DressUp, Ring, Shoes};
  if (o.Has("icon_equ"))  // kind, place, rank
    byPlace[(n / 100 + 3) % 10 % 4](p, Hue(n / 1000 * 2 + n % 100));
  else if (o.Has("exequ"))
    DressUp(p, Hue(n / 6 + 3));
  else
    all[n % 6](p, Hue(n / 6 + 3));
  if (o.Has("exequ")) {
    Glint(p, 172, 36, 30, kGold);
    Glint(p, 34, 164, 20, kGold);
  }
  return Done(p, p.sx);
}
static Picture Present(const ArtOrder& o) {
  Sketch p = o.Sheet(216, 216);
  p.ox += 8 * p.sx, p.oy += 8 * p.sy;
  Gift(p, Hue(o.Number(0, 1)));
  return Done(p, p.sx);
}

// ---- skills: a white sign on a coloured tile
static void Sign(Sketch& p, int kind) {
  const Ink c = kWhite;
  switch (kind % 12) {
    case 0:
      p.Fill(Path().Star(100, 104, 56, 5, .5f), c);
      break;
    case 1:
      p.Fill(Path().Heart(100, 102, 52), c);
      break;
    case 2:
      p.Fill(Path()
                 .Move(100, 40)
                 .Line(150, 60)
                 .Curve(152, 120, 130, 148, 100, 164)
                 .Curve(70, 148, 48, 120, 50, 60),
             c);
      break;
    case 3:
      p.Fill(Path().Polygon({{112, 34}, {58, 112}, {94, 112}, {82, 168}, {142, 84}, {104, 84}}), c);
      break;
    case 4:
      Note(p, c);
      break;
    case 5:
      for (int i = 0; i < 3; ++i)
        p.Fill(Path().Polygon({{100, 36 + float(i) * 40},
                               {150, 76 + float(i) * 40},
                               {150, 96 + float(i) * 40},
                               {100, 58 + float(i) * 40},
                               {50, 96 + float(i) * 40},
                               {50, 76 + float(i) * 40}}),
               Faint(c, 1 - float(i) * .25f));
      break;
    case 6:
      p.Fill(Path().Polygon({{46, 150}, {46, 66}, {76, 100}, {100, 46}, {124, 100}, {154, 66}, {154, 150}}),
             c);
      break;
    case 7:
      p.Fill(Path().Round(84, 42, 32, 118, 8).Round(41, 85, 118, 32, 8), c);
      break;
    case 8:
      for (int i = 0; i < 8; ++i) {
        float a = float(i) * .7854f;
        p.Fill(Path().Stroke({{100 + 42 * std::cos(a), 100 + 42 * std::sin(a)},
                              {100 + 62 * std::cos(a), 100 + 62 * std::sin(a)}},
                             12),
               c);
      }
      p.Fill(Path().Ellipse(100, 100, 28, 28), c);
      break;
    case 9:
      p.Fill(Path().Move(100, 38).Curve(160, 110, 146, 164, 100, 164).Curve(54, 164, 40, 110, 100, 38), c);
      break;
    case 10:
      p.Fill(Path()
                 .Ellipse(100, 100, 58, 58)
                 .Hole(Path().Ellipse(100, 100, 42, 42).shapes[0])
                 .Ellipse(100, 100, 22, 22),
             c);
      break;
    case 11:
      p.Fill(Path()
                 .Move(116, 38)
                 .Curve(20, 36, 20, 164, 116, 162)
                 .Curve(140, 160, 154, 146, 160, 130)
                 .Curve(84, 140, 66, 66, 116, 38),
             c);
      break;
  }
}
static Picture Skill(const ArtOrder& o) {
  Sketch p = o.Sheet(200, 200);
  int n = o.Number(0), which = o.Number(1, n);
  const Ink c = o.Has("skill_unit") ? CampColor(n / 100000 % 8) : Hue(n);
  p.Fill(Path().Round(6, 6, 188, 188, 40), Wash::Linear(0, 0, Light(c, .25f), 200, 200, Dark(c, .22f)));
  p.Fill(Path().Round(16, 14, 168, 84, 34), Faint(kWhite, .16f));
  Sign(p, n / 100 + which * 5 + n % 7);
  if (o.Has("skill_unit") && which >= 3)
    p.Fill(Path().Round(6, 6, 188, 188, 40).Hole(Path().Round(18, 18, 164, 164, 30).shapes[0]), kGold);
  return p.Done();
}

REGISTER ArtPainter("icon/item", 192, 192, Item);
REGISTER ArtPainter("icon_point", 128, 128, Item);
REGISTER ArtPainter("weapon_material", 192, 192, Item);
REGISTER ArtPainter("icon_equ", 192, 192, Equipment);
REGISTER ArtPainter("icon_exequ", 192, 192, Equipment);
REGISTER ArtPainter("icon_wea", 192, 192, Equipment);
REGISTER ArtPainter("icon_af", 192, 192, Equipment);
REGISTER ArtPainter("icon_ability", 192, 192, Skill);
REGISTER ArtPainter("icon_skill", 160, 160, Skill);
REGISTER ArtPainter("present", 192, 192, Present);
REGISTER ArtPainter("cmn_icon_pre0", 192, 192, Present);
REGISTER ArtPainter("shop_item", 192, 192, Item);
REGISTER ArtPainter("shop_paylist", 256, 256, Present);

// The people whom the idols meet: fans, staff and bosses. They look as their names say.
#include "Sample/Art/IdolHead.h"

using namespace Engine;

namespace {
// One row of GUESTS holds what sets a guest apart. GuestLook finds the row by unit and turns it
// into an IdolLook; DrawEyeWear and DrawProp read what she wears and holds from that look, not
// from the table. A new guest needs just a row with an id of its own, a new kind of EyeWear or
// Prop also a case in these two.
struct Person {
  int unit;
  Ink hair;
  BackHair back;
  FrontHair front;
  Costume costume;
  Ink dress, second;
  HeadWear head;
  EyeWear eyes;
  Prop prop;
  const char* face;
  // A row that leaves this out gets loop01. The rows without a prop all name a stand of their own.
  const char* stand = "loop01";  // with one hand before her, for what she holds
};
const Ink BLACK = Rgb(58, 52, 74), BROWN = Rgb(112, 78, 72), FAIR = Rgb(226, 182, 122),
          SNOW = Rgb(255, 255, 255);
const Person GUESTS[] = {
    // the regular with folded arms, the critic who talks fast, the one who comes from afar
    {902001, BLACK, BackHair::SHORT, FrontHair::SWEPT, Costume::HAPPI, Rgb(52, 92, 184), Rgb(240, 74, 92),
     HeadWear::HEADBAND, EyeWear::NONE, Prop::NONE, "cool", "stand_crossed"},
    {902002, BROWN, BackHair::BOB, FrontHair::PARTED, Costume::COAT, Rgb(134, 96, 76), Rgb(196, 156, 112),
     HeadWear::BERET, EyeWear::GLASSES, Prop::PENLIGHTS, "happy"},
    {902003, Rgb(96, 104, 132), BackHair::LONG, FrontHair::STRAIGHT, Costume::HOODIE, Rgb(96, 142, 128),
     Rgb(226, 240, 226), HeadWear::NONE, EyeWear::NONE, Prop::PENLIGHTS, "normal"},
    // the master of small presents, the student after a night without sleep, the stern judge
    {902004, FAIR, BackHair::BUNS, FrontHair::ROUND, Costume::APRON, Rgb(244, 142, 92), Rgb(255, 226, 150),
     HeadWear::KERCHIEF, EyeWear::NONE, Prop::TOWEL, "happy", "stand_clasp"},
    {902005, Rgb(92, 72, 88), BackHair::SHORT, FrontHair::LOCKS, Costume::HOODIE, Rgb(112, 116, 150),
     Rgb(240, 200, 90), HeadWear::NONE, EyeWear::SHADOWS, Prop::NONE, "tired", "stand_behind"},
    {902006, BLACK, BackHair::PONYTAIL, FrontHair::SWEPT, Costume::COAT, Rgb(62, 58, 82), Rgb(40, 36, 56),
     HeadWear::NONE, EyeWear::GLASSES, Prop::RED_PEN, "angry"},
    // the child with too much energy, the worried helper behind the stage
    {902007, Rgb(190, 108, 78), BackHair::TWO_TAILS, FrontHair::ROUND, Costume::TEE, Rgb(255, 112, 96),
     Rgb(255, 226, 90), HeadWear::SUN_HAT, EyeWear::NONE, Prop::NONE, "joy", "stand_akimbo"},
    {902008, Rgb(126, 92, 78), BackHair::BOB, FrontHair::STRAIGHT, Costume::TEE, Rgb(72, 70, 92),
     Rgb(255, 208, 84), HeadWear::HEADSET, EyeWear::GLASSES, Prop::PASS, "sad", "stand_clasp"},
    // who finds the best jobs
    {902009, BLACK, BackHair::SHORT, FrontHair::CUT_SHORT, Costume::COAT, Rgb(52, 66, 122), Rgb(40, 46, 88),
     HeadWear::NONE, EyeWear::GLASSES, Prop::NONE, "proud", "stand_hip"},
    // the queen of the festival, the captain of the guard, the sponsor who brings storms
    {903001, Rgb(62, 150, 146), BackHair::WAVES, FrontHair::PARTED, Costume::GOWN, Rgb(116, 42, 120),
     Rgb(232, 206, 244), HeadWear::TIARA, EyeWear::NONE, Prop::NONE, "proud", "stand_hip"},
    {903002, BLACK, BackHair::PONYTAIL, FrontHair::STRAIGHT, Costume::PARADE, Rgb(44, 58, 108),
     Rgb(32, 34, 62), HeadWear::CAP, EyeWear::NONE, Prop::SHIELD, "angry", "stand_akimbo"},
    {903003, Rgb(240, 196, 110), BackHair::WAVES, FrontHair::SWEPT, Costume::COAT, Rgb(190, 140, 50),
     Rgb(126, 60, 110), HeadWear::TOP_HAT, EyeWear::SUNGLASSES, Prop::BANKNOTES, "cool"}};

void Lenses(Sketch& p, float y, float size, Ink rim, std::optional<Ink> glass) {
  for (float k : {-1.f, 1.f}) {
    const float x = 500 + k * 98, w = 80 * size, h = 62 * size;
    std::vector<Vector2> line;
    for (int i = 0; i <= 24; ++i) {  // between a circle and a box
      // Raising cosine and sine to .7 pushes the corners out: at 45 degrees .71 becomes .78, where
      // a box would have 1. The sign is taken off and put back because a negative number to a
      // broken power is not a number.
      const float a = float(i) * TURN / 24, c = std::cos(a), s = std::sin(a);
      line.push_back({x + w * std::copysign(std::pow(std::fabs(c), .7f), c),
                      y + h * std::copysign(std::pow(std::fabs(s), .7f), s)});
    }
    if (glass) p.Fill(Path().Polygon(line), Down(*glass, y - h, Light(*glass, .3f), y + h));
    p.Fill(Path().Stroke(line, 9), rim);
    p.Fill(Path().Stroke({{x + k * w, y - 16}, {500 + k * 214, y - 30}}, 11), rim);
    // Unlike the arm above, the gleam does not use k: it lies at the left of both lenses, as light
    // from one side would.
    p.Fill(Path().Stroke({{x - w * .5f, y - h * .2f}, {x - w * .1f, y - h * .66f}}, 9, 5), Faint(SNOW, .75f));
  }
}

void Penlights(Sketch& p) {
  for (float k : {-1.f, 1.f}) {
    const Ink light = k < 0 ? Rgb(92, 220, 255) : Rgb(255, 110, 190);
    p.Fill(Path().Stroke({{500 - k * 60, 1050}, {500 - k * 28, 990}}, 30), Rgb(76, 70, 100));
    // Each tube starts on one side and leans to the other, so they cross at x 500, about y 951.
    // The pink one is painted second and lies in front.
    p.Fill(Path().Stroke({{500 - k * 24, 982}, {500 + k * 70, 862}}, 32), light);
    p.Fill(Path().Stroke({{500 - k * 22, 978}, {500 + k * 68, 864}}, 13), Light(light, .75f));
  }
}
// Only stripes and hearts take the ink, for which DrawProp gives the colour of the dress; the
// cloth stays SNOW.
void Towel(Sketch& p, Ink ink) {
  for (float k : {-1.f, 1.f}) {
    p.Fill(Path().Stroke(CurvePoints({500 + k * 96, 846}, {500 + k * 96, 900}, {500 + k * 86, 960},
                                     {500 + k * 84, 1040}),
                         62),
           SNOW);
    p.Fill(Path().Stroke({{500 + k * 112, 1006}, {500 + k * 56, 1006}}, 12), ink);
    p.Fill(Path().Heart(500 + k * 86, 950, 17), ink);
  }
}
void RedPen(Sketch& p) {  // behind a board with the marks
  p.Fill(Path().Round(420, 934, 150, 130, 10), Rgb(196, 146, 96));
  p.Fill(Path().Round(432, 950, 126, 112, 4), SNOW);
  for (int i = 0; i < 3; ++i) p.Fill(Path().Round(446, 972 + float(i) * 26, 70, 9, 4), Rgb(180, 172, 200));
  p.Fill(Path().Stroke({{534, 1040}, {604, 896}}, 26, 24), Rgb(236, 52, 70));
  p.Fill(Path().Polygon({{522, 1034}, {546, 1046}, {526, 1064}}), Rgb(70, 50, 70));
}
void StaffPass(Sketch& p) {
  // The straps end at 964, a little below the card's upper edge of 958, and go first, so the card
  // covers their ends.
  for (float k : {-1.f, 1.f})
    p.Fill(Path().Stroke({{500 + k * 84, 836}, {500 + k * 6, 964}}, 15), Rgb(255, 96, 130));
  p.Fill(Path().Round(442, 958, 116, 96, 12), SNOW);
  p.Fill(Path().Round(442, 958, 116, 30, 8), Rgb(255, 96, 130));
  p.Fill(Path().Ellipse(474, 1018, 17, 17), Rgb(206, 196, 224));
  for (float y : {1006.f, 1026.f}) p.Fill(Path().Round(500, y, 46, 9, 4), Rgb(206, 196, 224));
}
// The outline is painted twice, the second smaller, which leaves a golden rim. The right side
// comes first and is then mirrored about 500, so 588 returns as 412. GalgePictures.cpp has a Badge
// too; both lie in unnamed namespaces and do not clash.
void Badge(Sketch& p) {  // a shield
  p.Fill(Path()
             .Move(500, 908)
             .Bend(546, 934, 588, 928)
             .Curve(590, 1000, 560, 1040, 500, 1066)
             .Curve(440, 1040, 410, 1000, 412, 928)
             .Bend(454, 934, 500, 908),
         Rgb(255, 208, 84));
  p.Fill(Path()
             .Move(500, 930)
             .Bend(538, 950, 568, 946)
             .Curve(568, 996, 546, 1024, 500, 1044)
             .Curve(454, 1024, 432, 996, 432, 946)
             .Bend(462, 950, 500, 930),
         Down(Rgb(120, 150, 220), 930, Rgb(56, 78, 150), 1044));
  p.Fill(Path().Star(500, 988, 34), SNOW);
}
void Banknotes(Sketch& p) {  // a fan of them
  for (int i = -3; i <= 3; ++i) {
    const float a = float(i) * .3f, c = std::cos(a), s = std::sin(a);
    // Turns a point of an upright note by the angle a about (500, 1056), where the notes meet. On
    // the middle note (-27, -176) lands at (473, 880); on the last, with a = .9, (0, -176) lands
    // at about (638, 947).
    auto at = [&](float x, float y) { return Vector2{500 + x * c - y * s, 1056 + x * s + y * c}; };
    // For the odd negative i the remainder is -1, which still counts as true, so the two greens
    // alternate over the whole fan.
    p.Fill(Path().Polygon({at(-27, 0), at(-27, -176), at(27, -176), at(27, 0)}),
           i % 2 ? Rgb(140, 206, 150) : Rgb(178, 226, 170));
    p.Fill(Path().Polygon({at(-19, -110), at(-19, -166), at(19, -166), at(19, -110)}), Rgb(240, 250, 226));
    const Vector2 coin = at(0, -138);
    p.Fill(Path().Ellipse(coin.x, coin.y, 13, 13), Rgb(92, 160, 110));
  }
}
}  // namespace

std::optional<IdolLook> GuestLook(int unit) {
  const Person* guest = std::ranges::find(GUESTS, unit, &Person::unit);
  // An id outside the table gives an empty answer and not some default look, so the caller can
  // tell guests from others.
  if (guest == std::end(GUESTS)) return {};
  // Whatever is not set below keeps the value that this constructor gave it.
  IdolLook look(0, unit);
  look.hair = guest->hair;
  look.tips = Dark(guest->hair, .26f);
  look.iris = Rgb(132, 88, 72);
  look.back = guest->back;
  look.front = guest->front;
  look.strand = guest->eyes == EyeWear::SHADOWS;  // nobody has combed it
  look.costume = guest->costume;
  look.dress = guest->dress;
  look.second = guest->second;
  look.head_wear = guest->head;
  look.eye_wear = guest->eyes;
  look.prop = guest->prop;
  // Taken from the id, so a guest has the same face each time. 902001 gives Eyes(0), Brows(1) and
  // Chin(1), and a height of 152 below. The remainders keep these within 6, 5 and 4 kinds and the
  // height between 150 and 170.
  look.eyes = Eyes((unit + 3) % 6), look.brows = Brows(unit % 5), look.chin = Chin(unit % 4);
  look.height = float(150 + unit % 11 * 2);
  look.face = guest->face;
  look.stand = guest->stand;
  return look;
}

void DrawEyeWear(Sketch& p, const IdolLook& d, float y, float size) {
  switch (d.eye_wear) {
    case EyeWear::NONE:
      return;
    case EyeWear::GLASSES:
      // An alpha of .12 lets the eyes show through, while the .88 of the sunglasses nearly hides
      // them.
      return Lenses(p, y + 6, size, Mix(Dark(d.dress, .5f), Rgb(150, 60, 70), .4f), Rgb(255, 255, 255, .12f));
    case EyeWear::SUNGLASSES:
      return Lenses(p, y, size, Rgb(66, 50, 84), Rgb(92, 60, 116, .88f));
    case EyeWear::SHADOWS:
      for (float k : {-1.f, 1.f})
        p.Fill(Path().Stroke(CurvePoints({500 + k * 52, y + 62 * size}, {500 + k * 74, y + 84 * size},
                                         {500 + k * 124, y + 84 * size}, {500 + k * 146, y + 62 * size}),
                             17, 12),
               Rgb(150, 110, 170, .5f));
  }
}
// Unlike the eye wear, a prop takes no position: all are drawn about x 500, with y from some 830
// to 1070, so they need a sheet on which the figure stands at these coordinates.
void DrawProp(Sketch& p, const IdolLook& d) {
  switch (d.prop) {
    case Prop::NONE:
      return;
    case Prop::PENLIGHTS:
      return Penlights(p);
    case Prop::TOWEL:
      return Towel(p, d.dress);
    case Prop::RED_PEN:
      return RedPen(p);
    case Prop::PASS:
      return StaffPass(p);
    case Prop::SHIELD:
      return Badge(p);
    case Prop::BANKNOTES:
      return Banknotes(p);
  }
}

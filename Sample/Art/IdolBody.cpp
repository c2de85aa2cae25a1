// The small and the large figure round the common head and costumes.
#include "Sample/Art/IdolCostume.h"
#include "Sample/Art/IdolHead.h"

using namespace Engine;

static const std::string SIDES[] = {".L", ".R"};

// DrawSmallIdol runs this twice: with `behind` ahead of the body's parts and with `!behind` after
// them, so that an arm can pass from one side of the body to the other. The pass also goes into
// the sleeve's name, behindsleeve.L against !behindsleeve.L, which keeps the two apart. The
// forearm follows the sleeves because it has to lie over them.
static void Arms(FigureSheet& s, const std::string& when, const std::vector<IdolSkin>& skins) {
  for (auto& k : SIDES) {
    s.Part("bend arm" + k + " arm" + k + " fore" + k + " hand" + k + " alpha=" + when + k);
    s.Part("pic sleeve" + k + " arm" + k + " alpha=" + when + k + " name=" + when + "sleeve" + k);
    for (auto& skin : skins)
      s.Part("pic sleeve" + k + skin.name + " arm" + k + " alpha=" + when + k + " name=" + when + "sleeve" +
             k + " skin=" + skin.name);
    s.Part("bend fore" + k + " arm" + k + " fore" + k + " hand" + k + " alpha=" + when + k);
  }
}
// Lists one piece of clothing and then each skin's picture of it, under a shared name. The star in
// `line` marks where the skin's name goes: with a skin A, `pic body* chest` becomes `pic bodyA
// chest name=body skin=A`. The four calls below each hold one star; without it `at` is npos, `at +
// 1` wraps to 0 and the line is put in twice.
static void Dress(FigureSheet& s, const std::string& line, const std::string& name,
                  const std::vector<IdolSkin>& skins) {
  size_t at = line.find('*');
  auto put = [&](const std::string& end) {
    return line.substr(0, at) + end + line.substr(at + 1) + " name=" + name;
  };
  s.Part(put(""));
  for (auto& skin : skins) s.Part(put(skin.name) + " skin=" + skin.name);
}

// Here the ground is y = 0, the middle is x = 0 and up is negative. A drawn point lands at x * kx
// + ox, y * ky + oy, so the scale has to be set before each group of bones, drawings or hit areas,
// and plain() has to bring it back afterwards. Bones and drawings are made before the parts that
// refer to them by name.
std::shared_ptr<FigureModel> DrawSmallIdol(const IdolLook& d, float zoom,
                                           const std::vector<IdolSkin>& skins) {
  FigureSheet s(zoom, 1.5f * zoom);
  const IdolHead h(d, true);
  s.away = {5, 5};
  const Ink skinLine = Rgb(186, 104, 100), shoe = ShoeColor(d, d.costume), sock = SockColor(d, d.costume);
  // A height of 160 gives 1 and 170 gives 1.06. The head's scale leaves it out, so only the body
  // grows.
  const float tall = 1 + (d.height - 160) * .006f;  // from her shoes to her chin
  auto plain = [&] { s.kx = 1, s.ky = tall, s.ox = s.oy = 0; };
  plain();
  s.Bone("root", "-", 0, 0);
  s.Bone("hip", "root", 0, -120);
  s.Bone("chest", "hip", 0, -152);
  for (float k : {-1.f, 1.f}) {
    const std::string& e = SIDES[k > 0];
    s.Bone("arm" + e, "chest", k * 29, -199);
    s.Bone("fore" + e, "arm" + e, k * 29, -163);
    s.Bone("hand" + e, "fore" + e, k * 29, -128);
    s.Bone("leg" + e, "hip", k * 14, -112);
    s.Bone("foot" + e, "root", k * 15, -12);
  }
  s.Bone("skirt1", "hip", 0, -152);
  s.Bone("skirt2", "skirt1", 0, -92, "spring=170,9,20,0.5");
  s.Say("rest arm 16");
  for (auto p : {"behind.L", "behind.R", "mic"}) s.Say(std::string("param ") + p + " body 0");

  // Head drawings have their middle at x = 500 and the chin at y = 716. This brings 500 to 0 and
  // 716 to -211 * tall, so the head rides up with her height without growing.
  auto head = [&] { s.kx = .40f, s.ky = .355f, s.ox = -500 * s.kx, s.oy = -211 * tall - 716 * s.ky; };
  head();
  DrawIdolBones(s, "chest", d, h);
  DrawIdolHairBehind(s, d, h);

  std::vector<IdolSkin> worn = skins;
  worn.insert(worn.begin(), {"", d.costume});
  for (auto& skin : worn) {
    // Costumes are drawn around x = 500 with the waist at y = 1160. Here 500 * .2 - 100 is 0, and
    // 1160 * .168 - 347 is about -152, the height of the skirt1 bone before `tall` is applied.
    s.kx = .2f, s.ky = .168f * tall, s.ox = -100, s.oy = -347 * tall;
    DrawCostumeBody(s, d, skin.costume, skin.name);
    // The sleeve has to meet the arm's bone: its shoulder at 668, 916 comes to 668 * .22 - 118,
    // about 29, and 916 * .235 - 414, about -199.
    s.kx = .22f, s.ky = .235f * tall, s.ox = -118, s.oy = -414 * tall;
    DrawCostumeSleeve(s, d, skin.costume, skin.name);
    // The axis is given in drawn units, so it is the x that lands on 0: 118 / .22 is about 536,
    // not 500.
    s.Mirror("sleeve.L" + skin.name, "sleeve.R" + skin.name, -s.ox / s.kx);
  }
  plain();
  // Only the right side is drawn; the left is mirrored from it further down. The lambdas capture
  // by value and so hold copies of the look and inks, although `d` itself is a reference.
  s.Draw(
      "arm.R", 4, -224, 50, 124,
      [=](Sketch& p) {
        p.Fill(Path().Stroke({{29, -199}, {29, -163}, {29, -130}}, 15, 13),
               Down(Mix(d.skin, Rgb(236, 160, 150), .35f), -190, d.skin, -160));
        p.Fill(Path().Ellipse(29, -121, 8.5f, 9.5f), d.skin);
        p.Fill(Path().Ellipse(21.5f, -124, 3.4f, 5.5f, -.5f), d.skin);
        p.Fill(Path().Round(20.5f, -139, 17, 7, 3), d.white);
      },
      skinLine);
  // Takes the forearm from the finished arm, so it must come after arm.R. SleeveEnd is in the
  // sleeve's units and goes through the same .235 and -414 as above: 1045 comes to about -168,
  // KIMONO's 1215 to about -128. `tall` is left to the scale plain() has set.
  s.Below("fore.R", "arm.R", SleeveEnd(d.costume) * .235f - 414);
  s.Draw(
      "leg.R", 0, -120, 32, 118,
      [=](Sketch& p) {
        p.Fill(Path()
                   .Move(4.5f, -118)
                   .Line(23.5f, -118)
                   .Curve(24, -80, 22, -50, 21.5f, -8)
                   .Line(7.5f, -8)
                   .Curve(7, -50, 4, -80, 4.5f, -118),
               Down(Mix(d.skin, Rgb(230, 150, 145), .5f), -104, d.skin, -70));
        p.Fill(Path().Move(6.4f, -50).Bend(14.5f, -46, 22.4f, -50).Line(21.5f, -8).Line(7.5f, -8), sock);
        p.Fill(Path().Stroke({{7, -44}, {22, -44}}, 2.5f), d.dress);
      },
      skinLine);
  s.Draw(
      "foot.R", -4, -26, 40, 28,
      [=](Sketch& p) {
        p.Fill(
            Path().Move(5, -17).Curve(3, 0, 4, 0, 16, 0).Curve(30, 0, 31, -3, 26, -17).Bend(15, -12, 5, -17),
            Down(shoe, -18, Dark(shoe, .25f), 0));
        p.Fill(Path().Ellipse(20, -6, 4, 2.2f), Faint(d.white, .5f));
      },
      Dark(d.dress, .5f));
  s.Draw(
      "neck", -14, -232, 28, 36,
      [=](Sketch& p) { p.Fill(Path().Round(-9, -228, 18, 30, 5), Mix(d.skin, Rgb(226, 150, 150), .5f)); },
      skinLine);
  for (std::string n : {"arm", "fore", "leg", "foot"}) s.Mirror(n + ".L", n + ".R", 0);
  // Drawn hanging below the hand, as the arm hangs too. It comes after the mirroring and exists
  // for the right hand only.
  s.Draw(
      "mic.R", 14, -140, 30, 62,
      [=](Sketch& p) {
        p.Fill(Path().Stroke({{29, -134}, {29, -106}}, 5, 6), Rgb(90, 84, 112));
        p.Fill(Path().Ellipse(29, -98, 8, 9), Down(Rgb(236, 234, 244), -106, Rgb(150, 130, 160), -90));
      },
      d.line);

  Arms(s, "behind", skins);
  Dress(s, "bend lining* skirt1 skirt2", "lining", skins);
  for (auto& k : SIDES) {
    s.Part("bend leg" + k + " leg" + k + " foot" + k + " knee=0.35");
    s.Part("pic foot" + k + " foot" + k);
  }
  s.Part("pic neck chest");
  Dress(s, "pic body* chest", "body", skins);
  Dress(s, "bend skirt* skirt1 skirt2", "skirt", skins);
  Dress(s, "pic bow* chest", "bow", skins);
  head();
  DrawIdolFace(s, d, h);
  s.Part("pic mic.R hand.R alpha=mic");
  Arms(s, "!behind", skins);
  plain();
  s.Hit("HitArea_Head", "head", {-90, -420, 180, 200});
  s.Hit("HitArea_Body", "chest", {-60, -215, 120, 200});
  return s.Finish();
}

// ---------------------------------------------------------------- the large figure
namespace {
constexpr float GROUND = 1976, MIDDLE = 500;
// How her costume, drawn as wide as the small figure's, is spread over longer limbs. Who is smaller keeps her
// head.
struct Build {
  float tall, broad;
  explicit Build(const IdolLook& d) : tall(1 - (172 - d.height) * .0055f), broad(.82f * d.broad) {}
  // Scales heights about the ground, which stays put. A height of 172 gives `tall` = 1 and 160
  // gives .934, so the chin's 505 comes to 1976 - 1471 * .934, about 602.
  float At(float y) const { return GROUND - (GROUND - y) * tall; }
  // What is drawn at `y` comes to `to`, and is stretched.
  void Set(FigureSheet& s, float y, float to, float stretch) const {
    // Solves the offsets so that MIDDLE maps to itself and `y` lands on At(to). With `tall` = 1,
    // the torso's 1160 to 890 gives ky = 1 and oy = -270. All four values are overwritten, so only
    // the last call counts.
    s.kx = broad, s.ky = stretch * tall;
    s.ox = MIDDLE * (1 - s.kx), s.oy = At(to) - y * s.ky;
  }
  // There is no `tall` in this scale: just the height of the chin, drawn at 716, follows her
  // build. ChinOf uses the same 505, so the two have to change together.
  void SetHead(FigureSheet& s) const {
    s.kx = s.ky = LARGE_HEAD;
    s.ox = MIDDLE * (1 - s.kx), s.oy = At(505) - 716 * s.ky;
  }
  void SetTorso(FigureSheet& s) const { Set(s, 1160, 890, 1); }
  // Serves the skirt's bones. DrawLargeIdol hands the same 1.16 to DrawCostumeBody, which
  // stretches the drawing about the same waist at 1160; if one changes alone, the skirt no longer
  // fits its bones.
  void SetSkirt(FigureSheet& s) const { Set(s, 1160, 890, 1.16f); }
  void SetArms(FigureSheet& s) const {
    Set(s, 916, 646, 1.02f);
    // Set worked out ox for the wider kx, so it is done again to keep the arms centred on MIDDLE.
    s.kx *= .92f, s.ox = MIDDLE * (1 - s.kx);
  }
  void SetLegs(FigureSheet& s) const { Set(s, GROUND, GROUND, 1); }
};

// The costume's Sleeve is drawn round the same x, 668, and the arm's bones use these values too,
// so a change here has to be made there as well.
constexpr float ARM = 668, ELBOW = 1108, WRIST = 1290;  // where they are drawn
void Arm(Sketch& p, const IdolLook& d, Ink shade) {
  p.Fill(Path()
             .Move(ARM - 30, 884)
             .Line(ARM + 30, 884)
             .Curve(ARM + 30, 1000, ARM + 24, 1060, ARM + 25, ELBOW)
             .Curve(ARM + 33, 1160, ARM + 24, 1220, ARM + 18, WRIST)
             .Line(ARM - 18, WRIST)
             .Curve(ARM - 24, 1220, ARM - 29, 1160, ARM - 24, ELBOW)
             .Curve(ARM - 24, 1060, ARM - 30, 1000, ARM - 30, 884),
         Down(shade, 990, d.skin, 1070));
  p.Fill(Path().Round(ARM - 25, WRIST - 20, 50, 25, 10), d.white);
  p.Fill(Path().Round(ARM - 24, WRIST - 12, 48, 8, 3), d.dress);
}
// Her right hands as they hang, with the wrist at 0, 0 and the thumb toward her.
void OpenHand(Sketch& p, Ink skin, Ink line) {
  Path hand;
  hand.Move(-12, -6).Line(12, -6).Curve(16, 8, 27, 26, 24, 46).Line(-22, 48).Curve(-24, 26, -16, 8, -12, -6);
  hand.Stroke(CurvePoints({-15, 44}, {-20, 62}, {-20, 78}, {-15, 92}), 13, 9)
      .Stroke(CurvePoints({-4, 44}, {-7, 66}, {-6, 86}, {-1, 101}), 13.5f, 9)
      .Stroke(CurvePoints({8, 44}, {8, 64}, {9, 82}, {12, 96}), 13, 9)
      .Stroke(CurvePoints({18.5f, 42}, {21, 56}, {22, 68}, {23, 81}), 11.5f, 8)
      .Stroke(CurvePoints({-13, 12}, {-24, 22}, {-33, 36}, {-31, 58}), 15, 10);
  p.Fill(hand, skin);
  for (auto [x, y] : {std::pair{-10.f, 90.f}, {2.f, 94.f}, {14.f, 82.f}})  // between her fingers
    p.Fill(Path().Stroke(CurvePoints({x, 56}, {x - 2, 68}, {x - 1, 80}, {x + 3, y}), 2.4f, 1.6f), line);
}
void Fist(Sketch& p, Ink skin, Ink line) {
  p.Fill(Path()
             .Move(-12, 4)
             .Line(12, 4)
             .Curve(18, 10, 26, 18, 26, 34)
             .Curve(27, 54, 16, 63, -4, 62)
             .Curve(-20, 62, -28, 52, -27, 30)
             .Curve(-27, 16, -18, 10, -12, 4),
         skin);
  for (float x : {-11.f, 1.f, 13.f})
    p.Fill(Path().Stroke(CurvePoints({x, 34}, {x + 1, 42}, {x + 1, 50}, {x, 59}), 2.4f, 2), line);
  p.Fill(Path().Stroke(CurvePoints({-25, 24}, {-16, 22}, {-4, 26}, {6, 36}), 2.6f, 1.6f), line);  // her thumb
}
void Pinch(Sketch& p, Ink skin, Ink line) {  // her palm and thumb, before what lies on her fingers
  p.Fill(Path()
             .Move(-12, 4)
             .Line(12, 4)
             .Curve(17, 10, 26, 18, 27, 36)
             .Curve(20, 42, 8, 41, -2, 39)
             .Curve(1, 48, 4, 58, 4, 70)
             .Curve(3, 81, -10, 82, -13, 73)
             .Curve(-20, 60, -31, 46, -28, 28)
             .Curve(-26, 14, -17, 10, -12, 4),
         skin);
  p.Fill(Path().Stroke(CurvePoints({-2, 39}, {-6, 34}, {-8, 28}, {-7, 20}), 2.6f, 1.4f), line);
  p.Fill(Path().Ellipse(-4, 70, 4.5f, 6.5f, -.2f), Faint(Rgb(255, 255, 255), .6f));
}
void Leg(Sketch& p, const IdolLook& d, Ink shade) {
  const Ink shoe = ShoeColor(d, d.costume), sock = SockColor(d, d.costume);
  constexpr float x = MIDDLE + 54;
  p.Fill(Path()
             .Move(x - 50, 1240)
             .Line(x + 50, 1240)
             .Curve(x + 46, 1380, x + 29, 1470, x + 30, 1535)
             .Curve(x + 32, 1580, x + 47, 1610, x + 41, 1690)
             .Curve(x + 36, 1770, x + 21, 1830, x + 20, 1900)
             .Line(x - 20, 1900)
             .Curve(x - 19, 1830, x - 31, 1780, x - 35, 1700)
             .Curve(x - 39, 1620, x - 28, 1580, x - 29, 1535)
             .Curve(x - 30, 1470, x - 46, 1380, x - 50, 1240),
         Down(shade, 1400, d.skin, 1500));
  p.Fill(Path().Stroke(CurvePoints({x - 14, 1528}, {x - 8, 1540}, {x + 10, 1540}, {x + 16, 1528}), 5, 3),
         Faint(shade, .7f));
  // Inside keeps the paint to what is on the sketch by now, so the sock can be cut wider than the
  // leg and still follow the calf. It has to come after the leg's fill.
  p.Inside([&](Sketch& q) {
    q.Fill(Path().Move(x - 48, 1690).Bend(x, 1700, x + 48, 1690).Line(x + 40, 1910).Line(x - 40, 1910), sock);
    q.Fill(Path().Stroke({{x - 16, 1730}, {x - 12, 1880}}, 14, 8), Faint(shade, .22f));
  });
  p.Fill(Path().Round(x - 41, 1672, 87, 36, 14), Light(sock, .3f));  // turned down
  p.Fill(Path().Stroke(CurvePoints({x - 40, 1692}, {x - 14, 1700}, {x + 18, 1700}, {x + 44, 1692}), 8),
         d.dress);
  p.Fill(Path()
             .Move(x - 29, 1876)
             .Curve(x - 50, 1926, x - 40, GROUND, x + 10, GROUND)
             .Curve(x + 66, GROUND, x + 50, 1926, x + 31, 1876)
             .Bend(x, 1890, x - 29, 1876),
         Down(Light(shoe, .16f), 1880, Dark(shoe, .22f), GROUND));
  p.Fill(Path().Ellipse(x + 2, 1894, 23, 21), Mix(sock, shade, .2f));
  p.Fill(Path().Stroke(CurvePoints({x - 32, 1896}, {x - 10, 1908}, {x + 14, 1908}, {x + 35, 1896}), 11),
         Dark(shoe, .2f));
  p.Fill(Path().Ellipse(x - 8, 1946, 11, 6, -.4f), Faint(d.white, .6f));
}
}  // namespace

float ChinOf(const IdolLook& d) { return Build(d).At(505); }
std::shared_ptr<FigureModel> DrawLargeIdol(const IdolLook& d, float zoom, float bottom) {
  FigureSheet s(zoom, 3.4f * zoom);
  s.away = {20, 13};
  s.bottom = bottom;
  const Build build(d);
  const IdolHead h(d, false);
  const Ink skinLine = Rgb(176, 96, 96), shade = Mix(d.skin, Rgb(226, 146, 146), .6f);
  // Each limb's bones are placed under the scale that its drawing gets later, in turn for legs,
  // torso, arms and skirt. Changing only one of the two would move the joint off the picture.
  build.SetLegs(s);
  s.Bone("root", "-", MIDDLE, GROUND);
  s.Bone("hip", "root", MIDDLE, 950);
  for (float k : {-1.f, 1.f}) s.Bone("leg" + SIDES[k > 0], "hip", MIDDLE + k * 54, 1080);
  build.SetTorso(s);
  s.Bone("chest", "hip", MIDDLE, 1160);
  build.SetArms(s);
  for (float k : {-1.f, 1.f}) {
    const std::string& e = SIDES[k > 0];
    s.Bone("arm" + e, "chest", MIDDLE + k * (ARM - MIDDLE), 916);
    s.Bone("fore" + e, "arm" + e, MIDDLE + k * (ARM - MIDDLE), ELBOW);
    s.Bone("hand" + e, "fore" + e, MIDDLE + k * (ARM - MIDDLE), WRIST);
  }
  build.SetSkirt(s);
  s.Bone("skirt1", "hip", MIDDLE, 1160);
  s.Bone("skirt2", "skirt1", MIDDLE, 1560, "spring=90,8,6,0.6");
  build.SetTorso(s);
  s.Bone("bow1", "chest", MIDDLE, 912);
  s.Say("rest arm 9");
  for (auto p : {"behind.L", "behind.R", "grip.L", "grip.R", "pinch.L", "pinch.R"})
    s.Say(std::string("param ") + p + " body 0");
  build.SetHead(s);
  DrawIdolBones(s, "chest", d, h);
  s.Say("manner loop01 " + d.stand);
  for (std::string half : {"_up", "_low"}) s.Say("manner fa_happy" + half + " fa_" + d.smile + half);
  for (auto t : {"breath chest.y -5", "breath chest.sx .008", "breath arm.y -2", "breath bow1.y -2",
                 "breath head.y -2", "breath head.r .5"})
    s.Say(std::string("drive ") + t);
  DrawIdolHairBehind(s, d, h);

  build.SetArms(s);
  s.Draw("arm.R", ARM - 60, 880, 120, 430, [=](Sketch& p) { Arm(p, d, shade); }, skinLine);
  DrawCostumeSleeve(s, d, d.costume, "");
  // What is below her elbow is shown once more, before her body.
  s.Below("fore.R", "arm.R", ELBOW - 24);
  // Moves the origin to the wrist while kx and ky still hold the arm's scale. Only then is kx made
  // equal to ky, so that the hands are not narrowed as the arm is; the order of the three
  // assignments matters.
  s.ox += ARM * s.kx, s.oy += WRIST * s.ky, s.kx = s.ky;
  s.bottom = 1e9f;  // raised, they are seen
  const Ink faint = Faint(skinLine, .6f);
  s.Draw("hand.R", -46, -10, 86, 124, [=](Sketch& p) { OpenHand(p, d.skin, faint); }, skinLine);
  s.Draw("fist.R", -46, -10, 86, 124, [=](Sketch& p) { Fist(p, d.skin, faint); }, skinLine);
  s.Draw("pinch.R", -46, -10, 86, 124, [=](Sketch& p) { Pinch(p, d.skin, faint); }, skinLine);
  s.bottom = bottom;
  build.SetLegs(s);
  s.Draw("leg.R", 490, 1240, 130, 750, [=](Sketch& p) { Leg(p, d, shade); }, skinLine);
  s.Draw("ground", MIDDLE - 180, GROUND - 30, 360, 48, [](Sketch& p) {  // her shadow on it
    const Ink dark = Rgb(70, 40, 100, .34f);
    p.Fill(Path().Ellipse(MIDDLE, GROUND - 6, 176, 22), Faint(dark, .16f));
    p.Fill(Path().Ellipse(MIDDLE, GROUND - 6, 140, 16), dark);
  });
  // Puts the neck's foot, drawn at 870, at 600 and its top at 600 - 200 * .8 = 440, before her
  // build is applied. That is above the chin's 505, so the head overlaps the end.
  build.Set(s, 870, 600, .8f);
  s.Draw(
      "neck", 380, 660, 240, 220,
      [=](Sketch& p) {
        p.Fill(Path()
                   .Move(457, 670)
                   .Line(543, 670)
                   .Curve(541, 780, 560, 806, 596, 826)
                   .Line(560, 870)
                   .Line(440, 870)
                   .Line(404, 826)
                   .Curve(440, 806, 459, 780, 457, 670),
               Down(Mix(d.skin, Rgb(214, 128, 136), .75f), 740, d.skin, 830));
      },
      skinLine);
  build.SetTorso(s);
  DrawCostumeBody(s, d, d.costume, "", 1.16f);
  for (std::string n : {"leg", "arm", "sleeve", "fore", "hand", "fist", "pinch"})
    s.Mirror(n + ".L", n + ".R", MIDDLE);

  auto limb = [&](const std::string& name, const std::string& k, const std::string& more = "") {
    s.Part("bend " + name + k + " arm" + k + " fore" + k + " hand" + k + " give=.2" + more);
  };
  s.Part("pic ground root");
  // These arms come ahead of the body and have no alpha of their own. Only the copies listed after
  // the face depend on `behind`.
  for (auto& k : SIDES) limb("arm", k), limb("sleeve", k);
  for (auto& k : SIDES) s.Part("pic leg" + k + " leg" + k);
  s.Part("pic neck chest");
  s.Part("pic body chest");
  s.Part("bend skirt skirt1 skirt2");
  s.Part("pic bow bow1");
  build.SetHead(s);
  DrawIdolFace(s, d, h);
  for (auto& k : SIDES) {
    const std::string before = " alpha=!behind" + k;
    // The open hand gives way to the fist by `grip`, while `pinch` only adds the palm and thumb
    // over it: with grip 0 and pinch 1 both are shown. The forearm comes after the hands, so that
    // its cuff covers where they begin.
    s.Part("pic hand" + k + " hand" + k + before + "*!grip" + k);
    s.Part("pic fist" + k + " hand" + k + before + "*grip" + k);
    s.Part("pic pinch" + k + " hand" + k + before + "*pinch" + k);
    limb("fore", k, before);
    // True for KIMONO alone, whose 1215 lies below the elbow's 1108; the others end at 1045, on
    // the upper arm.
    if (SleeveEnd(d.costume) > ELBOW) limb("sleeve", k, before);
  }
  build.SetHead(s);
  s.Hit("HitArea_Head", "head", {270, 160, 460, 560});
  build.SetTorso(s);
  s.Hit("HitArea_Body", "chest", {340, 840, 320, 720});
  return s.Finish();
}

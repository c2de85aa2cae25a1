// The small and the large figure round the common head and costumes.
#include "Sample/Art/IdolCostume.h"
#include "Sample/Art/IdolHead.h"

using namespace Engine;

static const std::string SIDES[] = {".L", ".R"};

static void Arms(FigureSheet& s, const std::string& when, const std::vector<IdolSkin>& skins) {
  for (auto& k : SIDES) {
    s.Part("bend arm" + k + " arm" + k + " fore" + k + " hand" + k + " alpha=" + when + k);
    s.Part("pic sleeve" + k + " arm" + k + " alpha=" + when + k + " name=" + when + "sleeve" + k);
    for (auto& skin : skins)
      s.Part("pic sleeve" + k + skin.name + " arm" + k + " alpha=" + when + k + " name=" + when + "sleeve" +
             k + " skin=" + skin.name);
  }
}
static void Dress(FigureSheet& s, const std::string& line, const std::string& name,
                  const std::vector<IdolSkin>& skins) {
  size_t at = line.find('*');
  auto put = [&](const std::string& end) {
    return line.substr(0, at) + end + line.substr(at + 1) + " name=" + name;
  };
  s.Part(put(""));
  for (auto& skin : skins) s.Part(put(skin.name) + " skin=" + skin.name);
}

std::shared_ptr<FigureModel> DrawSmallIdol(const IdolLook& d, float zoom,
                                           const std::vector<IdolSkin>& skins) {
  FigureSheet s(zoom, 1.5f * zoom);
  const IdolHead h{1.22f, 548, 1040, true};
  const Ink skinLine = Rgb(186, 104, 100), shoe = ShoeColor(d, d.costume), sock = SockColor(d, d.costume);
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

  auto head = [&] { s.kx = .40f, s.ky = .355f, s.ox = -500 * s.kx, s.oy = -211 - 716 * s.ky; };
  auto plain = [&] { s.kx = s.ky = 1, s.ox = s.oy = 0; };
  head();
  DrawIdolBones(s, "chest", h);
  DrawIdolHairBehind(s, d, h);

  std::vector<IdolSkin> worn = skins;
  worn.insert(worn.begin(), {"", d.costume});
  for (auto& skin : worn) {
    s.kx = .2f, s.ky = .168f, s.ox = -100, s.oy = -347;
    DrawCostumeBody(s, d, skin.costume, skin.name);
    s.kx = .22f, s.ky = .235f, s.ox = -118, s.oy = -414;
    DrawCostumeSleeve(s, d, skin.costume, skin.name);
    s.Mirror("sleeve.L" + skin.name, "sleeve.R" + skin.name, -s.ox / s.kx);
  }
  plain();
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
  for (std::string n : {"arm", "leg", "foot"}) s.Mirror(n + ".L", n + ".R", 0);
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
  for (auto t : {"HitArea_Head head -90 -420 180 200", "HitArea_Body chest -60 -215 120 200"})
    s.Say(std::string("hit ") + t);
  return s.Finish();
}

std::shared_ptr<FigureModel> DrawLargeIdol(const IdolLook& d, float zoom) {
  FigureSheet s(zoom, 4.2f * zoom);
  const IdolHead h{1.04f, 524, 1180, false};
  const Ink skinLine = Rgb(186, 104, 100), shade = Mix(d.skin, Rgb(232, 156, 150), .5f);
  const Ink shoe = ShoeColor(d, d.costume), sock = SockColor(d, d.costume);
  s.Bone("root", "-", 500, 1976);
  s.Bone("hip", "root", 500, 1200);
  s.Bone("chest", "hip", 500, 1160);
  for (float k : {-1.f, 1.f}) {
    const std::string& e = SIDES[k > 0];
    s.Bone("arm" + e, "chest", 500 + k * 168, 916);
    s.Bone("fore" + e, "arm" + e, 500 + k * 168, 1108);
    s.Bone("hand" + e, "fore" + e, 500 + k * 168, 1290);
  }
  s.Bone("skirt1", "hip", 500, 1160);
  s.Bone("skirt2", "skirt1", 500, 1560, "spring=90,8,6,0.6");
  s.Bone("bow1", "chest", 500, 912);
  s.Say("rest arm 9");
  for (auto p : {"behind.L", "behind.R"}) s.Say(std::string("param ") + p + " body 0");
  s.oy = 30;
  DrawIdolBones(s, "chest", h);
  for (auto t : {"breath chest.y -5", "breath chest.sx .008", "breath arm.y -2", "breath bow1.y -2",
                 "breath head.y -2", "breath head.r .5"})
    s.Say(std::string("drive ") + t);
  DrawIdolHairBehind(s, d, h);
  s.oy = 0;
  s.Draw(
      "arm.R", 560, 820, 220, 620,
      [=](Sketch& p) {
        const float x = 668;
        p.Fill(Path().Stroke({{x, 916}, {x, 1108}, {x, 1284}}, 66, 44), Down(shade, 960, d.skin, 1060));
        Path hand;
        hand.Ellipse(x, 1314, 27, 38)
            .Stroke({{x - 18, 1336}, {x - 22, 1392}}, 15, 13)
            .Stroke({{x - 5, 1344}, {x - 6, 1406}}, 16, 13)
            .Stroke({{x + 9, 1342}, {x + 10, 1400}}, 16, 13)
            .Stroke({{x + 21, 1334}, {x + 24, 1382}}, 14, 11)
            .Stroke({{x - 22, 1304}, {x - 40, 1336}, {x - 38, 1358}}, 17, 12);
        p.Fill(hand, d.skin);
        for (auto [a, b] : {std::pair{-12.f, -14.f}, {2.f, 2.f}, {15.f, 17.f}})
          p.Fill(Path().Stroke({{x + a, 1350}, {x + b, 1392}}, 3, 2), Faint(skinLine, .55f));
        p.Fill(Path().Round(x - 32, 1252, 64, 26, 12), d.white);
        p.Fill(Path().Round(x - 30, 1262, 60, 7, 3), d.dress);
      },
      skinLine);
  s.Draw(
      "legs", 380, 1400, 240, 590,
      [=](Sketch& p) {
        for (float k : {-1.f, 1.f}) {
          const float x = 500 + k * 62;
          p.Fill(Path()
                     .Move(x - 46, 1420)
                     .Line(x + 46, 1420)
                     .Curve(x + 44, 1600, x + 36, 1700, x + 33, 1910)
                     .Line(x - 33, 1910)
                     .Curve(x - 36, 1700, x - 44, 1600, x - 46, 1420),
                 Down(shade, 1540, d.skin, 1680));
          p.Fill(Path().Move(x - 38, 1730).Bend(x, 1746, x + 38, 1730).Line(x + 33, 1910).Line(x - 33, 1910),
                 sock);
          p.Fill(Path().Stroke({{x - 36, 1752}, {x + 36, 1752}}, 7), d.dress);
          p.Fill(Path()
                     .Move(x - 40, 1888)
                     .Curve(x - 46, 1976, x - 44, 1976, x + k * 8, 1976)
                     .Curve(x + 44, 1976, x + 46, 1970, x + 40, 1888)
                     .Bend(x, 1912, x - 40, 1888),
                 Down(shoe, 1890, Dark(shoe, .25f), 1976));
        }
      },
      skinLine);
  s.Draw(
      "neck", 380, 680, 240, 200,
      [=](Sketch& p) {
        p.Fill(Path()
                   .Move(454, 690)
                   .Line(546, 690)
                   .Curve(544, 780, 560, 806, 596, 826)
                   .Line(560, 870)
                   .Line(440, 870)
                   .Line(404, 826)
                   .Curve(440, 806, 456, 780, 454, 690),
               Down(Mix(d.skin, Rgb(222, 140, 142), .6f), 720, d.skin, 816));
      },
      skinLine);
  DrawCostumeBody(s, d, d.costume, "");
  DrawCostumeSleeve(s, d, d.costume, "");
  for (std::string n : {"arm", "sleeve"}) s.Mirror(n + ".L", n + ".R", 500);

  Arms(s, "behind", {});
  s.Part("pic legs hip");
  s.Part("pic neck chest");
  s.Part("pic body chest");
  s.Part("bend skirt skirt1 skirt2");
  s.Part("pic bow bow1");
  s.oy = 30;
  DrawIdolFace(s, d, h);
  Arms(s, "!behind", {});
  for (auto t : {"HitArea_Head head 270 160 460 560", "HitArea_Body chest 340 840 320 720"})
    s.Say(std::string("hit ") + t);
  return s.Finish();
}

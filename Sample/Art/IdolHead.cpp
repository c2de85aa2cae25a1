#include "Sample/Art/IdolHead.h"

using namespace Engine;
using Head = IdolHead;

static void FaceLines(FigureSheet& s, const IdolLook& d, const Head& h);
void DrawIdolBones(FigureSheet& s, const std::string& parent, const IdolLook& d, const Head& h) {
  s.Bone("head", parent, 500, 690);
  s.Bone("hair_back", "head", 500, 400);
  s.Bone("jaw", "head", 500, 560);
  s.Bone("face", "head", 500, 560);
  s.Bone("hair_front_C", "head", 500, 320);
  s.Bone("back2", "hair_back", 500, 400 + (h.end - 400) * .5f, "spring=120,7,14,0.6");
  s.Bone("back3", "back2", 500, h.end, "spring=90,6,22,0.5");
  for (int k : {-1, 1}) {
    std::string e = k < 0 ? ".L" : ".R";
    float x = 500 + k * 204.f;
    s.Bone("lock1" + e, "hair_front_C", x, 420);
    s.Bone("lock2" + e, "lock1" + e, x, 600, "spring=160,8,16,0.5");
    s.Bone("lock3" + e, "lock2" + e, x, 780, "spring=110,6,26,0.5");
    x = 500 + k * 238.f;
    s.Bone("tail1" + e, "hair_back", x, 345);
    s.Bone("tail2" + e, "tail1" + e, x, 560, "spring=110,5,45,0.55");
    s.Bone("tail3" + e, "tail2" + e, x, 780, "spring=80,4.5,40,0.4");
    s.Bone("tail4" + e, "tail3" + e, x, 1000, "spring=70,4,40,0.3");
    s.Bone("iris" + e, "face", 500 + float(k) * h.apart, h.eyeY);
  }
  s.Say("rest tail1 13");
  for (auto p : {"eye.L up 1", "eye.R up 1", "smile up 0", "brow up 0", "tilt up 0", "small up 0",
                 "lookX up 0", "lookY up 0", "cheek up 0", "tear up 0", "shine up 0", "mouth low 0",
                 "form low 1", "wide low 0", "turn body 0", "mirrored body 0", "nod body 0", "breath body 0"})
    s.Say("param " + std::string(p));
  for (auto& number : Split(d.mood, " "))
    if (!number.empty()) s.Say("rest " + Replace(number, "=", " "));
  for (auto t : {"small iris.sx -.5", "small iris.sy -.5"}) s.Say("drive " + std::string(t));
  // the head turns by shifting its layers against each other
  for (auto d : {"turn face.x 20", "turn jaw.x 8", "turn hair_front_C.x 17", "turn hair_back.x -4",
                 "nod face.y 18", "nod hair_front_C.y 10", "nod hair_back.y -8", "lookX iris.L.x -13",
                 "lookX iris.R.x 13", "lookY iris.L.y 10", "lookY iris.R.y 10"}) {
    std::string w = d;
    size_t sp = w.rfind(' ');
    float v = std::stof(w.substr(sp + 1)) * (w[sp - 1] == 'y' ? s.ky : s.kx);
    s.Say("drive " + w.substr(0, sp) + " " + FigureSheet::Number(v));
  }
  FaceLines(s, d, h);
}

// Both rims of an open eye from the inner corner to the outer one, in the middle of which the iris stands.
struct EyeShape {
  std::vector<Vector2> up, low;
  float lash, size, apart;  // how heavy its lashes are, how large it is, and how far from the nose
};
static const EyeShape& ShapeOf(Eyes eyes) {
  static const EyeShape ALL[] = {{{{-54, -8}, {-36, -46}, {0, -63}, {40, -50}, {66, -6}},
                                  {{-47, 6}, {-31, 44}, {2, 56}, {36, 42}, {59, 4}},
                                  1,
                                  1.05f,
                                  101},
                                 {{{-54, -18}, {-34, -46}, {2, -55}, {42, -36}, {72, 14}},
                                  {{-48, 0}, {-30, 38}, {4, 50}, {38, 45}, {63, 20}},
                                  .9f,
                                  1,
                                  102},
                                 {{{-57, 12}, {-37, -28}, {0, -52}, {42, -55}, {80, -34}},
                                  {{-49, 16}, {-29, 40}, {4, 46}, {38, 31}, {65, -12}},
                                  1.15f,
                                  .95f,
                                  96},
                                 {{{-60, 4}, {-36, -22}, {0, -34}, {42, -32}, {78, -14}},
                                  {{-50, 10}, {-30, 34}, {4, 42}, {38, 31}, {65, 0}},
                                  1.2f,
                                  .96f,
                                  95},
                                 {{{-62, 10}, {-38, -30}, {0, -48}, {44, -40}, {84, -10}},
                                  {{-52, 14}, {-30, 38}, {4, 46}, {40, 36}, {69, 6}},
                                  1.3f,
                                  .98f,
                                  94},
                                 {{{-56, -16}, {-34, -27}, {2, -30}, {42, -24}, {74, 0}},
                                  {{-49, -2}, {-30, 36}, {4, 48}, {38, 41}, {64, 12}},
                                  1.05f,
                                  1,
                                  104}};
  return ALL[int(eyes)];
}
IdolHead::IdolHead(const IdolLook& d, bool isSmall)
    : eye(ShapeOf(d.eyes).size * (isSmall ? 1.2f : 1)),
      apart(ShapeOf(d.eyes).apart),
      eyeY(isSmall ? 552 : 536),
      end(isSmall ? 1040 : 1250),
      small(isSmall) {}
struct BrowShape {
  std::vector<Vector2> line;
  float width, high;  // above the eye
};
static const BrowShape& ShapeOf(Brows brows) {
  static const BrowShape ALL[] = {{{{-36, 4}, {-18, -7}, {4, -11}, {28, -8}, {50, 6}}, 1, 100},
                                  {{{-42, 2}, {-18, -2}, {6, -4}, {30, -3}, {54, 2}}, 1.3f, 92},
                                  {{{-44, 14}, {-20, 2}, {6, -9}, {32, -15}, {58, -8}}, 1.8f, 90},
                                  {{{-40, 1}, {-18, -8}, {8, -13}, {34, -9}, {60, 8}}, .75f, 106},
                                  {{{-24, -6}, {-12, -9}, {0, -10}, {12, -7}, {22, 0}}, 2.1f, 104}};
  return ALL[int(brows)];
}
static std::vector<Vector2> ShapeOf(Lips lips) {  // closed
  static const std::vector<Vector2> ALL[] = {{{-30, 3}, {-15, 5}, {0, 5}, {15, 5}, {30, 3}},
                                             {{-44, 0}, {-22, 6}, {0, 8}, {22, 6}, {44, 0}},
                                             {{-32, 1}, {-16, 10}, {0, 3}, {16, 10}, {32, 1}},
                                             {{-30, 9}, {-14, 9}, {2, 7}, {20, 2}, {38, -8}},
                                             {{-24, 3}, {-12, 4}, {0, 5}, {12, 4}, {24, 3}}};
  return ALL[int(lips)];
}

struct FaceShape {
  float cheek, jaw, tip;  // half as wide there, and at the chin
  float bottom, mouth;    // how high they are
};
static const FaceShape& ShapeOf(Chin chin) {
  static constexpr FaceShape ALL[] = {
      {200, 166, 76, 702, 642}, {194, 148, 44, 716, 648}, {190, 136, 20, 728, 654}, {194, 162, 52, 724, 656}};
  return ALL[int(chin)];
}

static void FaceLines(FigureSheet& s, const IdolLook& d, const Head& h) {
  const std::vector<Vector2> zero(5);
  const EyeShape& shape = ShapeOf(d.eyes);
  for (int k : {-1, 1}) {
    std::string e = k < 0 ? ".L" : ".R", eye = "eye" + e;
    const float cx = 500 + float(k) * h.apart;
    auto put = [&](std::vector<Vector2> p, float dy = 0) {
      for (auto& q : p) q = {cx + q.x * k * h.eye, h.eyeY + (q.y + dy) * h.eye};
      return p;
    };
    auto by = [&](std::vector<Vector2> p) {
      for (auto& q : p) q = {q.x * k * h.eye, q.y * h.eye};
      return p;
    };
    const std::vector<Vector2> closed{{-52, 22}, {-30, 34}, {2, 39}, {34, 33}, {66, 16}},
        laughing{{-54, 26}, {-30, 2}, {2, -9}, {34, 0}, {64, 24}};
    auto rim = [&](const std::string& name, const std::vector<Vector2>& open, float dy) {
      s.Line(name + e, "face", put(closed, dy));
      s.Key(eye, put(closed, dy), put(open, dy));
      s.Key("!" + eye + "*smile", put(closed, dy), put(laughing, dy));
      s.Key("turn", zero, {{0, 0}, {-2, 0}, {-5, 0}, {-9, 0}, {-14, 0}});  // the farther one is narrower
    };
    auto droop = [&] { s.Key(eye + "*tilt", zero, by({{0, 24}, {2, 22}, {0, 10}, {0, -2}, {0, -8}})); };
    rim("lid", shape.up, 0);
    droop();
    rim("fold", shape.up, -20);
    droop();
    rim("under", shape.low, 0);
    s.Key(eye + "*smile", zero, by({{0, -4}, {0, -14}, {0, -18}, {0, -14}, {0, -4}}));
    auto brow = ShapeOf(d.brows).line;
    for (auto& q : brow) q = {cx + q.x * k, h.eyeY - ShapeOf(d.brows).high * h.eye + q.y};
    s.Line("brow" + e, "face", brow);
    s.Key("brow", zero, {{0, -24}, {0, -24}, {0, -24}, {0, -24}, {0, -24}});
    s.Key("tilt", zero, by({{5, 30}, {2, 22}, {0, 8}, {0, -6}, {0, -14}}));
  }
  const float w = h.small ? 1.15f : 1;
  const auto closed = ShapeOf(d.lips);
  auto lips = closed;
  for (auto& q : lips) q = {500 + q.x * w, ShapeOf(d.chin).mouth + q.y * w};
  const float k = std::min(1.f, closed.back().x / 34);  // small lips curl and open less
  for (bool isUpper : {true, false}) {
    s.Line(isUpper ? "lip" : "chin", "face", lips);
    s.Key("form", zero, {{0, -8 * k}, {0, 3 * k}, {0, 7 * k}, {0, 3 * k}, {0, -8 * k}});
    std::vector<Vector2> open{{3, -3}, {1, -8}, {0, -10}, {-1, -8}, {-3, -3}};
    if (!isUpper)  // round, whatever its line is when it is closed
      open = {
          {3, 0}, {2, 33 * k - closed[1].y}, {0, 41 * k - closed[2].y}, {-2, 33 * k - closed[3].y}, {-3, 0}};
    s.Key("mouth", zero, open);
    s.Key("wide", zero, {{-10, 0}, {-4, 0}, {0, 0}, {4, 0}, {10, 0}});
  }
}

static const Ink SKIN_LINE = Rgb(186, 100, 98);

static Path ToPath(const FaceShape& shape, bool isSmall) {
  const auto& [cheek, jaw, tip, bottom, mouth] = shape;
  const float j = jaw + (isSmall ? 12.f : 0);
  Path f;
  f.Move(500 - cheek, 400);
  f.Curve(500 - cheek - 2, 520, 500 - j - 22, 590, 500 - j, 628);
  f.Curve(500 - j + 26, 668, 500 - tip - 16, bottom, 500, bottom);
  f.Curve(500 + tip + 16, bottom, 500 + j - 26, 668, 500 + j, 628);
  f.Curve(500 + j + 22, 590, 500 + cheek + 2, 520, 500 + cheek, 400);
  return f.Curve(690, 220, 310, 220, 500 - cheek, 400);
}
static void DrawMark(Sketch& p, const IdolLook& d, float ey) {
  switch (d.mark) {
    case Mark::MOLE:
      return p.Fill(Path().Ellipse(598 + 44, ey + 74, 6.5f, 6.5f), Rgb(112, 58, 66));
    case Mark::FRECKLES:
      for (int k : {-1, 1})
        for (auto [x, y] : {std::pair{74.f, 8.f}, {54.f, -2.f}, {40.f, 12.f}, {92.f, -4.f}})
          p.Fill(Path().Ellipse(500 + float(k) * x, ey + 62 + y, 3.6f, 3.2f), Rgb(176, 112, 76, .55f));
      return;
    case Mark::PLASTER:
      p.Fill(Path().Stroke({{346, ey + 96}, {402, ey + 76}}, 27), Rgb(246, 206, 150));
      p.Fill(Path().Stroke({{367, ey + 89}, {381, ey + 83}}, 24), Rgb(255, 234, 198));
      return;
    default:
      return;
  }
}
static void Skin(FigureSheet& s, const IdolLook& d, const Head& h) {
  const Ink pink = Rgb(255, 112, 134);
  const float ey = h.eyeY;
  s.Draw(
      "face", 260, 250, 480, 490,
      [=](Sketch& p) {
        p.Fill(ToPath(ShapeOf(d.chin), h.small),
               Down(d.skin, 400, Mix(d.skin, Rgb(255, 204, 190), .3f), 720));
        p.Inside([&](Sketch& q) {
          ShadeForehead(q, d);
          for (int k : {-1, 1})
            q.Fill(Path().Ellipse(500 + k * 122, ey + 80, 52, 30),
                   Wash::Radial(500 + k * 122, ey + 80, 52, Faint(pink, .42f), Faint(pink, 0)));
          q.Fill(Path().Ellipse(494, ey + 40, 8, 26), Faint(d.white, .5f));  // the bridge of her nose
          q.Fill(Path().Move(498, ey + 72).Bend(516, ey + 76, 512, ey + 84).Bend(500, ey + 90, 492, ey + 82),
                 Faint(SKIN_LINE, .62f));
          q.Fill(Path().Ellipse(500, ShapeOf(d.chin).mouth + 34, 16, 5), Faint(SKIN_LINE, .14f));
          DrawMark(q, d, ey);
        });
      },
      SKIN_LINE);
  s.OneSided("pic", "face", "jaw", 500);
  s.Draw("shy", 500 - 210, ey + 30, 420, 110, [=](Sketch& p) {
    for (int k : {-1, 1}) {
      float x = 500 + k * 120;
      p.Fill(Path().Ellipse(x, ey + 84, 42, 26),
             Wash::Radial(x, ey + 84, 42, Faint(Rgb(255, 70, 100), .6f), Faint(Rgb(255, 70, 100), .05f)));
      for (int i = -1; i <= 1; ++i)
        p.Fill(Path().Stroke({{x + i * 20 + 7, ey + 68}, {x + i * 20 - 7, ey + 96}}, 5),
               Faint(Rgb(226, 60, 90), .5f));
    }
  });
  s.Part("pic shy face alpha=cheek");
}
static void Iris(Sketch& p, const IdolLook& d, float ex, float ey, float e) {
  auto oval = [&](float dx, float dy, float a, float b) {
    return Path().Ellipse(ex + dx * e, ey + dy * e, a * e, b * e);
  };
  p.Fill(oval(0, 0, 45, 61), Dark(d.iris, .78f));
  p.Fill(oval(0, 2, 40, 55), Down(Dark(d.iris, .66f), ey - 44 * e, Light(d.iris, .34f), ey + 50 * e));
  for (int i = 0; i < 7; ++i) {  // fibres that catch the light from below
    const float a = .45f + .375f * float(i);
    p.Fill(Path().Stroke({{ex + 20 * e * std::cos(a), ey + (6 + 26 * std::sin(a)) * e},
                          {ex + 36 * e * std::cos(a), ey + (4 + 46 * std::sin(a)) * e}},
                         3 * e, 7 * e),
           Faint(Light(d.iris, .7f), .5f));
  }
  p.Fill(oval(0, 0, 19, 27), Dark(d.iris, .86f));
  p.Fill(oval(0, 38, 24, 11), Faint(Light(d.iris, .8f), .6f));
  p.Fill(oval(0, -44, 44, 26), Faint(Dark(d.iris, .9f), .5f));  // below the lashes
  p.Fill(oval(-15, -19, 14, 17), d.white);
  p.Fill(oval(17, 22, 7, 9), Faint(d.white, .92f));
  p.Fill(oval(-21, 10, 4, 5), Faint(d.white, .7f));
}
// White and iris show through the opening between two curves.
static void EyesOf(FigureSheet& s, const IdolLook& d, const Head& h) {
  const float e = h.eye, ex = 500 - h.apart, ey = h.eyeY;
  s.Draw(
      "white.L", ex - 120, ey - 130, 240, 260,
      [=](Sketch& p) { p.Cover(Down(Rgb(186, 180, 214), ey - 56 * e, Rgb(255, 253, 255), ey - 4 * e)); }, {},
      .12f);
  s.Draw("iris.L", ex - 120, ey - 130, 240, 260, [=](Sketch& p) { Iris(p, d, ex, ey, e); });
  s.Draw("star.L", ex - 60, ey - 60, 120, 120,
         [=](Sketch& p) { p.Fill(Path().Star(ex, ey, 30 * e, 4, .34f), d.white); });
  // Lines are drawn as coarse as they are shown, with room for soft edges.
  auto line = [&](const char* name, float height, const Path& shape, const Wash& wash, float detail) {
    s.Draw(name, 0, 0, 130, height, [=](Sketch& p) { p.Fill(shape, wash); }, {}, detail);
  };
  line("lash", 40,  // thin at the nose, with a wing at its other end
       Path()
           .Move(1, 24)
           .Curve(24, 10, 70, 2, 104, 4)
           .Bend(120, 8, 129, 22)
           .Bend(116, 30, 104, 34)
           .Curve(70, 34, 30, 32, 1, 24),
       Wash::Linear(0, 0, Mix(d.line, Dark(d.hair, .6f), .45f), 130, 0, Dark(d.line, .45f)), .5f);
  line("thin", 30, Path().Move(1, 15).Curve(30, 10, 100, 6, 129, 15).Curve(100, 24, 30, 20, 1, 15),
       Mix(d.line, Rgb(214, 140, 136), .5f), .4f);
  line("liphue", 30, Path().Move(2, 15).Curve(12, 6, 118, 6, 128, 15).Curve(118, 24, 12, 24, 2, 15),
       Rgb(188, 84, 88), .4f);
  line("hairline", 30, Path().Move(2, 15).Curve(20, 0, 50, 2, 128, 15).Curve(50, 28, 20, 30, 2, 15),
       Dark(d.hair, .5f), .5f);
  s.Draw("tears", 500 - 190, ey + 30, 380, 110, [=](Sketch& p) {
    for (int k : {-1, 1}) {
      float x = 500 + k * 136, y = ey + 66 * e;
      p.Fill(Path()
                 .Move(x, y - 24)
                 .Curve(x + 30, y + 14, x + 20, y + 34, x, y + 34)
                 .Curve(x - 20, y + 34, x - 30, y + 14, x, y - 24),
             Down(Rgb(200, 236, 255), y - 20, Rgb(120, 196, 250), y + 34));
      p.Fill(Path().Ellipse(x - 6, y + 12, 5, 8), d.white);
    }
  });
  const float lash = (h.small ? 34 : 30) * ShapeOf(d.eyes).lash;
  auto stroke = [&](const std::string& image, const std::string& line, float width) {
    s.Part("stroke " + image + " " + line + " w=" + FigureSheet::Number(width * e * s.ky));
  };
  for (std::string k : {".L", ".R"}) {
    if (k == ".R")
      for (std::string n : {"white", "iris", "star"}) s.Again(n + ".R", n + ".L", 2 * h.apart);
    s.Part("gap white" + k + " lid" + k + " under" + k);
    s.Part("gap iris" + k + " lid" + k + " under" + k + " iris" + k);
    s.Part("gap star" + k + " lid" + k + " under" + k + " iris" + k + " alpha=shine");
    stroke("thin", "under" + k, 15);
    if (!h.small) stroke("thin", "fold" + k, 11);
    stroke("lash", "lid" + k, lash);
  }
  s.Part("pic tears face alpha=tear");
}
static void Mouth(FigureSheet& s, const IdolLook& d, const Head& h) {
  s.Draw(
      "inside", 0, 0, 80, 60,
      [=](Sketch& p) {
        p.Cover(Down(Rgb(178, 62, 78), 0, Rgb(228, 104, 114), 60));
        p.Fill(Path().Ellipse(40, 58, 28, 24), Rgb(255, 164, 166));
        p.Fill(Path().Round(16, -10, 48, 17, 6), Rgb(255, 250, 250));
      },
      {}, .5f);
  s.Part("fit inside lip chin");
  s.Part("stroke liphue chin w=" + FigureSheet::Number(10 * s.ky));
  s.Part("stroke liphue lip w=" + FigureSheet::Number((h.small ? 17 : 13) * s.ky));
  if (d.mark != Mark::FANG) return;
  const float y = ShapeOf(d.chin).mouth;
  s.Draw("fang", 510, y - 2, 24, 26, [=](Sketch& p) {
    p.Fill(Path().Polygon({{511, y + 3}, {533, y + 1}, {523, y + 22}}), SKIN_LINE);
    p.Fill(Path().Polygon({{513, y + 3}, {531, y + 2}, {523, y + 18}}), d.white);
  });
  s.OneSided("pic", "fang", "face", 500);
}
void DrawIdolFace(FigureSheet& s, const IdolLook& d, const Head& h) {
  Skin(s, d, h);
  EyesOf(s, d, h);
  Mouth(s, d, h);
  if (d.eye_wear != EyeWear::NONE) {
    s.Draw("eyewear", 270, h.eyeY - 130, 460, 260, [=](Sketch& p) { DrawEyeWear(p, d, h.eyeY, h.eye); });
    s.Part("pic eyewear face");
  }
  DrawIdolHairBefore(s, d);
  for (std::string k : {".L", ".R"})
    s.Part("stroke hairline brow" + k +
           " w=" + FigureSheet::Number((h.small ? 17 : 14) * ShapeOf(d.brows).width * s.ky));
  const Vector2 away = std::exchange(s.away, s.away * .4f);  // small things throw small shadows
  s.Draw("extra", 150, 60, 700, 630, [=](Sketch& p) { DrawHeadWear(p, d); }, d.line);
  s.OneSided("pic", "extra", "hair_front_C", 500);
  s.away = away;
}

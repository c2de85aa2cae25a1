#include "Sample/Art/IdolHead.h"

using namespace Engine;
using Head = IdolHead;

static void FaceLines(FigureSheet& s, const Head& h);
void DrawIdolBones(FigureSheet& s, const std::string& parent, const Head& h) {
  s.Bone("head", parent, 500, 690);
  s.Bone("hair_back", "head", 500, 400);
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
    s.Bone("iris" + e, "face", 500 + k * 98, h.eyeY);
  }
  s.Say("rest tail1 13");
  for (auto p : {"eye.L up 1", "eye.R up 1", "smile up 0", "brow up 0", "tilt up 0", "small up 0",
                 "lookX up 0", "lookY up 0", "cheek up 0", "tear up 0", "shine up 0", "mouth low 0",
                 "form low 1", "wide low 0", "turn body 0", "nod body 0", "breath body 0"})
    s.Say("param " + std::string(p));
  for (auto t : {"small iris.sx -.5", "small iris.sy -.5"}) s.Say("drive " + std::string(t));
  // the head turns by shifting its layers against each other
  for (auto d : {"turn face.x 20", "turn hair_front_C.x 17", "turn hair_back.x -12", "nod face.y 18",
                 "nod hair_front_C.y 10", "nod hair_back.y -8", "lookX iris.L.x -13", "lookX iris.R.x 13",
                 "lookY iris.L.y 10", "lookY iris.R.y 10"}) {
    std::string w = d;
    size_t sp = w.rfind(' ');
    float v = std::stof(w.substr(sp + 1)) * (w[sp - 1] == 'y' ? s.ky : s.kx);
    s.Say("drive " + w.substr(0, sp) + " " + FigureSheet::Number(v));
  }
  FaceLines(s, h);
}

static void FaceLines(FigureSheet& s, const Head& h) {
  const std::vector<Vector2> zero(5);
  for (int k : {-1, 1}) {
    std::string e = k < 0 ? ".L" : ".R", eye = "eye" + e;
    float cx = 500 + k * 98.f;
    auto put = [&](std::vector<Vector2> p) {
      for (auto& q : p) q = {cx + q.x * k * h.eye, h.eyeY + q.y * h.eye};
      return p;
    };
    auto by = [&](std::vector<Vector2> p) {
      for (auto& q : p) q = {q.x * k * h.eye, q.y * h.eye};
      return p;
    };
    auto upOpen = put({{-52, -18}, {-34, -54}, {0, -72}, {38, -60}, {62, -16}}),
         shut = put({{-52, 22}, {-30, 38}, {2, 45}, {34, 38}, {62, 18}}),
         smile = put({{-54, 26}, {-30, -2}, {2, -14}, {34, -4}, {62, 24}});
    auto lowOpen = put({{-50, -8}, {-36, 40}, {0, 58}, {38, 42}, {60, -10}});
    s.Line("lid" + e, "face", shut);
    s.Key(eye, shut, upOpen);
    s.Key("!" + eye + "*smile", shut, smile);
    s.Key(eye + "*tilt", zero, by({{0, 24}, {2, 26}, {0, 14}, {0, 0}, {0, -5}}));
    s.Line("under" + e, "face", shut);
    s.Key(eye, shut, lowOpen);
    s.Key("!" + eye + "*smile", shut, smile);
    s.Key(eye + "*smile", zero, by({{0, -4}, {0, -14}, {0, -18}, {0, -14}, {0, -4}}));
    float by0 = h.eyeY - 112 * h.eye;
    auto brow = [&](std::vector<Vector2> p) {
      for (auto& q : p) q = {cx + q.x * k, by0 + q.y};
      return p;
    };
    s.Line("brow" + e, "face", brow({{-38, 4}, {-18, -7}, {4, -11}, {28, -8}, {50, 6}}));
    s.Key("brow", zero, {{0, -24}, {0, -24}, {0, -24}, {0, -24}, {0, -24}});
    s.Key("tilt", zero, by({{5, 30}, {2, 22}, {0, 8}, {0, -6}, {0, -14}}));
  }
  float my = 640, w = h.small ? 1.15f : 1;
  auto mouth = [&](std::vector<Vector2> p) {
    for (auto& q : p) q = {500 + q.x * w, my + q.y * w};
    return p;
  };
  auto flat = mouth({{-32, 4}, {-16, 4}, {0, 4}, {16, 4}, {32, 4}});
  s.Line("lip", "face", flat);
  s.Key("form", zero, {{0, -8}, {0, 3}, {0, 7}, {0, 3}, {0, -8}});
  s.Key("mouth", zero, {{3, -3}, {1, -8}, {0, -10}, {-1, -8}, {-3, -3}});
  s.Key("wide", zero, {{-10, 0}, {-5, 0}, {0, 0}, {5, 0}, {10, 0}});
  s.Line("chin", "face", flat);
  s.Key("form", zero, {{0, -8}, {0, 3}, {0, 7}, {0, 3}, {0, -8}});
  s.Key("mouth", zero, {{3, 0}, {2, 29}, {0, 38}, {-2, 29}, {-3, 0}});
  s.Key("wide", zero, {{-10, 0}, {-2, 0}, {0, 0}, {2, 0}, {10, 0}});
}

static Path Fringe(IdolLook::Front kind) {
  Path f;
  switch (kind) {
    case IdolLook::SWEPT_LOCKS:
      return f.Move(286, 560)
          .Curve(236, 330, 330, 168, 500, 164)
          .Curve(670, 168, 764, 330, 714, 560)
          .Curve(704, 500, 690, 450, 664, 404)
          .Curve(650, 440, 640, 452, 622, 470)
          .Curve(620, 420, 606, 384, 580, 352)
          .Curve(566, 410, 530, 452, 470, 472)
          .Curve(480, 430, 476, 400, 462, 368)
          .Curve(430, 430, 390, 460, 344, 474)
          .Curve(316, 500, 300, 530, 286, 560);
    case IdolLook::STRAIGHT:
      return f.Move(288, 600)
          .Curve(232, 330, 330, 168, 500, 164)
          .Curve(670, 168, 768, 330, 712, 600)
          .Curve(716, 520, 700, 460, 676, 420)
          .Line(668, 442)
          .Bend(640, 452, 612, 446)
          .Line(602, 460)
          .Bend(560, 466, 520, 454)
          .Line(508, 466)
          .Bend(460, 468, 424, 454)
          .Line(410, 462)
          .Bend(370, 458, 336, 438)
          .Line(324, 430)
          .Curve(300, 470, 284, 530, 288, 600);
    case IdolLook::SWEPT:
      return f.Move(284, 580)
          .Curve(236, 330, 330, 168, 500, 164)
          .Curve(670, 168, 764, 330, 716, 580)
          .Curve(716, 500, 704, 440, 652, 368)
          .Curve(580, 440, 440, 480, 330, 470)
          .Curve(306, 500, 292, 540, 284, 580);
    case IdolLook::PARTED:  // from the middle to both sides, one lock between the eyes
      return f.Move(286, 600)
          .Curve(232, 330, 330, 168, 500, 164)
          .Curve(670, 168, 768, 330, 714, 600)
          .Curve(708, 530, 690, 470, 640, 424)
          .Curve(590, 396, 540, 350, 516, 286)
          .Curve(524, 350, 522, 420, 494, 478)
          .Curve(478, 420, 476, 340, 486, 286)
          .Curve(462, 350, 412, 396, 360, 424)
          .Curve(310, 470, 292, 530, 286, 600);
    case IdolLook::ROUND:  // soft points in an arch
      return f.Move(286, 590)
          .Curve(234, 330, 330, 168, 500, 164)
          .Curve(670, 168, 766, 330, 714, 590)
          .Curve(712, 520, 700, 470, 682, 430)
          .Bend(664, 470, 640, 488)
          .Bend(630, 440, 614, 414)
          .Bend(588, 456, 556, 474)
          .Bend(548, 432, 530, 402)
          .Bend(506, 452, 470, 474)
          .Bend(460, 434, 444, 410)
          .Bend(418, 456, 386, 482)
          .Bend(372, 454, 352, 440)
          .Curve(316, 470, 296, 530, 286, 590);
  }
  return f;
}
static void Ring(Sketch& p, Ink c) {  // the light on the hair
  Path r;
  auto point = [](int i, float rx, float y0) {
    float a = 3.1416f * (1 - float(i) / 12);
    return Vector2{500 + rx * std::cos(a), y0 - 82 * std::sin(a)};
  };
  r.Move(322, 336);
  for (int i = 0; i <= 12; ++i) r.Line(point(i, 186, 350).x, point(i, 186, 350).y - (i % 2 ? 15 : 2));
  for (int i = 12; i >= 0; --i) r.Line(point(i, 182, 366).x, point(i, 182, 366).y + (i % 2 ? 2 : 16));
  p.Fill(r, c);
}
static void Strand(Sketch& p, Ink line, Vector2 a, Vector2 b, Vector2 c, Vector2 d) {
  p.Fill(Path().Stroke(CurvePoints(a, b, c, d), 8, 2), Faint(line, .42f));
}

static Ink LineOf(const IdolLook& d) { return Dark(d.hair, .5f); }
static void Strands(Sketch& on, Ink line, float y0, float y1, float w) {
  on.Inside([&](Sketch& p) {
    for (int i = -3; i <= 3; ++i) {
      float x = float(i) * w, l = y1 - y0;
      p.Fill(Path().Stroke(CurvePoints({500 + x, y0}, {500 + x * 1.15f, y0 + l * .4f},
                                       {500 + x * 1.2f, y0 + l * .7f}, {500 + x * 1.05f, y1}),
                           7, 2),
             Faint(line, .4f));
    }
  });
}
static Path WavyHair(float e) {  // down one side in waves, and up the other
  Path f;
  f.Move(330, 290);
  for (int i = 0; i < 4; ++i) {
    float y = 420 + (e - 440) * float(i) / 4, n = 420 + (e - 440) * float(i + 1) / 4;
    f.Curve(i ? 262 - float(i) * 8 : 262, y, 168, (y + n) / 2, 238 - float(i % 2) * 14, n);
  }
  f.Bend(300, e + 16, 350, e - 24)
      .Bend(400, e + 30, 452, e - 10)
      .Bend(500, e + 34, 548, e - 10)
      .Bend(600, e + 30, 650, e - 24)
      .Bend(700, e + 16, 762 + 14, e - 20);
  for (int i = 3; i >= 0; --i) {
    float y = 420 + (e - 440) * float(i) / 4, n = 420 + (e - 440) * float(i + 1) / 4;
    f.Curve(832, (y + n) / 2, 738 + float(i) * 8, y, i ? 762 + float(i % 2 ? 0 : 14) : 690.f, i ? y : 300.f);
  }
  f.Bend(500, 230, 330, 290);
  return f;
}
static Path StraightHair(float e) {
  Path f;
  f.Move(330, 290)
      .Curve(250, 400, 214, e - 180, 250, e - 10)
      .Bend(300, e - 40, 330, e - 4)
      .Bend(372, e - 30, 420, e + 10)
      .Bend(460, e - 30, 500, e + 4)
      .Bend(540, e - 30, 580, e + 10)
      .Bend(628, e - 30, 670, e - 4)
      .Bend(700, e - 40, 750, e - 10)
      .Curve(786, e - 180, 750, 400, 670, 290)
      .Bend(500, 230, 330, 290);
  return f;
}
static void LongHair(FigureSheet& s, const IdolLook& d, float e) {
  const Ink hl = LineOf(d);
  s.Draw(
      "hair_long", 160, 230, 680, e - 190,
      [=](Sketch& p) {
        p.Fill(d.back == IdolLook::WAVES ? WavyHair(e) : StraightHair(e),
               Down(Dark(d.hair, .06f), 420, d.tips, e));
        Strands(p, hl, 600, e - 20, 62);
      },
      hl);
  s.Part("bend hair_long hair_back back2 back3");
}
static Path CroppedHair(float b) {  // its ends stand off
  Path f;
  f.Move(330, 290)
      .Curve(252, 380, 230, 600, 262, b - 70)
      .Line(214, b - 40)
      .Bend(280, b - 10, 330, b - 36)
      .Line(318, b + 12)
      .Bend(420, b + 4, 500, b - 16)
      .Bend(580, b + 4, 682, b + 12)
      .Line(670, b - 36)
      .Bend(720, b - 10, 786, b - 40)
      .Line(738, b - 70)
      .Curve(770, 600, 748, 380, 670, 290)
      .Bend(500, 230, 330, 290);
  return f;
}
static Path BobbedHair(float b) {
  Path f;
  f.Move(330, 290)
      .Curve(252, 380, 214, b - 120, 284, b - 4)
      .Bend(330, b - 20, 360, b + 8)
      .Bend(430, b - 16, 500, b + 12)
      .Bend(570, b - 16, 640, b + 8)
      .Bend(670, b - 20, 716, b - 4)
      .Curve(786, b - 120, 748, 380, 670, 290)
      .Bend(500, 230, 330, 290);
  return f;
}
// A bob, or the short hair under tails and buns.
static void ShortHair(FigureSheet& s, const IdolLook& d) {
  const Ink hl = LineOf(d);
  const float b = d.back == IdolLook::BOB     ? 806
                  : d.back == IdolLook::SHORT ? 752
                  : d.back == IdolLook::BUNS  ? 730
                                              : 700;
  const bool cropped = d.back == IdolLook::SHORT;
  s.Draw(
      "hair_bob", 180, 230, 640, b - 170,
      [=](Sketch& p) {
        p.Fill(cropped ? CroppedHair(b) : BobbedHair(b), Down(Dark(d.hair, .06f), 400, d.tips, b));
        Strands(p, hl, 560, b, 60);
      },
      hl);
  s.Part("pic hair_bob hair_back");
}
static void Tails(FigureSheet& s, const IdolLook& d) {
  const Ink hl = LineOf(d);
  const float x = 738;
  s.Draw(
      "tail.R", x - 110, 300, 220, 740,
      [=](Sketch& p) {
        p.Fill(Path()
                   .Move(x - 30, 326)
                   .Curve(x + 10, 300, x + 60, 330, x + 78, 440)
                   .Curve(x + 104, 600, x + 74, 800, x + 22, 1010)
                   .Curve(x + 14, 960, x + 4, 930, x - 8, 900)
                   .Curve(x - 14, 930, x - 22, 950, x - 34, 966)
                   .Curve(x - 92, 780, x - 92, 520, x - 62, 400)
                   .Bend(x - 50, 340, x - 30, 326),
               Down(Light(d.hair, .06f), 420, d.tips, 1000));
        p.Inside([&](Sketch& q) {
          for (int i = -1; i <= 1; ++i) {
            float k = float(i);
            Strand(q, hl, {x + k * 14, 370}, {x + k * 44, 560}, {x + k * 40, 740}, {x + k * 14 + 4, 930});
          }
        });
      },
      hl);
  s.Draw(
      "tie.R", x - 50, 300, 100, 90,
      [=](Sketch& p) {
        p.Fill(Path().Ellipse(x, 345, 36, 26), Light(d.dress, .1f));
        p.Fill(Path().Ellipse(x - 8, 338, 14, 9), Light(d.dress, .5f));
      },
      d.line);
  s.Mirror("tail.L", "tail.R", 500);
  s.Mirror("tie.L", "tie.R", 500);
  for (std::string k : {".L", ".R"}) {
    if (k == ".L" && d.back == IdolLook::SIDE_TAIL) continue;
    s.Part("bend tail" + k + " tail1" + k + " tail2" + k + " tail3" + k + " tail4" + k);
    s.Part("pic tie" + k + " tail1" + k);
  }
}
static void Ponytail(FigureSheet& s, const IdolLook& d) {  // high up, its end seen at the side
  const Ink hl = LineOf(d);
  s.Draw(
      "pony", 560, 120, 320, 880,
      [=](Sketch& p) {
        p.Fill(Path()
                   .Move(560, 200)
                   .Curve(640, 110, 800, 130, 826, 300)
                   .Curve(860, 520, 850, 760, 770, 980)
                   .Curve(768, 900, 760, 860, 742, 820)
                   .Curve(736, 850, 724, 880, 706, 900)
                   .Curve(742, 700, 752, 480, 690, 330)
                   .Bend(640, 240, 560, 200),
               Down(Light(d.hair, .1f), 240, d.tips, 960));
        p.Inside([&](Sketch& q) {
          Strand(q, hl, {630, 190}, {760, 260}, {800, 500}, {760, 820});
          Strand(q, hl, {680, 180}, {820, 300}, {830, 540}, {786, 860});
        });
      },
      hl);
  s.Draw(
      "ponytie", 560, 150, 120, 110,
      [=](Sketch& p) {
        p.Fill(Path().Ellipse(622, 206, 40, 30, -.5f), Light(d.dress, .1f));
        p.Fill(Path().Ellipse(612, 198, 16, 9, -.5f), Light(d.dress, .55f));
      },
      d.line);
  s.Part("bend pony tail1.R tail2.R tail3.R tail4.R");
  s.Part("pic ponytie hair_back");
}
static void Buns(FigureSheet& s, const IdolLook& d) {
  const Ink hl = LineOf(d);
  s.Draw(
      "buns", 200, 110, 600, 220,
      [=](Sketch& p) {
        for (float k : {-1.f, 1.f}) {
          float x = 500 + k * 190;
          p.Fill(Path().Ellipse(x, 218, 88, 84), Down(Light(d.hair, .2f), 140, Dark(d.hair, .14f), 300));
          Strand(p, hl, {x - 46, 236}, {x - 30, 170}, {x + 34, 170}, {x + 44, 224});
          Strand(p, hl, {x - 18, 246}, {x - 10, 206}, {x + 22, 206}, {x + 18, 244});
        }
      },
      hl);
  s.Part("pic buns hair_back");
}
void DrawIdolHairBehind(FigureSheet& s, const IdolLook& d, const Head& h) {
  if (d.back == IdolLook::LONG || d.back == IdolLook::WAVES)
    LongHair(s, d, h.end);
  else
    ShortHair(s, d);
  if (d.back == IdolLook::TWO_TAILS || d.back == IdolLook::SIDE_TAIL) Tails(s, d);
  if (d.back == IdolLook::PONYTAIL) Ponytail(s, d);
  if (d.back == IdolLook::BUNS) Buns(s, d);
}

static const Ink SKIN_LINE = Rgb(196, 116, 108);

static void Skin(FigureSheet& s, const IdolLook& d, const Head& h) {
  const Ink sl = SKIN_LINE, pink = Rgb(255, 112, 134);
  const float ey = h.eyeY;
  s.Draw(
      "face", 260, 250, 480, 480,
      [=](Sketch& p) {
        float r = h.small ? 26 : 0;
        p.Fill(Path()
                   .Move(306, 420)
                   .Curve(302, 580 + r, 392 - r, 706, 500, 716)
                   .Curve(608 + r, 706, 698, 580 + r, 694, 420)
                   .Curve(690, 220, 310, 220, 306, 420),
               Down(d.skin, 400, Mix(d.skin, Rgb(255, 200, 190), .25f), 716));
        p.Inside([&](Sketch& q) {
          Path f = Fringe(d.front);
          for (auto& t : f.shapes)
            for (auto& v : t) v.y += 24;
          q.Fill(f, Faint(Rgb(232, 142, 140), .36f));
        });
      },
      sl);  // the fringe's shadow
  s.Part("pic face head");
  s.Draw("blush", 500 - 210, ey + 40, 420, 90, [=](Sketch& p) {
    for (int k : {-1, 1})
      p.Fill(Path().Ellipse(500 + k * 122, ey + 84, 38, 22),
             Wash::Radial(500 + k * 122, ey + 84, 38, Faint(pink, .5f), Faint(pink, .05f)));
  });
  s.Draw("shy", 500 - 210, ey + 30, 420, 110, [=](Sketch& p) {
    for (int k : {-1, 1}) {
      float x = 500 + k * 120;
      p.Fill(Path().Ellipse(x, ey + 84, 42, 26),
             Wash::Radial(x, ey + 84, 42, Faint(Rgb(255, 70, 100), .6f), Faint(Rgb(255, 70, 100), .05f)));
      for (int i = -1; i <= 1; ++i)
        p.Fill(Path().Stroke({{x + i * 20 + 7, ey + 68}, {x + i * 20 - 7, ey + 96}}, 5),
               Faint(Rgb(226, 60, 90), .8f));
    }
  });
  s.Part("pic blush face");
  s.Part("pic shy face alpha=cheek");
  s.Draw("nose", 488, 594, 24, 16,
         [=](Sketch& p) { p.Fill(Path().Ellipse(500, 601, 6, 4), Faint(sl, .8f)); });
  s.Part("pic nose face");
}
// White and iris show through the opening between two curves.
static void Eyes(FigureSheet& s, const IdolLook& d, const Head& h) {
  const float e = h.eye, ey = h.eyeY;
  s.Draw(
      "white.L", 402 - 120, ey - 130, 240, 260,
      [=](Sketch& p) { p.Cover(Down(Rgb(206, 200, 226), ey - 74 * e, Rgb(255, 253, 255), ey - 20 * e)); }, {},
      .12f);
  s.Draw("iris.L", 402 - 120, ey - 130, 240, 260, [=](Sketch& p) {
    float x = 402;
    auto el = [&](float dx, float dy, float a, float b) {
      return Path().Ellipse(x + dx * e, ey + dy * e, a * e, b * e);
    };
    p.Fill(el(0, 0, 45, 66), Dark(d.iris, .72f));
    p.Fill(el(0, 1, 40, 61), Down(Dark(d.iris, .5f), ey - 50 * e, Light(d.iris, .3f), ey + 56 * e));
    p.Fill(el(0, 34, 31, 22), Faint(Light(d.iris, .62f), .6f));
    p.Fill(el(0, 25, 27, 19), Faint(Mix(d.iris, Dark(d.iris, .5f), .4f), .55f));
    p.Fill(el(0, -4, 17, 26), Dark(d.iris, .78f));
    p.Fill(el(-14, -25, 15, 18), d.white);
    p.Fill(el(15, 27, 8, 9), Faint(d.white, .9f));
    p.Fill(el(-20, 14, 4, 5), Faint(d.white, .7f));
  });
  s.Draw("star.L", 402 - 60, ey - 60, 120, 120,
         [=](Sketch& p) { p.Fill(Path().Star(402, ey, 30 * e, 4, .34f), d.white); });
  s.Draw("lash", 0, 0, 130, 30, [=](Sketch& p) {
    p.Fill(Path()
               .Move(2, 15)
               .Curve(30, 8, 70, 2, 108, 4)
               .Bend(124, 6, 129, 15)
               .Bend(124, 24, 108, 26)
               .Curve(70, 28, 30, 22, 2, 15),
           d.line);
  });
  s.Draw("thin", 0, 0, 130, 30, [=](Sketch& p) {
    Ink c = Mix(d.line, Rgb(214, 140, 136), .5f);
    p.Fill(Path().Move(1, 15).Curve(30, 4, 100, 4, 129, 15).Curve(100, 26, 30, 26, 1, 15), c);
  });
  s.Draw("hairline", 0, 0, 130, 30, [=](Sketch& p) {
    p.Fill(Path().Move(2, 15).Curve(20, 2, 50, 2, 128, 15).Curve(50, 28, 20, 28, 2, 15), Dark(d.hair, .45f));
  });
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
  for (std::string k : {".L", ".R"}) {
    if (k == ".R")
      for (std::string n : {"white", "iris", "star"}) s.Again(n + ".R", n + ".L", 196);
    s.Part("gap white" + k + " lid" + k + " under" + k);
    s.Part("gap iris" + k + " lid" + k + " under" + k + " iris" + k);
    s.Part("gap star" + k + " lid" + k + " under" + k + " iris" + k + " alpha=shine");
    s.Part("stroke thin under" + k + " w=" + FigureSheet::Number(9 * e * s.ky));
    s.Part("stroke lash lid" + k + " w=" + FigureSheet::Number((h.small ? 27 : 24) * e * s.ky));
  }
  s.Part("pic tears face alpha=tear");
}
static void Mouth(FigureSheet& s, const Head& h) {
  s.Draw(
      "inside", 0, 0, 80, 60,
      [=](Sketch& p) {
        p.Cover(Down(Rgb(150, 40, 62), 0, Rgb(206, 74, 96), 60));
        p.Fill(Path().Ellipse(40, 58, 26, 22), Rgb(255, 150, 160));
        p.Fill(Path().Round(16, -10, 48, 17, 6), Rgb(255, 250, 250));
      },
      {}, .5f);
  s.Draw("liphue", 0, 0, 130, 30, [=](Sketch& p) {
    p.Fill(Path().Move(2, 15).Curve(12, 2, 118, 2, 128, 15).Curve(118, 28, 12, 28, 2, 15), Rgb(178, 62, 82));
  });
  s.Part("fit inside lip chin");
  s.Part("stroke liphue chin w=" + FigureSheet::Number(9 * s.ky));
  s.Part("stroke liphue lip w=" + FigureSheet::Number((h.small ? 13 : 10) * s.ky));
}
static void FringeStrands(Sketch& p, IdolLook::Front front, Ink line) {
  auto strand = [&](Vector2 a, Vector2 b, Vector2 c, Vector2 q) { Strand(p, line, a, b, c, q); };
  strand({500, 172}, {488, 210}, {486, 250}, {492, 290});
  if (front == IdolLook::SWEPT_LOCKS) {
    strand({462, 372}, {462, 320}, {470, 280}, {484, 250});
    strand({580, 356}, {574, 310}, {556, 270}, {530, 240});
    strand({664, 408}, {660, 350}, {640, 300}, {610, 262});
  } else if (front == IdolLook::SWEPT) {
    strand({420, 460}, {500, 430}, {580, 370}, {620, 300});
    strand({360, 462}, {440, 420}, {520, 340}, {550, 270});
  } else if (front == IdolLook::PARTED) {
    for (float k : {-1.f, 1.f}) {
      strand({500 + k * 130, 410}, {500 + k * 100, 340}, {500 + k * 60, 270}, {500 + k * 20, 220});
      strand({500 + k * 178, 460}, {500 + k * 160, 370}, {500 + k * 110, 280}, {500 + k * 56, 220});
    }
  } else {
    strand({410, 458}, {404, 380}, {420, 310}, {446, 270});
    strand({508, 462}, {512, 390}, {510, 330}, {504, 300});
    strand({602, 456}, {608, 380}, {590, 310}, {560, 270});
  }
}
static void FrontHair(FigureSheet& s, const IdolLook& d, const Head& h) {
  const Ink hl = LineOf(d);
  s.Draw(
      "lock.R", 640, 350, 130, 450,
      [=](Sketch& p) {
        float x = 704;
        p.Fill(Path()
                   .Move(x + 2, 362)
                   .Curve(x - 16, 430, x - 36, 500, x - 30, 560)
                   .Curve(x - 26, 620, x - 6, 720, x + 2, 786)
                   .Curve(x + 30, 700, x + 46, 560, x + 2, 362),
               Down(d.hair, 420, Dark(d.hair, .2f), 780));
        p.Fill(Path().Stroke(CurvePoints({x, 430}, {x + 14, 540}, {x + 10, 640}, {x + 2, 740}), 7, 2),
               Faint(hl, .35f));
      },
      hl);
  s.Mirror("lock.L", "lock.R", 500);
  for (std::string k : {".L", ".R"}) s.Part("bend lock" + k + " lock1" + k + " lock2" + k + " lock3" + k);
  if (d.strand) {
    s.Draw(
        "sprig", 420, 60, 220, 160,
        [=](Sketch& p) {
          p.Fill(Path().Move(486, 196).Curve(470, 110, 540, 70, 616, 96).Curve(560, 104, 524, 130, 528, 196),
                 Down(Light(d.hair, .2f), 80, d.hair, 190));
        },
        hl);
    s.Part("pic sprig hair_front_C");
  }
  s.Draw(
      "fringe", 220, 140, 560, 480,
      [=](Sketch& p) {
        Path f = Fringe(d.front);
        p.Fill(f, Down(Light(d.hair, .18f), 164, d.hair, 560));
        Ring(p, Faint(Light(d.hair, .62f), .5f));
        p.Inside([&](Sketch& hair) { FringeStrands(hair, d.front, hl); });
      },
      hl);
  s.Part("pic fringe hair_front_C");
  for (std::string k : {".L", ".R"})
    s.Part("stroke hairline brow" + k + " w=" + FigureSheet::Number((h.small ? 17 : 13) * s.ky));
}
void DrawIdolFace(FigureSheet& s, const IdolLook& d, const Head& h) {
  Skin(s, d, h);
  Eyes(s, d, h);
  Mouth(s, h);
  if (d.eyeWear != EyeWear::NONE) {
    s.Draw("eyewear", 270, h.eyeY - 130, 460, 260, [=](Sketch& p) { DrawEyeWear(p, d, h.eyeY, h.eye); });
    s.Part("pic eyewear face");
  }
  FrontHair(s, d, h);
  s.Draw("extra", 150, 60, 700, 630, [=](Sketch& p) { DrawHeadWear(p, d); }, d.line);
  s.Part("pic extra hair_front_C");
}

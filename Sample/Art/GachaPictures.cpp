// The stage on which a draw opens, the names of featured idols, and the stills that stand for the gacha's
// movies.

#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolPictures.h"
#include "Sample/Art/Scene.h"
#include "Sample/Server/Content.h"
#include "Scripts/Common/Network/NetManager.h"

using namespace Engine;
using namespace Brushes;
using Sample::Content;

namespace {
// Each painter takes an ArtOrder and hands back a Picture, and the REGISTER lines at the end tie
// it to a name. VELVET and GOLD are shared by curtain and valance so that the two match, while
// GOLD and SKY tell the rare draw from the plain one in Emblem and Poster.
const Ink VELVET = Rgb(214, 44, 112), GOLD = Rgb(255, 204, 80), SKY = Rgb(96, 170, 255);

Picture Stage(const ArtOrder& o) {
  Sketch p = o.Sheet(1920, 1080);
  Chance r(o.name);
  p.Cover(Wash::Radial(960, 480, 1100, Rgb(255, 240, 250), Rgb(96, 50, 170)));
  Bokeh(p, r, 50, 1920, 900, {WHITE, Rgb(255, 190, 226), Rgb(170, 210, 255)}, 8, 50, .3f);
  p.Fill(Path().Ellipse(960, 1090, 1300, 220), Down(Rgb(255, 214, 240), 870, Rgb(150, 84, 190), 1080));
  return p.Done();
}
Picture Curtain(const ArtOrder& o) {  // the first is the left one
  Sketch p = o.Sheet(980, 1080);
  constexpr float FOLD = 98;
  // Ten folds of 98 fill the 980 of the sheet. Each is two halves, from dark to light and back,
  // and each half is 49 + 1 wide, the extra unit closing the seam to its neighbour.
  for (float x = 0; x < 980; x += FOLD) {
    p.Fill(Path().Round(x, 0, FOLD / 2 + 1, 1080, .1f),
           Wash::Linear(x, 0, Dark(VELVET, .45f), x + FOLD / 2, 0, Light(VELVET, .1f)));
    p.Fill(Path().Round(x + FOLD / 2, 0, FOLD / 2 + 1, 1080, .1f),
           Wash::Linear(x + FOLD / 2, 0, Light(VELVET, .1f), x + FOLD, 0, Dark(VELVET, .45f)));
    // Odd folds set their stars 75 lower, half of the row distance of 150: the first star stands
    // at 200 in fold 0 and at 275 in fold 1.
    for (int row = 0; row < 6; ++row)
      p.Fill(Path().Star(x + FOLD / 2, 200 + float(row) * 150 + float(int(x / FOLD) % 2) * 75, 13, 5, .5f),
             Faint(GOLD, .4f));
  }
  p.Cover(Down(Rgb(30, 10, 60, .55f), 0, Rgb(30, 10, 60, 0), 700));
  p.Fill(Path().Round(0, 1030, 980, 50, .1f), Down(Light(GOLD, .4f), 1030, Dark(GOLD, .3f), 1080));
  // The gold hem belongs where the two curtains meet: on the left one at 958, since 958 + 22 =
  // 980, and on any other at 0.
  const float hem = o.Number(0) == 1 ? 958 : 0;
  p.Fill(Path().Round(hem, 0, 22, 1080, .1f),
         Wash::Linear(hem, 0, Light(GOLD, .4f), hem + 22, 0, Dark(GOLD, .25f)));
  return p.Done();
}
Picture Valance(const ArtOrder& o) {
  Sketch p = o.Sheet(1920, 170);
  // The end test is inclusive, so seven swags are painted, the first and the last centred on the
  // edges of the sheet and half cut off.
  for (float x = 0; x <= 1920; x += 320) {
    p.Fill(Path().Ellipse(x, 10, 196, 140), Down(Dark(GOLD, .2f), 60, Light(GOLD, .3f), 150));
    for (float inset : {14.f, 50.f, 86.f})
      p.Fill(Path().Ellipse(x, 10, 196 - inset * .5f, 140 - inset),
             Down(Light(VELVET, .1f), 70 - inset, Dark(VELVET, .35f), 150 - inset));
  }
  for (float x = 160; x < 1920; x += 320)
    p.Fill(Path().Star(x, 84, 36, 5, .52f), Down(Light(GOLD, .6f), 50, GOLD, 116));
  return p.Done();
}
Picture Spot(const ArtOrder& o) {
  Sketch p = o.Sheet(380, 1150);
  p.Fill(Path().Polygon({{172, 1150}, {20, 0}, {360, 0}, {208, 1150}}),
         Down(Faint(WHITE, 0), 0, Faint(WHITE, .7f), 1150));
  p.Blur(o.width / 60);
  return p.Done();
}
Picture Ring(const ArtOrder& o) {
  Sketch p = o.Sheet(400, 400);
  std::vector<Vector2> circle;
  // Point 64 falls on point 0 again and closes the ring. The sparkles below stop before it, or one
  // of them would be painted twice.
  for (int i = 0; i <= 64; ++i)
    circle.push_back(
        {200 + 170 * std::cos(TURN * float(i) / 64), 200 + 170 * std::sin(TURN * float(i) / 64)});
  p.Fill(Path().Stroke(circle, 22), Faint(WHITE, .3f));
  p.Fill(Path().Stroke(circle, 7), WHITE);
  for (int i = 0; i < 64; i += 8) Sparkle(p, circle[i].x, circle[i].y, 28, WHITE);
  return p.Done();
}
Picture Emblem(const ArtOrder& o) {  // a cut star: the first plain, the second rare
  Sketch p = o.Sheet(420, 420);
  const bool isRare = o.Number(0) == 2;
  const Ink ink = isRare ? GOLD : SKY;
  // Corner 0 points straight up, at (210, 50). The last facet asks for corner 10, which is a whole
  // turn further and so meets corner 0.
  auto corner = [](int i) {
    const float angle = TURN * float(i) / 10 - TURN / 4, reach = i % 2 ? 92 : 172;
    return Vector2{210 + reach * std::cos(angle), 222 + reach * std::sin(angle)};
  };
  p.Fill(Path().Ellipse(210, 214, 205, 205),
         Wash::Radial(210, 214, 205, Light(ink, .6f), Faint(Light(ink, .6f), 0)));
  // Larger than the facets, 196 against 172, so it stays visible around them as a white rim.
  p.Fill(Path().Star(210, 222, 196, 5, .54f), WHITE);
  for (int i = 0; i < 10; ++i) {
    const Ink facet = isRare ? Mix(GOLD, Rgb(255, 140, 60), float(i % 4) / 8) : ink;
    p.Fill(Path().Polygon({{210, 222}, corner(i), corner(i + 1)}), i % 2 ? Light(facet, .5f) : facet);
  }
  Sparkle(p, 150, 150, 44, WHITE), Sparkle(p, 286, 280, 26, WHITE);
  return p.Done();
}
Picture Present(const ArtOrder& o) {
  Sketch p = o.Sheet(420, 420);
  for (float side : {-1.f, 1.f})
    p.Fill(Path().Ellipse(210 + side * 62, 92, 68, 38, -side * .5f), Down(Light(GOLD, .5f), 50, GOLD, 130));
  p.Fill(Path().Round(60, 190, 300, 210, 18), Down(Dark(SKY, .15f), 190, Light(SKY, .3f), 400));
  p.Fill(Path().Round(36, 126, 348, 84, 18), Light(SKY, .35f));
  p.Fill(Path().Round(178, 126, 64, 274, 2).Ellipse(210, 120, 36, 30),
         Down(Light(GOLD, .4f), 100, GOLD, 400));
  p.Outline(WHITE, 8);
  return p.Done();
}
Picture Sweep(const ArtOrder& o) {
  Sketch p = o.Sheet(520, 1080);
  Chance r(o.name);
  p.Fill(Path().Round(0, 0, 260, 1080, .1f), Wash::Linear(0, 0, Faint(WHITE, 0), 260, 0, WHITE));
  p.Fill(Path().Round(260, 0, 260, 1080, .1f), Wash::Linear(260, 0, WHITE, 520, 0, Faint(WHITE, 0)));
  for (int i = 0; i < 40; ++i)
    p.Fill(Path().Star(r.Real(70, 450), r.Real(0, 1080), r.Real(16, 56), 5, .52f, r.Real(0, TURN)),
           Light(CampColor(i % 7 + 1), .4f));
  return p.Done();
}
Picture Spark(const ArtOrder& o) {  // white: whoever shows it gives it a colour
  Sketch p = o.Sheet(100, 100);
  p.Fill(Path().Ellipse(50, 50, 48, 48), Wash::Radial(50, 50, 48, Faint(WHITE, .7f), Faint(WHITE, 0)));
  Sparkle(p, 50, 50, 48, WHITE);
  return p.Done();
}
Picture Poster(const ArtOrder& o) {
  Sketch p = o.Sheet(900, 1200);
  Chance r(o.name);
  const bool isRare = o.Number(0) == 2;
  const Ink ink = isRare ? GOLD : SKY;
  p.Fill(Path().Round(10, 10, 880, 1180, 40), WHITE);
  p.Fill(Path().Round(40, 40, 820, 1120, 22),
         Down(ink, 40, isRare ? Rgb(255, 110, 170) : Rgb(170, 130, 250), 1160));
  for (int i = 0; i < 24; ++i)
    Sparkle(p, r.Real(90, 810), r.Real(90, 1110), r.Real(14, 44), Faint(WHITE, .8f));
  p.Fill(Path().Star(450, 620, 300, 5, .54f), WHITE);
  const Color white{255, 255, 255}, edge = isRare ? Color{200, 70, 40} : Color{60, 70, 170};
  return Write(std::move(p), {{isRare ? "SPECIAL" : "TONIGHT", 150, 90, white, edge},
                              {"?", 300, 410, edge},
                              {isRare ? "大型新人、登場！" : "オーディション", 92, 950, white, edge}});
}
Picture Name(const ArtOrder& o) {
  auto* character = Content::Find("MstCharacter", "character_id", o.Number(0));
  const Color edge = o.Has("_ssr_") ? Color{226, 60, 130} : Color{70, 110, 210};
  // An id without a row gives an empty text, and the caller still gets a sheet. The two colours
  // stand the other way round from Poster: coloured letters, white edge.
  return Write(o.Sheet(900, 200),
               {{character ? character->At("short_name").ToText() : "", 128, 10, edge, {255, 255, 255}}});
}

// Movies lie under hashed names, so the idol is found by trying hers.
int IdolOfMovie(const std::string& hashedName) {
  // The id cannot be read back from a hash, so each unit's file name is built and hashed until one
  // agrees. D6 pads to six digits: 42 becomes gacha_movie_000042.mp4.
  for (auto& unit : Content::Table("MstUnit"))
    if (NetManager::GetImageHashName(Format("gacha_movie_{0:D6}.mp4", unit["unit_id"].Or(0))) == hashedName)
      return unit["unit_id"].Or(0);
  return 0;
}
Picture Introduction(const ArtOrder& o) {  // she steps out of the picture of her costume's place
  const int unit = IdolOfMovie(o.name);
  // A name that fits no movie gives unit 0, which goes on to ActOf, UnitLook and the scene like
  // any other id.
  const Act act = ActOf(unit);
  Scene scene(o, act.place);
  scene.Frame(UnitLook(unit).dress);
  scene.Idol(unit, {1080, 430, 1.02f, -4}, act);
  return scene.Done();
}
Picture SharedBanner(const ArtOrder& o) {  // a star in the light of an open curtain
  const Size size{float(o.width), float(o.height)};
  const float side = size.h * 1.1f, wide = size.h * .9f;
  // The star goes on first and the curtains over it. At 900 by 300 the star is 330 wide from x
  // 285, and each curtain takes 270, which leaves a gap of 360.
  return Overpaint(PaintArt("gacha_stage", size), size.w, [&](Painter& on) {
    on.Show(PaintArt("gacha_emblem_2", {side, side}), {(size.w - side) / 2, -size.h * .12f, side, side});
    on.Show(PaintArt("gacha_curtain_1", {wide, size.h}), {0, 0, wide, size.h});
    on.Show(PaintArt("gacha_curtain_2", {wide, size.h}), {size.w - wide, 0, wide, size.h});
  });
}
// Those whom the page features. Its banner is called after its label, its kind, or itself; one that serves
// several pages shows nobody.
Picture PageBanner(const ArtOrder& o) {
  // A name with banner_gacha carries the page's own id. The other registered name carries category
  // and camp instead, and several pages may share these.
  auto isShown = [&](const Value& page) {
    if (o.Has("banner_gacha")) return page["page_id"] == o.Number(0);
    return page["category"] == o.Number(0) && page["camp_id"] == o.Number(1);
  };
  auto& pages = Content::Table("MstGachaPage");
  // Exactly one page must fit. With none or with several, the shared banner is painted.
  if (std::ranges::count_if(pages, isShown) != 1) return SharedBanner(o);
  const auto idols = FeaturedIdols((*std::ranges::find_if(pages, isShown))["page_id"].Or(0));
  Sketch p(o.width, o.height);
  Chance r(o.name);
  // The banner is laid out 200 units high, with a width that keeps the order's proportions, 600
  // for 900 by 300, so circles stay round.
  const float width = 200 * float(o.width) / float(o.height);
  p.Show(0, 0, width, 200);
  const Ink c = UnitLook(idols[0]).dress;
  p.Cover(Wash::Linear(0, 0, Light(c, .2f), width, 200, Dark(c, .1f)));
  Rays(p, {width * .5f, 120}, 11, 600, Faint(WHITE, .16f));
  Bokeh(p, r, 16, width, 200, {WHITE}, 4, 26, .25f);
  // Runs backwards so that the first idol, the only one who winks, is painted over the others. The
  // test comes before the decrement, which keeps the unsigned index from wrapping below 0. With
  // three idols the middles are 5/6, 1/2 and 1/6.
  for (size_t i = idols.size(); i-- > 0;) {  // their faces stand above the page's name
    const float middle = (float(i) + .5f) / float(idols.size());
    Guest(p, idols[i], middle, 140, 900, i ? "happy" : "wink");
  }
  for (int i = 0; i < 8; ++i) Sparkle(p, r.Real(0, width), r.Real(10, 190), r.Real(8, 20), Faint(WHITE, .9f));
  return p.Done();
}

REGISTER ArtPainter("gacha_stage", 1920, 1080, Stage);
REGISTER ArtPainter("gacha_banner_def", 900, 300, PageBanner);
REGISTER ArtPainter("banner_gacha_", 900, 300, PageBanner);
// The registered name is the beginning of those it answers: SharedBanner asks for gacha_curtain_1
// and gacha_curtain_2, and Curtain reads the last digit with Number(0).
REGISTER ArtPainter("gacha_curtain", 980, 1080, Curtain);
REGISTER ArtPainter("gacha_valance", 1920, 170, Valance);
REGISTER ArtPainter("gacha_spot", 190, 575, Spot);
REGISTER ArtPainter("gacha_ring", 600, 600, Ring);
REGISTER ArtPainter("gacha_present", 420, 420, Present);
REGISTER ArtPainter("gacha_emblem", 546, 546, Emblem);
REGISTER ArtPainter("gacha_sweep", 520, 1080, Sweep);
REGISTER ArtPainter("shine_spark", 128, 128, Spark);
REGISTER ArtPainter("unit_puppet_801001.4096/texture", 600, 800, Poster);
REGISTER ArtPainter("unit_name/name_", 450, 100, Name);
REGISTER ArtPainter("movie/introduction/", 1280, 720, Introduction);
}  // namespace

// The pictures of the events: their tabs and pages, the days of a login bonus, and the sheet of panels.
#include "Engine/Data/Format.h"
#include "Engine/Draw/Text.h"
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolPictures.h"
#include "Sample/Art/Places.h"
#include "Sample/Art/Scene.h"
#include "Sample/Server/Content.h"

using namespace Engine;
using namespace Brushes;
using Sample::Content;

namespace {
// The sheet is 5 panels wide and 3 high: 5 * 196 = 980 and 3 * 196 = 588. PanelSheet cuts by these
// numbers, so they have to change together.
constexpr float SHEET_W = 980, SHEET_H = 588, PANEL = 196;

// The starting values are what an unknown event gets: no name, a unit and the color of the first
// camp.
struct Theme {
  std::string name;
  int unit = 100101;
  Ink ink = CampColor(1);

  // Inks hold their parts from 0 to 1, while a text color wants bytes. The darkened ink keeps
  // white letters readable on a ground of the same hue.
  Color Edge() const {
    const Ink dark = Dark(ink, .35f);
    return {uint8_t(dark.r * 255), uint8_t(dark.g * 255), uint8_t(dark.b * 255)};
  }
};
Theme ThemeOf(int eventId) {
  auto* event = Content::Find("RunningEvent", "event_id", eventId);
  if (!event) return {};
  const int unit = event->Get("face").Or(0);
  // The name holds a line break as a backslash and an n, which becomes a real one here. The camp
  // is the first digit of a six-digit unit: 100101 / 100000 = 1.
  return {Replace(event->Get("name").ToText(), "\\n", "\n"), unit, CampColor(unit / 100000)};
}

void Ground(Sketch& p, const std::string& seed, Ink ink, float w, float h) {
  Chance r(seed);
  p.Cover(Wash::Linear(0, 0, Light(ink, .2f), w, h, Light(ink, .75f)));
  // Each stripe leans left by half the height on its way down. The loop therefore runs past the
  // right edge, or the lower right corner would stay bare.
  for (float x = 0; x < w + h; x += h / 3)
    p.Fill(Path().Polygon({{x, 0}, {x + h / 7, 0}, {x - h / 2 + h / 7, h}, {x - h / 2, h}}),
           Faint(WHITE, .12f));
  Bokeh(p, r, 22, w, h, {WHITE}, h / 80, h / 12, .25f);
  for (int i = 0; i < 14; ++i)
    Sparkle(p, r.Real(0, w), r.Real(0, h), r.Real(h / 70, h / 26), Faint(WHITE, .9f));
}
// The name of the event from the left, in a drawing that is `w` wide.
Picture Titled(Picture picture, const Theme& theme, float w, Vector2 at, float size, float room) {
  // at.x is the left edge of the text and at.y its middle, so a name that wraps into two lines
  // stays centered. room is the width at which it wraps.
  return Overpaint(std::move(picture), w, [&](Painter& on) {
    const TextLayout text(theme.name, {.size = size, .weight = Weight::EXTRA, .wrap = true}, room);
    text.Paint(on, {at.x, at.y - text.size.h / 2},
               {.color = Palette::WHITE, .outline = theme.Edge(), .outlineWidth = size * .11f});
  });
}

Picture Tab(const ArtOrder& o) {
  const Theme theme = ThemeOf(o.Number(0));
  Sketch p = o.Sheet(342, 104);
  Ground(p, o.name, theme.ink, 342, 104);
  Guest(p, theme.unit, .85f, 170, 560, "happy");
  // The text starts at 14 and may use 228, so it ends by 242 and leaves the last 100 of the tab
  // clear.
  return Titled(p.Done(), theme, 342, {14, 52}, 28, 228);
}
Picture Page(const ArtOrder& o) {
  // Topics name their pictures alike.
  if (o.Has("topic/"))
    return PaintArt(Format("home_topic_{0}", o.Number(0)), {float(o.width), float(o.width) * 9 / 16});
  Theme theme = ThemeOf(o.Number(0));
  // The breaks are meant for the narrow tab. Here there is room for 1100, so the name may run on
  // and wraps only if it is longer.
  theme.name = Replace(theme.name, "\n", "");
  return Titled(Scene::Play(o, Format("event_{0}", o.Number(0)), {theme.unit}), theme, 1476, {44, 100}, 72,
                1100);
}

Picture ChroniclePage(const ArtOrder& o) {
  Theme theme = ThemeOf(o.Number(0));
  theme.name = Replace(theme.name, "\n", "");
  return Titled(Scene::Play(o, "chronicle", {theme.unit}), theme, 1476, {44, 100}, 72, 1100);
}
Picture ChronicleScenery(const ArtOrder& o) {
  Sketch p = o.Sheet(1920, 1080);
  Places::SleepingCastle(p, 1920, 1080, 520);
  return p.Done();
}
Picture PassPanel(const ArtOrder& o) {
  Sketch p = o.Sheet(440, 580);
  Places::SleepingCastle(p, 440, 580, 220);
  return p.Done();
}

Picture PanelTitle(const ArtOrder& o) {
  // The sheet is left empty, so only the letters show. The theme has just a name; its edge comes
  // from the default ink.
  return Titled(o.Sheet(980, 106).Done(), {.name = "パネルミッション"}, 980, {14, 53}, 72, 960);
}
// The whole picture, or the piece that its name numbers.
Picture PanelSheet(const ArtOrder& o) {
  // The scene is always painted at full size, even when a single panel is ordered. Each panel is
  // then cut from the same picture and they join without seams.
  ArtOrder sheet = o;
  sheet.width = int(SHEET_W), sheet.height = int(SHEET_H);
  const Picture whole = Scene::Play(sheet, "panels", {});
  if (o.Has("complete")) return whole;
  // The second number in the name counts panels from 1 to 15; anything outside is pulled to the
  // nearest end. Panel 8 has index 7, which is column 2 and row 1, cut at (392, 196).
  const int side = int(PANEL), index = std::clamp(o.Number(1) - 1, 0, 14);
  return whole.Part(index % 5 * side, index / 5 * side, side, side).Copy();
}
Picture MissionSign(const ArtOrder& o) {  // what the mission counts
  struct Sign {
    const char *word, *symbol;
    Ink ink;
  };
  const Sign signs[] = {{"days", "event", Rgb(52, 190, 150)},
                        {"idol_level", "trending_up", Rgb(160, 110, 244)},
                        {"idols", "groups", Rgb(255, 84, 140)},
                        {"area", "mic", Rgb(255, 150, 40)},
                        {"level", "person", Rgb(70, 150, 250)}};
  // The search stops before the last sign and returns it when nothing matched, so "level" is also
  // the answer for unknown words. It has to stay last, because "idol_level" contains it.
  const auto* sign = std::find_if(signs, std::end(signs) - 1, [&](auto& s) { return o.Has(s.word); });
  Sketch p = o.Sheet(96, 96);
  p.Fill(Path().Ellipse(48, 48, 46, 46), sign->ink);
  return Overpaint(p.Done(), 96, [&](Painter& on) {
    WriteCentred(on, Symbol(sign->symbol).c_str(), {48, 48}, 66, Palette::WHITE);
  });
}
Picture LoginDay(const ArtOrder& o) {  // a plain day, one with an idol, the last one
  const Ink ink = o.Number(0) == 3   ? Rgb(255, 160, 40)
                  : o.Number(0) == 2 ? Rgb(160, 110, 240)
                                     : Rgb(255, 96, 160);
  Sketch p = o.Sheet(192, 340);
  p.Fill(Path().Round(0, 0, 192, 340, 20), ink);
  // The white field leaves a border of 4 and a head of 62 in the color of the day.
  p.Fill(Path().Round(4, 62, 184, 274, 16), Down(WHITE, 62, Light(ink, .82f), 340));
  return p.Done();
}
Picture Leader(const ArtOrder& o) { return Scene::Play(o, "together_1", {LeaderOf(o.Number(0))}); }

REGISTER ArtPainter("banner_event_top_", 342, 104, Tab);
// Both kinds of page share this beginning, so the folder in the name decides between them.
REGISTER ArtPainter("event_top_img_", 1476, 940,
                    [](const ArtOrder& o) { return o.Has("/chronicle/") ? ChroniclePage(o) : Page(o); });
REGISTER ArtPainter("bg_chronicle", 1920, 1080, ChronicleScenery);
REGISTER ArtPainter("shop_panel_0", 440, 580, PassPanel);
REGISTER ArtPainter("event_bingo_title", 980, 106, PanelTitle);
REGISTER ArtPainter("event_bingo_01_", 980, 588, PanelSheet);
REGISTER ArtPainter("cmn_icon_mission_", 96, 96, MissionSign);
REGISTER ArtPainter("event_loginbonus_btn", 192, 340, LoginDay);
REGISTER ArtPainter("vtuber_info_img", 960, 480, Leader);
REGISTER ArtPainter("event_trialidol_top_img", 852, 318,
                    [](const ArtOrder& o) {  // small figures stand before it
                      // Takes only the place from the act and draws it without the idol.
                      return Scene(o, ActOf(LeaderOf(o.Number(0))).place).Done();
                    });
}  // namespace

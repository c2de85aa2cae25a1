// The banners of the home screen, its little lesson rooms, the photos of the chapters and a record.
#include "Sample/Art/IdolPictures.h"
#include "Sample/Art/Places.h"
#include "Sample/Art/Scene.h"
#include "Sample/Server/Content.h"

using namespace Engine;
using namespace Brushes;

namespace {
Picture Borrow(const std::string& address, const ArtOrder& order) {
  return PaintArt(address, {float(order.width), float(order.height)});
}

constexpr float BANNER_WIDTH = 840, BANNER_HEIGHT = 268;
// Those of whom a banner tells: a gacha page's idols, or the face of an event.
std::vector<int> CastOf(const Value& banner) {
  if (auto* event = Sample::Content::Find("RunningEvent", "event_id", banner["event_id"]))
    return {event->Get("face").Or(0)};
  const std::string page = banner["scene_param"].Or(std::string());
  return page.starts_with("PAGE_ID=") ? FeaturedIdols(std::atoi(page.c_str() + 8)) : std::vector<int>{};
}
Picture Banner(const ArtOrder& order) {
  auto* banner = Sample::Content::Find("HomeBanner", "banner_id", order.Number(0));
  const auto cast = banner ? CastOf(Value(*banner)) : std::vector<int>{};
  Picture picture = Scene::Play(order, cast.size() == 3 ? "home_banner" : order.name, cast);
  if (!banner) return picture;
  return Overpaint(std::move(picture), BANNER_WIDTH, [&](Painter& on) {
    auto write = [&](const char* field, float y, float size) {
      const TextLayout text(banner->Get(field).ToText(),
                            {.size = size, .weight = Weight::EXTRA, .wrap = false}, 0);
      text.Paint(on, {28, y}, {.color = {255, 255, 255}, .outline = {74, 40, 110}, .outlineWidth = size / 9});
    };
    write("catch", 30, 34);
    write("title", 84, 48);
  });
}

// News with a headline and a line in a rising dusk, as the table has them for the picture's number.
Picture Topic(const ArtOrder& order) {
  constexpr float WIDTH = 1040, HEIGHT = 585, DUSK = 280;
  auto* topic = Sample::Content::Find(order.Has("preregister") ? "PreregisterTopic" : "HomeTopic", "topic_id",
                                      order.Number(0));
  return Overpaint(Scene::Play(order, order.name, {}), WIDTH, [&](Painter& on) {
    if (!topic) return;
    on.Box({0, HEIGHT - DUSK, WIDTH, DUSK}, {.top = {44, 24, 84, 0}, .bottom = {44, 24, 84, 255}});
    WriteCentred(on, topic->Get("headline").ToText().c_str(), {WIDTH / 2, 462}, 68, {255, 228, 120});
    WriteCentred(on, topic->Get("line").ToText().c_str(), {WIDTH / 2, 538}, 38, {255, 255, 255});
  });
}

Picture LessonRoom(const ArtOrder& order) {
  const bool isStudio = order.Number(0) % 2;
  const float w = float(order.width), h = float(order.height);
  const float zoom = isStudio ? 1.2f : 1;  // its floor lies low
  return Overpaint(Picture(order.width, order.height), w, [&](Painter& on) {
    const Rect place{w * (1 - zoom) / 2, h * (1 - zoom), w * zoom, h * zoom};
    on.Show(PaintArt(isStudio ? "bg_lesson.png" : "bg_field.png", {place.w, place.h}), place);
    constexpr Color DUSK{60, 40, 110, 90};  // the lights are out when the idols rest
    if (order.Has("_idle")) on.Box({0, 0, w, h}, {.top = DUSK, .bottom = DUSK});
  });
}

Picture ChapterPhoto(const ArtOrder& order) {  // the empty place before the clear, the idols after it
  auto* area = Sample::Content::Find("MstArea", "area_id", order.Number(0));
  const std::string place = Places::NamedIn(area ? area->Get("area_name").ToText() : "");
  if (!area || !order.Has("_on"))
    return Borrow(Format("bg_{0}_closed_{1}.png", place, 7 * order.Number(0)), order);
  return Scene::Play(order, Format("chapter_{0}", order.Number(0)), {area->Get("unit_id").Or(0)}, place);
}

Picture Record(const ArtOrder& order) {
  Sketch p = order.Sheet(400, 400);
  p.Fill(Path().Ellipse(200, 200, 196, 196), Rgb(44, 36, 66));
  for (float radius = 184; radius > 90; radius -= 12) {
    p.Fill(Path().Ellipse(200, 200, radius, radius), Rgb(70, 60, 100));
    p.Fill(Path().Ellipse(200, 200, radius - 2, radius - 2), Rgb(44, 36, 66));
  }
  p.Inside([](Sketch& disc) {
    disc.Fill(Path().Polygon({{200, 200}, {290, 0}, {390, 50}}).Polygon({{200, 200}, {110, 400}, {10, 350}}),
              Faint(WHITE, .13f));
  });
  p.Fill(Path().Ellipse(200, 200, 78, 78), Down(Rgb(255, 132, 196), 120, Rgb(150, 110, 245), 280));
  Sparkle(p, 236, 164, 22, WHITE);
  p.Fill(Path().Ellipse(200, 200, 10, 10), WHITE);
  return p.Done();
}

Picture AnyIdol(const ArtOrder& order) {
  constexpr float SIDE = 224;
  Sketch p = order.Sheet(SIDE, SIDE);
  p.Fill(Path().Round(0, 0, SIDE, SIDE, 26), Down(Rgb(255, 170, 214), 0, Rgb(160, 140, 250), SIDE));
  Sparkle(p, 44, 48, 20, WHITE);
  Sparkle(p, 184, 112, 14, WHITE);
  return Overpaint(p.Done(), SIDE, [](Painter& on) {
    WriteCentred(on, "？", {SIDE / 2, 88}, 120, {255, 255, 255});
    WriteCentred(on, "おまかせ", {SIDE / 2, 184}, 38, {255, 255, 255});
  });
}

REGISTER ArtPainter("home_banner", int(BANNER_WIDTH), int(BANNER_HEIGHT), Banner);
REGISTER ArtPainter("preregister_topic", 1040, 585, Topic);
REGISTER ArtPainter("home_topic", 1040, 585, Topic);
REGISTER ArtPainter("home_lesson_window", 828, 392, LessonRoom);
REGISTER ArtPainter("chapter/chapter_", 1136, 640, ChapterPhoto);
REGISTER ArtPainter("music_disc", 512, 512, Record);
REGISTER ArtPainter("icon_random_idol", 224, 224, AnyIdol);
}  // namespace

// Backgrounds, banners, stills and other large pictures. They are drawn in a space 1920 wide.
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolPictures.h"
#include "Sample/Art/Places.h"
#include "Sample/Art/Scene.h"
#include "Sample/Server/Content.h"

using namespace Engine;
using namespace Brushes;

namespace {
void Dream(Sketch& p, Chance& r, Ink a,
           Ink b) {  // soft colours with stars: behind menus and drawings of lots
  p.Cover(Wash::Linear(0, 0, Light(a, .35f), 1920, 1080, Light(b, .25f)));
  Rays(p, {960, 620}, 14, 1800, Faint(WHITE, .13f));
  for (int i = 0; i < 9; ++i)
    Cloud(p, r.Real(0, 1920), r.Real(840, 1060), r.Real(1.6f, 3), Faint(WHITE, .35f));
  Bokeh(p, r, 40, 1920, 1080, {WHITE, Light(a, .5f), Light(b, .5f)}, 10, 80, .2f);
  for (int i = 0; i < 46; ++i)
    Sparkle(p, r.Real(0, 1920), r.Real(0, 1000), r.Real(6, 26), Faint(WHITE, r.Real(.4f, .95f)));
}
void Menu(Sketch& p, Chance& r, Ink a, Ink b) {  // quiet: texts lie on it
  p.Cover(Wash::Linear(0, 0, Light(a, .86f), 1920, 1080, Light(b, .78f)));
  for (int i = 0; i < 22; ++i) {
    float x = float(i) * 120 - 400;
    p.Fill(Path().Polygon({{x, 1080}, {x + 46, 1080}, {x + 446, 0}, {x + 400, 0}}), Faint(WHITE, .28f));
  }
  for (int i = 0; i < 18; ++i) {
    float x = r.Real(0, 1920), y = r.Real(0, 1080), s = r.Real(18, 60);
    if (i % 2)
      p.Fill(Path().Star(x, y, s, 5, .52f, r.Real(0, 6)), Faint(Light(a, .5f), .22f));
    else
      p.Fill(Path().Heart(x, y, s * .7f), Faint(Light(b, .45f), .2f));
  }
}

void Ground(Sketch& p, const ArtOrder& o) {
  Chance r(o.name);
  int n = o.Number(0);
  Ink a = CampColor(n % 7 + 1), b = CampColor(n % 7 % 2 ? 5 : 1);
  // Strong colours go over into a neighbour of the colour circle: halfway to an opposite one lies grey.
  static constexpr int NEIGHBOURS[] = {6, 3, 1, 6, 1, 1, 4};
  const Ink neighbour = CampColor(NEIGHBOURS[n % 7]);
  if (o.Has("dream") || o.Has("gacha"))
    return Dream(p, r, o.Has("gacha") && !n ? Rgb(255, 120, 190) : a,
                 o.Has("gacha") && !n ? Rgb(130, 120, 255) : neighbour);
  if (!o.Has("partyedit") && (o.Has("menu") || o.Has("party") || o.Has("guild") || o.Has("list")))
    return Menu(p, r, a, b);
  if (auto* place = Places::In(o.address)) return place->paint(p, r);
  static constexpr const char* PLACES[] = {nullptr, "home", nullptr, "field", "night", "room", "stage"};
  if (const char* place = PLACES[n % 7]) return Places::In(place)->paint(p, r);
  n % 7 ? Menu(p, r, Rgb(255, 120, 180), Rgb(140, 150, 255)) : Dream(p, r, a, neighbour);
}
Sketch Wide(const ArtOrder& o) {  // fills the whole picture, cut where the sides differ
  Sketch p(o.width, o.height);
  float zoom = std::max(float(o.width) / 1920, float(o.height) / 1080), w = float(o.width) / zoom,
        h = float(o.height) / zoom;
  p.Show((1920 - w) / 2, (1080 - h) / 2, w, h);
  return p;
}
Picture Background(const ArtOrder& o) {
  Sketch p = Wide(o);
  Ground(p, o);
  return p.Done();
}
int Someone(Chance& r, int camp = 0) {  // of a label, or of any
  std::vector<int> idols;
  for (auto& idol : Sample::Content::Table("MstCharacter"))
    if (!camp || idol["camp_id"] == camp) idols.push_back(idol["default_unit_id"].Or(0));
  return idols[r.Of(int(idols.size()))];
}
std::vector<int> WhoRemembers(const char* key, int number) {  // those of a series, or of a single memory
  std::vector<int> idols;
  for (auto& memory : Sample::Content::Table("MstMemory"))
    if (memory[key] == number)
      idols.push_back(Sample::Content::Find("MstCharacter", "character_id", memory["character_id"])
                          ->Get("default_unit_id")
                          .Or(0));
  return idols;
}
// Side by side on one floor, each with a size and a mood of her own.
void Crowd(Sketch& p, const std::vector<int>& idols, float top, float height, int scene) {
  struct Mood {
    const char *face, *pose;
    float tall;
  };
  static constexpr Mood MOODS[][4] = {
      {{"joy", "wave", .97f}, {"wink", "akimbo", 1.05f}, {"shine", "heart", .92f}, {"happy", "hail", 1}},
      {{"wink", "behind", 1.03f}, {"joy", "heart", .91f}, {"shine", "hail", 1}, {"happy", "akimbo", .96f}}};
  constexpr float FLOOR = 1976;
  for (size_t i = idols.size(); i-- > 0;) {  // a hand lies over the next one's shoulder
    const Mood& mood = MOODS[scene % 2][i % 4];
    Guest(p, idols[i], (float(i) + .5f) / float(idols.size()), FLOOR - (FLOOR - top) / mood.tall,
          height / mood.tall, mood.face, mood.pose);
  }
}

Picture Banner(const ArtOrder& o) {
  Sketch p(o.width, o.height);
  Chance r(o.name);
  float w = 200 * float(o.width) / float(o.height);
  p.Show(0, 0, w, 200);
  int camp = o.Number(0) % 6 + 1;
  Ink c = CampColor(camp), d = CampColor(camp % 6 + 1);
  p.Cover(Wash::Linear(0, 0, Light(c, .15f), w, 200, d));
  for (int i = 0; i * 80 < int(w) + 160; ++i) {
    float x = float(i) * 80;
    p.Fill(Path().Polygon({{x - 60, 0}, {x - 20, 0}, {x - 120, 200}, {x - 160, 200}}), Faint(WHITE, .10f));
  }
  Bokeh(p, r, 16, w, 200, {WHITE}, 4, 26, .25f);
  if (w > 420) Guest(p, Someone(r, camp % 6 + 1), .60f, 150, 760, "wink");
  Guest(p, Someone(r, camp), w > 300 ? .82f : .5f, 120, 700, "happy");
  for (int i = 0; i < 8; ++i) Sparkle(p, r.Real(0, w), r.Real(10, 190), r.Real(8, 20), Faint(WHITE, .9f));
  return p.Done();
}
Picture Still(const ArtOrder& o) {  // a scene with one or two idols
  Sketch p = Wide(o);
  // The pictures of a series of memories (large, small, grey) all show the same scene.
  const bool isMemory = o.Has("memorystill");
  const int number = o.Has("secret") ? o.Number(0) / 100 : o.Number(0);
  Chance r(isMemory ? "memory" + std::to_string(number) : o.name);
  ArtOrder place = o;
  // Other pictures are called after their places, as "still_forest_1".
  auto* series = isMemory ? Sample::Content::Find("MstMemorySeries", "series_id", number) : nullptr;
  place.address = series                         ? Places::NamedIn(series->Get("name").ToText())
                  : o.name.starts_with("still_") ? o.name
                                                 : "scene";
  static constexpr int PLACES_OF_DUNGEONS[] = {3, 1, 4, 6, 0, 1};  // as their names say
  place.numbers = {o.Has("dungeon") ? PLACES_OF_DUNGEONS[(number + 5) % 6] : number + (isMemory ? 2 : 1)};
  Ground(p, place);
  p.Blur(std::max(1, o.width / 500));
  Bokeh(p, r, 24, 1920, 1080, {WHITE, Rgb(255, 220, 180)}, 10, 70, .2f);
  static const char* faces[] = {"happy", "joy", "wink", "shine", "cool"};
  // Each stands in the part of the scene that her own memory uncovers.
  const auto friends = isMemory ? WhoRemembers("series_id", number) : std::vector<int>{};
  if (!friends.empty()) {
    Crowd(p, friends, -20, 1560, number);
  } else if (r.Of(2)) {
    int camp = 1 + r.Of(6);
    Guest(p, Someone(r, camp), .34f, 40, 1300, faces[r.Of(5)], "hail");
    Guest(p, Someone(r, camp % 6 + 1), .68f, 90, 1240, faces[r.Of(5)], "akimbo");
  } else {
    Guest(p, Someone(r), r.Real(.38f, .62f), 70, 900, faces[r.Of(5)]);
  }
  if (o.Has("secret"))
    for (auto& c : p.pixels) c.r = c.g = c.b = (c.r * .3f + c.g * .6f + c.b * .1f) * .7f;
  return p.Done();
}
Picture KeyVisual(const ArtOrder& o) {  // everybody on the stage: the movie of the title
  Sketch p = Wide(o);
  Chance r("title");
  Places::Hall(p, r);
  p.Blur(std::max(1, o.width / 700));
  Bokeh(p, r, 40, 1920, 1080, {WHITE, Rgb(255, 180, 220), Rgb(190, 200, 255)}, 10, 60, .3f);
  Guest(p, 500501, .13f, 0, 1500, "joy");
  Guest(p, 300301, .87f, 0, 1500, "wink");
  Guest(p, 200201, .30f, 30, 1400, "happy");
  Guest(p, 400401, .70f, 30, 1400, "cool");
  Guest(p, 100101, .50f, 60, 1300, "shine");
  for (int i = 0; i < 40; ++i)
    Sparkle(p, r.Real(0, 1920), r.Real(0, 1080), r.Real(8, 34), Faint(WHITE, .85f));
  return p.Done();
}
Picture Jacket(const ArtOrder& o) {  // of a song or a memory
  Sketch p(o.width, o.height);
  Chance r(o.name);
  p.Show(0, 0, 1000, 1000 * float(o.height) / float(o.width));
  int camp = o.Number(0) % 6 + 1;
  Ink a = CampColor(camp), b = CampColor((camp + 1 + o.Number(0) / 7) % 7 + 1);
  p.Cover(Wash::Linear(0, 0, Light(a, .4f), 1000, 1000, b));
  switch (r.Of(3)) {
    case 0:
      for (int i = 9; i > 0; --i)
        p.Fill(Path().Ellipse(500, 560, float(i) * 74, float(i) * 74),
               i % 2 ? Faint(WHITE, .35f) : Light(a, .2f));
      break;
    case 1:
      for (int i = 0; i < 12; ++i)
        p.Fill(Path().Star(r.Real(0, 1000), r.Real(0, 1000), r.Real(40, 160), 5, .52f, r.Real(0, 6)),
               Faint(i % 2 ? WHITE : b, .3f));
      break;
    default:
      Rays(p, {500, 520}, 12, 1200, Faint(WHITE, .28f));
  }
  const auto friends = o.Has("memory") ? WhoRemembers("memory_id", o.Number(0)) : std::vector<int>{};
  Guest(p, friends.empty() ? Someone(r, camp) : friends.front(), .5f, 110, 860, r.Of(2) ? "wink" : "shine");
  for (int i = 0; i < 14; ++i)
    Sparkle(p, r.Real(0, 1000), r.Real(0, 1000), r.Real(16, 50), Faint(WHITE, .9f));
  return p.Done();
}
Picture Portrait(const ArtOrder& o, Chance& r, const std::vector<int>& idols) {
  static constexpr const char* PLACES[] = {"field", "night", "stage"};
  Sketch p = Wide(o);
  Places::In(PLACES[o.Number(0) % std::size(PLACES)])->paint(p, r);
  p.Blur(std::max(1, o.width / 200));
  Bokeh(p, r, 30, 1920, 1080, {WHITE, Rgb(255, 200, 230)}, 20, 90, .25f);
  for (int i = 0; i < 16; ++i)
    Sparkle(p, r.Real(0, 1920), r.Real(0, 1080), r.Real(14, 44), Faint(WHITE, .9f));
  if (idols.size() == 1)
    Guest(p, idols[0], .5f, 90, 940, "shine");
  else
    Crowd(p, idols, -60, 1800, o.Number(0));
  return p.Done();
}
Picture StageFilm(const ArtOrder& o) {  // those whose numbers it has, in a concert hall
  if (o.numbers.empty()) return KeyVisual(o);
  ArtOrder hall = o;
  hall.numbers = {2};
  Chance r(o.name);
  return Portrait(hall, r, o.numbers);
}
Picture StoryPanel(const ArtOrder& o) {  // the idol of a memorial story, before the place where it ends
  Chance r(o.name);
  auto* story = Sample::Content::Find("GalgeStory", "galge_id", o.Number(0));
  return Portrait(o, r, {story ? story->Get("pick_up_unit_id").Or(0) : Someone(r)});
}
Picture Trial(const ArtOrder& o) {  // who can be tried: the idol of a trial's story, or all of a dungeon
  std::vector<int> idols;
  for (auto& idol : Sample::Content::Table("EventTrialIdol"))
    if (idol[o.Has("dungeon") ? "dungeon_id" : "event_unit_id"] == o.Number(0))
      idols.push_back(idol["unit_id"].Or(0));
  Chance r(o.name);
  return Portrait(o, r, idols);
}
Picture DungeonHead(const ArtOrder& o) {  // whose promotion it is, where it leads
  auto* dungeon = Sample::Content::Find("Promotion", "dungeon_id", o.Number(0));
  return Scene::Play(o, Format("dungeon_{0}", o.Number(0)),
                     {dungeon ? dungeon->Get("unit_id").Or(0) : 100101});
}
Picture ContentRelease(const ArtOrder& o) {  // the building in which it is found
  auto* release = Sample::Content::Find("ReleaseLandmark", "image_id", o.Number(0));
  const std::string landmark = release ? release->Get("landmark").ToText() : "landmark/house_studio";
  Picture sky = PaintArt("landmark/sky", {float(o.width), float(o.height)});
  return Overpaint(std::move(sky), 900, [&](Painter& on) {
    constexpr Rect MIDDLE{210, 10, 480, 400};
    on.Show(PaintArt(landmark, {MIDDLE.w, MIDDLE.h}), MIDDLE);
  });
}
Picture Stamp(const ArtOrder& o) {  // a face in a round sticker
  Sketch p(o.width, o.height);
  int n = o.Number(0);
  static const char* faces[] = {"happy", "joy", "sad", "angry", "surprise", "wink", "cool", "shine"};
  p.Show(130, 60, 740, 740 * float(o.height) / float(o.width));
  auto& idols = Sample::Content::Table("MstCharacter");
  PaintIdol(p, UnitLook(idols[size_t(n) % idols.size()]["default_unit_id"].Or(0)), faces[n % 8]);
  p.Outline(WHITE, float(o.width) / 40);
  return p.Done();
}

REGISTER ArtPainter("movie/", 1920, 1080, KeyVisual);
REGISTER ArtPainter("movie/vision", 1920, 1080, StageFilm);
REGISTER ArtPainter("bg/", 1920, 1080, Background);
REGISTER ArtPainter("bg_", 1920, 1080, Background);
REGISTER ArtPainter("_bg", 1920, 1080, Background);
REGISTER ArtPainter("background", 1920, 1080, Background);
REGISTER ArtPainter("vignette", 960, 540, Still);
REGISTER ArtPainter("banner", 900, 300, Banner);
REGISTER ArtPainter("event_top_img", 1280, 720, Still);
REGISTER ArtPainter("event_trialidol", 1280, 720, Still);
REGISTER ArtPainter("giftpack/", 900, 300, Banner);
REGISTER ArtPainter("shop_paylist_9", 1920, 1080, Background);
REGISTER ArtPainter("still_", 1280, 720, Still);
REGISTER ArtPainter("still_memory", 1920, 1080, Still);
REGISTER ArtPainter("still_memory_s", 480, 270, Still);
REGISTER ArtPainter("memory_secret", 480, 270, Still);
REGISTER ArtPainter("icon_memory", 256, 256, Jacket);
REGISTER ArtPainter("jacket", 512, 512, Jacket);
REGISTER ArtPainter("lesson_poster", 420, 594, Jacket);
REGISTER ArtPainter("panel_galge", 508, 520, StoryPanel);
REGISTER ArtPainter("thumbnail_galge", 640, 360, StoryPanel);
REGISTER ArtPainter("img_stamp", 300, 300, Stamp);
REGISTER ArtPainter("img_content_release", 900, 420, ContentRelease);
REGISTER ArtPainter("img_dungeon_top", 900, 420, DungeonHead);
REGISTER ArtPainter("banner_dungeon_top", 900, 300, DungeonHead);
REGISTER ArtPainter("img_dungeon_top_00006", 1476, 940, Trial);  // its window is that of the large events
REGISTER ArtPainter("thumbnail_trial", 640, 360, Trial);
REGISTER ArtPainter("tutorial", 1280, 720, Still);
}  // namespace

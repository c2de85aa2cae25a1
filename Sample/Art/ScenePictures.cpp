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
std::vector<int> WhoRemembers(const char* key, int number) {  // those of a series, or of a single memory
  std::vector<int> idols;
  for (auto& memory : Sample::Content::Table("MstMemory"))
    if (memory[key] == number)
      idols.push_back(Sample::Content::Find("MstCharacter", "character_id", memory["character_id"])
                          ->Get("default_unit_id")
                          .Or(0));
  return idols;
}
Picture Still(const ArtOrder& o) {  // the one scene of a series of memories, large, small or grey
  const int series = o.Has("secret") ? o.Number(0) / 100 : o.Number(0);
  auto* row = Sample::Content::Find("MstMemorySeries", "series_id", series);
  Picture picture = Scene::Play(o, Format("memory_{0}", series), WhoRemembers("series_id", series),
                                Places::NamedIn(row ? row->Get("name").ToText() : ""));
  if (!o.Has("secret")) return picture;
  Sketch grey = FromPicture(picture);
  for (auto& c : grey.pixels) c.r = c.g = c.b = (c.r * .3f + c.g * .6f + c.b * .1f) * .7f;
  return grey.Done();
}
// The content has one with a name for one idol and for several, who do what goes with their costumes.
Picture Together(const ArtOrder& o, const std::vector<int>& idols) {
  return Scene::Play(o, Format("together_{0}", idols.size()), idols);
}
Picture MemoryIcon(const ArtOrder& o) {  // its own part of the scene
  auto* memory = Sample::Content::Find("MstMemory", "memory_id", o.Number(0));
  if (!memory) return Together(o, {100101});
  const auto friends = WhoRemembers("series_id", memory->Get("series_id").Or(0));
  const int unit = WhoRemembers("memory_id", o.Number(0)).front();
  const int number = int(std::ranges::find(friends, unit) - friends.begin()) + 1;
  auto* series = Sample::Content::Find("MstMemorySeries", "series_id", memory->Get("series_id"));
  Scene scene(o, Places::NamedIn(series->Get("name").ToText()));
  scene.Idol(unit, {960, 500, 1.1f}, ActIn(Format("memory_{0}", memory->Get("series_id").Or(0)), number));
  return scene.Done();
}
Picture Film(const ArtOrder& o) {  // a concert of those whose numbers it has, or of the first idols
  constexpr size_t PLACES = 5;
  std::vector<int> idols = o.numbers;
  if (idols.empty() || idols.size() > PLACES) idols = {200201, 400401, 100101, 300301, 500501};
  idols.insert(idols.begin(), (PLACES - idols.size()) / 2, 0);  // a few stand in the middle
  idols.resize(PLACES);
  return Scene::Play(o, "concert", idols);
}
Picture StoryPanel(const ArtOrder& o) {  // whose memorial story it is
  auto* story = Sample::Content::Find("GalgeStory", "galge_id", o.Number(0));
  return Together(o, {story ? story->Get("pick_up_unit_id").Or(0) : 100101});
}
Picture Trial(const ArtOrder& o) {  // who can be tried: the idol of a trial's story, or all of a dungeon
  std::vector<int> idols;
  for (auto& idol : Sample::Content::Table("EventTrialIdol"))
    if (idol[o.Has("dungeon") ? "dungeon_id" : "event_unit_id"] == o.Number(0))
      idols.push_back(idol["unit_id"].Or(0));
  return Together(o, idols);
}
Picture Named(const ArtOrder& o) { return Scene::Play(o, o.name, {}); }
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

REGISTER ArtPainter("movie/", 1920, 1080, Film);
REGISTER ArtPainter("bg/", 1920, 1080, Background);
REGISTER ArtPainter("bg_", 1920, 1080, Background);
REGISTER ArtPainter("_bg", 1920, 1080, Background);
REGISTER ArtPainter("background", 1920, 1080, Background);
REGISTER ArtPainter("banner", 900, 300, Named);
REGISTER ArtPainter("scene_", 1280, 720, Named);
REGISTER ArtPainter("still_memory", 1920, 1080, Still);
REGISTER ArtPainter("still_memory_s", 480, 270, Still);
REGISTER ArtPainter("memory_secret", 480, 270, Still);
REGISTER ArtPainter("icon_memory", 256, 256, MemoryIcon);
REGISTER ArtPainter("panel_galge", 508, 520, StoryPanel);
REGISTER ArtPainter("thumbnail_galge", 640, 360, StoryPanel);
REGISTER ArtPainter("img_content_release", 900, 420, ContentRelease);
REGISTER ArtPainter("img_dungeon_top", 900, 420, DungeonHead);
REGISTER ArtPainter("banner_dungeon_top", 900, 300, DungeonHead);
REGISTER ArtPainter("img_dungeon_top_00006", 1476, 940, Trial);  // its window is that of the large events
REGISTER ArtPainter("thumbnail_trial", 640, 360, Trial);
}  // namespace

#include "Screens/Battle/Stage/StageMovie.h"

#include "Engine/Device/Background.h"
#include "Engine/Draw/Text.h"
#include "Screens/Battle/Stage/Scatter.h"
#include "Screens/Battle/Stage/StagePictures.h"

using namespace Engine;

COMPONENT(StageScreenRenderer)
FIELDS_IN(StageScreenRenderer, SpriteRenderer, movieName)

static Picture Words(const std::string& text, float size) {  // white with a violet line round it
  static std::map<std::string, Picture> all;
  static const OnReset forget([] { all.clear(); });
  auto& p = all[text];
  if (p) return p;
  TextStyle style;
  style.size = size;
  style.weight = Weight::EXTRA;
  style.wrap = false;
  TextLayout layout(text, style, 0);
  const float line = size / 11;
  p = Picture(int(layout.size.w + 2 * line) + 4, int(layout.size.h + 2 * line) + 4);
  Painter painter;
  layout.Paint(painter, {line + 2, line + 2},
               {.color = {}, .outline = {70, 24, 110, 255}, .outlineWidth = line});
  painter.PaintOn(p, {0, 0, float(p.width()), float(p.height())});
  return p;
}

static void Paint(Picture& screen, const std::string& movieName, float time) {
  struct Look {
    Tint ground, light;
    const char* shape;
  };
  static const Look looks[] = {
      {{.23f, .1f, .48f}, {1, .42f, .72f}, "star"},  {{.29f, .16f, .82f}, {1, .48f, .78f}, "star"},
      {{.1f, .42f, .88f}, {.54f, .94f, 1}, "heart"}, {{1, .23f, .54f}, {1, .82f, .29f}, "star"},
      {{1, .54f, .23f}, {1, .94f, .63f}, "heart"},   {{.06f, .56f, .49f}, {.48f, .91f, .74f}, "heart"}};
  const Picture &white = StagePicture("white"), &slope = StagePicture("slope"),
                &burst = StagePicture("burst");
  const size_t digits = movieName.find_last_not_of("0123456789");
  const int number = std::atoi(movieName.c_str() + (digits == movieName.npos ? 0 : digits + 1));
  const Look& look = looks[size_t(number) % std::size(looks)];
  const Picture& shape = StagePicture(look.shape);
  const float w = float(screen.width()), h = float(screen.height()), b = time * 3,
              pulse = std::pow(1 - std::fmod(std::max(0.f, b), 1.f), 2.f);
  DrawList list(Projection(Viewpoint(), screen.width(), screen.height()));
  const Vector2 middle{w / 2, h / 2};
  list.Flat(white, middle, {w, h}, look.ground, 0);
  list.Flat(slope, middle, {w, -h}, {look.light.r, look.light.g, look.light.b, .9f}, 0);
  list.Flat(burst, middle, {w * 1.5f, w * 1.5f}, {1, 1, 1, .16f + .1f * pulse}, 1, b * 8);
  for (int i = 0; i < 18; ++i) {
    const float bar =
        h * (.12f + .4f * std::fabs(std::sin(b * 1.3f + float(i) * 1.7f)) * (.6f + .4f * pulse));
    list.Flat(white, {w * (float(i) + .5f) / 18, h - bar / 2}, {w / 26, bar}, {1, 1, 1, .2f}, 1);
  }
  for (int i = 0; i < 22; ++i) {
    const float y = std::fmod(Scatter(i, 1) + b * (.03f + .03f * Scatter(i, 2)), 1.f),
                size = 24 + 60 * Scatter(i, 3);
    list.Flat(shape, {w * Scatter(i, 4), h * (1.1f - 1.2f * y)}, {size, size}, {1, 1, 1, .45f}, 2,
              20 * std::sin(b + float(i)));
  }
  if (auto title = StageMovie::Titles.find(number);
      title != StageMovie::Titles.end() && !title->second.empty()) {
    const Picture text = Words(title->second, 110);
    const float zoom = std::min(w * .66f / float(text.width()), 1.1f) * (1 + .05f * pulse);
    list.Flat(text, {w / 2, h * .38f}, {float(text.width()) * zoom, float(text.height()) * zoom}, {}, 3);
  } else {
    const float size = h * (.56f + .05f * pulse);
    list.Flat(shape, {w / 2, h * .36f}, {size, size}, {1, 1, 1, .9f}, 3);
    list.Flat(shape, {w / 2, h * .365f}, {size * .84f, size * .84f}, Mix(look.ground, look.light, .75f), 4);
    list.Flat(shape, {w / 2, h * .37f}, {size * .5f, size * .5f}, {1, 1, 1, .5f}, 5);
  }
  list.Paint(screen);
}

namespace {
struct FilmScreen {
  std::string name;  // none: not in use yet
  float time = -1;
  Picture picture;
};
constexpr size_t MOST_SCREENS = 4;
std::vector<FilmScreen> screens;
REGISTER OnReset([] { screens.clear(); });
}  // namespace

Task<> StageMovie::Prepare(Token token) {
  auto make = [missing = MOST_SCREENS - screens.size()] {
    std::vector<Picture> pictures;
    for (size_t i = 0; i < missing; ++i) pictures.emplace_back(WIDTH, HEIGHT).Clear(0);
    return pictures;
  };
  for (auto& picture : co_await Background(make, token))
    if (screens.size() < MOST_SCREENS) screens.push_back({.picture = picture});
}
Picture StageMovie::Frame(const std::string& movieName, float time) {
  auto screen = std::ranges::find(screens, movieName, &FilmScreen::name);
  if (screen == screens.end()) screen = std::ranges::find(screens, "", &FilmScreen::name);
  if (screen == screens.end()) {
    if (screens.size() == MOST_SCREENS) screens.erase(screens.begin());
    screens.push_back({.picture = Picture(WIDTH, HEIGHT)});
    screen = screens.end() - 1;
  }
  screen->name = movieName;
  if (screen->time != time) {
    screen->time = time;
    Paint(screen->picture, movieName, time);
  }
  return screen->picture;
}
void StageScreenRenderer::Draw(DrawList& list, const Camera& camera) {
  if (!movieName.empty()) sprite = StageMovie::Frame(movieName, time);
  if (sprite)  // a film of any size fills the screen
    object()->scale = {float(StageMovie::WIDTH) / float(sprite.width()),
                       float(StageMovie::HEIGHT) / float(sprite.height()), 1};
  SpriteRenderer::Draw(list, camera);
}

/*
 * Paints the moving background of a cut-in into its own texture. Begin paints the still panel once
 * in the camp's colour, and Show then redraws the whole picture from the elapsed time in each
 * update. Rays and small things keep no state; their places follow from index and time. Prepare
 * can make both pictures beforehand, but Begin also works without it.
 */
#include "Screens/Battle/Stage/CutIn/CutInBackdrop.h"

#include "Engine/Device/Background.h"
#include "Engine/Motion/Ease.h"
#include "Engine/Ui/Interface.h"
#include "Screens/Battle/Stage/Scatter.h"
#include "Screens/Battle/Stage/StagePictures.h"

using namespace Engine;
COMPONENT(CutInBackdrop)
FIELDS_IN(CutInBackdrop, RawImage, color)

constexpr float WIDTH = Interface::WIDTH, HEIGHT = Interface::HEIGHT;

// What never moves is painted once, at half the size.
constexpr int PANEL_WIDTH = 960, PANEL_HEIGHT = 540;

static Picture Cleared(int width, int height) {
  Picture picture(width, height);
  picture.Clear(0);
  return picture;
}
Task<> CutInBackdrop::Prepare() {
  // Captures nothing, so the background thread doesn't touch the component.
  auto make = [] { return std::pair(Cleared(int(WIDTH), int(HEIGHT)), Cleared(PANEL_WIDTH, PANEL_HEIGHT)); };
  std::tie(texture, _panel) = co_await Background(make, token());
}
void CutInBackdrop::Begin(Color campColor, float timeScale) {
  // Brings the channels from 0..255 to 0..1.
  const Tint color = Tint{float(campColor.r), float(campColor.g), float(campColor.b)} * (1.f / 255);
  _timeScale = timeScale;
  _time = 0;
  if (!texture) texture = Picture(int(WIDTH), int(HEIGHT));
  constexpr int W = PANEL_WIDTH, H = PANEL_HEIGHT;
  constexpr Vector2 middle{W / 2, H / 2};
  if (!_panel) _panel = Picture(W, H);
  // The panel is reused, so the colours of the last cut-in have to go first.
  _panel.Clear(0);
  DrawList list(Projection(Viewpoint(), W, H));
  Tint deep = color * .8f;
  deep.b += .16f;
  list.Flat(StagePicture("white"), middle, {W, H}, deep, 0);
  list.Flat(StagePicture("slope"), middle, {W, -H}, Mix(color, {}, .3f), 1);
  list.Flat(StagePicture("burst"), {W / 2, 250}, {1100, 1100}, {1, 1, 1, .26f}, 2);
  list.Flat(StagePicture("soft"), {W / 2, 240}, {800, 700}, {1, 1, .8f, .75f}, 3);
  list.Flat(StagePicture("dots"), {W / 2, 440}, {W, 240}, {1, 1, 1, .2f}, 3);
  list.Paint(_panel);
  Show();
}
void CutInBackdrop::OnUpdate() {
  // Runs on unscaled time with its own factor, so the background keeps pace with the cut-in.
  _time += World::current->unscaledDelta * _timeScale;
  Show();
}
constexpr float LEAN = .24f, WIDE = WIDTH * .98f;
Rect CutInBackdrop::Solid() const {  // behind the panel, where its left edge leans in farthest
  // The panel's left edge at mid-height, plus the farthest shift of the slant, plus a margin of 2.
  // At rest that edge lies at .68 - .49 = .19 of the width.
  const float left = _panelMiddle - WIDE / 2 + LEAN * HEIGHT / 2 + 2;
  return {left, 0, WIDTH - left, HEIGHT};
}
void CutInBackdrop::Show() {
  // The panel enters from the right: at t = 0 slide is the full width, and from t = .25 on it is
  // 0.
  const float t = _time, in = Eased(Ease::OUT_CUBIC, std::min(1.f, t * 4)), slide = (1 - in) * WIDTH;
  constexpr float MIDDLE = HEIGHT / 2;
  const float x = _panelMiddle = WIDTH * .68f + slide;
  const Picture &white = StagePicture("white"), &ray = StagePicture("ray"), &spark = StagePicture("spark"),
                &heart = StagePicture("heart");
  DrawList list{Projection(Viewpoint(), int(WIDTH), int(HEIGHT))};
  list.Flat(white, {WIDTH / 2, MIDDLE}, {WIDTH, HEIGHT}, {.04f, .01f, .09f, .5f * in}, 0);
  // Three strips, 60 wide, centred 114, 80 and 46 left of the panel's edge. They overlap by 26, so
  // the outermost is drawn first.
  for (int i = 2; i >= 0; --i)
    list.Flat(white, {x - WIDE / 2 - 46 - 34 * float(i), MIDDLE}, {60, HEIGHT},
              i == 1 ? Tint{1, .85f, .35f, .85f} : Tint{1, .27f, .55f, .9f - .2f * float(i)}, 1, 0, LEAN);
  list.Flat(white, {x - WIDE / 2, MIDDLE}, {36, HEIGHT}, {}, 2, 0, LEAN);
  list.Flat(_panel, {x, MIDDLE}, {WIDE, HEIGHT}, {}, 3, 0, LEAN);
  for (int i = 0; i < 16; ++i) {
    // Each ray runs left at 2600 a second and starts over after 2400, about every .92 seconds.
    const float way = WIDTH * 1.3f - std::fmod(Scatter(i, 3) * 2400 + t * 2600, 2400.f);
    list.Flat(ray, {way + slide, HEIGHT * Scatter(i, 1)},
              {10 + 14 * Scatter(i, 4), 300 + 500 * Scatter(i, 2)}, {}, 4, 83);
  }
  for (int i = 0; i < 26; ++i) {
    // up climbs from 0 to 1 in about 8.3 seconds and wraps, which takes the height from 1.05 to
    // -.05 of the screen. Each third item, beginning with 0, is a heart.
    const float size = 30 + 90 * Scatter(i, 5), up = std::fmod(Scatter(i, 6) + t * .12f, 1.f);
    list.Flat(i % 3 ? spark : heart,
              {WIDTH * (.24f + .76f * Scatter(i, 7)) + slide, HEIGHT * (1.05f - 1.1f * up)}, {size, size},
              i % 3 ? Tint() : Tint{1, .5f, .74f, 1}, 5, 20 * std::sin(t * 2 + float(i)));
  }
  list.Paint(texture);
}

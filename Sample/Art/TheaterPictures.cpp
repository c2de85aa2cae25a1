// The hall of the theater room, and the grounds and plates of its pages about idols.
#include "Engine/Draw/Art.h"
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolLook.h"

using namespace Engine;

static Picture Hall(const ArtOrder& order) {
  constexpr float WIDTH = 1920, HEIGHT = 1080, FOLD = 72, SEAT = 160;
  auto block = [](float left, float top, float right, float bottom) {
    return Path().Polygon({{left, top}, {right, top}, {right, bottom}, {left, bottom}});
  };
  Sketch sketch = order.Sheet(WIDTH, HEIGHT);
  Brushes::Chance chance(order.name);
  sketch.Cover(Down(Rgb(70, 48, 128), 0, Rgb(168, 110, 190), HEIGHT));
  sketch.Fill(Path().Polygon({{900, 0}, {1300, 0}, {1900, HEIGHT}, {300, HEIGHT}}), Rgb(255, 240, 220, .1f));
  Brushes::Bokeh(sketch, chance, 36, WIDTH, HEIGHT, {Rgb(255, 220, 160), Rgb(255, 170, 220)}, 6, 40, .25f);
  // Each seat is 140 wide in a step of 160, which leaves gaps of 20. The strokes run on to y 1200,
  // past the bottom at 1080, so their lower ends stay out of sight.
  for (float x = -40; x < WIDTH; x += SEAT)
    sketch.Fill(Path().Stroke({{x, 1040}, {x, 1200}}, SEAT - 20, SEAT - 20), Rgb(84, 44, 112));
  for (float x = 0; x < 4 * FOLD; x += FOLD) {
    sketch.Fill(block(x, 0, x + FOLD, HEIGHT), Down(Rgb(150, 36, 92), 0, Rgb(206, 66, 122), HEIGHT));
    // The last three tenths of each fold are darkened, from 50.4 to 72 in the first, which makes
    // flat bands look like hanging cloth.
    sketch.Fill(block(x + FOLD * .7f, 0, x + FOLD, HEIGHT), Rgb(70, 10, 60, .25f));
  }
  // Comes after the folds, because it covers their outer edge at x 288, from 285 to 292.
  sketch.Fill(block(4 * FOLD - 3, 0, 4 * FOLD + 4, HEIGHT), Rgb(255, 212, 120));
  return sketch.Done();
}
static Picture Ground(const ArtOrder& order) {
  const Ink colour = CampColor(order.Number(0));
  Sketch sketch = order.Sheet(700, 900);
  Brushes::Chance chance(order.name);
  sketch.Cover(Down(Light(colour, .85f), 0, Light(colour, .3f), 900));
  Brushes::Bokeh(sketch, chance, 18, 700, 900, {Brushes::WHITE}, 14, 70, .35f);
  return sketch.Done();
}
// One flat colour fills everything, so stretching 10 by 10 units to 760 by 70 pixels distorts
// nothing.
static Picture Plate(const ArtOrder& order) {
  Sketch sketch = order.Sheet(10, 10);
  sketch.Cover(Light(CampColor(order.Number(0)), order.Has("listb") ? .88f : .78f));
  return sketch.Done();
}
static Picture AnyAccessory(const ArtOrder& order) {
  Sketch sketch = order.Sheet(100, 100);
  sketch.Fill(Path().Star(50, 52, 40, 5, .5f), Down(Rgb(255, 236, 150), 10, Rgb(250, 170, 60), 90));
  // sx turns units into pixels: at 160 pixels it is 1.6, so the rim is 6.4 wide.
  sketch.Outline(Brushes::WHITE, 4 * sketch.sx);
  return sketch.Done();
}

REGISTER ArtPainter("theater_room_hall", 1920, 1080, Hall);
REGISTER ArtPainter("theater_idol_ground", 700, 900, Ground);
REGISTER ArtPainter("theater_idol_img_list", 760, 70, Plate);
REGISTER ArtPainter("any_accessory", 160, 160, AnyAccessory);

/*
 * Draws beams and spot lights in two passes: Draw paints lamps, flares, thin laser lines and the
 * pool on the floor, DrawLight the wide glow. Both passes of a beam take their colour from Shine
 * and their directions from EachRay, so they move and dim together.
 */
#include "Screens/Battle/Stage/StageLightRenderer.h"

#include "Screens/Battle/Stage/StagePictures.h"

using namespace Engine;
COMPONENT(StageBeamRenderer)
COMPONENT(StageSpotRenderer)

Tint StageBeamRenderer::Shine() const {
  // Dims with the same wave that drives the lean in EachRay, so the light is darkest where it
  // leans furthest. A glow of 0 changes nothing; .5 halves the colour at the peak.
  return ColorTint() * (1 - std::fabs(glow * std::sin(TURN * (phase * tipTimes + tipLag * float(index)))));
}
template <class F>
void StageBeamRenderer::EachRay(F f) const {
  const Vector3 from = object()->worldPosition();
  const float swing = side * std::sin(TURN * (phase + sideLag * float(index))),
              lean = tip * std::sin(TURN * (phase * tipTimes + tipLag * float(index)));
  for (int i = 0; i < rays; ++i) {
    // The fan is centred on the aim: three rays with an open of 10 stand at -10, 0 and 10 degrees,
    // two at -5 and 5.
    const float s = (aim.x + swing + (float(i) - float(rays - 1) / 2) * open) * DEGREE,
                t = (aim.y + lean) * DEGREE;
    // A vector of length 1, so each ray is exactly `length` long. With both angles at 0 it points
    // straight down, or up if rising.
    const Vector3 way{std::sin(s), std::cos(s) * std::cos(t) * (isRising ? 1.f : -1.f),
                      -std::cos(s) * std::sin(t)};
    f(from, from + way * length);
  }
}
void StageBeamRenderer::Draw(DrawList& list, const Camera&) {
  const Tint c = Shine();
  const Vector3 at = object()->worldPosition();
  const Picture &ray = StagePicture("ray"), &lamp = StagePicture("lamp"), &shine = StagePicture("flare");
  if (isLaser) EachRay([&](Vector3 from, Vector3 to) { list.Strip(ray, from, to, .16f, .16f, c, Order()); });
  if (!isLaser && !isRising) list.Sprite(lamp, at, .8f, .8f, {.8f, .8f, .9f, 1}, Order(), 0, {.5f, .7f});
  // Mixing in white also raises the alpha, so the renderer's own alpha is multiplied in again;
  // otherwise a faded lamp would keep its flare.
  list.Sprite(shine, at, flare, flare, Mix(c, {1, 1, 1, 1}, .35f) * (color.a / 255.f), Order(), 0,
              {.5f, .5f});
}
void StageBeamRenderer::DrawLight(DrawList& list, const Camera&) {
  const Tint c = Shine();
  const Picture &ray = StagePicture("ray"), &beam = StagePicture("beam"), &soft = StagePicture("soft");
  EachRay([&](Vector3 from, Vector3 to) {
    if (isLaser)
      list.Strip(ray, from, to, .6f, .6f, c * .6f, 0);
    else
      list.Strip(beam, from, to, width * .12f, width, c * strength, 0, 10);
  });
  list.Sprite(soft, object()->worldPosition(), flare * 1.5f, flare * 1.5f, c * .5f, 0, 0, {.5f, .5f});
}

void StageSpotRenderer::Draw(DrawList& list, const Camera&) {
  const Picture& pool = StagePicture("pool");
  const Vector3 at = object()->worldPosition();
  // Starts at one corner and spans two edges, so the pool is centred on the object: a radius of
  // 1.5 gives 3 across and 2.4 deep.
  list.Plane(pool, at + Vector3{-radius, .01f, radius * .8f}, {2 * radius, 0, 0}, {0, 0, -1.6f * radius},
             ColorTint() * .55f, Order());
}
void StageSpotRenderer::DrawLight(DrawList& list, const Camera&) {
  const Picture& beam = StagePicture("beam");
  auto parent = object()->parent();
  // Without a parent the lamp's place is taken as a world position.
  list.Strip(beam, parent ? parent->ToWorld(lamp) : lamp, object()->worldPosition() + Vector3{0, -.2f, .3f},
             .3f, radius * 1.7f, ColorTint() * .5f, 0, 10);
}

/*
 * Shows far seats as swinging sticks and glows without bodies. The first update scatters the
 * lights in the box, and they keep their places; SetPenlight starts a fade from the present
 * colours, which OnUpdate carries on. Draw and DrawLight both go through Each, so a glow sits on
 * the tip of its stick.
 */
#include "Screens/Battle/Stage/Fans/StageFanStands.h"

#include "Screens/Battle/Stage/Fans/FanLook.h"
#include "Screens/Battle/Stage/StagePictures.h"

using namespace Engine;
COMPONENT(StageFanStands)
using namespace FanLook;

void StageFanStands::SetPenlight(Tint right, Tint left, float fadeTime) {
  _to[0] = right, _to[1] = left;
  _from[0] = _colors[0], _from[1] = _colors[1];
  _fade = _fadeDuration = fadeTime;
}
void StageFanStands::OnUpdate() {
  // Unscaled, so a TimeScale of 0 stops the swing but not a colour fade.
  const float dt = World::current->unscaledDelta;
  _beat += dt * TimeScale * BEATS_PER_SECOND;
  if (_fade > 0) {
    _fade = std::max(0.f, _fade - dt);
    for (int i : {0, 1}) _colors[i] = Mix(_to[i], _from[i], _fade / _fadeDuration);
  }
  if (!_lights.empty()) return;
  auto& dice = Random::Shared();
  constexpr int ROWS = 7;
  // Heights fall on seven rows: in a box 10 high, from 0 to about 8.6.
  for (int i = 0; i < number; ++i)
    _lights.push_back({{box.x * dice.Range(-.5f, .5f), box.y * float(dice.Range(0, ROWS)) / ROWS,
                        box.z * dice.Range(-.5f, .5f)},
                       dice.Range(0, 3),
                       dice.Range(0.f, .2f),
                       dice.Range(0.f, 1.f)});
}
template <class F>
void StageFanStands::Each(const DrawList& list, F f) const {
  const Vector3 side{list.view.right.x, 0, list.view.right.z}, place = object()->worldPosition();
  for (auto& l : _lights) {
    // With no command only about three lights in ten stay on.
    if (_command == StageFanUnit::PenlightCommand::PEN_NONE && l.strength > .3f) continue;
    const Tint c = l.color == 2 ? Mix(_colors[0], {1, 1, .8f, 1}, .6f) : _colors[l.color];
    if (!IsLit(c)) continue;
    // One swing takes four beats, 1.33 seconds at a time scale of 1.
    const float a = .5f * std::sin(TURN * (_beat / 4 + l.delay));
    f(place + l.at, place + l.at + side * (std::sin(a) * .7f) + Vector3{0, .75f, 0},
      c * (.55f + .45f * l.strength));
  }
}
void StageFanStands::Draw(DrawList& list, const Camera&) {
  const Picture& stick = StagePicture("stick");
  Each(list, [&](Vector3 from, Vector3 to, Tint c) {
    list.Strip(stick, from, to, .13f, .13f, Mix(c, {1, 1, 1, 1}, .25f), Order());
  });
}
void StageFanStands::DrawLight(DrawList& list, const Camera&) {
  const Picture& soft = StagePicture("soft");
  Each(list,
       [&](Vector3, Vector3 to, Tint c) { list.Sprite(soft, to, 1.3f, 1.3f, c * .5f, 0, 0, {.5f, .6f}); });
}

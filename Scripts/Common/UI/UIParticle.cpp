#include "Scripts/Common/UI/UIParticle.h"

#include "Engine/Draw/Sketch.h"

using namespace Engine;

COMPONENT(UIParticle)
FIELDS_IN(UIParticle, Graphic, PlayOnAwake, IsLooping, Count, Duration, SparkSize, Rise, From, To)

static const Picture& Spark() {  // white; its colour comes with each spark
  static Picture spark;
  if (!spark) {
    Sketch p(64, 64);
    p.Fill(Path().Ellipse(32, 32, 30, 30), Wash::Radial(32, 32, 30, {1, 1, 1, .5f}, {1, 1, 1, 0}));
    p.Fill(Path().Star(32, 32, 30, 4, .16f), Ink{1, 1, 1, 1});
    spark = p.Done();
  }
  return spark;
}

UIParticle::UIParticle() { raycastTarget = false; }
void UIParticle::OnEnable() {
  if (PlayOnAwake) Play();
}
void UIParticle::Play() {
  _isPlaying = true;
  _time = 0;
  _end = 1e9f;
}
void UIParticle::Stop() {
  if (!_isPlaying) return;
  _isPlaying = false;
  _end = _time;
}
void UIParticle::OnUpdate() {
  if (!_isPlaying && _time > _end + Duration) return;
  _time += World::current->delta;
  if (!IsLooping && _time > Duration) Stop();
  Repaint();
}
Rect UIParticle::Reach(Size size) const {
  return {-SparkSize, -Rise - SparkSize, size.w + 2 * SparkSize, size.h + Rise + 2 * SparkSize};
}
// Each spark is a function of its number and the time.
void UIParticle::Paint(Painter& painter, Size size) {
  auto random = [](int a, int b) {
    uint32_t h = uint32_t(a + 1) * 2654435761u ^ uint32_t(b + 1) * 2246822519u;
    h = (h ^ h >> 15) * 2654435769u;
    return float(h >> 8) / float(1 << 24);
  };
  for (int i = 0; i < Count; ++i) {
    float at = _time / Duration - float(i) / float(Count);
    if (at < 0) continue;
    int round = int(at);
    float life = at - float(round);
    if ((float(round) + float(i) / float(Count)) * Duration > _end || (!IsLooping && round > 0)) continue;
    float glow = std::sin(life * PI),
          s = SparkSize * (.5f + .5f * random(i, round * 3 + 2)) * (.4f + .6f * glow);
    float x = random(i, round * 3) * size.w,
          y = (.25f + .75f * random(i, round * 3 + 1)) * size.h - Rise * life;
    Color c = Between(From, To, life);
    painter.Show(Spark(), {x - s / 2, y - s / 2, s, s}, c.Alpha(glow) * color);
  }
}

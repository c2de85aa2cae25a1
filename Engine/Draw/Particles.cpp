#include "Engine/Draw/Particles.h"

namespace Engine {
Tint Gradient::At(float t) const {
  if (keys.empty()) return {};
  auto next = std::ranges::upper_bound(keys, t, {}, &Key::time);
  if (next == keys.begin()) return next->color;
  if (next == keys.end()) return keys.back().color;
  return Mix(next[-1].color, next->color, (t - next[-1].time) / std::max(1e-5f, next->time - next[-1].time));
}
float ParticleCurve::At(float t, float random) const {
  switch (mode) {
    case CURVE:
      return curveMax.Evaluate(t) * multiplier;
    case TWO_CURVES:
      return (curveMin.Evaluate(t) + (curveMax.Evaluate(t) - curveMin.Evaluate(t)) * random) * multiplier;
    case TWO_CONSTANTS:
      return min + (max - min) * random;
    default:
      return max;
  }
}
Tint ParticleGradient::At(float t, float random) const {
  switch (mode) {
    case GRADIENT:
      return gradientMax.At(t);
    case TWO_COLORS:
      return Mix(min, max, random);
    case TWO_GRADIENTS:
      return Mix(gradientMin.At(t), gradientMax.At(t), random);
    case RANDOM_COLOR:
      return gradientMax.At(random);
    default:
      return max;
  }
}

// Always the same for the same particle and use.
static float Dice(int seed, int number, int use) {
  uint32_t s = uint32_t(seed * 7919u + number * 9781u + use * 6271u + 1) * 2654435761u;
  s ^= s >> 15;
  s *= 2246822519u;
  s ^= s >> 13;
  s *= 3266489917u;
  s ^= s >> 16;
  return float(s >> 8) / 16777216;
}

template <class F>
void ParticleSystem::Each(F f) {
  const auto& s = settings;
  float most = std::max(s.startLifetime.max, s.startLifetime.min);
  if (s.startLifetime.mode == ParticleCurve::CURVE || s.startLifetime.mode == ParticleCurve::TWO_CURVES)
    most = 10;
  const float born = _stoppedAt >= 0 ? std::min(_time, _stoppedAt) : _time,
              last = s.looping ? born : std::min(born, s.duration);
  const float rate = std::max(0.f, s.rateOverTime.At(0, .5f));
  int count = 0;
  auto one = [&](int number, float at) {
    float age = _time - at, life = s.startLifetime.At(0, Dice(randomSeed, number, 0));
    if (age >= 0 && age < life && count++ < s.maxParticles) f(number, age, life);
  };
  if (rate > 0)
    for (int i = std::max(0, int((_time - most) * rate)), end = int(last * rate); i <= end; ++i)
      one(i, float(i) / rate);
  if (s.burst) {
    const float round = std::max(.01f, s.duration);
    for (int r = std::max(0, int((_time - most) / round)); float(r) * round <= last && (r == 0 || s.looping);
         ++r)
      for (int i = 0; i < s.burst; ++i) one(1'000'000 + r * s.burst + i, float(r) * round);
  }
}
template <class F>
void ParticleSystem::Below(bool withChildren, F f) {
  if (!withChildren) return f(*this);
  for (auto& p : object()->GetAll<ParticleSystem>(true)) f(*p);
}
void ParticleSystem::Play(bool withChildren) {
  Below(withChildren, [](ParticleSystem& p) {
    if (!p._playing) p._time = 0;
    p._playing = true;
    p._stoppedAt = -1;
  });
}
void ParticleSystem::Stop(bool withChildren) {
  Below(withChildren, [](ParticleSystem& p) {
    if (p._playing) p._stoppedAt = p._time;
    p._playing = false;
  });
}
void ParticleSystem::Clear(bool withChildren) {
  Below(withChildren, [](ParticleSystem& p) {
    if (p._playing)
      p._time = 0;
    else
      p._stoppedAt = 0, p._time = 1e6f;
  });
}
void ParticleSystem::Simulate(float seconds, bool restart) {
  if (restart) _time = 0, _stoppedAt = -1;
  _time = std::max(0.f, _time + seconds * settings.simulationSpeed);
}
bool ParticleSystem::IsAlive() const {
  bool any = _playing && (settings.looping || _time < settings.duration);
  const_cast<ParticleSystem*>(this)->Each([&](int, float, float) { any = true; });
  return any;
}
void ParticleSystem::OnEnable() {
  if (playOnAwake && !manual) Play(false);
}
void ParticleSystem::OnUpdate() {
  if (!manual) Simulate(unscaled ? World::current->unscaledDelta : World::current->delta);
}

void ParticleSystem::Draw(DrawList& list, const Camera&) {
  static const Picture spark = LoadPicture("effect/spark");
  Show(list, picture ? picture : spark, 1, ColorTint(), Order());
}
void ParticleSystem::DrawLight(DrawList& list, const Camera&) {
  static const Picture soft = LoadPicture("effect/soft");
  const float g = settings.glow;
  if (g > 0) Show(list, soft, 2, ColorTint() * Tint{g, g, g, 1}, 0);
}
void ParticleSystem::Show(DrawList& list, const Picture& p, float size, Tint all, int order) {
  if (!visible || (!_playing && _stoppedAt < 0) || !color.a) return;
  const auto& s = settings;
  const auto o = object();
  const Vector3 origin = o->worldPosition(), scale = o->worldScale();
  const Quaternion turn = o->worldRotation();
  Each([&](int n, float age, float life) {
    auto dice = [&](int use) { return Dice(randomSeed, n, use); };
    auto side = [&](int use) { return dice(use) - .5f; };
    const float t = age / life;
    // Speed dies away when it is limited.
    const float drag = s.limitVelocity.enabled ? 4 * s.limitVelocity.dampen : 0;
    const float way = drag > 0 ? (1 - std::exp(-drag * age)) / drag : age;
    Vector3 direction = s.direction * (1 - s.spread) + Vector3{side(4), side(5), side(6)} * (2 * s.spread);
    Vector3 at = Vector3{s.box.x * side(1), s.box.y * side(2), s.box.z * side(3)} +
                 direction * (s.startSpeed.At(0, dice(7)) * way);
    if (s.velocity.enabled)
      at = at +
           Vector3{s.velocity.x.At(t, dice(8)), s.velocity.y.At(t, dice(9)), s.velocity.z.At(t, dice(10))} *
               age;
    at = Turn(turn, {at.x * scale.x, at.y * scale.y, at.z * scale.z}) + origin;
    const float gravity = s.gravityModifier.At(0, dice(11));
    at.y -= drag > 0 ? 9.81f * gravity * (age - way) / drag : 4.905f * gravity * age * age;
    if (s.spin > 0) at.x += .3f * std::sin(age * 2 + float(n));

    float w = s.startSizeX.At(0, dice(12)) * scale.x,
          h = s.startSize3D ? s.startSizeY.At(0, dice(13)) * scale.y : w;
    if (s.sizeOverLifetime.enabled) {
      float k = s.sizeOverLifetime.size.At(t, dice(14));
      w *= k, h *= k;
    }
    Tint c = s.startColor.At(dice(15), dice(15)) * all;
    if (s.colorOverLifetime.enabled) c = c * s.colorOverLifetime.color.At(t, dice(16));
    float angle = s.rotation.enabled ? s.rotation.z.At(t, dice(17)) * age : 0;
    if (s.spin > 0) {  // paper shows its edge and its back
      float flip = std::fabs(std::cos(age * s.spin * .0174533f + float(n)));
      h *= .15f + .85f * flip;
      c = c * (.88f + .12f * flip);
      angle += float(n * 40) + age * s.spin * .4f;
    }
    if (w > 0 && h > 0) list.Sprite(p, at, w * size, h * size, c, order, angle, {.5f, .5f});
  });
}
}  // namespace Engine

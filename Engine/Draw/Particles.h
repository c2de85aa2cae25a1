// Particles are functions of their number and the time: an effect can start anywhere and run backwards.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Engine/Motion/Ease.h"

namespace Engine {
struct Gradient {
  struct Key {
    float time = 0;
    Tint color;
  };
  std::vector<Key> keys;  // by time
  Tint At(float t) const;
};

struct ParticleCurve {
  enum { CONSTANT, CURVE, TWO_CURVES, TWO_CONSTANTS };
  int mode = CONSTANT;
  float min = 0, max = 0;  // a constant is `max`
  Curve curveMin, curveMax;
  float multiplier = 1;
  ParticleCurve() = default;
  ParticleCurve(float v) : max(v) {}
  ParticleCurve(float a, float b) : mode(TWO_CONSTANTS), min(a), max(b) {}
  float At(float t, float random) const;  // both 0 to 1
};
struct ParticleGradient {
  enum { COLOR, GRADIENT, TWO_COLORS, TWO_GRADIENTS, RANDOM_COLOR };
  int mode = COLOR;
  Tint min, max;  // a single colour is `max`
  Gradient gradientMin, gradientMax;
  ParticleGradient() = default;
  ParticleGradient(Tint c) : max(c) {}
  Tint At(float t, float random) const;
};

struct ParticleSettings {
  bool looping = true;
  float duration = 5;
  ParticleCurve startLifetime{1};
  int maxParticles = 1000;
  ParticleCurve rateOverTime{10};
  int burst = 0;  // that many at once at the beginning of each round
  bool startSize3D = false;
  ParticleCurve startSizeX{.2f}, startSizeY{.2f}, startSizeZ{.2f};
  struct {
    bool enabled = false, separateAxes = false;
    ParticleCurve size{1}, x{1}, y{1}, z{1};
  } sizeOverLifetime;
  ParticleGradient startColor;
  struct {
    bool enabled = false;
    ParticleGradient color;
  } colorOverLifetime;
  ParticleGradient colorOverTrail;
  ParticleCurve startSpeed{1};
  struct {
    bool enabled = false, separateAxes = false;
    float dampen = 0;
    ParticleCurve limit{1}, x{1}, y{1}, z{1};
    int space = 0;
  } limitVelocity;
  float simulationSpeed = 1;
  ParticleCurve gravityModifier{0};
  struct {
    bool enabled = false;
    int space = 0;
    ParticleCurve x{0}, y{0}, z{0};
  } velocity;
  struct {
    bool enabled = false, separateAxes = false;
    ParticleCurve x{0}, y{0}, z{0};  // degrees per second; z turns on the screen
  } rotation;

  Vector3 box{0, 0, 0};        // where they begin
  Vector3 direction{0, 1, 0};  // of the start speed
  float spread = 0;            // 0 all along it, 1 everywhere
  float spin = 0;              // paper turns over, so many degrees a second
  float glow = 0;              // and shines round itself
};

class ParticleSystem : public Renderer {
 public:
  FIELDS_OF(Renderer, settings, picture, playOnAwake, visible, unscaled)
  ParticleSettings settings;
  Picture picture;  // none: a soft spark
  bool playOnAwake = true, visible = true, unscaled = false, manual = false;
  int randomSeed = 1;

  void Play(bool withChildren = true);
  void Stop(bool withChildren = true);   // no new ones; those that live go on
  void Clear(bool withChildren = true);  // all are gone
  void Simulate(float seconds, bool restart = false);
  bool IsPlaying() const { return _playing; }
  bool IsAlive() const;
  float time() const { return _time; }
  void Draw(DrawList& list, const Camera& camera) override;
  void DrawLight(DrawList& list, const Camera& camera) override;

 protected:
  void OnEnable() override;
  void OnUpdate() override;

 private:
  void Show(DrawList& list, const Picture& picture, float size, Tint all, int order);
  template <class F>
  void Each(F f);  // each living particle: its number, its age and its length of life
  template <class F>
  void Below(bool withChildren, F f);
  bool _playing = false;
  float _time = 0, _stoppedAt = -1;
};
}  // namespace Engine

// One effect in the scene: its animators and particles, stepped together.
#pragma once
#include "Libraries/Orrel/EventTimeline/ParticleParam.h"

// Groups the animators and particle systems of one scene object under a single clock, so that an
// owner can play, step, scale or end them together.
class EffectBehaviour : public Engine::Component {
 public:
  using EffectEvent = Engine::Event<Engine::Ptr<EffectBehaviour>>;
  // EventTimeline turns this off for effects it initialises and calls Simulate itself; its End
  // turns it back on for effects it leaves alive, which then run on by themselves.
  bool SimulateOnUpdate = true;  // else somebody else steps it
  EffectEvent OnUpdated, OnClean;

  void Init();
  void Clean();
  void Play(float time);
  void Stop(bool isAnimatorStop);
  void Simulate(float dt);
  void SetTime(float time);  // shows it as it is after so many seconds
  void SetTimeScale(float timeScale);
  void SetScale(Engine::Vector3 scale, bool isRootOnly = false);
  void SetDuration(float duration) { _duration = duration; }  // 0: without end
  void SetSortingOrder(int order);                            // added to the present ones
  float Duration() const { return _duration; }
  float ElapsedTime() const { return _elapsedTime; }
  bool IsInited() const { return _isInit; }
  // The end is exclusive: with a duration of 1 the effect is alive at 0.99 and no longer at 1.
  // Before Init it is never alive.
  bool IsAlive() const { return _isInit && (_duration <= 0 || _elapsedTime < _duration); }
  // Gives the first animator, or a null pointer if there is none.
  Engine::Ptr<Engine::Animator> Animator() const {
    return _animators.empty() ? Engine::Ptr<Engine::Animator>() : _animators[0];
  }
  const std::vector<Engine::Ptr<Engine::ParticleSystem>>& ParticleSystems() const { return _particleSystems; }
  void ApplyParticleParam(const ParticleParam& param);
  void ResetParticleParam();
  void ClearParticles();
  Engine::Ptr<Engine::Element> AddRectTransform() { return object()->GetOrAdd<Engine::Element>(); }

 protected:
  void OnUpdate() override;

 private:
  float _duration = 1, _elapsedTime = 0;
  bool _isInit = false, _found = false;
  std::vector<Engine::Ptr<Engine::Animator>> _animators;
  std::vector<Engine::Ptr<Engine::ParticleSystem>> _particleSystems;
  std::optional<ParticleParam> _defaultParam;
};

// The opening of a draw: a light gathers, a silhouette shows in it, and it bursts open. A tap cuts each half
// short.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UserData/UserGacha.h"

class UIParticle;

// What the opening shows, in its three variants.
class GachaEffectEventManager : public Engine::Component {
 public:
  enum class Variant { NORMAL, HIGH, CHANCE };
  Engine::Task<> AsyncAwake(std::vector<UserGachaResult> results);
  static int GetHighlightUnitId(const std::vector<UserGachaResult>& results);  // 0: nobody
  void PlayMainEffect(Variant variant);
  bool IsPlayingMainEffect() const { return _time < _end; }
  void OnProcessMainAnimator();  // opens it
  static Engine::Ptr<GachaEffectEventManager> Build(Engine::Ptr<Engine::SceneObject> parent);

 protected:
  void OnUpdate() override;

 private:
  static constexpr float GATHERING = 4.6f, OPENING = 1.1f;
  float _time = 0, _end = 0, _opened = -1;
  Variant _variant = Variant::NORMAL;
  Engine::Ptr<Engine::Image> _ground, _ray, _rayBack, _glow, _idol, _flash;
  Engine::Ptr<UIParticle> _sparks;
  Engine::Ptr<Engine::Label> _call;
};

class GachaSequence : public Engine::Component {
 public:
  static constexpr float WAIT_SECONDS_ON_INIT_EFFECT = .75f, WAIT_SECONDS_ON_AFTER_EFFECT = .6f;
  static Engine::Ptr<GachaSequence> Create(Engine::Ptr<Engine::SceneObject> parent);
  Engine::Task<> Initialize(std::vector<UserGachaResult> results);
  Engine::Task<> AwaitPlaying();
  void Close();
  static bool IsGetHighRare(const std::vector<UserGachaResult>& results);

 private:
  Engine::Task<> WaitAsync(float seconds);
  Engine::Task<> DelayPlaySEAsync(std::string seName, float delaySecond, bool is1stEffectSE);
  Engine::Ptr<GachaEffectEventManager> _effectEventManager;
  Engine::Ptr<Engine::Button> _btnSkip, _screen;
  float _invokeChanceEffRate = .1f;
  bool _isTapped = false, _isSkipByBtn = false, _isSkipped1stEffect = false, _isSkipped2ndEffect = false,
       _isClosed = false, _isGetHighRareOnResult = false;
  Engine::CancelSource _voiceCts;
};

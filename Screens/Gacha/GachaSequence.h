// The opening of a draw, with its sounds: the stage gets ready, then the curtain opens. A tap cuts each half
// short.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UserData/UserGacha.h"

class GachaEffectEventManager;

class GachaSequence : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr float WAIT_SECONDS_ON_INIT_EFFECT = .75f, WAIT_SECONDS_ON_AFTER_EFFECT = .6f;
  static Engine::Ptr<GachaSequence> Create(Engine::Ptr<Engine::SceneObject> parent);
  static bool IsGetHighRare(const std::vector<UserGachaResult>& results);

  Engine::Task<> Initialize(std::vector<UserGachaResult> results);
  Engine::Task<> AwaitPlaying();
  void Close();

 private:
  bool StartMainEffect();  // true for the variant that turns rare only at the last moment
  Engine::Task<> WaitAsync(float seconds);
  Engine::Task<> WaitForEffectOrTap(bool isSkippedByButton);
  Engine::Task<> DelayPlaySEAsync(std::string seName, float delaySecond);

  Engine::Ptr<GachaEffectEventManager> _effectEventManager;
  Engine::Ptr<Engine::Button> _btnSkip;
  float _invokeChanceEffRate = .1f;
  bool _isSkipByBtn = false, _isClosed = false, _isGetHighRareOnResult = false;
  Engine::CancelSource _voiceCts;
};

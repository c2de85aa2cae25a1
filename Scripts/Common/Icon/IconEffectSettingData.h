// The effects that an icon plays on request, behind and in front of it. They are loaded when they are first
// needed.
#pragma once
#include "Engine/Engine.h"

class UIParticle;

class IconEffectSettingData {
 public:
  FIELDS(_effectBackParent, _effectFrontParent, EffectBackAddress, EffectFrontAddress)
  std::string EffectBackAddress, EffectFrontAddress;

  void PlayEffect(Engine::Token cancellation);
  Engine::Task<> SetupEffect(Engine::Token cancellation);  // loads what is not there
  void StopEffect();
  void DisposeEffect();

 private:
  struct Effect {
    Engine::Ptr<UIParticle> view;
    bool isLoading = false, isWanted = false;  // wanted: plays as soon as it is there
  };
  static Engine::Task<> LoadEffect(std::shared_ptr<Effect> effect, std::string address,
                                   Engine::Ptr<Engine::SceneObject> parent, Engine::Token cancellation);
  static void Show(const Effect& effect);
  Engine::Ptr<Engine::SceneObject> _effectBackParent, _effectFrontParent;
  std::shared_ptr<Effect> _effectBack, _effectFront;
};

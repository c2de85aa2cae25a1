// What the opening of a draw shows: a stage whose curtain hides the shadow of an idol who is about to come.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UserData/UserGacha.h"

class GachaEffectPuppet;

class GachaEffectEventManager : public Engine::Component, public Engine::AnimationCalls {
 public:
  HAS_FIELDS
  static constexpr const char *GACHA_EFF_NAME_NORMAL = "eff_ui_gacha_nomal",
                              *GACHA_EFF_NAME_HIGH = "eff_ui_gacha_ssr",
                              *GACHA_EFF_NAME_CHANCE = "eff_ui_gacha_chance_ssr",
                              *ANIMATOR_TRIGGER_NAME_ON_CLICK = "OnClicked";
  static int GetHighlightUnitId(const std::vector<UserGachaResult>& results);  // 0: nobody

  Engine::Task<> AsyncAwake(std::vector<UserGachaResult> results);
  void PlayMainEffectNormal() { _mainAnimator->Play(GACHA_EFF_NAME_NORMAL); }
  void PlayMainEffectHigh() { _mainAnimator->Play(GACHA_EFF_NAME_HIGH); }
  void PlayMainEffectChance() { _mainAnimator->Play(GACHA_EFF_NAME_CHANCE); }
  bool IsPlayingMainEffect() const;
  void OnProcessMainAnimator();  // opens the curtain
  void HidePuppet();
  void OnAnimationCall(std::string_view name, const Engine::Value& argument) override;

 private:
  Engine::Ptr<GachaEffectPuppet> _puppet;
  Engine::Ptr<Engine::Animator> _mainAnimator;
  Engine::Ptr<Engine::Image> _srMainIdol;
  Engine::Ptr<Engine::SceneObject> _objPresent;  // in her place, when no idol comes
};

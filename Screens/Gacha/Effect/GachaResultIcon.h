// One reward of a draw. An idol whom the player has already shows first, and then turns into her crystal.
#pragma once
#include "Engine/Engine.h"

struct UserGachaResult;

class GachaResultIcon : public Engine::Component, public Engine::AnimationCalls {
 public:
  HAS_FIELDS
  void Init(const UserGachaResult& result, float iconScale);  // it stays unseen
  void Play();
  void PlayIconAnimationWithEffect();
  bool IsHighRare() const { return _isHighRare; }
  bool IsIconWithEffect() const { return _isIconWithEffect; }
  bool IsFinishedRootAnimation() const { return _isFinishedRootAnimation; }
  bool IsUnit() const { return _isUnit; }
  void OnAnimationCall(std::string_view name, const Engine::Value& argument) override;

 private:
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<Engine::Animator> _rootAnimator, _iconWithEffectAnimator;
  Engine::Ptr<Engine::Label> _textName, _textCrystal;
  Engine::Ptr<Engine::SceneObject> _rootBeforeIcon, _rootAfterIcon, _rootIconEffBack, _rootNewIndicator;
  bool _isHighRare = false, _isIconWithEffect = false, _isFinishedRootAnimation = false, _isUnit = false;
};

// Lets the line round a figure pulse while nothing can hurt her.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Motion/Tween.h"
#include "Screens/Battle/Stage/Unit/BattleUnitSDGraphicController.h"
#include "Screens/Battle/Stage/Unit/SDOutlineController.h"

class OutlineEffectPlayer : public Engine::Component, public BattleUnitSDGraphicController::IConstructTarget {
 public:
  FIELDS(_outlineController)
  enum class EffectType { None, NoDamage };
  void Construct() override;
  void Play(EffectType target);
  void Stop(EffectType target);

 private:
  Engine::Ptr<SDOutlineController> _outlineController;
  EffectType _nowPlayEffectType = EffectType::None;
  Engine::Tween _effectTween;
};

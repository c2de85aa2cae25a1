// Jumps and quakes. They move the root of their target and leave its place on the stage alone.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/BaseScriptStageEffect.h"

class ScriptStageEffectRootMove : public BaseScriptStageEffect {
 public:
  ScriptStageEffectRootMove(const Timing& timing, Engine::Vector3 from, Engine::Vector3 to);
  void Start(Controller& controller) override { Offer(controller, _from); }
  void Update(Controller& controller, float progress) override;
  void End(Controller& controller) override { Offer(controller, _to); }

 protected:
  static void Offer(Controller& controller, Engine::Vector3 rootPosition);

 private:
  Engine::Vector3 _from, _to;
};

class ScriptStageEffectRootJump : public ScriptStageEffectRootMove {
 public:
  ScriptStageEffectRootJump(float start, float duration, float height);
};

// Swings between +power and -power, once in each interval; random swings go only a part of the way.
class ScriptStageEffectRootQuake : public ScriptStageEffectRootMove {
 public:
  ScriptStageEffectRootQuake(const Timing& timing, Engine::Vector3 power, float interval, bool isRandom);
  void Update(Controller& controller, float progress) override;

 private:
  void Turn();

  float _interval, _delay;  // of a swing, and what is left of it
  bool _isRandom;
  Engine::Vector3 _power, _prevPos, _nextPos;
};

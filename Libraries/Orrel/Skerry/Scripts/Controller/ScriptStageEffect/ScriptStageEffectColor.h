// The effects that tint a picture or a puppet, or let it appear and vanish.
#pragma once
#include "Engine/Draw/Space.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/ScriptStageEffectMove.h"

class ScriptStageEffectColor : public BaseScriptStageEffect {
 public:
  ScriptStageEffectColor(const Timing& timing, Engine::Tint color);
  void Start(Controller& controller) override;
  void Update(Controller& controller, float progress) override;
  void End(Controller& controller) override;

 protected:
  Engine::Tint _from, _to;
};

// Stands at its place at once, unseen; only the fade waits for the start time.
class ScriptStageEffectFadeIn : public ScriptStageEffectColor {
 public:
  ScriptStageEffectFadeIn(const Timing& timing, Engine::Tint color, const ScriptDestination& destination);
};

// Keeps its tint while it vanishes, and is parked.
class ScriptStageEffectFadeOut : public ScriptStageEffectColor {
 public:
  explicit ScriptStageEffectFadeOut(const Timing& timing);
  void Start(Controller& controller) override;
};

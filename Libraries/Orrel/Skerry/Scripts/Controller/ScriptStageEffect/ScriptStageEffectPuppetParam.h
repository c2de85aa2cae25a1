// The effects that take hold of one number of a puppet, over what her motion says, and let go of it again.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/BaseScriptStageEffect.h"
#include "Libraries/Orrel/Skerry/Scripts/Puppet/PuppetController.h"

// The blend stays when the effect is over.
class ScriptStageEffectPuppetParamBlend : public BaseScriptStageEffect {
 public:
  ScriptStageEffectPuppetParamBlend(const Timing& timing, std::string parameterName,
                                    PuppetController::BlendMode mode, float value)
      : BaseScriptStageEffect(timing, {}),
        _parameterName(std::move(parameterName)),
        _mode(mode),
        _value(value) {}
  void Update(Controller& controller, float progress) override { Blend(controller, Eased(progress)); }
  void End(Controller& controller) override { Blend(controller, Loop == LoopType::yoyo ? 0 : 1); }

 private:
  void Blend(Controller& controller, float weight);

  std::string _parameterName;
  PuppetController::BlendMode _mode;
  float _value;
};

class ScriptStageEffectPuppetParamUnset : public BaseScriptStageEffect {
 public:
  ScriptStageEffectPuppetParamUnset(const Timing& timing, std::string parameterName)
      : BaseScriptStageEffect({timing.StartTime, timing.Duration, timing.Easing}, {}),
        _parameterName(std::move(parameterName)) {}
  void Update(Controller& controller, float progress) override;
  void End(Controller& controller) override;

 private:
  std::string _parameterName;
};

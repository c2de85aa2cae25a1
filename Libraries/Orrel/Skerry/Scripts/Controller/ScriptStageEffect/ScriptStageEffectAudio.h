// The effects that change the volume of a channel of sound.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/BaseScriptStageEffect.h"

class ScriptStageEffectAudioVolume : public BaseScriptStageEffect {
 public:
  ScriptStageEffectAudioVolume(const Timing& timing, float volume)
      : BaseScriptStageEffect(timing, {}), _to(volume) {}
  void Start(Controller& controller) override;
  void Update(Controller& controller, float progress) override;
  void End(Controller& controller) override;

 private:
  float _from = 0, _to;
};

// Starts a clip from silence.
class ScriptStageEffectAudioFadeIn : public ScriptStageEffectAudioVolume {
 public:
  ScriptStageEffectAudioFadeIn(const Timing& timing, std::string title, float volume,
                               std::optional<bool> overrideLoop)
      : ScriptStageEffectAudioVolume(timing, volume), _title(std::move(title)), _overrideLoop(overrideLoop) {}
  void Start(Controller& controller) override;

 private:
  std::string _title;
  std::optional<bool> _overrideLoop;
};

// Stops the clip in the end. The volume of the channel stays what it is, or what another effect makes of it.
class ScriptStageEffectAudioFadeOut : public BaseScriptStageEffect {
 public:
  explicit ScriptStageEffectAudioFadeOut(const Timing& timing) : BaseScriptStageEffect(timing, {}) {}
  void Start(Controller& controller) override;
  void Update(Controller& controller, float progress) override;
  void End(Controller& controller) override;

 private:
  float _from = 0;
};

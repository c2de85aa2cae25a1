// Reads the stage effect that a command's "method" names, and starts it on a resource. When the story is
// skipped, effects take no time.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/ScriptStageEffectMove.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptParams.h"

class BaseScriptResourceImage;
class ScriptResourceAudio;
class ScriptResourcePuppetChara;

class ScriptStageEffectCommands {
 public:
  ScriptStageEffectCommands(const ScriptParams& params, ScriptEngineCore::ExeMode mode);
  void OnStageEffectImage(BaseScriptResourceImage& image) const;
  void OnStageEffectPuppet(ScriptResourcePuppetChara& puppet) const;
  void OnStageEffectParticle(BaseScriptResourcePlaced& particle) const;
  void OnStageEffectAudio(ScriptResourceAudio& audio, const std::string& title) const;  // "*": whatever plays

 private:
  using Effect = BaseScriptStageEffect::Ref;
  using Scale = std::optional<Engine::Vector3>;
  // Each gives none for a method that is not of its family.
  Effect Movement(Scale scale) const;
  Effect Tinting(Scale scale) const;
  Effect PuppetPath() const;
  Effect PuppetBlend() const;

  void Start(BaseScriptResourcePlaced& target, Effect effect) const;
  ScriptDestination Destination(bool needsAlign, Scale scale) const;
  Scale ToScale() const;
  BaseScriptStageEffect::Timing Looping() const;
  float Number(const std::string& key) const;
  std::string Word(const std::string& key) const;

  const ScriptParams& _params;
  const std::string _method;
  BaseScriptStageEffect::Timing _timing;
};

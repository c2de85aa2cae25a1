#include "Libraries/Orrel/Skerry/Scripts/ScriptStageEffectCommands.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/ScriptStageEffectAudio.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/ScriptStageEffectColor.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/ScriptStageEffectPuppetParam.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/ScriptStageEffectPuppetPath.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/ScriptStageEffectRootMove.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffectController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceAudio.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourcePuppetChara.h"

using namespace Engine;
using std::make_shared;
using Timing = BaseScriptStageEffect::Timing;

ScriptStageEffectCommands::ScriptStageEffectCommands(const ScriptParams& params,
                                                     ScriptEngineCore::ExeMode mode)
    : _params(params),
      _method(params.Method()),
      _timing{.StartTime = params.Float("start").value_or(0),
              .Duration = params.Float("duration").value_or(.5f),
              .Easing = params.Enum<BaseScriptStageEffect::EasingType>("easing").value_or(Timing{}.Easing)} {
  if (mode == ScriptEngineCore::ExeMode::SKIP) _timing.StartTime = _timing.Duration = 0;
}

// ---------------------------------------------------------------- by target
void ScriptStageEffectCommands::OnStageEffectImage(BaseScriptResourceImage& image) const {
  Scale scale;
  if (_method == "move") scale = _params.Vector("scale").or_else([this] { return ToScale(); });
  const Effect tinting = Tinting(scale);
  Start(image, tinting ? tinting : Movement(scale));
}

void ScriptStageEffectCommands::OnStageEffectPuppet(ScriptResourcePuppetChara& puppet) const {
  if (_method == "unsetParam") {
    std::vector names{Word("name")};
    if (names[0] == "*") names = puppet.Model() ? puppet.Model()->GetAllParameterNames() : decltype(names){};
    for (auto& name : names) Start(puppet, make_shared<ScriptStageEffectPuppetParamUnset>(_timing, name));
    return;
  }
  Effect effect = PuppetPath();
  if (!effect) effect = PuppetBlend();
  if (!effect) effect = Tinting(ToScale());
  Start(puppet, effect ? effect : Movement(ToScale()));
}

void ScriptStageEffectCommands::OnStageEffectParticle(BaseScriptResourcePlaced& particle) const {
  Start(particle, Movement(std::nullopt));
}

void ScriptStageEffectCommands::OnStageEffectAudio(ScriptResourceAudio& audio,
                                                   const std::string& title) const {
  const bool isCurrent = title == "*" || title == audio.Title();
  const auto volume = _params.Float("volume");
  Effect effect;
  if (_method == "transVolume") {
    if (isCurrent && volume) effect = make_shared<ScriptStageEffectAudioVolume>(_timing, *volume);
  } else if (_method == "fadeIn") {
    if (title != "*")
      effect = make_shared<ScriptStageEffectAudioFadeIn>(_timing, title, volume.value_or(1),
                                                         _params.Bool("isLoop"));
  } else if (_method == "fadeOut") {
    if (isCurrent) effect = make_shared<ScriptStageEffectAudioFadeOut>(_timing);
  } else {
    throw ScriptEngineException(ScriptError::MISSING_PARAMETER);
  }
  if (!effect) throw ScriptEngineException("パラメータが無効です。");
  audio.Controller()->AddStageEffect(effect);
}

void ScriptStageEffectCommands::Start(BaseScriptResourcePlaced& target, Effect effect) const {
  if (!effect) throw ScriptEngineException(ScriptError::MISSING_PARAMETER);
  if (_method == "fadeIn" || _method == "slideIn") target.SetActive(true);  // hidden, it would never come
  target.Controller()->AddStageEffect(std::move(effect));
}

// ---------------------------------------------------------------- by family
ScriptStageEffectCommands::Effect ScriptStageEffectCommands::Movement(Scale scale) const {
  if (_method == "move") return make_shared<ScriptStageEffectMove>(_timing, Destination(false, scale));
  if (_method == "slideIn")
    return make_shared<ScriptStageEffectSlideIn>(_timing, Word("dir"), Destination(true, scale));
  if (_method == "slideOut") return make_shared<ScriptStageEffectSlideOut>(_timing, Word("dir"), scale);
  if (_method == "jump")
    return make_shared<ScriptStageEffectRootJump>(_timing.StartTime, _timing.Duration, Number("height"));
  if (_method != "quake") return nullptr;
  Timing timing = _timing;
  if (timing.Duration < 0)
    timing.Duration = std::numeric_limits<float>::max();  // until the effects are cleared
  return make_shared<ScriptStageEffectRootQuake>(timing, Vector3{Number("dx"), Number("dy")},
                                                 Number("interval"), _params.Bool("random").value_or(false));
}

ScriptStageEffectCommands::Effect ScriptStageEffectCommands::Tinting(Scale scale) const {
  if (_method == "fadeIn")
    return make_shared<ScriptStageEffectFadeIn>(_timing, _params.Color("color").value_or(Tint{}),
                                                Destination(true, scale));
  if (_method == "fadeOut") return make_shared<ScriptStageEffectFadeOut>(_timing);
  if (_method != "transColor") return nullptr;
  return make_shared<ScriptStageEffectColor>(
      _timing, Required(_params.FullColor("color"), ScriptError::MISSING_PARAMETER));
}

ScriptStageEffectCommands::Effect ScriptStageEffectCommands::PuppetPath() const {
  if (_method != "sequence" && _method != "tweening") return nullptr;
  ScriptStageEffectPuppetPath::Path path{.Align = _params.Text("align").value_or(""),
                                         .Points = _params.Vectors("to_position"),
                                         .Angles = _params.Floats("to_angle")};
  if (_params.Bool("with_scale").value_or(false)) path.Scales = _params.Vectors("to_scale");
  if (_method == "sequence")
    return make_shared<ScriptStageEffectPuppetSequentialMove>(Looping(), std::move(path));
  return make_shared<ScriptStageEffectPuppetTweening>(Looping(), std::move(path));
}

ScriptStageEffectCommands::Effect ScriptStageEffectCommands::PuppetBlend() const {
  using enum PuppetController::BlendMode;
  static const Map<std::string, PuppetController::BlendMode> modes = {
      {"setParam", OVERRIDE}, {"addParam", ADDITIVE}, {"mulParam", MULTIPLY}};
  auto* mode = modes.Find(_method);
  return mode
             ? make_shared<ScriptStageEffectPuppetParamBlend>(Looping(), Word("name"), *mode, Number("value"))
             : nullptr;
}

// ---------------------------------------------------------------- parameters
ScriptDestination ScriptStageEffectCommands::Destination(bool needsAlign, Scale scale) const {
  return {.Align = needsAlign ? Word("align") : _params.Text("align").value_or(""),
          .To = _params.Vector("to").value_or(Vector3{}),
          .Scale = scale};
}
ScriptStageEffectCommands::Scale ScriptStageEffectCommands::ToScale() const {
  if (!_params.Bool("with_scale").value_or(false)) return std::nullopt;
  return _params.Vector("to_scale").value_or(Vector3{1, 1, 1});
}
Timing ScriptStageEffectCommands::Looping() const {
  Timing timing = _timing;
  timing.Loop = _params.Enum<BaseScriptStageEffect::LoopType>("loop").value_or(timing.Loop);
  timing.LoopEndCount = _params.Int("loop_count").value_or(1);
  return timing;
}
float ScriptStageEffectCommands::Number(const std::string& key) const {
  return Required(_params.Float(key), ScriptError::MISSING_PARAMETER);
}
std::string ScriptStageEffectCommands::Word(const std::string& key) const {
  return Required(_params.Text(key), ScriptError::MISSING_PARAMETER);
}

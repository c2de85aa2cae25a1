// The commands that place, move and sound what a script has loaded, and cover or filter the stage.
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptBackLogController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptCurtainController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptFilterController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceAudio.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceCanvasParticle.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceImageBG.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceManager.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceParticle.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourcePuppetChara.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceTimeline.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptEngineADV.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptStageEffectCommands.h"

using namespace Engine;
using Effects = ScriptStageEffectCommands;

namespace {
constexpr const char* EVERY = "*";

std::string NameOf(const ScriptEngineCore::Args& args) {
  if (args.size() < 2) throw ScriptEngineException(ScriptError::NO_NAME);
  return ScriptEngineCore::Text2Name(args[1]);
}
std::string MethodOf(const ScriptParams& params) {
  return Required(params.Text("method"), ScriptError::NO_METHOD);
}

void PlaceByAlign(BaseScriptResourcePlaced& target, const ScriptParams& params) {
  if (auto align = params.Text("align")) target.MoveToAlign(*align);
  if (auto position = params.Vector("pos")) target.SetAlignPosition(*position);
}
void PlaceRoot(BaseScriptResourcePlaced& target, const ScriptParams& params) {
  if (auto root = params.Vector("root")) target.SetRootPosition(*root);
  if (auto scale = params.Vector("scale")) target.SetScale(*scale);
}
void ShowUnlessParked(BaseScriptResourcePlaced& target, const ScriptParams& params) {
  target.SetActive(params.Text("align") != ScriptAlign::STANDBY);
}

void SetImage(BaseScriptResourceImage& image, const ScriptParams& params) {
  ShowUnlessParked(image, params);
  PlaceByAlign(image, params);
  if (auto order = params.Int("sort")) image.SetStageSort(*order);
  PlaceRoot(image, params);
  if (auto color = params.FullColor("color")) image.SetColor(*color);
}
void SetChara(BaseScriptResourceChara& chara, const ScriptParams& params) {
  SetImage(chara, params);
  if (auto dir = params.Text("dir"); dir == "left" || dir == "right") chara.SetReversed(dir == "left");
}
void SetPuppet(ScriptResourcePuppetChara& puppet, const ScriptParams& params) {
  if (auto motion = params.Text("motion"))
    puppet.StartMotion(*motion, params.Float("motion_fade").value_or(.5f));
  if (auto blinks = params.Bool("eye_blink")) puppet.SetEnableAutoEyeBlink(*blinks);
  if (auto speaks = params.Bool("kuchipaku")) puppet.SetEnableAutoKuchipaku(*speaks);
  const float fade = params.Float("expression_fade").value_or(.1f);
  if (auto number = params.Int("expression")) puppet.SetExpression(*number - 1, fade);
  if (auto name = params.Text("expression_anim")) puppet.SetExpression(*name, fade);
}

void SetParticle(BaseScriptResourceParticle& particle, const ScriptParams& params) {
  ShowUnlessParked(particle, params);
  particle.Align = params.Text("align").value_or(particle.Align);
  if (auto position = params.Vector("pos")) particle.SetStagePosition(*position);
  if (auto depth = params.Float("sort")) particle.SetStageSort(*depth);
  PlaceRoot(particle, params);
}
bool PlayParticle(BaseScriptResourceParticle& particle, const ScriptParams& params) {
  particle.SetActive(true);
  if (auto onStage = particle.Controller().As<ScriptParticleController>()) {
    PlaceByAlign(particle, params);
    if (auto order = params.Int("sort")) onStage->SetSortingOrder(*order);
  } else if (auto position = params.Vector("pos")) {
    particle.SetStagePosition(*position);
  }
  PlaceRoot(particle, params);
  return particle.Controller().As<BaseScriptParticleController>()->Play();
}

// A fade that still runs would silence the new clip.
void StartClip(ScriptResourceAudio& audio, const std::string& title, std::optional<bool> isLoop = {}) {
  audio.Controller()->ClearStageEffectAll();
  audio.Play(title, isLoop);
}
// All that music and effects have in common. True when the clip is to be played.
bool SteerChannel(ScriptResourceAudio& audio, const std::string& title, const ScriptParams& params,
                  ScriptEngineCore::ExeMode mode, const char* whenUnknown) {
  if (title != EVERY && !audio.Has(title)) throw ScriptEngineException(whenUnknown);
  const std::string method = MethodOf(params);
  if (method == "play") {
    if (title == EVERY) throw ScriptEngineException(ScriptError::WRONG_PARAMETER);
    return true;
  }
  if (method != "stop")
    Effects(params, mode).OnStageEffectAudio(audio, title);
  else if (title == EVERY || title == audio.Title())
    audio.Stop();
  return false;
}

void Blur(ScriptFilterController& filters, bool active, float duration, const ScriptParams& params) {
  auto number = [&](const char* key, float otherwise) { return params.Float(key).value_or(otherwise); };
  const std::string mode = params.Text("mode").value_or("Bokeh");
  if (mode == "Bokeh")
    filters.DepthOfFieldBokeh(active, duration, number("focus_distance", .8f), number("focal_length", 1),
                              number("aperture", 5.6f), params.Int("blade_count").value_or(5),
                              number("blade_curvature", 1), number("blade_rotation", 0));
  else if (mode == "Gaussian")
    filters.DepthOfFieldGaussian(active, duration, number("start", 10), number("end", 30),
                                 number("max_radius", 0), params.Bool("high_quality").value_or(false));
  else
    throw ScriptEngineException("modeパラメータが無効です。");
}
}  // namespace

// ---------------------------------------------------------------- what is seen
bool ScriptEngineADV::CommandBg(const Args& args) {
  const auto names = NameList(args, _resourceManager->ImageBGDict.Keys());
  const ScriptParams params(*this, args, 2);
  for (auto& name : names) {
    auto background = _resourceManager->ImageBGDict.Get(name);
    if (!background) throw ScriptEngineException("指定された背景は存在しません。");
    if (MethodOf(params) == "set")
      SetImage(*background, params);
    else
      Effects(params, _exeMode).OnStageEffectImage(*background);
  }
  return !names.empty();
}

bool ScriptEngineADV::CommandChara(const Args& args) {
  const auto names = NameList(args, CharacterNames());
  const ScriptParams params(*this, args, 2);
  for (auto& name : names) {
    auto chara = _resourceManager->FindCharacter(name);
    if (!chara) throw ScriptEngineException("指定されたキャラは存在しません。");
    const bool isSet = MethodOf(params) == "set";
    if (isSet) SetChara(*chara, params);
    if (auto puppet = chara.As<ScriptResourcePuppetChara>()) {
      if (isSet)
        SetPuppet(*puppet, params);
      else
        Effects(params, _exeMode).OnStageEffectPuppet(*puppet);
    } else if (isSet) {
      if (auto pose = params.Text("pose")) chara->SetPose(*pose);
      break;  // stored scripts count on it that the rest of the list is left alone
    } else {
      Effects(params, _exeMode).OnStageEffectImage(*chara);
    }
  }
  return !names.empty();
}

bool ScriptEngineADV::CommandParticle(const Args& args) {
  auto all = _resourceManager->ParticleDict.Keys();
  std::ranges::copy(_resourceManager->CanvasParticleDict.Keys(), std::back_inserter(all));
  const ScriptParams params(*this, args, 2);
  bool isHandled = false;
  for (auto& name : NameList(args, all)) {
    Ptr<BaseScriptResourceParticle> particle = _resourceManager->ParticleDict.Get(name);
    if (!particle) particle = _resourceManager->CanvasParticleDict.Get(name);
    if (!particle) continue;
    const std::string method = MethodOf(params);
    if (method == "set") {
      SetParticle(*particle, params);
      return true;
    }
    isHandled = true;
    if (method == "play")
      isHandled = PlayParticle(*particle, params);
    else if (method == "stop")
      isHandled = particle->Controller().As<BaseScriptParticleController>()->Stop();
    else
      Effects(params, _exeMode).OnStageEffectParticle(*particle);
  }
  return isHandled;
}

bool ScriptEngineADV::CommandTimeline(const Args& args) {
  const ScriptParams params(*this, args, 2);
  bool isHandled = false;
  for (auto& name : NameList(args, _resourceManager->TimelineDict.Keys())) {
    auto timeline = _resourceManager->TimelineDict.Get(name);
    const auto method = params.Text("method");
    if (!timeline || !method) continue;
    auto controller = timeline->Controller().As<ScriptTimelineController>();
    if (method == "play")
      controller->Play(*_resourceManager, _curtainController);
    else if (method == "next_tab")
      controller->NextTab();
    else if (method == "move_tab")
      controller->MoveTab(Required(params.Name("tab"), ScriptError::WRONG_PARAMETER));
    else if (method == "stop")
      controller->Stop();
    else
      throw ScriptEngineException(ScriptError::NO_METHOD);
    isHandled = true;
  }
  return isHandled;
}

// ---------------------------------------------------------------- what is heard
void ScriptEngineADV::CommandSe(const Args& args) {
  const std::string title = NameOf(args);
  const ScriptParams params(*this, args, 2);
  auto& audio = *_resourceManager->AudioSE;
  if (!SteerChannel(audio, title, params, _exeMode, "指定されたSEは存在しません。")) return;
  if (params.Bool("isLoop").value_or(false))
    StartClip(audio, title, true);
  else if (_exeMode != ExeMode::SKIP)
    audio.PlayOneShot(title);
}
void ScriptEngineADV::CommandBgm(const Args& args) {
  const std::string title = NameOf(args);
  auto& audio = *_resourceManager->AudioBGM;
  if (SteerChannel(audio, title, ScriptParams(*this, args, 2), _exeMode, "指定されたBGMは存在しません。"))
    StartClip(audio, title);
}

void ScriptEngineADV::CommandVoice(const Args& args) {
  const std::string name = NameOf(args);
  auto voice = _resourceManager->AudioVoiceDict.Get(name);
  if (!voice && name != EVERY) throw ScriptEngineException("指定された音声は存在しません。");
  const ScriptParams params(*this, args, 2);
  const std::string method = Required(params.Text("method"), ScriptError::WRONG_PARAMETER);
  const auto voices = voice ? std::vector{voice} : _resourceManager->AudioVoiceDict.Values();
  const auto previous = std::exchange(_lastVoice, voice);
  StopKuchipaku();
  if (method == "stop") {
    for (auto& each : voices) each->Stop();
    return;
  }

  const std::string part = voice ? Required(params.Text("part"), ScriptError::WRONG_PARAMETER) : EVERY;
  if (!voice && method == "play") throw ScriptEngineException(ScriptError::WRONG_PARAMETER);
  if (voice && !voice->Has(part)) throw ScriptEngineException("指定されたpartは登録されていません。");
  if (voice && (method == "play" || method == "fadeIn")) {
    if (previous) previous->Stop();
    _backLogController->Voice = voice;
    _backLogController->IsCharaVoice = true;
  }
  if (method == "play") return PlayVoice(part, params);
  for (auto& each : voices) Effects(params, _exeMode).OnStageEffectAudio(*each, part);
}
void ScriptEngineADV::PlayVoice(const std::string& part, const ScriptParams& params) {
  if (_exeMode == ExeMode::SKIP)
    _lastVoice->SetAudioSourceOnly(part);  // for the backlog
  else
    StartClip(*_lastVoice, part);
  _lastKuchipakuGain = params.Float("kuchipaku_gain").value_or(5);
  _lastKuchipakuSmoothing = params.Float("kuchipaku_smoothing").value_or(.5f);
  StartKuchipaku(params.Name("kuchipaku").value_or(_lastVoice->Name()));
  if (_iconVoice) _iconVoice->SetActive(true);
}

// ---------------------------------------------------------------- over the whole stage
void ScriptEngineADV::CommandCurtain(const Args& args) {
  if (args.size() < 2) throw ScriptEngineException("methodが指定されていません。");
  const std::string& method = args[1];
  const ScriptParams params(*this, args, 1);
  const bool isWhite = params.Bool("white").value_or(false);
  if (method == "opened") return _curtainController->Opened(isWhite, false);
  if (method == "closed") return _curtainController->Closed(isWhite, false);
  if (method != "open" && method != "close") throw ScriptEngineException(ScriptError::WRONG_PARAMETER);

  const float speed = params.Float("speed").value_or(1);
  const float duration = params.Float("duration").value_or(speed > 0 ? 1 / speed : 0);
  const bool pause = params.Bool("pause").value_or(false);
  MoveCurtain(method == "open", duration, pause, isWhite, params.Text("blend") == "additive").Forget();
}

void ScriptEngineADV::CommandFilter(const Args& args) {
  if (!_filterController) throw ScriptEngineException("ADV用のVolumeが設定されていません。");
  constexpr Tint NEUTRAL{.5f, .5f, .5f};
  const std::string name = NameOf(args);
  const ScriptParams params(*this, args, 2);
  auto number = [&](const char* key, float otherwise) { return params.Float(key).value_or(otherwise); };
  const bool active = params.Bool("active").value_or(true);
  const float duration = number("duration", 0);
  if (name == "Bloom" || name == "ブルーム")
    _filterController->Bloom(active, duration, number("threshold", .9f), number("intensity", 0),
                             number("scatter", .7f), params.Color("tint").value_or(Tint{}),
                             params.Bool("high_quality").value_or(false));
  else if (name == "SplitToning" || name == "色補正")
    _filterController->SplitToning(active, duration, params.Color("shadow").value_or(NEUTRAL),
                                   params.Color("highlight").value_or(NEUTRAL), number("balance", 0));
  else if (name == "DepthOfField" || name == "ぼかし")
    Blur(*_filterController, active, duration, params);
  else if (name == "ChromaticAberration" || name == "色収差")
    _filterController->ChromaticAberration(active, duration, number("intensity", 0));
  else
    throw ScriptEngineException("フィルター名が無効です。");
}

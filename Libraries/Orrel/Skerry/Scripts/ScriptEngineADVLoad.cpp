// The commands that load and remove resources, and change the screen below the story.
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceAudio.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceCanvasParticle.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceImageBG.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceImageChara.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceManager.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceParticle.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourcePuppetChara.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceTimeline.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptEngineADV.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptParams.h"
#include "Libraries/Orrel/Utils/LogUtil.h"

using namespace Engine;
using Type = ScriptResourceType;
using Manager = ScriptResourceManager;

namespace {
constexpr Vector3 UNCHANGED{1, 1, 1};

const std::string& KeywordOf(const ScriptEngineCore::Args& args) {
  if (args.size() < 2) throw ScriptEngineException("typeが指定されていません。");
  return args[1];
}
Type TypeOf(const std::string& keyword) {
  static const Map<std::string, Type> types = {{"chara", Type::CHARA},
                                               {"bg", Type::BG},
                                               {"se", Type::SE},
                                               {"bgm", Type::BGM},
                                               {"voice", Type::VOICE},
                                               {"charaPuppet", Type::PUPPET},
                                               {"particle", Type::PARTICLE},
                                               {"particleUI", Type::CANVAS_PARTICLE},
                                               {"timeline", Type::TIMELINE}};
  if (!types.Contains(keyword)) throw ScriptEngineException("typeが正しくありません。");
  return types.At(keyword);
}

// What is new is parked off stage.
template <class T>
T& FindOrCreate(Manager& manager, Manager::Dict<T> Manager::* dict,
                Ptr<T> (Manager::*create)(const std::string&), const std::string& name) {
  if (auto known = (manager.*dict).Get(name)) return *known;
  T& resource = *(manager.*create)(name);
  if constexpr (std::is_same_v<T, ScriptResourceCanvasParticle>)
    resource.Align = ScriptAlign::STANDBY;
  else if constexpr (std::is_base_of_v<BaseScriptResourcePlaced, T>)
    resource.MoveToAlign(ScriptAlign::STANDBY);
  return resource;
}
}  // namespace

void ScriptEngineADV::CommandLoad(const Args& args) {
  const std::string& what = KeywordOf(args);
  const ScriptParams params(*this, args, 2);
  if (what == "wait") {
    _exeWaitForCompleteFlags.Set(LOAD);
  } else if (what == "wait_scene") {
    _waitLoadingSceneTimeMax = params.Float("time").value_or(1);
    _waitLoadingSceneID = params.Int("scene_id").value_or(_waitLoadingSceneID);
    _exeWaitForCompleteFlags.Set(LOAD_SCENE);
  } else if (what == "scene") {
    LoadScene(params);
  } else {
    LoadResource(what, params);
    // The loads of "Setup" are awaited together, before "Main" starts.
    if (params.Bool("wait").value_or(_exeAction->Name != ACTION_SETUP)) _exeWaitForCompleteFlags.Set(LOAD);
  }
}

void ScriptEngineADV::LoadScene(const ScriptParams& params) {
  _waitLoadingSceneID = Required(params.Int("scene_id"), "scene_idが指定されていません。");
  SceneParameters parameters;
  for (auto& pair : Split(params.Text("scene_param").value_or(""), COMMA_SEP, false))
    if (auto parts = Split(pair, ":"); parts.size() > 1) parameters.SetValue(parts[0], parts[1]);
  ChangeScreen(_waitLoadingSceneID, std::move(parameters)).Forget();
}
Task<> ScriptEngineADV::ChangeScreen(int sceneID, SceneParameters parameters) {
  if (auto changer = ScreenChanger::Current()) changer->Execute(sceneID, std::move(parameters));
  co_return;
}

int ScriptEngineADV::UnitOf(const ScriptParams& params) const {
  if (auto unit = params.Int("unitID")) return *unit;
  auto chara = params.Int("charaID");
  return chara ? DefaultUnitOf(*chara) : 0;
}

void ScriptEngineADV::LoadResource(const std::string& keyword, const ScriptParams& params) {
  const std::string name = Required(params.Name("name"), ScriptError::WRONG_PARAMETER);
  const std::string source = Required(params.Text("src"), ScriptError::WRONG_PARAMETER);
  const std::string pose = params.Text("pose").value_or("default"),
                    role = params.Text("role").value_or("body");
  const Vector3 shift = params.Vector("shift").value_or(Vector3{}),
                resize = params.Vector("resize").value_or(UNCHANGED);
  const float volumeScale = params.Float("volumeScale").value_or(1);
  Manager& manager = *_resourceManager;

  switch (TypeOf(keyword)) {
    case Type::CHARA: {
      auto& chara = FindOrCreate(manager, &Manager::ImageCharaDict, &Manager::CreateImageChara, name);
      chara.RefUnitID = UnitOf(params);
      if (chara.Pose().empty()) chara.SetPose(pose);
      return chara.AddImage(pose, role, shift, resize, source);
    }
    case Type::PUPPET: {
      auto& chara = FindOrCreate(manager, &Manager::PuppetCharaDict, &Manager::CreatePuppetChara, name);
      chara.RefUnitID = UnitOf(params);
      if (chara.Pose().empty()) {
        chara.SetPose(pose);
        chara.SetCameraOrthographicSize(_advCamera->orthographicSize);
        chara.SetScale(UNCHANGED);
      }
      return chara.AddPuppet(pose, role, shift, resize, source);
    }
    case Type::BG:
      return FindOrCreate(manager, &Manager::ImageBGDict, &Manager::CreateImageBG, name)
          .AddImage(params.Text("part").value_or("main"), shift, resize,
                    params.Float("moveScale").value_or(0), source);
    case Type::SE:
      return manager.AudioSE->AddAudio(name, volumeScale, false, source);
    case Type::BGM:
      return manager.AudioBGM->AddAudio(name, volumeScale, true, source);
    case Type::VOICE: {
      const std::string part = Required(params.Text("part"), "partが指定されていません。");
      return FindOrCreate(manager, &Manager::AudioVoiceDict, &Manager::CreateAudioVoice, name)
          .AddAudio(part, volumeScale, false, source);
    }
    case Type::PARTICLE:
      return FindOrCreate(manager, &Manager::ParticleDict, &Manager::CreateParticle, name)
          .AddParticle(shift, resize, source);
    case Type::CANVAS_PARTICLE:
      return FindOrCreate(manager, &Manager::CanvasParticleDict, &Manager::CreateCanvasParticle, name)
          .AddParticle(shift, resize, source);
    case Type::TIMELINE:
      return FindOrCreate(manager, &Manager::TimelineDict, &Manager::CreateTimeline, name)
          .AddTimeline(source);
  }
}

void ScriptEngineADV::CommandUnload(const Args& args) {
  const std::string& keyword = KeywordOf(args);
  const std::string name = Required(ScriptParams(*this, args, 2).Name("name"), ScriptError::WRONG_PARAMETER);
  const Type type = TypeOf(keyword);
  if (type == Type::SE || type == Type::BGM)
    LogUtil::LogWarning("unsupported unload type!");
  else
    _resourceManager->Unload(type, name);
}

#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceManager.h"

#include "Libraries/Orrel/Skerry/Scripts/Exception/ScriptExceptions.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceAudio.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceCanvasParticle.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceImageBG.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceImageChara.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceParticle.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourcePuppetChara.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceTimeline.h"

using namespace Engine;
using Type = ScriptResourceType;

COMPONENT(ScriptResourceManager)
FIELDS_IN(ScriptResourceManager, Component, _panelStageView, _panelUIStageView)

void ScriptResourceManager::OnCreate() {
  if (!_panelStageView) _panelStageView = SceneObject::Create("PanelStageView", object());
  if (!_panelUIStageView) _panelUIStageView = _panelStageView;
  constexpr float PIXEL = .01f;  // in units of the world
  _panelStageView->scale = {PIXEL, PIXEL, PIXEL};
  AudioSE = Create<ScriptResourceAudio>(Type::SE, "AudioSE");
  AudioBGM = Create<ScriptResourceAudio>(Type::BGM, "AudioBGM");
}

// Asked from here, because resources that are hidden load, too.
void ScriptResourceManager::OnFixedUpdate() {
  if (IsLoadedAll) return;
  bool isReady = true;
  for (auto& resource : _resourceList) {
    resource->CompleteLoads();
    isReady &= resource->IsReady();
  }
  IsLoadedAll = isReady;
}

// ---------------------------------------------------------------- making and removing
template <class T>
Ptr<T> ScriptResourceManager::Create(Type type, const std::string& name) {
  auto parent = type == Type::CANVAS_PARTICLE ? _panelUIStageView : _panelStageView;
  auto resource = SceneObject::Create(ToText(type), parent)->template Add<T>();
  resource->Setup(type, name, this);
  _resourceList.Add(resource);
  return resource;
}
template <class T>
Ptr<T> ScriptResourceManager::CreateIn(Dict<T>& dict, Type type, const std::string& name,
                                       const char* whenTaken) {
  if (dict.Contains(name)) throw ScriptResourceException(whenTaken + name);
  IsLoadedAll = false;
  return dict.Add(name, Create<T>(type, name));
}
Ptr<ScriptResourceImageChara> ScriptResourceManager::CreateImageChara(const std::string& name) {
  return CreateIn(ImageCharaDict, Type::CHARA, name, "指定されたキャラは既に存在します。:");
}
Ptr<ScriptResourcePuppetChara> ScriptResourceManager::CreatePuppetChara(const std::string& name) {
  return CreateIn(PuppetCharaDict, Type::PUPPET, name, "指定されたPuppetキャラは既に存在します。:");
}
Ptr<ScriptResourceImageBG> ScriptResourceManager::CreateImageBG(const std::string& name) {
  return CreateIn(ImageBGDict, Type::BG, name, "指定された背景は既に存在します。:");
}
Ptr<ScriptResourceAudio> ScriptResourceManager::CreateAudioVoice(const std::string& name) {
  return CreateIn(AudioVoiceDict, Type::VOICE, name, "指定された音声は既に存在します。:");
}
Ptr<ScriptResourceParticle> ScriptResourceManager::CreateParticle(const std::string& name) {
  return CreateIn(ParticleDict, Type::PARTICLE, name, "指定されたパーティクルは既に存在します。:");
}
Ptr<ScriptResourceCanvasParticle> ScriptResourceManager::CreateCanvasParticle(const std::string& name) {
  return CreateIn(CanvasParticleDict, Type::CANVAS_PARTICLE, name,
                  "指定されたUIパーティクルは既に存在します。:");
}
Ptr<ScriptResourceTimeline> ScriptResourceManager::CreateTimeline(const std::string& name) {
  return CreateIn(TimelineDict, Type::TIMELINE, name, "指定されたタイムラインは既に存在します。:");
}

void ScriptResourceManager::Unload(Type type, const std::string& name) {
  for (auto& resource : _resourceList) {
    if (resource->Type() != type || resource->Name() != name) continue;
    resource->Clear();
    resource->object()->Destroy();
  }
  auto forgetDestroyed = [](auto&... dicts) {
    (dicts.RemoveIf([](auto&, auto& resource) { return !resource; }), ...);
  };
  forgetDestroyed(ImageCharaDict, PuppetCharaDict, ImageBGDict, AudioVoiceDict, ParticleDict,
                  CanvasParticleDict, TimelineDict);
}
void ScriptResourceManager::Clear() {
  IsLoadedAll = true;
  for (auto& resource : _resourceList)
    if (resource == AudioSE || resource == AudioBGM)
      resource->Clear();
    else
      Unload(resource->Type(), resource->Name());
}

// ---------------------------------------------------------------- finding
std::vector<Ptr<BaseScriptResourceChara>> ScriptResourceManager::Characters() const {
  std::vector<Ptr<BaseScriptResourceChara>> all;
  for (auto& [name, chara] : ImageCharaDict) all.push_back(chara);
  for (auto& [name, chara] : PuppetCharaDict) all.push_back(chara);
  return all;
}
Ptr<BaseScriptResourceChara> ScriptResourceManager::FindCharacter(const std::string& name) const {
  if (auto chara = ImageCharaDict.Get(name)) return chara;
  return PuppetCharaDict.Get(name);
}
Ptr<BaseScriptResourceImage> ScriptResourceManager::FindCharacterOrBackground(const std::string& name) const {
  if (auto chara = FindCharacter(name)) return chara;
  return ImageBGDict.Get(name);
}
std::vector<Ptr<ScriptResourceAudio>> ScriptResourceManager::Sounds() const {
  auto all = AudioVoiceDict.Values();
  all.insert(all.end(), {AudioSE, AudioBGM});
  return all;
}

// ---------------------------------------------------------------- the stage as a whole
// The effects of what is hidden stand still: a script would wait for them for ever.
bool ScriptResourceManager::HasStageEffect() const {
  for (auto& resource : _resourceList)
    if (resource->running() && resource->Controller()->HasStageEffect()) return true;
  return false;
}
void ScriptResourceManager::ClearStageEffectAll() {
  for (auto& resource : _resourceList) resource->Controller()->ClearStageEffectAll();
}
void ScriptResourceManager::PassTime(float seconds) {
  for (auto& resource : _resourceList)
    if (resource->running()) resource->Controller()->PassTime(seconds);
}
void ScriptResourceManager::InactiveResource() {
  for (auto& resource : _resourceList)
    if (auto placed = resource.As<BaseScriptResourcePlaced>()) placed->object()->SetActive(false);
}

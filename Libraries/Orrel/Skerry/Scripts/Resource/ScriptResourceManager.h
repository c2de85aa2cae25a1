// Makes the resources of a story and keeps them by kind and name. It tells when all have loaded and whether
// anything on the stage still moves.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResource.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptAlign.h"

class BaseScriptResourceChara;
class BaseScriptResourceImage;
class ScriptResourceAudio;
class ScriptResourceCanvasParticle;
class ScriptResourceImageBG;
class ScriptResourceImageChara;
class ScriptResourceParticle;
class ScriptResourcePuppetChara;
class ScriptResourceTimeline;

class ScriptResourceManager : public Engine::Component {
 public:
  HAS_FIELDS
  template <class T>
  using Dict = Engine::Map<std::string, Engine::Ptr<T>>;
  Dict<ScriptResourceImageChara> ImageCharaDict;
  Dict<ScriptResourcePuppetChara> PuppetCharaDict;
  Dict<ScriptResourceImageBG> ImageBGDict;
  Dict<ScriptResourceAudio> AudioVoiceDict;
  Dict<ScriptResourceParticle> ParticleDict;
  Dict<ScriptResourceCanvasParticle> CanvasParticleDict;
  Dict<ScriptResourceTimeline> TimelineDict;
  Engine::Ptr<ScriptResourceAudio> AudioSE, AudioBGM;
  bool IsLoadedAll = true;
  ScriptAlign Align;
  // The volume that the player chose for a kind of sound, from 0 to 1.
  std::function<float(ScriptResourceType)> GetTypeVolume = [](ScriptResourceType) { return 1.f; };

  // A name that the kind holds already is an error.
  Engine::Ptr<ScriptResourceImageChara> CreateImageChara(const std::string& name);
  Engine::Ptr<ScriptResourcePuppetChara> CreatePuppetChara(const std::string& name);
  Engine::Ptr<ScriptResourceImageBG> CreateImageBG(const std::string& name);
  Engine::Ptr<ScriptResourceAudio> CreateAudioVoice(const std::string& name);
  Engine::Ptr<ScriptResourceParticle> CreateParticle(const std::string& name);
  Engine::Ptr<ScriptResourceCanvasParticle> CreateCanvasParticle(const std::string& name);
  Engine::Ptr<ScriptResourceTimeline> CreateTimeline(const std::string& name);
  void Unload(ScriptResourceType type, const std::string& name);

  // Those of pictures before puppets.
  std::vector<Engine::Ptr<BaseScriptResourceChara>> Characters() const;
  Engine::Ptr<BaseScriptResourceChara> FindCharacter(const std::string& name) const;
  Engine::Ptr<BaseScriptResourceImage> FindCharacterOrBackground(const std::string& name) const;
  std::vector<Engine::Ptr<ScriptResourceAudio>> Sounds() const;

  bool HasStageEffect() const;
  void ClearStageEffectAll();
  void PassTime(float seconds);
  void InactiveResource();  // hides all that can be seen
  void Clear();

 protected:
  void OnCreate() override;
  void OnFixedUpdate() override;

 private:
  template <class T>
  Engine::Ptr<T> Create(ScriptResourceType type, const std::string& name);
  template <class T>
  Engine::Ptr<T> CreateIn(Dict<T>& dict, ScriptResourceType type, const std::string& name,
                          const char* whenTaken);

  Engine::Ptr<Engine::SceneObject> _panelStageView, _panelUIStageView;
  Engine::PtrList<BaseScriptResource> _resourceList;
};

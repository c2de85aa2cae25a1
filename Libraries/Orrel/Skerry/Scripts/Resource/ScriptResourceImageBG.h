// A background of named parts. Parts that are nearer can move further when it is moved sideways.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourceImage.h"

class ScriptResourceImageBG : public BaseScriptResourceImage {
 public:
  void Setup(ScriptResourceType type, const std::string& name,
             Engine::Ptr<ScriptResourceManager> manager) override;
  // In place of a part of the same name.
  void AddImage(const std::string& part, Vector3 shift, Vector3 resize, float moveScale,
                const std::string& url);
  void SetStagePosition(Vector3 position) override;

 private:
  struct ImageBG {
    float MoveScale = 0;
    Engine::Ptr<Engine::SceneObject> ImageObject;
  };
  Engine::Map<std::string, ImageBG> _imageBGDict;
};

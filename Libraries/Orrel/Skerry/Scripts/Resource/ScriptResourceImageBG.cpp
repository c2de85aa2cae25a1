#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceImageBG.h"

using namespace Engine;

void ScriptResourceImageBG::Setup(ScriptResourceType type, const std::string& name,
                                  Ptr<ScriptResourceManager> manager) {
  BaseScriptResourceImage::Setup(type, name, manager);
  constexpr float BEHIND_CHARACTERS = 500;
  object()->position.z = BEHIND_CHARACTERS;
}

void ScriptResourceImageBG::AddImage(const std::string& part, Vector3 shift, Vector3 resize, float moveScale,
                                     const std::string& url) {
  Load<Picture>(url, [=, this](Picture picture) {
    ImageBG& image = _imageBGDict[part];
    if (image.ImageObject) image.ImageObject->Destroy();
    image = {moveScale, Placed(SceneObject::Create(part, _root), shift, resize)};
    _rendererList.Add(AddSprite(image.ImageObject, std::move(picture)));
  });
}

void ScriptResourceImageBG::SetStagePosition(Vector3 position) {
  const float moved = position.x - StagePosition().x;
  BaseScriptResourceImage::SetStagePosition(position);
  for (auto& [part, image] : _imageBGDict) image.ImageObject->position.x += moved * image.MoveScale;
}

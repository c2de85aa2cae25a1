#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceImageChara.h"

using namespace Engine;

void ScriptResourceImageChara::AddImage(const std::string& pose, const std::string& role, Vector3 shift,
                                        Vector3 resize, const std::string& url) {
  Load<Picture>(url, [=, this](Picture picture) {
    CharaPose& entry = GetOrAddPose(pose);
    auto part = Placed(SceneObject::Create(role, entry.PoseObject), shift, resize);
    entry.RendererList.Add(AddSprite(part, std::move(picture)));
  });
}

// In the upper part of her first picture.
Vector3 ScriptResourceImageChara::HeadPosition() const {
  constexpr float ABOVE_MIDDLE = .3f;
  auto body = _rendererList.empty() ? nullptr : _rendererList[0].As<SpriteRenderer>();
  if (!body) return _root->worldPosition();
  return body->object()->ToWorld({0, float(body->sprite.height()) * ABOVE_MIDDLE, 0});
}

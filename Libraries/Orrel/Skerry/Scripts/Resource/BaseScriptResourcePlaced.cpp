#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourcePlaced.h"

#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceManager.h"

using namespace Engine;

void BaseScriptResourcePlaced::Setup(ScriptResourceType type, const std::string& name,
                                     Ptr<ScriptResourceManager> manager) {
  _root = SceneObject::Create("Root", object());
  BaseScriptResource::Setup(type, name, manager);
}
void BaseScriptResourcePlaced::Clear() {
  BaseScriptResource::Clear();
  Align.clear();
}

void BaseScriptResourcePlaced::SetStagePosition(Vector3 position) {
  object()->position = {position.x, position.y, object()->position.z};
}
void BaseScriptResourcePlaced::SetRootPosition(Vector3 position) {
  _root->position = {position.x, position.y, _root->position.z};
}
Vector3 BaseScriptResourcePlaced::AlignPoint(const std::string& name) const {
  return _manager ? _manager->Align.GetPosition(name) : Vector3{};
}
void BaseScriptResourcePlaced::MoveToAlign(const std::string& name) {
  Align = name;
  SetAlignPosition({});
}
Ptr<SceneObject> BaseScriptResourcePlaced::Placed(Ptr<SceneObject> part, Vector3 shift, Vector3 resize) {
  part->position = shift;
  part->scale = resize;
  return part;
}

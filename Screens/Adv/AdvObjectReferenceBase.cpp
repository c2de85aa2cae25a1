#include "Screens/Adv/AdvObjectReferenceBase.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"

std::string AdvObjectReferenceBase::GetPath(const Args& args) {
  for (auto* key : {"button", "object", "path"})
    if (auto it = args.find(key); it != args.end()) return it->second;
  return {};
}
Engine::Ptr<Engine::SceneObject> AdvObjectReferenceBase::GetScreenInstanceObj(int sceneID) {
  if (auto changer = ScreenChanger::Current())
    for (auto& info : changer->AliveSceneInstances())
      if (info.SceneID == sceneID && info.Scene) return info.Scene->object();
  return {};
}

AdvObjectReferenceBase::Object AdvObjectReferenceBase::Table::operator()(const Args& args) const {
  auto row = _rows.find(GetPath(args));
  return row == _rows.end() ? nullptr : row->second();
}

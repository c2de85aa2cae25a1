// The controller of a puppet character. It keeps an anchor for a speech balloon with her.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptImageController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourcePlaced.h"

class ScriptPuppetController : public ScriptImageController {
 public:
  Engine::Ptr<Engine::SceneObject> FukidashiRoot() const { return _fukidashiRoot; }
  Engine::Vector3 FukidashiShift;

 protected:
  void OnCreate() override { _fukidashiRoot = Engine::SceneObject::Create("FukidashiRoot", object()); }
  void OnUpdate() override {
    _fukidashiRoot->position = Target<BaseScriptResourcePlaced>().RootPosition() + FukidashiShift;
  }

 private:
  Engine::Ptr<Engine::SceneObject> _fukidashiRoot;
};

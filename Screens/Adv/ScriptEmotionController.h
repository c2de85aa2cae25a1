// The signs that pop up over an idol's head: a heart, a note, a drop of sweat.
#pragma once
#include "Engine/Engine.h"

class ScriptEmotionController : public Engine::Component {
 public:
  // A sign of the same name that still shows goes first. The scale is that of a sign one pixel large.
  Engine::Ptr<Engine::SceneObject> Invoke(const std::string& name, const std::string& type, int sortingOrder,
                                          Engine::Ptr<Engine::SceneObject> parent,
                                          Engine::Vector3 localPosition, Engine::Vector3 localScale);
  void Clear();

 private:
  Engine::Map<std::string, Engine::Ptr<Engine::SceneObject>> _active;
};

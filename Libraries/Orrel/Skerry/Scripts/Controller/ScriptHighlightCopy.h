// What a tutorial shows above its dimmer in place of a part of the game's interface. It looks as the original
// does at each moment, and a touch on one of its controls reaches the original's. It has none of the
// original's behaviour itself, so nothing happens twice.
#pragma once
#include "Engine/Engine.h"

class ScriptHighlightCopy : public Engine::Component {
 public:
  static Engine::Ptr<Engine::SceneObject> Create(Engine::Ptr<Engine::SceneObject> original,
                                                 Engine::Ptr<Engine::SceneObject> parent);

 protected:
  void OnLateUpdate() override { Follow(); }

 private:
  struct Part {
    Engine::Ptr<Engine::SceneObject> Original, Copy;
  };
  void CopyTree(Engine::Ptr<Engine::SceneObject> original, Engine::Ptr<Engine::SceneObject> copy);
  void Follow();

  std::vector<Part> _parts;  // the root first
};

// Finds what a tutorial's script points at: a lookup from the parameters of a command to an object on the
// screen.
#pragma once
#include <functional>
#include <map>
#include <string>

#include "Engine/Core/Object.h"

namespace Engine {
class SceneObject;
}

class AdvObjectReferenceBase {
 public:
  using Args = std::map<std::string, std::string>;
  using Lookup = std::function<Engine::Ptr<Engine::SceneObject>(const Args&)>;
  virtual ~AdvObjectReferenceBase() = default;
  virtual Lookup GetReference(int id) = 0;

 protected:
  static std::string GetPath(const Args& args);
  static Engine::Ptr<Engine::SceneObject> GetScreenInstanceObj(int sceneID);  // none unless it is open
};

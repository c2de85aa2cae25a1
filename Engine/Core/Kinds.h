// Component classes by name, for templates that name their root class.
#pragma once
#include "Engine/Core/Scene.h"

namespace Engine {
struct Kinds {
  using Add = Ptr<Component> (*)(SceneObject&);
  static std::map<std::string, Add, std::less<>>& All();
  static std::string NameOf(const Component& component);  // of its class, without namespaces
  template <class T>
  struct Entry {
    explicit Entry(const char* name) {
      All()[name] = [](SceneObject& o) { return Ptr<Component>(o.Add<T>()); };
    }
  };
};
#define COMPONENT(Class) static const Engine::Kinds::Entry<Class> kind##Class(#Class);
}  // namespace Engine

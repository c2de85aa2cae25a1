// The templates behind addresses: objects that are never shown themselves, only copied.
#pragma once
#include "Engine/Core/Scene.h"

namespace Engine {
class Templates {
 public:
  // The class of the root component is the last part of the address without its ending, unless `Name` says
  // otherwise. Built once per world. Throws when there is no such class.
  static Ptr<SceneObject> Get(std::string_view address);
  static bool Exists(std::string_view address);
  static void Name(std::string address, std::string component);
  template <class T>
  static Ptr<T> Create(std::string_view address, Ptr<SceneObject> parent) {  // a copy, shown
    auto copy = Get(address)->Clone(parent);
    copy->SetActive(true);
    return copy->Get<T>();
  }
  static std::string ClassOf(std::string_view address);
};
}  // namespace Engine

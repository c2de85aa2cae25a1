// For templates that hold one object for each member of an enumeration, named after it.
#pragma once
#include "Engine/Engine.h"

// Shows the objects of that member and hides the others. False when there is none.
template <class Enum>
bool ShowByName(const std::vector<Engine::Ptr<Engine::SceneObject>>& objects, Enum value) {
  const std::string* name = NamesOf(value).Find(int64_t(value));
  bool isFound = false;
  for (auto& object : objects) {
    object->SetActive(name && object->name == *name);
    isFound |= object->active();
  }
  return isFound;
}

// Rows, cards and pieces that are made from a hidden original in their owner's template.
#pragma once
#include "Engine/Engine.h"

// A copy that is shown; without a parent it stands behind the original's other siblings.
template <class T>
Engine::Ptr<T> CopyOf(const Engine::Ptr<T>& original, Engine::Ptr<Engine::SceneObject> parent = {}) {
  auto copy = original->object()->Clone(parent ? parent : original->object()->parent());
  copy->SetActive(true);
  return copy->template Get<T>();
}

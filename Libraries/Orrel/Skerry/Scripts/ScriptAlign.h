// The named points of the stage, by which scripts place things: the children of one panel.
#pragma once
#include "Engine/Engine.h"

class ScriptAlign {
 public:
  static constexpr const char* STANDBY = "standby";  // off stage, where what is not needed is parked
  ScriptAlign() = default;
  explicit ScriptAlign(const Engine::SceneObject& panelAlign) {
    for (auto& point : panelAlign.children()) {
      const Engine::Vector2 place = point->Get<Engine::Element>()->localPosition();
      _alignDict.Add(point->name, {place.x, place.y, 0});
    }
  }
  // An unknown name is the middle.
  Engine::Vector3 GetPosition(const std::string& name) const { return _alignDict.Get(name); }
  float GetX(const std::string& name) const { return GetPosition(name).x; }
  float GetY(const std::string& name) const { return GetPosition(name).y; }

 private:
  Engine::Map<std::string, Engine::Vector3> _alignDict;
};

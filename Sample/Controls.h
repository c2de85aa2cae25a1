// What a finger could touch now, for players without eyes.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "Engine/Core/Scene.h"
#include "Engine/Core/Task.h"
#include "Engine/Data/Vector.h"
#include "Engine/Ui/Element.h"

namespace Sample {
struct Control {
  std::string path;  // the names of its objects, from the root on
  Engine::Vector2 place;
  bool isButton = false;
  bool operator==(const Control& other) const { return path == other.path; }
};
// The middle of what the screen shows of it, or a corner, where a touch is its own.
std::optional<Engine::Vector2> PlaceToTouch(const Engine::Element& element);
std::vector<Control> TouchableControls(Engine::Ptr<Engine::SceneObject> below = {});  // everywhere, if none
Engine::Task<> Frames(int count);
Engine::Task<> PressBack();
}  // namespace Sample

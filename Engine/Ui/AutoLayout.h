// Gives a component its look: the objects that its fields point at. The template comes first, and code fills
// it later.
#pragma once
#include "Engine/Core/Scene.h"

namespace Engine {
// Reads all *.template and *.animator files below the folder (see Templates.md), and the words.txt that give
// captions for the words of field names.
void LoadLayouts(const std::string& folder);
struct LayoutError : std::runtime_error {  // names file, line and what was expected
  using runtime_error::runtime_error;
};

struct Caption {
  std::string text, symbol;
};
// For the name of a field. `value`: the short form that stands beside a value.
Caption CaptionFor(std::string_view name, bool value = false);

// Gives every empty field of `root` its object, below `root`'s own: as the template file of its class says,
// and without one in a plain way.
void AutoLayout(Ptr<Component> root);

// Components that are more than their fields can hear when their objects stand, e.g. to connect them.
struct BuiltHandler {
  virtual void OnBuilt() = 0;

 protected:
  ~BuiltHandler() = default;
};
// A list component that works on the scroll view of its own object.
struct ListParts {
 protected:
  ~ListParts() = default;
};
// A component around a button on its own object: it gets the look of a button, and both parts.
class Button;
class Label;
struct ButtonParts {
  virtual void Connect(Ptr<Button> button, Ptr<Label> text) = 0;

 protected:
  ~ButtonParts() = default;
};
}  // namespace Engine

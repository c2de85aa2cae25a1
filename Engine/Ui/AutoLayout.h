// Builds the look of a component from the names and types of its fields: every field gets an object with its
// component, placed as players expect it. The template comes first and code fills it later, so no rule looks
// at a text or a count.
#pragma once
#include "Engine/Core/Scene.h"

namespace Engine {
// Reads all words.txt, *.layout and *.template files below the folder. Templates: see Templates.md.
// words.txt: captions and symbols for the words of field names, and texts for fields: see
// Engine/Ui/words.txt. Class.layout: what the automatic layout of that class should do differently, one line
// a thing:
//   path anchor x y [w h] [key=value ...]     see Engine/Ui/AutoLayout.cpp
void LoadLayouts(const std::string& folder);
struct LayoutError : std::runtime_error {  // names file, line and what was expected
  using runtime_error::runtime_error;
};

struct Caption {
  std::string text, symbol;
};
// For a name such as "_buttonReceiveAll": 一括受取, done_all. `value`: the short form that stands beside a
// value.
Caption CaptionFor(std::string_view name, bool value = false);

// Gives every empty field of `root` its object, below `root`'s own: as the template file of its class says,
// and without one by the rules.
void AutoLayout(Ptr<Component> root);

// Components that are more than their fields can hear when their objects stand, e.g. to connect them.
struct BuiltHandler {
  virtual void OnBuilt() = 0;

 protected:
  ~BuiltHandler() = default;
};
// Shared widgets build their own look. The text is what the words of their field (or a line of words.txt)
// say.
struct SelfBuilt {
  virtual void Build(const std::string& text) = 0;

 protected:
  ~SelfBuilt() = default;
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

// A tab made from a template: its switch, its content and the labels that show its title.
#pragma once
#include "Engine/Engine.h"

class ToggleTabContent : public Engine::Component {
 public:
  HAS_FIELDS
  void SetText(const std::string& text);
  Engine::Ptr<Engine::Toggle> Toggle() const { return _toggle; }
  Engine::Ptr<Engine::SceneObject> Content() const { return _content; }

 private:
  std::vector<Engine::Ptr<Engine::Label>> _textComponents;
  Engine::Ptr<Engine::Toggle> _toggle;
  Engine::Ptr<Engine::SceneObject> _content;
};

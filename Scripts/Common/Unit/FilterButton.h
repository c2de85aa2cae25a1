// One choice of a filter panel, with a mark for while it is chosen.
#pragma once
#include "Engine/Engine.h"

class FilterButton : public Engine::Component {
 public:
  FIELDS(_button, _selectedView)
  Engine::Ptr<Engine::Button> Button() const { return _button; }
  void SetSelected(bool isSelected) { _selectedView->SetActive(isSelected); }

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::SceneObject> _selectedView;
};

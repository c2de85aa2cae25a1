// An entry of a selection list: an item, how many the player has, and whether it is chosen.
#pragma once
#include "Engine/Engine.h"

class SelectableItemIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int itemId);
  void UpdateView(bool isSelected);
  void SetSelectedEvent(std::function<void()> onSelected) {
    _btnOnClick->OnlyOnClick(this, std::move(onSelected));
  }

 private:
  Engine::Ptr<Engine::SceneObject> _rootItemIcon;
  Engine::Ptr<Engine::Label> _textAmount;
  Engine::Ptr<Engine::SceneObject> _rootNonSelectedBg, _rootSelectedBg;
  Engine::Ptr<Engine::Button> _btnOnClick;
};

// The tab of one of the market's categories, with its currency, and while it is locked what opens it.
#pragma once
#include "Engine/Engine.h"

class MarketCategoryTabButton : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<Engine::Toggle> toggle, bool isOpen, int iconItemId, std::string lockText);
  void SwitchedActivate(bool isActive);

 private:
  Engine::Ptr<Engine::Image> _icon;
  Engine::Ptr<Engine::Label> _textName, _textLock;
  Engine::Ptr<Engine::SceneObject> _selected, _lockPanel;
};

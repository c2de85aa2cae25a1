// The market's row of categories. They are numbered from 1, their tabs from 0.
#pragma once
#include "Engine/Engine.h"

class MarketCategoryTabButton;
class ToggleTab;

class MarketCategoryToggleTab : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Action<int> onChangeTab, int category);
  void UpdateTabView(int category);

 private:
  Engine::Ptr<ToggleTab> _toggleTab;
  std::vector<Engine::Ptr<MarketCategoryTabButton>> _tabButtons;
};

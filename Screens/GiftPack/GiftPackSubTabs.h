// The row of tabs within a page of the shop. A single tab is no choice, and is not shown.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UI/ViewPool.h"

class TabMenuButton;

class GiftPackSubTabs : public Engine::Component {
 public:
  HAS_FIELDS
  struct Entry {
    int id = 0;
    std::string name;
    bool hasBadge = false;
  };
  void Show(const std::vector<Entry>& entries, int selectedId, Engine::Action<int> onSelect);

 private:
  Engine::Ptr<TabMenuButton> _tabTemplate;

  ViewPool<TabMenuButton> _tabs;
};

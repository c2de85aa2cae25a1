// The numbers of the pages, a group at a time. It moves only when it is told which page is shown.
#pragma once
#include "Engine/Engine.h"

class PvpSurvivalPagerView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<int> OnSelectPage;
  void Show(int maxPageCount, int currentPage);
  // The page at the same place of the group before (-1) or after (1), round the ends, and no further than the
  // last.
  static int InNextGroup(int page, int direction, int perGroup, int maxPageCount);

 private:
  struct Item {
    Engine::Ptr<Engine::Button> Root;
    Engine::Ptr<Engine::SceneObject> Highlight;
    Engine::Ptr<Engine::Label> Number;
    FIELDS(Root, Highlight, Number)
  };

  std::vector<Item> _items;
  Engine::Ptr<Engine::Button> _leftButton, _rightButton;
};

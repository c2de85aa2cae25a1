// A row of dots below a view with pages: the shown page's dot is lit, and a tap on a dot asks for its page.
#pragma once
#include "Engine/Engine.h"

class PagerSpaceItem : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<int> OnSelect;
  void Setup(int index);
  void SetSpriteAndColor(Engine::Picture sprite, Engine::Color color);

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Image> _image;
};

class PagerSpaceListView : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr Engine::Color PAGER_OFF_COLOR{255, 255, 255}, PAGER_ON_COLOR{255, 255, 255};
  Engine::Event<int> OnSelectIndex;

  void Init(int createCount);  // adds to the dots that are there; a single page has none
  void SetPagerItem(int index);
  void Clear();

 private:
  Engine::Ptr<Engine::SceneObject> _pagerSpace;
  Engine::Ptr<PagerSpaceItem> _pagerIconTemplate;
  Engine::Picture _pagerOnSprite, _pagerOffSprite;
  std::vector<Engine::Ptr<PagerSpaceItem>> _pagerList;
};

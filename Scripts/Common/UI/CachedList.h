// Base of the lists of any length that are drawn with a small pool of views. The owner fills a view whenever
// it is given a place: it listens to `OnShowItem` before it sets a count.
#pragma once
#include "Engine/Engine.h"

class CachedList : public Engine::Component, public Engine::ListParts {
 public:
  using View = Engine::Ptr<Engine::Element>;
  using ShowItemEvent = Engine::Event<View, int>;
  ShowItemEvent OnShowItem;  // the view and the index of its item

  void SetPadding(Engine::Sides padding) { _padding = padding; }
  void SetPadding(int left, int right, int top, int bottom) {
    _padding = {float(left), float(top), float(right), float(bottom)};
  }
  template <class F>
  void ForEach(F action) {  // in the order of the pool
    for (auto& slot : std::vector(_itemList))
      if (slot.view && slot.position >= 0) action(slot.view);
  }
  template <class T, class F>
  void ForEach(F action) {
    ForEach([&](const View& view) {
      if (auto item = view->template Get<T>()) action(item);
    });
  }
  template <class T, class F>
  Engine::Ptr<T> GetItem(F predicate) {
    for (auto& slot : std::vector(_itemList))
      if (slot.view && slot.position >= 0)
        if (auto item = slot.view->template Get<T>(); item && predicate(item)) return item;
    return {};
  }

 protected:
  // Once, before anything else. A view lies in a line across the way of scrolling with `lineSize` - 1 others,
  // with fewer while the list is too narrow.
  // A size of 0 shares the room across. `cacheSize` 0: two screens of views.
  void Setup(bool isVertical, Engine::Ptr<Engine::SceneObject> itemTemplate, Engine::Vector2 itemSize,
             Engine::Vector2 spacing, int lineSize, int showLines, int cacheSize);
  void SetCount(int itemCount, int startPosition, bool isResetPosition, int dispPosition);
  void Update(bool isForced);
  virtual void PlayEntry() {}
  void OnLateUpdate() override;
  void OnDestroy() override;

  struct Slot {
    View view;
    int position = -1;  // in the list; none: hidden
    Engine::Tween entry;
  };
  int LineOf(const Slot& slot) const { return slot.position / _lineSize; }
  // Where the line of an item begins, along the way of scrolling.
  float PlaceOf(int index) const {
    return PaddingBefore() + float(std::max(index, 0) / _lineSize) * (Along(_itemSize) + Along(_spacing));
  }
  Engine::Vector2 Room() const;
  float Offset() const;  // how far it is scrolled
  Engine::Ptr<Engine::ScrollView> _scrollRect;
  std::vector<Slot> _itemList;
  int _headIndex = 0;  // the first line that has views

 private:
  float Along(Engine::Vector2 v) const { return _isVertical ? v.y : v.x; }
  float PaddingBefore() const { return _isVertical ? _padding.top : _padding.left; }
  void FillPool();
  void MoveHead(int head, bool isForced);
  void Move(Slot& slot, int position);
  bool _isVertical = true;
  Engine::Ptr<Engine::SceneObject> _itemTemplate;
  Engine::Vector2 _itemSize, _spacing;
  bool _sharesRoom = false;
  // The room that the views were laid out for: the width of the content, the window along the list.
  Engine::Vector2 _room;
  int LinesIn(float length) const;  // that can show at once
  int LineIn(float width) const;    // how many views fit side by side
  Engine::Sides _padding;
  int _lineSize = 1, _fullLineSize = 1, _showLines = 1, _cacheSize = 1, _lineCount = 0, _heldLines = 0,
      _itemCount = 0, _startPosition = 0;
  int _framesWithoutRoom = 0;
  int _fillings = 0;  // the owner may set another count while it fills a view
  std::vector<View> _itemStack;
};

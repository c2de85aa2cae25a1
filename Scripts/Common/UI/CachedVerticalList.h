// A list of any length on the scroll view of its own object, drawn with a small pool of views. The owner
// fills a view whenever it is placed: add a listener to `OnShowItem` before `SetItemCount`.
#pragma once
#include "Engine/Engine.h"

class CachedVerticalList : public Engine::Component, public Engine::ListParts {
 public:
  static constexpr float FADE_DELAY = 1 / 15.f, FADE_TIME = 1 / 3.f, MOVE_OFFSET = 16;
  using View = Engine::Ptr<Engine::Element>;

  // Once, before anything else. Views without a width are as wide as the list. `cacheSize` 0: two screens of views.
  void Init(Engine::Ptr<Engine::SceneObject> itemTemplate, Engine::Vector2 itemSize, Engine::Vector2 spacing,
            int columnCount, int showRowSize = 5, int cacheSize = 0);
  void SetPadding(Engine::Sides padding) { _padding = padding; }
  void SetPadding(int left, int right, int top, int bottom) {
    _padding = {float(left), float(top), float(right), float(bottom)};
  }
  Engine::Event<View, int> OnShowItem;
  void SetItemCount(int itemCount, int startPosition = 0, bool isResetPosition = true, int dispPosition = 0);
  void UpdateItemList(bool forcedUpdate = true);  // forced: fills the visible views again
  void SetBottom();

  bool IsPlayingAnimation = false;  // the next SetItemCount lets the rows come in one after the other
  void PlayListAnimation();
  void EndListAnimation();

  template <class F>
  void ForEach(F action) {
    for (auto& view : std::vector(_itemList)) action(view);
  }
  template <class T, class F>
  Engine::Ptr<T> GetItem(F predicate) {
    for (auto& view : _itemList)
      if (auto item = view->template Get<T>(); item && predicate(item)) return item;
    return {};
  }

 private:
  int Scrolled() const;  // whole units from the top
  void OnScroll();
  void MoveHead(int headPos);
  void MoveHeadToTail(), MoveTailToHead();
  void Move(const View& view, int row, int column);

  Engine::Ptr<Engine::SceneObject> _itemTemplate;
  Engine::Ptr<Engine::ScrollView> _scrollRect;
  Engine::Vector2 _itemSize, _spacing;
  Engine::Sides _padding;
  float _contentHeight = 0;
  int _columnCount = 1, _itemWidth = 1, _itemHeight = 1, _rowCount = 0, _headIndex = 0, _tailIndex = 0,
      _prevScrollY = 0, _showRowSize = 1, _cacheSize = 1, _itemCount = 0, _startPosition = 0;
  std::vector<View> _itemList, _itemStack;
  std::vector<Engine::Tween> _tweenerList;
};

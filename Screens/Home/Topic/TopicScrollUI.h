// Pages side by side with a first and a last one, turned by a drag or by the owner's arrows. The owner calls
// `Init`, listens to the events, and then calls `SetItemCount`.
#pragma once
#include "Engine/Engine.h"

class TopicScrollUI : public Engine::Component, public Engine::DragHandler {
 public:
  HAS_FIELDS
  using Page = Engine::Ptr<Engine::Element>;
  Engine::Event<Page, int> OnShowItem;      // this page wants to be filled
  Engine::Event<int> OnShowItemPager;       // for a row of dots
  Engine::Event<Page, int> OnSetPageEvent;  // this page has come to rest in the middle
  float ChangeDuration = .2f;

  void Init(Engine::Ptr<Engine::SceneObject> itemTemplate, Engine::Vector2 itemSize, int objCount);
  void SetItemCount(int itemCount);
  void SetNotScroll() { _canScroll = false; }
  void FocusToNext() { FocusTo(_nowIndex + 1); }
  void FocusToPrev() { FocusTo(_nowIndex - 1); }
  Page GetCenterObject() const { return HasPage(_nowIndex) ? _itemList[size_t(_nowIndex)] : Page(); }

 protected:
  void OnBeginDrag(const Engine::Pointer&) override { _isDragging = _canScroll && !_focus.active(); }
  void OnDrag(const Engine::Pointer& pointer) override;
  void OnEndDrag(const Engine::Pointer&) override;

 private:
  bool HasPage(int index) const { return index >= 0 && index < int(_itemList.size()); }
  float RestOf(int index) const { return -float(index) * _itemSize.x; }
  void FocusTo(int index);

  Engine::Ptr<Engine::Element> _content;
  std::vector<Page> _itemList;
  Engine::Vector2 _itemSize;
  int _nowIndex = 0;
  bool _canScroll = true, _isDragging = false;
  Engine::Tween _focus;
};

/*
 * Moves one content element sideways so that a page lies in the middle. Arrows and drags both end
 * in `FocusTo`, which animates the content and changes `_nowIndex` only on arrival.
 */
#include "Screens/Home/Topic/TopicScrollUI.h"

using namespace Engine;

COMPONENT(TopicScrollUI)
FIELDS_IN(TopicScrollUI, Component, _content, ChangeDuration)

void TopicScrollUI::Init(Ptr<SceneObject> itemTemplate, Vector2 itemSize, int objCount) {
  _itemSize = itemSize;
  for (int index = 0; index < objCount; ++index) {
    auto page = itemTemplate->Clone(_content->object());
    page->SetActive(true);
    _itemList.push_back(page->Get<Element>());
    // With a width of 600, page 2 lies at 1200 and the content rests at -1200 to centre it.
    _itemList.back()->position = {-RestOf(index), 0};
  }
}
void TopicScrollUI::SetItemCount(int itemCount) {
  OnShowItemPager(_nowIndex);
  for (int index = 0; index < itemCount && HasPage(index); ++index)
    OnShowItem(_itemList[size_t(index)], index);
}

void TopicScrollUI::FocusTo(int index) {
  // Calls during a running turn are dropped, so quick taps do not pile up.
  if (!HasPage(index) || _focus.active()) return;
  _isDragging = false;
  _focus = Animate(this, _content->position.x, RestOf(index), ChangeDuration,
                   [this](float x) { _content->position.x = x; });
  _focus.OnComplete([this, index] {
    // The pager event fires only for a new page, the one below also when the content springs back.
    if (std::exchange(_nowIndex, index) != index) OnShowItemPager(index);
    OnSetPageEvent(GetCenterObject(), index);
  });
}

// Half a page turns it at once, and only one page for each drag.
void TopicScrollUI::OnDrag(const Pointer& pointer) {
  if (!_isDragging) return;
  const float moved = pointer.position.x - pointer.pressed.x;
  _content->position.x = RestOf(_nowIndex) + moved;
  // At a width of 600, a pull of -301 turns to the next page. At either end the current page is
  // focused again.
  if (std::abs(moved) <= _itemSize.x / 2) return;
  const int neighbour = _nowIndex + (moved > 0 ? -1 : 1);
  FocusTo(HasPage(neighbour) ? neighbour : _nowIndex);
}
void TopicScrollUI::OnEndDrag(const Pointer&) {
  if (_isDragging) FocusTo(_nowIndex);
}

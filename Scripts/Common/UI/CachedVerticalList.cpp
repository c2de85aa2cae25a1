#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

COMPONENT(CachedVerticalList)

void CachedVerticalList::Init(Ptr<SceneObject> itemTemplate, Vector2 itemSize, Vector2 spacing,
                              int columnCount, int showRowSize, int cacheSize) {
  _scrollRect = Get<ScrollView>();
  _scrollRect->scrolled.Add(this, [this](Vector2) { OnScroll(); });
  if (auto flow = _scrollRect->content->Get<Flow>())
    flow->SetEnabled(false);  // nothing else arranges the content
  _scrollRect->content->fitHeight = false;
  _scrollRect->vertical = true;
  _scrollRect->horizontal = false;
  _itemTemplate = itemTemplate;
  _itemSize = itemSize;
  _spacing = spacing;
  _padding = {};
  _columnCount = std::max(1, columnCount);
  _showRowSize = std::max(1, showRowSize);
  _cacheSize = cacheSize >= 1 ? cacheSize : 2 * _columnCount * _showRowSize;
  _itemWidth = std::max(1, int(itemSize.x + spacing.x));
  _itemHeight = std::max(1, int(itemSize.y + spacing.y));
}

void CachedVerticalList::SetItemCount(int itemCount, int startPosition, bool isResetPosition,
                                      int dispPosition) {
  if (!_scrollRect) throw std::logic_error("the list has not been initialised");
  _itemCount = std::max(0, itemCount);
  _rowCount = (_itemCount + _columnCount - 1) / _columnCount;
  _startPosition = startPosition;
  auto content = _scrollRect->content;
  float height = float(_rowCount * _itemHeight) - _spacing.y + _padding.top + _padding.bottom;
  content->SetHeight(std::max(0.f, height));
  _contentHeight = std::max(0.f, height - Get<Element>()->height());
  if (isResetPosition) {
    _scrollRect->SetVerticalNormalizedPosition(1);
    _headIndex = _prevScrollY = 0;
  }

  auto wanted = size_t(std::min(_cacheSize, _itemCount));
  while (_itemList.size() < wanted) {
    View view;
    while (!_itemStack.empty() && !view) {
      view = _itemStack.back();
      _itemStack.pop_back();
    }
    if (!view) {
      auto item = _itemTemplate->Clone(content->object());
      view = item->GetOrAdd<Element>();
      view->SetAnchors(0, 1, _itemSize.x > 0 ? 0 : 1, 1);
      view->pivot = {.5f, .5f};
      view->size = _itemSize.x > 0 ? _itemSize : Vector2{-_padding.left - _padding.right, _itemSize.y};
      view->loose = true;
    }
    view->object()->SetParent(content->object());
    view->object()->SetActive(true);
    _itemList.push_back(view);
  }
  for (; _itemList.size() > wanted; _itemList.pop_back()) {
    auto& view = _itemList.back();
    view->object()->SetParent(object());
    view->object()->SetActive(false);
    _itemStack.push_back(view);
  }
  MoveHead(dispPosition >= 1 ? dispPosition / _columnCount : _headIndex);
  if (std::exchange(IsPlayingAnimation, false)) PlayListAnimation();
}
void CachedVerticalList::SetBottom() { _scrollRect->SetVerticalNormalizedPosition(0); }

// The window of rows that have views. Near the end it is pulled back, so that it always holds full rows.
void CachedVerticalList::MoveHead(int headPos) {
  if (headPos < 0) return;
  int held = std::min(_cacheSize / _columnCount, _rowCount);
  _tailIndex = std::min(_rowCount, headPos + held);
  _headIndex = std::max(0, _tailIndex - held);
  for (int i = 0; i < int(_itemList.size()); ++i)
    if (auto slot = size_t((i + _headIndex * _columnCount) % _cacheSize); slot < _itemList.size())
      Move(_itemList[slot], _headIndex + i / _columnCount, i % _columnCount);
}
void CachedVerticalList::Move(const View& view, int row, int column) {
  int position = column + row * _columnCount;
  if (position >= _itemCount) return;  // the empty cells of the last row
  view->position = {_itemSize.x > 0 ? _itemSize.x / 2 + float(column * _itemWidth) + _padding.left
                                    : (_padding.left - _padding.right) / 2,
                    -float(row * _itemHeight) - _itemSize.y / 2 - _padding.top};
  OnShowItem(view, position + _startPosition);
}
void CachedVerticalList::MoveHeadToTail() {
  if (_tailIndex >= _rowCount) return;
  for (int c = 0; c < _columnCount; ++c)
    Move(_itemList[size_t((c + _columnCount * _headIndex) % _cacheSize)], _tailIndex, c);
  ++_headIndex, ++_tailIndex;
}
void CachedVerticalList::MoveTailToHead() {
  if (_headIndex < 1) return;
  --_headIndex, --_tailIndex;
  for (int c = 0; c < _columnCount; ++c)
    Move(_itemList[size_t((c + _columnCount * _tailIndex) % _cacheSize)], _headIndex, c);
}
int CachedVerticalList::Scrolled() const {
  return int(std::floor(std::clamp(_scrollRect->content->position.y, 0.f, _contentHeight)));
}
void CachedVerticalList::OnScroll() {
  if (_cacheSize >= _itemCount) return;  // every item has its own view
  int offset = Scrolled();
  if (offset == _prevScrollY) return;
  UpdateItemList(false);
  _prevScrollY = offset;
}
void CachedVerticalList::UpdateItemList(bool forcedUpdate) {
  int top = Scrolled() / _itemHeight;
  if (top > _tailIndex - _showRowSize) {
    if (top > _tailIndex) return MoveHead(top);
    for (int i = std::min(_showRowSize, _rowCount - _tailIndex); i > 0; --i) MoveHeadToTail();
  } else if (top < _headIndex) {
    if (top < _headIndex - _showRowSize) return MoveHead(top);
    for (int i = std::min(_showRowSize, _headIndex); i > 0; --i) MoveTailToHead();
  } else if (!forcedUpdate)
    return;
  if (forcedUpdate) MoveHead(top);
}

void CachedVerticalList::EndListAnimation() {
  for (auto& tween : std::exchange(_tweenerList, {}))
    if (tween.active()) tween.Complete(true);
}
void CachedVerticalList::PlayListAnimation() {
  EndListAnimation();
  for (int i = 0; i < int(_itemList.size()); ++i) {
    auto slot = size_t((i + _headIndex * _columnCount) % _cacheSize);
    if (slot >= _itemList.size()) continue;
    auto view = _itemList[slot];
    auto group = view->object()->GetOrAdd<CanvasGroup>();
    float to = view->position.y, delay = float(_headIndex + i / _columnCount + 1) * FADE_DELAY;
    view->position.y = to - MOVE_OFFSET;
    group->alpha = 0;
    _tweenerList.push_back(Animate(this, 0.f, 1.f, FADE_TIME, [view, group, to](float t) {
      if (!view) return;
      view->position.y = to - MOVE_OFFSET * (1 - t);
      group->alpha = t;
    }));
    _tweenerList.back().SetDelay(delay).SetEase(Ease::OUT_QUAD);
  }
}

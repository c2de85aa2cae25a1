#include "Scripts/Common/UI/CachedList.h"

using namespace Engine;

void CachedList::Setup(bool isVertical, Ptr<SceneObject> itemTemplate, Vector2 itemSize, Vector2 spacing,
                       int lineSize, int showLines, int cacheSize) {
  _isVertical = isVertical;
  if (!_scrollRect) {
    _scrollRect = Get<ScrollView>();
    if (!_scrollRect) throw std::logic_error("a list needs a scroll view on its object");
    _scrollRect->scrolled.Add(this, [this](Vector2) { Update(false); });
  }
  auto content = _scrollRect->content;
  if (auto flow = content->Get<Flow>()) flow->Destroy();  // nothing else arranges the content
  content->fitHeight = content->fitWidth = false;
  _scrollRect->vertical = isVertical;
  _scrollRect->horizontal = !isVertical;
  if (!isVertical) {
    content->SetAnchors(0, 0, 0, 1);
    content->pivot = {0, 1};
    content->position = {};
    content->size.y = 0;
  }
  _itemTemplate = itemTemplate;
  _itemSize = itemSize;
  _sharesRoom = isVertical && itemSize.x <= 0;
  _spacing = spacing;
  _padding = {};
  _lineSize = _fullLineSize = std::max(1, lineSize);
  _showLines = std::max(1, showLines);
  _cacheSize = cacheSize >= 1 ? cacheSize : 2 * _lineSize * _showLines;
}

void CachedList::SetCount(int itemCount, int startPosition, bool isResetPosition, int dispPosition) {
  if (!_scrollRect)
    throw std::logic_error(object()->name +
                           " has no rows to copy: its template needs a line such as `FriendRow _row hidden`");
  _itemCount = std::max(0, itemCount);
  _room = Room();
  _lineSize = LineIn(_room.x);
  _lineCount = (_itemCount + _lineSize - 1) / _lineSize;
  _startPosition = startPosition;
  auto content = _scrollRect->content;
  if (_sharesRoom)
    _itemSize.x = std::max(
        1.f, (_room.x - _padding.left - _padding.right + _spacing.x) / float(_lineSize) - _spacing.x);
  float pitch = Along(_itemSize) + Along(_spacing);
  float length = std::max(0.f, float(_lineCount) * pitch - Along(_spacing)) +
                 (_isVertical ? _padding.top + _padding.bottom : _padding.left + _padding.right);
  _isVertical ? content->SetHeight(length) : content->SetWidth(length);

  // Enough for every line that shows, however little of it.
  _cacheSize = std::max((_cacheSize + _lineSize - 1) / _lineSize, LinesIn(_room.y)) * _lineSize;
  _heldLines = std::min(_cacheSize / _lineSize, _lineCount);
  if (isResetPosition) {
    _scrollRect->StopMovement();
    _isVertical ? _scrollRect->SetVerticalNormalizedPosition(1)
                : _scrollRect->SetHorizontalNormalizedPosition(0);
    _headIndex = 0;
  }
  FillPool();
  MoveHead(dispPosition >= 1 ? dispPosition / _lineSize : _headIndex, true);
}
Vector2 CachedList::Room() const {
  auto window = _scrollRect->viewport ? _scrollRect->viewport : _scrollRect->Get<Element>();
  return {_isVertical ? _scrollRect->content->width() : 0, Along(window->RectSize())};
}
int CachedList::LinesIn(float length) const {
  float pitch = Along(_itemSize) + Along(_spacing);
  return pitch > 0 ? int(std::ceil(length / pitch)) + 1 : 1;
}
// What has not been laid out yet has no width.
int CachedList::LineIn(float width) const {
  if (!_isVertical || _sharesRoom || width < _itemSize.x) return _fullLineSize;
  const float overhang = _itemSize.x / 8;
  return std::clamp(int((width - _padding.left + _spacing.x + overhang) / (_itemSize.x + _spacing.x)), 1,
                    _fullLineSize);
}
// A window is filled before it has been laid out, and may change its size later.
void CachedList::OnLateUpdate() {
  if (_itemCount == 0) return;
  Vector2 room = Room();
  constexpr int FRAMES_TO_LAY_OUT = 60;
  if (room.y > 0)
    _framesWithoutRoom = 0;
  else if (++_framesWithoutRoom == FRAMES_TO_LAY_OUT)
    Errors::Report(object()->name + " has records, but no room to show them: its template needs a size");
  bool isWider = _sharesRoom || _lineSize < _fullLineSize ? room.x != _room.x : LineIn(room.x) != _lineSize,
       isLonger = _heldLines < std::min(_lineCount, LinesIn(room.y));
  if (!isWider && !isLonger) return;
  bool isEntering = std::ranges::any_of(_itemList, [](Slot& slot) { return slot.entry.active(); });
  SetCount(_itemCount, _startPosition, false, 0);
  if (isEntering) PlayEntry();
}
void CachedList::FillPool() {
  auto wanted = size_t(std::min(_cacheSize, _itemCount));
  auto content = _scrollRect->content->object();
  std::erase_if(_itemList, [](Slot& slot) { return !slot.view; });
  while (_itemList.size() < wanted) {
    View view;
    while (!_itemStack.empty() && !view) {
      view = _itemStack.back();
      _itemStack.pop_back();
    }
    if (!view) {
      if (!_itemTemplate) throw std::logic_error("the list has no template");
      view = _itemTemplate->Clone(content)->GetOrAdd<Element>();
      view->SetAnchors(0, 1, 0, 1);
      view->pivot = {.5f, .5f};
      view->loose = true;
    }
    view->object()->SetParent(content);
    _itemList.push_back({view});
  }
  for (; _itemList.size() > wanted; _itemList.pop_back()) {
    auto& slot = _itemList.back();
    slot.entry.Complete(true);
    slot.view->object()->SetActive(false);
    slot.view->object()->SetParent(object());
    _itemStack.push_back(slot.view);
  }
}

// Gives views to the lines from here on. Near the end it begins earlier, so that all views are used. Only
// what has no view yet is filled, unless all must be.
void CachedList::MoveHead(int head, bool isForced) {
  _headIndex = std::clamp(head, 0, std::max(0, _lineCount - _heldLines));
  int first = _headIndex * _lineSize, filling = ++_fillings;
  for (int i = first; i < first + int(_itemList.size()); ++i) {
    auto& slot = _itemList[size_t(i) % _itemList.size()];
    if (slot.position == i && !isForced) continue;
    Move(slot, i);
    if (filling != _fillings) return;
  }
}
void CachedList::Move(Slot& slot, int position) {
  if (!slot.view) return;
  slot.entry.Complete(true);              // a view that comes in is at its place at once
  bool isEmpty = position >= _itemCount;  // the rest of the last line
  slot.position = isEmpty ? -1 : position;
  slot.view->object()->SetActive(!isEmpty);
  if (isEmpty) return;
  slot.view->size = _itemSize;
  int line = position / _lineSize, place = position % _lineSize;
  Vector2 cell = _isVertical ? Vector2(float(place), float(line)) : Vector2(float(line), float(place));
  float gap = _spacing.x;
  if (_isVertical && _lineSize > 1 && _lineSize < _fullLineSize)  // narrowed: still to the right edge
    gap = (_room.x - _padding.left - _padding.right - float(_lineSize) * _itemSize.x) / float(_lineSize - 1);
  slot.view->position = {_padding.left + cell.x * (_itemSize.x + gap) + _itemSize.x / 2,
                         -_padding.top - cell.y * (_itemSize.y + _spacing.y) - _itemSize.y / 2};
  OnShowItem(View(slot.view), position + _startPosition);
}

float CachedList::Offset() const {
  auto content = _scrollRect->content;
  auto window = _scrollRect->viewport ? _scrollRect->viewport : _scrollRect->Get<Element>();
  float room = std::max(0.f, Along(content->RectSize()) - Along(window->RectSize()));
  return std::clamp(_isVertical ? (1 - _scrollRect->verticalNormalizedPosition()) * room
                                : _scrollRect->horizontalNormalizedPosition() * room,
                    0.f, room);
}
void CachedList::Update(bool isForced) {
  if (!_scrollRect || _itemCount == 0) return;
  float pitch = Along(_itemSize) + Along(_spacing), from = Offset() - PaddingBefore();
  if (pitch <= 0) return;
  auto window = _scrollRect->viewport ? _scrollRect->viewport : _scrollRect->Get<Element>();
  int top = std::max(0, int(std::floor(from / pitch)));
  int bottom = std::min(_lineCount - 1, int(std::floor((from + Along(window->RectSize())) / pitch)));
  int head = _headIndex;
  if (top < head)  // on the way back the window ends with what shows
    head = bottom + 1 - _heldLines;
  else if (bottom >= head + _heldLines)
    head = top;
  if (head != _headIndex || isForced) MoveHead(head, isForced);
}
void CachedList::OnDestroy() { OnShowItem.Clear(); }

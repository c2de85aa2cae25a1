#include "Scripts/Common/UI/ScrollBannerUI.h"

using namespace Engine;

COMPONENT(ScrollBannerUI)

static int Wrapped(int i, int count) { return count > 0 ? (i % count + count) % count : 0; }

void ScrollBannerUI::Init(Ptr<SceneObject> itemTemplate, Vector2 itemSize, int objCount) {
  if (!_itemList.empty()) return;
  _itemSize = itemSize;
  for (int i = 0; i < (objCount | 1); ++i) {  // one in the middle, as many on each side
    auto view = itemTemplate->Clone(object())->GetOrAdd<Element>();
    view->loose = true;
    view->anchorMin = view->anchorMax = view->pivot = {.5f, .5f};
    view->size = itemSize;
    view->object()->SetActive(false);
    _itemList.push_back({view});
  }
}

void ScrollBannerUI::SetItemCount(int itemCount) {
  _itemCount = std::max(0, itemCount);
  ResetScroll();
}

void ScrollBannerUI::ResetScroll() {
  _focus.Kill();
  _at = _speed = _nowChangeBannerTime = 0;
  _page = 0;
  _pagerIndex = -1;
  _isCoasting = false;
  Place(true);
}

// Each view belongs to every n-th page, so going on moves only the one that left on the other side.
void ScrollBannerUI::Place(bool isForced) {
  int count = int(_itemList.size()), middle = int(std::lround(_at));
  for (int page = middle - count / 2; page <= middle + count / 2; ++page) {
    auto& item = _itemList[size_t(Wrapped(page, count))];
    if (!item.Trf) continue;
    item.Trf->position = {(float(page) - _at) * _itemSize.x, 0};
    if (std::exchange(item.Page, page) == page && !isForced) continue;
    item.Trf->object()->SetActive(_itemCount > 0);
    if (_itemCount > 0) OnShowItem(View(item.Trf), Wrapped(page, _itemCount));
  }
  int shown = Wrapped(middle, _itemCount);
  if (_itemCount > 0 && std::exchange(_pagerIndex, shown) != shown) OnShowItemPager(shown);
}

void ScrollBannerUI::FocusTo(int page) {
  if (_focus.active() || _itemCount == 0) return;
  _page = page;
  _isCoasting = false;
  _nowChangeBannerTime = 0;
  _focus = Animate(this, _at, float(page), ChangeDuration, [this](float at) {
    _at = at;
    Place();
  });
  _focus.SetEase(Ease::OUT_QUAD);
}

void ScrollBannerUI::OnTouch(const Pointer&) {
  if (_isCoasting) FocusTo(int(std::lround(_at)));
}

void ScrollBannerUI::OnBeginDrag(const Pointer&) {
  _isHeld = _canScroll;
  _hasTurned = false;
  _speed = 0;
}

void ScrollBannerUI::OnDrag(const Pointer& p) {
  if (!_isHeld || _hasTurned || _focus.active() || _itemSize.x <= 0) return;
  _speed = -p.delta.x;
  _at += _speed / _itemSize.x;
  Place();
  if (MoveType != MoveTypeEnum::ForceNext || std::fabs(_at - float(_page)) <= .5f) return;
  _hasTurned = true;  // one page for each drag
  FocusTo(_page + (_at > float(_page) ? 1 : -1));
}

void ScrollBannerUI::OnEndDrag(const Pointer&) {
  if (!std::exchange(_isHeld, false) || _hasTurned) return;
  if (MoveType == MoveTypeEnum::ForceNext)
    FocusTo(_page);
  else
    _isCoasting = true;
}

void ScrollBannerUI::OnDisable() {
  _isHeld = false;
  _focus.Complete(true);
  if (_isCoasting) _at = float(_page = int(std::lround(_at))), _isCoasting = false;
}

void ScrollBannerUI::OnUpdate() {
  float dt = World::current->delta;
  if (_isCoasting) {
    if (std::fabs(_speed) < AutoFocusStartValue) return FocusTo(int(std::lround(_at)));
    _at += _speed / _itemSize.x;
    _speed *= std::pow(.03f, dt);
    return Place();
  }
  if (!_isAutoUpdate || _isHeld || _itemCount < 2 || _focus.active()) return;
  _nowChangeBannerTime += dt;
  if (_nowChangeBannerTime > DisplayTime) FocusToNext();
}

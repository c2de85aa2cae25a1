/*
 * Splits the active children into pages and shows one at a time. A timer turns the page, while a
 * change among the children lays out the current page again in the next late update.
 */
#include "Screens/Battle/UI/Unit/BattleBuffPagingUI.h"

using namespace Engine;

COMPONENT(BattleBuffPagingUI)
FIELDS_IN(BattleBuffPagingUI, Component, _playOnAwake, _interval, _itemsPerPage)

void BattleBuffPagingUI::OnCreate() {
  _isPlaying = _playOnAwake;
  _isChanged = true;
  _timeLeft = _interval;
}
// The pages turn in the pause, too: that is when the icons are read.
void BattleBuffPagingUI::OnLateUpdate() {
  const bool isNext = _isPlaying && (_timeLeft -= World::current->unscaledDelta) <= 0;
  if (isNext) _timeLeft = _interval;
  // The exchange stands first so that the flag is cleared even when the page turns anyway.
  if (std::exchange(_isChanged, false) || isNext) Refresh(isNext);
}

void BattleBuffPagingUI::Refresh(bool isNext) {
  auto items = object()->children();
  std::erase_if(items, [](auto& item) { return !item->active(); });
  if (items.empty()) return;
  _page += isNext;
  // Nine items at four a page have 2 as their last page; page 3, or one lost because items went
  // away, falls back to 0.
  if (_page > (int(items.size()) - 1) / _itemsPerPage) _page = 0;
  for (size_t i = 0; i < items.size(); ++i) {
    const bool isOnPage = int(i) / _itemsPerPage == _page;
    auto group = items[i]->GetOrAdd<CanvasGroup>();
    // Items off the page stay active, since inactive ones are not counted above.
    group->alpha = isOnPage;
    group->blocksTouches = isOnPage;
    items[i]->Get<Element>()->loose = !isOnPage;
  }
}

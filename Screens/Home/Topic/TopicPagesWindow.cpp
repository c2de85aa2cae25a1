/*
 * Runs a paged picture view on top of `TopicScrollUI`. A derived window calls `ShowPages` once its
 * pictures are ready; from then on the scroll part reports each page that comes to rest, and
 * `SetPageEvent` updates arrows, counter and the record of seen pages before it informs the
 * derived window through `OnPageSet`.
 */
#include "Screens/Home/Topic/TopicPagesWindow.h"

#include "Screens/Home/Topic/TopicScrollUI.h"
#include "Screens/Home/Topic/TopicView.h"

using namespace Engine;

FIELDS_IN(TopicPagesWindow, VantorWindow, _topicView, _scrollBannerUI, _btnLeft, _btnRight, _btnClose,
          _txtPagerCount, _txtPagerMaxCount, _canvasGroup)

Task<> TopicPagesWindow::Prepare(Token) {
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  _btnLeft->OnlyOnClick(this, [this] { _scrollBannerUI->FocusToPrev(); });
  _btnRight->OnlyOnClick(this, [this] { _scrollBannerUI->FocusToNext(); });
  co_return;
}

void TopicPagesWindow::ShowPages(std::vector<Page> pages) {
  if (pages.empty()) return Close();
  _pages = std::move(pages);
  const int count = int(_pages.size());
  _scrollBannerUI->Init(_topicView->object(), _topicView->Get<Element>()->size, count);
  if (count == 1) _scrollBannerUI->SetNotScroll();
  // The handlers must be added before `SetItemCount`, which asks for the pages to be filled.
  _scrollBannerUI->OnShowItem.Add(this, [this](Ptr<Element> view, int index) {
    view->Get<TopicView>()->Init(_pages[size_t(index)].picture, _pages[size_t(index)].term);
  });
  _scrollBannerUI->OnSetPageEvent.Add(this, [this](Ptr<Element>, int index) { SetPageEvent(index); });
  _scrollBannerUI->SetItemCount(count);
  // The scroll part reports a page only after a movement, so the first one is set by hand.
  SetPageEvent(0);
  _canvasGroup->alpha = 1;
}
void TopicPagesWindow::SetPageEvent(int index) {
  const int count = int(_pages.size());
  _btnLeft->interactable = index > 0;
  _btnRight->interactable = index < count - 1;
  _txtPagerCount->text = std::to_string(index + 1);
  _txtPagerMaxCount->text = std::to_string(count);
  // Each page is noted once: visiting 0, 1, 0, 2 gives 0, 1, 2. This comes before `OnPageSet`, so
  // that `HasDisplayedAll` already counts the current page there.
  if (!std::ranges::count(_shownPages, index)) _shownPages.push_back(index);
  OnPageSet(index);
}

/*
 * Fills a fixed row of buttons with the group of pages around the current one and turns taps into
 * OnSelectPage.
 */
#include "Screens/PvpSurvival/View/PvpSurvivalPagerView.h"

#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

FIELDS_IN(PvpSurvivalPagerView, Component, _items, _leftButton, _rightButton)

void PvpSurvivalPagerView::Show(int maxPageCount, int currentPage) {
  // With 5 items page 7 gives 6, so the row shows 6 to 10. _items must not be empty, as its size
  // is the divisor.
  const int perGroup = int(_items.size()), first = std::max(currentPage - 1, 0) / perGroup * perGroup + 1;
  for (int page = first; auto& item : _items) {
    item.Root->object()->SetActive(page <= maxPageCount);
    item.Number->text = std::to_string(page);
    item.Highlight->SetActive(page == currentPage);
    item.Number->color = page == currentPage ? ConstUIColor::STRING_SELECTED : ConstUIColor::STRING_BLACK;
    item.Root->OnlyOnClick(this, [this, page] { OnSelectPage(page); });
    ++page;
  }
  _leftButton->OnlyOnClick(this,
                           [=, this] { OnSelectPage(InNextGroup(currentPage, -1, perGroup, maxPageCount)); });
  _rightButton->OnlyOnClick(this,
                            [=, this] { OnSelectPage(InNextGroup(currentPage, 1, perGroup, maxPageCount)); });
}
int PvpSurvivalPagerView::InNextGroup(int page, int direction, int perGroup, int maxPageCount) {
  // The last group is counted as full: 12 pages by 5 make 15 places. Page 12 forward then gives 2,
  // and page 3 back gives 13, which is cut to 12. Adding places keeps the remainder from going
  // negative.
  const int places = (std::max(maxPageCount - 1, 0) / perGroup + 1) * perGroup;
  return std::min((page - 1 + direction * perGroup + places) % places + 1, maxPageCount);
}

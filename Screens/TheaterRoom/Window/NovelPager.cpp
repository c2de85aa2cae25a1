#include "Screens/TheaterRoom/Window/NovelPager.h"

using namespace Engine;

FIELDS_IN(NovelPager, Component, _btnNextPage, _btnBeforePage, _textCurrentPage, _textMaxPage)

void NovelPager::Construct(int maxPage) {
  _maxPage = maxPage;
  _textMaxPage->text = std::to_string(maxPage);
  _btnBeforePage->OnlyOnClick(this, [this] { SetPage(_currentPage - 1); });
  _btnNextPage->OnlyOnClick(this, [this] { SetPage(_currentPage + 1); });
}
void NovelPager::SetPage(int afterPage) {
  if (afterPage < 1 || afterPage > _maxPage) return;
  _currentPage = afterPage;
  _textCurrentPage->text = std::to_string(afterPage);
  OnChangePage(afterPage);
}

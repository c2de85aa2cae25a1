// Turns the pages of a novel. They count from 1, and nothing lies beyond either end.
#pragma once
#include "Engine/Engine.h"

class NovelPager : public Engine::Component {
 public:
  HAS_FIELDS
  void Construct(int maxPage);
  void SetPage(int afterPage);
  int CurrentPage() const { return _currentPage; }
  Engine::Event<int> OnChangePage;

 private:
  Engine::Ptr<Engine::Button> _btnNextPage, _btnBeforePage;
  Engine::Ptr<Engine::Label> _textCurrentPage, _textMaxPage;
  int _maxPage = 0, _currentPage = 0;
};

// Base of the windows that show pictures page by page, with arrows and a counter. It keeps note of the pages
// that the player has seen.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class TopicScrollUI;
class TopicView;

class TopicPagesWindow : public VantorWindow {
 public:
  HAS_FIELDS
  bool HasDisplayedAll() const { return !_pages.empty() && _shownPages.size() >= _pages.size(); }

 protected:
  struct Page {
    Engine::Picture picture;
    std::string term;
  };
  Engine::Task<> Prepare(Engine::Token token) override;
  void ShowPages(std::vector<Page> pages);  // without any the window closes
  virtual void OnPageSet([[maybe_unused]] int index) {}
  const std::vector<int>& ShownPages() const { return _shownPages; }  // in the order of their first showing

  Engine::Ptr<Engine::Button> _btnClose;

 private:
  void SetPageEvent(int index);

  Engine::Ptr<TopicView> _topicView;
  Engine::Ptr<TopicScrollUI> _scrollBannerUI;
  Engine::Ptr<Engine::Button> _btnLeft, _btnRight;
  Engine::Ptr<Engine::Label> _txtPagerCount, _txtPagerMaxCount;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  std::vector<Page> _pages;
  std::vector<int> _shownPages;
};

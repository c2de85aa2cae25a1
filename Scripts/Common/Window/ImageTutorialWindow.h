// A tutorial in pictures: pages to turn by buttons, dots or a swipe. It ends with its last page.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

struct MstContentTutorial;

class ImageTutorialWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void OnChangePage(int page);
  void Init(const MstContentTutorial& mstContentTutorial);

 protected:
  void OnUpdate() override;
  void OnDestroy() override;

 private:
  void SetPagerSpriteAndPageButton();
  Engine::Task<> LoadPage(int page);

  Engine::Ptr<Engine::Label> _textTitle;
  Engine::Ptr<Engine::Image> _imageTutorial;
  Engine::Ptr<Engine::Button> _buttonLeft, _buttonRight, _buttonTo;
  Engine::Ptr<Engine::SceneObject> _rootPager;
  Engine::Ptr<Engine::Button> _originPager;
  std::vector<Engine::Ptr<Engine::Button>> _buttonPagerList;
  std::vector<Engine::Color> _pagerColors;  // of the dots of other pages, and of the one that shows
  int _currentPage = -1, _beforeWindowCount = 0;
  std::vector<std::string> _imagePathList;
  Engine::Vector2 _lastTouchPos;
  float _time = 0;
};

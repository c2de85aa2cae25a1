// The title bar of a screen: its name on a coloured band, and the way home.
#pragma once
#include "Screens/Global/GlobalHomeButtonAnimation.h"
#include "Screens/Global/GlobalPanelAnimation.h"
#include "Scripts/Const/HeaderColorMode.h"

class GlobalPanelTitleView : public Engine::Component {
 public:
  HAS_FIELDS
  using HeaderColorMode = ::HeaderColorMode;
  struct ViewData {
    std::string TitleText;
    ::HeaderColorMode HeaderColorMode{};
  };
  void Construct();
  void Show(ViewData viewData, bool playAnim, bool canHandleTouchGuard);
  void ShowLast(bool playAnim, bool canHandleTouchGuard);  // with the title and colour it had
  void SetTitleText(std::string titleText) { _titleText->text = std::move(titleText); }
  void SetHeaderColor(HeaderColorMode mode);
  Engine::Task<> Hide(bool playAnim = false, bool canHandleTouchGuard = false);
  Engine::Ptr<Engine::Button> HomeButton() const { return _homeButton; }
  Engine::Event<bool> shown;  // whether it takes its room

 private:
  Engine::Ptr<Engine::Element> _titleTrf;
  Engine::Ptr<Engine::Label> _titleText;
  Engine::Ptr<Engine::Button> _homeButton;
  Engine::Ptr<Engine::Image> _headerBand;
  Engine::Ptr<Engine::CanvasGroup> _titleCanvasGroup, _homeCanvasGroup;
  std::unique_ptr<GlobalPanelAnimation> _panelAnimation;
  std::unique_ptr<GlobalHomeButtonAnimation> _homeButtonAnimation;
  Engine::CancelSource _animTokenSource;
};

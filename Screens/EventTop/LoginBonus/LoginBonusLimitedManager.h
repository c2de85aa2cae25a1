// A login bonus that runs for a while. More than a week of days scrolls, and opens at the present day.
#pragma once
#include "Screens/EventTop/LoginBonus/LoginBonusPageBase.h"

class LoginBonusLimitedManager : public LoginBonusPageBase {
 public:
  HAS_FIELDS
  static constexpr int VIEW_DAY_MAX = 7;
  void Init() override;

 protected:
  void OnCreate() override;
  void SetUI() override;

 private:
  void ScrollToCurrentDay();
  void ScrollByDay(int direction);
  void ViewLeftRightArrow();

  Engine::Ptr<Engine::SceneObject> _objScrollView, _objScrollViewDayMaxOver, _trfContentDayMaxOver;
  Engine::Ptr<Engine::ScrollView> _trfScrollViewDayMaxOver;
  Engine::Ptr<Engine::Button> _commonArrowL, _commonArrowR;
  Engine::Tween _arrowScroll;
  bool _isInit = true;
};

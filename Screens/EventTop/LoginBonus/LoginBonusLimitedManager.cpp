/*
 * Shows the timed login bonus in one of two containers, a plain one for up to seven days and a
 * scrolling one beyond that. Init has to read the calendar before SetUI, which picks the container
 * by the calendar's highest day. Finger, arrows and the opening jump all move the same scroll
 * position, and the arrows' visibility is derived from that position after each move.
 */
#include "Screens/EventTop/LoginBonus/LoginBonusLimitedManager.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/EventTop/EventContentsBase.h"
#include "Screens/EventTop/EventLimitTimer.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

COMPONENT(LoginBonusLimitedManager)
FIELDS_IN(LoginBonusLimitedManager, LoginBonusPageBase, _objScrollView, _objScrollViewDayMaxOver,
          _trfContentDayMaxOver, _trfScrollViewDayMaxOver, _commonArrowL, _commonArrowR)
REGISTER TemplateAddress(EventContentsBase::AddressOf(EventTopConst::EventType::LoginBonusLimited),
                         "LoginBonusLimitedManager");

static constexpr float ARROW_SCROLL_SECONDS = .1f, END_TOLERANCE = .001f;

void LoginBonusLimitedManager::OnCreate() {
  _commonArrowL->OnlyOnClick(this, [this] { ScrollByDay(-1); });
  _commonArrowR->OnlyOnClick(this, [this] { ScrollByDay(1); });
  _trfScrollViewDayMaxOver->scrolled.Add(this, [this](Vector2) { ViewLeftRightArrow(); });
}
void LoginBonusLimitedManager::Init() {
  ReadCalendar();
  SetUI();
  // The flag is spent only once a start date is known, so an Init without one leaves the jump to a
  // later call. After that, a new Init keeps the player's own scroll position.
  if (StartDate() && std::exchange(_isInit, false)) ScrollToCurrentDay();
  LimitTimer()->Init(MstEvent().close, MstEvent().close);
  ShowPicture(_imgEventTopBanner, IMAGE_FILE_PASS);
  EndInitialize();
}
void LoginBonusLimitedManager::SetUI() {
  const bool isWide = _calendar.MaxDay() > VIEW_DAY_MAX;
  _objScrollView->SetActive(!isWide);
  _objScrollViewDayMaxOver->SetActive(isWide);
  ShowDays(isWide ? _trfContentDayMaxOver : _trfContent, _calendar);
}

void LoginBonusLimitedManager::ScrollToCurrentDay() {
  int currentDay = 1;
  for (auto& day : _calendar.Days(*StartDate()))
    if (day.IsOpen()) currentDay = std::max(currentDay, day.record.day);
  // The panels were only just added, and the normalized position depends on the width they give
  // the content, so the layout comes first.
  _trfScrollViewDayMaxOver->Get<Element>()->LayOut();
  // With 14 days and day 5 the latest open one, this is 4 / 13, about 0.31. The lower bound of 1
  // prevents a division by zero when the highest day is 1.
  _trfScrollViewDayMaxOver->SetHorizontalNormalizedPosition(float(currentDay - 1) /
                                                            float(std::max(_calendar.MaxDay() - 1, 1)));
  ViewLeftRightArrow();
}
void LoginBonusLimitedManager::ScrollByDay(int direction) {
  // A tap during a running scroll is dropped, so two animations never write the position at once.
  if (_arrowScroll.active()) return;
  // Ten days with seven in view hide three, so one tap moves a third of the range.
  const int hiddenDays = std::max(1, int(_calendar.MstLoginBonusList.size()) - VIEW_DAY_MAX);
  const float from = _trfScrollViewDayMaxOver->horizontalNormalizedPosition();
  const float to = std::clamp(from + float(direction) / float(hiddenDays), 0.f, 1.f);
  _arrowScroll = Animate(this, from, to, ARROW_SCROLL_SECONDS, [this](float position) {
    _trfScrollViewDayMaxOver->SetHorizontalNormalizedPosition(position);
    ViewLeftRightArrow();
  });
}
void LoginBonusLimitedManager::ViewLeftRightArrow() {
  const float position = _trfScrollViewDayMaxOver->horizontalNormalizedPosition();
  // Near either end the float may miss 0 or 1 slightly, and the tolerance still hides the arrow
  // there.
  _commonArrowL->object()->SetActive(position > END_TOLERANCE);
  _commonArrowR->object()->SetActive(position < 1 - END_TOLERANCE);
}

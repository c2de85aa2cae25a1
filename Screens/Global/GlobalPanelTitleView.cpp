/*
 * Runs the title bar's two motions side by side: the title plate slides while the home button
 * fades, both on one token that is renewed at each Show, ShowLast or Hide. Show goes through
 * ShowLast and then sets text and band colour, while ShowLast alone leaves the former ones in
 * place. Construct has to run first, since it makes the two animation objects.
 */
#include "Screens/Global/GlobalPanelTitleView.h"

#include "Screens/Global/GlobalFooter.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(GlobalPanelTitleView)
FIELDS_IN(GlobalPanelTitleView, Component, _titleTrf, _titleText, _homeButton, _headerBand, _titleCanvasGroup,
          _homeCanvasGroup)

void GlobalPanelTitleView::Construct() {
  _homeButton->OnlyOnClick(
      this, [] { Common::Inst()->GlobalFooter()->TransitionToHomeFromBattle(ScreenName::Home); });
  _panelAnimation = std::make_unique<GlobalPanelAnimation>(_titleTrf, _titleCanvasGroup);
  _homeButtonAnimation = std::make_unique<GlobalHomeButtonAnimation>(_homeCanvasGroup);
}
// Of two lines the first is a small one above the name.
static std::string InTwoSizes(const std::string& title) {
  // Exactly two lines get the sizes 20 and 29; a title of one line or of three comes back
  // unchanged.
  const auto lines = Split(title, "\n");
  return lines.size() == 2 ? Format("<size=20>{0}\n</size><size=29>{1}</size>", lines[0], lines[1]) : title;
}
void GlobalPanelTitleView::Show(ViewData viewData, bool playAnim, bool canHandleTouchGuard) {
  ShowLast(playAnim, canHandleTouchGuard);
  SetTitleText(InTwoSizes(viewData.TitleText));
  SetHeaderColor(viewData.HeaderColorMode);
}
void GlobalPanelTitleView::ShowLast(bool playAnim, bool canHandleTouchGuard) {
  Token run = _animTokenSource.Renew(token());
  object()->SetActive(true);
  shown(true);
  _homeButtonAnimation->FadeIn(playAnim, run).Forget();
  _panelAnimation->SlideIn(playAnim, run, canHandleTouchGuard).Forget();
}
Task<> GlobalPanelTitleView::Hide(bool playAnim, bool canHandleTouchGuard) {
  Token run = _animTokenSource.Renew(token());
  _homeButtonAnimation->FadeOut(playAnim, run).Forget();
  // Only the slide is awaited, so the bar is switched off when the plate is out, whatever the
  // button's fade is doing.
  co_await _panelAnimation->SlideOut(playAnim, run, canHandleTouchGuard);
  object()->SetActive(false);
  shown(false);
}
void GlobalPanelTitleView::SetHeaderColor(HeaderColorMode mode) {
  static constexpr Color BANDS[] = {{130, 255, 190}, {255, 135, 160}, {130, 195, 255},
                                    {180, 240, 110}, {255, 180, 95},  {0, 0, 0}};
  // Mode 0 takes the first band and mode 5 the black one; from 6 on the index is past the table
  // and the band gets alpha 0.
  const size_t i = size_t(mode);
  _headerBand->color = i < std::size(BANDS) ? BANDS[i] : Color{0, 0, 0, 0};
}

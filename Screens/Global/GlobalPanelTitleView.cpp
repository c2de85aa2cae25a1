#include "Screens/Global/GlobalPanelTitleView.h"

#include "Engine/Ui/Make.h"
#include "Screens/Global/GlobalFooter.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

void GlobalPanelTitleView::Construct() {
  homeButton->OnlyOnClick(
      this, [] { Common::Inst()->GlobalFooter()->TransitionToHomeFromBattle(ScreenName::Home); });
  panelAnimation = std::make_unique<GlobalPanelAnimation>(titleTrf, titleCanvasGroup);
  homeButtonAnimation = std::make_unique<GlobalHomeButtonAnimation>(homeCanvasGroup);
}
void GlobalPanelTitleView::Show(ViewData viewData, bool playAnim, bool canHandleTouchGuard) {
  ShowLast(playAnim, canHandleTouchGuard);
  SetTitleText(std::move(viewData.TitleText));
  SetHeaderColor(viewData.HeaderColorMode);
}
void GlobalPanelTitleView::ShowLast(bool playAnim, bool canHandleTouchGuard) {
  Token run = animTokenSource.Renew(token());
  object()->SetActive(true);
  shown(true);
  homeButtonAnimation->FadeIn(playAnim, run).Forget();
  panelAnimation->SlideIn(playAnim, run, canHandleTouchGuard).Forget();
}
Task<> GlobalPanelTitleView::Hide(bool playAnim, bool canHandleTouchGuard) {
  Token run = animTokenSource.Renew(token());
  homeButtonAnimation->FadeOut(playAnim, run).Forget();
  co_await panelAnimation->SlideOut(playAnim, run, canHandleTouchGuard);
  if (destroyed()) co_return;
  object()->SetActive(false);
  shown(false);
}
void GlobalPanelTitleView::SetHeaderColor(HeaderColorMode mode) {
  static constexpr Color BANDS[] = {{130, 255, 190}, {255, 135, 160}, {130, 195, 255},
                                    {180, 240, 110}, {255, 180, 95},  {0, 0, 0}};
  const size_t i = size_t(mode);
  headerBand->color = i < std::size(BANDS) ? BANDS[i] : Color{0, 0, 0, 0};
}

Ptr<GlobalPanelTitleView> GlobalPanelTitleView::Build(Ptr<SceneObject> parent) {
  auto bar = Make::Node("PanelTitle", parent, {640, 76});
  bar->SetAnchors(0, 1, 0, 1);
  bar->pivot = {0, 1};
  bar->position = {0, -14};
  auto view = bar->object()->Add<GlobalPanelTitleView>();

  auto plate = view->titleTrf = Make::Node("Title", bar->object(), {640, 76});
  plate->SetAnchors(0, .5f, 0, .5f);
  plate->pivot = {0, .5f};
  view->titleCanvasGroup = plate->object()->Add<CanvasGroup>();
  auto ground = plate->object()->Add<Image>();
  ground->look = BoxStyle::Flat({255, 255, 255, 238});
  ground->raycastTarget = false;
  auto band = Make::Node("HeaderBand", plate->object());
  band->SetAnchors(0, 0, 1, 0);
  band->SetOffsets({0, 0}, {0, 8});
  view->headerBand = band->object()->Add<Image>();
  view->headerBand->raycastTarget = false;
  view->_titleText = Make::Text("TitleText", plate->object(), "",
                                {.size = 38, .weight = Weight::EXTRA, .color = Palette::DEEP});
  view->_titleText->raycastTarget = false;
  view->_titleText->Get<Element>()->Fill(124, 8, 24, 0);

  view->homeButton = Make::Round("home", bar->object(), "home", 76);
  auto home = view->homeButton->Get<Element>();
  home->SetAnchors(0, .5f, 0, .5f);
  home->position = {64, 4};
  view->homeCanvasGroup = home->object()->Add<CanvasGroup>();
  bar->object()->SetActive(false);
  return view;
}

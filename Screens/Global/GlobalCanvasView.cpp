#include "Screens/Global/GlobalCanvasView.h"

#include "Engine/Motion/Tween.h"
#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Scripts/Common/Window/WindowConstData.h"

using namespace Engine;

static const MadeTemplate canvas("Screen/Global/Template/GlobalCanvas.template", GlobalCanvasView::Build);
static const MadeTemplate animation("Screen/Global/Template/GlobalAnimationCanvas.template", [](Ptr<SceneObject> root) {
  root->Add<GlobalReceiveAnimationCanvas>();
});

void GlobalCanvasView::Build(Ptr<SceneObject> root) {
  root->Add<Element>()->Fill();
  root->Add<Engine::Canvas>()->sortingOrder = WindowConstData::CanvasLayer::GLOBAL;
  auto view = root->Add<GlobalCanvasView>();
  view->_menu = root->Add<GlobalMenu>();

  auto bar = Make::Node("PanelTitleView", root, {760, 84});
  bar->SetAnchors(0, 1, 0, 1);
  bar->pivot = {0, 1};
  bar->position = {0, -24};
  auto title = view->_menu->panelTitleView = bar->object()->Add<GlobalPanelTitleView>();
  title->_band = bar->object()->Add<Image>();
  title->_band->raycastTarget = false;
  title->_textTitle = Make::Text("Title", bar->object(), "", {.size = 40, .weight = Weight::EXTRA, .color = Palette::WHITE});
  title->_textTitle->raycastTarget = false;
  title->_textTitle->Get<Element>()->Fill(56, 0, 24, 0);
  bar->object()->SetActive(false);
  auto stage = Make::Node("UnlockStaging", root);
  stage->Fill();
  view->_menu->_objUnlockStaging = stage->object()->Add<Image>();
  view->_menu->_objUnlockStaging->color = {0, 0, 0, 0};
  stage->object()->SetActive(false);
  view->_menu->globalFooter = Make::Node("Footer", root)->object()->Add<GlobalFooter>();
}
static Tween Dim(Ptr<Image> stage, int alpha) {
  stage->object()->SetActive(true);
  return Animate(stage.get(), int(stage->color.a), alpha, 0.3f, [stage](int a) { stage->color.a = uint8_t(a); });
}
void GlobalMenu::UnlockFadeOut() { Dim(_objUnlockStaging, 153); }
void GlobalMenu::UnlockFadeIn() {
  Dim(_objUnlockStaging, 0).OnComplete([stage = RootUnlockStaging()] { stage->SetActive(false); });
}
void GlobalPanelTitleView::Show(ViewData viewData, bool, bool) {
  static constexpr Color BANDS[] = {{255, 84, 148}, {150, 90, 220}, {60, 170, 230}, {40, 190, 150}, {240, 150, 40}, {220, 60, 80}};
  object()->SetActive(true);
  _textTitle->text = viewData.TitleText;
  _band->color = BANDS[int(viewData.HeaderColorMode)];
}

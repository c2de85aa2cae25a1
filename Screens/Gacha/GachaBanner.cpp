#include "Screens/Gacha/GachaBanner.h"

#include "Engine/Ui/Make.h"

using namespace Engine;

void GachaBanner::Init(Picture banner, std::string title, int pageID, std::function<void()> onClick) {
  PageID = pageID;
  _title->text = std::move(title);
  UpdateSprite(std::move(banner));
  _button->OnlyOnClick(this, std::move(onClick));
}
void GachaBanner::UpdateSelectedUI(bool selected) {
  _imageButton->look.line = selected ? Color{255, 84, 148} : Color{255, 255, 255};
  Get<Element>()->scale = selected ? Vector2{1, 1} : Vector2{.94f, .94f};
}
Ptr<GachaBanner> GachaBanner::Build(Ptr<SceneObject> parent) {
  auto node = Make::Node("Banner", parent, {290, 112});
  node->wish = {290, 112};
  auto view = node->object()->Add<GachaBanner>();
  view->_button = node->object()->Add<Button>();
  view->_imageBanner = node->object()->Add<Image>();
  view->_imageBanner->radius = 22;
  auto shade =
      Make::Box("Shade", node->object(), {.top = {40, 10, 60, 0}, .bottom = {40, 10, 60, 190}, .radius = 20});
  shade->Get<Element>()->Fill();
  shade->raycastTarget = false;
  view->_title = Make::Text(
      "Title", node->object(), "",
      {.size = 25, .weight = Weight::BOLD, .color = Palette::WHITE, .align = Align::CENTRE, .outline = 3});
  view->_title->Get<Element>()->SetAnchors(0, 0, 1, .42f);
  view->_title->Get<Element>()->SetOffsets({8, 4}, {-8, 0});
  view->_title->raycastTarget = false;
  view->_imageButton = Make::Box("Frame", node->object(),
                                 {.top = {255, 255, 255, 0},
                                  .bottom = {255, 255, 255, 0},
                                  .radius = 24,
                                  .border = 6,
                                  .line = {255, 255, 255}});
  view->_imageButton->Get<Element>()->Fill(-2, -2, -2, -2);
  view->_imageButton->raycastTarget = false;
  view->_imageLockBanner = Make::Box("Lock", node->object(), BoxStyle::Flat({50, 40, 70, 170}, 22));
  view->_imageLockBanner->Get<Element>()->Fill();
  view->_imageLockBanner->raycastTarget = false;
  auto lock = Make::Icon("Symbol", view->_imageLockBanner->object(), "lock", 48, Palette::WHITE);
  lock->align = Align::CENTRE;
  lock->Get<Element>()->Fill();
  return view;
}

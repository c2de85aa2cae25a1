#include "Scripts/Common/Reward/MiniTextPopup.h"

#include "Engine/Ui/Input.h"
#include "Engine/Ui/Make.h"

using namespace Engine;

COMPONENT(MiniTextPopup)
COMPONENT(StatusPopup)
FIELDS_IN(MiniTextPopup, Component, _name, _description, _canvasGroup)

void MiniTextPopup::Build(const std::string&) {
  auto column = object()->GetOrAdd<Flow>();
  column->padding = Sides::Of(26, 18);
  column->spacing = {8, 8};
  auto e = object()->GetOrAdd<Element>();
  e->fitWidth = e->fitHeight = true;
  e->most.x = 520;
  object()->GetOrAdd<Image>()->look = Make::ChipLook(250);
  _canvasGroup = object()->Add<CanvasGroup>();
  _name = Make::Text("Name", object(), "", {.size = 28, .weight = Weight::BOLD, .color = Palette::PINK});
  Make::Box("Line", object(), BoxStyle::Flat(Palette::LINE), {200, 3});
  _description = Make::Text("Description", object(), "", {.size = 25, .wrap = true});
}
void MiniTextPopup::Init(std::string name, std::string description) {
  _name->text = WithLineBreaks(name);
  _description->text = WithLineBreaks(description);
}
void MiniTextPopup::Show() {
  _canvasGroup->alpha = 1;
  IsShow.Set(true);
}
void MiniTextPopup::Hide() {
  _canvasGroup->alpha = 0;
  _canvasGroup->blocksTouches = false;
  IsShow.Set(false);
}
void MiniTextPopup::OnUpdate() {
  if (IsShow.value() && Input::Down()) Hide();
}

void StatusPopup::Set(int, Ptr<Element> target) {
  _isShow = true;
  object()->SetActive(true);
  if (target) Get<Element>()->SetWorldPosition(target->worldPosition());
}
void StatusPopup::OnUpdate() {
  if (!_isShow || !Input::Down()) return;
  _isShow = false;
  object()->SetActive(false);
}

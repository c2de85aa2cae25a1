#include "Scripts/Common/UI/CurrencyView.h"

#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(CurrencyView)
COMPONENT(CurrencyFluctuationView)
FIELDS_IN(CurrencyView, Component, _resourceIcon, _amountText, _viewButton, _plusButton)
FIELDS_IN(CurrencyFluctuationView, Component, _before, _after)

static constexpr Color NOT_ENOUGH{240, 110, 110};

void CurrencyView::Build(const std::string&) {
  auto row = object()->GetOrAdd<Flow>();
  row->direction = Direction::ROW;
  row->spacing = {10, 0};
  row->padding = {8, 6, 24, 6};
  auto e = object()->GetOrAdd<Element>();
  e->wish.y = 68;
  e->across = Place::CENTRE;
  object()->Add<Image>()->look = Make::ChipLook();
  object()->Get<Image>()->look.radius = 34;
  _viewButton = object()->Add<Button>();
  _resourceIcon = Make::Box("ResourceIcon", object(), BoxStyle::Flat({255, 255, 255, 0}), {56, 56});
  _resourceIcon->Get<Element>()->across = Place::CENTRE;
  _resourceIcon->preserveAspect = true;
  _resourceIcon->raycastTarget = false;
  _amountText =
      Make::Text("AmountText", object(), "",
                 {.size = 29, .weight = Weight::BOLD, .color = Palette::DEEP, .align = Align::RIGHT});
  _amountText->Get<Element>()->least.x = 76;
  auto plus = Make::Box("PlusButton", object(), Make::FaceOf(Make::Face::PINK, 26), {52, 52});
  plus->look.shadow = 0;
  plus->Get<Element>()->across = Place::CENTRE;
  Make::Icon("Symbol", plus->object(), "add", 38, Palette::WHITE);
  _plusButton = plus->object()->Add<Button>();
  plus->object()->SetActive(false);
}
void CurrencyView::SetAmountText(int64_t amount) {
  SetAmountText(VantorTextFormat::ToRoundedItemAmountText(amount));
}
void CurrencyView::SetEnough(bool isEnough) { _amountText->color = isEnough ? Palette::DEEP : NOT_ENOUGH; }
void CurrencyView::SetResourceIcon(Picture sprite, Color color) {
  ImageAttach::Clear(_resourceIcon, ImageAttach::Hide::COLOR);
  _resourceIcon->color = sprite ? color : Color{0, 0, 0, 0};
  _resourceIcon->sprite = std::move(sprite);
}
void CurrencyView::SetItemIcon(int itemId) {
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_resourceIcon, itemId);
}
void CurrencyView::SetPlusButton(Action onClick) {
  _plusButton->object()->SetActive(bool(onClick));
  _plusButton->clicked.Clear();
  if (onClick) _plusButton->clicked.Add(this, std::move(onClick));
}
void CurrencyView::SetViewEvent(Action onClick) {
  _viewButton->clicked.Clear();
  if (onClick) _viewButton->clicked.Add(this, std::move(onClick));
}

void CurrencyFluctuationView::Build(const std::string&) {
  auto row = object()->GetOrAdd<Flow>();
  row->direction = Direction::ROW;
  row->spacing = {24, 0};
  row->padding = Sides::Of(36, 16);
  row->along = Place::CENTRE;
  object()->GetOrAdd<Element>()->across = Place::CENTRE;
  object()->Add<Image>()->look = BoxStyle::Flat(Palette::PAPER, 24);
  Make::Text("Caption", object(), "所持数", {.size = 26, .weight = Weight::BOLD});
  auto view = [&](const char* name) {
    auto v = SceneObject::Create(name, object())->Add<CurrencyView>();
    v->Build("");
    return v;
  };
  _before = view("Before");
  Make::Icon("Arrow", object(), "double_arrow", 40);
  _after = view("After");
}
void CurrencyFluctuationView::Output(int64_t before, int64_t after) {
  _before->SetAmountText(before);
  _after->SetAmountText(after);
  _after->SetAmountTextColor(after < 0 ? NOT_ENOUGH : Palette::DEEP);
}
void CurrencyFluctuationView::Output(std::string before, std::string after) {
  _before->SetAmountText(std::move(before));
  _after->SetAmountText(std::move(after));
}
void CurrencyFluctuationView::SetActive(bool isActive) {
  _before->object()->SetActive(isActive);
  _after->object()->SetActive(isActive);
}
void CurrencyFluctuationView::SetImage(Picture sprite) { _before->SetResourceIcon(std::move(sprite)); }
void CurrencyFluctuationView::SetAfterImage(Picture sprite) { _after->SetResourceIcon(std::move(sprite)); }

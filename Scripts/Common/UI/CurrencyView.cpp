#include "Scripts/Common/UI/CurrencyView.h"

#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/ItemDescriptionWindow.h"

using namespace Engine;

COMPONENT(CurrencyView)
COMPONENT(CurrencyCostView)
COMPONENT(CurrencyFluctuationView)
FIELDS_IN(CurrencyView, Component, _resourceIcon, _amountText, _offSetObj, _viewButton, _plusButton,
          _grayOutPlusButton, _enoughOffset, _notEnoughOffset)
FIELDS_IN(CurrencyCostView, Component, _useCostText, _userAmountText, _iconImage, _btnCostDescription)
FIELDS_IN(CurrencyFluctuationView, Component, _before, _after, _reducedCurrencyColor)

static void OnlyOnClick(Component* owner, const Ptr<Button>& button, CurrencyView::Action onClick) {
  button->clicked.Clear();
  if (onClick) button->clicked.Add(owner, std::move(onClick));
}
static Ptr<Image> IconImage(Ptr<SceneObject> parent, float size) {
  auto image = Make::Box("ResourceIcon", parent, BoxStyle::Flat({}), {size, size});
  image->color = {0, 0, 0, 0};
  image->Get<Element>()->across = Place::CENTRE;
  image->preserveAspect = true;
  image->raycastTarget = false;
  return image;
}

// ---------------------------------------------------------------- CurrencyView
void CurrencyView::Build(const std::string&) {
  auto row = object()->GetOrAdd<Flow>();
  row->direction = Direction::ROW;
  row->spacing = {8, 0};
  row->padding = Sides::Of(10, 0);
  auto e = object()->GetOrAdd<Element>();
  e->wish.y = 60;
  e->across = Place::CENTRE;
  object()->GetOrAdd<Image>()->look = Make::ChipLook();
  object()->Get<Image>()->look.radius = 30;
  _viewButton = object()->Add<Button>();
  _resourceIcon = IconImage(object(), 48);
  _amountText =
      Make::Text("AmountText", object(), "",
                 {.size = 28, .weight = Weight::BOLD, .color = Palette::DEEP, .align = Align::RIGHT});
  _amountText->Get<Element>()->least.x = 96;
  _offSetObj = Make::Node("Offset", object(), {8, 8})->object();
  auto holder = Make::Node("PlusHolder", object(), {46, 46});
  holder->across = Place::CENTRE;
  auto plus = [&](const char* name, Make::Face face) {
    auto box = Make::Box(name, holder->object(), Make::FaceOf(face, 23), {46, 46});
    box->look.shadow = 0;
    Make::Icon("Symbol", box->object(), "add", 34, Make::InkOn(face));
    return box->object()->Add<Button>();
  };
  _plusButton = plus("PlusButton", Make::Face::PINK);
  _grayOutPlusButton = plus("GrayOutPlusButton", Make::Face::WHITE);
  _grayOutPlusButton->object()->SetActive(false);
  holder->object()->SetActive(false);
}
void CurrencyView::SetAmountText(int64_t amount) {
  SetAmountText(VantorTextFormat::ToRoundedItemAmountText(amount));
}
void CurrencyView::SetResourceIcon(Picture sprite, Color color) {
  ImageAttach::Clear(_resourceIcon, ImageAttach::Hide::COLOR);  // a load under way comes too late
  _resourceIcon->color = sprite ? color : Color{0, 0, 0, 0};
  _resourceIcon->sprite = std::move(sprite);
}
void CurrencyView::SetItemIcon(int itemId) {
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_resourceIcon, itemId);
}
void CurrencyView::SetPlusButton(Action onClick) {
  _plusButton->object()->parent()->SetActive(bool(onClick));
  if (_offSetObj) _offSetObj->SetActive(!onClick);
  OnlyOnClick(this, _plusButton, std::move(onClick));
}
void CurrencyView::SetGrayOutPlusButton(bool isGrayout, Action onClick) {
  if (!_grayOutPlusButton) return;
  _grayOutPlusButton->object()->SetActive(isGrayout);
  OnlyOnClick(this, _grayOutPlusButton, std::move(onClick));
}
void CurrencyView::SetViewEvent(Action onClick) { OnlyOnClick(this, _viewButton, std::move(onClick)); }

// ---------------------------------------------------------------- by item
using View = CurrencyViewExtensions::View;
static int64_t Owned(int itemId, int64_t amount) {
  return amount == CurrencyViewExtensions::OWNED ? UserItemManager::GetAmount(itemId, true) : amount;
}
View CurrencyViewExtensions::SetupByItem(View view, int itemId, int64_t amount,
                                         CurrencyView::Action onClickPlusButton) {
  auto& items = MasterData::Inst().MASTER_ITEM_LIST;
  if (!items.empty() && !items.Contains(itemId)) {
    Log::Write(LogType::ERROR, "mst_itemにitemIdが定義されていません");
    return view;
  }
  SetItemIcon(SetViewEventByItem(SetItemAmount(view, itemId, amount), itemId), itemId);
  view->SetPlusButton(std::move(onClickPlusButton));
  return view;
}
View CurrencyViewExtensions::SetItemIcon(View view, int itemId) {
  view->SetItemIcon(itemId);
  return view;
}
View CurrencyViewExtensions::SetItemAmount(View view, int itemId, int64_t amount) {
  view->SetAmountText(Owned(itemId, amount));
  return view;
}
View CurrencyViewExtensions::SetViewEventByItem(View view, int itemId, int64_t amount) {
  view->SetViewEvent([=] { ItemDescriptionWindow::Create(itemId, Owned(itemId, amount), 0, false); });
  return view;
}

// ---------------------------------------------------------------- CurrencyCostView
void CurrencyCostView::Build(const std::string&) {
  auto row = object()->GetOrAdd<Flow>();
  row->direction = Direction::ROW;
  row->spacing = {6, 0};
  row->padding = Sides::Of(18, 0);
  auto e = object()->GetOrAdd<Element>();
  e->wish.y = 52;
  e->across = Place::CENTRE;
  object()->GetOrAdd<Image>()->look = BoxStyle::Flat({70, 54, 98, 190}, 26);
  _btnCostDescription = object()->Add<Button>();
  _iconImage = IconImage(object(), 42);
  auto text = [&](const char* name, Color color) {
    return Make::Text(name, object(), "",
                      {.size = 27, .weight = Weight::BOLD, .color = color, .align = Align::RIGHT});
  };
  _userAmountText = text("UserAmountText", DEFAULT_COLOR);
  Make::Text("Slash", object(), "/", {.size = 24, .color = DEFAULT_COLOR});
  _useCostText = text("UseCostText", Palette::WHITE);
}
void CurrencyCostView::SetCurrencyText(int64_t useCost, int64_t userAmount) {
  _useCostText->text = VantorTextFormat::ToRoundedItemAmountText(useCost);
  _userAmountText->text = VantorTextFormat::ToRoundedItemAmountText(userAmount);
  _userAmountText->color = userAmount < useCost ? NOT_ENOUGH_COLOR : DEFAULT_COLOR;
}
void CurrencyCostView::SetIconImage(Picture sprite) {
  ImageAttach::Clear(_iconImage, ImageAttach::Hide::COLOR);
  _iconImage->color = sprite ? Color{} : Color{0, 0, 0, 0};
  _iconImage->sprite = std::move(sprite);
}
void CurrencyCostView::SetIconImage(int itemId) {
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_iconImage, itemId);
}
void CurrencyCostView::SetDescription(int itemId) {
  OnlyOnClick(this, _btnCostDescription, [itemId] { ItemDescriptionWindow::Create(itemId); });
}

// ---------------------------------------------------------------- CurrencyFluctuationView
void CurrencyFluctuationView::Build(const std::string& text) {
  auto row = object()->GetOrAdd<Flow>();
  row->direction = Direction::ROW;
  row->spacing = {24, 0};
  row->padding = Sides::Of(36, 16);
  row->along = Place::CENTRE;
  object()->GetOrAdd<Element>()->across = Place::CENTRE;
  object()->GetOrAdd<Image>()->look = BoxStyle::Flat(Palette::PAPER, 24);
  Make::Text("Caption", object(), text.empty() ? "所持数" : text, {.size = 26, .weight = Weight::BOLD});
  auto view = [&](const char* name) {
    auto v = SceneObject::Create(name, object())->Add<CurrencyView>();
    v->Build("");
    return v;
  };
  _before = view("Before");
  Make::Icon("Arrow", object(), "double_arrow", 40);
  _after = view("After");
  _after->ResourceIconObj()->SetActive(false);
}
void CurrencyFluctuationView::Output(int64_t before, int64_t after) {
  _before->SetAmountText(before);
  _after->SetAmountText(after);
  _after->SetEnough(true);
  if (after < 0) _after->SetAmountTextColor(_reducedCurrencyColor);
}
void CurrencyFluctuationView::Output(std::string before, std::string after) {
  _before->SetAmountText(std::move(before));
  _after->SetAmountText(std::move(after));
}
void CurrencyFluctuationView::SetActive(bool isActive) {
  _before->object()->SetActive(isActive);
  _after->object()->SetActive(isActive);
}
void CurrencyFluctuationView::SetAfterImage(Picture sprite) {
  _after->ResourceIconObj()->SetActive(true);
  _after->SetResourceIcon(std::move(sprite));
}

#include "Scripts/Common/UI/DropDownUI.h"

#include "Engine/Ui/Make.h"
#include "Scripts/Common/UI/CommonUIButton.h"

using namespace Engine;

COMPONENT(DropDownUI)
COMPONENT(DropDownUIItem)
COMPONENT(CommonUIDropdown)
FIELDS_IN(DropDownUIItem, Component, _textValue, _btnSelf)
FIELDS_IN(DropDownUI, Component, _textSelected, _btnOrderText, _btnSelected, _btnAllScreen, _btnOrder,
          _objRootItems, _rootItem, _items, _item)

// ---------------------------------------------------------------- the looks
static void AddText(Ptr<SceneObject> on, Ptr<Label>& label, Align align) {
  label = Make::Text("Text", on, "",
                     {.size = 26, .weight = Weight::BOLD, .color = Palette::DEEP, .align = align});
  label->Get<Element>()->grow = 1;
}
static Ptr<Button> Face(const char* name, Ptr<SceneObject> parent, float width) {
  auto row = Make::Line(name, parent, Direction::ROW, 6, Sides::Of(18, 0));
  row->Get<Element>()->wish = {width, 68};
  row->Get<Element>()->across = Place::CENTRE;
  row->object()->Add<Image>()->look = Make::FaceOf(Make::Face::WHITE, 34);
  return row->object()->Add<Button>();
}
void DropDownUIItem::Build(const std::string&) {
  auto row = object()->GetOrAdd<Flow>();
  row->padding = Sides::Of(20, 0);
  row->direction = Direction::ROW;
  object()->GetOrAdd<Element>()->wish.y = 58;
  object()->GetOrAdd<Image>()->look = BoxStyle::Flat(Palette::WHITE, 14);
  AddText(object(), _textValue, Align::LEFT);
  _btnSelf = object()->Add<CommonUIButton>();
  _btnSelf->Connect(object()->Add<Button>(), _textValue);
}
void DropDownUI::Build(const std::string&) {
  auto row = object()->GetOrAdd<Flow>();
  row->direction = Direction::ROW;
  row->spacing = {10, 0};
  object()->GetOrAdd<Element>()->across = Place::CENTRE;
  _btnSelected = Face("Selected", object(), 260);
  AddText(_btnSelected->object(), _textSelected, Align::LEFT);
  Make::Icon("Arrow", _btnSelected->object(), "expand_more", 34);
  _btnOrder = Face("Order", object(), 150);
  Make::Icon("Symbol", _btnOrder->object(), "swap_vert", 32);
  AddText(_btnOrder->object(), _btnOrderText, Align::CENTRE);

  auto panel = Make::Node("Items", object());
  panel->loose = true;
  panel->Fill();
  _objRootItems = panel->object();
  auto canvas = _objRootItems->Add<Canvas>();  // above everything round it
  canvas->overrideSorting = true;
  auto catcher = Make::Box("AllScreen", _objRootItems, BoxStyle::Flat(Color::Clear()), {4000, 4000});
  _btnAllScreen = catcher->object()->Add<Button>();
  _btnAllScreen->pressedScale = 1;
  auto list = Make::Line("Root", _objRootItems, Direction::COLUMN, 4, Sides::All(10));
  auto e = list->Get<Element>();
  e->anchorMin = e->anchorMax = {0, 0};
  e->pivot = {0, 1};
  e->position = {0, -8};
  e->fitWidth = e->fitHeight = true;
  list->object()->Add<Image>()->look = Make::CardLook();
  _rootItem = list->object();
  _item = SceneObject::Create("Item", object())->Add<DropDownUIItem>();
  _item->Build("");
  _item->object()->SetActive(false);
  _objRootItems->SetActive(false);
}

// ---------------------------------------------------------------- DropDownUIItem
void DropDownUIItem::SetSelectView(bool isSelect) {
  Get<Image>()->look = BoxStyle::Flat(isSelect ? Palette::MINT : Palette::WHITE, 14);
  _textValue->color = isSelect ? Palette::TEAL : Palette::DEEP;
}
void DropDownUIItem::SetButtonEvent(int index) {
  _btnSelf->Button()->OnlyOnClick(this, [this, index] { OnClickButton(index); });
}

// ---------------------------------------------------------------- DropDownUI
Ptr<DropDownUIItem> DropDownUI::Item(int index) const {
  return index >= 0 && index < int(_items.size()) ? _items[size_t(index)] : Ptr<DropDownUIItem>();
}
void DropDownUI::ConstructByStringList(const std::vector<std::string>& valueTextList, float layoutWidth) {
  _items.clear();
  _rootItem->DestroyChildren();
  for (auto& text : valueTextList) {
    auto item = _item->object()->Clone(_rootItem)->Get<DropDownUIItem>();
    item->object()->SetActive(true);
    item->SetValueText(text);
    item->SetSelectView(false);
    item->SetLayoutData(std::max(layoutWidth, 196.f));
    _items.push_back(item);
  }
  Construct();
}
void DropDownUI::Construct(int orderIndex) {
  _btnSelected->OnlyOnClick(this, [this] {
    SetScrollItemActive(!_objRootItems->active());
    for (int i = 0; i < int(_items.size()); ++i)
      if (auto item = Item(i)) item->SetSelectView(i == SelectedSortIndex);
  });
  _btnAllScreen->OnlyOnClick(this, [this] { SetScrollItemActive(false); });
  _btnOrder->OnlyOnClick(this, [this] { OnClickOrderButton(SelectedOrderIndex == 0 ? 1 : 0); });
  for (int i = 0; i < int(_items.size()); ++i) {
    auto item = Item(i);
    if (!item) continue;
    item->SetButtonEvent(i);
    item->OnClickButton.Clear();
    item->OnClickButton.Add(this, [this](int index) { SetItemSelected(index); });
  }
  OnClickOrderButton(orderIndex);
}
void DropDownUI::OnClickOrderButton(int orderIndex) {
  SelectedOrderIndex = orderIndex;
  _btnOrderText->text = orderIndex != 0 ? "昇順" : "降順";
  if (auto tell = OnChangedValueByOrderIndex) tell(orderIndex);
}
void DropDownUI::SetItemSelected(int index) {
  SelectedSortIndex = index;
  if (auto item = Item(index)) {
    _textSelected->text = item->TextValue();
    item->SetSelectView(true);
  }
  if (auto tell = OnChangedValueBySortIndex) tell(index);
  SetScrollItemActive(false);
}
void DropDownUI::SetScrollItemActive(bool active) {
  auto own = object()->GetInParents<Canvas>(), panel = _objRootItems->Get<Canvas>();
  if (active && own && panel) {  // above everything of the window or screen that it lies in
    panel->sortingLayer = own->sortingLayer;
    panel->sortingOrder = own->sortingOrder + 500;
  }
  _objRootItems->SetActive(active);
}
void DropDownUI::SetItemActive(int index, bool on) {
  if (auto item = Item(index)) item->object()->SetActive(on);
}

void CommonUIDropdown::OnClick(const Pointer& p) {
  Dropdown::OnClick(p);
  onClick();
}

/*
 * Runs a panel of entries and a button that flips the order. ConstructByStringList clones the
 * entries from a template and ends in Construct, which wires all buttons; with _items already
 * filled, Construct alone is enough. A tap on an entry comes back through its OnClickButton to
 * SetItemSelected, which stores the index, tells the listener and closes the panel.
 */
#include "Scripts/Common/UI/DropDownUI.h"

#include "Scripts/Common/UI/DropDownUIItem.h"

using namespace Engine;

COMPONENT(DropDownUI)
FIELDS_IN(DropDownUI, Component, _textSelected, _btnOrderText, _btnSelected, _btnAllScreen, _btnOrder,
          _objRootItems, _rootItem, _items, _item)

Ptr<DropDownUIItem> DropDownUI::Item(int index) const {
  // An index out of range gives an empty pointer, which the callers test before use.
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
    item->SetLayoutData(layoutWidth);
    _items.push_back(item);
  }
  Construct();
}

void DropDownUI::Construct(int orderIndex) {
  _btnSelected->OnlyOnClick(this, [this] {
    SetScrollItemActive(!_objRootItems->active());
    // Goes over all entries because SetItemSelected marks the new choice but leaves the mark on
    // the old one.
    for (int i = 0; i < int(_items.size()); ++i)
      if (auto item = Item(i)) item->SetSelectView(i == SelectedSortIndex);
  });
  _btnAllScreen->OnlyOnClick(this, [this] { SetScrollItemActive(false); });
  _btnOrder->OnlyOnClick(this, [this] { OnClickOrderButton(SelectedOrderIndex == 0 ? 1 : 0); });
  for (int i = 0; i < int(_items.size()); ++i) {
    auto item = Item(i);
    if (!item) continue;
    item->SetButtonEvent(i);
    // Without this, a second Construct would make one tap select twice.
    item->OnClickButton.Clear();
    item->OnClickButton.Add(this, [this](int index) { SetItemSelected(index); });
  }
  // Takes the same path as a click, so an order listener set beforehand is told during
  // construction.
  OnClickOrderButton(orderIndex);
}

void DropDownUI::OnClickOrderButton(int orderIndex) {
  SelectedOrderIndex = orderIndex;
  _btnOrderText->text = orderIndex != 0 ? "昇順" : "降順";
  // Called through a copy, so the listener may replace the member while it runs.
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
    // Read anew at each opening: with the canvas at order 20, the panel goes to 520.
    panel->sortingOrder = own->sortingOrder + PANEL_ORDER;
  }
  _objRootItems->SetActive(active);
}

void DropDownUI::SetItemActive(int index, bool on) {
  if (auto item = Item(index)) item->object()->SetActive(on);
}

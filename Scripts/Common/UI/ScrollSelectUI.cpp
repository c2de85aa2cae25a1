#include "Scripts/Common/UI/ScrollSelectUI.h"

#include "Scripts/Common/UI/CommonUIButton.h"

using namespace Engine;

COMPONENT(ScrollSelectUI)
FIELDS_IN(ScrollSelectUI, Component, _items, _item, _rootItem)

Ptr<CommonUIButton> ScrollSelectUI::At(int index) const {
  return index >= 0 && index < int(_items.size()) ? _items[size_t(index)] : Ptr<CommonUIButton>();
}

void ScrollSelectUI::ConstructByStringList(const std::vector<std::string>& texts) {
  _items.clear();
  _rootItem->DestroyChildren();
  for (auto& text : texts) {
    auto button = _item->object()->Clone(_rootItem)->Get<CommonUIButton>();
    button->object()->SetActive(true);
    button->Text()->text = text;
    _items.push_back(button);
  }
  Construct();
}

void ScrollSelectUI::Construct() {
  for (int i = 0; i < int(_items.size()); ++i)
    if (auto button = At(i)) button->Button()->OnlyOnClick(this, [this, i] { SetItemSelected(i); });
}

void ScrollSelectUI::SetItemSelected(int index) {
  if (index == SelectedIndex) return;
  if (auto before = At(SelectedIndex)) before->SetSelectButton(false);
  if (auto now = At(index)) now->SetSelectButton(true);
  SelectedIndex = index;
  if (auto tell = OnChangedValueByIndex) tell(index);
}

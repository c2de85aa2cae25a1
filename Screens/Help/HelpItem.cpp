#include "Screens/Help/HelpItem.h"

#include "Screens/Help/HelpSubItemButton.h"

using namespace Engine;

COMPONENT(HelpItem)
FIELDS_IN(HelpItem, Component, _title, _openButton, _closeButton, _subItemLayout, _template)

void HelpItem::Init(const MstHelp& itemData, Action<MstHelp> openSubItem) {
  _openSubItem = std::move(openSubItem);
  _title->text = itemData.title;
  _openButton->OnlyOnClick(this, [this, index = itemData.help_index] { return Open(index); });
  _closeButton->OnlyOnClick(this, [this] { SetOpen(false); });
}
Task<> HelpItem::Open(int helpIndex) {
  auto pages = co_await HelpAPI::LoadGetSubItemList(helpIndex, token());
  if (SubItemButtonList.empty()) CreateSubItems(pages);
  SetOpen(true);
}
void HelpItem::SetOpen(bool isOpen) {
  _subItemLayout->SetActive(isOpen);
  _closeButton->object()->SetActive(isOpen);
  _openButton->object()->SetActive(!isOpen);
}
void HelpItem::CreateSubItems(const HelpAPI::Items& pages) {
  for (auto& page : pages) {
    auto row = _template->object()->Clone(_subItemLayout);
    row->SetActive(true);
    SubItemButtonList.push_back(row->Get<HelpSubItemButton>());
    SubItemButtonList.back()->Init(page, _openSubItem);
  }
}
void HelpItem::ResetSubItemSelect() {
  for (auto& page : SubItemButtonList) page->OnSelect(false);
}

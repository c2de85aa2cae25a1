#include "Screens/Help/HelpSubItemButton.h"

using namespace Engine;

COMPONENT(HelpSubItemButton)
FIELDS_IN(HelpSubItemButton, Component, _bg, _title, _openButton, _bgColor, _selectedBgColor, _titleColor,
          _selectedTitleColor)

void HelpSubItemButton::Init(const MstHelp& itemData, Action<MstHelp> openSubItem) {
  _title->text = itemData.title;
  _openButton->OnlyOnClick(this, [this, itemData, openSubItem] {
    openSubItem(itemData);
    OnSelect(true);
  });
}
void HelpSubItemButton::OnSelect(bool active) {
  _bg->color = active ? _selectedBgColor : _bgColor;
  _title->color = active ? _selectedTitleColor : _titleColor;
}

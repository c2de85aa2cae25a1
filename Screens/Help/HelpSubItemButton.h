// The row of one page of the manual.
#pragma once
#include "Screens/Help/HelpAPI.h"

class HelpSubItemButton : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const MstHelp& itemData, Engine::Action<MstHelp> openSubItem);
  void OnSelect(bool active);

 private:
  Engine::Ptr<Engine::Image> _bg;
  Engine::Ptr<Engine::Label> _title;
  Engine::Ptr<Engine::Button> _openButton;
  Engine::Color _bgColor, _selectedBgColor, _titleColor, _selectedTitleColor;
};

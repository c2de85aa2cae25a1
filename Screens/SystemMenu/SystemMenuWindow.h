// The window around the settings.
#pragma once
#include "Screens/SystemMenu/SettingsPanel.h"
#include "Scripts/Common/Window/VantorWindow.h"

// A thin frame that owns no settings itself; Init must run before the panel shows anything useful.
class SystemMenuWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int tabIndex = ConstSettingPanel::SOUND_SETTING_PAGE_INDEX);

 private:
  Engine::Ptr<SettingsPanel> _settingPanel;
  Engine::Ptr<Engine::Button> _btnClose;
};

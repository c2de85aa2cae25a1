// The menu of the title: news, support, account transfer, repair, sound and help.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class TitleMenuWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  void OnCreate() override;

 private:
  void CloseSilently();
  Engine::Ptr<Engine::Button> _newsButton, _contactUsButton, _dataCoordinationButton,
      _resourceModifyingButton, _soundSettingButton, _helpButton;
};

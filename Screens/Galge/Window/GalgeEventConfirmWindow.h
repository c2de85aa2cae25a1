// Asks whether the day is to be spent on a position's event that is no battle.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class GalgeEventConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct WindowParam {
    bool IsAvailable = false;  // the stamina suffices
    std::string BgPath;
    Engine::Action<> OnDecide;
    std::string TxtMessage, TxtHeader, TxtDecide;
  };
  void Init(const WindowParam& param);

 private:
  Engine::Ptr<Engine::Button> _decideButton;
  Engine::Ptr<Engine::Label> _decideButtonText, _txtMessage, _txtHeader;
  Engine::Ptr<Engine::Image> _eventImage;
};

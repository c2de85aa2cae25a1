// Shows a gimmick, tells what it does, and asks whether to use it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class DungeonGimmickObjectWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct WindowParam {
    std::string Header, Message, YesText;
    Engine::Action<> OnResultYes;  // without it the window has no buttons
    bool IsAvailable = false;
    Engine::Ptr<Engine::SceneObject> Gimmick;  // its look is copied
  };
  void Init(const WindowParam& param);

 private:
  Engine::Ptr<Engine::Label> TxtHeader, TxtMessage, _yesButtonText;
  Engine::Ptr<Engine::Button> _yesButton, _noButton;
  Engine::Ptr<Engine::SceneObject> _gimmickIcon;
};

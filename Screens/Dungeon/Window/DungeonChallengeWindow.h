// Presents one dungeon, with a yes and a no whose meaning the caller decides.
#pragma once
#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Common/Window/WindowName.h"

class DungeonChallengeWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct WindowParam {
    ::MstDungeon MstDungeon;
    bool IsPlayDungeon = false;
    DungeonRewardLists Rewards;
    Engine::Action<> OnResultYes, OnResultNo;  // only the first closes the window
  };
  static void Create(WindowParam param, WindowName windowName);

 private:
  using VantorWindow::Init;
  void Init(const WindowParam& param);

  Engine::Ptr<Engine::Label> _textName, _textDescription;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonNo;
};

class EventChronicleChallengeWindow : public DungeonChallengeWindow {};  // the same for events

// Presents a dungeon, with two buttons whose meaning the caller decides.
#pragma once
#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Common/Window/WindowName.h"

class DungeonInfoView;

class DungeonChallengeWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct WindowParam {
    ::MstDungeon MstDungeon;
    bool IsPlayDungeon = false;
    int EventID = 0;
    DungeonRewardLists Rewards;
    std::string Title = "メニュー", TextYes = "続ける", TextNo = "リセット";  // as the map's menu says
    Engine::Action<> OnResultYes, OnResultNo;  // only the first closes the window
  };
  static void Create(WindowParam param, WindowName windowName);

 private:
  void SetDungeonInfoView(const WindowParam& param);
  void SetButtonEvent(Engine::Action<> onResultYes, Engine::Action<> onResultNo);

  Engine::Ptr<DungeonInfoView> _infoView;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonNo;
  Engine::Ptr<Engine::Label> _textTitle, _textYes, _textNo;
};

class EventChronicleChallengeWindow : public DungeonChallengeWindow {};  // the same for events

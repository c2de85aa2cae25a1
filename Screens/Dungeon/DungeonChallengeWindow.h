// Presents one dungeon, with a yes and a no whose meaning the caller decides.
#pragma once
#include "Scripts/Common/MasterData/MstDungeon.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/UserDungeon.h"
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Common/Window/WindowName.h"

class DungeonChallengeWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct WindowParam {
    ::MstDungeon MstDungeon;
    bool IsPlayDungeon = false;
    Table<UserDungeonReward> UserDungeonRewardList;
    Table<MstDungeonReward> MstDungeonRewardList;
    Table<MstDungeonRewardSet> MstDungeonRewardSetList;
    std::function<void()> OnResultYes;  // the window closes by itself
    std::function<void()> OnResultNo;  // it stays
  };
  static void Create(WindowParam param, WindowName windowName);

 private:
  using VantorWindow::Init;
  void Init(const WindowParam& param);

  Engine::Ptr<Engine::Label> _textName, _textDescription;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonNo;
};

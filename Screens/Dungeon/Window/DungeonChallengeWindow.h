// Presents a dungeon: as a question before a visit, and as the menu of one that has begun. What the two
// buttons do is for the caller to decide.
#pragma once
#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Scripts/Common/Window/VantorWindow.h"

class DungeonInfoView;

class DungeonChallengeWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct WindowParam {
    ::MstDungeon MstDungeon;
    bool IsPlayDungeon = false;
    int EventID = 0;
    DungeonRewardLists Rewards;
    Engine::Action<> OnResultYes, OnResultNo;  // only the first closes the window
  };
  void Init(const WindowParam& param);

 private:
  void SetDungeonInfoView(const WindowParam& param);
  void SetButtonEvent(Engine::Action<> onResultYes, Engine::Action<> onResultNo);

  Engine::Ptr<DungeonInfoView> _infoView;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonNo;
  Engine::Ptr<Engine::Label> _textTitle, _textButtonYes, _textButtonNo;
};

class EventChronicleChallengeWindow : public DungeonChallengeWindow {};  // the same for events

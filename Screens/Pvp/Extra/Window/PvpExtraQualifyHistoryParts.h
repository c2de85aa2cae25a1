// A past battle of the qualifying, with the way to its statistics and replay.
#pragma once
#include "Screens/Pvp/Extra/PvpExtraRecords.h"
#include "Screens/Pvp/Shared/PvpPlayerRow.h"

class PanelValueView;

class PvpExtraQualifyHistoryParts : public PvpPlayerRow {
 public:
  HAS_FIELDS
  void Init(const UserPvpExtraHistory& history);

 private:
  Engine::Ptr<PanelValueView> _point;
  Engine::Ptr<Engine::Label> _textWinPoint, _textLosePoint;
  Engine::Ptr<Engine::SceneObject> _rootWin, _rootLose;
  Engine::Ptr<Engine::Button> _buttonReplay;
};

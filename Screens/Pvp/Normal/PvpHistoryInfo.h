// A past battle of the normal league, with its statistics and, after a loss, the rematch.
#pragma once
#include "Screens/Pvp/Rival.h"
#include "Screens/Pvp/Shared/PvpPlayerRow.h"
#include "Scripts/Common/UserData/UserPvp.h"

class PanelValueView;

class PvpHistoryInfo : public PvpPlayerRow {
 public:
  HAS_FIELDS
  using Entry = std::pair<UserPvpHistory, Rival>;
  void Init(const Entry& entry, int userPoint, std::string numText, Engine::Action<Rival> moveBattleEvent);

 private:
  Engine::Ptr<Engine::Button> _btnBattle, _btnDetail;
  Engine::Ptr<Engine::SceneObject> _panelGetPoint, _rootRematch;
  Engine::Ptr<Engine::Label> _txtGetPoint, _txtNum, _txtOutcome;
  Engine::Ptr<PanelValueView> _txtChangePoint;
  Engine::Color _colWinPoint, _colLosePoint;
};

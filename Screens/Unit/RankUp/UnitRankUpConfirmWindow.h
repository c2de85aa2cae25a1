// Shows what the next rank makes of an idol and which crystals it takes, and raises her when the player
// agrees.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class RankChangeView;
class RankUpUsedMaterialsView;

class UnitRankUpConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // `materialDataList` has one item id for each crystal. `rankUpAction` runs as the result opens.
  void Init(int64_t rankUpBaseUserUnitId, std::vector<int> materialDataList, Engine::Action<> rankUpAction,
            int tutorialContentID);

 private:
  Engine::Task<> AsyncExecuteRankUp();
  Engine::Task<> ShowResult();

  Engine::Ptr<RankChangeView> _changeView;
  Engine::Ptr<RankUpUsedMaterialsView> _materialsView;
  Engine::Ptr<Engine::Button> _btn_executeRankUp, _btn_cancel;

  int64_t _baseUserUnitId = 0;
  int _nextUnitRank = 0, _tutorialContentID = 0;
  std::vector<int> _materialDataList;
  Engine::Action<> _rankUpAction;
};

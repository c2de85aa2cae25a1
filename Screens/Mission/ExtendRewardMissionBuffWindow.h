// Lists the permanent bonuses that the player has earned, kind by kind.
#pragma once
#include "Scripts/Common/MasterData/MstMission.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ExtendRewardMissionBuffScrollItem;

class ExtendRewardMissionBuffWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Numbers = Engine::Map<int, int>;
  void Init(const Numbers& buffValueDict, const Table<MstExtendRewardMission>& missions,
            const Numbers& buffCategoryItemDict);

 private:
  Engine::Ptr<ExtendRewardMissionBuffScrollItem> _scrollItem;
  Engine::Ptr<Engine::SceneObject> _textNon;
};

// The areas of one page.
#pragma once
#include "Screens/Pvp/Rival.h"
#include "Screens/PvpSurvival/AreaInfo.h"
#include "Scripts/Common/MasterData/Table.h"

class PvpSurvivalAreaItem;

class PvpSurvivalAreaView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<AreaInfo> OnClickArea;
  // The tables are needed only during the call, as a click carries its own copy of the area. Items
  // without an area are hidden.
  void SetAreaList(const Table<AreaInfo>& areaInfoList, const Table<Rival>& rivalDict, bool isLimitedBoost);

 private:
  std::vector<Engine::Ptr<PvpSurvivalAreaItem>> _areaItemList;  // by page index, from 1
};

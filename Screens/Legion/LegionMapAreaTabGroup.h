// A row of tabs: "ALL", and one for each area of the tour's map.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/Table.h"

struct MstLegionMapArea;

class LegionMapAreaTabGroup : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int ALL = 0;
  Engine::Action<int> OnChangeTab;  // gets the id of the area, or ALL
  void Init(const Table<MstLegionMapArea>& areas);
  void ChangeTabIndex(int index);
  int CurrentTabIndex() const { return _currentTabIndex; }

 private:
  struct LegionMapAreaTabItem {
    Engine::Ptr<Engine::Toggle> Tab;
    int areaId;
  };
  void AddTab(int areaId, const std::string& name);

  Engine::Ptr<Engine::Toggle> _tabTemplate;
  std::vector<LegionMapAreaTabItem> _tabList;
  int _currentTabIndex = 0;
};

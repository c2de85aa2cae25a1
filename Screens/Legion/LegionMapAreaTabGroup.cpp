/*
 * Builds a tab for ALL and one for each area with a positive id, and reports the chosen area
 * through OnChangeTab.
 */
#include "Screens/Legion/LegionMapAreaTabGroup.h"

#include "Scripts/Common/MasterData/MstLegionMap.h"

using namespace Engine;

FIELDS_IN(LegionMapAreaTabGroup, Component, _tabTemplate)

void LegionMapAreaTabGroup::Init(const Table<MstLegionMapArea>& areas) {
  for (auto& old : std::exchange(_tabList, {})) old.Tab->object()->Destroy();
  AddTab(ALL, "ALL");
  for (auto& area : areas)
    if (area.area_id > 0) AddTab(area.area_id, area.name);
  // Keeps the chosen index across a rebuild, clamped if there are fewer tabs now.
  ChangeTabIndex(_currentTabIndex);
}
void LegionMapAreaTabGroup::AddTab(int areaId, const std::string& name) {
  auto tab = _tabTemplate->object()->Clone(object());
  tab->name = Format("Area{0}", areaId);
  for (auto& label : tab->GetAll<Label>(true)) label->text = name;
  tab->SetActive(true);
  // The size before push_back is this tab's own index.
  tab->Get<Toggle>()->changed.Add(this, [this, index = int(_tabList.size())](bool isOn) {
    if (isOn) ChangeTabIndex(index);
  });
  _tabList.push_back({tab->Get<Toggle>(), areaId});
}
void LegionMapAreaTabGroup::ChangeTabIndex(int index) {
  if (_tabList.empty()) return;
  _currentTabIndex = std::clamp(index, 0, int(_tabList.size()) - 1);
  // Set silently, or the toggle would call ChangeTabIndex again.
  _tabList[_currentTabIndex].Tab->SetSilently(true);
  OnChangeTab(_tabList[_currentTabIndex].areaId);
}

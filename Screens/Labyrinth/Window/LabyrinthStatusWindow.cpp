#include "Screens/Labyrinth/Window/LabyrinthStatusWindow.h"

#include "Screens/Labyrinth/Window/LabyrinthUnitListPage.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/UserLabyrinthUnit.h"

using namespace Engine;

COMPONENT(LabyrinthStatusWindow)
FIELDS_IN(LabyrinthStatusWindow, VantorWindow, _toggleTab, _page)

Task<> LabyrinthStatusWindow::Prepare(Token) {
  _toggleTab->OnChangeTab = [this](int index) { ShowPage(PageIndex(index)); };
  _toggleTab->SetTabSelect(int(PageIndex::UNIT_LIST));
  ShowPage(PageIndex::UNIT_LIST);
  co_return;
}
void LabyrinthStatusWindow::ShowPage(PageIndex page) {
  auto units = UserLabyrinthUserUnit::GetJointUserLabyrinthUserUnitList();
  if (page == PageIndex::BUFF)
    std::erase_if(units, [](auto& unit) { return unit->laby_unit_group_id < 1; });
  else
    SortBy(
        units, [](auto& unit) { return -unit->UnitLevel(); }, [](auto& unit) { return -unit->UnitRank(); },
        [](auto& unit) { return unit->UnitId(); });
  _page->Show(std::move(units));
}

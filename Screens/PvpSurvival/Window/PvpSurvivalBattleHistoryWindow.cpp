/*
 * Shows one of the two lists in the response, according to the chosen tab.
 */
#include "Screens/PvpSurvival/Window/PvpSurvivalBattleHistoryWindow.h"

#include "Screens/PvpSurvival/Window/PvpSurvivalBattleHistoryItemView.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UI/ToggleTab.h"

using namespace Engine;

COMPONENT(PvpSurvivalBattleHistoryWindow)
FIELDS_IN(PvpSurvivalBattleHistoryWindow, PvpListWindow, _tab)

void PvpSurvivalBattleHistoryWindow::Init(const APIResult& lists,
                                          Action<PvpSurvivalBattleHistory> onShowStats) {
  // Captures copies, since it runs again at later tab changes. Tab 0 is defence, any other attack.
  const Action<int> show(this, [=, this](int tab) {
    ShowRows<PvpSurvivalBattleHistoryItemView>(
        lists[tab == 0 ? "DefenseHistoryList" : "AttackHistoryList"].As<Table<PvpSurvivalBattleHistory>>(),
        onShowStats);
  });
  _tab->Initialize();
  _tab->OnChangeTab = show;
  // Fills the first list directly, without waiting for a tab change.
  show(0);
}

#include "Screens/PvpSurvival/Window/PvpSurvivalSearchWindow.h"

#include "Screens/Pvp/Rival.h"
#include "Screens/Pvp/Shared/PvpRows.h"
#include "Screens/PvpSurvival/AreaInfo.h"
#include "Screens/PvpSurvival/Window/PvpSurvivalSearchOccupiedAreaView.h"
#include "Screens/PvpSurvival/Window/PvpSurvivalSearchVacantAreaView.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UI/ToggleTab.h"

using namespace Engine;

COMPONENT(PvpSurvivalSearchWindow)
FIELDS_IN(PvpSurvivalSearchWindow, VantorWindow, _tab, _vacantScrollRect, _occupiedScrollRect, _vacantList,
          _occupiedList, _vacantAreaViewItem, _occupiedAreaViewItem, _emptyUI, _buttonClose)

void PvpSurvivalSearchWindow::Init(const APIResult& found, bool isLimitedBoost, float vipBoostRatio,
                                   Action<int> goToPage) {
  auto select = [&](const AreaInfo& area) {
    return Action<>(this, [this, goToPage, page = area.page_id] {
      goToPage(page);
      Close();
    });
  };
  const auto holders = found["RivalList"].As<Table<Rival>>();
  for (auto& area : found["VacantAreaInfo"].Rows<AreaInfo>())
    PvpRows::Add(_vacantAreaViewItem, _vacantList, "Vacant")
        ->Init(area, isLimitedBoost, vipBoostRatio, select(area));
  for (auto& area : found["OccupiedAreaInfo"].Rows<AreaInfo>()) {
    auto* holder = holders.Find(&Rival::user_id, area.user_id);
    PvpRows::Add(_occupiedAreaViewItem, _occupiedList, "Occupied")
        ->Init(area, holder ? holder->power : area.total_power, select(area));
  }
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _tab->Initialize();
  _tab->OnChangeTab = Action<int>(this, [this](int tab) { ShowVacant(tab == 0); });
  ShowVacant(true);
}
void PvpSurvivalSearchWindow::ShowVacant(bool isVacant) {
  _vacantScrollRect->SetActive(isVacant);
  _occupiedScrollRect->SetActive(!isVacant);
  const bool isEmpty = (isVacant ? _vacantList : _occupiedList)->childCount() == 0;
  _emptyUI->text = !isEmpty ? "" : isVacant ? "空き枠がありません" : "ジャック可能な枠がありません";
}

#include "Screens/PartyEdit/PartyEditSideView.h"

#include "Screens/PartyEdit/CampBonusIcon.h"
#include "Screens/PartyEdit/PartyBonusDetailWindow.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

FIELDS_IN(PartyEditSideView, Component, _rootUnitParts, _unitParts, _textTotalPower, _campBonusIcon)

void PartyEditSideView::ShowTotals(int64_t totalPower) {
  _textTotalPower->text = totalPower < 0 ? "????????" : VantorTextFormat::ToRoundedStatusText(totalPower);
  std::vector<int> unitIds;
  for (auto& plate : _unitParts) unitIds.push_back(plate->UnitID());
  const auto [first, second] = PartyEditSceneUtil::GetBonusCampAndCountFromUnitIDList(unitIds);
  const auto type = PartyEditSceneUtil::GetPartyBonusShowTypeFromUnitIDList(unitIds);
  _campBonusIcon->SetCampAndMemberCount(first, second);
  _campBonusIcon->Btn()->OnlyOnClick(this, [type] { ShowWindow<PartyBonusDetailWindow>(type); });
}

void PartyEditSideView::ShowDragPreview(int drawnIndex, int targetIndex) {
  auto restOf = [this](int index) { return Plate(index).object()->parent()->Get<Element>()->position; };
  for (int i = 0; i < int(_unitParts.size()); ++i)
    if (i != drawnIndex)
      Plate(i).Get<Element>()->position = i == targetIndex ? restOf(drawnIndex) - restOf(i) : Vector2();
}
void PartyEditSideView::RestPlates() {
  for (auto& plate : _unitParts) {
    plate->Get<Element>()->position = {};
    plate->object()->parent()->SetAsLastSibling();
  }
}

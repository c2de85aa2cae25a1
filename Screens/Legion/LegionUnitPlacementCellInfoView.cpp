/*
 * Fills a panel with a venue's icon, name, level, energy, yield rank and the bonus an idol would
 * bring. Set shows the bonus first, and SetHasResident can change that part alone afterwards.
 */
#include "Screens/Legion/LegionUnitPlacementCellInfoView.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionPlacement.h"
#include "Screens/Legion/LegionTileIcon.h"

using namespace Engine;

COMPONENT(LegionUnitPlacementCellInfoView)
FIELDS_IN(LegionUnitPlacementCellInfoView, Component, _tileIcon, _txtName, _txtLevel, _txtEnergyAmount,
          _txtEnergyUp, _imgRank)

void LegionUnitPlacementCellInfoView::Set(const LegionCell& cell) {
  _tileIcon->Init(cell);
  // Assumes a resident; a caller that wants no bonus shown calls SetHasResident(false) after Set.
  SetHasResident(true);
  auto* object = LegionAPI::Inst()->FindObject(cell);
  if (!object) return;
  _txtName->text = object->name;
  _txtLevel->text = Format("Lv.{0}", object->object_level);
  _txtEnergyAmount->text = std::to_string(object->energy);
  LegionPlacement::ShowYieldLevel(_imgRank, *object);
}
void LegionUnitPlacementCellInfoView::SetHasResident(bool hasResident) {
  // The rate is a fraction, so 0.125 is shown as 12.5.
  _txtEnergyUp->text =
      Format("(+{0:00.0}%)", hasResident ? LegionAPI::Inst()->GetEnergyUpRateByPlace() * 100 : 0.f);
}

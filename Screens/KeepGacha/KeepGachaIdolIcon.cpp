#include "Screens/KeepGacha/KeepGachaIdolIcon.h"

#include "Scripts/Common/Icon/UnitListIcon.h"

using namespace Engine;

void KeepGachaIdolIcon::Show(int unitID, bool isGrey) {
  object()->SetActive(unitID != 0);
  if (unitID == 0) return;
  if (!_icon) _icon = UnitListIcon::Create(object(), Get<Element>()->width() / UnitListIcon::SIZE);
  object()->GetOrAdd<CanvasGroup>()->blocksTouches = false;
  _icon->Set(unitID, int(AppConstData::Unit::Rank::ELITE), 0);
  _icon->TxtUnitLevel()->text = "";
  _icon->SetBgGrayOut(isGrey);
}

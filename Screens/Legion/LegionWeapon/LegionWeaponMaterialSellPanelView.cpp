#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialSellPanelView.h"

using namespace Engine;

COMPONENT(LegionWeaponMaterialSellPanelView)
FIELDS_IN(LegionWeaponMaterialSellPanelView, Component, _buttonFall, _buttonRise, _buttonBulkFall,
          _buttonBulkRise, _slider)

void LegionWeaponMaterialSellPanelView::Init(int64_t minCount, int64_t maxCount,
                                             int64_t diffCountBySingleButton) {
  _minCount = minCount;
  _maxCount = maxCount;
  _slider->changed.Clear();
  _slider->wholeNumbers = true;
  _slider->SetRange(float(minCount), float(maxCount));
  _slider->changed.Add(this, [this](float value) { SetCount(int64_t(value)); });
  _buttonFall->OnlyOnClick(this, [=, this] { SetCount(CurrentCount.value() - diffCountBySingleButton); });
  _buttonRise->OnlyOnClick(this, [=, this] { SetCount(CurrentCount.value() + diffCountBySingleButton); });
  _buttonBulkFall->OnlyOnClick(this, [this] { SetCount(_minCount); });
  _buttonBulkRise->OnlyOnClick(this, [this] { SetCount(_maxCount); });
  SetCount(minCount);
}
void LegionWeaponMaterialSellPanelView::SetCount(int64_t count) {
  CurrentCount.Set(std::clamp(count, _minCount, _maxCount));
  _slider->SetSilently(float(CurrentCount.value()));
  _buttonRise->interactable = _buttonBulkRise->interactable = CanCountUp();
  _buttonFall->interactable = _buttonBulkFall->interactable = CanCountDown();
}

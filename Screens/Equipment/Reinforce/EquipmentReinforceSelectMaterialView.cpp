/*
 * Lists the manager's materials as icons and turns the reset button, the bulk button and the rank
 * toggles into calls on the manager. The amounts chosen are not kept here: when the manager raises
 * `OnValueChanged`, the icons update themselves. `Initialize` must run before
 * `RefreshMaterialList`, and the manager must already hold the materials that are to be listed.
 */
#include "Screens/Equipment/Reinforce/EquipmentReinforceSelectMaterialView.h"

#include "Screens/Equipment/Reinforce/EquipmentMaterialIcon.h"
#include "Screens/Equipment/Reinforce/EquipmentReinforceMaterialManager.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Const/EquipmentConst.h"

using namespace Engine;

COMPONENT(EquipmentReinforceSelectMaterialView)
FIELDS_IN(EquipmentReinforceSelectMaterialView, Component, _verticalList, _gridLayout, _buttonReset,
          _buttonBulkSelect, _bandToggles, _bandMaxRanks, _emptyTip)

static void PlayTapSound() { SoundManager::Inst()->PlayCommonSE("se_sys_button_go_light"); }

void EquipmentReinforceSelectMaterialView::Initialize(
    std::shared_ptr<EquipmentReinforceMaterialManager> manager) {
  _manager = std::move(manager);
  _verticalList->Init(*_gridLayout, _emptyTip);
  _manager->OnValueChanged.Add(
      this, [this] { _verticalList->ForEach<EquipmentMaterialIcon>([](auto icon) { icon->UpdateView(); }); });

  _buttonReset->OnlyOnClick(this, [this] { AskResetSelectedMaterial(); });
  _buttonBulkSelect->OnlyOnClick(this, [this] {
    PlayTapSound();
    _manager->BulkSelectToNextLevel();
  });
  // `band` is captured by value because the handler runs long after the loop has ended.
  for (size_t band = 0; band < _bandToggles.size(); ++band)
    _bandToggles[band]->changed.Add(this, [this, band](bool isOn) { OnBandToggled(band, isOn); });
}

void EquipmentReinforceSelectMaterialView::RefreshMaterialList(bool isReinforce) {
  // Set before the list is built, because the icon callback reads it, as do later taps on the
  // toggles.
  _isReinforce = isReinforce;
  _buttonBulkSelect->object()->SetActive(isReinforce);
  _verticalList->Show<EquipmentMaterialIcon>(_manager->MaterialList(),
                                             [this](auto& icon, auto& material, int index) {
                                               icon.object()->name = Format("Material{0}", index);
                                               icon.Set(_manager, material.groupId, _isReinforce);
                                             });
  _verticalList->PlayListAnimation();
  // A newly shown list starts with no band switched on and the amounts reset, whichever tab was
  // shown before.
  ResetEquipmentList();
}

void EquipmentReinforceSelectMaterialView::OnBandToggled(size_t band, bool isOn) {
  PlayTapSound();
  // With highest ranks 3 and 5, band 0 runs from `MIN_RANK` to 3 and band 1 from 4 to 5.
  // `_bandMaxRanks` needs an entry for each toggle, as `at` throws beyond its end.
  const int minRank = band > 0 ? _bandMaxRanks.at(band - 1) + 1 : int(EquipmentConst::MIN_RANK),
            maxRank = _bandMaxRanks.at(band);
  if (!isOn)
    _manager->BulkUnselectEquipmentByRank(minRank, maxRank);
  else if (_isReinforce)
    _manager->BulkSelectEquipmentByRankWithLimit(minRank, maxRank);
  else
    _manager->BulkSelectEquipmentByRank(minRank, maxRank);
}

void EquipmentReinforceSelectMaterialView::AskResetSelectedMaterial() {
  PlayTapSound();
  AskYesNo({.Title = "確認", .Message = "アイテムの選択状態をリセットします。\nよろしいですか？"})
      .IfYes(this, &EquipmentReinforceSelectMaterialView::ResetEquipmentList);
}

void EquipmentReinforceSelectMaterialView::ResetEquipmentList() {
  // An ordinary change would call `OnBandToggled`, which plays the tap sound and unselects the
  // band; the reset below already covers all bands at once.
  for (auto& toggle : _bandToggles) toggle->SetSilently(false);
  _manager->ResetUseAmount();
}

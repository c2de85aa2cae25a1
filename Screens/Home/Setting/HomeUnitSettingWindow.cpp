/*
 * Offers the player's units for one place and returns the chosen id through `onSubmit`. `Init`
 * works out which characters already stand on the page, then sets up the list and registers
 * `FilterAndSort`, which feeds it. `OnShowItem` derives each icon's state from `_selectedUnitId`
 * and `_blockedCharacterIds`, so `Select` only has to change the id and refresh the list.
 */
#include "Screens/Home/Setting/HomeUnitSettingWindow.h"

#include "Screens/Home/UserHomeSetting.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Unit/UnitFilterManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(HomeUnitSettingWindow)
FIELDS_IN(HomeUnitSettingWindow, VantorWindow, _verticalList, _unitFilterManager, _okBtn, _cancelBtn,
          _randomUnitIcon, _cellSize, _spacing, _columnCount)

static int CharacterOf(int unitId) {
  // 0 means no character: it is the result for any id without a master row.
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  return unit ? unit->character_id : 0;
}

void HomeUnitSettingWindow::Init(int unitId, const std::vector<int>& pageUnitIds, OnSubmit onSubmit) {
  _selectedUnitId = unitId;
  _anySelect = unitId != 0;
  // Blocking goes by character, so another costume of someone on the page is blocked too. The
  // edited place's own character is released, so her costume can be changed. For characters 5, 8
  // and an empty place, opened on the 5, the set goes from {0, 5, 8} to {0, 8} and then {8}. If 0
  // stayed in, the entry for anybody would be blocked as well.
  for (int standing : pageUnitIds) _blockedCharacterIds.insert(CharacterOf(standing));
  _blockedCharacterIds.erase(CharacterOf(unitId));
  _blockedCharacterIds.erase(0);

  _okBtn->interactable = _anySelect;
  _okBtn->OnlyOnClick(this, [this, onSubmit] {
    SoundManager::Inst()->PlayCommonSE("se_sys_button_go_light");
    onSubmit(_selectedUnitId);
    Close();
  });
  _cancelBtn->OnlyOnClick(this, [this] { Close(); });
  // The list must be initialised before the filter is registered, because `FilterAndSort` fills
  // it.
  SetupList();
  _unitFilterManager->SetFilter(FILTER_KEY, {this, &HomeUnitSettingWindow::FilterAndSort});
}
void HomeUnitSettingWindow::SetupList() {
  auto item = UnitListIcon::Create(object(), IconSize::CHOICE)->object();
  // The icon serves only as the template for the list, so it is kept out of sight.
  item->SetActive(false);
  _verticalList->Init(item, _cellSize, _spacing, _columnCount);
  _verticalList->IsPlayingAnimation = true;
}
void HomeUnitSettingWindow::FilterAndSort() {
  auto units = _unitFilterManager->Filter().GetUserUnitListAfterFiltering(false, false);
  SortBy(units, &UserUnit::unit_id);
  // Inserted after sorting, because the sort reads `unit_id` from every entry and a null one has
  // none.
  units.insert(units.begin(), nullptr);  // the first stands for anybody
  _verticalList->Show(std::move(units), this, &HomeUnitSettingWindow::OnShowItem);
}

void HomeUnitSettingWindow::OnShowItem(UnitListIcon& icon, const std::shared_ptr<UserUnit>& unit, int index) {
  const int unitId = unit ? unit->unit_id : ConstHomeSetting::RANDOM_UNIT_ID;
  icon.object()->name = Format("Idol{0}", index);
  if (!unit) {
    icon.SetBlank();
    icon.ImgIllustUnit()->sprite = _randomUnitIcon;
    icon.ImgIllustUnit()->color = {};
    icon.SetUnitImageView(true);
  } else if (icon.UserUnit() != unit) {
    // Reached only when the icon holds a different unit, so a refresh after a tap does not set it
    // up again.
    icon.Set(unit);
  }
  const bool isBlocked = _blockedCharacterIds.contains(CharacterOf(unitId));
  icon.ShowLevelText(0);
  icon.SetBgGrayOut(isBlocked);
  icon.SetSelectIndicatorActive(unitId == _selectedUnitId);
  // Blocked icons get a handler too, one that does nothing, so a reused icon does not keep an
  // earlier action.
  icon.RegisterOnClickAction([this, unitId, isBlocked] {
    if (!isBlocked) Select(unitId);
  });
}
void HomeUnitSettingWindow::Select(int unitId) {
  // A second tap deselects. If the place was empty at the start, OK then turns off; if it was
  // taken, OK stays on and submits 0, which empties the place.
  _selectedUnitId = unitId == _selectedUnitId ? 0 : unitId;
  _okBtn->interactable = _selectedUnitId != 0 || _anySelect;
  _verticalList->UpdateItemList();
}

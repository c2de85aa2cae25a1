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
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  return unit ? unit->character_id : 0;
}
static auto SharedFilter() {
  return GlobalUnitFilterCache::Inst().GetFilter(HomeUnitSettingWindow::FILTER_KEY, true);
}

void HomeUnitSettingWindow::Init(int unitId, const std::vector<int>& pageUnitIds, OnSubmit onSubmit) {
  _selectedUnitId = unitId;
  _anySelect = unitId != 0;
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
  _unitFilterManager->SetFilterKeepingChoice(FILTER_KEY);
  SharedFilter()->Subscribe(this, [this] { FilterAndSort(); });
  SetupList();
  FilterAndSort();
}
void HomeUnitSettingWindow::SetupList() {
  auto item = UnitListIcon::Create(object(), IconSize::CHOICE)->object();
  item->SetActive(false);
  _verticalList->Init(item, _cellSize, _spacing, _columnCount);
  _verticalList->IsPlayingAnimation = true;
  _verticalList->OnShowItem.Add(this, &HomeUnitSettingWindow::OnShowItem);
}
void HomeUnitSettingWindow::FilterAndSort() {
  _filterUserUnitList =
      SharedFilter()->GetUserUnitListAfterFiltering(UserData::Inst().USER_UNIT_LIST.Records());
  SortBy(_filterUserUnitList, &UserUnit::unit_id);
  _filterUserUnitList.insert(_filterUserUnitList.begin(), nullptr);
  _verticalList->SetItemCount(int(_filterUserUnitList.size()));
}

void HomeUnitSettingWindow::OnShowItem(Ptr<Element> item, int index) {
  auto icon = item->object()->GetInChildren<UnitListIcon>(true);
  auto& unit = _filterUserUnitList[size_t(index)];
  const int unitId = unit ? unit->unit_id : ConstHomeSetting::RANDOM_UNIT_ID;
  item->object()->name = Format("Idol{0}", index);
  if (!unit) {
    icon->SetBlank();
    icon->ImgIllustUnit()->sprite = _randomUnitIcon;
    icon->ImgIllustUnit()->color = {};
    icon->SetUnitImageView(true);
  } else if (icon->UserUnit() != unit) {
    icon->Set(unit);
  }
  const bool isBlocked = _blockedCharacterIds.contains(CharacterOf(unitId));
  icon->ShowLevelText(0);
  icon->SetBgGrayOut(isBlocked);
  icon->SetSelectIndicatorActive(unitId == _selectedUnitId);
  icon->RegisterOnClickAction([this, unitId, isBlocked] {
    if (!isBlocked) Select(unitId);
  });
}
void HomeUnitSettingWindow::Select(int unitId) {
  _selectedUnitId = unitId == _selectedUnitId ? 0 : unitId;
  _okBtn->interactable = _selectedUnitId != 0 || _anySelect;
  _verticalList->UpdateItemList();
}

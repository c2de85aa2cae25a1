#include "Screens/Gacha/Window/GachaUnitSelectWindow.h"

#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Unit/UnitFilterManager.h"
#include "Scripts/Common/Window/AskYesNo.h"

using namespace Engine;
using namespace AppConstData::Unit;

COMPONENT(GachaUnitSelectWindow)
COMPONENT(GachaSelectUnitSelectWindow)
FIELDS_IN(GachaUnitSelectWindow, VantorWindow, _btnSelectUnit, _closeButton, _textSelected, _verticalList,
          _unitFilterManager, _notFoundTips)

void GachaUnitSelectWindow::Init(std::vector<int> unitIds, Action<int> onSelect, int selectUnitId,
                                 int pageId) {
  SetUp(std::move(unitIds), std::move(onSelect), selectUnitId,
        Format("Gacha::GachaUnitSelectWindow_PageID_{0}", pageId));
}
void GachaUnitSelectWindow::SetUp(std::vector<int> unitIds, Action<int> onSelect, int selectUnitId,
                                  const std::string& filterKey) {
  _unitIds = std::move(unitIds);
  _btnSelectUnit->OnlyOnClick(this, [this, onSelect] {
    onSelect(_selectUnitId);
    Close();
  });
  _closeButton->OnlyOnClick(this, [this] { Close(); });
  _verticalList->Init(UnitListIcon::Template()->object(), _notFoundTips);
  _verticalList->IsPlayingAnimation = true;
  SelectUnit(selectUnitId);
  _unitFilterManager->SetFilter(filterKey, {this, &GachaUnitSelectWindow::SetUnitIconScrollView});
}
void GachaUnitSelectWindow::SetUnitIconScrollView() {
  UnitFilter::MstList units;
  for (int unitId : _unitIds)
    if (auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId)) units.push_back(unit);
  _verticalList->Show(_unitFilterManager->Filter().GetMstUnitListAfterFilteringByCamp(units), this,
                      &GachaUnitSelectWindow::OnShowUnitIcon);
}
void GachaUnitSelectWindow::OnShowUnitIcon(UnitListIcon& icon, const MstUnit* unit) {
  const int unitId = unit->unit_id;
  icon.Set(unitId, int(Rank::ELITE), 1);
  icon.TxtUnitLevel()->text = "";
  icon.SetSelectIndicatorActive(unitId == _selectUnitId);
  icon.SetOnClickEvent([this, unitId] { OnClickUnit(unitId); });
}
// An idol who can never reach the highest ranks is chosen only after a warning.
void GachaUnitSelectWindow::OnClickUnit(int unitId) {
  SoundManager::Inst()->PlayButtonSE();
  auto& unit = *MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  if (Grade(unit.grade) > Grade::Grade2) return SelectUnit(unitId);
  AskYesNo({.Title = WarningTitle(),
            .Message = Format("{0}【{1}】は{2}ランクの衣装です。\n{2}ランクの最高ランクは{3}"
                              "までになります。\n本当に選択しますか？",
                              unit.name, unit.dress_name, GradeTextDict.GetOrDefault(Grade(unit.grade), ""),
                              RankTextDict.GetOrDefault(MaxRank_Grade.GetOrDefault(unit.grade), ""))})
      .IfYes(this, [this, unitId] { SelectUnit(unitId); });
}
void GachaUnitSelectWindow::SelectUnit(int unitId) {
  _selectUnitId = unitId;
  _btnSelectUnit->interactable = unitId != 0;
  _textSelected->text = GiftData::GetGiftName(GiftData::GiftType::UNIT, unitId);
  _verticalList->ForEach<UnitListIcon>(
      [unitId](auto icon) { icon->SetSelectIndicatorActive(icon->UnitId() == unitId); });
}

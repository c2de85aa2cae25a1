#include "Screens/Unit/RankUp/RankUpSelectMaterialWindow.h"

#include "Screens/Unit/LessonRoom/ItemRankUpConfirmWindow.h"
#include "Screens/Unit/RankUp/RankUpMaterialsView.h"
#include "Screens/Unit/RankUp/RankUpSkeletonView.h"
#include "Screens/Unit/RankUp/SelectableRankUpItemIcon.h"
#include "Screens/Unit/RankUp/UnitNameView.h"
#include "Screens/Unit/RankUp/UnitRankUpConfirmWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(RankUpSelectMaterialWindow)
FIELDS_IN(RankUpSelectMaterialWindow, VantorWindow, _skeletonView, _targetInfo, _targetUnitListIcon,
          _targetResultUnitListIcon, _targetRankUpItemIcon, _targetResultRankUpItemIcon, _rankUpMaterialsView,
          _verticalListItem, _gridLayout, _textEmptyListIndicator, _buttonRankUp, _buttonClose)

void RankUpSelectMaterialWindow::Init(bool isUnitRankUp, int64_t userTargetId,
                                      const std::vector<int>& rankUpItemIds,
                                      std::function<void()> onCloseEvent, int tutorialContentID) {
  _isUnitRankUp = isUnitRankUp;
  _userTargetId = userTargetId;
  _onCloseEvent = std::move(onCloseEvent);
  _tutorialContentID = tutorialContentID;
  _buttonRankUp->OnlyOnClick(this, [this] { OnClickRankUpBtn(); });
  _buttonClose->OnlyOnClick(this, [this] { Close(); });

  _selection = {isUnitRankUp ? ShowTargetUnit() : ShowTargetCrystal(), rankUpItemIds};
  _rankUpMaterialsView->Init(_selection.Slots());
  InitScrollViewItem();
  UpdateView();
}
void RankUpSelectMaterialWindow::Close() {
  if (auto onClose = std::exchange(_onCloseEvent, {})) onClose();
  _skeletonView->Hide();
  VantorWindow::Close();
}

RankUpSelectMaterialWindow::Target RankUpSelectMaterialWindow::ShowTargetUnit() {
  auto unit = UserData::Inst().GetUserUnitById(_userTargetId);
  if (!unit) return {};
  for (auto& icon : {_targetUnitListIcon, _targetResultUnitListIcon}) icon->object()->SetActive(true);
  _targetUnitListIcon->Set(unit);
  _targetResultUnitListIcon->Set(unit->unit_id, unit->rank + 1, unit->ReferenceLevel(), false, 0, false, 0, 0,
                                 unit->interior_skill_level());
  const Target target{.unitId = unit->unit_id, .campId = int(unit->CampId()), .rank = unit->rank};
  ShowTargetInfo(target, unit->interior_skill_level());
  return target;
}
RankUpSelectMaterialWindow::Target RankUpSelectMaterialWindow::ShowTargetCrystal() {
  const int itemId = int(_userTargetId);
  const Target target{UtilRankUp::ItemUnitId(itemId), UtilRankUp::ItemCamp(itemId),
                      UtilRankUp::ItemUnitRank(itemId), itemId};
  _targetRankUpItemIcon->Init(itemId, 0);
  _targetResultRankUpItemIcon->Init(UtilRankUp::GetRankUpItemId(target.unitId, target.rank + 1), 0);
  for (auto& icon : {_targetRankUpItemIcon, _targetResultRankUpItemIcon}) {
    icon->object()->SetActive(true);
    icon->SetDescriptionEvent();
  }
  ShowTargetInfo(target, 0);
  return target;
}
void RankUpSelectMaterialWindow::ShowTargetInfo(const Target& target, int interiorSkillLevel) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(target.unitId);
  if (!unit) return;
  _targetInfo->Show(*unit, target.rank, interiorSkillLevel);
  _skeletonView->ShowWaiting(target.unitId, false);
}

void RankUpSelectMaterialWindow::InitScrollViewItem() {
  _verticalListItem->Init(*_gridLayout);
  _verticalListItem->IsPlayingAnimation = true;
  _verticalListItem->OnShowItem.Add(this, &RankUpSelectMaterialWindow::ShowItem);
  _verticalListItem->SetItemCount(int(_selection.Candidates().size()));
  _textEmptyListIndicator->SetActive(_selection.Candidates().empty());
}
void RankUpSelectMaterialWindow::ShowItem(Ptr<Element> row, int index) {
  auto change = [this](void (RankUpMaterialSelection::*step)(int)) {
    return Action<int>(this, [this, step](int itemId) {
      (_selection.*step)(itemId);
      UpdateView();
    });
  };
  auto cell = row->Get<SelectableRankUpItemIcon>();
  auto [itemId, amount] = _selection.Candidates().at(size_t(index));
  cell->Init(itemId, amount, change(&RankUpMaterialSelection::Add), change(&RankUpMaterialSelection::Remove));
  ShowCellState(*cell);
}
void RankUpSelectMaterialWindow::ShowCellState(SelectableRankUpItemIcon& cell) const {
  const int64_t chosen = _selection.CountOf(cell.ItemId());
  cell.SetUseAmount(chosen);
  cell.SetActiveSelectBtn(!_selection.IsFilled(), true);
  cell.ShowGrayOut(_selection.IsFilled() && chosen == 0);
}
void RankUpSelectMaterialWindow::UpdateView() {
  const bool isFilled = _selection.IsFilled();
  _rankUpMaterialsView->UpdateView(_selection.Chosen(), false, _selection.NeededItemId());
  _buttonRankUp->interactable = isFilled;
  _targetResultUnitListIcon->ShowGrayoutView(!isFilled);
  _targetResultRankUpItemIcon->ShowGrayoutView(!isFilled);
  _verticalListItem->ForEach<SelectableRankUpItemIcon>([this](auto cell) { ShowCellState(*cell); });
}

void RankUpSelectMaterialWindow::OnClickRankUpBtn() {
  const Action<> close(this, &RankUpSelectMaterialWindow::Close);
  if (_isUnitRankUp)
    ShowWindow<UnitRankUpConfirmWindow>(_userTargetId, _selection.Chosen(), close, _tutorialContentID);
  else
    ShowWindow<ItemRankUpConfirmWindow>(int(_userTargetId), _selection.Chosen(), close);
}

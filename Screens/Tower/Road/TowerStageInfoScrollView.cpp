#include "Screens/Tower/Road/TowerStageInfoScrollView.h"

#include "Screens/Tower/Road/TowerStageItemView.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

FIELDS_IN(TowerStageInfoScrollView, Component, _scrollRect, _towerStageItemViewTemplate, _verticalList,
          _padding, _showRowSize, _skeletonOffset)

void TowerStageInfoScrollView::Init(TowerAPI::Shared towerAPI) {
  _towerAPI = std::move(towerAPI);
  auto row = _towerStageItemViewTemplate->Get<Element>();
  _verticalList->Init(row->object(), row->size, {}, 1, _showRowSize);
  _verticalList->SetPadding(_padding);
}
void TowerStageInfoScrollView::SetView(const UserTower& userTower, ScrollTargetType targetType,
                                       int targetStageId) {
  _userTower = userTower;
  _isLastArea = _towerAPI->MstTowerArea.is_max_section;
  _towerStageList = _towerAPI->MstTowerStageList;
  std::ranges::stable_sort(_towerStageList, std::greater(), &MstTowerStage::floor_id);
  _verticalList->Show(_towerStageList, this, &TowerStageInfoScrollView::OnShowItem);
  ScrollToTarget(targetType, targetStageId);
}
void TowerStageInfoScrollView::OnShowItem(TowerStageItemView& row, const MstTowerStage& stage) {
  const MstTowerArea& area = _towerAPI->MstTowerArea;
  const int campId = _userTower.camp_id, stageId = stage.floor_id;
  const bool isLowest = stageId == _towerStageList.back().floor_id;
  const bool isHighest = stageId == _towerStageList.front().floor_id;
  auto* neighbors = _towerAPI->UserTowerNeighborDict.Find(stageId);
  row.Init(_towerAPI, {.CampId = campId,
                       .StageId = stageId,
                       .IconPath = isLowest    ? area.first_stage_icon_path
                                   : isHighest ? area.last_stage_icon_path
                                               : area.middle_stage_icon_path,
                       .IsCleared = stageId < _userTower.next_floor_id,
                       .CanChangeNextArea = isHighest && !area.is_max_section,
                       .CanChangePrevArea = isLowest && !area.is_min_section,
                       .IsLastStage = isHighest && area.is_max_section,
                       .Neighbors = neighbors ? *neighbors : TowerAPI::Challengers{},
                       .OnStartBattle = {this, [=, this] { OnStartBattle(campId, stageId); }},
                       .OnNextArea = {this, [this] { OnNextArea(); }},
                       .OnPrevArea = {this, [this] { OnPrevArea(); }}});
}

float TowerStageInfoScrollView::RowHeight() const {
  return _towerStageItemViewTemplate->Get<Element>()->size.y;
}
float TowerStageInfoScrollView::GetStageScrollPosition(int targetStageId) const {
  for (int index = int(_towerStageList.size()) - 1; index > 0; --index)
    if (_towerStageList[index].floor_id == targetStageId) return RowHeight() * float(index);
  return 0;
}
float TowerStageInfoScrollView::GetRoadTop() const {
  return _isLastArea ? _padding.top - _scrollRect->content->position.y : -_padding.top;
}
void TowerStageInfoScrollView::ScrollToTarget(ScrollTargetType targetType, int targetStageId) {
  _scrollRect->StopMovement();
  if (targetType == ScrollTargetType::TargetStage)
    _scrollRect->content->position.y =
        GetStageScrollPosition(targetStageId ? targetStageId : _userTower.next_floor_id);
  else
    _scrollRect->SetVerticalNormalizedPosition(targetType == ScrollTargetType::Top ? 1 : 0);
  _verticalList->UpdateItemList(false);
}
void TowerStageInfoScrollView::SetSkeletonAsChild(int targetStageId, Ptr<Element> skeletonTransform) {
  skeletonTransform->object()->SetParent(_scrollRect->content->object());
  skeletonTransform->SetAnchors(0, 1, 0, 1);
  skeletonTransform->position = {_skeletonOffset.x,
                                 -GetStageScrollPosition(targetStageId) - RowHeight() - _skeletonOffset.y};
}
Tween TowerStageInfoScrollView::GetStageClearTween(int prevStageId, int nextStageId, float duration) {
  auto content = _scrollRect->content;
  content->position.y = GetStageScrollPosition(prevStageId);
  return Animate(this, content->position.y, GetStageScrollPosition(nextStageId), duration,
                 [content](float y) { content->position.y = y; });
}

#include "Screens/DispatchMission/DispatchMissionUnitSelectWindow.h"

#include "Screens/DispatchMission/DispatchMissionAutoController.h"
#include "Screens/DispatchMission/DispatchMissionTopWindow.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MstDispatchMission.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Unit/UnitFilterManager.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(DispatchMissionUnitSelectWindow)
FIELDS_IN(DispatchMissionUnitSelectWindow, VantorWindow, _textMissionTitle, _textMissionDescription,
          _txtUnitRank, _textLeftNum, _rewardIcon, _campLamps, _unitRankLabel, _checkIcon, _notExistIndicator,
          _slotIconTemplate, _verticalList, _contentLayoutGroup, _unitFilterManager, _buttonDispatch,
          _buttonAutoSelect, _rankLabelColors)

static void ShowInSlot(UnitListIcon& slot, int64_t userUnitId) {
  slot.Set(userUnitId);
  slot.SetPlusIndicator(userUnitId == 0);
}

void DispatchMissionUnitSelectWindow::Init(Ptr<DispatchMissionTopWindow> parentManager,
                                           const MstDispatchMission& job, DispatchMissionLineup lineup) {
  _parentManager = parentManager;
  _lineup = std::move(lineup);
  _team = DispatchMissionTeam(job);
  SetBaseInfo();
  for (int i = 0; i < _team.Size(); ++i) {
    auto slot = _selectCharaListIconList.emplace_back(CopyView(_slotIconTemplate));
    ShowInSlot(*slot, 0);
    slot->SetOnClickEvent([this, slot] { OffSelectUnit(slot->UserUnitId()); });
  }
  _verticalList->Init(*_contentLayoutGroup, _notExistIndicator);
  _unitFilterManager->SetFilter(FILTER_KEY, {this, &DispatchMissionUnitSelectWindow::SetUnitIconScrollView});
  _buttonDispatch->OnlyOnClick(this, &DispatchMissionUnitSelectWindow::Dispatch);
  _buttonAutoSelect->OnlyOnClick(this, &DispatchMissionUnitSelectWindow::AutoSelect);
  UpdateSelectState();
}
void DispatchMissionUnitSelectWindow::SetBaseInfo() {
  using namespace AppConstData::Unit;
  auto& job = _team.Job();
  _textMissionTitle->text = job.name;
  _textMissionDescription->text = WithLineBreaks(job.description);
  _lineup.ShowReward(job, *_rewardIcon);
  if (auto* name = RankTextDict.Find(Rank(job.unit_rank))) _txtUnitRank->text = std::string(*name) + "以上";
  if (int above = job.unit_rank - int(Rank::RARE); above >= 0 && size_t(above / 2) < _rankLabelColors.size())
    _unitRankLabel->color = _rankLabelColors[size_t(above / 2)];
  for (size_t i = 0; i < _campLamps.size(); ++i) {
    const int camp = _team.Camps().at(i);
    _campLamps[i].icon->object()->SetActive(camp > 0);
    _campLamps[i].icon->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(camp);
  }
}

void DispatchMissionUnitSelectWindow::SetUnitIconScrollView() {
  auto units = _unitFilterManager->Filter().GetUserUnitListAfterFiltering(false, false);
  SortBy(
      units, &UserUnit::CampId, [](auto& unit) { return unit->MstUnit()->character_id; }, &UserUnit::unit_id);
  _verticalList->Show<UnitListIcon>(std::move(units), [this](UnitListIcon& icon, auto& unit) {
    icon.Set(unit);
    DisplayUnitIcon(icon);
  });
}
void DispatchMissionUnitSelectWindow::DisplayUnitIcon(UnitListIcon& icon) {
  const auto unit = icon.UserUnit();
  const bool isChosen = _team.Has(unit->user_unit_id);
  const bool isBarred = _lineup.IsOnAJob(unit->user_unit_id) || (!isChosen && _team.HasCopyOf(*unit));
  icon.SetSelectIndicatorActive(isChosen);
  icon.SetBgGrayOut(isBarred);
  icon.SetOnClickEvent([=, this] {
    if (isChosen)
      OffSelectUnit(unit->user_unit_id);
    else if (!isBarred)
      OnSelectUnit(unit);
  });
}

void DispatchMissionUnitSelectWindow::OnSelectUnit(std::shared_ptr<UserUnit> unit) {
  _team.Add(std::move(unit));
  for (size_t i = 0; i < _selectCharaListIconList.size(); ++i)
    ShowInSlot(*_selectCharaListIconList[i], i < _team.Units().size() ? _team.Units()[i]->user_unit_id : 0);
  UpdateSelectState();
}
// The others keep their places until the next one is chosen.
void DispatchMissionUnitSelectWindow::OffSelectUnit(int64_t userUnitId) {
  _team.Remove(userUnitId);
  for (auto& slot : _selectCharaListIconList)
    if (slot->UserUnitId() == userUnitId) ShowInSlot(*slot, 0);
  UpdateSelectState();
}
void DispatchMissionUnitSelectWindow::AutoSelect() {
  const auto results =
      DispatchMissionAutoController::GetDispatchMissionAutoData({_team.Job()}, _lineup, false);
  if (results.empty() || results.front().SelectedUserUnitList.empty())
    return void(Tell("所属アイドルが営業の条件を満たしていません"));
  _team.Clear();
  for (auto& unit : results.front().SelectedUserUnitList) OnSelectUnit(unit);
}
void DispatchMissionUnitSelectWindow::UpdateSelectState() {
  for (size_t i = 0; i < _campLamps.size(); ++i) _campLamps[i].met->SetActive(_team.CampsMet().at(i));
  _textLeftNum->text = Format("{0}/{1}", _team.RankedCount(), _team.Job().unit_rank_num);
  _checkIcon->SetActive(_team.IsRankMet());
  _buttonDispatch->interactable = _team.IsReady();
  _verticalList->ForEach<UnitListIcon>([this](auto icon) { DisplayUnitIcon(*icon); });
}
void DispatchMissionUnitSelectWindow::Dispatch() {
  if (!_parentManager || IsCloseCalled()) return;
  SoundManager::Inst()->PlayCommonSE("se_sys_button_go");
  _parentManager->Dispatch(_team.Job().dispatch_index, _team.Units()).Forget();
  Close();
}

#include "Screens/Unit/LessonRoom/RankUpManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Unit/LessonRoom/BulkRankUpPicker.h"
#include "Screens/Unit/LessonRoom/BulkRankUpSelectWindow.h"
#include "Screens/Unit/LessonRoom/UnitRankUpSceneManager.h"
#include "Screens/Unit/RankUp/GrowthSyncRules.h"
#include "Screens/Unit/RankUp/GrowthSyncSelectPartnerWindow.h"
#include "Screens/Unit/RankUp/RankUpSelectMaterialWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Unit/CampTabs.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using AppConstData::Unit::Camp;

COMPONENT(RankUpManager)
FIELDS_IN(RankUpManager, BaseLessonRoomTemplate, _buttonGoToUnit, _btn_executeBulkRankUp, _toggleTab,
          _badgeUnitList, _badgeItemList, _emptyUnitListIndicator, _emptyItemListIndicator, _verticalListUnit,
          _verticalListItem, _unitGrid, _itemGrid, _campTabs, _gradeSRFilterButton)

static constexpr const char *INCLUDE_GRADE_SR_KEY = "unit_rank_up_exist_grade_ssr_unit",
                            *PARAM_KEY_LIST = "rankUpList", *PARAM_KEY_CAMP = "rankUpCamp";

Task<> RankUpManager::Construct() {
  auto& parameters = ParentManager->Parameters();
  _tutorialContentID = parameters.Take<int>(AppConstData::ContentRelease::KEY_TUTORIAL);
  if (_tutorialContentID != 0)
    Common::Inst()->AdvManager->SetEventOnEndTutorial(
        [me = Ptr(this)] { return me ? me->EndTutorial() : Done(); });
  _btn_executeBulkRankUp->OnlyOnClick(this, &RankUpManager::OnClickButton_ExecuteBulkRankUp);
  _buttonGoToUnit->OnlyOnClick(this, GoToUnit);
  for (auto& item : MasterData::Inst().MASTER_ITEM_LIST)
    if (UtilRankUp::IsUnitRankUpItem(item.item_id)) _mstRankUpItemIds.push_back(item.item_id);
  InitGradeFilter();
  InitScrollViews();
  _toggleTab->Initialize();
  _toggleTab->OnChangeTab = [this](int index) { SelectTabEvent(index); };
  _campTabs->Init(int(Camp::ALL), [this](int) { Refresh(); });
  RestorePlace(parameters);
  OpenSelectedUnit(parameters);
  co_return;
}
void RankUpManager::RestorePlace(const SceneParameters& parameters) {
  _isUnitRankUp = parameters.GetValue(PARAM_KEY_LIST, TabUnit) == TabUnit;
  _toggleTab->ChangeTabIndexWithoutEvent(_isUnitRankUp ? TabUnit : TabItem);
  _campTabs->Select(parameters.GetValue(PARAM_KEY_CAMP, int(Camp::ALL)));
}
void RankUpManager::KeepPlace() {
  auto& parameters = ParentManager->Parameters();
  parameters.SetValue(PARAM_KEY_LIST, _isUnitRankUp ? TabUnit : TabItem);
  parameters.SetValue(PARAM_KEY_CAMP, _campTabs->Selected());
}
Task<> RankUpManager::Show() {
  Refresh();
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("CharaRankUp"); });
  co_return;
}
void RankUpManager::Hide() { Common::Inst()->GlobalMenu()->HideHelpButton(); }

void RankUpManager::InitGradeFilter() {
  _gradeSRFilterButton->Initialize(Common::Inst()->SharedPrefs->Get(INCLUDE_GRADE_SR_KEY, false));
  _gradeSRFilterButton->OnChangeMode().changed.Add(
      this, [](bool isOn) { Common::Inst()->SharedPrefs->Set(INCLUDE_GRADE_SR_KEY, isOn); });
}
void RankUpManager::InitScrollViews() {
  _verticalListUnit->Init(*_unitGrid, _emptyUnitListIndicator);
  _verticalListItem->Init(*_itemGrid, _emptyItemListIndicator);
  _verticalListUnit->KeepsPlace = true;
  _verticalListUnit->IsPlayingAnimation = _verticalListItem->IsPlayingAnimation = true;
}
void RankUpManager::OpenSelectedUnit(SceneParameters& parameters) {
  constexpr const char *ID = "selectedUserUnitRefId", *TYPE = "selectedUserUnitRefType";
  if (!parameters.ContainsKey(ID) || !parameters.ContainsKey(TYPE)) return;
  auto unit =
      UserData::Inst().GetUserUnitContainSample(parameters.Take<int64_t>(ID), parameters.Take<int>(TYPE));
  if (unit) OnClickUnit(unit);
}
Task<> RankUpManager::EndTutorial() {
  co_await Server::Change("UnitReinforce", "tutorialRankUpEnd").With(token());
  Refresh();
  _tutorialContentID = 0;
  Common::Inst()->ClearMissionInfo.CanDisplay = true;
}
Task<> RankUpManager::GoToUnit() {
  co_await ScreenFlows::Open(ScreenName::Unit);
  co_await Common::Inst()->WindowManager->CloseAllWindow();
}

// ---------------------------------------------------------------- lists
void RankUpManager::SelectTabEvent(int tabIndex) {
  _isUnitRankUp = tabIndex == TabUnit;
  if (!_isUnitRankUp && Camp(_campTabs->Selected()) == Camp::PASCUE) _campTabs->Select(int(Camp::ALL));
  Refresh();
}
void RankUpManager::Refresh() {
  _rankUpItemList = UtilRankUp::GetOwnedCrystals();
  KeepPlace();
  UpdateView();
  if (_isUnitRankUp)
    UpdateScrollViewUnit();
  else
    UpdateScrollViewItem();
}
void RankUpManager::UpdateView() {
  _campTabs->SetInteractable(int(Camp::PASCUE), _isUnitRankUp);
  _verticalListUnit->object()->parent()->SetActive(_isUnitRankUp);
  _gradeSRFilterButton->object()->SetActive(_isUnitRankUp);
  _verticalListItem->object()->parent()->SetActive(!_isUnitRankUp);
  _badgeUnitList->SetActive(UtilRankUp::IsExistCanRankUpUnit(_rankUpItemList));
  _badgeItemList->SetActive(UtilRankUp::IsExistCanRankUpItem(_rankUpItemList));
  ParentManager->UpdateTabBadge();
}
void RankUpManager::UpdateScrollViewUnit() {
  auto units = UserData::Inst().GetUserUnitContainOnlyArcanaSampleList();
  std::erase_if(units, [this](auto& unit) { return !_campTabs->Admits(int(unit->CampId())); });
  auto canBond = [](auto& unit) { return CanGrowthSync(*unit); };
  auto canRankUp = [this](auto& unit) { return UtilRankUp::IsEnableRankUp(_rankUpItemList, *unit); };
  SortBy(units, Descending{canBond}, Descending{canRankUp}, Descending{&UserUnit::IsGrowthSyncBase},
         Descending{&UserUnit::ReferenceRank}, Descending{&UserUnit::ReferenceLevel},
         &UserUnit::user_unit_id);
  _verticalListUnit->Show(std::move(units), this, &RankUpManager::ShowUnit);
}
void RankUpManager::UpdateScrollViewItem() {
  std::vector<int> items;
  for (auto& [item, amount] : _rankUpItemList)
    if (_campTabs->Admits(UtilRankUp::ItemCamp(item))) items.push_back(item);
  auto canRankUp = [this](int item) { return UtilRankUp::IsEnableRankUp(_rankUpItemList, item); };
  SortBy(items, Descending{canRankUp}, Descending{&UtilRankUp::ItemUnitRank}, Descending{std::identity()});
  _verticalListItem->Show(std::move(items), this, &RankUpManager::ShowItem);
}

void RankUpManager::ShowUnit(UnitListIcon& icon, const std::shared_ptr<UserUnit>& unit) {
  const bool isGuest = unit->CampId() == Camp::PASCUE, isBonded = unit->IsGrowthSyncBase(),
             isDone = !isGuest && unit->IsMaxRank();
  icon.Set(unit);
  icon.RegisterOnClickAction([this, unit] { OnClickUnit(unit); });
  icon.SetOnGrowthSyncIndicatorActive(isBonded);
  icon.SetOffGrowthSyncIndicatorActive(isGuest && !isBonded);
  icon.SetBgGrayOut(isDone);
  icon.SetMaxRankIndicatorActive(isDone);
  icon.SetButtonEnabled(!isDone);
  icon.SetBadgeActive(HasBadge(*unit));
}
void RankUpManager::ShowItem(ItemIcon& icon, int item) {
  const bool isDone = UtilRankUp::IsMaxRankItem(UtilRankUp::ItemUnitRank(item));
  icon.Init(item, UserItemManager::GetAmount(item, true), [this, item] { OnClickItem(item); });
  icon.SetBadge(UtilRankUp::IsEnableRankUp(_rankUpItemList, item));
  icon.SetMaxRankEnable(isDone);
  icon.SetGrayoutView(isDone);
  icon.SetButtonEnabled(!isDone);
}
bool RankUpManager::CanGrowthSync(const UserUnit& userUnit) {
  auto isElite = [](auto& unit) { return unit->rank >= int(AppConstData::Unit::Rank::ELITE); };
  return userUnit.CampId() == Camp::PASCUE && !userUnit.IsGrowthSyncBase() &&
         std::ranges::any_of(UserData::Inst().USER_UNIT_LIST, isElite);
}
bool RankUpManager::HasBadge(const UserUnit& unit) const {
  if (unit.CampId() != Camp::PASCUE) return UtilRankUp::IsEnableRankUp(_rankUpItemList, unit);
  const auto partners = GrowthSyncRules::GetCandidates(UserData::Inst().USER_UNIT_LIST.Records());
  return CanGrowthSync(unit) && std::ranges::any_of(partners, [&](auto& partner) {
           return GrowthSyncRules::CanChoose(unit, *partner);
         });
}

// ---------------------------------------------------------------- windows
void RankUpManager::OnClickUnit(std::shared_ptr<UserUnit> unit) {
  if (unit->CampId() != Camp::PASCUE) return OpenMaterialWindow(true, unit->user_unit_id, _tutorialContentID);
  ShowWindow<GrowthSyncSelectPartnerWindow>(unit, unit->GetGrowthSyncUserUnit(),
                                            Action<>(this, &RankUpManager::Refresh));
}
void RankUpManager::OnClickItem(int itemId) {
  if (BulkRankUpPicker::IsHeldBackByOwner(itemId))
    return void(Tell("ランクアップ不可",
                     "このアイドルは最大ランク到達済みのため\n想いの結晶をランクアップできません"));
  OpenMaterialWindow(false, itemId, 0);
}
void RankUpManager::OpenMaterialWindow(bool isUnitRankUp, int64_t targetId, int tutorialContentID) {
  ShowWindow<RankUpSelectMaterialWindow>(isUnitRankUp, targetId, _mstRankUpItemIds,
                                         Action<>(this, &RankUpManager::Refresh), tutorialContentID);
}
void RankUpManager::OnClickButton_ExecuteBulkRankUp() {
  using Picker = BulkRankUpPicker;
  Refresh();
  auto candidates = _isUnitRankUp
                        ? Picker::PickupBulkRankUpUnits(_rankUpItemList, _gradeSRFilterButton->IsOn())
                        : Picker::PickupBulkRankUpItems(_rankUpItemList);
  if (candidates.empty())
    return void(Tell(_isUnitRankUp ? MESSAGE_NOT_EXIST_BULKRANKUP_UNIT : MESSAGE_NOT_EXIST_BULKRANKUP_ITEM));
  ShowWindow<BulkRankUpSelectWindow>(_isUnitRankUp, candidates, Action<>(this, &RankUpManager::Refresh));
}

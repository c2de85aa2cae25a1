/*
 * Runs the roster: takes the shared filter, brings in the selection and order kept from before,
 * and shows the matching idols in a scrolling list. A change of filter, sort or order ends in
 * FilterAndSort, which stores the choice, puts the result into the scene parameters and refills
 * the list. Construct starts Init without waiting for it. Init has to prepare the list before the
 * first filling and set the filter before the markers are drawn.
 */
#include "Screens/Unit/UnitListController.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Unit/Detail/OpenUnitReinforceSceneEvent.h"
#include "Screens/Unit/Reset/UnitResetAPI.h"
#include "Screens/Unit/UnitBadgeUtil.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/DropDownUI.h"
#include "Scripts/Common/Unit/UnitFilterManager.h"
#include "Scripts/Common/Unit/UnitListSorter.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/UnitSortConst.h"

using namespace Engine;
using namespace AppConstData::ContentRelease::ContentID;
using UnitSortConst::SortType;

FIELDS_IN(UnitListController, Component, _canvasGroup, _unitFilterSide, _unitSortUI, _verticalList,
          _gridLayout, _objNotExist, _buttonToUnitRankUp, _buttonToLevelSync)
REGISTER ScreenTemplate<UnitListController>(ScreenName::UnitList);

// A filter panel has to be bound to this same key for its choices to reach the list.
static constexpr const char* FILTER = AppConstData::SceneName::Main;

void UnitListController::Construct(Ptr<ScreenInstance> host, SceneParametersPtr parameters) {
  _currentSceneParameters = parameters;
  _changer = host->SceneChanger;
  // A reset API that came with the parameters is kept, so its holder and this screen share one.
  if (!parameters->ContainsKey("unitResetAPI"))
    parameters->SetValue("unitResetAPI", std::make_shared<UnitResetAPI>());
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("UnitList"); });
  Init().Forget();
}
// Carries over the three selections and nothing else. A missing one becomes ALL, so the target
// always has all three.
void UnitListController::CopyFilter(const SceneParameters& from, SceneParameters& to) {
  to.SetValue(FILTER_KEY_CAMP, from.GetValue(FILTER_KEY_CAMP, UnitFilter::Camp::ALL));
  to.SetValue(FILTER_KEY_JOB, from.GetValue(FILTER_KEY_JOB, UnitFilter::Job::ALL));
  to.SetValue(FILTER_KEY_UNIT_TYPE, from.GetValue(FILTER_KEY_UNIT_TYPE, UnitFilter::Type::ALL));
}

Task<> UnitListController::Init() {
  _tutorialContentId = _currentSceneParameters->Take<int>(AppConstData::ContentRelease::KEY_TUTORIAL);
  _filter = GlobalUnitFilterCache::Inst().GetFilter(FILTER, true);
  // In a tutorial, a label or job chosen earlier must not hide idols, and the order is fixed to
  // rank.
  if (IsInTutorial()) {
    _filter->CurrentFilterCamp = UnitFilter::Camp::ALL;
    _filter->CurrentFilterJob = UnitFilter::Job::ALL;
    _currentSortType = int(SortType::RANK);
  } else {
    RestoreFilter();
    _currentSortType = Prefs::Load(PREFS_KEY_SORT, int(SortType::LV));
  }
  if (_tutorialContentId == CONTENT_ID_ARTIFACT) {
    _canvasGroup->alpha = 0;
    // Shows the screen again however the request ends, even by an exception or a cancel. By then
    // the canvas group may be gone, hence the check.
    Finally show([this] {
      if (_canvasGroup) _canvasGroup->alpha = 1;
    });
    Common::Inst()->AdvManager->SetEventOnEndTutorial(EndArtifactTutorial);
    co_await LoadTutorialData(_tutorialContentId);
  }

  // The order matters: the list must be ready before it is filled. The selection was written
  // straight to the fields, which raises no event, so the list and the markers are brought up to
  // date by hand. Only later changes come through the subscription.
  SetupScrollCache();
  SetUnitIconScrollView();
  _unitFilterSide->UpdateSelectMarkers(FILTER);
  _filter->Subscribe(this, [this] { SetUnitIconScrollView(); });
  SetupSort();
  SetupWay(_buttonToUnitRankUp, CONTENT_ID_UNIT_RANK_UP, ScreenName::UnitRankUp);
  SetupWay(_buttonToLevelSync, CONTENT_ID_LEVEL_SYNC, ScreenName::LevelSync);
}

// Reads _tutorialContentId, so Init sets that before asking.
bool UnitListController::IsInTutorial() const {
  using AppConstData::Tutorial::Progress;
  const auto progress = Progress(UserData::Inst().TutorialProgress());
  return progress == Progress::ReinforceUnit || progress == Progress::Equip ||
         _tutorialContentId == CONTENT_ID_UNIT_POTENTIAL || _tutorialContentId == CONTENT_ID_ARTIFACT;
}
Task<> UnitListController::LoadTutorialData(int tutorialContentID) {
  const char* operation = tutorialContentID == CONTENT_ID_ARTIFACT ? "tutorialArtifact" : "index";
  // Tied to this component's token, so leaving the screen gives up the wait.
  co_await Server::Change("UnitReinforce", operation).With(token());
}
// Static and without a token, because it closes the windows and opens another screen, during which
// this controller may go away. What it needs after the first wait it holds in hub.
Task<> UnitListController::EndArtifactTutorial() {
  auto hub = Common::Inst();
  co_await Server::Change("UnitReinforce", "tutorialArtifactEnd");
  hub->ClearMissionInfo.CanDisplay = true;
  co_await hub->WindowManager->CloseAllWindow();
  co_await ScreenFlows::Open(ScreenName::Unit);
}

// A selection in the parameters wins over the one in the shared filter, which stays where a key is
// missing.
void UnitListController::RestoreFilter() {
  auto& bag = *_currentSceneParameters;
  _filter->CurrentFilterCamp = bag.GetValue(FILTER_KEY_CAMP, _filter->CurrentFilterCamp);
  _filter->CurrentFilterJob = bag.GetValue(FILTER_KEY_JOB, _filter->CurrentFilterJob);
  _filter->CurrentFilterUnitType = bag.GetValue(FILTER_KEY_UNIT_TYPE, _filter->CurrentFilterUnitType);
}
// In the frame, too: the roster is built anew when the player comes back.
void UnitListController::KeepFilter() {
  auto& bag = *_currentSceneParameters;
  bag.SetValue(FILTER_KEY_CAMP, _filter->CurrentFilterCamp);
  bag.SetValue(FILTER_KEY_JOB, _filter->CurrentFilterJob);
  bag.SetValue(FILTER_KEY_UNIT_TYPE, _filter->CurrentFilterUnitType);
  // A bag of its own keeps the sorted list and the other parameters from going along to the Unit
  // screen.
  SceneParameters filter;
  CopyFilter(bag, filter);
  _changer->SetAliveSceneParam(ScreenName::Unit, filter);
}
void UnitListController::SetupWay(Ptr<Button> button, int contentId, ScreenName screen) {
  // A way that is not open yet is hidden, not greyed out.
  button->object()->SetActive(ContentLock::IsOpen(contentId));
  button->OnlyOnClick(this, [screen] { return ScreenFlows::Open(screen); });
}

void UnitListController::SetupScrollCache() {
  _verticalList->Init(*_gridLayout, _objNotExist);
  _verticalList->IsPlayingAnimation = true;
}
void UnitListController::SetupSort() {
  _unitSortUI->ConstructByStringList(UnitSortConst::GetSortNameToList({}));
  // Selected before the callbacks are set, so this first choice can't start another sorting.
  _unitSortUI->SetItemSelected(_currentSortType);
  // Each callback changes one half and passes on the other as it stands.
  _unitSortUI->OnChangedValueBySortIndex = [this](int sort) { FilterAndSort(sort, _currentOrderType); };
  _unitSortUI->OnChangedValueByOrderIndex = [this](int order) { FilterAndSort(_currentSortType, order); };
}
void UnitListController::SetUnitIconScrollView() { FilterAndSort(_currentSortType, _currentOrderType); }
// The one place where the list is filled. Both choices are stored in the members first, since
// OnShowItem reads the sort type to pick the text of an icon.
void UnitListController::FilterAndSort(int sortIndex, int orderIndex) {
  _currentSortType = sortIndex;
  _currentOrderType = orderIndex;
  // Sample idols are included except in the artifact tutorial, where only the player's own are
  // listed.
  const auto units = UnitListSorter::GetSortedList(
      _filter->GetUserUnitListAfterFiltering(false, _tutorialContentId != CONTENT_ID_ARTIFACT), sortIndex,
      orderIndex);
  Prefs::Save(PREFS_KEY_SORT, sortIndex);
  Prefs::Save(PREFS_KEY_ORDER, orderIndex);
  // Must be up to date before an icon is tapped: the icons' open event holds these same
  // parameters.
  _currentSceneParameters->SetValue("SortedUnitList", units);
  KeepFilter();
  _verticalList->Show(units, this, &UnitListController::OnShowItem);
}

void UnitListController::OnShowItem(UnitListIcon& icon, const std::shared_ptr<UserUnit>& unit) {
  // An icon that already shows this idol only needs its text anew, as the sort type may have
  // changed. Other changes to the same idol are not drawn by this path.
  if (icon.UserUnit() == unit) return UpdateUnitText(icon);
  icon.Set(unit);
  const bool isBase = unit->IsGrowthSyncBase();
  icon.SetOnGrowthSyncIndicatorActive(isBase);
  // Marks PASCUE idols that are not the base; idols of other labels get neither indicator unless
  // they are one.
  icon.SetOffGrowthSyncIndicatorActive(unit->CampId() == UnitFilter::Camp::PASCUE && !isBase);
  UpdateUnitText(icon);
  icon.SetBadgeActive(UnitBadgeUtil::IsBadgeIconInUnitList(*unit));
  // The list reuses its icons, so the event is added once for each. It gets the icon and not the
  // idol, and so needn't be replaced when the icon moves on to another one.
  if (!icon.Get<OpenUnitReinforceSceneEvent>())
    icon.object()->Add<OpenUnitReinforceSceneEvent>()->Set(Ptr(&icon), _currentSceneParameters);
}
// Shows the value the list is sorted by when that is total power, and the level in all other
// cases.
void UnitListController::UpdateUnitText(UnitListIcon& icon) const {
  if (_currentSortType == int(SortType::TOTAL_POWER))
    icon.ShowUnitTotalPowerText();
  else
    icon.ShowLevelText();
}

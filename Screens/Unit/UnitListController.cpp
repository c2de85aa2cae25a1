#include "Screens/Unit/UnitListController.h"

#include "Engine/Ui/Make.h"
#include "Engine/Ui/TemplateBuilder.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Unit/OpenUnitReinforceSceneEvent.h"
#include "Screens/Unit/UnitFilterManager.h"
#include "Screens/Unit/UnitListIcon.h"
#include "Screens/Unit/UnitListSorter.h"
#include "Screens/Unit/UnitSceneContentSwitcher.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/DropDownUI.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/InfoWindow.h"
#include "Scripts/Const/UnitSortConst.h"

using namespace Engine;
using UnitSortConst::SortType;

FIELDS_IN(UnitListController, Component, _unitFilterSide, _unitSortUI, _verticalList, _objNotExist,
          _textCount, _buttonToUnitRankUp, _buttonToLevelSync)
static const ScreenTemplate<UnitListController> unitList(ScreenName::UnitList);

static constexpr int COLUMNS = 7, TUTORIAL_LEVEL_UP = 100, TUTORIAL_EQUIP = 110, ACCESSORY_TUTORIAL = 130,
                     POTENTIAL_TUTORIAL = 53;
static constexpr float CELL = 230, GAP = 16;

void UnitListController::Construct(Ptr<ScreenInstance> host, SceneParametersPtr parameters) {
  _currentSceneParameters = parameters;
  _changer = host->SceneChanger;
  Common::Inst()->GlobalMenu()->SetHelpButton([] { InfoWindow::Create("UnitList"); });
  Init();
}
void UnitListController::CopyFilter(const SceneParameters& from, SceneParameters& to) {
  to.SetValue(FILTER_KEY_CAMP, from.GetValue(FILTER_KEY_CAMP, UnitFilter::Camp::ALL));
  to.SetValue(FILTER_KEY_JOB, from.GetValue(FILTER_KEY_JOB, UnitFilter::Job::ALL));
  to.SetValue(FILTER_KEY_UNIT_TYPE, from.GetValue(FILTER_KEY_UNIT_TYPE, UnitFilter::Type::ALL));
}

void UnitListController::Init() {
  _currentSortType = Prefs::Load(PREFS_KEY_SORT, int(SortType::LV));
  _tutorialContentId = _currentSceneParameters->GetValue<int>("tutorial_content_id");
  _currentSceneParameters->Remove("tutorial_content_id");
  _unitFilterSide->SetFilter(FILTER);
  _filter = GlobalUnitFilterCache::Inst().GetFilter(FILTER, true);
  RestoreFilter();
  SetupScrollCache();
  SetupSort();
  _unitFilterSide->UpdateSelectMarkers(FILTER);
  KeepFilter();
  _filter->Subscribe(this, [this] {
    KeepFilter();
    SetUnitIconScrollView();
  });
  using namespace AppConstData::ContentRelease::ContentID;
  SetupWay(_buttonToUnitRankUp, CONTENT_ID_UNIT_RANK_UP, ScreenName::UnitRankUp);
  SetupWay(_buttonToLevelSync, CONTENT_ID_LEVEL_SYNC, ScreenName::LevelSync);
}
void UnitListController::RestoreFilter() {
  const int progress = UserData::Inst().TutorialProgress();
  if (progress == TUTORIAL_LEVEL_UP || progress == TUTORIAL_EQUIP ||
      _tutorialContentId == POTENTIAL_TUTORIAL || _tutorialContentId == ACCESSORY_TUTORIAL) {
    _currentSortType = int(SortType::RANK);
    return;
  }
  auto& bag = *_currentSceneParameters;
  _filter->CurrentFilterCamp = bag.GetValue(FILTER_KEY_CAMP, _filter->CurrentFilterCamp);
  _filter->CurrentFilterJob = bag.GetValue(FILTER_KEY_JOB, _filter->CurrentFilterJob);
  _filter->CurrentFilterUnitType = bag.GetValue(FILTER_KEY_UNIT_TYPE, _filter->CurrentFilterUnitType);
}
void UnitListController::KeepFilter() {  // in the frame, too: the roster is built anew when the player comes
                                         // back
  auto& bag = *_currentSceneParameters;
  bag.SetValue(FILTER_KEY_CAMP, _filter->CurrentFilterCamp);
  bag.SetValue(FILTER_KEY_JOB, _filter->CurrentFilterJob);
  bag.SetValue(FILTER_KEY_UNIT_TYPE, _filter->CurrentFilterUnitType);
  SceneParameters filter;
  CopyFilter(bag, filter);
  _changer->SetAliveSceneParam(int(ScreenName::Unit), filter);
}
void UnitListController::SetupWay(Ptr<Button> button, int contentId, ScreenName screen) {
  const bool isOpen =
      UserContentRelease::IsContentRelease(contentId) && UnitSceneContentVarietyExtensions::HasScreen(screen);
  button->object()->SetActive(isOpen);
  button->OnlyOnClick(this, [screen] { return GlobalFooter::OpenStacked(screen); });
}

void UnitListController::SetupScrollCache() {
  _scrollUnitIconTemplate = UnitListIcon::Create(object(), CELL / UnitListIcon::SIZE)->object();
  _scrollUnitIconTemplate->SetActive(false);
  _verticalList->Init(_scrollUnitIconTemplate, {CELL, CELL}, {GAP, GAP}, COLUMNS, 5);
  _verticalList->SetPadding(0, 0, 12, 150);
  _verticalList->IsPlayingAnimation = true;
  _verticalList->OnShowItem.Clear();
  _verticalList->OnShowItem.Add(this, [this](Ptr<Element> row, int index) { OnShowItem(row, index); });
}
void UnitListController::SetupSort() {
  _unitSortUI->ConstructByStringList(UnitSortConst::GetSortNameToList({}), 196);
  _unitSortUI->SetItemSelected(_currentSortType);
  _unitSortUI->OnChangedValueBySortIndex = [this](int sort) { FilterAndSort(sort, _currentOrderType); };
  _unitSortUI->OnChangedValueByOrderIndex = [this](int order) { FilterAndSort(_currentSortType, order); };
  SetUnitIconScrollView();
}
void UnitListController::SetUnitIconScrollView() {
  FilterAndSort(_currentSortType, _currentOrderType);
  _objNotExist->SetActive(_filterUserUnitList.empty());
}
void UnitListController::FilterAndSort(int sortIndex, int orderIndex) {
  _currentSortType = sortIndex;
  _currentOrderType = orderIndex;
  _filterUserUnitList = UnitListSorter::GetSortedList(
      _filter->GetUserUnitListAfterFiltering(false, _tutorialContentId != ACCESSORY_TUTORIAL), sortIndex,
      orderIndex);
  Prefs::Save(PREFS_KEY_SORT, sortIndex);
  Prefs::Save(PREFS_KEY_ORDER, orderIndex);
  _currentSceneParameters->SetValue("SortedUnitList", _filterUserUnitList);
  _textCount->text =
      Format("<size=24>アイドル</size>　{0}<size=24>人</size>", int(_filterUserUnitList.size()));
  _verticalList->SetItemCount(int(_filterUserUnitList.size()));
}

void UnitListController::OnShowItem(Ptr<Element> row, int index) {
  auto icon = row->Get<UnitListIcon>();
  auto& unit = _filterUserUnitList.at(size_t(index));
  if (icon->UserUnit() == unit) return UpdateUnitText(icon);
  icon->Set(unit);
  const bool isBase = unit->IsGrowthSyncBase();
  icon->SetOnGrowthSyncIndicatorActive(isBase);
  icon->SetOffGrowthSyncIndicatorActive(unit->CampId() == UnitFilter::Camp::PASCUE && !isBase);
  UpdateUnitText(icon);
  if (!row->Get<OpenUnitReinforceSceneEvent>())
    row->object()->Add<OpenUnitReinforceSceneEvent>()->Set(icon, _currentSceneParameters);
}
void UnitListController::UpdateUnitText(Ptr<UnitListIcon> icon) const {
  if (_currentSortType == int(SortType::TOTAL_POWER))
    icon->ShowUnitTotalPowerText();
  else
    icon->ShowLevelText();
}

void UnitListController::Build(Ptr<UnitListController> screen) {
  auto root = screen->object();
  auto scroll = Make::Scroll("Units", root);
  scroll->Get<Element>()->Fill(154, 0, 52, 206);
  screen->_verticalList = scroll->object()->Add<CachedVerticalList>();

  screen->_unitFilterSide = UnitFilterManager::Build(root);
  auto filter = screen->_unitFilterSide->Get<Element>();
  filter->SetAnchors(0, 0, 0, 1);
  filter->pivot = {0, 1};
  filter->SetOffsets({22, 104}, {126, -222});

  auto top = Make::Line("Top", root, Direction::ROW, 18);
  top->along = Place::END;
  auto place = top->Get<Element>();
  place->SetAnchors(1, 1, 1, 1);
  place->pivot = {1, 1};
  place->position = {-40, -116};
  place->fitWidth = place->fitHeight = true;
  screen->_textCount =
      Make::Text("Count", top->object(), "", {.size = 36, .weight = Weight::EXTRA, .color = Palette::DEEP});
  screen->_textCount->Get<Element>()->across = Place::CENTRE;
  screen->_buttonToLevelSync = Make::Button("LevelSync", top->object(), "広報室", Make::Face::WHITE);
  screen->_buttonToUnitRankUp =
      Make::Button("UnitRankUp", top->object(), "レッスンルーム", Make::Face::WHITE);
  screen->_unitSortUI = SceneObject::Create("UnitSort", top->object())->Add<DropDownUI>();
  BuildOwnLook(screen->_unitSortUI, "");

  auto none = Make::Line("NotExist", root, Direction::COLUMN, 8, Sides::Of(60, 36));
  none->object()->Add<Image>()->look = Make::ChipLook();
  none->Get<Element>()->fitWidth = none->Get<Element>()->fitHeight = true;
  auto symbol = Make::Icon("Symbol", none->object(), "person_search", 90);
  symbol->align = Align::CENTRE;
  Make::Text("Text", none->object(), "条件に合うアイドルがいません",
             {.size = 32, .weight = Weight::BOLD, .color = Palette::DEEP, .align = Align::CENTRE});
  screen->_objNotExist = none->object();
  none->object()->SetActive(false);
}

// The lesson room's tab of rank-ups: the player's idols or crystals by label, those that can rise first.
#pragma once
#include "Screens/Unit/LessonRoom/BaseLessonRoomTemplate.h"
#include "Scripts/Common/Unit/UtilRankUp.h"

class CachedVerticalList;
class CampTabs;
class CheckBoxButton;
class ItemIcon;
class SceneParameters;
class ToggleTab;
class UnitListIcon;
struct UserUnit;

// As a BaseLessonRoomTemplate, this view is driven from outside by the tab bar: Construct is
// awaited once on a fresh clone, after which Hide and Show run at each change of tab. Inside, the
// view has two lists of its own, idols and crystals, each with its own scroll list, grid, badge
// and sign for an empty list.
class RankUpManager : public BaseLessonRoomTemplate {
 public:
  HAS_FIELDS
  static constexpr int TabUnit = 0, TabItem = 1;
  static constexpr const char *MESSAGE_NOT_EXIST_BULKRANKUP_UNIT = "一括ランクアップできるアイドルがいません",
                              *MESSAGE_NOT_EXIST_BULKRANKUP_ITEM =
                                  "一括ランクアップできる結晶を所持していません";

  Engine::Task<> Construct() override;
  // Awaited while the view's object is still inactive; the tab bar activates it only once this
  // task has ended, so slow work here delays the tab's appearance.
  Engine::Task<> Show() override;
  // Must cope with a view that has been constructed but not yet shown, since the tab bar hides all
  // built views before it shows one.
  void Hide() override;
  static bool CanGrowthSync(const UserUnit& userUnit);

 private:
  void InitGradeFilter();
  void InitScrollViews();
  void RestorePlace(const SceneParameters& parameters);
  void KeepPlace();
  void OpenSelectedUnit(SceneParameters& parameters);
  Engine::Task<> EndTutorial();
  static Engine::Task<> GoToUnit();

  void SelectTabEvent(int tabIndex);
  void Refresh();
  void UpdateScrollViewUnit();
  void UpdateScrollViewItem();
  void UpdateView();
  void ShowUnit(UnitListIcon& icon, const std::shared_ptr<UserUnit>& unit);
  void ShowItem(ItemIcon& icon, int item);
  bool HasBadge(const UserUnit& unit) const;

  void OnClickUnit(std::shared_ptr<UserUnit> unit);
  void OnClickItem(int itemId);
  // targetId is 64 bits wide because idol ids are int64_t; an int item id fits as well, and
  // isUnitRankUp tells which kind is meant.
  void OpenMaterialWindow(bool isUnitRankUp, int64_t targetId, int tutorialContentID);
  void OnClickButton_ExecuteBulkRankUp();

  Engine::Ptr<Engine::Button> _buttonGoToUnit, _btn_executeBulkRankUp;
  Engine::Ptr<ToggleTab> _toggleTab;
  Engine::Ptr<Engine::SceneObject> _badgeUnitList, _badgeItemList, _emptyUnitListIndicator,
      _emptyItemListIndicator;
  Engine::Ptr<CachedVerticalList> _verticalListUnit, _verticalListItem;
  Engine::Ptr<Engine::Flow> _unitGrid, _itemGrid;
  Engine::Ptr<CampTabs> _campTabs;
  Engine::Ptr<CheckBoxButton> _gradeSRFilterButton;

  std::vector<int> _mstRankUpItemIds;
  UtilRankUp::Crystals _rankUpItemList;
  bool _isUnitRankUp = true;
  int _tutorialContentID = 0;
};

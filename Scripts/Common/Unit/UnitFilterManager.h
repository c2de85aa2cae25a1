// The panel with which the player narrows a list of idols: labels always, jobs and types once it is expanded.
// It widens sideways or folds out, as its template says.
#pragma once
#include "Scripts/Common/Unit/UnitFilter.h"

class FilterButton;

class UnitFilterManager : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int CAMP_TYPE_COUNT = 7, UNIT_TYPE_COUNT = 3, JOB_TYPE_COUNT = 5;
  bool IsSideExpand = false;

  // Binding resets the key's filter: nothing is selected, and nobody else listens to it any more.
  // `showList` runs at once and after every choice; it finds the choice in `Filter`.
  void SetFilter(const std::string& keyName, Engine::Action<> showList = {});
  // With what was selected before.
  void SetFilterKeepingChoice(const std::string& keyName, Engine::Action<> showList = {});
  const UnitFilter& Filter() const { return *GlobalUnitFilterCache::Inst().GetFilter(_filterKeyName, true); }
  void LockCampFilter(const std::string& keyName, UnitFilter::Camp lockedCamp);
  void SetActiveCampFilter(UnitFilter::Camp camp, bool active);
  void UpdateSelectMarkers(const std::string& keyName);
  void ResetAllSelectMarkers();

  bool IsExpand() const { return _isExpand; }
  void ChangeExpandState();
  void ChangeExpandStateSide();
  void UpdateUnitFilterWindowView();
  void JobFilterButtonsSetActive(bool active) { _obj_jobFilterButtons->SetActive(active); }
  void UnitTypeFilterButtonsSetActive(bool active) { _obj_unitTypeFilterButtons->SetActive(active); }
  void ShowUnitFilter() { _unitFilter->SetActive(true); }
  void HideUnitFilter() { _unitFilter->SetActive(false); }

 protected:
  void OnCreate() override;
  void OnDestroy() override { Unbind(); }

 private:
  using Choices = std::vector<Engine::Ptr<FilterButton>>;  // by their numbers: the first stands for all
  void Bind(const std::string& keyName);
  void Unbind();
  void SetupExpandButton();
  void ShowHiddenChoice();
  void SetWidth(float width);

  Engine::Ptr<Engine::SceneObject> _unitFilter, _obj_unitTypeFilterButtons, _obj_jobFilterButtons;
  Choices _btns_filter_camp, _btns_filter_unitType, _btns_filter_job;
  Engine::Ptr<FilterButton> _btn_filter_job_subRole;  // optional
  // Of a folding panel, each optional.
  Engine::Ptr<Engine::Image> _img_bg_shrink, _img_bg_expand, _img_btn_changeExpandState, _img_scrollBar;
  Engine::Ptr<Engine::Button> _btn_changeExpandState;
  Engine::Ptr<Engine::ScrollView> _scrollbar;
  // Of a side panel.
  Engine::Ptr<Engine::Button> _buttonSideExpand;
  Engine::Ptr<Engine::Element> _root;
  Engine::Ptr<Engine::SceneObject> _rootObjExpandGroup, _hiddenChoiceMark;
  std::vector<Engine::Ptr<Engine::Element>> _neighbours;  // they make room while it is wide
  float _widthExpand = 0, _widthInit = 0;
  Engine::Tween _widen;

  bool _beginExpanded = false, _isCampOnly = false, _isSetFilterOnAwake = true, _isExpand = false;
  std::string _filterKeyName;
  std::weak_ptr<UnitFilter> _filter;
  Engine::EventBase::Id _markerListener;
  Engine::Action<> _showList;
};

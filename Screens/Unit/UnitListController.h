// The roster: every idol of the player in a grid, narrowed by a filter and sorted. A tap opens her own
// screen.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Scripts/Common/Unit/UnitFilter.h"

class CachedVerticalList;
class DropDownUI;
class UnitFilterManager;
class UnitListIcon;
enum class ScreenName;

class UnitListController : public Engine::Component, public IConstructibleFromScene {
 public:
  HAS_FIELDS
  static constexpr const char *PREFS_KEY_SORT = "cee5d965f8474d8987490bb6d6d18ccd",
                              *PREFS_KEY_ORDER = "cee5d965f8474d8987490bb6d6d18ccs";
  static constexpr const char *FILTER_KEY_CAMP = "UnitFilterCamp", *FILTER_KEY_JOB = "UnitFilterJob",
                              *FILTER_KEY_UNIT_TYPE = "UnitFilterUnitType";
  void Construct(Engine::Ptr<ScreenInstance> host, SceneParametersPtr parameters) override;
  static void CopyFilter(const SceneParameters& from, SceneParameters& to);

 private:
  Engine::Task<> Init();
  bool IsInTutorial() const;
  Engine::Task<> LoadTutorialData(int tutorialContentID);
  static Engine::Task<> EndArtifactTutorial();
  void RestoreFilter();
  void KeepFilter();
  void SetupScrollCache();
  void SetupSort();
  void SetupWay(Engine::Ptr<Engine::Button> button, int contentId, ScreenName screen);
  void SetUnitIconScrollView();
  void FilterAndSort(int sortIndex, int orderIndex);
  void OnShowItem(UnitListIcon& icon, const std::shared_ptr<UserUnit>& unit);
  void UpdateUnitText(UnitListIcon& icon) const;

  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<UnitFilterManager> _unitFilterSide;
  Engine::Ptr<DropDownUI> _unitSortUI;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::Flow> _gridLayout;  // only tells the list its measures
  Engine::Ptr<Engine::SceneObject> _objNotExist;
  Engine::Ptr<Engine::Button> _buttonToUnitRankUp, _buttonToLevelSync;

  std::shared_ptr<UnitFilter> _filter;
  SceneParametersPtr _currentSceneParameters;
  Engine::Ptr<ScreenChanger> _changer;
  int _currentSortType = 0, _currentOrderType = 0, _tutorialContentId = -1;
};

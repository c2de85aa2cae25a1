// Lets the player choose the idol for one place of the home screen, or leave it to chance. Nobody can stand
// there twice, in whatever costume.
#pragma once
#include <set>

#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class UnitFilterManager;
struct UserUnit;

class HomeUnitSettingWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char* FILTER_KEY = "HomeUnit::HomeUnitSettingWindow";
  using OnSubmit = std::function<void(int unitId)>;  // -1: anybody; 0: nobody
  void Init(int unitId, const std::vector<int>& pageUnitIds, OnSubmit onSubmit);

 private:
  void SetupList();
  void FilterAndSort();
  void OnShowItem(Engine::Ptr<Engine::Element> item, int index);
  void Select(int unitId);

  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<UnitFilterManager> _unitFilterManager;
  Engine::Ptr<Engine::Button> _okBtn, _cancelBtn;
  Engine::Picture _randomUnitIcon;
  Engine::Vector2 _cellSize, _spacing;
  int _columnCount = 1;

  std::vector<std::shared_ptr<UserUnit>> _filterUserUnitList;  // the first entry is none: anybody
  std::set<int> _blockedCharacterIds;
  int _selectedUnitId = 0;
  bool _anySelect = false;  // the place was taken, so it may be emptied
};

// Lets the player choose the idol for an empty slot of the tour.
#pragma once
#include "Scripts/Common/Unit/FilterButton.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class UnitListIcon;
struct UserUnit;

class LegionSlotSetWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Idols = std::vector<std::shared_ptr<UserUnit>>;
  // Her id; none when it is closed without a choice.
  static Showing<std::optional<int64_t>> Ask(int stamina, Idols userUnitList);
  void Init(int stamina, Idols userUnitList);

 private:
  static constexpr int ALL_JOBS = 0;
  void SelectJob(int job);
  void SelectUnit(int64_t userUnitId);
  void OnShowItem(UnitListIcon& icon, int index);

  Engine::Ptr<Engine::Button> _btnExecuteSetUnit;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::SceneObject> _iconTemplate, _notFoundTips;
  Engine::Ptr<Engine::Label> _textEnergy;
  std::vector<Engine::Ptr<FilterButton>> _jobFilterButtonList;  // by job

  Idols _userUnitList, _filteredUserUnitList;
  int64_t _selectUserUnitId = 0;
  bool _isDecided = false;
};

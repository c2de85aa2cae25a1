// Chooses up to six idols whom other players may put on their posters.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class CampTabs;
class UnitListIcon;
struct UserUnit;

class UnitDiarySelectSupportWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int SELECT_CAMPALL = 7;

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void OnClickButtonChangeCamp();
  void ShowUnitParts(Engine::Ptr<Engine::Element> cell, int index);
  bool IsSelected(int64_t userUnitId) const { return std::ranges::count(_selectUnitIdList, userUnitId) > 0; }
  void ToggleUnit(int64_t userUnitId);
  void SetSelectedUnitIcon();
  Engine::Task<> SetSupportUnit();

  Engine::Ptr<CampTabs> _campTabs;
  std::vector<Engine::Ptr<UnitListIcon>> _charaListIcon;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::Flow> _layoutGroup;
  Engine::Ptr<Engine::SceneObject> _objUnitListNon;
  Engine::Ptr<Engine::Button> _btnDecision;
  std::vector<int64_t> _selectUnitIdList;  // in the order in which they were chosen
  std::vector<std::shared_ptr<UserUnit>> _userUnitList;
};

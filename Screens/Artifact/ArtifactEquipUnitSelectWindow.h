// Chooses the idol for a free slot of a charm.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
struct MstArtifact;
class UnitFilter;
class UnitFilterManager;
struct UserUnit;

class ArtifactEquipUnitSelectWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char* FilterKey = "ArtifactEquipUnitSelect";

  void Init(int artifactId);

 private:
  void BuildList();
  void ShowItem(Engine::Ptr<Engine::Element> view, int index);
  void Select(int64_t userUnitId);
  Engine::Task<> Equip();

  Engine::Ptr<Engine::Button> _btn_execute;
  Engine::Ptr<UnitFilterManager> _filterManager;
  Engine::Ptr<Engine::SceneObject> _notFoundTips;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::Flow> _gridLayout;

  const MstArtifact* _mstArtifact = nullptr;
  int64_t _selectedUserUnitId = 0;
  std::vector<std::shared_ptr<UserUnit>> _userUnits;
  std::shared_ptr<UnitFilter> _useFilter;
};

// The list of materials with the ways to choose many of them at once.
#pragma once
#include "Engine/Engine.h"

class CachedVerticalList;
class EquipmentReinforceMaterialManager;

class EquipmentReinforceSelectMaterialView : public Engine::Component {
 public:
  HAS_FIELDS
  void Initialize(std::shared_ptr<EquipmentReinforceMaterialManager> manager);
  // Lists the manager's materials. Only when reinforcing does the choice stop at the highest level.
  void RefreshMaterialList(bool isReinforce);

 private:
  void OnBandToggled(size_t band, bool isOn);
  void AskResetSelectedMaterial();
  void ResetEquipmentList();

  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::Flow> _gridLayout;
  Engine::Ptr<Engine::Button> _buttonReset, _buttonBulkSelect;
  std::vector<Engine::Ptr<Engine::Toggle>> _bandToggles;
  std::vector<int> _bandMaxRanks;  // each band begins above the one before
  Engine::Ptr<Engine::SceneObject> _emptyTip;

  std::shared_ptr<EquipmentReinforceMaterialManager> _manager;
  bool _isReinforce = true;
};

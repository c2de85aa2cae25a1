// What a guided tutorial can point at on the tour's screen.
#pragma once
#include "Screens/Adv/AdvObjectReferenceBase.h"

class LegionCellMenuController;

class LegionTutorialObject : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::SceneObject> ButtonWeapon, ButtonUnitSlot;
  Engine::Ptr<LegionCellMenuController> CellMenuController;
};

class LegionTutorialAdvObjectReference : public AdvObjectReferenceBase {
 public:
  explicit LegionTutorialAdvObjectReference(Engine::Ptr<LegionTutorialObject> objects) : _objects(objects) {}
  Lookup GetReference(int id) override;  // the same for all

 private:
  Engine::Ptr<LegionTutorialObject> _objects;
};

// A level of potential in the list of all: its stand and what it gives, grey until it is taken.
#pragma once
#include "Screens/UnitPotential/UnitPotentialDetailPartsOnlyText.h"

class UnitPotentialStand;
struct UserUnit;

class UnitPotentialDetailParts : public UnitPotentialDetailPartsOnlyText {
 public:
  HAS_FIELDS
  void Init(const UserUnit& unit, const MstUnitPotential& step);

 private:
  Engine::Ptr<UnitPotentialStand> _stand;
  Engine::Ptr<Engine::SceneObject> _objNext, _objGrayout;
};

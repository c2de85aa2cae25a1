// What one kind of venue has yielded, as plain items with their numbers.
#pragma once
#include "Engine/Engine.h"

class LegionWeaponIcon;

class LegionWeaponGetContent : public Engine::Component {
 public:
  HAS_FIELDS
  // Adds to the icons that are there, and to the store's list of what has just been obtained.
  void SetLegionWeaponData(std::string objName, int objCount, const Engine::Map<int, int>& dicLegionWeapon);

 private:
  Engine::Ptr<LegionWeaponIcon> _weaponIcon;
  Engine::Ptr<Engine::Label> _txtObjectName, _txtObjectCount;
};

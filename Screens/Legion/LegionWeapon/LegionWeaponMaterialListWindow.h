// The materials that the player owns, the highest level first. They are sold from here.
#pragma once
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialDetailWindow.h"
#include "Scripts/Common/UserData/UserLegionWeapon.h"

class CachedVerticalList;
class LegionWeaponMaterialIconWithAmount;

class LegionWeaponMaterialListWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Action<> onSold);
  static std::vector<UserLegionWeaponMaterial> OwnedMaterials();  // in the order of display

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void UpdateView();
  Engine::Task<> Sell(int materialId, int64_t count);

  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<LegionWeaponMaterialIconWithAmount> _weaponMaterialIconTemplate;
  Engine::Ptr<Engine::SceneObject> _objNoWeaponMaterial;
  std::vector<UserLegionWeaponMaterial> _userWeaponMaterialList;
  Engine::Action<> _onSold;
};

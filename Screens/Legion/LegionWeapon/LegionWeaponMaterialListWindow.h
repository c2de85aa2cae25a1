// The materials that the player owns, the highest level first. They are sold from here, by the opener.
#pragma once
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialDetailWindow.h"
#include "Scripts/Common/UserData/UserLegionWeapon.h"

class CachedVerticalList;
class LegionWeaponMaterialIconWithAmount;

class LegionWeaponMaterialListWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using OnSell = LegionWeaponMaterialDetailWindow::OnSell;
  static Engine::Task<Engine::Ptr<LegionWeaponMaterialListWindow>> CreateAsync(OnSell onSellMaterial,
                                                                               Engine::Token token);
  static std::vector<UserLegionWeaponMaterial> OwnedMaterials();  // in the order of display
  void UpdateView();

 private:
  using VantorWindow::Init;
  void Init(OnSell onSellMaterial);

  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<LegionWeaponMaterialIconWithAmount> _weaponMaterialIconTemplate;
  Engine::Ptr<Engine::SceneObject> _objNoWeaponMaterial;
  std::vector<UserLegionWeaponMaterial> _userWeaponMaterialList;
};
